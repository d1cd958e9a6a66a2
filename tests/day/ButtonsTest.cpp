// Somebody looks into every screen of the game, and finds no button that does not answer.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "day/GameManager.h"
#include "engine/Settings.h"
#include "exams/EnddingSystem.h"
#include "exams/SchoolRecords.h"
#include "goods/InventoryManager.h"
#include "older/lessons/NewBeforeClass.h"
#include "older/lessons/NewSelectCoursePanel.h"
#include "older/OlderLessons.h"
#include "older/world/OlderSchool.h"
#include "pupils/IllnessManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/AutoPlayer.h"
#include "support/Calendar.h"
#include "support/SideBySide.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/meetings/StudentMeetings.h"
#include "village/people/CharacterManager.h"
#include "visits/HomeVisits.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>
#include <sstream>
#include <string_view>

using support::AutoPlayer;
using support::GamePlayer;

namespace {

// Nobody is shown these: plans from before the map and the cards, and labels that a short list does not need.
const std::vector<std::string> ComeLater{
    "DemoPanel/",
    "ExamArrangement/",
    "GameScene/Speech/RewardAndEventBox/",
    "InventoryDisplay/Window/Labels/",
    "NewBeforeClass/Review/Window/Papers/Arrange",
    "NewNewStudentSit",
    "NewSaverPanel/",
    "PellDemo/",
    "PolicyOffer",
    "ReloginPanel/",
    "SingleStudentSeleteDisplay",
    "Teach_Panel/TeacherTable/Choose",
    "VisitHomeTablePanel/",
};

// Only where services.json asks for it; tests/services presses what it brings.
const std::vector<std::string> FromOutside{
    "AdvertPicture/",
    "AdvertQuestion/",
    "AgreementLinks/",
    "BeikePanel/Desk/Shop/Film",
    "FarmPanel/Tools/Film",
    "FishingPanel/Catch/Shown/Window/Film",
    "GameScene/Corners/NormalUI/StrengthFilm/",
    "LoadGamePanel/GameRecommandPanel/",
    "LoadGamePanel/InformationProtectPanel/",
    "LoadGamePanel/Login",
    "LoadGamePanel/Notices/",
    "LoadGamePanel/ShilingtishiPanel/",
    "LoadGamePanel/Tips/",
    "LoadGamePanel/UpdatePanel/",
    "OpneningPanel/",
    "Place/OpenAirFilm/",
    "SettingPanel/Body/Normal/Outside/",
};

// Tools are moved and sold in their row alone, cards chosen among offers, and a full list is only dragged.
// Nobody who wants to play looks back at the title, and a whole dish takes more patience than this.
const std::vector<std::string> OnlyElsewhere{
    "BeikePanel/Desk/Shop/Catalogue/Item/Tool/Note/",
    "CanteenPanelDisplay/FoodBox/Wok/",
    "CardSystem/Blackboard/Inside/Hand/",
    "CardSystem/ClassOverPanel/Upgrade/",
    "CardSystem/News/",
    "DeckPlace/Card/Choose",
    "FarmPanel/Confirm/",
    "HandCard",
    "HandbookPlace/Tool/Note/",
    "IIlustration/Window/Grid",
    "LoadGamePanel/GameDataPanel/",
    "LoadGamePanel/Records",
    "MountainBackpackPanel/Body/MyInventoryPanel/",
    "NewBeforeClass/ClassOverPanel/Upgrade/",
    "SelectStduentPanel/",
    "ShortGameClassPanel/ClassOverPanel/Upgrade/",
    "Place/Labels/",
    "ShowRecipeEffectPanel/",
    "SingleSelectStudent",
    "ToolOffer/Tool/Note/",
};

const std::vector<std::string> WaysOn{
    "收下",     "知道了",       "了解",     "下一份", "发卷子",     "送他们上车", "继续",      "去教室",
    "出牌",     "收好这封信",   "写回信",   "寄出去", "再等等",     "铲除",       "收获 铲除", "上山",
    "该回家了", "开始谈话吧！", "打铃上课", "两节课", "就上这门课", "开始上课",   "就用它"};

bool IsNotThere(const std::string& button) {
    const auto isPartOf = [&](const std::string& each) { return button.starts_with(each); };
    return std::ranges::any_of(ComeLater, isPartOf) || std::ranges::any_of(OnlyElsewhere, isPartOf) ||
           std::ranges::any_of(FromOutside, isPartOf);
}

// Not a place, but a day of its own that the title opens.
constexpr std::string_view QuickDay = "只上一天";

struct Moment {
    int year;
    int day;
    SaverPoint point = SaverPoint::Morning;
    std::string_view place = "办公室";
    // What few find by chance: they have begun it already.
    void (*begin)(GamePlayer&) = nullptr;
};

void Climb(GamePlayer& play) {
    UIPanelManager::Instantce->ShowClimbMountainPanel();
    play.Tap("糍粑");
    play.Tap("就用它");
}

void Sow(GamePlayer& play) {
    Today::Instance()->IsFirstTimeToFarm = false;
    Today::Instance()->HasTalkList.emplace_back("播种");
    UIPanelManager::Instantce->GoToFarm();
    play.Tap("播种");
    play.Tap("白菜种子");
    play.Tap("就用它");
}

void LearnToCook(GamePlayer&) {
    UIPanelManager::Instantce->ShowLeardRecipePanel("白菜豆腐煲");
}

void TeachAsBefore(GamePlayer& play) {
    play.GetWorld().Find<OlderSchoolDay>()->Beggin();
}

// They have planned a full day of revision.
void ReviseAsBefore(GamePlayer& play) {
    TeachAsBefore(play);
    AutoPlayer somebody(play, 1);
    somebody.avoided = {"Table/Exercises/Now", "Table/Begin", "NewBeforeClass/Begin"};
    somebody.PlayUntil([&play] { return play.CanTap("+ 语文"); }, 300, "there is no revision");
    for (std::size_t hour = 0; hour < NewSelectCoursePanel::MostHours; ++hour) play.Tap("+ 语文");
}

// Or they are about to hand out papers.
void TestAsBefore(GamePlayer& play) {
    ReviseAsBefore(play);
    for (const char* step : {"开始复习", "选试卷", "油印试卷", "就用它", "小测验"}) {
        play.Tap(step);
        play.Wait(1);
    }
}

// The first class there has been taught more than its subject asks for.
void LiveAsBefore(GamePlayer& play) {
    OlderSchool::TextBeggin();
    const auto isMorning = [&play] {
        return GameManager::Instance()->School() && UIPanelManager::CanGoElsewhere() && play.CanTap("去教室");
    };
    AutoPlayer(play, 1).PlayUntil(isMorning, 300, "the older school does not open");
    OlderLessons::Instance()->Courses.stands.front().TeachProcess = 150;
}

const Moment Moments[] = {
    {1, 1},
    {1, 3, SaverPoint::AfterClass},
    {1, 3, SaverPoint::FreeAcion, "集市"},
    {2, 1},
    {2, 2, SaverPoint::AfterClass},
    {2, 3, SaverPoint::FreeAcion, "山脚", Climb},
    {1, 4},
    {2, 3},
    {1, 5},
    {1, 6},
    {3, 3, SaverPoint::FreeAcion, "集市", LearnToCook},
    {2, 4, SaverPoint::FreeAcion, "印刷厂"},
    {2, 4, SaverPoint::FreeAcion, "湖边"},
    {2, 4, SaverPoint::FreeAcion, "田野"},
    {3, 2, SaverPoint::FreeAcion, "田野", Sow},
    {2, 4, SaverPoint::FreeAcion, "山涧"},
    {2, 7},
    {2, 7, SaverPoint::FreeAcion, "操场"},
    {3, 4, SaverPoint::FreeAcion, "办公室"},
    {3, 3, SaverPoint::FreeAcion, "医务室"},
    {3, 4, SaverPoint::FreeAcion, "山脚", Climb},
    {2, 3, SaverPoint::FreeAcion, "操场"},
    {3, 6},
    {1, 3, SaverPoint::Morning, "办公室", TeachAsBefore},
    {1, 2, SaverPoint::Morning, QuickDay},
    {2, 2, SaverPoint::Morning, "办公室", TeachAsBefore},
    {3, 4, SaverPoint::Morning, "办公室", ReviseAsBefore},
    {3, 4, SaverPoint::Morning, "办公室", TestAsBefore},
    {1, 2, SaverPoint::Morning, "办公室", LiveAsBefore},
};

// A saved game of somebody who has seen much already.
void SaveGameAt(const Moment& moment) {
    GameManager& game = *GameManager::Instance();
    game.CurrentGameStat = moment.point;
    support::SetDate(moment.day, moment.year);
    game.gameConst.SelectCourseNumAddition = 1;
    if (moment.place != QuickDay)
        GameSceanManager::Instance()->MovePlaceImmidiatly(std::string(moment.place));
    SchoolRecords::Instance()->studentMiddleExamResultList.resize(18);

    // Some live on a day when everybody asks for something.
    for (const auto& villager : CharacterManager::Instance()->CharacterList) {
        const auto& states = villager->CharacterMainPlace.CharacterStatList;
        villager->CurrentCharacterStat = moment.year == 2 ? states.back() : states.front();
    }

    Player& player = *Player::Instance();
    player.Money = 5000;
    player.Fame = 1000;
    player.buffValue.开启功能记录 = {"八节课", "施肥", "解锁第一排菜地", "解锁第二排菜地"};

    InventoryManager::Instance()->GainGood("作业本", 9);
    InventoryManager::Instance()->GainGood("活动器材", 9);
    InventoryManager::Instance()->GainGood("爆米花", 9);
    InventoryManager::Instance()->GainGood("白菜种子", 9);
    InventoryManager::Instance()->GainGood("草木灰", 9);
    InventoryManager::Instance()->GainGood("蚯蚓", 9);
    InventoryManager::Instance()->GainGood("糍粑", 9);
    InventoryManager::Instance()->GainGood("油印试卷", 9);
    for (int plot = 1; plot < 14; ++plot)
        FarmManager::Instance()->SeedVegetable(*InventoryManager::Instance()->GetGood<Seed>("白菜种子"),
                                               plot);

    CardGameManager& cards = *CardGameManager::Instance();
    for (const auto& tool : cards.GetCommanderCard(3)) cards.AddCommander(tool);
    for (int i = 0; i < 2; ++i) cards.GainArtifact(cards.GetArtifactThatDontHave());
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    roster.studentAndCourseData.nextSelectCourses.clear();
    roster.studentAndCourseData.todayOrderTeachItemName = {"骰子"};
    roster.studentAndCourseData.MeetCommanderName = {"对联"};
    cards.coinManager.money = 80;
    if (moment.year == 3) cards.promisedRewards = {{RewardPanelType::Fusion, 7}};
    // Some know how to teach, have given most of their cards away, and soon reach the end of the course.
    if (moment.year == 2) {
        World::Current().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
        cards.MyCards.resize(3);
        roster.studentAndCourseData.CurrentTeachingCourse = roster.GetNewCourses(1).front();
        roster.studentAndCourseData.CurrentTeachingProcess = roster.GetCurrentCourseFinalMaxPoint() - 1;
    }
    for (CourseStand& subject : OlderLessons::Instance()->Courses.stands) subject.TeachProcess = 90;
    // Somebody is there.
    for (const auto& event : StudentMeetings::Instance()->MeetEventList) {
        if (event->TargetPlaceName == moment.place)
            StudentMeetings::Instance()->Load(
                {{roster.GetCurretnGenerationStudent()[0]->StudentName, event->MeetEventName}});
    }
    // Some are on their way to the parents.
    const auto& pupils = roster.GetCurretnGenerationStudent();
    // The pupils like to talk about everything, and nobody has found out yet.
    for (const auto& pupil : pupils) {
        for (const auto& topic : EnumerationValues(ChattingEventType{}))
            pupil->EffectiveChattingTopicTypeList[topic.value] = 0;
    }
    if (moment.day == 7 && moment.point == SaverPoint::FreeAcion)
        HomeVisits::Instance()->Begin({pupils[0], pupils[1], pupils[2], pupils[3]});
    CharacterManager::Instance()->TodayNoteList.resize(2, {"老张", "蚯蚓不够了。", ""});
    if (moment.place == "医务室") {
        pupils[4]->medicalRecord.CurrentIllness = IllnessManager::Instance()->GetIll();
        pupils[4]->medicalRecord.healthStat = StudentHealthStat::生病;
    }
    // The post is read, or it asks for an answer.
    LetterBox::Instance()->TodayLettersStack.clear();
    if (moment.day == 7) LetterCommander::SendLetterByName("阿北", "三个月的赌");
    SaverManager::Instance()->SaverCurrentGameData();
}

// The sanitizers take their time: there, a short look into each moment is enough.
constexpr bool IsBrief = __has_feature(address_sanitizer);

// Six minutes in the life of somebody, from the title on. Returns what was pressed, a line each.
std::string Live(const Moment& moment, std::size_t life, int round, const std::set<std::string>& known) {
    GamePlayer::Options options{.seed = life, .title = true};
    if (moment.point == SaverPoint::AfterClass) options.arguments = {"--debug"};
    GamePlayer play(options);
    play.Tap("新的开始");
    play.WaitFor([] { return GameManager::Instance()->HasSavedGame(); }, 10, "the new game is not saved");
    SaveGameAt(moment);
    // Some find that their game is damaged.
    if (moment.day == 1) play.GetWorld().Get<engine::Settings>().SetText("CurrentGameSaver", "{");
    play.Restart();
    AutoPlayer somebody(play, options.seed);
    somebody.known = known;
    if (moment.place == QuickDay) play.Tap(QuickDay);
    if (moment.begin) {
        play.Continue();
        somebody.PlayUntil(UIPanelManager::CanGoElsewhere, 60, "nobody lets the teacher go");
        moment.begin(play);
    }
    // Every other one stays until the last line of the endings, teaches when they came to teach, and climbs
    // on.
    const std::string leaveScore = "ShowEnddingPanel/Box/Paper/Close";
    if (round % 2 == 1)
        somebody.avoided = {"ShortGameSelectCoursePanel/Body/Close", "ClimbMountainPanel/Down"};
    const std::uint64_t end = play.GetWorld().Now() + engine::StepsOf(IsBrief ? 90 : 360);
    for (int taps = 0; play.GetWorld().Now() < end; ++taps) {
        // The final score leads on once three classes have left.
        if (round % 2 == 1 && EnddingSystem::Instance()->IsEnddingAchive) {
            somebody.avoided.insert(leaveScore);
        } else {
            somebody.avoided.erase(leaveScore);
        }
        somebody.waysOn = (taps / 100 + round) % 2 == 0 ? WaysOn : std::vector<std::string>{};
        somebody.TapSomething();
    }
    std::string pressed = "LoadGamePanel/NewGame";
    for (const auto& [button, times] : somebody.Pressed()) pressed += "\n" + button;
    return pressed;
}

} // namespace

TEST(Buttons, AreAllPressed) {
    constexpr std::size_t Lives = std::size(Moments);
    constexpr int Rounds = IsBrief ? 1 : 7;
    std::set<std::string> pressed;
    std::vector<std::string> neverPressed{"anything"};
    for (int round = 0; round < Rounds && !neverPressed.empty(); ++round) {
        const auto lives = support::SideBySide(Lives, [&](std::size_t life) {
            return Live(Moments[life], round * Lives + life, round, pressed);
        });
        for (const support::Answer& life : lives) {
            ASSERT_EQ(life.status, 0) << life.text;
            std::istringstream buttons(life.text);
            for (std::string button; std::getline(buttons, button);) pressed.insert(button);
        }
        if (IsBrief) return;
        GamePlayer play;
        neverPressed = AutoPlayer::NeverPressed(play.GetWorld(), pressed);
        std::erase_if(neverPressed, IsNotThere);
    }
    for (const std::string& button : neverPressed) ADD_FAILURE() << "nobody ever pressed " << button;
}
