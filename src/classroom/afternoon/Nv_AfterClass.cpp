#include "classroom/afternoon/Nv_AfterClass.h"

#include "base/expand/Values.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/SelectStudentComfirmBoard.h"
#include "classroom/afternoon/Tutoring.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/NumberText.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

COMPONENT(Nv_AfterClass)

namespace {

const std::string FirstAfternoon = "下课后对话";
const char* const FoundGoods = "第一次课外活动";
const std::string ExerciseBook = "作业本";
constexpr int MostInLesson = 3;
constexpr const char* MostPupils = "最多选择3名学生";
constexpr int WholeClass = 6;
constexpr int FewestInOlderLesson = 2;

void Refuse(const std::string& message) {
    UIManager::Instance()->ShowWarning(message);
}

bool IsFirstDay() {
    return Today::Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::第一年第一天;
}
bool IsSecondDay() {
    return Today::Instance()->Timer.AbsoluteDay == 2;
}

// What a slow child makes of it
long LeastGainFrom(const Tutoring& lesson) {
    std::vector<long> gains;
    for (const auto& pupil : StudentAndCourseManager::Instance()->PupilsHere())
        gains.push_back(std::lround(pupil->MadeOf(lesson.knowledge)));
    return gains.empty() ? 0 : std::ranges::min(gains);
}

std::string ShortageOfBooks(int pupils) {
    const InventoryManager::Stack books = InventoryManager::Instance()->GetInventory(ExerciseBook);
    const int owned = books ? books->Amout : 0;
    return owned >= pupils ? "" : "作业本只有" + std::to_string(owned) + "本，不够分";
}

} // namespace

void Nv_AfterClass::Created() {
    TalkPrice->SetText("体力-" + std::to_string(AfterSchool::TalkCost));
    LessonPrice->SetText("每人体力-" + std::to_string(AfterSchool::LessonCost) + "，作业本-1");
    const std::vector<OutsideActivity>& games = AfterSchool::Instance()->OutsideActivityList;
    if (games.empty()) return;
    const auto [least, most] = std::ranges::minmax(games, {}, &OutsideActivity::ActionConsum);
    GamePrice->SetText("体力-" + std::to_string(least.ActionConsum) + "到-" +
                       std::to_string(most.ActionConsum) + "，活动器材");
}

bool Nv_AfterClass::HasGoodsToFind() const {
    return isOlder ? IsFirstDay() : IsSecondDay();
}

void Nv_AfterClass::BegginAfternoon() {
    Today::Instance()->CurrentGameStat = SaverPoint::AfterClass;
}

void Nv_AfterClass::GainExperience() {
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教,
                                                     std::exchange(CardGame().lesson.experience, 0), false);
}

void Nv_AfterClass::InitThis() {
    BegginAfternoon();
    SaverManager::Instance()->SaverCurrentGameData();
    ShowOptions();
}

std::string Nv_AfterClass::WhatTheExamAsks() const {
    return isOlder || !NewsBeforeTheExam ? "" : NewsBeforeTheExam();
}

void Nv_AfterClass::ShowOptions() {
    CurrentSelectStudent.clear();
    const std::vector<std::string>& said = Today::Instance()->HasTalkList;
    const std::string news = WhatTheExamAsks();
    if (isOlder && IsFirstDay()) {
        SayMyself("似乎第一堂课的效果还不错嘛。；现在距离放学还有一点时间，看看接下来的时间怎么安排。",
                  {this, &Nv_AfterClass::ExplainActivities});
    } else if (IsFirstDay()) {
        SayMyself("似乎第一堂课的效果还不错嘛。；今天是第一天上课，就先让同学们自由活动吧。",
                  {this, &Nv_AfterClass::ShowFirstDay});
    } else if (HasGoodsToFind()) {
        SayMyself("今天是上课的第二天了，和同学们已经有点熟悉了。或许现在是时候和同学们做点课外活动了！",
                  {this, &Nv_AfterClass::ExplainActivities});
    } else if (std::ranges::find(said, FirstAfternoon) != said.end()) {
        news.empty() ? ShowTable() : SayMyself(news, {this, &Nv_AfterClass::ShowTable});
    } else {
        SayMyself("距离放学还有一点时间，看看接下来的时间怎么安排。" + (news.empty() ? "" : "；" + news),
                  {this, &Nv_AfterClass::ShowFirstAfternoon});
    }
}

void Nv_AfterClass::ShowFirstDay() {
    LeaveOnlyFreeActivity();
    ShowTable();
}

void Nv_AfterClass::ExplainActivities() {
    const std::string activities =
        isOlder ? "和同学交谈可以极大提高同学的心情。；消耗物品，给同学们补课可以提高他们的知识。；"
                  "消耗物品，进行课外活动可以提高所有人的心情。；"
                : "和同学交谈可以短期改变学生的各项属性。；给同学们补课可以提高他们的知识。；"
                  "进行课外活动可以提高同学们的心情。；";
    UIPanelManager::Instantce->ShowInductionPanel("现在是课外活动时间，你可以选择安排各种活动内容！；" +
                                                      activities +
                                                      "自由活动则什么都不干，直接放学，可以省下很多体力。；"
                                                      "那么，送你一些课外活动的消耗品，由你来安排吧！",
                                                  {this, &Nv_AfterClass::FindGoods});
}

// Saved once it has been read: whoever leaves before finds them another time.
void Nv_AfterClass::FindGoods() {
    InventoryManager::Instance()->GainGoodAndDisplay(ExerciseBook, 3);
    InventoryManager::Instance()->GainGoodAndDisplay("活动器材", 4);
    SayWithGains("哇，讲台的抽屉里居然有好多好东西诶，这就是前人留下来的宝藏吗？",
                 {this, [this] {
                      Expand::AddNew(CardGame().OneGameDataPool, FoundGoods);
                      SaverManager::Instance()->SaverCurrentGameData();
                      ShowTable();
                  }});
}

void Nv_AfterClass::ShowFirstAfternoon() {
    Today::Instance()->HasTalkList.push_back(FirstAfternoon);
    ShowTable();
}

void Nv_AfterClass::ShowTable() {
    Table->MoveIn(MoveInDerection::从下);
}

void Nv_AfterClass::ShowLoadGame() {
    const std::vector<std::string>& notes = CardGame().OneGameDataPool;
    const bool hasGoods = HasGoodsToFind() && std::ranges::find(notes, FoundGoods) == notes.end();
    Table->Object().SetActive(!hasGoods);
    CurrentSelectStudent.clear();
    // Once one has seen where one is
    UIManager::Instance()->Wait(1, GainExperience);
    if (IsFirstDay() && !isOlder) {
        LeaveOnlyFreeActivity();
        SayMyself("呃，好像一不小心打了个盹。；今天是第一天上课，就先让同学们自由活动吧。");
    } else {
        const std::string news = WhatTheExamAsks();
        SayMyself("呃，好像一不小心打了个盹，刚刚下课呢，现在应该和同学们做点什么课外活动呢？" +
                      (news.empty() ? "" : "；" + news),
                  {this, [this, hasGoods] {
                       SoundManager::Instance()->PlaySound("出现声", 0.5f);
                       if (hasGoods) ExplainActivities();
                   }});
    }
}

void Nv_AfterClass::LeaveOnlyFreeActivity() {
    for (const Ref<SceneObject>& button : {TalkBtn, LessonsBtn, OutsideActivityBtn}) button->SetActive(false);
}

void Nv_AfterClass::SelectChattingTarget() {
    SoundManager::Instance()->PlayComfirmSound();
    DoSelectChattingTarget();
}

void Nv_AfterClass::DoSelectChattingTarget() {
    BegginSelection(AfterClassActivity::谈话, 1);
    Board().SetSelectStudentComfirmBoard("谈话", "通过和学生谈话，增进感情，解决学生遇到的一些实际问题。",
                                         "-" + std::to_string(AfterSchool::TalkCost), "请选择一名学生");
    Board().GoodConsumBox->SetActive(false);
}

void Nv_AfterClass::SelectLessonsTarget() {
    SoundManager::Instance()->PlayComfirmSound();
    DoSelectLessonsTarget();
}

void Nv_AfterClass::DoSelectLessonsTarget() {
    const InventoryManager::Stack books = InventoryManager::Instance()->GetInventory(ExerciseBook);
    if (!books)
        return SayMyself(
            "给孩子们补课需要消耗作业本啊，可是我好像没有多余的作业本……；下次准备好作业本再进行补课吧。");
    const std::string cost = "-" + std::to_string(AfterSchool::LessonCost) + "每人";
    BegginSelection(AfterClassActivity::补习, isOlder ? WholeClass : MostInLesson);
    if (isOlder) {
        Board().SetSelectStudentComfirmBoard(
            "补课", "补课能让同学们获取更多知识，但是需要消耗作业本。必须选择两名以上学生。", cost,
            "请选择至少2名学生");
    } else {
        Board().SetSelectStudentComfirmBoard("补课", "补课能让同学们额外获取知识，需要消耗作业本。", cost,
                                             MostPupils);
        const Tutoring usual =
            Tutoring::Of("", 0, StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward());
        Board().ShowGain("[BulbImg]听讲+" + std::to_string(LeastGainFrom(usual)) + "起，走神少得多，心情约" +
                         std::to_string(usual.mood));
    }
    Board().ShowGoodConsumBox(books);
}

SelectStudentComfirmBoard& Nv_AfterClass::Board() const {
    return *SelectStudentComfirm->Object().Get<SelectStudentComfirmBoard>();
}

void Nv_AfterClass::BegginSelection(AfterClassActivity activity, int count) {
    CurrentSelectActivity = activity;
    maxSelectStudent = count;
    CurrentSelectStudent.clear();
    Start(Table->MoveOutFixDistance(MoveInDerection::从下, 0.3f, 250));
    for (const Ref<PellButton>& button : ActivityButtons) button->interactable = false;
    teachPanel->AddSelectStudentSitEvent({this, &Nv_AfterClass::SelectStudent});
    SelectStudentComfirm->FadeIn();
}

void Nv_AfterClass::SelectStudent(NewStudentSitDisplay* seat) {
    const auto chosen = std::ranges::find(CurrentSelectStudent, seat, &Ref<NewStudentSitDisplay>::Get);
    if (isOlder) SoundManager::Instance()->PlayComfirmSound();
    if (chosen != CurrentSelectStudent.end()) {
        // Whom one talks to there stays chosen.
        if (isOlder && CurrentSelectActivity == AfterClassActivity::谈话) return;
        seat->CancelThis();
        CurrentSelectStudent.erase(chosen);
    } else {
        seat->SelectThis();
        CurrentSelectStudent.emplace_back(seat);
    }
    while (static_cast<int>(CurrentSelectStudent.size()) > maxSelectStudent) {
        CurrentSelectStudent.front()->CancelThis();
        CurrentSelectStudent.erase(CurrentSelectStudent.begin());
    }
    if (CurrentSelectActivity != AfterClassActivity::补习) return;
    Board().SetGoodConsumNum(static_cast<int>(CurrentSelectStudent.size()));
    if (isOlder) return;
    const bool isChosen = seat->SelectTable->IsActive();
    const std::string hope = isChosen && HopeBeforeTheExam ? HopeBeforeTheExam(*seat->thisStudent) : "";
    const std::string shortage = ShortageOfBooks(static_cast<int>(CurrentSelectStudent.size()));
    Board().TipsText->SetText(!shortage.empty() ? shortage : hope.empty() ? MostPupils : hope);
}

void Nv_AfterClass::ComfirmStudentActiviy() {
    SoundManager::Instance()->PlayComfirmSound();
    const bool isOlderLesson = isOlder && CurrentSelectActivity == AfterClassActivity::补习;
    if (isOlderLesson && CurrentSelectStudent.size() < FewestInOlderLesson)
        return Refuse("请先选择至少两名学生！");
    if (CurrentSelectStudent.empty()) return Refuse("请先选择一名学生！");
    if (CurrentSelectActivity == AfterClassActivity::谈话) {
        UIPanelManager::Instantce->ChatWithStudent(CurrentSelectStudent.front()->thisStudent);
    } else if (CurrentSelectActivity == AfterClassActivity::补习) {
        ComfirmLessons();
    } else {
        engine::log::Error("SomethingWrong: no pupils are asked for " +
                           engine::NameOf(CurrentSelectActivity));
    }
}

void Nv_AfterClass::ComfirmLessons() {
    const int count = static_cast<int>(CurrentSelectStudent.size());
    if (!isOlder && count > MostInLesson) return Refuse("最多只能选3名学生！");
    if (Player::Instance()->ActionPoint < AfterSchool::LessonCost * count) return Refuse("体力不足！");
    if (!InventoryManager::Instance()->LoseGood(ExerciseBook, count)) return Refuse("所需物品不足！");
    SoundManager::Instance()->MusicBegginAndFadeOutAndDestroy("在黑板上写字的声音", 0.7f, 4);
    std::vector<std::shared_ptr<StudentInfo>> pupils;
    for (const Ref<NewStudentSitDisplay>& seat : CurrentSelectStudent) pupils.push_back(seat->thisStudent);
    UIPanelManager::Instantce->GiveStudentLesson(pupils);
}

void Nv_AfterClass::Cancel() {
    CancleSeletStudent();
    DoCancleSelectStudent();
}

void Nv_AfterClass::CancleSeletStudent() {
    for (const Ref<NewStudentSitDisplay>& seat : CurrentSelectStudent) seat->CancelThis();
    CurrentSelectStudent.clear();
    teachPanel->SetSelectStudentShowStudentInfo();
}

void Nv_AfterClass::DoCancleSelectStudent() {
    Table->Object().SetActive(true);
    Start(Table->MoveInFixDistance(MoveInDerection::从下, 0.3f, 250));
    // Nothing new is planned while the board leaves: it could not come back yet.
    Board().Hide({this, [this] {
                      for (const Ref<PellButton>& button : ActivityButtons) button->interactable = true;
                  }});
}

void Nv_AfterClass::SelectOutsideActivity() {
    SoundManager::Instance()->PlayComfirmSound();
    UIManager::Instance()->ShowPanel("OutsideActivitisePanel", std::make_shared<BaseContext>());
}

void Nv_AfterClass::FreeActivity() {
    SoundManager::Instance()->PlayComfirmSound();
    UIPanelManager::Instantce->FreeActivity();
}
