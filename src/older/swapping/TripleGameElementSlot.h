#pragma once

#include "base/Names.h"
#include "engine/Image.h"
#include "older/swapping/TripleGameElement.h"

// A field of the board under the pieces. It turns green when the chosen piece can go there.
class TripleGameElementSlot : public Component {
public:
    Ref<engine::Image> Frame;
    SpritePointer GreenFrame;
    SpritePointer WhiteFrame;

    BoardPlace Index;

    void ShowGreenFrame() { Frame->sprite = GreenFrame; }
    void CancelGreenFrame() { Frame->sprite = WhiteFrame; }

    DESCRIBE(TripleGameElementSlot, void, Frame, GreenFrame, WhiteFrame)
};
