/*
 * Builds a row of stars and lights as many as the level that was reached.
 */
#include "classroom/table/Stars.h"

#include "engine/Image.h"
#include "engine/Template.h"

COMPONENT(star)
COMPONENT(Stars)

void star::ActiveThis() {
    image->sprite = IsActive;
}

void star::NagetiveThis() {
    image->sprite = NotActive;
}

void Stars::InitStars(int currentLevel, int maxLevel) {
    for (SceneObject* old : Object().Children()) old->DestroyNow();
    stars.clear();
    for (int level = 1; level <= maxLevel; ++level) {
        stars.emplace_back(&StarPrefabs->Make<star>(Object()));
        // Levels count from 1: with 2 out of 5, the first two are lit.
        if (level <= currentLevel) stars.back()->ActiveThis();
    }
}
