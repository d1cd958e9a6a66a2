#include "village/letters/LetterBox.h"

#include "base/XmlElement.h"
#include "speech/DialogeManeger.h"
#include "ui/UIPanelManager.h"

void LetterBox::LoadLetter() {
    Writers.clear();
    if (const std::optional<XmlElement> table = XmlElement::LoadXml("LetterSetting"))
        table->ForEach("Writer", [this](const XmlElement& row) { Writers.push_back(Writer::Read(row)); });
    letterCommander = LetterCommander(Writers);
}

bool LetterBox::RemindOfLetters() const {
    if (TodayLettersStack.empty()) return false;
    // Whoever taps once more hears it once. In an upright window the windowsill may be out of sight.
    if (DialogeManeger::Instance()->IsFree())
        SayMyself("窗台上还有一封未读的信件。先读读信吧。",
                  [] { UIPanelManager::Instantce->ShowTodayLetter(); });
    return true;
}
