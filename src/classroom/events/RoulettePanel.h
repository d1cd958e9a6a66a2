#pragma once

#include "ui/PellPanel.h"

#include <memory>
#include <vector>

class PellButton;
class PellText;
class StudentInfoNew;
class TextAnimator;

struct RoulettePanelContext : BaseContext {
    RoulettePanelContext(int valueNeed, std::shared_ptr<StudentInfoNew> student,
                         PellFramworkEvent<bool> checkEvent)
        : ValueNeed(valueNeed), studentInfo(std::move(student)), CheckEvent(std::move(checkEvent)) {}

    int ValueNeed;
    // Whose favour helps; may be nobody.
    std::shared_ptr<StudentInfoNew> studentInfo;
    PellFramworkEvent<bool> CheckEvent;
};

// A wheel of numbers that decides whether something succeeds. It turns once, and a pupil who likes the
// teacher adds up to 4.
class RoulettePanel : public PellPanel {
public:
    // Every text below it is a number on the wheel.
    Ref<SceneObject> roulette;
    std::vector<Ref<PellText>> NumTexts;
    Ref<PellText> RotateTips;
    Ref<PellText> ValueNeedText;
    // How many fields are good for that
    Ref<PellText> ChanceText;
    Ref<PellText> ResultValueText;
    Ref<PellText> FavoriteAdditionText;
    Ref<TextAnimator> RewardText;
    Ref<PellButton> ComfirmBtn;
    Ref<UIAnimation> rouletteObject;
    Ref<UIAnimation> texts;
    Color SuccessColor;
    Color FailureColor;
    // The ground of fields that are enough, and of the others
    Color WinningField;
    Color LosingField;
    // Degrees a second at the start, and seconds until it rests.
    float maxRotationSpeed = 500;
    float minRotationSpeed = 360;
    float spinTime = 2;

    void OnEnter(ContextPtr context) override;
    void StartSpinning();
    void Comfirm();
    // Counts as a failure.
    void Cancel();
    int getFavoriteInfluence() const { return GetFavoriteInfluence(studentInfo.get()); }
    // How many of the wheel's fields win for this pupil, or for nobody, if any of these may be needed: at
    // least and at most.
    static std::pair<int, int> WinningFields(const std::vector<int>& needs, const StudentInfoNew* pupil);
    // "八格赢3", "八格赢2~4"
    static std::string ChanceInWords(const std::vector<int>& needs, const StudentInfoNew* pupil);

    DESCRIBE(RoulettePanel, PellPanel, roulette, RotateTips, ValueNeedText, ChanceText, ResultValueText,
             FavoriteAdditionText, RewardText, ComfirmBtn, rouletteObject, texts, SuccessColor, FailureColor,
             WinningField, LosingField, maxRotationSpeed, minRotationSpeed, spinTime, StartSpinning, Comfirm,
             Cancel)

private:
    static int GetFavoriteInfluence(const StudentInfoNew* pupil);
    void PlaceNumbers();
    Routine Spin();
    float RestWithinAField(float speed) const;
    Routine TurnWheel();
    PellText& LandedNumber() const;
    void ShowOutcome();
    void Close(bool outcome);

    int valueNeed = 0;
    std::shared_ptr<StudentInfoNew> studentInfo;
    PellFramworkEvent<bool> CheckEvent;
    bool result = false;
    // The wheel may not be started: it is still coming in, or has been started already.
    bool isSpinning = true;
};
