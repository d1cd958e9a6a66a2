#include "village/people/NotePanel.h"

#include "engine/Text.h"
#include "ui/UIAnimation.h"
#include "village/people/CharacterManager.h"

COMPONENT(NotePanel)

void NotePanel::ShowTodayNode() {
    CurrentNodeCount = 0;
    UpdateDisplay();
    Start(Animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void NotePanel::UpdateDisplay() {
    const std::vector<Node>& notes = CharacterManager::Instance()->TodayNoteList;
    const int count = static_cast<int>(notes.size());
    const Node& note = notes.at(static_cast<std::size_t>(CurrentNodeCount));
    Content->text = note.Content;
    Sender->text = note.Sender;
    const auto sender = CharacterManager::Instance()->GetCharacter(note.Sender);
    PlaceAndPay->text =
        sender && sender->CurrentCharacterStat ? "在" + sender->CurrentCharacterStat->PlaceName + "等着" : "";
    if (!note.Pay.empty()) PlaceAndPay->text += "\n酬谢：" + note.Pay;
    DelegateCountText->text =
        "(委托：" + std::to_string(CurrentNodeCount + 1) + "/" + std::to_string(count) + ")";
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
