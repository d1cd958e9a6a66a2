#include "classroom/CardEffectDisplay.h"

#include "engine/NumberText.h"
#include "ui/text/PellText.h"

COMPONENT(CardEffectDisplay)

void CardEffectDisplay::SetCardEffectDisplay(CaculateSymbols symbol, float value) {
    const std::string number = engine::FixedText(value, 0);
    if (symbol == CaculateSymbols::Addition) words->SetText(value > 0 ? "+ " + number : number);
    if (symbol == CaculateSymbols::MutipleyAddition) words->SetText("X " + number);
}
