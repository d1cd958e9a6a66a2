/*
 * Runs a quick day in class as a chain of routines that start one another. The panel seats the
 * children and asks for a strategy, and the answer starts a lesson whose loop ticks a
 * ClassProcessScript once a second. What a tick brings goes through Give to the children or the
 * course and through Warm to the atmosphere. When the script pauses, the loop idles until
 * SpecialEventBox has its answer and reports back with SpecialEventEnd. After each lesson
 * DoClassContinue offers the next one or the homework, and ClassOver closes the day.
 */
#include "quickday/ShortGameClassPanel.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "engine/NumberText.h"
#include "older/ClassOverPanel.h"
#include "older/ClassRemainder.h"
#include "older/NewAtmosphereDisplay.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "older/TeachProcessDisplay.h"
#include "quickday/QuickDay.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(ClasSelection)
COMPONENT(SpecialEventBox)
COMPONENT(ShortGameClassPanel)

namespace {

constexpr float BetweenRows = 0.1f;
// A tick takes about a second unless hurried, so a lesson lasts about a minute without its pauses.
// The progress bar is measured against the same number.
constexpr int TicksOfALesson = 60;
constexpr float HurriedTick = 0.04f;
constexpr std::size_t CallsOfALesson = 3;
// How the class takes what happens: teaching tires, stories wake it up.
constexpr int DegreesOfAnAnswer = 6;
constexpr int DegreesOfACall = 4;
// Indexed by the value of ClassSimpleEventType, so the entries must follow the order of that
// enumeration and be as many.
constexpr int DegreesOf[]{-2, -2, 9, 5};

// What a child says when it is called on: a glad one knows it, a calm one nearly, a sad one is glad to be
// seen.
struct Reply {
    float moodAbove;
    int knowledge;
    int mood;
    int favour;
    std::vector<std::string> words;
};
// CallOn takes the first row whose limit lies below the child's happiness, so the limits must fall
// from row to row. Exactly 60 is not above 60 and gets the second row. The last limit of -1
// catches everything from 0 up, and CallOn relies on finding a row.
const std::vector<Reply> Replies{
    {60, 8, 0, 1, {"我会！我昨晚就会了。", "这个呀，我讲给大家听。", "答案在我嘴边站了半天了。"}},
    {40, 5, 1, 1, {"嗯……是不是和桥一样，一块一块搭？", "我只会前半句，后半句他会。", "让我想想……想到了！"}},
    {-1, 2, 6, 3, {"您……看见我啦？", "我没听见题目。可我高兴您叫我。", "我说小声一点，行吗？"}}};

} // namespace

void ClasSelection::SetClassSelection(std::string content,
                                      std::vector<ClassSelectionInfo> classSelectionInfos) {
    classPanel->Start(DoSetClassSelection(std::move(content), std::move(classSelectionInfos)));
}

// The parameters are taken by value because the routine still needs them after the call that
// started it has returned.
Routine ClasSelection::DoSetClassSelection(std::string content,
                                           std::vector<ClassSelectionInfo> classSelectionInfos) {
    std::vector<BoardChoice> choices;
    for (const ClassSelectionInfo& each : classSelectionInfos) {
        // The size is read before the new choice goes in, so the first one is numbered 1. The
        // choices keep the order of the infos, which lets Chosen index the infos afterwards.
        choices.push_back({std::to_string(choices.size() + 1) + "、" + engine::NameOf(each.selectionType),
                           each.classContent});
    }
    co_await Ask(std::move(content), std::move(choices));
    co_await DoSelectOption(classSelectionInfos[Chosen]);
}

// The lesson starts as a routine of its own on the panel, once the description has been read. This
// routine ends without waiting for it.
Routine ClasSelection::DoSelectOption(ClassSelectionInfo classSelectionInfo) {
    co_await WriteAndWait(classSelectionInfo.infoDiscript);
    classPanel->SelectClassInfo(classSelectionInfo);
}

Routine ClasSelection::SetHomeWork(std::string content) {
    co_await Ask(std::move(content), {{"1、布置一些作业", "同学心情-1"}, {"2、布置很多作业", "同学心情-3"}},
                 BetweenRows);
    // Chosen counts from 0, so 1 is the second choice, a lot of homework. The moods taken in the
    // two routines must agree with the -1 and -3 promised in the hints.
    co_await (Chosen == 1 ? henduozuoye() : yixiezuoye());
    classPanel->ClassOver();
}

Routine ClasSelection::yixiezuoye() {
    QuickDay::Instance()->currentDayHomeWork = CurrentDayHomeWork::一般多作业;
    co_await DoClassEventStr("你布置了一些作业，同学们乖乖地记了下来，脸上表情还是比较轻松。");
    classPanel->room->获得心情(-1);
    co_await WaitForTap();
}

Routine ClasSelection::henduozuoye() {
    QuickDay::Instance()->currentDayHomeWork = CurrentDayHomeWork::很多作业;
    co_await DoClassEventStr("你布置了很多作业，同学们欲哭无泪。");
    classPanel->room->获得心情(-3);
    co_await WaitForTap();
}

Routine SpecialEventBox::SetSpecialEventBox(ShortGameClassEvent shortGameClassEvent) {
    SetEmpty();
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 100);
    const auto first = shortGameClassEvent.options.begin();
    // Just the first two options are offered, so an event needs at least two. The shuffled list is
    // kept because Chosen refers to the order on the board and not to that of the event.
    const std::vector<Options> answers = RandomTool::RandomSortList(std::vector<Options>(first, first + 2));
    std::vector<BoardChoice> choices;
    for (const Options& answer : answers)
        choices.push_back({shortGameClassEvent.CurrentContentElement.NameOf(answer),
                           answer.AtionConsum > 0 ? "-" + std::to_string(answer.AtionConsum) : ""});
    co_await Ask(shortGameClassEvent.Question(), std::move(choices), BetweenRows);
    co_await DoClickOpion(std::move(shortGameClassEvent), answers[Chosen]);
    // The lesson's loop does nothing while the script is paused, so each way through the box has
    // to end with this call.
    classPanel->SpecialEventEnd();
}

Routine SpecialEventBox::DoClickOpion(ShortGameClassEvent shortGameClassEvent, Options answer) {
    co_await DoClassEventStr(shortGameClassEvent.ResponseTo(answer));
    classPanel->DoEffect(answer.OptionEffect);
    // OptionName still holds the placeholder, although the board showed the text of NameOf.
    // Options that are neither placeholder leave the atmosphere as it is.
    if (answer.OptionName == "[正确答案]") classPanel->Warm(DegreesOfAnAnswer);
    if (answer.OptionName == "[错误答案]") classPanel->Warm(-DegreesOfAnAnswer);
    co_await WaitForTap();
}

void SpecialEventBox::ShowHownworkChoice() {
    classPanel->classProcess->Object().SetActive(true);
    classPanel->Start(DoShowHowmworkChouce());
}

// Ends as a question does, with SpecialEventEnd, so the lesson goes on afterwards and the day is
// not closed as it is after SetHomeWork.
Routine SpecialEventBox::DoShowHowmworkChouce() {
    SetEmpty();
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 100);
    co_await Ask("今天的课程全部结束了，你打算布置多少家庭作业？", {{"布置一些作业"}, {"布置很多作业"}},
                 BetweenRows);
    co_await (Chosen == 1 ? ManyHownWork() : LittleHownWork());
    classPanel->SpecialEventEnd();
}

// Costs no mood here, whereas the same amount given through yixiezuoye takes 1.
Routine SpecialEventBox::LittleHownWork() {
    QuickDay::Instance()->currentDayHomeWork = CurrentDayHomeWork::一般多作业;
    co_await WriteAndWait("你布置了一些作业，同学们感觉没啥压力，欣然接受了。");
}

Routine SpecialEventBox::ManyHownWork() {
    QuickDay::Instance()->currentDayHomeWork = CurrentDayHomeWork::很多作业;
    co_await DoClassEventStr("你布置了很多作业，同学们听了特别难过，心中有苦说不出。");
    classPanel->room->获得心情(-3);
    co_await WaitForTap();
}

void ShortGameClassPanel::ShowClassPanel(int courseNo) {
    todayCourseNo = courseNo;
    atmosphere->OnChange = {this, [this](int change) {
                                const std::string mood(engine::NameOf(atmosphere->CurrentAtmosphere));
                                if (change > 0) {
                                    UIManager::Instance()->ShowNews("课堂氛围提升至：" + mood);
                                } else {
                                    UIManager::Instance()->ShowWarning("课堂氛围降低至：" + mood);
                                }
                            }};
    atmosphere->ReSetClassAtmosphere(0);
    atmosphere->UpdateDisplay();
    Start(DoShowStudentSit());
}

Routine ShortGameClassPanel::DoShowStudentSit() {
    room->SitStudentImmidiatly(QuickDay::Instance()->StudentList);
    // The seats are read after the children have been put on them. Clicks are accepted from here
    // on, but CallOn ignores them until a lesson is running.
    for (const auto& seat : room->NoEmptySit) {
        seat->SetClickAction({this, &ShortGameClassPanel::CallOn});
        seat->SetSelectStudentMode();
    }
    processDisplay->SetTeachProcessDisplay();
    co_await room->DoShowStudentSit();
    // The rate is kept in percent: 25 becomes 0.25 here, and ShowWorth hands on twice that, 0.5.
    // The chosen strategy replaces it with its own rate when the lesson starts.
    ShowWorth(static_cast<float>(ClassProcessScript::classInfo.教学爆击率) / 100);
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    co_await ShowBoard();
    classBeggin();
}

Routine ShortGameClassPanel::ShowBoard() {
    co_await BlackBorad->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200);
    atmosphere->Object().Get<UIAnimation>()->FadeIn();
}

// Shows the process board at once and starts neither a choice nor the lesson loop. The seats get
// no click action here.
Routine ShortGameClassPanel::DoReviewBeggin(SelectCourseType selectCourseType) {
    room->SitStudentImmidiatly(QuickDay::Instance()->StudentList);
    co_await room->DoShowStudentSit(false);
    classRemainder->SetClassRemainder();
    clasSelection->Object().SetActive(false);
    classProcess->Object().SetActive(true);
    processDisplay->SetTeachProcessDisplay(selectCourseType);
    co_await ShowBoard();
}

// Opens the first lesson only; the later ones are offered by DoClassContinue.
void ShortGameClassPanel::classBeggin() {
    clasSelection->Object().SetActive(true);
    const std::string subject(engine::NameOf(QuickDay::Instance()->CurrentShortGameClassCatogery));
    clasSelection->SetClassSelection("第一堂课开始啦，今天上的是" + subject +
                                         "，你该用什么策略去安排这堂课呢？",
                                     QuickDay::Instance()->ThreeStrategies());
}

void ShortGameClassPanel::ClassContinue() {
    Start(DoClassContinue());
}

// The first move is started without waiting and the second is awaited, so both boards slide at the
// same time. The caller goes on when the process board is in place.
Routine ShortGameClassPanel::MoveToClassProcess() {
    Start(clasSelection->Object().Get<UIAnimation>()->MoveOutFixDistance(MoveInDerection::从上, 0.3f, 300));
    co_await classProcess->MoveInFixDistance(MoveInDerection::从下, 0.3f, 300);
}

Routine ShortGameClassPanel::ReturnToClassSelection() {
    // Emptied before it slides back, so that the text of the last choice does not come into view
    // again.
    clasSelection->SetEmpty();
    Start(clasSelection->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从上, 0.3f, 300));
    co_await classProcess->MoveOutFixDistance(MoveInDerection::从下, 0.3f, 300);
}

// Runs after each lesson, with currentCourseNo still at its value from before this offer. If
// todayCourseNo is 1, the values 0, 1 and 2 lead to the second lesson, the last lesson and the
// homework: three lessons in all. If it is 0, the second lesson is already the last.
Routine ShortGameClassPanel::DoClassContinue() {
    co_await ReturnToClassSelection();
    if (currentCourseNo > todayCourseNo) {
        Start(clasSelection->SetHomeWork("今天的课程全部结束了，要布置多少作业呢？"));
    } else {
        clasSelection->SetClassSelection(currentCourseNo == todayCourseNo
                                             ? "这是今天的最后一堂课了，该用什么策略去安排这堂课呢？"
                                             : "第二堂课开始了，该用什么策略去安排这堂课呢？",
                                         QuickDay::Instance()->ThreeStrategies());
    }
    ++currentCourseNo;
}

void ShortGameClassPanel::ShowWorth(float doubleRate) {
    classRemainder->SetShortGameClassRemainder(ClassProcessScript::classInfo.教学进度获取量,
                                               ClassProcessScript::classInfo.知识获取量, 2 * doubleRate);
}

void ShortGameClassPanel::SelectClassInfo(const ClassSelectionInfo& classSelectionInfo) {
    Start(DoSelectClssInfo(classSelectionInfo));
}

Routine ShortGameClassPanel::DoSelectClssInfo(ClassSelectionInfo classSelectionInfo) {
    const ClassEventRate rate = ClassEventRate::Of(classSelectionInfo.selectionType);
    classProcessScript.ClassProcessStart(rate, TicksOfALesson);
    // Cleared before ShowCalls, which works out the remaining calls from the size of this list.
    called.clear();
    ShowCalls();
    ShowWorth(rate.doubleRate);
    SimpleEventStrDisplay();
    displayBar->MoveBarStyle2(0, TicksOfALesson);
    SoundManager::Instance()->PlaySound("上课铃", 0.6f);
    co_await MoveToClassProcess();
    while (classProcessScript.processStat != ClassProcessStat::Stop) {
        // Reset in each round, so one press of Hurry shortens one wait and no more.
        isHurried = false;
        // The last step of the second is that of PassTime.
        for (std::uint64_t step = 1; step < engine::StepsOf(1) && !isHurried; ++step) co_await NextStep();
        // Time stands still during a question. The script is not ticked, and the loop looks again
        // after another second.
        if (classProcessScript.processStat == ClassProcessStat::Pause) continue;
        co_await PassTime();
        // Reached only when this very tick caused the pause, since later rounds stop at the check
        // above. That way a question is opened once.
        if (classProcessScript.processStat == ClassProcessStat::Pause) specailEvent();
    }
    ClassContinue();
}

void ShortGameClassPanel::specailEvent() {
    if (const ShortGameClassEvent* question = QuickDay::Instance()->GetCurrentClassEvent()) {
        Start(specialEventBox->SetSpecialEventBox(*question));
    } else {
        // Without a question nobody would answer, so the pause is ended right here.
        classProcessScript.SpecialEventEnd();
    }
}

// A second; or as many as it takes until something happens, for who can't wait.
Routine ShortGameClassPanel::PassTime() {
    for (bool hasHappened = false; !hasHappened;) {
        const std::vector<ClassProcessScript::SmallEvent> events = classProcessScript.Tick();
        for (const ClassProcessScript::SmallEvent& event : events) Happen(event);
        displayBar->MoveBarStyle2(classProcessScript.currentProcess, TicksOfALesson);
        // Without hurry one tick is enough. With it, ticks follow each other until an event, a
        // pause or the end: ten ticks with nothing in the first nine need nine short waits, about
        // 0.36 seconds.
        hasHappened =
            !isHurried || !events.empty() || classProcessScript.processStat != ClassProcessStat::Running;
        if (!hasHappened) co_await Seconds(HurriedTick);
    }
}

void ShortGameClassPanel::Hurry() {
    // A press during a question or between lessons leaves no hurry behind for later.
    isHurried = classProcessScript.processStat == ClassProcessStat::Running;
}

void ShortGameClassPanel::Happen(const ClassProcessScript::SmallEvent& event) {
    Give(event.kind, event.amount);
    Warm(DegreesOf[static_cast<std::size_t>(event.kind)]);
    SoundManager::Instance()->PlaySound("同学收获知识", 0.3f);
    SimpleEventStrDisplay();
}

void ShortGameClassPanel::Warm(int degrees) {
    atmosphere->CLassAtmosphereChange(degrees);
    atmosphere->NewDeterminCurrentClassAtmosphere();
    atmosphere->UpdateDisplay();
}

void ShortGameClassPanel::ShowCalls() {
    // Cannot drop below zero, because CallOn lets no more than CallsOfALesson seats into the list.
    const std::size_t left = CallsOfALesson - called.size();
    callsText->SetText(left == 0 ? "这节课的点名用完了。"
                                 : "点一个孩子，请他说说（" + std::to_string(left) + "次）");
}

void ShortGameClassPanel::CallOn(StudentSit& seat) {
    if (classProcessScript.processStat != ClassProcessStat::Running || called.size() == CallsOfALesson)
        return;
    // The same seat twice in a lesson brings a warning and uses up no call.
    if (std::ranges::find(called, &seat, &Ref<StudentSit>::Get) != called.end())
        return UIManager::Instance()->ShowWarning(seat.studentInfo->StudentName + "刚说过，让别人也说一句。");
    called.emplace_back(&seat);
    ShowCalls();
    const Reply& reply = *std::ranges::find_if(
        Replies, [&](const Reply& each) { return seat.studentInfo->GetCurrentHappiness() > each.moodAbove; });
    seat.SayWord(RandomTool::RandomOneFromList(reply.words));
    // The atmosphere adds its numeric value, and a child learns at least 1: knowledge 2 with an
    // atmosphere of -3 would give -1 and is raised to 1. The call itself warms the class only
    // afterwards, so it does not add to its own gain.
    seat.GainKownlege(
        static_cast<float>(std::max(1, reply.knowledge + static_cast<int>(atmosphere->CurrentAtmosphere))));
    seat.FavoriteDegreeGain(reply.favour);
    if (reply.mood != 0) seat.HappinessGain(reply.mood);
    Warm(DegreesOfACall);
}

// Progress belongs to the shared courses and needs its display refreshed; the other three kinds go
// to the children in the room.
void ShortGameClassPanel::Give(ClassSimpleEventType kind, int amount) {
    switch (kind) {
    case ClassSimpleEventType::获得知识:
        return room->获得知识2(amount);
    case ClassSimpleEventType::获得心情:
        return room->获得心情(amount);
    case ClassSimpleEventType::获得好感度:
        return room->获得好感度(amount);
    case ClassSimpleEventType::获得进度:
        OlderLessons::Instance()->Courses.GainTeachProcess(amount);
        processDisplay->UpdateDisplay();
    }
}

// Items are separated by the full-width comma. One counts if it splits into exactly two parts, a
// known key and a number; others are skipped silently.
void ShortGameClassPanel::DoEffect(const std::string& efffectText) {
    const std::pair<const char*, ClassSimpleEventType> keys[] = {
        {"知识", ClassSimpleEventType::获得知识},
        {"教学进度", ClassSimpleEventType::获得进度},
        {"心情", ClassSimpleEventType::获得心情},
        {"好感度", ClassSimpleEventType::获得好感度}};
    for (const std::string& item : Expand::Split(efffectText, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const auto value = parts.size() == 2 ? WholePart(parts[1]) : std::nullopt;
        for (const auto& [key, kind] : keys) {
            if (value && parts[0] == key) Give(kind, *value);
        }
    }
}

void ShortGameClassPanel::SpecialEventEnd() {
    Start(DoSpecialEventEnd());
}

Routine ShortGameClassPanel::DoSpecialEventEnd() {
    // The script hears of the end after the box has faded, so no lesson time passes behind it.
    co_await specialEventBox->animator->FadeOutAndSetFalse(0.3f);
    classProcessScript.SpecialEventEnd();
}

// Writes every text, also those without a line: with two lines and four texts the last two are
// emptied, which removes what an earlier lesson left.
void ShortGameClassPanel::SimpleEventStrDisplay() {
    for (std::size_t i = 0; i < SimpleEventDisplayText.size(); ++i)
        SimpleEventDisplayText[i]->SetText(
            i < classProcessScript.simpleClassStr.size() ? classProcessScript.simpleClassStr[i] : "");
}

void ShortGameClassPanel::ClassOver() {
    BlackBorad->Object().SetActive(false);
    classRemainder->Object().SetActive(false);
    atmosphere->Object().SetActive(false);
    // The day is handed back to QuickDay by the callback given to the closing panel, not by this
    // method.
    Start(
        classOverPanel->SetShortGameClassOverPanel(room, [] { QuickDay::Instance()->ShortGameCLassOver(); }));
}
