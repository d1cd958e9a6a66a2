// The end of a day, the night, the next morning, and the year in which a new class comes.

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "day/AdsButton.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "day/OtherSchool.h"
#include "day/WhatStays.h"
#include "exams/EnddingSystem.h"
#include "exams/LifeRecords.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentNight.h"
#include "services/ADManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/meetings/StudentMeetings.h"
#include "village/mountain/ClimbMountainManager.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

// Where the children would go today is filled in when the night is over, which is when somebody reads it.
void FillInSchools() {
    // The letters are changed in place and keep the standing of this moment. So this has to run
    // after the day's letters are arranged, and in BookNight after the rest has been applied to
    // the pupils.
    for (Letter& letter : LetterBox::Instance()->TodayLettersStack)
        letter.Content = Expand::Replace(letter.Content, "[去向]", Standing::ListOfTheClass());
}

// One of the usual thoughts, as long as one of them is new. While a child lies ill, the teacher has no other.
std::string SayAsUsual(const std::string& occasion) {
    const auto ill = StudentAndCourseManager::Instance()->SomebodyIll();
    if (ill && ill->LiesIll())
        return Expand::Replace(Sayings::SayFor("早晨·有人病着"), "[同学]", ill->StudentName);
    // The occasion names two lists: 早晨 leads to 早晨·照例 and to 早晨 itself.
    return Sayings::Say(Sayings::For(occasion + "·照例"), Sayings::For(occasion));
}

} // namespace

void GameManager::DayEnd() {
    // Nothing has been changed yet at this point, so the day simply goes on and can be ended
    // later.
    if (LetterBox::Instance()->RemindOfLetters()) return;
    // The new day is worked out before the cover comes up. Only the scene waits for the cover, in
    // SetMorning.
    EndDaySystemActivity();
    std::vector<OneSentenceEventStr> evening;
    // What the school returns also decides the cover: with lines CoverWithResults takes
    // ShowEvening, with an empty list ShowTodayEndEvents.
    if (const Ref<OtherSchool> school = School()) {
        evening = school->DayEnd();
        FillInSchools();
    }
    // This has to happen before the delayed save of EndDaySystemActivity, which is to find the
    // teacher rested.
    Player::Instance()->ActionPointRecoverAll();
    UIPanelManager::Instantce->LongTimeActivityAndShowCondition(
        {},
        [] {
            // Runs while the village is hidden, so nobody sees the place change.
            Instance()->SetMorning();
            if (Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::中考日)
                UIPanelManager::Instantce->SetFinalExamSendStudent();
        },
        [] {
            const Ref<GameManager> game = Instance();
            // The Timer has already moved on, so this asks about the new day. On 中考日 the send-off
            // takes the place of the morning words and of the mission.
            if (game->Timer.GetCurrentDayTimeProcess() == TimeProcess::中考日)
                return UIPanelManager::Instantce->BegginFinalExamSendStudent();
            game->ShowMorning(game->SelectDayBegginWords(),
                              [] { ClassEventManager::Instance()->ShowMissionContent(); });
        },
        std::move(evening), BlackCoverType::日夜交替);
}

// The order matters: who comes later finds the new day as the earlier ones have made it.
void GameManager::EndDaySystemActivity() {
    CurrentGameStat = SaverPoint::Morning;
    IsGainFishByAdsToday = true;
    ClimbMountainManager::Instance()->TodayExtraAction = 0;
    StudentMeetings::Instance()->GenerateTodayMeetEvent();
    globalMemery.ClearOnedayData();
    // From here on the Timer answers for the new day. The steps above still work with the old
    // date, while the letters and the check for a new school year below need the new one.
    Timer.DayGone();
    FarmManager::Instance()->DayGone();
    CardGameManager::Instance()->DayPass();
    GameSceanManager::Instance()->ClearPlaceRandomInfo();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    if (Timer.GetCurrentDayTimeProcess() == TimeProcess::新学年第一天) BeginSchoolYear();
    StudentAndCourseManager::Instance()->DayPass();
    // Missions are renewed only when there is no other school. NewGameYearSet keeps the same rule.
    if (!School()) ClassEventManager::Instance()->DayGone();
    ResetAdsInfo();
    // Rest and income of the night are still owed. BookNight settles them and takes the mark away.
    IsNightPending = true;
    // A moment later, so that the teacher is rested in the saved game.
    UIManager::Instance()->Wait(0.01f, [] { SaverManager::Instance()->SaverCurrentGameData(); });
}

void GameManager::ResetAdsInfo() {
    // The offers come back on fixed days: this one on days 1, 3 and 5, the next on days 1, 4 and
    // 7. On other days the flags stay as they are, so an offer that was not used remains.
    if (Timer.Day % 2 == 1) isActionPointAdsAppear = true;
    if (Timer.Day % 3 == 1) isFastGrowAdsAppear = true;
    // Hidden at the start of a day, until SetActionAdsBtn finds both the offer and a video.
    ActionPointAdsBtn->SetActive(false);
}

void GameManager::SetActionAdsBtn() {
    ActionPointAdsBtn->SetActive(isActionPointAdsAppear && ADManager::Instance()->HasVideos());
}

void GameManager::AdsIsShown(AdsType type) {
    switch (type) {
    case AdsType::获得体力:
        isActionPointAdsAppear = false;
        return ActionPointAdsBtn->SetActive(false);
    case AdsType::获得生长值:
        isFastGrowAdsAppear = false;
        break;
    case AdsType::直接获得鱼:
        IsGainFishByAdsToday = false;
    }
}

void GameManager::BeginSchoolYear() {
    IsGainGiftThisYear = false;
    ClearAllVisitHomeData();
}

void GameManager::ClearAllVisitHomeData() {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        StudentHomeVisitSetting& year = pupil->GetVisitSetting();
        // The past year has to be read first. The lines below wipe the marks of its visits.
        year.HadTimeBefore = year.TeacherHadTime();
        year.HadVisitThis = false;
        year.ClearThisSemesterStr();
    }
}

// Settles the night: each pupil rests, the letters are filled in, the income is paid, and only
// then is the game saved, so that the save holds all of it.
int GameManager::BookNight() {
    IsNightPending = false;
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        StudentNight::ApplyRest(*student);
    FillInSchools();
    const int income = CardGameManager::Instance()->CaculateInspoDaliyGain();
    // Only a gain above zero is paid. A gain of 5 is added and returned as 5; one of -3 changes
    // nothing and is returned as 0.
    if (income > 0) CardGameManager::Instance()->coinManager.ChangeMoney(income);
    SaverManager::Instance()->SaverCurrentGameData();
    LifeRecords::Instance()->Remember();
    return std::max(0, income);
}

void GameManager::SetMorning() {
    if (Timer.CheckIsVacationDay()) {
        GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
        UIPanelManager::Instantce->SetNormalMorning();
    } else {
        GameSceanManager::Instance()->MoveToMorningOffice();
        UIPanelManager::Instantce->SetOfficeMorning();
    }
}

void GameManager::ShowMorning(const std::string& words, Action afterwards) {
    // A vacation day has no class in the morning, so that part counts as over from the start.
    Today::Instance()->IsClassMorningEnd = Timer.CheckIsVacationDay();
    // Holds its own copy of the next step, because the panel calls back after this function has
    // returned.
    const Action giveGift = [afterwards] { Instance()->Start(Instance()->DoGiveYearlyGift(afterwards)); };
    // To a new class the numbers of an exam mean something once a lesson has been held.
    const bool hasYearToExplain = Timer.Day == (Timer.Year == 1 ? 2 : 1);
    // The year is explained on day 2 of the first year and on day 1 of later ones. The chain is
    // then words, explanation, gift, next step. On other days the gift step follows the words
    // directly.
    UIPanelManager::Instantce->ShowDayInformPanel(words, [giveGift, hasYearToExplain] {
        hasYearToExplain ? SayMyself(Instance()->WhatTheYearIsAbout(), giveGift) : giveGift();
    });
}

Routine GameManager::DoGiveYearlyGift(Action afterwards) {
    // What the village says of the teacher may still be read.
    while (!DialogeManeger::Instance()->IsFree()) co_await NextStep();
    // The next step has to run even without a gift, or the morning would stop here.
    if (IsGainGiftThisYear) co_return afterwards();
    // Set before the gift is shown, so that it comes once in a school year. BeginSchoolYear clears
    // it.
    IsGainGiftThisYear = true;
    // The other school takes over the gift and also the duty to call the next step. The panel and
    // the save below are then left out.
    if (const Ref<OtherSchool> school = School()) co_return school->CheckEverYearGift(std::move(afterwards));
    UIPanelManager::Instantce->ShowGainEveryearGood(false, afterwards);
    SaverManager::Instance()->SaverCurrentGameData();
}

std::string GameManager::WhatTheYearIsAbout() const {
    // In the last year only the standing is told, without the words on the six days after an exam.
    const char* stakes =
        Timer.IsLastYear() ? "" : "卷子越难，考过的孩子后头六天越肯学。考砸了，也要闷上六天。";
    return Standing::OfTheClass() + stakes;
}

std::string GameManager::SelectDayBegginWords() const {
    using Sayings::SayFor;
    // Special days have words of their own. Only the times before an exam and the ordinary days go
    // through SayAsUsual, where a child who lies ill changes what is said.
    switch (Timer.GetCurrentDayTimeProcess()) {
    case TimeProcess::第一年第一天:
        return "今天是正式成为老师的第一天，要打起精神来啊。；希望能给孩子们留下一个好印象。";
    case TimeProcess::新游戏第一天:
        return SayFor("早晨·新一届");
    case TimeProcess::新学年第一天:
        return SayFor("早晨·新学年");
    case TimeProcess::临近考试:
        return SayAsUsual("早晨·临近考试");
    case TimeProcess::考试前一天:
        return SayFor("早晨·考试前一天");
    case TimeProcess::临近中考:
        return SayAsUsual("早晨·临近中考");
    case TimeProcess::考试日:
        return SayFor("早晨·考试日");
    case TimeProcess::假期第一天:
        return SayFor("早晨·假期");
    case TimeProcess::假期最后一天:
        return SayFor("早晨·假期最后一天");
    default:
        return SayAsUsual("早晨");
    }
}

void GameManager::NewGameYearSet() {
    EveningToFinish = LastEvening::NotYet;
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    globalMemery.ClearOnedayData();
    StudentMeetings::Instance()->Forget();
    // Who leaves a class in the middle of a day has the holidays to rest all the same.
    Player::Instance()->ActionPointRecoverAll();
    ClimbMountainManager::Instance()->TodayExtraAction = 0;
    // As at the end of a day, the Timer goes first, so that field, people and letters find the new
    // year.
    Timer.NewGameYear();
    FarmManager::Instance()->NewGameYear();
    // A reference to the generator's own set. It has to be filled before
    // generateNewGenerationStudent runs, and emptied first so that no earlier class remains in it.
    std::set<std::string>& graduates = StudentAndCourseManager::Instance()->studentGenerator.graduates;
    graduates.clear();
    for (const StudentMiddleExamResult& each : SchoolRecords::Instance()->studentMiddleExamResultList)
        graduates.insert({each.studentName, each.StudentPortraitNo});
    StudentAndCourseManager::Instance()->generateNewGenerationStudent();
    if (const Ref<OtherSchool> school = School()) school->GenerateStudent();
    GameSceanManager::Instance()->ClearPlaceRandomInfo();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    // Has to come before the daily gain is set to 0. In the other order, tools that gave 5 would
    // leave the new class at -5.
    CardGameManager::Instance()->NewGame();
    // Tools that are taken away take back what they gave, which the new class never had.
    StudentAndCourseManager::Instance()->studentAndCourseData.InspoDailyGain = 0;
    if (!School()) ClassEventManager::Instance()->DayGone();
    CurrentGameStat = SaverPoint::Morning;
    // Needs the new class to be there, because the visit data is cleared pupil by pupil over the
    // current roster.
    BeginSchoolYear();
    SetMorning();
}

void GameManager::NewGameYearBeggin(bool IsEnd) {
    // MeetNewClass does nothing without this mark. It is set before the words are shown, since the
    // meeting is the last step of that chain.
    IsClassToMeet = true;
    ShowMorning(SelectDayBegginWords(), [IsEnd] { Instance()->MeetNewClass(IsEnd); });
    SaverManager::Instance()->SaverCurrentGameData();
    LifeRecords::Instance()->Remember();
}

void GameManager::MeetNewClass(bool IsEnd) {
    if (!IsClassToMeet) return;
    // The very first class has no year behind it, so the introduction comes without news.
    if (Timer.GetCurrentDayTimeProcess() == TimeProcess::第一年第一天)
        return UIPanelManager::Instantce->ShowBegginingInduction();
    // An empty field adds nothing to the news.
    const std::string field = FarmManager::Instance()->farmVegetables.empty()
                                  ? ""
                                  : "还有，你的菜地里的作物成长了不少，下班后记得去看看哦！；";
    // The added parts belong to the second choice alone. With IsEnd the news is just the fixed
    // text, without WhatStays and without the field.
    const std::string news = IsEnd ? "你的结局已经达成了，但是游戏并不会因此结束。；"
                                     "你可以继续游戏，去达成更高的成就。；"
                                     "也可以选择另开存档，去挑战更好的结局。"
                                     "想另开的时候，打开设置，点“重新开始”。；"
                                     "那么，新的学年开始了，来看看你的新同学吧！"
                                   : "全新的学年开始了，你将迎来一批新学生。；"
                                     "你的教学工具和教学牌已经变成初始状态，新的学年，一切都要从头开始。；" +
                                         WhatStays() +
                                         "你之前教过的所有学生的中考记录都会保存起来，随时可以查看。；" +
                                         field + "那么，来看看你的新同学吧！";
    UIPanelManager::Instantce->ShowBegginingInduction(news);
}
