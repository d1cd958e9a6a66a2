#include "ui/text/FitsWords.h"

#include "engine/Text.h"

COMPONENT(FitsWords)

void FitsWords::EachStep() {
    Object().SetSizeDelta(
        {Object().GetBelow<engine::Text>()->PreferredWidth() + 2 * margin, Object().SizeDelta().y});
}
