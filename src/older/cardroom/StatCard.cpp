/*
 * Shows a child's activity as a card that turns over when the activity changes, and writes
 * discipline or patience on it at each call. The outline lights up for the turn and afterwards
 * follows isTarget.
 */
#include "older/cardroom/StatCard.h"

#include "engine/Image.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(StatCard)

namespace {

Color ColorOf(StatColor color) {
    return color == StatColor::红   ? Color{0.85f, 0.38f, 0.3f, 1}
           : color == StatColor::绿 ? Color{0.45f, 0.62f, 0.36f, 1}
                                    : Color{0.3f, 0.52f, 0.72f, 1};
}

} // namespace

void StatCard::ShowStat(const StudentStatCommander& child, bool goesByDiscipline) {
    CardPatiantText->SetText(goesByDiscipline ? "纪律：" + std::to_string(child.StudentDiscipline)
                                              : "耐心：" + std::to_string(child.cardCoefficent.NowPatience));
    // Remembers the new activity and compares it with the old one in one go, so a repeated call
    // does not turn the card again.
    if (std::exchange(shown, child.CurrentStat) == child.CurrentStat || !shown) return;
    constexpr float Beat = 0.2f;
    CardActive();
    Start(animator->FoldAniAlongXUsingScale(Beat, Beat,
                                            {this,
                                             [this] {
                                                 // Name and colour are read when this runs, so a
                                                 // change that comes during the turn already shows
                                                 // its newest activity.
                                                 StatNameText->SetText(engine::NameOf(shown->StatName));
                                                 CardImage->color = ColorOf(shown->statColor);
                                             }},
                                            {this, [this] { Outline->SetActive(isTarget); }}));
}

void StatCard::CardTagetActive(const Card& card, const StudentStatCommander& child) {
    isTarget = card.TagetColor != StatColor::无 && card.IsFor(child);
    Outline->SetActive(isTarget);
}
