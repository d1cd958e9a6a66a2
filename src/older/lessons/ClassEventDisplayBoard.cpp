/*
 * Plays a whole lesson as one chain of routines: DoClass awaits the preparation, the popcorn, the
 * steps and the ending in turn, and then goes on to the results. The teacher's answer comes back
 * as the index Chosen, which is read right after the question it belongs to. TodayClassProcess
 * holds the steps and the place reached in them; TodayCourseNum, set during the preparation,
 * limits how many are played. Mood changes reach the room while the lesson runs, but the knowledge
 * gained is credited to the course only when the results are shown.
 */
#include "older/lessons/ClassEventDisplayBoard.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "older/ClassDressing.h"
#include "older/ClassOverPanel.h"
#include "older/ClassRemainder.h"
#include "older/CourseActionConsumText.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/TeachProcessDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(ClassEventDisplayBoard)

namespace {

// Both the least stock for which the question is asked and the amount taken away. The question's
// text names the number too, so the two have to change together.
constexpr int PopcornForAll = 6;

// The words carry no number, because Mood adds the sentence about it, and the change differs
// between a lesson and a test.
struct Weather {
    int mood;
    int moodAtATest;
    std::string words;
};

const std::vector<Weather> Weathers{
    {2, 1, "课堂开始了，今天天气很不错，清晨的阳光洒在教室里，令人格外舒服。"},
    {-1, -1, "课堂开始了，今天天气灰蒙蒙，一点阳光都没有。"},
    {-2, -1, "课堂开始了，今天天气似乎不太好，有点沉闷，好像随时就要下雨。搞得大家都没精打采的。"},
    {0, 0, "课堂开始了，今天天气还行，不好也不坏。"}};

// The number of steps played is events; number serves only to look up the cost. The change of mood
// is written out in words as well, so both must be kept equal.
struct Amount {
    CourseNum number;
    std::size_t events;
    int mood;
    std::string title;
    std::string words;
};

// Chosen is used as an index into this list, so its order is that of the answers. The row that may
// be left out has to stay last, or the answers after it would point to the wrong rows.
const std::vector<Amount> Amounts{
    {CourseNum::四节课, 4, 0, "四堂课", "你决定今天上四堂课，课程很少，同学们并没有很大压力。"},
    {CourseNum::六节课, 5, -2, "五堂课", "你决定今天上五堂课，课程不多不少，同学们感到了一些压力。心情-2。"},
    {CourseNum::八节课, 6, -5, "六堂课",
     "你决定今天上六堂课，课程比较繁重，同学们瞬间感觉今天亚历山大。心情-5。"}};

std::string Mood(int change) {
    return change == 0 ? "" : "同学们心情" + Expand::valueToString(change) + "。";
}

} // namespace

void ClassEventDisplayBoard::SetClassEventDisplay(ClassProcess process) {
    // Stored before the routine starts, since DoClass asks for the category first of all.
    TodayClassProcess = std::move(process);
    Start(DoClass());
}

Routine ClassEventDisplayBoard::DoClass() {
    ShowTitle("课堂准备");
    // Either branch sets TodayCourseNum, which the shortening below depends on.
    co_await (IsOf(ClassCatogery::小测验) ? DoLittleTest() : DoSeletCourseNum());
    const auto popcorn = InventoryManager::Instance()->GetInventory("爆米花");
    if (popcorn && popcorn->Amout >= PopcornForAll) co_await GivePopcornEvent();
    // Has to come before the first step is fetched, because step points into the list that is cut
    // here.
    TodayClassProcess.ShortenTo(TodayCourseNum);
    const SingleProcess* step = TodayClassProcess.ClassBeggin();
    for (; step; step = TodayClassProcess.ClassContinue()) {
        ShowTitle("课堂事件");
        // ClassBeggin and ClassContinue have already moved the index on, so the first of five
        // steps reads (1/5).
        EventCountText->SetText("(" + std::to_string(TodayClassProcess.classEventIndex) + "/" +
                                std::to_string(TodayClassProcess.AllProcess.size()) + ")");
        co_await DoSetClassEventDisplay(*step);
    }
    ShowTitle("课堂结束");
    // On the day before the entrance exam a farewell takes the place of the homework.
    const bool isLast = Today::Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::中考前一天;
    co_await (isLast ? DoFinalClass() : DoArrangeHomeWork());
    SetEmpty();
    co_await classWindow->WaitForBtn();
    co_await DoShowClassResult();
}

void ClassEventDisplayBoard::ShowClassResult() {
    // Stops the running lesson first; otherwise DoClass could go on asking behind the results.
    StopRoutines();
    Start(DoShowClassResult());
}

Routine ClassEventDisplayBoard::DoShowClassResult() {
    classRemainder->Object().SetActive(false);
    co_await BlackBorad->FadeOutAndSetFalse(0.3f);
    processDisplay->Object().SetActive(false);
    OlderCourses& courses = OlderLessons::Instance()->Courses;
    // Tests and revisions add nothing to the course here. HasCurrent is asked first because
    // front() needs a course to be there.
    if (courses.HasCurrent() && !IsOf(ClassCatogery::小测验) && !IsOf(ClassCatogery::复习))
        courses.StandOf(courses.CurrentCourse.front()).Knowlege += static_cast<float>(room->KnowlegeGain());
    // Runs on the panel and isn't awaited, so this routine ends here. CLassOver is left to the
    // callback that the panel receives.
    Start(classOverPanel->SetClassOverPanel(room, [] { OlderLessons::Instance()->CLassOver(); }));
}

void ClassEventDisplayBoard::PlayOptionSound() {
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
}

// The movement runs on the option itself, so the board goes on without waiting for it.
void ClassEventDisplayBoard::ShowOption(UIAnimation& option) {
    option.Object().SetActive(true);
    option.Start(option.MoveInFixDistance(MoveInDerection::从下, 0.15f, 200));
}

// Also clears the counter, which is why DoClass writes the count after the title.
void ClassEventDisplayBoard::ShowTitle(const char* title) {
    EventTypeText->SetText(title);
    EventCountText->SetText("");
}

// A grey morning comes into the room.
void ClassEventDisplayBoard::ShowWeather(int mood) {
    // Zero counts as fair: of the four weathers, those with -1 and -2 turn the room hazy.
    if (mood < 0) {
        room->enviroment->BecomeHazyScean();
    } else {
        room->enviroment->BecomeNormalScean();
    }
}

Routine ClassEventDisplayBoard::DoSeletCourseNum() {
    const Weather weather = RandomTool::RandomOneFromList(Weathers);
    ShowWeather(weather.mood);
    const auto& opened = Player::Instance()->buffValue.开启功能记录;
    const bool isSixOpen = std::ranges::find(opened, "八节课") != opened.end();
    std::vector<BoardChoice> choices;
    for (const Amount& amount : Amounts) {
        const int cost = CourseActionConsumText::CostOf(amount.number);
        // Six lessons are offered only once "八节课" is among the opened functions. Being the last
        // row, it can be missing without shifting the indices of the others.
        if (amount.events < 6 || isSixOpen) choices.push_back({amount.title, "体力-" + std::to_string(cost)});
    }
    co_await DoClassEventStr(weather.words + Mood(weather.mood) + "\n你今天打算上几堂课？");
    room->获得心情(weather.mood);
    co_await Choose(std::move(choices));
    co_await SlecteCourseContinue();
}

Routine ClassEventDisplayBoard::SlecteCourseContinue() {
    const Amount& amount = Amounts[Chosen];
    TodayCourseNum = amount.events;
    // Who is too tired is told so, and teaches all the same.
    Player::Instance()->TryConsumAction(CourseActionConsumText::CostOf(amount.number));
    room->获得心情(amount.mood);
    std::string words = amount.words;
    // A revision moves no teaching progress. For other lessons it grows with the number chosen:
    // five lessons at 3 each would give 15.
    if (TodayClassProcess.classCatogery != ClassCatogery::复习) {
        OlderCourses& courses = OlderLessons::Instance()->Courses;
        const int progress = static_cast<int>(amount.events) * courses.Get单次进度获取();
        courses.GainTeachProcess(progress);
        words += "教学进度+" + std::to_string(progress);
    }
    co_await DoClassEventStr(std::move(words));
    processDisplay->UpdateDisplay();
    co_await WaitForTap();
}

Routine ClassEventDisplayBoard::DoLittleTest() {
    // Matches the five steps of an arranged test, so none is cut. It must be set anew, as an
    // earlier lesson may have left a four here.
    TodayCourseNum = 5;
    const Weather weather = RandomTool::RandomOneFromList(Weathers);
    ShowWeather(weather.mood);
    co_await DoClassEventStr(weather.words + Mood(weather.moodAtATest));
    room->获得心情(weather.moodAtATest);
    // There is only one answer, so Chosen isn't looked at.
    co_await Choose({{"宣布今天测验"}});
    co_await LittleExamContinue();
}

Routine ClassEventDisplayBoard::LittleExamContinue() {
    const std::pair<int, std::string> reactions[] = {
        {-2, "你告诉同学们今天测验一份试题，同学们听到测验的消息心里一咯噔。心情-2。"},
        {-4, "你告诉同学们今天测验两份试题，同学们感到了非常有压力。心情-4。"},
        {-6, "你告诉同学们今天测验三份试题，同学们发出了绝望的哀嚎。心情-6。"}};
    // The clamp keeps the index inside the three rows: two papers give row 1 and mood -4, while 0
    // counts as one paper and 5 as three.
    const auto& [mood, words] = reactions[std::clamp(TodayClassProcess.TodayReviewInfo.CourseNo, 1, 3) - 1];
    room->获得心情(mood);
    co_await WriteAndWait(words);
}

Routine ClassEventDisplayBoard::GivePopcornEvent() {
    co_await Ask("你手上有好多之前制作的爆米花，孩子们很少有机会吃到这些零食，是否给同学分发爆米花？"
                 "（需要消耗6份爆米花）",
                 {{"分给大家"}, {"自己留着"}});
    // The order of the answers is also relied on by GivePop and DontGive, which select 0 and 1.
    co_await (Chosen == 0 ? DoGivePop() : DoDontGive());
}

Routine ClassEventDisplayBoard::DoDontGive() {
    return WriteAndWait("你不打算把爆米花分发给同学们，还是自己留着好了……");
}

Routine ClassEventDisplayBoard::DoGivePop() {
    co_await DoClassEventStr(
        "你把手上自己做的爆米花发给了同学们，大家感觉到了你对他们的用心。今日的课堂属性获得"
        "了提高。知识获取量+1，同学好感度+3。");
    InventoryManager::Instance()->LoseGood("爆米花", PopcornForAll);
    room->获得好感度(3);
    // Set before the first step is played, so it is there for all of them. The text above promises
    // this +1 and the +3 for affection in fixed words.
    TodayClassProcess.知识临时Buff = 1;
    classRemainder->SetClassRemainder(TodayClassProcess.知识临时Buff);
    co_await WaitForTap();
}

Routine ClassEventDisplayBoard::DoSetClassEventDisplay(SingleProcess step) {
    const ClassProcess& lesson = TodayClassProcess;
    // Drawn once and kept: the choices are built from this list in the same order, so
    // options[Chosen] is the answer that was tapped. Looking it up in step.Event.OptionsList could
    // hit another one.
    const std::vector<Options> options = ClassProcess::ChoicesInAnyOrder(step.Event);
    std::vector<BoardChoice> choices;
    for (const Options& option : options) {
        choices.push_back({lesson.OptionSentenceConvert(option.OptionName, option, step),
                           option.OptionDescript, option.AtionConsum});
    }
    co_await Ask(lesson.ClassSentenceConvert(step.Event.ClassDescript, step), std::move(choices));
    co_await DoSetSelectOptionDisplay(options[Chosen], std::move(step));
}

Routine ClassEventDisplayBoard::DoSetSelectOptionDisplay(Options option, SingleProcess step) {
    // What it is worth is told as it is now.
    std::string result = TodayClassProcess.OptionSentenceConvert(option.result, option, step);
    // Comes after the text was converted, because the effect may change the values the text tells.
    TodayClassProcess.DoEffect(option, step, *room);
    co_await DoClassEventStr(std::move(result));
    processDisplay->UpdateDisplay();
    co_await WaitForAnyTap();
}

// Takes the text by value, so the routine owns it even when a caller such as Congradute has
// returned before it ends.
Routine ClassEventDisplayBoard::WriteResult(std::string text) {
    co_await DoClassEventStr(std::move(text));
    co_await WaitForAnyTap();
}

Routine ClassEventDisplayBoard::DoArrangeHomeWork() {
    co_await Ask("下课时间快到啦，今天你打算布置多少作业？", {{"布置正常的量"}, {"布置很多作业"}});
    co_await ArranegeHomeworkCOntinue(Chosen == 1 ? CurrentDayHomeWork::很多作业
                                                  : CurrentDayHomeWork::一般多作业);
}

Routine ClassEventDisplayBoard::ArranegeHomeworkCOntinue(CurrentDayHomeWork amount) {
    const bool isMuch = amount == CurrentDayHomeWork::很多作业;
    // Much homework is stored as 2, the normal amount as 1. Only the former costs mood.
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = isMuch ? 2 : 1;
    if (isMuch) room->获得心情(-3);
    co_await WriteResult(
        isMuch ? "你给同学们布置了好多作业，同学们欲哭无泪，只能乖乖记下了作业。同学们晚上做作业将"
                 "收获更多知识。心情-3。"
               : "你布置了正常的量的作业，大家也不好说啥，只能默默记下来。");
}

Routine ClassEventDisplayBoard::DoFinalClass() {
    co_await Ask("下课时间快到了，明天就是中考日了，你今天不打算布置作业，希望同学们晚上能够好好休息。",
                 {{"祝他们考试顺利"}, {"给大家唱首《溪水往东》"}});
    co_await (Chosen == 0 ? Congradute() : SingASong());
}

Routine ClassEventDisplayBoard::Congradute() {
    // Not a coroutine itself: the mood is changed at the call, and the routine that writes the
    // text is handed back for DoFinalClass to await. SingASong works the same way.
    room->获得心情(10);
    return WriteResult(
        "你祝福大家考试顺利，同学们明白将要离开这个度过了几年时光的教室，心里感慨万千。心情+10。");
}

Routine ClassEventDisplayBoard::SingASong() {
    room->获得心情(20);
    return WriteResult("“溪水往东流啊，你们要往山外头走啊。”课堂上响彻着你的歌声，同学们安静地听着，眼泪不禁"
                       "往下掉。心情+20。");
}
