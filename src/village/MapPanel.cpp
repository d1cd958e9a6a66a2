/*
 * Runs the choice of a destination on the map, from the first drawing of the icons to the move
 * itself. SetMapPanel has to come first, as it finds the icon of the present place, from which
 * distances are measured. SelectPlaceIcon then stores the chosen icon and its cost, and GoThere
 * uses both, taking the strength before it asks GameSceanManager to move.
 */
#include "village/MapPanel.h"

#include "teacher/Player.h"
#include "ui/PaleUntilChosen.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/PlaceIcon.h"

#include <algorithm>

COMPONENT(MapPanel)

namespace {

constexpr float FadeTime = 0.3f;

} // namespace

void MapPanel::SetMapPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    const Ref<GameScean> place = GameSceanManager::Instance()->CurrentGameScean;
    for (const Ref<PlaceIcon>& icon : PlaceIconList) {
        // Has to come before PlayerIsHere, because it hides CharacterIcon again.
        icon->ResetThis();
        icon->btn->RemoveAndAddOnClickEvent({this, [this, icon] { SelectPlaceIcon(*icon); }});
        if (!place || icon->TargetPlaceName != place->PlaceName) continue;
        icon->PlayerIsHere();
        PlayerCurrentPlace = icon;
    }
    InfomationText->SetText("请选择一个目的地");
    CurrentTransportation->SetText(Transportation());
    Missing->ClearText();
    ActionPointRequireText->SetActive(false);
    GoButton->SetChosen(false);
    Start(MapOption->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150));
}

// Compares addresses, not names: neither the icon already chosen nor the one where the teacher
// stands counts as new.
bool MapPanel::CheckPlaceIcon(const PlaceIcon& placeIcon) const {
    return &placeIcon != CurrentSelectPlaceIcon.Get() && &placeIcon != PlayerCurrentPlace.Get();
}

void MapPanel::SelectPlaceIcon(PlaceIcon& placeIcon) {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CheckPlaceIcon(placeIcon)) return;
    // The old icon loses its mark while CurrentSelectPlaceIcon still points to it.
    if (CurrentSelectPlaceIcon) CurrentSelectPlaceIcon->CancelThis();
    CurrentSelectPlaceIcon = &placeIcon;
    placeIcon.SelectThis();
    ActionPointConsum = CaculateDistanceAndConsum(placeIcon.Object().WorldPosition(),
                                                  PlayerCurrentPlace->Object().WorldPosition());
    InfomationText->SetText("目的地：" + placeIcon.TargetPlaceName);
    // Hands over what is left after the way: with 10 points and a way of 4, the place is asked
    // about 6. The result may be below zero.
    Missing->SetText(placeIcon.WhatIsMissing(Player::Instance()->ActionPoint - ActionPointConsum));
    // Only one of the two texts has words at a time, so a warning empties the line about
    // transport.
    CurrentTransportation->SetText(Missing->GetText().empty() ? Transportation() : "");
    ActionPointRequireText->SetActive(true);
    GoButton->SetChosen(true);
    ActionPointRequireText->GetBelow<PellText>()->SetText("-" + std::to_string(ActionPointConsum));
}

void MapPanel::GoThere() {
    SoundManager::Instance()->PlayComfirmSound();
    if (!CurrentSelectPlaceIcon) return UIManager::Instance()->ShowWarning("请选择一个目的地");
    if (CheckGoThere())
        GameSceanManager::Instance()->MovePlaceOutside(CurrentSelectPlaceIcon->TargetPlaceName);
}

bool MapPanel::CheckGoThere() {
    // The place is looked up first, so that a name without a place costs no strength.
    return GameSceanManager::Instance()->GetPlace(CurrentSelectPlaceIcon->TargetPlaceName) &&
           Player::Instance()->TryConsumAction(ActionPointConsum);
}

void MapPanel::CloseAndDestroy() {
    Start(MapOption->FadeOut(FadeTime));
    // The panel lives on until the fade is over; destroying it at once would cut the fade off.
    UIManager::Instance()->Wait(FadeTime, {this, &MapPanel::Destroythis});
}

int MapPanel::CaculateDistanceAndConsum(Vec2 startPos, Vec2 endPos) {
    // Above 0.6 the buff saves no more, and below 0 it does not make the way dearer.
    const float help = std::clamp(Player::Instance()->buffValue.地图移动消耗, 0.0f, 0.6f);
    // Two points for each scene unit, less the saving, with the fraction dropped: a length of 3.5
    // and a buff of 0.3 give 2 * 3.5 * 0.7 = 4.9, so 4.
    return static_cast<int>(2 * (startPos - endPos).Length() * (1 - help));
}

std::string MapPanel::Transportation() {
    const Ref<Player> player = Player::Instance();
    if (!player->HasBicycle()) return "当前交通工具：步行";
    // The limit of 0.4 lies between the two savings named, 0.3 and 0.6, so neither depends on an
    // exact comparison of floats.
    return player->buffValue.地图移动消耗 < 0.4f ? "当前交通工具：老旧自行车，体力消耗-30%"
                                                 : "当前交通工具：山地自行车，体力消耗-60%";
}
