/*
 * Shows the open notes of the board one at a time, with what is wanted, where the sender waits and
 * what is paid. ShowTodayNode starts at the first note; NextNote and LastNote move the index and
 * draw again. They don't test the index themselves but rely on their buttons being hidden at the
 * ends.
 */
#include "village/people/NotePanel.h"

#include "base/Expand.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "ui/UIAnimation.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

COMPONENT(NotePanel)

namespace {

// "想要蚯蚓3条，包里有5". Whoever asks for a hand wants no goods.
std::string WantedBy(const std::string& villager) {
    const auto& requests = CharacterManager::Instance()->TodayDelegate;
    const auto request = std::ranges::find(requests, villager, &CharacterDelegate::CharacterName);
    if (request == requests.end() || request->Need.empty()) return "";
    // Need holds name and number, as in "蚯蚓：3". A good that isn't in the bag counts as 0.
    const auto owned = InventoryManager::Instance()->GetInventory(Expand::SplitStrInfo(request->Need)[0]);
    return "想要" + Expand::Replace(request->NeedStr, "$", "") + "，包里有" +
           std::to_string(owned ? owned->Amout : 0) + "\n";
}

} // namespace

void NotePanel::ShowTodayNode() {
    CurrentNodeCount = 0;
    UpdateDisplay();
    Start(Animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void NotePanel::UpdateDisplay() {
    const std::vector<Node> notes = CharacterManager::Instance()->OpenNotes();
    const int count = static_cast<int>(notes.size());
    // The list is fetched anew each time, and at() throws beyond its end, so at least one note
    // must be open.
    const Node& note = notes.at(static_cast<std::size_t>(CurrentNodeCount));
    Content->text = note.Content;
    Sender->text = note.Sender;
    const auto sender = CharacterManager::Instance()->GetCharacter(note.Sender);
    PlaceAndPay->text = WantedBy(note.Sender);
    if (sender && sender->CurrentCharacterStat)
        PlaceAndPay->text += "在" + sender->CurrentCharacterStat->PlaceName + "等着";
    if (!note.Pay.empty()) PlaceAndPay->text += "\n酬谢：" + note.Pay;
    DelegateCountText->text =
        "(委托：" + std::to_string(CurrentNodeCount + 1) + "/" + std::to_string(count) + ")";
    // Of three notes, the first two show the button onwards and the third the one back. A single
    // note shows neither.
    const bool isLast = CurrentNodeCount == count - 1;
    NextOneBtn->SetActive(!isLast);
    LastOnBtn->SetActive(isLast && CurrentNodeCount > 0);
}

void NotePanel::NextNote() {
    ++CurrentNodeCount;
    UpdateDisplay();
}

void NotePanel::LastNote() {
    --CurrentNodeCount;
    UpdateDisplay();
}
