/*
 * Shows teaching policies with their picture and days left, either as followed or as on offer.
 * SetArtifact and SetArtifactInShop store the policy and then go through ShowAs, which sets the
 * state that the day count and the buy button depend on. ArtifactSlots watches the manager's list
 * and refills its displays when that differs from what it showed last.
 */
#include "classroom/table/ArtifactDisplay.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "cards/Preparation.h"
#include "engine/Image.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ArtifactDisplay)
COMPONENT(ArtifactSlots)

namespace {

constexpr float SizeInTheMiddle = 3;

} // namespace

// A policy without a picture of its own gets a common one.
SpritePointer ArtifactDisplay::PictureOf(const Artifact& policy) {
    const Ref<ResourceManager> pictures = ResourceManager::Instance();
    SpritePointer picture;
    if (pictures->TryGetSpriteResourceByName(policy.ArtifactName + "_Artifacts", picture)) return picture;
    return pictures->GetSpriteResourceByName("因材施教_Artifacts");
}

void ArtifactDisplay::SetArtifact(std::shared_ptr<Artifact> policy) {
    thisArtifact = std::move(policy);
    ShowAs(ArtifactStat::InHand);
}

void ArtifactDisplay::SetArtifactInShop(std::shared_ptr<Artifact> policy, PellFramworkEvent<> buy) {
    thisArtifact = std::move(policy);
    ShowAs(ArtifactStat::InShop);
    BuyBtn->RemoveAndAddOnClickEvent(std::move(buy));
}

void ArtifactDisplay::ShowAs(ArtifactStat newStat) {
    stat = newStat;
    img->sprite = PictureOf(*thisArtifact);
    ExistTimeText->SetText(std::to_string(DaysLeft()));
    CancleThis();
}

// On offer it is the full term, once followed what remains of it.
int ArtifactDisplay::DaysLeft() const {
    return stat == ArtifactStat::InShop ? thisArtifact->ExistDay : thisArtifact->CurrentExistDay;
}

Routine ArtifactDisplay::ChangeToMyHand(Vec2 catalogue, SceneObject& panel) {
    ShowAs(ArtifactStat::InHand);
    // Slot, seat and canvas position must be read now: the change of parent and the flight
    // overwrite them.
    const Ref<SceneObject> slot = Object().Parent();
    const Glide::Seat home = way->Goal();
    const Vec2 homeOnCanvas = Object().CanvasPosition();
    // From canvas to panel: with the panel at (100, 0), the origin of the canvas becomes (-100,
    // 0).
    const auto placeOf = [&panel](Vec2 onCanvas) { return onCanvas - panel.CanvasPosition(); };
    Object().SetParent(panel);
    way->Jump({.place = placeOf(catalogue)});
    way->To({.place = placeOf({}), .size = SizeInTheMiddle});
    co_await Seconds(0.3f);
    SoundManager::Instance()->PlaySound("卡牌融合", 0.8f);
    animator->Start(animator->JellyEffect(0.3f, 0.4f));
    animator->Start(animator->Shake(0.3f, 10, 10));
    co_await Seconds(0.7f);
    way->To({.place = placeOf(homeOnCanvas)});
    co_await Seconds(0.3f);
    Object().SetParent(*slot);
    // The seat was taken inside the slot, so it fits again once the slot is the parent.
    way->Jump(home);
}

bool ArtifactDisplay::showDiscript() {
    Name->SetText(thisArtifact->ArtifactName);
    DiscriptArea->SetTextWithImg(thisArtifact->ArtifactDiscript);
    const int days = DaysLeft();
    RestTime->SetText("剩余" + std::to_string(days) + "天" + Preparation::NightsWithin(*thisArtifact, days));
    if (BuyBtn) BuyBtn->Object().SetActive(stat == ArtifactStat::InShop);
    return true;
}

void ArtifactSlots::EachStep() {
    const Artifacts& mine = CardGameManager::Instance()->myArtifact;
    if (mine == shown) return;
    shown = mine;
    // Displays without a policy are hidden; policies beyond the last display are not shown.
    for (std::size_t i = 0; i < displays.size(); ++i) {
        displays[i]->Object().SetActive(i < shown.size());
        if (i < shown.size()) displays[i]->SetArtifact(shown[i]);
    }
}
