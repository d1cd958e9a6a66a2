// Nothing lies on the words of the game.

#include "support/CoveredWords.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/preparation/RewardPanel.h"
#include "classroom/TeachPanel.h"
#include "day/GameManager.h"
#include "day/StudentBlackCoverEventResult.h"
#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/Image.h"
#include "engine/Settings.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/Classroom.h"
#include "support/Viewer.h"
#include "teacher/Player.h"
#include "ui/Tooltip.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/kitchen/Meal.h"
#include "village/letters/LetterCommander.h"
#include "village/people/CharacterManager.h"

#include <gtest/gtest.h>

using namespace engine;
using support::CoveredWords;
using support::GamePlayer;

namespace {

// A coloured picture that can carry words or lie on them. It is returned so that a case can rename
// it or turn it into a button or a note.
SceneObject& AddPaper(SceneObject& parent, Vec2 place, Vec2 size, Color color = {1, 1, 0.9f, 1}) {
    SceneObject& paper = parent.AddChild("Paper");
    paper.SetLocalPosition(place);
    paper.SetSizeDelta(size);
    paper.Add<Image>().color = color;
    return paper;
}

// The object bears its words as its name, so a report can point to it, as in "under Page/十五文钱".
// Its box is 400 wide whatever the words are, and the letters stand in the middle of it.
Text& AddWords(SceneObject& parent, const std::string& words, Vec2 place = {}) {
    SceneObject& object = parent.AddChild(words);
    object.SetLocalPosition(place);
    object.SetSizeDelta({400, 60});
    Text& text = object.Add<Text>();
    text.text = words;
    text.align = Align::Center;
    text.color = {0.2f, 0.1f, 0, 1};
    return text;
}

// What a player sees most of the time. Some screens show more than one thing, and say when there is one to
// look at.
using Look = std::function<void(const std::string& what)>;

// Every place the game knows, taken from its own list, so a new place is looked at without a
// change here.
void SeePlaces(GamePlayer& play, const Look& look) {
    for (const TemplatePointer& place : GameSceanManager::Instance()->SceanPrefabsList) {
        const std::string name = place->Look<GameScean>()->PlaceName;
        // The first time somebody may explain it.
        play.GoToPlace(name);
        play.GoToPlace(name);
        look(name);
    }
}

// Gives five tools, so that the screens which show them are not looked at empty.
void GainTools() {
    CardGameManager& game = *CardGameManager::Instance();
    for (const char* tool : {"骰子", "筷子", "扩音器", "笔记本", "对联"})
        game.AddCommander(game.GetCommanderCardByNameInAllCommander(tool));
}

// The tools are gained before the lesson begins. The second look comes after a hand was played and
// what follows from it had time to pass.
void SeeLesson(GamePlayer& play, const Look& look) {
    GainTools();
    support::BeginLesson(play);
    look("a lesson");
    play.PlayCards();
    play.Wait(8);
    look("the second hand");
}

void SeeEvent(GamePlayer& play, const Look& look) {
    support::ShowEvent(play, "铅笔盒里的合唱团");
    play.Wait(5);
    look("an event on the board");
    // Otherwise the first event would still be there under the second.
    UIPanelManager::Instantce->DestroyAllPanel();
    support::ShowEvent(play, "有点蔫");
    play.Wait(5);
    look("an event before the lesson");
}

// Opens the panel the way a game saved after class would, so no lesson has to be played first.
void SeeAfternoon(GamePlayer& play, const Look& look) {
    support::SetDate(4);
    UIManager::Instance()->ShowPanel(
        "Teach_Panel", std::make_shared<TeachPanelContext>(TeachPanelOpenType::LoadAfterClassSave));
    play.Until("补课");
    look("the afternoon");
}

void SeeDesk(GamePlayer& play, const Look& look) {
    GainTools();
    CardGameManager::Instance()->coinManager.money = 30;
    // Like the tools and the money, this has to be set before the panel opens, since the desk is
    // looked at only once.
    play.GetWorld().Get<Settings>().SetInteger("第一次打开备课案1", 1);
    UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>());
    play.Wait(2);
    look("the desk");
}

// Goes through every type of reward the enumeration has, with an amount of five, and looks at the
// panel both untouched and with each of its offers pressed.
void SeeRewards(GamePlayer& play, const Look& look) {
    for (const auto& [type, name] : EnumerationValues(RewardPanelType{})) {
        CardGameManager::Instance()->promisedRewards = {{type, 5}};
        RewardPanel::Show(CardGameManager::Instance()->promisedRewards.front(), {});
        play.Wait(2);
        look(std::string(name));
        const auto offers = play.GetWorld().Find<RewardPanel>()->CardSlots->Children();
        for (const SceneObject* offer : offers) {
            // The offer's place is given in canvas coordinates, while a press is counted from the
            // top left corner.
            play.Press(support::ToTopLeft(offer->RectOnCanvas().Center()));
            play.Wait(1);
            look(std::string(name) + ", with an offer looked at");
        }
        // The next type needs a panel of its own.
        UIManager::Instance()->DestroyPanel("RewardPanel");
        play.Wait(1);
    }
}

// A stall first leads to a talk, and only the errand chosen there opens the shop, so both are
// looked at. The shop is closed before the next stall is tapped.
void SeeShop(GamePlayer& play, const Look& look) {
    play.GoToPlace("集市");
    for (const auto& [shop, errand] : {std::pair("菜摊", "买菜"), {"肉铺", "买肉"}, {"杂货店", "买东西"}}) {
        play.Tap(shop);
        play.Wait(2);
        look("somebody speaks");
        play.ReadAndTap({errand});
        play.Wait(1);
        look(shop);
        play.Tap("#Close");
        play.Wait(1);
    }
}

// Windows are most crowded when there is much to show, so money, fame, goods and a note come
// first.
void SeeWindows(GamePlayer& play, const Look& look) {
    UIPanelManager& director = *UIPanelManager::Instantce;
    Player::Instance()->Money = 5000;
    Player::Instance()->Fame = 1000;
    for (const char* good : {"作业本", "白菜种子", "蚯蚓", "糍粑", "金银花"})
        InventoryManager::Instance()->GainGood(good, 9);
    CharacterManager::Instance()->TodayNoteList = {{"老张", "蚯蚓不够了。", ""}};
    play.GoToPlace("操场");
    const std::pair<const char*, std::function<void()>> windows[]{
        {"the skills", [&] { director.ShowSkillPanel(); }},
        {"the achievements", [&] { director.ShowAchivePanel(); }},
        {"the settings", [&] { director.ShowSettingPanel(); }},
        {"the map", [&] { director.ShowMapPanel(); }},
        {"the repairs", [&] { director.ShowRepairPanel(); }},
        {"the notice board", [&] { director.ShowNotePanel(); }},
        {"the backpack", [&] { director.ShowMyInventoryPanel(); }},
        {"the stove", [&] { director.ShowCookingPanel(CookingMode::自己吃); }},
        {"the end of the day", [&] { director.ShowDayEndPanel(); }},
        {"the games",
         [&] {
             UIManager::Instance()->ShowPanel("OutsideActivitisePanel", std::make_shared<BaseContext>());
         }},
        {"the wheel",
         [&] { UIManager::Instance()->ShowPanel("RoulettePanel", std::make_shared<BaseContext>()); }},
        {"a letter",
         [&] {
             // The letter is followed as far as the reply, which has nine seconds to be written.
             LetterCommander::SendLetterByName("阿北", "三个月的赌");
             director.ShowTodayLetter();
             play.Tap("#Envelope");
             play.ReadAndTap({"写回信"});
             play.Wait(9);
         }},
        {"the field", [&] { director.GoToFarm(); }},
        {"the class", [&] { director.OpenStudentInfoPanel(); }},
    };
    // Each window is cleared away before the next one opens, so that a fault belongs to the window
    // it is reported with.
    for (const auto& [what, open] : windows) {
        open();
        play.Wait(3);
        look(what);
        director.DestroyAllPanel();
        play.Wait(1);
    }
}

// One with much to tell
void SeeNight(GamePlayer& play, const Look& look) {
    support::SetDate(3, 2);
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (const auto& pupil : pupils) pupil->Bulb = 6000;
    // Has to follow the loop, which would overwrite it; one pupil thus stands well apart from the
    // others.
    pupils.front()->Bulb = 3000;
    play.GoToPlace("操场");
    GameManager::Instance()->DayEnd();
    // The results appear some time after the day has ended, so this waits for them to exist and
    // then gives them six seconds more.
    play.WaitFor([&] { return play.GetWorld().Find<StudentBlackCoverEventResult>() != nullptr; }, 30,
                 "nobody studies");
    play.Wait(6);
    look("the night");
}

// All pupils get the same value. Six papers have to be passed to reach the results, but only the
// first is looked at.
void SeeExam(GamePlayer& play, const Look& look) {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->Bulb = 1234;
    UIPanelManager::Instantce->ExamBeggin();
    play.ReadAndTap({"#Easy"});
    play.Wait(1);
    look("the papers");
    play.Tap("发卷子");
    play.ReadTo({"下一份"});
    for (int paper = 0; paper < 6; ++paper) {
        play.Until("下一份");
        if (paper == 0) look("a marked paper");
        play.ReadAndTap({"下一份"});
    }
    play.Until("期末成绩单");
    play.Wait(2);
    look("the results");
}

void SeeHomes(GamePlayer& play, const Look& look) {
    Player::Instance()->Fame = 201;
    Player::Instance()->ActionPoint = 200;
    support::SetDate(7);
    UIPanelManager::Instantce->ArrangeHomeVisit();
    play.Wait(1);
    look("the way to the homes");
    // The way and the visit are separate screens; the visit is then started directly, with the
    // first pupil, without choosing a home on the way.
    UIPanelManager::Instantce->DestroyAllPanel();
    UIPanelManager::Instantce->DoHomeVisit(
        {StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()[0]});
    play.Wait(5);
    look("a home");
}

// Joins words and fault with a space. A thing without words therefore gives a text that begins
// with the space, as the button in the last case below does.
std::vector<std::string> Faults(World& world) {
    std::vector<std::string> faults;
    for (const CoveredWords& each : support::FindCoveredWords(world))
        faults.push_back(each.words + " " + each.fault);
    return faults;
}

} // namespace

// Each case builds a small page in a world of its own and must yield exactly the listed faults, in
// that order; an empty list means that nothing may be reported. In the first case the box of 400
// is wider than the paper of 300, yet the short word fits, so the letters count and not their box.
TEST(CoveredWords, AreFoundWhateverIsWrongWithThem) {
    using Faults = std::vector<std::string>;
    const struct {
        const char* what;
        void (*build)(SceneObject& page);
        Faults faults;
    } cases[] = {
        {"all is well", [](SceneObject& page) { AddWords(AddPaper(page, {}, {300, 60}), "知识"); }, {}},
        {"half under a picture",
         [](SceneObject& page) {
             // The words are centred on 0 and the bar reaches from -60 to 0, so it takes half of
             // their height.
             AddWords(page, "知识二百零七");
             AddPaper(page, {0, -30}, {500, 60}).name = "Bar";
         },
         {"知识二百零七 under Page/Bar"}},
        {"the last letter under a picture of the same colour",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             // Reaches from 70 to 130 across. Its colour is that of the letters, so a search that
             // only looked for a change of colour at the letters would miss it.
             AddPaper(page, {100, 0}, {60, 60}, {0.2f, 0.1f, 0, 1});
         },
         {"知识二百零七 under Page/Paper"}},
        {"under other words",
         [](SceneObject& page) {
             AddWords(page, "蔡亮的家");
             // Added later and therefore on top: only the words below are reported, with these
             // named as what covers them.
             AddWords(page, "十五文钱", {4, 6});
         },
         {"蔡亮的家 under Page/十五文钱"}},
        {"wholly hidden, so that nobody misses them",
         [](SceneObject& page) {
             AddWords(page, "知识");
             // Reaches beyond the letters on every side. Words of which nothing shows count as
             // hidden, not as spoilt.
             AddPaper(page, {}, {500, 60});
         },
         {}},
        {"behind a veil and half under a window",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             // The veil spans the whole canvas and lets the words shine through. What lies behind
             // it is set back for the moment, so the window that cuts it in half is no fault.
             AddPaper(page, {}, {CanvasWidth, CanvasHeight}, {0, 0, 0, 0.4f});
             AddPaper(page, {0, -30}, {500, 60});
         },
         {}},
        {"half under a note that was asked for, whose own words are covered",
         [](SceneObject& page) {
             AddWords(page, "知识二百零七");
             SceneObject& note = AddPaper(page, {0, -30}, {500, 60});
             // The tooltip makes the difference: a note may lie on other words. Its own words are
             // still checked. They are centred on -30, and the plan reaches from -70 to -30, so it
             // covers half of them.
             note.Add<Tooltip>();
             AddWords(note, "掷出一个数字");
             AddPaper(page, {0, -50}, {500, 40}).name = "Plan";
         },
         {"掷出一个数字 under Page/Plan"}},
        {"wider than their own paper",
         [](SceneObject& page) { AddWords(AddPaper(page, {}, {110, 60}), "今天的课学完啦"); },
         {"今天的课学完啦 outside Page/Paper"}},
        {"cut by the edge of the screen",
         [](SceneObject& page) {
             // The middle of the words is only 20 from the edge, so part of them falls outside.
             AddWords(page, "出牌四次", {CanvasWidth / 2 - 20, 0});
             // Centred on the edge, so 40 of its 80 lie outside. A button is reported even without
             // words.
             AddPaper(page, {0, -CanvasHeight / 2}, {200, 80}).Add<Button>();
         },
         {"出牌四次 beyond the edge of the screen", " beyond the edge of the screen"}},
    };
    for (const auto& [what, build, faults] : cases) {
        World world;
        build(world.Root().AddChild("Page"));
        // The colons are needed, since the alias at the top of this test hides the function of the
        // same name.
        EXPECT_EQ(::Faults(world), faults) << what;
    }
}

// Every tour starts with a new game, so nothing that one of them sets up reaches the next.
// Whatever screen a tour calls look for is searched in two window sizes.
TEST(CoveredWords, AreOnNoScreenThatIsSeenEveryDay) {
    for (const auto see : {SeePlaces, SeeLesson, SeeEvent, SeeAfternoon, SeeDesk, SeeRewards, SeeShop,
                           SeeWindows, SeeNight, SeeExam, SeeHomes}) {
        GamePlayer play;
        int screens = 0;
        see(play, [&](const std::string& what) {
            ++screens;
            // First a window of 4:3, then the canvas at its own size. That order leaves the usual
            // size behind for the taps with which the tour goes on.
            for (const Vec2 window : {Vec2{1440, 1080}, Vec2{CanvasWidth, CanvasHeight}}) {
                play.GetWorld().Get<Canvas>().Resize(window);
                // Gives the screen time to settle in its new size before it is searched.
                play.Wait(0.5f);
                for (const CoveredWords& each : FindCoveredWords(play)) {
                    // Named after screen and width, as in "covered a lesson 1440.png". Several
                    // faults on one screen share one picture.
                    const std::string picture =
                        testing::TempDir() + "covered " + what + " " + std::to_string(int(window.x)) + ".png";
                    play.Shot(picture);
                    // Does not stop the test, so one run lists the faults of all screens.
                    ADD_FAILURE() << what << ", " << window.x << " wide: " << each.Tell() << "\n    "
                                  << picture;
                }
            }
        });
        // A tour that never looked at anything would otherwise pass.
        EXPECT_GT(screens, 0);
    }
}
