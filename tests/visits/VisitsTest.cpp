// A day of home visits: the way there and its price, what parents ask and how they come to trust the teacher,
// and that nobody is stuck, paid twice or forgotten on the way.

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "day/GameManager.h"
#include "engine/Image.h"
#include "exams/SchoolRecords.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/HomePlace.h"
#include "pupils/SingleStudentSeleteDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "visits/Home.h"
#include "visits/HomeInside.h"
#include "visits/HomeVisits.h"
#include "visits/ParentsTalk.h"
#include "visits/SingleStudentLocation.h"
#include "visits/VisitHomePanel.h"
#include "visits/VisitHomeTablePanel.h"
#include "visits/VistiHomeMapPanel.h"
#include "visits/WaitingBox.h"

#include <gtest/gtest.h>

#include <map>
#include <numeric>
#include <set>

using support::GamePlayer;

namespace {

// Asks the manager anew each time, so an index also finds the right pupil after a saved game has
// been loaded and the old objects are gone.
const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

// Says whatever comes first, until the talk is over or the parents are asked for something else.
void TalkUntil(GamePlayer& play, const std::function<bool()>& done) {
    // Looks at done before each round, so nothing is tapped once the goal is reached. A round
    // takes half a second of play, and after 301 of them the test fails with the texts on the
    // screen instead of hanging.
    for (int rounds = 0; !done(); ++rounds) {
        if (rounds > 300) throw support::PlayFailure("the visit does not end; one reads:\n" + play.Texts());
        for (const char* button : {"#Right", "#Centre", "#Reply1"}) {
            if (play.CanTap(button)) play.Tap(button);
        }
        play.Press({960, 400});
        play.Wait(0.5f);
    }
}

class Visits : public testing::Test {
protected:
    // The fame is one above the highest that is still refused, day 7 is a free day, and the
    // strength is enough for the visits planned below. Tests that need a refusal change just one
    // of these.
    Visits() {
        Player::Instance()->Fame = 201;
        Player::Instance()->ActionPoint = 200;
        support::SetDate(7);
    }

    Ref<VistiHomeMapPanel> OpenMap() {
        UIPanelManager::Instantce->ArrangeHomeVisit();
        play.Wait(0.5f);
        return UIManager::Instance()->GetExistPanel<VistiHomeMapPanel>("VisitHomeMapPanel");
    }
    void Choose(int pupil) {
        play.Tap(Pupils()[pupil]->StudentName);
        play.Wait(0.5f);
    }
    // Homes that don't hide one another.
    static void LiveApart() {
        const int places[] = {0, 2, 4, 10, 16, 18};
        for (std::size_t i = 0; i < Pupils().size(); ++i)
            HomePlace::MoveTo(places[i], Pupils()[i]->visitSetting);
    }

    GamePlayer play;
};

// The first reply is the one marked true and the second the one marked false. Tests below pick
// them by index, so the order matters.
VisitEvent Question(const std::string& type, const std::string& yes = "是", const std::string& no = "不是") {
    return {type, "？", {{yes, true, "对", "错", "心情：+2"}, {no, false, "对", "错", "无"}}};
}

} // namespace

// Two of the family are at home, and whoever is not must not be mixed up with somebody else in the same line.
TEST_F(Visits, NobodyIsNamedWhoIsNotInTheRoom) {
    std::vector<std::string> lines;
    for (const WaitingEvent& event : HomeVisits::Instance()->waitingEventList) {
        lines.push_back(event.Content);
        for (const WaitingOption& option : event.waitingOptions) lines.push_back(option.OptionEffectContent);
    }
    for (const VisitEvent& question : HomeVisits::Instance()->visitEventList) {
        lines.push_back(question.VisitEventContent);
        for (const VisitEventResponse& reply : question.ResponseList)
            lines.insert(lines.end(), {reply.ResponseRight, reply.ResponseFalse, reply.ResponseNothing});
    }
    // Collects who is named into a set, so somebody named twice in a line counts once.
    const auto named = [](const std::string& line) {
        std::set<std::string> family;
        for (const char* each : {"妈妈", "爸爸", "爷爷", "奶奶"}) {
            if (line.find(each) != std::string::npos) family.insert(each);
        }
        return family;
    };
    StudentInfoNew& pupil = *Pupils()[0];
    std::map<std::size_t, std::set<std::string>> atHome;
    for (int place = 0; place < 24; ++place) {
        HomePlace::MoveTo(place, pupil.visitSetting);
        for (const std::string& line : lines) {
            const std::set<std::string> family = named(Home::About(pupil, line));
            // About swaps relatives who are not at home for those who are. If a line names mother
            // and grandfather and both became the same person, the set would shrink from two to
            // one.
            EXPECT_EQ(family.size(), named(line).size()) << Home::About(pupil, line);
            atHome[Home::Of(pupil)].insert(family.begin(), family.end());
        }
    }
    // Two out of four relatives can be chosen in six ways, and the 24 places must bring up each of
    // them.
    EXPECT_EQ(atHome.size(), 6u);
    const std::map<Relative, std::string> names{{Relative::Mother, "妈妈"},
                                                {Relative::Father, "爸爸"},
                                                {Relative::Grandmother, "奶奶"},
                                                {Relative::Grandfather, "爷爷"}};
    // Needs a second pass, because places with the same family add to one entry, which is complete
    // only after the first. The people named in the lines must be just those who are seen in the
    // room.
    for (int place = 0; place < 24; ++place) {
        HomePlace::MoveTo(place, pupil.visitSetting);
        std::set<std::string> seen;
        for (Relative relative : Home::FamilyOf(pupil)) seen.insert(names.at(relative));
        EXPECT_EQ(atHome[Home::Of(pupil)], seen) << place;
    }
}

// Also where all six live in the same kind of house.
TEST_F(Visits, EveryChildHasItsOwnRoomAndFamily) {
    auto& inside = *OpenScreen<VisitHomePanel>(UIPanelManager::Instantce->Object()).Inside;
    std::set<engine::SpritePointer> rooms, relatives;
    const int places[] = {4, 5, 8, 11, 12, 6};
    for (std::size_t i = 0; i < Pupils().size(); ++i) {
        HomePlace::MoveTo(places[i], Pupils()[i]->visitSetting);
        inside.Enter(*Pupils()[i]);
        rooms.insert(inside.Room->sprite);
        for (const auto& each : inside.Family) relatives.insert(each->sprite);
    }
    // Sets of sprites count different pictures only: six rooms, and two relatives for each of six
    // children, with none used twice.
    EXPECT_EQ(rooms.size(), 6u);
    EXPECT_EQ(relatives.size(), 12u);
}

// The panel shows whoever the waiting event names at the door, and the others stay in the yard or
// out of sight. The three values are the relative at the door, the child at the door and how many
// others are out.
TEST_F(Visits, WhoeverIsToldOfStandsAtTheDoor) {
    const auto arrive = [&](const char* words) {
        // With a single event in the list, the draw at the door can bring up nothing else.
        HomeVisits::Instance()->waitingEventList = {{words, EventType::好, {}}};
        HomeVisits::Instance()->Begin({Pupils()[0]});
        UIPanelManager::Instantce->DoHomeVisit({Pupils()[0]});
        play.Until("开始谈话吧！");
        const auto panel = play.GetWorld().Find<VisitHomePanel>();
        const auto isOut = [](const auto& other) { return other->Object().IsActiveSelf(); };
        const std::tuple seen(panel->AtDoor->Object().IsActiveSelf(),
                              panel->ChildAtDoor->Object().IsActiveSelf(),
                              std::ranges::count_if(panel->Others, isOut));
        // The old panel has to go before the next arrival, or Find could return it with the
        // figures of the visit before.
        panel->Object().Destroy();
        play.Wait(0.1f);
        return seen;
    };
    // An empty home shows nobody. A named relative or child stands at the door with one other
    // person about, and when only a hen is mentioned the door stays free but one person is still
    // out.
    EXPECT_EQ(arrive("[同学]家没人。"), std::tuple(false, false, 0));
    EXPECT_EQ(arrive("[同学]的爷爷在剥豆子。"), std::tuple(true, false, 1));
    EXPECT_EQ(arrive("门后的[同学]举着饭碗。"), std::tuple(false, true, 1));
    EXPECT_EQ(arrive("一只母鸡替你守着门。"), std::tuple(false, false, 1));
}

// The same pupil is used for all four homes, so the variety must come from HomeVisits and not from
// differences between children. A repeated text makes insert report false. In all, four waiting
// events and eight questions have to differ.
TEST_F(Visits, FourHomesAskDifferentThings) {
    std::set<std::string> asked, happened;
    for (int home = 0; home < 4; ++home) {
        EXPECT_TRUE(happened.insert(HomeVisits::Instance()->GetWaitingEvent().Content).second);
        const std::vector<VisitEvent> questions = HomeVisits::Instance()->GetVisitEvent(*Pupils()[0]);
        ASSERT_EQ(questions.size(), 2u);
        EXPECT_NE(questions[0].VisitEventType, questions[1].VisitEventType);
        for (const VisitEvent& each : questions) EXPECT_TRUE(asked.insert(each.VisitEventContent).second);
    }
}

TEST_F(Visits, BeginOnAFreeDayInTheYard) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    // Each refusal is tried with just one condition broken, which is mended again before the next,
    // so the words shown belong to that condition. The map must not open behind them.
    const auto refuses = [&](const char* words) {
        play.ReadAndTap({"#ToHomes"});
        play.Until(words);
        EXPECT_FALSE(UIManager::Instance()->containPanel("VisitHomeMapPanel"));
    };
    Player::Instance()->Fame = 200;
    refuses("感觉现在名声那么低");
    Player::Instance()->Fame = 201;
    Today::Instance()->Timer.Day = 4;
    refuses("现在是工作日啊");
    Today::Instance()->Timer.Day = 7;
    // Counts up by one and down by one again afterwards, so that the last attempt finds the day
    // unused.
    Today::Instance()->AddGlobalTime(GlobalString::家访过了, 1);
    refuses("今天已经家访过了");
    Today::Instance()->AddGlobalTime(GlobalString::家访过了, -1);
    play.ReadAndTap({"#ToHomes"});
    play.Until("今天去谁家坐坐？");
}

// Neighbours, too: 24 homes lie close together.
TEST_F(Visits, NoPriceLiesOnAName) {
    const std::vector<int> classes[] = {{15, 21, 22, 9, 16, 14}, {7, 8, 13, 14, 12, 6}, {3, 4, 9, 10, 5, 11}};
    for (const std::vector<int>& homes : classes) {
        for (std::size_t i = 0; i < Pupils().size(); ++i)
            HomePlace::MoveTo(homes[i], Pupils()[i]->visitSetting);
        Ref<VistiHomeMapPanel> map = OpenMap();
        const auto markers = map->Object().GetAllBelow<SingleStudentLocation>();
        // Four is the most that can be chosen, which puts as many prices on the map as there can
        // be.
        for (std::size_t i = 0; i < 4; ++i) map->AddSelectStudentLocation(*markers[i]);
        play.Wait(1);
        const std::vector<SceneObject*> prices = map->PriceParent->Children();
        ASSERT_EQ(prices.size(), 4u);
        for (const SceneObject* price : prices) {
            // Two rectangles overlap only if they do so both across and upwards. Edges that merely
            // touch don't count: from 0 to 10 and from 10 to 20 there is no overlap, as 10 < 10 is
            // false.
            const auto covers = [&](const SceneObject& other) {
                const engine::Rect one = price->RectOnCanvas(), two = other.RectOnCanvas();
                return one.min.x < two.max.x && two.min.x < one.max.x && one.min.y < two.max.y &&
                       two.min.y < one.max.y;
            };
            for (const SingleStudentLocation* home : markers)
                EXPECT_FALSE(covers(home->NameText->Object())) << home->thisStudent->StudentName;
            // A price always covers itself, so it is left out of the comparison.
            for (const SceneObject* other : prices) EXPECT_TRUE(other == price || !covers(*other));
        }
        // Each round needs a map of its own, opened after the pupils have moved.
        map->DestroySelf();
        play.Wait(1);
    }
}

TEST_F(Visits, TheWayGrowsHomeByHomeAndIsPaidOnce) {
    LiveApart();
    Ref<VistiHomeMapPanel> map = OpenMap();
    play.Tap("出发");
    play.Until("请先选择至少1位同学的家庭地址！");
    // The fifth choice is refused with a message, and the four before it stay.
    for (int pupil : {0, 1, 2, 3, 4}) Choose(pupil);
    EXPECT_TRUE(play.Sees("每天最多只能选择4名家访对象！"));
    ASSERT_EQ(map->arrangement.size(), 4u);
    // Only the last one can be taken off.
    Choose(1);
    EXPECT_EQ(map->arrangement.size(), 4u);
    // Taking off the last two in reverse order leaves pupils 0 and 1, and the way goes on from
    // pupil 1 again.
    Choose(3);
    Choose(2);
    EXPECT_EQ(map->currentStudentLocation->thisStudent, Pupils()[1]);
    // One price for each way: from the school to the first home, and from there to the second.
    // Homes taken off must have taken their ways with them.
    const std::vector<int>& legs = map->actionPointConsumStack;
    ASSERT_EQ(legs.size(), 2u);
    // What the two homes take on top is in the total too.
    int total = std::accumulate(legs.begin(), legs.end(), 0);
    for (int pupil : {0, 1}) total += Pupils()[pupil]->GetVisitSetting().AdditionConsum();
    EXPECT_TRUE(play.Sees("总体力消耗：" + std::to_string(total))) << play.Texts();

    // One point short of the total is refused without marking anybody as visited. Exactly the
    // total is enough and leaves 0.
    Player::Instance()->ActionPoint = total - 1;
    play.Tap("出发");
    play.Until("体力不足啦！");
    EXPECT_TRUE(HomeVisits::CanVisit(*Pupils()[0]));
    Player::Instance()->ActionPoint = total;
    play.Tap("出发");
    // The button is gone at once, so a second tap can't pay for the same way again before the
    // panel has closed.
    EXPECT_FALSE(play.CanTap("出发"));
    play.Wait(3);
    EXPECT_EQ(Player::Instance()->ActionPoint, 0);
    EXPECT_FALSE(Today::Instance()->CheckGlobalTime(GlobalString::家访过了, 1));
    // Both pupils count as visited from the moment of setting out, not only after the talk. Pupil
    // 2, who was chosen and taken off again, stays free.
    for (int pupil : {0, 1}) EXPECT_FALSE(HomeVisits::CanVisit(*Pupils()[pupil]));
    EXPECT_TRUE(HomeVisits::CanVisit(*Pupils()[2]));
    // Next year the door is open again.
    ++Today::Instance()->Timer.Year;
    EXPECT_TRUE(HomeVisits::CanVisit(*Pupils()[0]));

    // A tired teacher comes home too.
    TalkUntil(play, [] { return UIPanelManager::Instantce->Object().Children().empty(); });
    EXPECT_TRUE(HomeVisits::Instance()->Tour().empty());
    // One piece of advice for each home, though no strength was left on arrival.
    for (int pupil : {0, 1}) ASSERT_EQ(Pupils()[pupil]->StudentBuffs.size(), 1u);
}

TEST_F(Visits, TheFartherOneLivesTheMoreItTakes) {
    const Ref<VistiHomeMapPanel> map = OpenMap();
    std::vector<std::pair<float, int>> homes;
    // Works on a setting of its own for each place, so the pupils of the class stay where they
    // are.
    for (int place = 0; place < static_cast<int>(map->StudentHomeLocationPos.size()); ++place) {
        StudentHomeVisitSetting home;
        HomePlace::MoveTo(place, home);
        const Vec2 way = map->StudentHomeLocationPos[place]->WorldPosition() - map->School->WorldPosition();
        homes.emplace_back(way.Length(), home.AdditionConsum());
    }
    // Pairs sort by distance first. Reading only the second values afterwards shows whether the
    // extra price ever falls as the distance grows; equal prices in a row are fine.
    std::ranges::sort(homes);
    EXPECT_TRUE(std::ranges::is_sorted(homes, {}, &std::pair<float, int>::second));
    EXPECT_EQ(homes.front().second, 5);
    EXPECT_EQ(homes.back().second, 15);
}

TEST_F(Visits, CanBePlannedInAList) {
    // The same distance for everybody makes the price independent of where the class happens to
    // live. Each home then costs 25.
    for (const auto& pupil : Pupils()) pupil->visitSetting.homeDistance = HomeDistance::山路坎坷;
    Pupils()[5]->visitSetting.HadVisitThis = true;
    auto& list = OpenScreen<VisitHomeTablePanel>(UIPanelManager::Instantce->Object());
    list.SetVisitHomeTablePanel();
    play.Wait(0.5f);
    play.Tap("出发");
    play.Until("请选择至少一名学生！");
    const auto choose = [&](int pupil) { list.singleStudentSeleteDisplays[pupil]->OnPointerClick(); };
    // Pupil 5 has been visited already and isn't taken. Pupils 0, 1 and 2 fill the list, so pupil
    // 3 is turned away.
    for (int pupil : {5, 0, 1, 2, 3}) choose(pupil);
    play.Until("家访学生已满！");
    // A second click takes pupil 0 off again. Two homes at 25 remain, which makes 50, and 200 - 50
    // leaves 150.
    choose(0);
    EXPECT_TRUE(play.Sees("总体力消耗：50"));
    play.Tap("出发");
    play.Wait(3);
    EXPECT_EQ(Player::Instance()->ActionPoint, 150);
    EXPECT_EQ(HomeVisits::Instance()->Tour(), (HomeVisits::Pupils{Pupils()[1], Pupils()[2]}));
}

// Options cost 5 and 9 here. With 4 neither can be paid, so the talk is offered straight away.
// With 5 the dearer one is refused but can be followed by the cheaper, and with 9 the dearer one
// is paid and brings its goods.
TEST_F(Visits, WhoCanPayForNothingAtTheDoorGoesIn) {
    HomeVisits::Instance()->waitingEventList = {
        {"风大。",
         EventType::坏,
         {{"顶", 5, "顶住了。", "信任值：10"}, {"推", 9, "推开了。", "物品：柿子，2"}}}};
    HomeVisits::Instance()->Begin({Pupils()[0]});
    const auto knock = [&](int strength) {
        Player::Instance()->ActionPoint = strength;
        UIPanelManager::Instantce->DoHomeVisit({Pupils()[0]});
        play.Until("风大。");
        play.Wait(1);
    };
    knock(4);
    EXPECT_FALSE(play.CanTap("顶"));
    EXPECT_TRUE(play.CanTap("开始谈话吧！"));
    knock(5);
    play.Tap("推");
    play.Until("体力不足啦！");
    play.Tap("顶");
    play.Until("顶住了。");
    EXPECT_EQ(Player::Instance()->ActionPoint, 0);
    // The box keeps the trust won at the door for the talk that follows.
    EXPECT_EQ(play.GetWorld().Find<WaitingBox>()->TrustValue, 10);
    knock(9);
    play.Tap("推");
    play.Until("推开了。");
    EXPECT_EQ(support::Owned("柿子"), 2);
}

TEST_F(Visits, RightAnswersFollowFromTheChild) {
    StudentInfoNew& pupil = *Pupils()[0];
    pupil.Happaniss = 50;
    // A placeholder that has no answer for this child gives an empty text here instead of ending
    // the test.
    const auto shown = [&](const char* text) {
        return ParentsTalk::OptionContentConvert(text, pupil).value_or("");
    };
    const struct {
        double value;
        // Right and wrong answers in turn, in the order of the placeholders below. The values lie
        // around the borders: the answers on diligence and attention change between 5 and 6, the
        // one on mood between 2 and 5.
        const char* answers[6];
    } children[] = {
        {2, {"不算勤奋", "自学能力很强", "上课专注一般", "学习能力很强", "心态一般", "心态很好"}},
        {5, {"不算勤奋", "自学能力很强", "上课专注一般", "学习能力一般", "心态很好", "心态一般"}},
        {6, {"比较勤奋", "自学能力一般", "上课比较专注", "学习能力一般", "心态很好", "心态一般"}},
    };
    for (const auto& child : children) {
        // Adds the difference instead of setting the field, since the getter may count in more
        // than the field alone. If it gives 4 and 6 is wanted, the field grows by 2.
        pupil.diligent += child.value - pupil.GetDiligent();
        pupil.PatiainEfficent += child.value - pupil.GetPatiainEfficent();
        pupil.moodEfficent += child.value - pupil.GetMoodEfficent();
        int i = 0;
        for (const char* text : {"[自学能力正确答案]", "[自学能力错误答案]", "[学习能力正确答案]",
                                 "[学习能力错误答案]", "[心态正确答案]", "[心态错误答案]"})
            EXPECT_EQ(shown(text), child.answers[i++]) << child.value;
    }

    StudentQualityNew good{.QualityName = "爱笑", .level = 2}, bad{.QualityName = "爱哭", .level = -1};
    // The fault comes first, so the good quality has to be found by its level and not by its place
    // in the list.
    pupil.studentQualitise = {bad, good};
    EXPECT_EQ(shown("[好品质]"), "爱笑");
    EXPECT_EQ(shown("[正确缺点]"), "爱哭");
    pupil.studentQualitise = {good};
    EXPECT_EQ(shown("[正确缺点]"), "没啥明显的缺点");
    // The wrong answer is drawn at random, so one try would prove little. It must never be a
    // quality the child really has, or two replies would be right.
    for (int i = 0; i < 50; ++i) EXPECT_FALSE(pupil.CheckHasQuality(shown("[随机其它好品质]")));

    SchoolRecords::Instance()->examResults = {{Pupils()[0], ExamRank::良好}};
    EXPECT_EQ(shown("[考试成绩]"), "良好");
    for (int i = 0; i < 50; ++i) EXPECT_NE(shown("[随机其它成绩]"), "良好");
}

TEST_F(Visits, NobodyAsksWhatCannotBeAnswered) {
    Pupils()[0]->studentQualitise.clear();
    // The exam was that of a child of the same name in an earlier class.
    const auto namesake = std::make_shared<StudentInfoNew>(*Pupils()[0]);
    // Same name but another ID, so a result found by name alone would be taken for this child's.
    namesake->StudentID = "Student:0123456789";
    SchoolRecords::Instance()->examResults = {{namesake, ExamRank::良好}};
    HomeVisits::Instance()->visitEventList = {Question("问考试成绩", "[考试成绩]", "[随机其它成绩]"),
                                              Question("问好品质", "[好品质]", "[随机其它好品质]")};
    ParentsTalk talk(Pupils()[0], 0);
    // Neither question can be filled, without an exam or a good quality, so the talk has none to
    // ask.
    EXPECT_FALSE(talk.NextQuestion());
    // They still take the teacher's advice, also when nothing has happened at their door.
    HomeVisits::Instance()->waitingEventList.clear();
    HomeVisits::Instance()->Begin({Pupils()[0]});
    UIPanelManager::Instantce->DoHomeVisit({Pupils()[0]});
    TalkUntil(play, [&] { return play.CanTap("提高勤奋"); });
    play.Tap("提高勤奋");
    // Without any questions the trust stays at 0, which gives the lowest level of advice.
    play.Until("同学的勤奋在下一学期提高1");
}

TEST_F(Visits, ParentsAskForWhatTheChildHasTold) {
    const auto& roster = *StudentAndCourseManager::Instance();
    StudentInfoNew& pupil = *Pupils()[0];
    const VisitEvent question = Question("问讲过的事", "[讲过的事]", "[没讲过的事]");
    // Without a story there is no right answer, so Fill gives back nothing.
    pupil.MyStories.clear();
    EXPECT_FALSE(ParentsTalk::Fill(question, pupil));
    pupil.LiveThrough(roster.MorningLateEvents.front()->EventID);
    // The child has lived through one story only, so the name drawn here is also the one that Fill
    // must find each time.
    const std::string own = roster.NameOfAStory(pupil);
    for (int i = 0; i < 50; ++i) {
        const auto filled = ParentsTalk::Fill(question, pupil);
        ASSERT_TRUE(filled);
        EXPECT_EQ(filled->ResponseList[0].OptionContent, own);
        EXPECT_NE(filled->ResponseList[1].OptionContent, own);
    }
}

TEST_F(Visits, WhoHasNoFaultIsNotToldOfOne) {
    VisitEvent question = Question("问缺点", "[正确缺点]", "[错误缺点]");
    // Fill puts this text in place of the usual response when the child has no fault to be told
    // of. The second half of the test clears the qualities to get there.
    question.ResponseList[0].ResponseNothing = "没有";
    Pupils()[0]->studentQualitise = {{.QualityName = "爱哭", .level = -1}};
    EXPECT_EQ(ParentsTalk::Fill(question, *Pupils()[0])->ResponseList[0].ResponseRight, "对");
    Pupils()[0]->studentQualitise.clear();
    EXPECT_EQ(ParentsTalk::Fill(question, *Pupils()[0])->ResponseList[0].ResponseRight, "没有");
}

TEST_F(Visits, HonestAnswersWinTrust) {
    // Holds a whole talk with one question and returns the parents' line with the trust after it,
    // such as 对40 for a right answer that starts from 0.
    const auto answer = [](const char* type, bool happened, bool yes) {
        StudentHomeVisitSetting& notes = Pupils()[0]->GetVisitSetting();
        // Notes of the case before would make something that didn't happen look as if it had.
        notes.ClearThisSemesterStr();
        if (happened) notes.AddContent(type);
        HomeVisits::Instance()->visitEventList = {Question(type)};
        ParentsTalk talk(Pupils()[0], 0);
        const VisitEvent* question = talk.NextQuestion();
        // Kept before the trust is read, because it is CheckResponse that changes TrustValue.
        const std::string line = talk.CheckResponse(question->ResponseList[yes ? 0 : 1]).line;
        return line + std::to_string(talk.TrustValue);
    };
    // Being late or lazy earns trust for an honest yes and an honest no alike; only the answer
    // that doesn't fit the notes fails.
    for (const char* type : {"问是否迟到过", "问作业偷懒情况"}) {
        EXPECT_EQ(answer(type, true, true), "对40") << type;
        EXPECT_EQ(answer(type, false, false), "对40") << type;
        EXPECT_EQ(answer(type, false, true), "错0") << type;
        EXPECT_EQ(answer(type, true, false), "错0") << type;
    }
    // Who has not found the time says so, but earns nothing by it.
    for (const char* type : {"问有没有补课过", "问有没有交谈过"}) {
        EXPECT_EQ(answer(type, true, true), "对40") << type;
        EXPECT_EQ(answer(type, false, false), "对0") << type;
        EXPECT_EQ(answer(type, false, true), "错0") << type;
    }
    // This type doesn't ask about something that happened, so the reply marked true is right
    // whatever the notes say.
    EXPECT_EQ(answer("问心态", true, true), "对40");
    EXPECT_EQ(answer("问心态", true, false), "错0");
}

TEST_F(Visits, ParentsAskAboutThisYearFromItsFirstMorningOn) {
    support::SetDate(8);
    for (const auto& pupil : Pupils()) {
        // Low discipline makes late children likely, which the count at the end depends on.
        pupil->discipline = -20;
        // A note from the old year, which must be gone after DayEnd has begun the new one.
        pupil->GetVisitSetting().AddContent("问有没有补课过");
    }
    GameManager::Instance()->DayEnd();
    ASSERT_EQ(Today::Instance()->Timer.GetCurrentDayTimeProcess(), TimeProcess::新学年第一天);
    int late = 0;
    for (const auto& pupil : Pupils()) {
        const StudentHomeVisitSetting& notes = pupil->GetVisitSetting();
        // An absent child isn't late, whatever its event of the day says. The note in its record
        // must agree with both.
        const bool isLate =
            !pupil->medicalRecord.todayIsAbsence && pupil->TodayLateEvent <= StudentEventRank::Bad;
        EXPECT_EQ(notes.GetHomeVisitBool("问是否迟到过"), isLate);
        EXPECT_FALSE(notes.GetHomeVisitBool("问有没有补课过"));
        late += isLate;
    }
    // If nobody had come late, the loop would have shown only that empty notes stay empty.
    EXPECT_GT(late, 0);
}

TEST_F(Visits, TheMoreTrustTheMoreAdviceHelps) {
    HomeVisits::Instance()->visitEventList.clear();
    // Values on both sides of each border: level 2 begins at 30, level 3 at 70 and level 4 at 100.
    // Trust below zero still gives level 1.
    const std::pair<int, int> levels[] = {{-10, 1}, {29, 1}, {30, 2}, {69, 2}, {70, 3}, {99, 3}, {100, 4}};
    StudentInfoNew& pupil = *Pupils()[0];
    for (const auto& [trust, level] : levels) {
        // Advice from the round before would otherwise still raise the diligence.
        pupil.StudentBuffs.clear();
        const double before = pupil.GetDiligent();
        ParentsTalk talk(Pupils()[0], trust);
        const ParentsTalk::Answer answer = talk.ChooseVisitEndEvent(ParentsAdvice::提高勤奋);
        EXPECT_EQ(answer.effect, pupil.StudentName + "同学的勤奋在下一学期提高" + std::to_string(level));
        EXPECT_EQ(pupil.GetDiligent(), before + level) << trust;
        EXPECT_EQ(pupil.StudentBuffs.front().BuffTime, 6);
    }
}

// Whoever closes the game between two homes finds the second one next, and nothing has to be paid again.
TEST(VisitTour, GoesOnAfterABreak) {
    // Starts from the title and not from the fixture above, because a restart needs a game that
    // has really been saved.
    GamePlayer play({.title = true});
    play.Tap("新的开始");
    play.WaitFor([] { return GameManager::Instance()->HasSavedGame(); }, 10, "the new game is not saved");
    support::SetDate(7);
    GameSceanManager::Instance()->MovePlaceImmidiatly("操场");
    HomeVisits::Instance()->Begin({Pupils()[0], Pupils()[1]});
    const std::string second = Pupils()[1]->StudentName;
    // Any other value after a restart would mean that a way was paid again or strength given back.
    Player::Instance()->ActionPoint = 30;
    UIPanelManager::Instantce->SaveFreeTime();

    // Restarts and loads, then expects as many homes on the tour as are still to be visited. Pupil
    // 0 has its one piece of advice as soon as fewer than two are left: 2 - 2 gives none, 2 - 1
    // and 2 - 0 give one.
    const auto comeBack = [&](std::size_t homes) {
        play.Restart();
        play.Continue();
        ASSERT_EQ(HomeVisits::Instance()->Tour().size(), homes);
        if (homes > 0) TalkUntil(play, [&] { return play.GetWorld().Find<VisitHomePanel>(); });
        EXPECT_EQ(Player::Instance()->ActionPoint, 30);
        EXPECT_EQ(Pupils()[0]->StudentBuffs.size(), 2 - homes > 0 ? 1u : 0u);
        EXPECT_FALSE(Today::Instance()->CheckGlobalTime(GlobalString::家访过了, 1));
    };
    comeBack(2);
    // Stops as soon as the first home is done, so the next restart falls between the two visits.
    TalkUntil(play, [] { return HomeVisits::Instance()->Tour().size() == 1; });
    comeBack(1);
    TalkUntil(play, [&] { return play.Sees(second + "的家"); });
    TalkUntil(play, [] { return HomeVisits::Instance()->Tour().empty(); });
    // A finished tour must not start anew when the game is loaded once more.
    comeBack(0);
    EXPECT_EQ(Pupils()[1]->StudentBuffs.size(), 1u);
}
