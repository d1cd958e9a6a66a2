/*
 * Fills the board that explains a plan for the chosen pupils, and moves it in and out.
 * SetSelectStudentComfirmBoard comes first, since it clears the gain that ShowGain writes.
 */
#include "classroom/afternoon/SelectStudentComfirmBoard.h"

#include "goods/ShowGood.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(SelectStudentComfirmBoard)

void SelectStudentComfirmBoard::SetSelectStudentComfirmBoard(const std::string& title,
                                                             const std::string& description,
                                                             const std::string& actionCost,
                                                             const std::string& tips) {
    Object().SetActive(true);
    // The buttons stay off until the board has moved in; the callback below then fades them in.
    Btns->Object().SetActive(false);
    Title->SetText(title);
    Explant->SetText(description);
    Gain->ClearText();
    TipsText->SetText(tips);
    ShowTotalActionConsum->SetText(actionCost);
    TipsBoard->MoveIn(MoveInDerection::从右, [buttons = Btns] { buttons->FadeIn(); });
}

void SelectStudentComfirmBoard::ShowGain(const std::string& words) {
    Gain->SetTextWithImg(words);
}

void SelectStudentComfirmBoard::Hide(Action afterwards) {
    TipsBoard->MoveOut(MoveInDerection::从右);
    // What comes afterwards hangs on the fading of the buttons, not on the board sliding out
    // beside it.
    Btns->FadeOutAndSetFalse(std::move(afterwards));
}

void SelectStudentComfirmBoard::ShowGoodConsumBox(std::shared_ptr<Inventory> good) {
    GoodConsumBox->SetActive(true);
    showGood->SetShowGood(std::move(good));
    CurrentSeletStudentNum->SetText("0");
}

void SelectStudentComfirmBoard::SetGoodConsumNum(int count) {
    CurrentSeletStudentNum->SetText("-" + std::to_string(count));
}
