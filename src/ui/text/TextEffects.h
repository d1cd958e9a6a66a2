#pragma once

#include "base/Names.h"
#include "engine/Text.h"

// What a PellText can do to its letters once they are laid out. Each does nothing until it is switched on.

// Moves the letters apart.
struct FontSpacingHandler {
    bool m_UseTextSpacing = false;
    float m_TextSpacing = 1;

    void Change(engine::TextLayout& layout) const;
    bool operator==(const FontSpacingHandler&) const = default;
};

// Four colours at the corners of the text's rectangle, and what lies between them. An offset moves the middle
// of the mixture towards one side.
struct CornerColors {
    Color topLeft;
    Color topRight;
    Color bottomLeft;
    Color bottomRight;

    Color At(Vec2 point, const Rect& area, Vec2 offset) const;
    bool operator==(const CornerColors&) const = default;
};

ENUMERATION(VertexColorFilter, Additive, OverLap)

// Colours the text from corner to corner.
struct VertexColorHandler {
    bool m_UseVertexColor = false;
    VertexColorFilter m_VertexColorFilter = VertexColorFilter::Additive;
    Color m_VertexTopLeft;
    Color m_VertexTopRight;
    Color m_VertexBottomLeft;
    Color m_VertexBottomRight;
    Vec2 m_VertexColorOffset;

    void Change(engine::TextLayout& layout, const Rect& area) const;
    bool operator==(const VertexColorHandler&) const = default;
};

// Lays a coloured copy of the letters behind them.
struct TextShadowHandler {
    bool m_UseShadow = false;
    Color m_ShadowColorTopLeft;
    Color m_ShadowColorTopRight;
    Color m_ShadowColorBottomLeft;
    Color m_ShadowColorBottomRight;
    Vec2 m_EffectDistance{1, -1};
    Vec2 m_VertexColorOffset;

    void Change(engine::TextLayout& layout, const Rect& area) const;
    bool operator==(const TextShadowHandler&) const = default;
};

// Lays four copies behind the letters, one towards each corner.
struct TextOutlineHandler {
    bool m_UseOutline = false;
    Color m_EffectColor{0, 0, 0, 0.5f};
    Vec2 m_EffectDistance{1, -1};

    void Change(engine::TextLayout& layout) const;
    bool operator==(const TextOutlineHandler&) const = default;
};

struct TextEffects {
    FontSpacingHandler m_FontSpacingHandler;
    VertexColorHandler m_VertexColorHandler;
    TextShadowHandler m_TextShadowHandler;
    TextOutlineHandler m_TextOutlineHandler;

    bool operator==(const TextEffects&) const = default;
};

// In a screen a setting switches its effect on:
// m_FontSpacingHandler="4", m_VertexColorHandler="lamp persimmon" (above, below),
// m_TextShadowHandler="ink 2 -3", m_TextOutlineHandler="ink 2 2".
void ReadField(engine::FieldSource& source, FontSpacingHandler& value);
void ReadField(engine::FieldSource& source, VertexColorHandler& value);
void ReadField(engine::FieldSource& source, TextShadowHandler& value);
void ReadField(engine::FieldSource& source, TextOutlineHandler& value);
