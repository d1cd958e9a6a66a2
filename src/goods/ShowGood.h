#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

#include <memory>

namespace engine {
class Image;
class Text;
} // namespace engine

// A place for one good: its picture, and how many there are. It can lie empty.
class ShowGood : public Component {
public:
    Ref<engine::Text> GoodName;
    Ref<engine::Text> GoodAmount;
    // The label that the number stands on.
    Ref<SceneObject> AmountLabel;
    Ref<engine::Image> GoodImg;
    Ref<SceneObject> SelectedCircle;
    std::shared_ptr<Inventory> thisInventory;
    bool isEmpty = true;

    void SetShowGood(std::shared_ptr<Inventory> stack);
    void SetShowGoodEmpty();
    void UpdateDisplay() { SetShowGood(thisInventory); }
    void ActiveThis() { SelectedCircle->SetActive(true); }
    void CancelThis() { SelectedCircle->SetActive(false); }

    DESCRIBE(ShowGood, void, GoodName, GoodAmount, AmountLabel, GoodImg, SelectedCircle)
};
