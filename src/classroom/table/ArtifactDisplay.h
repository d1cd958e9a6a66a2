#pragma once

#include "cards/Artifact.h"
#include "ui/OpensAtTap.h"

#include <vector>

namespace engine {
class Image;
}
class PellText;

// A teaching policy on screen, with a note that tells what it does and for how long.
class ArtifactDisplay : public OpensAtTap {
public:
    Ref<engine::Image> img;
    // The days left, on the picture and in the note
    Ref<PellText> ExistTimeText;
    Ref<PellText> RestTime;
    Ref<PellText> Name;
    Ref<PellText> DiscriptArea;

    static SpritePointer PictureOf(const Artifact& policy);
    void SetArtifact(std::shared_ptr<Artifact> policy);
    // It has just been bought: from the catalogue it comes to the middle of the panel, where everybody has a
    // look, and then to its place.
    Routine ChangeToMyHand(Vec2 catalogue, SceneObject& panel);

    DESCRIBE(ArtifactDisplay, OpensAtTap, img, ExistTimeText, RestTime, Name, DiscriptArea)

protected:
    bool showDiscript() override;

private:
    std::shared_ptr<Artifact> thisArtifact;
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
