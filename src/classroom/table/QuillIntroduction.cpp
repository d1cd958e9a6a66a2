#include "classroom/table/QuillIntroduction.h"

#include "cards/CardGameManager.h"
#include "classroom/ClassAlarm.h"
#include "engine/Settings.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(QuillIntroduction)

namespace {

constexpr const char* SeenKey = "IsFirstTimeBeggingTeach1";

} // namespace

bool QuillIntroduction::WasSeen() {
    return World::Current().Get<engine::Settings>().HasKey(SeenKey);
}

void QuillIntroduction::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    cover->Object().SetActive(false);
    UIPanelManager::Instantce->ShowInductionPanel("今天是你第一次上课（打牌），首先，来个新手教程吧。",
                                                  {this, &QuillIntroduction::Step1});
}

void QuillIntroduction::Step1() {
    Start(Teach());
}

Routine QuillIntroduction::Teach() {
    const CardTable& table = CardGameManager::Instance()->table;
    co_await ShowStep1();
    co_await ShowStep2();
    CloseStep2();
    const Ref<ClassAlarm> bell = GetWorld().Find<ClassAlarm>();
    while (!table.laid.empty() || bell->IsRinging()) co_await NextStep();
    if (table.AttackTimeRest > 0 && table.DropCardTimeRest > 0) {
        co_await ShowStep3();
        co_await showContenOneByOne(Step4Contents);
    }
    ExistTeachMode();
}

Routine QuillIntroduction::ShowStep1() {
    cover->FadeIn();
    co_await showContenOneByOne(step1Texts);
    while (!CardGameManager::Instance()->table.CheckCardSlotIsFull()) co_await NextStep();
}

Routine QuillIntroduction::ShowStep2() {
    co_await showContenOneByOne(step2Contents);
    const CardTable& table = CardGameManager::Instance()->table;
    const int plays = table.AttackTimeRest;
    while (table.AttackTimeRest == plays) co_await NextStep();
}

void QuillIntroduction::CloseStep2() {
    currentLine->Object().SetActive(false);
    cover->FadeOut();
}

Routine QuillIntroduction::ShowStep3() {
    cover->FadeIn();
    co_await showContenOneByOne(step3contents);
    const CardTable& table = CardGameManager::Instance()->table;
    const int chances = table.AttackTimeRest + table.DropCardTimeRest;
    while (table.AttackTimeRest + table.DropCardTimeRest == chances) co_await NextStep();
}

void QuillIntroduction::ExistTeachMode() {
    GetWorld().Get<engine::Settings>().SetInteger(SeenKey, 1);
    CardGameManager::Instance()->ExistIntroductionMode();
    uiAnimator->FadeOutAndDestroy();
}
