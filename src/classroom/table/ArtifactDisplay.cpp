#include "classroom/table/ArtifactDisplay.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "engine/Image.h"
#include "ui/text/PellText.h"

COMPONENT(ArtifactDisplay)
COMPONENT(ArtifactSlots)

SpritePointer ArtifactDisplay::PictureOf(const Artifact& policy) {
    const Ref<ResourceManager> pictures = ResourceManager::Instance();
    SpritePointer picture;
    if (pictures->TryGetSpriteResourceByName(policy.ArtifactName + "_Artifacts", picture)) return picture;
    return pictures->GetSpriteResourceByName("因材施教_Artifacts");
}

void ArtifactDisplay::SetArtifact(std::shared_ptr<Artifact> policy) {
    thisArtifact = std::move(policy);
    img->sprite = PictureOf(*thisArtifact);
    ExistTimeText->SetText(std::to_string(thisArtifact->CurrentExistDay));
    CancleThis();
}

bool ArtifactDisplay::showDiscript() {
    Name->SetText(thisArtifact->ArtifactName);
    DiscriptArea->SetTextWithImg(thisArtifact->ArtifactDiscript);
    RestTime->SetText("剩余" + std::to_string(thisArtifact->CurrentExistDay) + "天");
    return true;
}

void ArtifactSlots::EachStep() {
    const Artifacts& mine = CardGameManager::Instance()->myArtifact;
    if (mine == shown) return;
    shown = mine;
    for (std::size_t i = 0; i < displays.size(); ++i) {
        displays[i]->Object().SetActive(i < shown.size());
        if (i < shown.size()) displays[i]->SetArtifact(shown[i]);
    }
}
