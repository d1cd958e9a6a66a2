#pragma once

#include "base/Names.h"

#include <vector>

class PellText;

// Makes texts that stand in a layout as high as their words need. Without any they take no room.
void FitHeight(const std::vector<Ref<PellText>>& texts);

// A box that is as wide as before.
void SetHeight(SceneObject& box, float height);
