#include "ui/text/LocalizationTextHandler.h"

#include "calendar/GameConfig.h"
#include "engine/Text.h"

COMPONENT(LocalizationTextHandler)

void LocalizationTextHandler::UpdateText(engine::Text& target) const {
    if (!m_UseLocalization) return;
    if (m_TextStyleCN == TextStyleCN::默认) {
        target.color = {0, 0, 0, 1};
        return;
    }
    const bool isSystem = m_TextStyleCN == TextStyleCN::系统标题;
    // The heavy letters are those of titles.
    target.bold = m_TextStyleCN != TextStyleCN::小标题;
    target.fontSize = isSystem ? 35 : 25;
    target.color = isSystem ? GameConfig::BlueText : GameConfig::YellowText;
}
