#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

class PellText;
class ShowGood;
class UIAnimation;
struct Inventory;

// Explains what is planned with the pupils who are being chosen, and what it costs.
class SelectStudentComfirmBoard : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> Explant;
    Ref<PellText> ShowTotalActionConsum;
    // What usually comes of it
    Ref<PellText> Gain;
    Ref<PellText> TipsText;
    // The goods that are used up, and how many
    Ref<SceneObject> GoodConsumBox;
    Ref<ShowGood> showGood;
    Ref<PellText> CurrentSeletStudentNum;
    Ref<UIAnimation> TipsBoard;
    Ref<UIAnimation> Btns;

    void SetSelectStudentComfirmBoard(const std::string& title, const std::string& description,
                                      const std::string& actionCost, const std::string& tips);
    void ShowGain(const std::string& words);
    void Hide(Action afterwards);
    void ShowGoodConsumBox(std::shared_ptr<Inventory> good);
    void SetGoodConsumNum(int count);

    DESCRIBE(SelectStudentComfirmBoard, void, Title, Explant, ShowTotalActionConsum, Gain, TipsText,
             GoodConsumBox, showGood, CurrentSeletStudentNum, TipsBoard, Btns)
};
