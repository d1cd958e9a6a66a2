// A day in class is saved whenever a story, a play or the lesson is over. Whoever closes the game meanwhile
// goes on from there, with the same cards and the same luck.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/afternoon/Nv_AfterClass.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/ClassAlarm.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "engine/Random.h"
#include "speech/DialogeManeger.h"
#include "ui/Glide.h"

namespace {

// The first of a day is drawn; each of the others follows from the one before.
int NextSeed(int seed) {
    constexpr int most = 1'000'000'000;
    if (seed == 0) return World::Current().Get<engine::Random>().Range(1, most);
    return 1 + engine::Generator(static_cast<std::uint64_t>(seed)).Below(most - 1);
}

} // namespace

void TeachPanel::SaveInClass() {
    LessonSaver& lesson = CardGame().lesson;
    lesson.todayAttackTimeAddition = todayAttackTimeAddition;
    lesson.todayDropCardTimeAddition = todayDropCardTimeAddition;
    lesson.todayGainFlag = todayGainFlag;
    lesson.ValueGainThisTime = PointsToday();
    const PlayedHand& best = BestHand();
    lesson.bestHand = best.name;
    lesson.bestHandPoints = best.points;
    lesson.latestHandPoints = newTeachProcessDisplay->latestHand.points;
    lesson.InClassEventHasShowID = InClassEventHasShowID;
    lesson.seats.clear();
    for (const auto& pupil : Pupils()) lesson.seats.push_back(pupil->gains);
    lesson.seed = NextSeed(lesson.seed);
    GetWorld().Get<engine::Random>().Seed(static_cast<std::uint64_t>(lesson.seed));
    Today::Instance()->CurrentGameStat = SaverPoint::InClass;
    SaverManager::Instance()->SaverCurrentGameData();
}

void TeachPanel::SaveLesson(GameProcess next) {
    CardGame().gameProcess = next;
    // The cards of the very first guide are none of the teacher's own; it begins anew.
    if (CardGame().table.isIntroductionMode) return;
    CardGame().KeepTable();
    if (teachMode == TeachMode::Fuxi) fuxiProcessDisplay->FuxiOver();
    SaveInClass();
}

void TeachPanel::SaveAfternoon() {
    CardGame().RememberBest(BestHand().points);
    CardGame().lesson = {.experience = classOverPanel->Experience()};
    afterClass->BegginAfternoon();
    SaverManager::Instance()->SaverCurrentGameData();
}

void TeachPanel::GoOnInClass() {
    const LessonSaver& lesson = CardGame().lesson;
    todayAttackTimeAddition = lesson.todayAttackTimeAddition;
    todayDropCardTimeAddition = lesson.todayDropCardTimeAddition;
    todayGainFlag = lesson.todayGainFlag;
    newTeachProcessDisplay->ValueGainThisTime = lesson.ValueGainThisTime;
    newTeachProcessDisplay->bestHand = {lesson.bestHand, lesson.bestHandPoints};
    newTeachProcessDisplay->latestHand.points = lesson.latestHandPoints;
    InClassEventHasShowID = lesson.InClassEventHasShowID;
    GetWorld().Get<engine::Random>().Seed(static_cast<std::uint64_t>(lesson.seed));
}

void TeachPanel::GoOnWithLesson() {
    SitStudentImmediatly();
    teachMode = CardGame().teachMode;
    CardGame().GoOnWithTable();
    blackBorad->playCardsArea->ContinueBattle();
    blackBorad->playCardsArea->cardAreas->Object().SetActive(false);
    SayAside("呃，好像走了一下神。刚才讲到哪儿了？哦，对。");
    Start(DoGoOnWithLesson());
}

Routine TeachPanel::DoGoOnWithLesson() {
    co_await TurnToBlackboard("", [this] { fuxiProcessDisplay->ContinueFuxi(); });
    blackBorad->playCardsArea->cardAreas->Object().SetActive(true);
    switch (CardGame().gameProcess) {
    case GameProcess::InPlay:
        // Where it does not hang over the hand
        classAlarm->RingOver("接着上课！", blackBorad->playCardsArea->row->Object());
        break;
    case GameProcess::InReward:
        // The hand that has finished the course is seen once more.
        co_await Seconds(0.8f);
        blackBorad->ShowGetReward();
        break;
    case GameProcess::InEvent:
        blackBorad->ShowGiveHomeWorkEvent();
    }
}
