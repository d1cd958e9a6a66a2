#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}

// One star of a row, lit or not.
class star : public Component {
public:
    Ref<engine::Image> image;
    SpritePointer IsActive;
    SpritePointer NotActive;

    void ActiveThis();

    // For whoever builds on it
    void NagetiveThis();

    DESCRIBE(star, void, image, IsActive, NotActive)
};

// A row of stars that shows a level out of the highest one.
class Stars : public Component {
public:
    TemplatePointer StarPrefabs;
    std::vector<Ref<star>> stars;

    void InitStars(int currentLevel, int maxLevel);

    DESCRIBE(Stars, void, StarPrefabs)
};
