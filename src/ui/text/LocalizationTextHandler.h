#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}

ENUMERATION(TextStyleCN, 默认, 系统标题, 二级弹框, 小标题)

// Gives any text one of four looks.
class LocalizationTextHandler : public Component {
public:
    // What the styles are called in English
    static constexpr TextStyleCN SystemTitle = TextStyleCN::系统标题;
    static constexpr TextStyleCN SecondTipTitle = TextStyleCN::二级弹框;
    static constexpr TextStyleCN SmallTipTitle = TextStyleCN::小标题;

    bool m_UseLocalization = false;
    TextStyleCN m_TextStyleCN = TextStyleCN::默认;

    void UpdateText(engine::Text& target) const;

    DESCRIBE(LocalizationTextHandler, void, m_UseLocalization, m_TextStyleCN)
};
