#pragma once

#include "base/Names.h"

#include <vector>

// A strip of helpers for whoever works on the game. Its first button folds the others in and out.
class TestArea : public Component {
public:
    std::vector<Ref<SceneObject>> fDButtons;

    void FirstStep() override;
    void ShowAllBtns();
    void HideAllBtns();

    void GainMoney();
    void loseMoney();
    void GainInspo();
    void GainActionpoint();
    void GainFame();
    void GainAllExperience();
    void FreeActivity();
    void GainGoods();
    void ClearAllItem();
    void OpenStore();
    void OpenSellStore();
    void AchiveAllAchivement();
    void DeleteAllSaver();

    DESCRIBE(TestArea, void, GainMoney, loseMoney, GainInspo, GainActionpoint, GainFame, GainAllExperience,
             FreeActivity, GainGoods, ClearAllItem, OpenStore, OpenSellStore, AchiveAllAchivement,
             DeleteAllSaver)

private:
    void Fold(bool folded, const std::string& caption, void (TestArea::*next)());
};
