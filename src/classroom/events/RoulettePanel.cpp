/*
 * Runs a wheel that is spun once and reports whether the number it lands on, plus the pupil's
 * bonus, is greater than the number needed. OnEnter takes over need, pupil and handler before it
 * writes the texts and lays out the numbers. StartSpinning starts Spin, which turns the wheel,
 * reads the highest field and stores the result that Comfirm reports through Close. WinningFields
 * and ChanceInWords are static, so an answer's button can show the same odds without a panel.
 */
#include "classroom/events/RoulettePanel.h"

#include "base/RandomTool.h"
#include "engine/Image.h"
#include "pupils/StudentInfoNew.h"
#include "ui/AnimationTools.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"

#include <algorithm>
#include <cmath>
#include <numeric>

COMPONENT(RoulettePanel)

namespace {

// From 0 to 7
constexpr int Fields = 8;

} // namespace

void RoulettePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    if (const auto* check = dynamic_cast<const RoulettePanelContext*>(context.get())) {
        valueNeed = check->ValueNeed;
        studentInfo = check->studentInfo;
        CheckEvent = check->CheckEvent;
    }
    ValueNeedText->SetText("转盘大于" + std::to_string(valueNeed) + "点即成功");
    const int bonus = getFavoriteInfluence();
    ChanceText->SetText("转盘" + ChanceInWords({valueNeed}, studentInfo.get()) + "格" +
                        (bonus > 0 ? "，算上好感度加成+" + std::to_string(bonus) : ""));
    RotateTips->Object().SetActive(true);
    RotateTips->uiAnimator->BegginContinuousAni(UpdateAnimationType::文字跳动);
    FavoriteAdditionText->ClearText();
    ResultValueText->ClearText();
    RewardText->GenerateText(0);
    PlaceNumbers();
    ComfirmBtn->Object().SetActive(false);
    texts->Object().SetActive(false);
    // StartSpinning does nothing until the wheel and then the texts have come in.
    rouletteObject->MoveIn(MoveInDerection::从下,
                           {this, [this] { texts->FadeIn({this, [this] { isSpinning = false; }}); }});
}

void RoulettePanel::PlaceNumbers() {
    for (PellText* number : roulette->GetAllBelow<PellText>()) NumTexts.emplace_back(number);
    std::vector<int> values(NumTexts.size());
    std::iota(values.begin(), values.end(), 0);
    values = RandomTool::RandomSortList(values);
    for (std::size_t i = 0; i < values.size(); ++i) {
        NumTexts[i]->SetText(std::to_string(values[i]));
        // Has to be the same test as the one in Spin, or a field's colour would promise another
        // outcome.
        const bool wins = values[i] + getFavoriteInfluence() > valueNeed;
        NumTexts[i]->Object().Parent()->Get<engine::Image>()->color = wins ? WinningField : LosingField;
    }
}

void RoulettePanel::StartSpinning() {
    if (isSpinning) return;
    // Isn't reset after the spin, so further clicks have no effect.
    isSpinning = true;
    Start(Spin());
}

// The speed nearest to this one that doesn't leave the pointer between two fields.
float RoulettePanel::RestWithinAField(float speed) const {
    // Matches the slowing steps in TurnWheel: over N steps the factors 1, 1-1/N and so on down to
    // 1/N add up to (N+1)/2. A change there has to be made here too.
    const float turnAtSpeedOne = (static_cast<float>(engine::StepsOf(spinTime)) + 1) / 2 * engine::StepTime;
    const float field = 360 / static_cast<float>(NumTexts.size());
    const float rest = roulette->LocalAngles().z + speed * turnAtSpeedOne;
    // The signed distance from the middle of the nearest field. Eight fields are 45 degrees each
    // and allow 13.5 to either side; at 20 the speed is lowered just enough to turn 6.5 degrees
    // less.
    const float beside = std::remainder(rest, field);
    const float most = field * 0.3f;
    return speed + (std::clamp(beside, -most, most) - beside) / turnAtSpeedOne;
}

Routine RoulettePanel::TurnWheel() {
    const float speed =
        RestWithinAField(GetWorld().Get<engine::Random>().Range(minRotationSpeed, maxRotationSpeed));
    float angle = roulette->LocalAngles().z;
    for (Progress turn(spinTime); turn.Next(); co_await NextStep()) {
        angle += speed * (1 - turn.Before()) * engine::StepTime;
        roulette->SetLocalAngle(angle);
    }
}

PellText& RoulettePanel::LandedNumber() const {
    return **std::ranges::max_element(
        NumTexts, {}, [](const Ref<PellText>& number) { return number->Object().WorldPosition().y; });
}

Routine RoulettePanel::Spin() {
    RotateTips->uiAnimator->FadeOutAndSetFalse();
    co_await TurnWheel();

    const PellText& landed = LandedNumber();
    Start(landed.uiAnimator->JellyEffect(0.3f, 0.4f));
    int total = std::stoi(landed.GetText());
    ResultValueText->SetText(std::to_string(total));
    co_await ResultValueText->uiAnimator->ScaleToNormal(1.5f, 0.3f, 0.3f);

    const int bonus = getFavoriteInfluence();
    co_await FavoriteAdditionText->TapTextCoroutine("好感度加成+" + std::to_string(bonus), false);
    // Where the pointer shows another number, one sees why.
    const std::string sum = bonus > 0 ? std::to_string(total) + "+" + std::to_string(bonus) + "=" : "";
    total += bonus;
    ResultValueText->SetText(sum + std::to_string(total));
    co_await ResultValueText->uiAnimator->JellyEffect(0.3f, 0.4f);

    // A 3 on the wheel and a bonus of 2 make 5, which beats a need of 4; an equal sum loses. Set
    // before the button appears, since Comfirm passes it on.
    result = total > valueNeed;
    ShowOutcome();
    co_await Seconds(0.3f);
    ComfirmBtn->Object().SetActive(true);
    ComfirmBtn->uiAnimator->FadeIn();
}

void RoulettePanel::ShowOutcome() {
    RewardText->color = result ? SuccessColor : FailureColor;
    if (result) {
        RewardText->TextJerryIn("成功!");
    } else {
        RewardText->TextOneByOneFadeIn("失败!", 0.3f, 0.5f);
    }
}

int RoulettePanel::GetFavoriteInfluence(const StudentInfoNew* pupil) {
    // Counts whole steps of 25: a favour of 74 adds 2, and 100 adds 4.
    return pupil ? static_cast<int>(pupil->Favorite) / 25 : 0;
}

std::pair<int, int> RoulettePanel::WinningFields(const std::vector<int>& needs, const StudentInfoNew* pupil) {
    const auto winning = [pupil](int need) {
        // With a need of 4 and a bonus of 1 the numbers 4 to 7 win, and 7-4+1 gives these four.
        // The clamp keeps a large need or bonus within the wheel's eight fields.
        return std::clamp(Fields - 1 - need + GetFavoriteInfluence(pupil), 0, Fields);
    };
    // The highest need leaves the fewest winning fields, so it gives the lower bound. The needs
    // must not be empty.
    const auto [easiest, hardest] = std::ranges::minmax(needs);
    return {winning(hardest), winning(easiest)};
}

std::string RoulettePanel::ChanceInWords(const std::vector<int>& needs, const StudentInfoNew* pupil) {
    const auto [least, most] = WinningFields(needs, pupil);
    const std::string few = std::to_string(least), many = std::to_string(most);
    return "八格赢" + (few == many ? few : few + "~" + many);
}

void RoulettePanel::Comfirm() {
    Close(result);
}

void RoulettePanel::Cancel() {
    Close(false);
}

void RoulettePanel::Close(bool outcome) {
    ComfirmBtn->interactable = false;
    // The handler is taken out before it is called, so a second Close during the fading has none
    // left to tell.
    const PellFramworkEvent<bool> tell = std::exchange(CheckEvent, {});
    tell(outcome);
    uiAnimator->FadeOutAndDestroy();
}
