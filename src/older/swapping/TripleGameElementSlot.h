#pragma once

#include "base/Names.h"
#include "older/swapping/TripleGameElement.h"

namespace engine {
class Image;
}

// A field of the board under the pieces. It turns green when the chosen piece can go there.
class TripleGameElementSlot : public Component {
public:
    Ref<engine::Image> Frame;
    SpritePointer GreenFrame;
    SpritePointer WhiteFrame;

    BoardPlace Index;

    void ShowGreenFrame();
    void CancelGreenFrame();

    DESCRIBE(TripleGameElementSlot, void, Frame, GreenFrame, WhiteFrame)
};
