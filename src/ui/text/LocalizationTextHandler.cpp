/*
 * Overwrites a text's colour, and for the title styles its weight and size too, but only while
 * m_UseLocalization is on.
 */
#include "ui/text/LocalizationTextHandler.h"

#include "engine/Text.h"

COMPONENT(LocalizationTextHandler)

void LocalizationTextHandler::UpdateText(engine::Text& target) const {
    if (!m_UseLocalization) return;
    // Returns before weight and size are touched, so the target keeps its own.
    if (m_TextStyleCN == TextStyleCN::默认) {
        target.color = {0, 0, 0, 1};
        return;
    }
    const bool isSystem = m_TextStyleCN == TextStyleCN::系统标题;
    // The heavy letters are those of titles.
    target.bold = m_TextStyleCN != TextStyleCN::小标题;
    target.fontSize = isSystem ? 35 : 25;
    target.color = isSystem ? Color{0, 0, 1, 1} : Color{1, 0.92156863f, 0.015686275f, 1};
}
