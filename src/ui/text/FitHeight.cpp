/*
 * Switches off the object of a text without words, then sets each box to its text's preferred
 * height and keeps the width.
 */
#include "ui/text/FitHeight.h"

#include "ui/text/PellText.h"

void FitHeight(const std::vector<Ref<PellText>>& texts) {
    for (const Ref<PellText>& text : texts) {
        text->Object().SetActive(!text->GetText().empty());
        SetHeight(text->Object(), text->GetTextHeight());
    }
}

void SetHeight(SceneObject& box, float height) {
    box.SetSizeDelta({box.SizeDelta().x, height});
}
