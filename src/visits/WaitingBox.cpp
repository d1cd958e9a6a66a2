/*
 * Plays the scene at the door: a knock, an event told as text, a choice between two priced options
 * and then the button that opens the talk. SetWaitingBox starts Wait, and a paid click continues
 * in DoClickOption; both paths end in OfferTalk. TrustValue gathers what the choice brought and
 * goes to the visit panel when the talk starts. The buttons are hidden before a routine starts, so
 * none can be clicked while its text runs.
 */
#include "visits/WaitingBox.h"

#include "goods/InventoryManager.h"
#include "pupils/StudentInfo.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/ShowActionConsumDisplay.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "visits/Home.h"
#include "visits/VisitHomePanel.h"
#include "visits/WaitingEffect.h"

#include <algorithm>

COMPONENT(WaitingOptions)
COMPONENT(WaitingBox)

namespace {

constexpr float TypingSpeed = 0.02f;

bool CanPay(const WaitingOption& option) {
    // Points below zero count as zero, so a free option can be taken even at -3.
    return option.OptionConsum <= std::max(0, Player::Instance()->ActionPoint);
}

} // namespace

void WaitingOptions::SetThisWaitingOptions(const WaitingOption& option, Action action) {
    Show(option.OptionContent, option.OptionConsum, std::move(action));
}

void WaitingOptions::SetBegingOption(Action action) {
    Show("开始谈话吧！", 0, std::move(action));
}

void WaitingOptions::Show(const std::string& text, int cost, Action action) {
    Object().SetActive(true);
    Content->SetText(text);
    showActionConsumDisplay->Object().SetActive(cost > 0);
    if (cost > 0) showActionConsumDisplay->SetThis(cost);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
}

void WaitingBox::SetWaitingBox(std::shared_ptr<StudentInfo> pupil) {
    thisStudent = std::move(pupil);
    TrustValue = 0;
    HideOptions();
    Content->ClearAllText();
    Object().SetActive(true);
    Start(Wait());
}

void WaitingBox::HideOptions() {
    for (const auto& option : {LeftOption, RightOption, CenterOption}) option->Object().SetActive(false);
}

Routine WaitingBox::Wait() {
    SoundManager::Instance()->PlaySound("敲门", 0.5f);
    co_await uiAnimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    // Kept in a member because the buttons read their option from it when they are clicked, after
    // this routine has ended.
    thisWaitingEvent = HomeVisits::Instance()->GetWaitingEvent();
    co_await Tell(thisWaitingEvent.Content);
    const std::vector<WaitingOption>& options = thisWaitingEvent.waitingOptions;
    // Whoever can afford neither goes in at once.
    if (options.size() < 2 || std::ranges::none_of(options, CanPay)) co_return OfferTalk();
    LeftOption->SetThisWaitingOptions(options[0],
                                      {this, [this] { ClickOption(thisWaitingEvent.waitingOptions[0]); }});
    RightOption->SetThisWaitingOptions(options[1],
                                       {this, [this] { ClickOption(thisWaitingEvent.waitingOptions[1]); }});
}

// Takes the text by value, since the routine goes on across its waits and needs a string of its
// own.
Routine WaitingBox::Tell(std::string words) {
    words = Home::About(*thisStudent, words);
    visitHomePanel->ShowAtDoor(words);
    co_await Content->DoText(words, TypingSpeed);
}

void WaitingBox::OfferTalk() {
    CenterOption->SetBegingOption({this, &WaitingBox::StartVisitChat});
}

void WaitingBox::ClickOption(const WaitingOption& option) {
    SoundManager::Instance()->PlayComfirmSound();
    // Leaves before anything is hidden, so a player who cannot pay for this option can still take
    // the other.
    if (!Player::Instance()->TryConsumAction(option.OptionConsum)) return;
    HideOptions();
    Start(DoClickOption(option));
}

// Works on a copy of the option, which does not depend on thisWaitingEvent while the text runs.
Routine WaitingBox::DoClickOption(WaitingOption option) {
    DoEffect(option.OptionEffect);
    co_await Tell(option.OptionEffectContent);
    OfferTalk();
    visitHomePanel->UpdateDisplay();
}

void WaitingBox::DoEffect(const std::string& effect) {
    // A text that cannot be read counts as no effect: no trust and no gift.
    const WaitingEffect gained = WaitingEffect::Read(effect).value_or(WaitingEffect());
    TrustValue += gained.trust;
    if (gained.gift) gained.gift->Give(false);
}

void WaitingBox::StartVisitChat() {
    HideOptions();
    Start(DoStartChat());
}

Routine WaitingBox::DoStartChat() {
    visitHomePanel->VisitBoxBeggin(TrustValue);
    co_await uiAnimator->FadeOutAndSetFalse(0.3f);
}
