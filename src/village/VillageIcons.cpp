// What the icons of the village do.

#include "base/Expand.h"
#include "base/expand/Values.h"
#include "calendar/Today.h"
#include "cards/RewardPanelContext.h"
#include "goods/InventoryManager.h"
#include "pupils/events/Sayings.h"
#include "speech/CernterOption.h"
#include "speech/DialogeManeger.h"
#include "teacher/FameForVisits.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishingPanel.h"
#include "village/Obstacles.h"
#include "village/people/CharacterManager.h"
#include "village/people/Occasion.h"
#include "village/TalkingIcon.h"
#include "village/WorldActivities.h"

namespace {

// True from the second time on.
bool IsKnown(const std::string& place) {
    // The asking itself leaves the mark: the first call adds the place to HasTalkList and answers
    // false, so asking twice in one flow would make a first visit look like a known one.
    return !Expand::AddNew(Today::Instance()->HasTalkList, place);
}

// Bait decides first, then whether the lake is known. A first visit gets a spoken line with the
// choices, later ones get the choices alone.
void OfferFishing() {
    const std::string gain = "鱼，钓鱼经验";
    // Tested before IsKnown, so that coming without bait does not use up the introduction to the
    // lake.
    if (InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::鱼饵).empty())
        return SayMyself("身上没有鱼饵，鱼可不会白来。；鱼饵杂货店有卖，路边的湿泥里也挖得到蚯蚓。");
    std::vector<CenterOptionInform> choices{
        {"钓鱼", FishingManager::CastCost, 0, [] { UIPanelManager::Instantce->BeggingToFishing(); }, gain},
        {"算了"}};
    DialogeManeger& speech = *DialogeManeger::Instance();
    if (!IsKnown("去钓鱼"))
        return speech.ShowDialogueAndCenterOption(WordType::Myword, "这片湖水可是个钓鱼的好地方。", "我",
                                                  choices);
    // The choices are put up here without a line of speech, so whatever is being said must have
    // ended first.
    if (!speech.IsFree()) return;
    const std::string& bait = FishingManager::Instance()->LastBait;
    if (InventoryManager::Instance()->ContainInventory(bait)) {
        // Renamed while index 0 is still the general entry; after the insertion index 0 is the
        // shortcut. The list then reads: same bait, other bait, never mind.
        choices[0].content = "换个鱼饵";
        // The action keeps its own copy of the bait's name, because bait only refers to LastBait
        // and the choice is made later.
        choices.insert(choices.begin(),
                       {"钓鱼，还用" + bait, FishingManager::CastCost, 0,
                        [bait] { FishingPanel::FishWith(InventoryManager::Instance()->GetInventory(bait)); },
                        gain});
    }
    speech.cernterOption->SetCeterOption(choices);
}

// The first test that fails gives the answer: a teacher who has already made a visit today hears
// that, even when fame is lacking too.
void ArrangeHomeVisit() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    if (!Today::Instance()->CheckGlobalTime(GlobalString::家访过了, 1)) {
        SayMyself("今天已经家访过了，去干点其他事情吧。");
    } else if (Player::Instance()->Fame <= FameForVisits) {
        // Fame has to exceed the limit, so a teacher who stands exactly at FameForVisits is still
        // refused, as the ">" in the text says.
        SayMyself("感觉现在名声那么低，去家访怪不好意思的，等父老乡亲对我更熟一些再去吧。；（需要名声>" +
                  std::to_string(FameForVisits) + "，现在是" + std::to_string(Player::Instance()->Fame) +
                  "。帮乡亲看店、办事，名声都会涨）");
    } else if (calendar.CheckIsVacationDay() || calendar.GetCurrentDayTimeProcess() == TimeProcess::考试日) {
        UIPanelManager::Instantce->ArrangeHomeVisit();
    } else {
        // The graduating class gets words of its own, because telling it to wait for the holidays
        // would promise something that does not come.
        SayMyself(Occasion::IsToday("毕业班") ? "毕业班考完就散了，没有假期。家访，等下一届吧。"
                                              : "现在是工作日啊，还是等假期再安排家访吧。");
    }
}

// Adds the option for the next step of a friendship when one is due. A fulfilled need is shown in
// colour as OptionNeed; an unfulfilled one becomes the Obstacle, together with the present fame.
void OfferCloserFriendship(const Character& villager, std::vector<WorldSingleOption>& options) {
    if (!villager.IsRelationshipUpdate()) return;
    const int fame = villager.CharacterFetters->GetNextFetterFameNeed();
    const int now = Player::Instance()->Fame;
    const std::string need = "需要名声大于" + std::to_string(fame);
    WorldSingleOption closer{.OptionTitle = "增进感情", .OptionDecritp = "增进感情"};
    if (now >= fame) {
        closer.OptionNeed = "<color=darkLeaf>" + need + "</color>";
    } else {
        closer.Obstacle = need + "（现在" + std::to_string(now) + "）";
    }
    // It takes the first row. CheckVillager in WorldActivities.cpp keeps a row free for it by
    // refusing a favourite villager whose activity already fills the box.
    options.insert(options.begin(), std::move(closer));
}

// Takes today's activity for the icon, shapes it for this one talk and hands it to the speech.
// While another speech is working, or when the table has nothing fitting, the tap does nothing.
void Talk(const TalkingIcon& icon) {
    DialogeManeger& speech = *DialogeManeger::Instance();
    if (speech.isWorking) return;
    // GetActivity hands out a copy, so the changes below last for this talk only and leave the
    // table as it was loaded.
    std::optional<ActivityDetail> detail = WorldActivities::Instance()->GetActivity(
        icon.talkingIconType, icon.Name, icon.GetCurrentStatActivityName());
    if (!detail) return;
    // Without a greeting the whole list shrinks to the one entry that Sayings picks. The words for
    // today's occasions are already in the list by then and can be picked too.
    if (!speech.WillGreet(*detail, icon.Name))
        detail->DialogueContentList = {Sayings::Say(detail->DialogueContentList)};
    // This has to run before the friendship option is added, since that one brings its own
    // Obstacle and the loop would overwrite it.
    for (WorldSingleOption& way : detail->worldOptionList) way.Obstacle = ObstacleTo(way.OptionDecritp);
    if (icon.talkingIconType == TalkingIconType::Character) {
        // Dereferenced without a test: GetActivity found a row of the kind Character, and
        // CheckVillager lets such a row into the list only if the villager exists.
        const auto villager = CharacterManager::Instance()->GetCharacter(icon.Name);
        CharacterManager::Instance()->CurrentChattingCha = villager;
        OfferCloserFriendship(*villager, detail->worldOptionList);
    }
    speech.DoWorldActivityDialogue(*detail, icon.Name, icon.talkingIconType);
}

// Two reasons not to open the panel are kept apart: notes came today but none is open any more, or
// no note came at all.
void ReadNotes() {
    const CharacterManager& people = *CharacterManager::Instance();
    if (people.OpenNotes().empty() && !people.TodayNoteList.empty())
        return SayMyself(Sayings::SayFor("公告板·办完了"));
    if (people.TodayNoteList.empty()) return SayMyself(Sayings::SayFor("公告板·没有纸条"));
    SoundManager::Instance()->PlaySound("拆信封", 0.3f);
    UIPanelManager::Instantce->ShowNotePanel();
}

// Tells which kinds get the confirming click before they act. A kind that is not named here
// clicks, so a new one that brings its own sound, as the notes do with the envelope, has to be
// added to the silent ones.
bool AnswersWithClick(TalkingIconType type) {
    switch (type) {
    case TalkingIconType::Event:
    case TalkingIconType::OpenLetterPanel:
    case TalkingIconType::OpenNotePanel:
    case TalkingIconType::OpenGraduateStudentPanel:
    case TalkingIconType::ArrangeHomeVisit:
    case TalkingIconType::OpenOrderItemPanel:
    case TalkingIconType::OpenIllustrationPanel:
        return false;
    default:
        return true;
    }
}

} // namespace

// Sends a tap on an icon to what its kind stands for. The click comes before the action, so it is
// heard even when the action then refuses, as with repairs during lessons.
void DoTalkingIconActivity(const TalkingIcon& icon) {
    UIPanelManager& director = *UIPanelManager::Instantce;
    if (AnswersWithClick(icon.talkingIconType)) SoundManager::Instance()->PlayComfirmSound();
    switch (icon.talkingIconType) {
    case TalkingIconType::GoPlace:
    case TalkingIconType::GoToMedicalRoom:
        GameSceanManager::Instance()->MovePlace(icon.TargetPlaceName);
        break;
    case TalkingIconType::Item:
    case TalkingIconType::Character:
    case TalkingIconType::Npc:
    case TalkingIconType::EventTrigger:
        Talk(icon);
        break;
    case TalkingIconType::GoToFarm:
        director.GoToFarm();
        break;
    case TalkingIconType::Fishing:
        OfferFishing();
        break;
    case TalkingIconType::ArrangeHomeVisit:
        ArrangeHomeVisit();
        break;
    case TalkingIconType::OpenLetterPanel:
        director.ShowTodayLetter();
        break;
    case TalkingIconType::Repair:
        // Asked before the panel is opened, because ShowRepairPanel begins by destroying all the
        // others.
        if (!director.BottemLeft->IsActive()) return SayMyself("现在先去上课，工作结束后再回来搞这些。");
        director.ShowRepairPanel();
        break;
    case TalkingIconType::OpenNotePanel:
        ReadNotes();
        break;
    case TalkingIconType::OpenStudentInfoPanel:
        director.OpenStudentInfoPanel();
        break;
    case TalkingIconType::OpenGraduateStudentPanel:
        director.ShowAllGraduateStudent();
        break;
    case TalkingIconType::OpenOrderItemPanel:
        UIManager::Instance()->ShowPanel(
            "RewardPanel", std::make_shared<RewardPanelContext>(RewardPanelType::ShowTeachItemReward, 1),
            true);
        break;
    case TalkingIconType::OpenIllustrationPanel:
        UIManager::Instance()->ShowPanel("IIlustrationPanel", std::make_shared<BaseContext>(), true);
        break;
    default:
        // An event only looks like an icon. The other kinds come into the village with their screens.
        break;
    }
}
