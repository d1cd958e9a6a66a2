/*
 * Leads the player through the first lesson as one chain of coroutines. OnEnter shows a greeting
 * whose callback, Step1, starts Teach, and Teach awaits the steps one after the other. The steps
 * learn what the player has done by watching the card table: they note a counter and wait until it
 * differs. ExistTeachMode ends the guide and is where the key that WasSeen looks for gets written.
 */
#include "classroom/table/QuillIntroduction.h"

#include "cards/CardGameManager.h"
#include "classroom/ClassAlarm.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Settings.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(QuillIntroduction)

namespace {

constexpr const char* SeenKey = "IsFirstTimeBeggingTeach1";

CardTable& Table() {
    return CardGameManager::Instance()->table;
}

// The plays and discards that are left
std::pair<int, int> Chances() {
    return {Table().AttackTimeRest, Table().DropCardTimeRest};
}

// The book of hands cannot be closed below the guide's cover.
bool IsReadingBook() {
    return UIManager::Instance()->CheckExistPanel("BeikePanel");
}

} // namespace

bool QuillIntroduction::WasSeen() {
    // Only the presence of the key counts; its value is not read.
    return World::Current().Get<engine::Settings>().HasKey(SeenKey);
}

void QuillIntroduction::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // The greeting stands without the cover; ShowStep1 fades it in once there are cards to talk
    // about.
    cover->Object().SetActive(false);
    UIPanelManager::Instantce->ShowInductionPanel("今天是你第一次上课（打牌），首先，来个新手教程吧。",
                                                  {this, &QuillIntroduction::Step1});
}

void QuillIntroduction::Step1() {
    Start(Teach());
}

Routine QuillIntroduction::Teach() {
    // Noted before the first step, so that the comparison further down spans all of the first
    // play. From 4 plays and 3 discards exactly 3 and 3 must be left; a discard instead gives 4
    // and 2, and the rest of the guide is skipped.
    const auto [plays, discards] = Chances();
    co_await ShowStep1();
    co_await ShowStep2();
    CloseStep2();
    const Ref<ClassAlarm> bell = GetWorld().Find<ClassAlarm>();
    while (!Table().laid.empty() || bell->IsRinging()) co_await NextStep();
    // Whoever has gone on without it needs no guide, and would run out of its cards.
    if (plays > 1 && discards > 0 && Chances() == std::pair(plays - 1, discards)) {
        co_await ShowStep3();
        co_await ShowStep4();
    }
    ExistTeachMode();
}

Routine QuillIntroduction::ShowStep1() {
    while (Table().hand.empty() || IsReadingBook()) co_await NextStep();
    cover->FadeIn();
    co_await showContenOneByOne(step1Texts, true);
    Arrow->SetActive(true);
    // A card or two is not enough: the step goes on until no slot is free.
    co_await LetDo([] { return Table().CheckCardSlotIsFull(); });
    Arrow->SetActive(false);
}

Routine QuillIntroduction::ShowStep2() {
    co_await showContenOneByOne(step2Contents, true);
    // The counters are noted after the texts, and a change in either ends the step. Teach then
    // sorts out which one it was.
    co_await LetDo([chances = Chances()] { return Chances() != chances; });
}

void QuillIntroduction::CloseStep2() {
    currentLine->Object().SetActive(false);
    cover->FadeOut();
}

Routine QuillIntroduction::ShowStep3() {
    while (Table().GetEmptyCardSlotNum() > 0 || IsReadingBook()) co_await NextStep();
    const auto isFive = [](const auto& card) { return card->Card->CardNo == 5; };
    const auto five = std::ranges::find_if(Table().hand, isFive);
    const Ref<CardAreas> cards = GetWorld().Find<CardAreas>();
    // Without a five in the hand no card is asked for, and the step runs all the same.
    if (five != Table().hand.end()) cards->askedFor = *five;
    cover->FadeIn();
    co_await showContenOneByOne(step3contents, true);
    co_await LetDo([discards = Table().DropCardTimeRest] { return Table().DropCardTimeRest != discards; });
    // The request ends with the discard, so that it does not reach into step 4.
    cards->askedFor = nullptr;
}

Routine QuillIntroduction::ShowStep4() {
    return showContenOneByOne(Step4Contents);
}

void QuillIntroduction::ExistTeachMode() {
    // ShowStep3 clears this only when it runs to its end, and the guide can be closed before that.
    GetWorld().Find<CardAreas>()->askedFor = nullptr;
    GetWorld().Get<engine::Settings>().SetInteger(SeenKey, 1);
    CardGame().ExistIntroductionMode();
    // Until now nothing of the lesson was saved.
    const Ref<TeachPanel> classroom = GetWorld().Find<TeachPanel>();
    // The lesson is saved only while the player is choosing cards; in another state, or without a
    // classroom, the guide just closes.
    if (classroom && CardGame().gameStat == GameStat::SelectCard) classroom->SaveLesson(GameProcess::InPlay);
    uiAnimator->FadeOutAndDestroy();
}
