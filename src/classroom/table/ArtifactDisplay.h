#pragma once

#include "cards/Artifact.h"
#include "ui/OpensAtTap.h"

#include <vector>

namespace engine {
class Image;
}
class PellButton;
class PellText;
class UIAnimation;

// Where a policy is seen: among those that the teacher follows, or on offer.
ENUMERATION(ArtifactStat, InHand = 0, InShop = 1)

// A teaching policy on screen, with a note that tells what it does and for how long.
class ArtifactDisplay : public OpensAtTap {
public:
    Ref<engine::Image> img;
    // The days left, on the picture and in the note
    Ref<PellText> ExistTimeText;
    Ref<PellText> RestTime;
    Ref<PellText> Name;
    Ref<PellText> DiscriptArea;
    // In the note of one on offer
    Ref<PellButton> BuyBtn;
    Ref<UIAnimation> animator;

    static SpritePointer PictureOf(const Artifact& policy);
    void SetArtifact(std::shared_ptr<Artifact> policy);
    // It has just been bought: from the catalogue it comes to the middle of the panel, where everybody has a
    // look, and then to its place.
    Routine ChangeToMyHand(Vec2 catalogue, SceneObject& panel);

    // For whoever builds on it: a PolicyOffer, which can be bought from its note.
    void SetArtifactInShop(std::shared_ptr<Artifact> policy, PellFramworkEvent<> buy);

    DESCRIBE(ArtifactDisplay, OpensAtTap, img, ExistTimeText, RestTime, Name, DiscriptArea, BuyBtn, animator)

protected:
    bool showDiscript() override;

private:
    void ShowAs(ArtifactStat newStat);
    int DaysLeft() const;

    std::shared_ptr<Artifact> thisArtifact;
    ArtifactStat stat = ArtifactStat::InHand;
};

// The policies that the teacher follows at present.
class ArtifactSlots : public Component {
public:
    std::vector<Ref<ArtifactDisplay>> displays;

    void EachStep() override;

    DESCRIBE(ArtifactSlots, void, displays)

private:
    Artifacts shown;
};
