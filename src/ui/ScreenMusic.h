#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

// What is heard while its object is on screen. Of several on screen the newest is heard; when it goes, the
// one before goes on.
class ScreenMusic : public Component {
public:
    // One of them is chosen whenever the object appears. Without any it is quiet.
    std::vector<std::string> pieces;
    float volume = 0.8f;

    void Enabled() override;
    void Disabled() override;
    const std::string& Piece() const { return piece; }

    DESCRIBE(ScreenMusic, void, pieces, volume)

private:
    std::string piece;
};
