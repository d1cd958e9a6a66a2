#pragma once

#include "cards/Preparation.h"
#include "ui/PellPanel.h"

#include <vector>

namespace engine {
class Image;
}
class AllCardDisplayBox;
class ArtifactDisplay;
class ArtifactSlots;
class CardTypePanel;
class CommanderZone;
class PellText;
class PriceTag;
class ToolOffer;

ENUMERATION(BeikePanelShowType, Beike = 0, CardType = 1, AllCard = 2)

struct BeikePanelContext : BaseContext {
    explicit BeikePanelContext(BeikePanelShowType type) : beikePanelShowType(type) {}

    BeikePanelShowType beikePanelShowType;
};

// The teacher's desk in the evening, where inspiration becomes tomorrow's lesson. It shows the rules as they
// are at any moment; what one buys is saved at once.
class Beike_Panel : public PellPanel {
public:
    // The desk, and the two books on it
    Ref<UIAnimation> BG;
    // What belongs to the desk alone: in a lesson the book of hands is opened over the class.
    Ref<SceneObject> evening;
    Ref<UIAnimation> BeikeDisplayBox;
    Ref<CardTypePanel> cardTypePanel;
    Ref<AllCardDisplayBox> allCardDisplayBox;

    Ref<CommanderZone> MyCommanderZone;
    Ref<PellText> InspoNumText;
    Ref<PellText> InspoRelicNumText;
    Ref<PellText> EverydayInspo;
    Ref<PellText> MyInspoEffectText;
    Ref<PellText> MaxLixiText;
    Ref<PellText> MyCardNumText;
    Ref<PellText> teachingPolicyRemainDayText;

    // Today's catalogue
    Ref<ToolOffer> ItemGenerationPos;
    Ref<SceneObject> ArtifactGenerationPos;
    Ref<engine::Image> artifactPicture;
    Ref<PellText> artifactContinueTimeText;
    Ref<PellText> artifactWords;
    Ref<ArtifactSlots> MyTeachingPolicySlots;
    Ref<PriceTag> ManagerCostText;
    Ref<PriceTag> ArtifactCostText;
    Ref<PriceTag> ChangeManagerCostText;
    Ref<PriceTag> CurrentDaychangesformCostText;
    Ref<PriceTag> crystalWorth;
    Ref<engine::Image> CrystalImg;

    // What can be done today, and for how much, in the order of BeikeAction
    std::vector<Ref<SceneObject>> areas;
    std::vector<Ref<PriceTag>> costs;

    // Offers inspiration for a short video, and how much.
    Ref<SceneObject> GainInspoAds;
    Ref<PellText> GainInspoAdsText;

    void OnEnter(ContextPtr context) override;
    void EachStep() override;

    void Hire() { Order(BeikeAction::Hire); }
    void Send() { Order(BeikeAction::Send); }
    void Train() { Order(BeikeAction::Train); }
    void Fusion() { Order(BeikeAction::Fusion); }
    void Copy() { Order(BeikeAction::Copy); }
    void RandomGainTeachItem() { Order(BeikeAction::RandomGainTeachItem); }
    void UpgradeCardType() { Order(BeikeAction::UpgradeCardType); }
    void BuyItem();
    void BuyArtifact();
    void ConvertToCrystal();
    void MeltCrystal();
    void RefleshTeachingItem();

    void ShowGainInspoAds();
    // Rises from what there is: "-5", or "+2" for what was gained.
    void SpendMoneyEffect(int spent);

    void ShowBeike();
    void ShowCardTypes(bool hasReturnBtn);
    void ShowAllCard();
    void CloseThis();

    DESCRIBE(Beike_Panel, PellPanel, BG, evening, BeikeDisplayBox, cardTypePanel, allCardDisplayBox,
             MyCommanderZone, InspoNumText, InspoRelicNumText, EverydayInspo, MyInspoEffectText, MaxLixiText,
             MyCardNumText, teachingPolicyRemainDayText, ItemGenerationPos, ArtifactGenerationPos,
             artifactPicture, artifactContinueTimeText, artifactWords, MyTeachingPolicySlots, ManagerCostText,
             ArtifactCostText, ChangeManagerCostText, CurrentDaychangesformCostText, crystalWorth, CrystalImg,
             areas, costs, GainInspoAds, GainInspoAdsText, ShowGainInspoAds, Hire, Send, Train, Fusion, Copy,
             RandomGainTeachItem, UpgradeCardType, BuyItem, BuyArtifact, ConvertToCrystal, MeltCrystal,
             RefleshTeachingItem, ShowBeike, ShowCardTypes, ShowAllCard, CloseThis)

private:
    void Order(BeikeAction action);
    void ShowReward(const PromisedReward& reward);
    // What lies in the catalogue
    void ShowPanel();
    void DisplayCommander();
    void SetArtifactInShop();
    // Where the next policy will lie, if there is room for it
    ArtifactDisplay* GetCurrentArtifactPos() const;
    // What the teacher has, and what a night brings
    void UpdateDisplay();
    void SpendCrystal(int spent);
    void OfferAds();
    void GainInspoByAds();
    void Save();

    int GainInspoByAdsValue = 0;
};
