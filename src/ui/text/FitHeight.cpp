#include "ui/text/FitHeight.h"

#include "ui/text/PellText.h"

void FitHeight(const std::vector<Ref<PellText>>& texts) {
    for (const Ref<PellText>& text : texts) {
        text->Object().SetActive(!text->GetText().empty());
        text->Object().SetSizeDelta({text->Object().SizeDelta().x, text->GetTextHeight()});
    }
}
