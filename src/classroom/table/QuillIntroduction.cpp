#include "classroom/table/QuillIntroduction.h"

#include "cards/CardGameManager.h"
#include "classroom/ClassAlarm.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Settings.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(QuillIntroduction)

namespace {

constexpr const char* SeenKey = "IsFirstTimeBeggingTeach1";

CardTable& Table() {
    return CardGameManager::Instance()->table;
}

} // namespace

bool QuillIntroduction::WasSeen() {
    return World::Current().Get<engine::Settings>().HasKey(SeenKey);
}

void QuillIntroduction::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    cover->Object().SetActive(false);
    Step1();
}

void QuillIntroduction::Step1() {
    Start(Teach());
}

Routine QuillIntroduction::Teach() {
    const CardTable& table = Table();
    co_await ShowStep1();
    co_await ShowStep2();
    CloseStep2();
    const Ref<ClassAlarm> bell = GetWorld().Find<ClassAlarm>();
    while (!table.laid.empty() || bell->IsRinging()) co_await NextStep();
    if (table.AttackTimeRest > 0 && table.DropCardTimeRest > 0) {
        co_await ShowStep3();
        co_await ShowStep4();
    }
    ExistTeachMode();
}

Routine QuillIntroduction::ShowStep1() {
    while (Table().hand.empty()) co_await NextStep();
    cover->FadeIn();
    co_await LetDo(step1Texts, [] { return Table().CheckCardSlotIsFull(); });
}

Routine QuillIntroduction::ShowStep2() {
    co_await LetDo(step2Contents,
                   [plays = Table().AttackTimeRest] { return Table().AttackTimeRest != plays; });
}

void QuillIntroduction::CloseStep2() {
    currentLine->Object().SetActive(false);
    cover->FadeOut();
}

Routine QuillIntroduction::ShowStep3() {
    while (Table().GetEmptyCardSlotNum() > 0) co_await NextStep();
    const auto isFive = [](const auto& card) { return card->Card->CardNo == 5; };
    const auto five = std::ranges::find_if(Table().hand, isFive);
    const Ref<CardAreas> cards = GetWorld().Find<CardAreas>();
    if (five != Table().hand.end()) cards->askedFor = *five;
    cover->FadeIn();
    co_await LetDo(step3contents,
                   [discards = Table().DropCardTimeRest] { return Table().DropCardTimeRest != discards; });
    cards->askedFor = nullptr;
}

Routine QuillIntroduction::ShowStep4() {
    // The cards are the player's again.
    return showContenOneByOne(Step4Contents, [] { return !Table().laid.empty(); });
}

void QuillIntroduction::ExistTeachMode() {
    GetWorld().Find<CardAreas>()->askedFor = nullptr;
    GetWorld().Get<engine::Settings>().SetInteger(SeenKey, 1);
    CardGame().ExistIntroductionMode();
    // Until now nothing of the lesson was saved.
    const Ref<TeachPanel> classroom = GetWorld().Find<TeachPanel>();
    if (classroom && CardGame().gameStat == GameStat::SelectCard) classroom->SaveLesson(GameProcess::InPlay);
    uiAnimator->FadeOutAndDestroy();
}
