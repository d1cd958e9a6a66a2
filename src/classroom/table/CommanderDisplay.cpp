/*
 * Puts a tool on screen and keeps its face, counter, note and buttons in step with the card behind
 * it. Setting a card fixes the lock icon first, since the face and the question whether the tool
 * is unknown both read it. After that each step compares the card's count with the one last shown
 * and plays the difference. Opening the note records the tool as met and offers buttons according
 * to the row it lies in and the event it was given. Count, rarity and price come from the first
 * card held, name, portrait and description from the last.
 */
#include "classroom/table/CommanderDisplay.h"

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "classroom/table/CommanderZone.h"
#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(CommanderDisplay)

namespace {

constexpr const char* RarityNames[]{"普通", "稀有", "独特"};

// A reference into the manager's own data, so a name added through it is kept there.
std::vector<std::string>& MetTools() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.MeetCommanderName;
}

} // namespace

// What changes a score or a multiplier has the colour that each of them has on the cards.
std::string CommanderDisplay::WordsOf(const CommanderCard& tool) {
    std::string words = tool.CommanderCardDescription;
    // The order matters: the two longer marks must go before the bare bracket, which would
    // otherwise take their opening. "（倍+2）" becomes "<color=plum>倍+2</color>", and the closing
    // bracket serves all three.
    for (const auto& [mark, meaning] : {std::pair{"（分数", "<color=honey>分数"},
                                        {"（倍", "<color=plum>倍"},
                                        {"（", "<color=brick>"},
                                        {"）", "</color>"},
                                        {"{", "<color=darkLeaf>"},
                                        {"}", "</color>"}})
        words = Expand::Replace(std::move(words), mark, meaning);
    // A tool without this delegate gets an empty text in place of the mark. It is put in after the
    // brackets were replaced, so brackets within it keep their form.
    const std::string own = tool.GetCountEffectValueDelegate ? tool.GetCountEffectValueDelegate() : "";
    words = Expand::Replace(std::move(words), "[自定义词条]", "<color=brick>" + own + "</color>");
    if (tool.countClearType == CommanderCountClearType::oneRound) words += "计数每次出牌清零。";
    if (tool.countClearType == CommanderCountClearType::oneTurn) words += "计数每天清零。";
    return words;
}

void CommanderDisplay::SetCommanderCard(std::shared_ptr<CommanderCard> card, CommanderDisplayStat stat) {
    // Replaces the whole list by one card, so the first and the last are the same again.
    commanderCards = {std::move(card)};
    commanderDisplayStat = stat;
    const bool isLocked =
        !CardGameManager::Instance()->CheckCommanderIsUnlock(commanderCard()->CommanderCardName);
    // Must come before ShowFace, which reads the icon's state to choose light, name and portrait.
    LockIcon->SetActive(stat == CommanderDisplayStat::InIIlustration && isLocked);
    ShowFace();
    SetRarity();
    SetCardEntryDisplay();
    ResetAll();
}

void CommanderDisplay::ResetAll() {
    // Taking over the count here keeps EachStep from playing a count that the card already had as
    // news.
    shownCount = commanderCard()->Count;
    CountLabel->SetText(std::to_string(shownCount));
    CancleThis();
}

void CommanderDisplay::ShowFace() {
    Name->SetText(IsUnknown() ? "???" : originCommanderCard()->CommanderCardName);
    // A locked tool is darkest, one that is merely not met yet is a little lighter.
    const float light = LockIcon->IsActiveSelf() ? 0.4f : IsUnknown() ? 0.6f : 1;
    paper->color = {light, light, light, 1};
    Portrait->sprite = IsUnknown() ? HideSprite : originCommanderCard()->GetCommanderImg();
}

void CommanderDisplay::SetRarity() {
    // Rarities count from 1 and both lists from 0: rarity 2 takes entry 1, "稀有". A rarity of 0
    // would wrap round to a huge index.
    const auto rarity = static_cast<std::size_t>(commanderCard()->CommanderRarity) - 1;
    RarityLabel->color = rarityColors[rarity];
    RarityText->SetText(RarityNames[rarity], rarityColors[rarity]);
}

void CommanderDisplay::SetCardEntryDisplay() {
    const CommanderCardEntry entry = commanderCard()->CommanderEntry;
    const bool hasEntry = entry != CommanderCardEntry::None;
    entryMark->Object().SetActive(hasEntry && commanderDisplayStat != CommanderDisplayStat::InIIlustration);
    // Indexed by the entry's value as it is, without the shift that the rarity needs.
    if (hasEntry) entryMark->sprite = entryMarks[static_cast<std::size_t>(entry)];
}

// The handbook hides what nobody has held yet.
bool CommanderDisplay::IsUnknown() const {
    return commanderDisplayStat == CommanderDisplayStat::InIIlustration &&
           (LockIcon->IsActiveSelf() ||
            std::ranges::find(MetTools(), commanderCard()->CommanderCardName) == MetTools().end());
}

void CommanderDisplay::EachStep() {
    CountLabel->Object().Parent()->SetActive(commanderCard()->Count > 0 &&
                                             commanderDisplayStat != CommanderDisplayStat::InIIlustration);
    if (commanderCard()->Count == shownCount) return;
    // One that begins anew does so in silence.
    if (commanderCard()->Count > 0) {
        animator->Start(animator->Shake(0.1f, 10, 2));
        // Shows the difference, not the total: from 3 to 5 a 2 rises.
        ScreenEffects::Instance()->ShowDamageNumber(commanderCard()->Count - shownCount,
                                                    ScreenEffects::DamageNumberType::RedGrow, Object(), 1.0f);
    }
    // Also after a silent reset to 0, so that the next gain is measured from there.
    shownCount = commanderCard()->Count;
    CountLabel->SetText(std::to_string(shownCount));
}

void CommanderDisplay::AddCCardEvent(const std::string& caption, PellFramworkEvent<CommanderDisplay*> event) {
    CardEvent = std::move(event);
    fDButton->SetText(caption);
}

bool CommanderDisplay::showDiscript() {
    // An unknown tool only shakes and keeps its text to itself; false tells the caller that no
    // note was filled.
    if (IsUnknown()) {
        BigShake();
        return false;
    }
    // Outside the handbook this is how a tool becomes known; within it, only known ones get this
    // far.
    MeetThis();
    Description->SetTextWithImg(WordsOf(*originCommanderCard()));
    EntryDiscription->SetText(commanderDisplayStat == CommanderDisplayStat::InIIlustration
                                  ? ""
                                  : CommanderCard::GetCommanderEntryStr(*commanderCard()));
    zone ? ShowAllBtn() : HideAllBtn();
    PriceText->SetTextWithImg("+" + std::to_string(commanderCard()->Value) + " [InspoImg]");
    // With an event the caption given to AddCCardEvent stays.
    if (zone && !CardEvent) fDButton->SetText("回收");
    return true;
}

// An offered tool has one button, whose action comes with the offer.
void CommanderDisplay::ShowButtons(bool on) {
    for (SceneObject* each : {&ToLeft->Object(), &ToRight->Object(), &PriceText->Object()})
        each->SetActive(on);
    // An event keeps the button and its parent in sight even where the arrows and the price are
    // hidden.
    fDButton->Object().SetActive(on || CardEvent);
    fDButton->Object().Parent()->SetActive(on || CardEvent);
}

void CommanderDisplay::MeetThis() {
    // Looked up first, so that opening the note again adds no second entry.
    if (std::ranges::find(MetTools(), commanderCard()->CommanderCardName) == MetTools().end())
        MetTools().push_back(commanderCard()->CommanderCardName);
}

void CommanderDisplay::MoveToLeft() {
    // Needs a row; showDiscript shows the arrows only when there is one.
    zone->MoveCommanderDisplayPos(*this, true);
}

void CommanderDisplay::MoveToRight() {
    zone->MoveCommanderDisplayPos(*this, false);
}

void CommanderDisplay::OnComfirm() {
    // The event goes before the row: a tool that has both runs its event and is not removed here.
    if (CardEvent) return CardEvent(this);
    if (zone) zone->RemoveCommanderDisplay(*this);
}

void CommanderDisplay::Shake(float seconds, int effectsBefore) {
    SoundManager::Instance()->PlayCardEffectSound(effectsBefore);
    animator->Start(animator->JellyEffect(seconds, 0.3f));
    animator->Start(animator->Shake(0.2f, 10, 2));
}

void CommanderDisplay::TellNews() {
    if (commanderCard()->hasNews) BigShake();
    if (commanderCard()->earned > 0)
        ScreenEffects::Instance()->ShowDamageNumber(commanderCard()->earned,
                                                    ScreenEffects::DamageNumberType::GetCoin, Object(), 1.0f);
    // Comes last, because the lines above still read what it clears, and keeps the same news from
    // being told twice.
    commanderCard()->ForgetNews();
}

Routine CommanderDisplay::DestroyAni() {
    CancleThis();
    way->Grow(0);
    // Leaves time for the shrinking to be seen before the object goes.
    co_await Seconds(0.3f);
    Object().Destroy();
}
