#pragma once

#include "base/Names.h"
#include "speech/CenterOptionInform.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class CanvasGroup;
class Text;
} // namespace engine
class UIAnimation;

// One row of the menu: its number, what it says and what it costs.
class SingleCernterOption : public Component {
public:
    Ref<engine::Text> OptionNoText;
    Ref<engine::Text> OPtionCOntent;
    // Each holds a picture and, below it, the number.
    Ref<SceneObject> ActionConsumText;
    Ref<SceneObject> MoneyConsumText;
    Ref<engine::Text> GainText;
    // A row that cannot be paid or had is pale, on a dead ground, and says why in place of what it brings.
    Ref<engine::CanvasGroup> look;
    Ref<SceneObject> dead;
    Ref<engine::Text> reason;

    // What the teacher lacks for a price of strength and money, in words, and whether it could be paid, which
    // takes it. The teacher's room sets both.
    static inline std::function<std::string(int action, int money)> WhatIsMissing;
    static inline std::function<bool(int action, int money)> TryConsum;

    void SetSingleCernterOption(int NO, const CenterOptionInform& wanted);
    // Pays, does what the row says, and closes the menu unless somebody speaks by then.
    void SelectTHis();
    // False, and the player is told, when it costs too much.
    bool TryDoWorldActivity() const;

    DESCRIBE(SingleCernterOption, void, OptionNoText, OPtionCOntent, ActionConsumText, MoneyConsumText,
             GainText, look, dead, reason, SelectTHis)

private:
    CenterOptionInform choice;
};

// The numbered choices in the middle of the screen that follow a line.
class CernterOption : public Component {
public:
    std::vector<Ref<SingleCernterOption>> CenterOptionList;
    Ref<UIAnimation> uiAnimator;

    void SetCeterOption(const std::vector<CenterOptionInform>& choices);

    DESCRIBE(CernterOption, void, CenterOptionList, uiAnimator)
};
