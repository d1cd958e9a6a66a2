/*
 * Goes about the village for a player: visits people, brings what they ask for, works for pay and
 * spends the savings. It mostly calls the game's own managers instead of tapping, and so has to
 * take the price of a deed itself before doing it. Each step asks first whether strength and money
 * suffice, with something left over, and gives up otherwise. After every deed Listen must clear
 * away talks and curtains before the next one can begin. The two functions at the end bring about
 * one errand or one meeting so that it can be looked at.
 */
#include "support/Neighbour.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "day/BlackCover.h"
#include "day/ClassEventManager.h"
#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "speech/RewardAndEventBox.h"
#include "speech/WorldOptionsBox.h"
#include "support/Cupboard.h"
#include "support/Viewer.h"
#include "support/Villager.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "ui/UIPanelManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/meetings/StudentMeetings.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"
#include "village/people/ShopCounter.h"
#include "village/repairs/RepairSchoolPanel.h"
#include "village/repairs/RepairWorks.h"
#include "village/TalkingIcon.h"
#include "village/WorldActivities.h"

#include <algorithm>
#include <ranges>

namespace support {

namespace {

// From one place of the village to the next, on foot.
constexpr int Way = 8;
// For whoever is met on the way home
constexpr int StrengthToKeep = 5;
// Must be there on arrival, with the strength to keep: 35 in all. What the work really takes is
// told by its option.
constexpr int StrengthOfWork = 30;
// Stays in the purse when something is bought for others.
constexpr int MoneyToKeep = 100;
// For what the class eats this week
constexpr int Housekeeping = 250;
// Rounds of Listen, each with a wait of 0.2, before a talk is held to be endless.
constexpr int MostPages = 200;
// Bought only when the housekeeping is left as well, so from 650 on.
constexpr int BicyclePrice = 400;

Player& Me() {
    return *Player::Instance();
}

// Buys what somebody asks for, when the market has it and it can be paid: "蚯蚓：3".
bool Bring(const std::string& need) {
    // Without a number behind the name there is nothing to buy, and the errand counts as provided
    // for.
    const std::vector<std::string> parts = Expand::SplitStrInfo(need);
    const auto amount = parts.size() > 1 ? engine::ReadInteger(parts[1]) : std::nullopt;
    if (!amount) return true;
    const InventoryManager& goods = *InventoryManager::Instance();
    // Only what is lacking is bought: asked for 3 and owning 1, it buys 2.
    const int missing = *amount - Owned(parts[0]);
    if (missing <= 0) return true;
    const auto sells = [&](const auto& shop) { return std::ranges::find(shop, parts[0]) != shop.end(); };
    // False means that the errand cannot be done today, as none of the three shops sells it.
    if (!sells(goods.MeatStore) && !sells(goods.VegetableStore) && !sells(goods.杂货店)) return false;
    // For 2 pieces at a price of 5 the purse must hold 110.
    if (Me().Money < MoneyToKeep + missing * goods.GetGood(parts[0])->Price) return false;
    Villager::Buy(parts[0], missing);
    return true;
}

// Whoever asks for something talks about that.
std::string TalkWith(const Character& villager) {
    // Finds the talk by the deed of the errand among the options of this villager's talks. Without
    // an errand it is a plain chat. An errand that no talk offers is an error in the game's data,
    // and fails loudly.
    const auto& state = villager.CurrentCharacterStat;
    const Errand* errand = state ? Errands::Named(state->Value()) : nullptr;
    if (!errand) return "聊天";
    for (const WorldActivity& person : WorldActivities::Instance()->WorldActivityList) {
        if (person.WorldActivityName != villager.characterName) continue;
        for (const ActivityDetail& talk : person.activityDetails) {
            if (std::ranges::find(talk.worldOptionList, errand->deed, &WorldSingleOption::OptionDecritp) !=
                talk.worldOptionList.end())
                return talk.ActivityName;
        }
    }
    throw PlayFailure("nobody talks about " + errand->name);
}

} // namespace

// Goes on until no talk, curtain, repair work or shop counter is in the way. Each round turns a
// page, declines what is offered, closes a reward and lets some time pass.
void Neighbour::Listen() {
    const auto isBusy = [] {
        const UIPanelManager& director = *UIPanelManager::Instantce;
        return !DialogeManeger::Instance()->IsFree() || director.BlackCover->Object().IsActive() ||
               director.Object().GetBelow<RepairWorks>() || director.Object().GetBelow<ShopCounter>();
    };
    for (int pages = 0; isBusy(); ++pages) {
        if (pages > MostPages) throw PlayFailure("somebody goes on and on; one reads:\n" + play.Texts());
        play.Press({960, 6});
        Decline();
        DialogeManeger::Instance()->rewardAndEventBox->Continue();
        play.Wait(0.2f);
    }
}

// Presses the last option that is active, in each of the two boxes that is open. Rows that are not
// active are passed over.
void Neighbour::Decline() {
    const auto pressLast = [&](const auto& rows) {
        for (const auto& row : rows | std::views::reverse)
            if (row->Object().IsActive()) return play.Press(ToTopLeft(row->Object().RectOnCanvas().Center()));
    };
    const DialogeManeger& talk = *DialogeManeger::Instance();
    if (talk.WorldOptionBox->Object().IsActive()) pressLast(talk.WorldOptionBox->worldOptionDisplaysList);
    if (talk.cernterOption->Object().IsActive()) pressLast(talk.cernterOption->CenterOptionList);
}

// Checks the strength for the way and for what is to be done there before anything is spent, so a
// refusal costs nothing. Whoever is there already pays no way.
bool Neighbour::WalkTo(const std::string& place, int strengthThere) {
    const Ref<GameScean> here = GameSceanManager::Instance()->CurrentGameScean;
    if (here && here->PlaceName == place) return Me().ActionPoint >= strengthThere;
    // Help shortens the way by 60 percent at most: 0.25 makes it 6 instead of 8, and the most
    // makes it 3.2, cut to 3.
    const float help = std::clamp(Me().buffValue.地图移动消耗, 0.0f, 0.6f);
    const int way = static_cast<int>(Way * (1 - help));
    if (Me().ActionPoint < way + strengthThere) return false;
    Me().ConsumAction(way);
    GameSceanManager::Instance()->MovePlaceOutside(place);
    Listen();
    return true;
}

// Costs no strength, so it works even when none is left.
void Neighbour::GoHome() {
    GameSceanManager::Instance()->MovePlaceOutside("办公室");
    Listen();
}

bool Neighbour::Asks(const Character& villager) {
    return villager.CurrentCharacterStat && villager.CurrentCharacterStat->Key() == "Delegate";
}

// Gives whether the visit took place. The goods are bought before the walk, so that a missing one
// costs no strength. If the strength is lacking after that, they stay in the cupboard, where Bring
// counts them next time.
bool Neighbour::See(const Character& villager) {
    const auto talk = WorldActivities::Instance()->GetActivity(TalkingIconType::Character,
                                                               villager.characterName, TalkWith(villager));
    if (!talk || talk->worldOptionList.empty()) return false;
    const WorldSingleOption& deed = talk->worldOptionList.front();
    for (const CharacterDelegate& request : CharacterManager::Instance()->TodayDelegate)
        if (request.CharacterName == villager.characterName && !Bring(request.Need)) return false;
    // Walks first and pays then, since the deed is paid only where it is done. The few points on
    // top are kept for the way home.
    if (!WalkTo(villager.CurrentCharacterStat->PlaceName, deed.ActionPointConsum + StrengthToKeep) ||
        !Me().TryConsumActionAndMoney(deed.ActionPointConsum, deed.MoneyConsum))
        return false;
    WorldActivities::DoActivity(deed.OptionDecritp);
    Listen();
    // The visit may have filled the measure of this friendship. The villager has to be set as the
    // one who is talked to before the bond is deepened.
    if (villager.IsRelationshipUpdate() && villager.CharacterFetters->IsFettersUpgrade()) {
        CharacterManager::Instance()->CurrentChattingCha =
            CharacterManager::Instance()->GetCharacter(villager.characterName);
        WorldActivities::DoActivity("增进感情");
        Listen();
    }
    return true;
}

void Neighbour::SeePeople(int most) {
    std::vector<std::shared_ptr<Character>> people;
    // Takes the favourites and those who ask for something; whoever has no state today cannot be
    // met.
    std::ranges::copy_if(
        CharacterManager::Instance()->CharacterList, std::back_inserter(people),
        [](const auto& each) { return each->CurrentCharacterStat && (each->IsFavorite || Asks(*each)); });
    // Then the one whose friendship is furthest, so that somebody becomes a friend at all.
    std::ranges::sort(people, std::greater(),
                      [](const auto& each) { return std::pair(Asks(*each), each->Relationship % 100); });
    for (const auto& villager : people) {
        // Only a visit that took place uses up one of them; a failed one leaves room for the next
        // villager.
        if (most > 0 && See(*villager)) --most;
    }
}

// Sees everybody who asks, with no limit but strength, money and goods.
void Neighbour::AnswerNotes() {
    for (const auto& villager : CharacterManager::Instance()->CharacterList)
        if (Asks(*villager)) See(*villager);
}

// One job a day at most. On even days unloading is tried first, and the market is the way out when
// that fails; on odd days there is only the market.
void Neighbour::WorkForPay() {
    const bool carries = Today::Instance()->Timer.AbsoluteDay % 2 == 0;
    if (carries && WorkAt("印刷厂", "工人", "帮忙卸货")) return;
    WorkAt("集市", "杂货店老板", "吴老八帮忙");
}

// Finds the person among the icons of the place and the deed among the options of the talk. False
// when the strength is lacking, or the person or the deed is not there.
bool Neighbour::WorkAt(const std::string& place, const std::string& who, const std::string& deed) {
    if (!WalkTo(place, StrengthOfWork + StrengthToKeep)) return false;
    for (const TalkingIcon* icon :
         GameSceanManager::Instance()->CurrentGameScean->Object().GetAllBelow<TalkingIcon>()) {
        if (icon->Name != who) continue;
        const auto talk = WorldActivities::Instance()->GetActivity(icon->talkingIconType, who,
                                                                   icon->GetCurrentStatActivityName());
        if (!talk) return false;
        for (const WorldSingleOption& option : talk->worldOptionList) {
            // The name is compared first, so strength is taken only for the deed that was asked
            // for.
            if (option.OptionDecritp != deed || !Me().TryConsumActionAndMoney(option.ActionPointConsum, 0))
                continue;
            WorldActivities::DoActivity(deed);
            Listen();
            return true;
        }
    }
    return false;
}

void Neighbour::FollowIdea() {
    // A copy, so that the loop holds even if a walk changes the missions.
    const auto ideas = ClassEventManager::Instance()->CurrentMissions;
    for (const auto& idea : ideas) {
        if (idea->missionCatogery != MissionCatogery::到达) continue;
        std::vector<std::string> places{idea->Condition};
        if (idea->missonConditionType == MissonConditionType::Non_repetiveTarget)
            places = {"操场", "集市", "山脚", "山涧", "田野"};
        // Never makes the list longer, which would add places without a name. With 3 needed, the
        // first three of the five are visited; a single place stays single.
        places.resize(std::min(places.size(), static_cast<std::size_t>(idea->countNeed)));
        for (const std::string& place : places) {
            // When the strength is gone for one place, the remaining ideas are given up too.
            if (!WalkTo(place, StrengthToKeep)) return;
        }
    }
}

// The bicycle comes before the repairs, which get only what is left beyond the housekeeping.
void Neighbour::SpendSavings() {
    if (!Me().HasBicycle() && Me().Money >= BicyclePrice + Housekeeping) {
        Me().TryConsumMoney(BicyclePrice);
        WorldActivities::DoActivity("购买二手车");
        Listen();
    }
    // A finished part gets the highest price there is, so the cheapest one is finished only when
    // all are.
    const auto price = [](const RepairInfo& part) { return part.IsFinished() ? INT_MAX : part.Price(); };
    const RepairInfo part = std::ranges::min(SchoolRepairs::Instance()->repairInfoList, {}, price);
    if (part.IsFinished() || Me().Money < part.Price() + Housekeeping) return;
    UIPanelManager::Instantce->ShowRepairPanel();
    // The panel needs a moment to appear before its rows can be looked for.
    play.Wait(1);
    for (const auto& row : play.GetWorld().Find<RepairSchoolPanel>()->repairDisplayList)
        if (row->CurrentRepairType == part.repairType) return row->RepairThis(), Listen();
}

// Puts the villager into the state in which he asks, and provides what is asked for, so that the
// errand can be done at once. An unknown errand, or one without a state, fails.
void ShowErrand(GamePlayer& play, const std::string& name) {
    CharacterManager& village = *CharacterManager::Instance();
    const Errand* errand = Errands::Named(name);
    const auto villager = errand ? village.GetCharacter(errand->villager) : nullptr;
    if (!villager) throw PlayFailure("nobody asks for \"" + name + "\"");
    const auto& states = villager->CharacterMainPlace.CharacterStatList;
    const auto asking = std::ranges::find(states, name, &CharacterStat::Value);
    if (asking == states.end()) throw PlayFailure(errand->villager + " has no state for it");
    // Other requests must go, because the one that Ask adds is taken from the front below.
    village.TodayDelegate.clear();
    village.TodayNoteList.clear();
    villager->CurrentCharacterStat = *asking;
    village.Ask(name);
    if (const auto good = Gift::Read(village.TodayDelegate.front().Need)) good->Give();
    play.GoToPlace(asking->PlaceName);
}

// Lets the first pupil of the class have this meeting today and opens it. A name that gives no
// meeting fails.
void ShowMeeting(GamePlayer& play, const std::string& name) {
    const auto& pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
    StudentMeetings& meetings = *StudentMeetings::Instance();
    meetings.Load({{pupil->StudentName, name}});
    if (meetings.TodayMeetEvent.empty()) throw PlayFailure("nobody is met doing \"" + name + "\"");
    UIPanelManager::Instantce->ShowStudentMeetPanel(meetings.TodayMeetEvent.front());
    play.Wait(0.5f);
}

} // namespace support
