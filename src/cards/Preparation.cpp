/*
 * Sells what the teacher can do or buy at the desk. An ordered service is looked up in a table by
 * its action, checked against the day's offer and the deck, paid for, counted down and then
 * promised as a reward, which Reward draws later. Tools, policies, crystals and a fresh catalogue
 * are bought directly, without a promise. The state lies in the card game's beikeData, reached
 * through Desk(), and the steps that can refuse come before the desk is changed.
 */
#include "cards/Preparation.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "ui/UIManager.h"

namespace {

const std::string Eraser = "黑板擦";
const std::string HasWiped = "黑板擦刷新";

// Pointers to members let one Order serve every action: price and count are read from the desk at
// the moment of use, not copied into the table.
struct Service {
    int BeikeData::* price;
    int BeikeData::* usesLeft;
    bool (*isToday)(const BeikeData& today);
    PromisedReward reward;
};

// Each instantiation is a plain function with the signature of isToday, so the table can hold
// comparisons of different enum types side by side.
template<auto place, auto service>
bool Offers(const BeikeData& today) {
    return today.*place == service;
}

// In the order of BeikeAction
const Service Services[]{
    {&BeikeData::HireCost,
     &BeikeData::HirePosCount,
     Offers<&BeikeData::hirePosStat, HirePosStat::Hire>,
     {RewardPanelType::GainOne, 5}},
    {&BeikeData::SendCost,
     &BeikeData::HirePosCount,
     Offers<&BeikeData::hirePosStat, HirePosStat::Send>,
     {RewardPanelType::SendOne, 5}},
    {&BeikeData::TrainCost,
     &BeikeData::HirePosCount,
     Offers<&BeikeData::hirePosStat, HirePosStat::Upgrade>,
     {RewardPanelType::TrainOne, 5}},
    {&BeikeData::FusionCost,
     &BeikeData::FusionPosCount,
     Offers<&BeikeData::fusionPosStat, FusionPosStat::Fusion>,
     {RewardPanelType::Fusion, 7}},
    {&BeikeData::CopyCost,
     &BeikeData::FusionPosCount,
     Offers<&BeikeData::fusionPosStat, FusionPosStat::Copy>,
     {RewardPanelType::Copy, 5}},
    {&BeikeData::TeachItemCost,
     &BeikeData::teachItemAreaCount,
     Offers<&BeikeData::teachItemArea, TeachItemArea::GainTeachItem>,
     {RewardPanelType::SelectTeachItem2To1, 2}},
    {&BeikeData::upgradeCost,
     &BeikeData::teachItemAreaCount,
     Offers<&BeikeData::teachItemArea, TeachItemArea::UpgradeCardType>,
     {RewardPanelType::UpdateCardType, 3}},
};

const Service& ServiceOf(BeikeAction action) {
    return Services[static_cast<std::size_t>(action)];
}

// FollowRules runs before each access, so read the desk through here and not through beikeData
// directly.
BeikeData& Desk() {
    CardGame().beikeData.FollowRules();
    return CardGame().beikeData;
}

// Returns false so that a caller can warn and give up in one statement.
bool Refuse(const std::string& reason) {
    UIManager::Instance()->ShowWarning(reason);
    return false;
}

bool IsWipedForNothing() {
    return CardGame().CheckHasCommander(Eraser) && !CardGame().HasOneTurnData(HasWiped);
}

} // namespace

bool Preparation::IsOffered(BeikeAction action) {
    const Service& service = ServiceOf(action);
    // Hire, Send and Train share HirePosCount; what tells them apart is hirePosStat, so one use
    // spent on any of them lowers the same count.
    return service.isToday(Desk()) && Desk().*service.usesLeft > 0;
}

int Preparation::PriceOf(BeikeAction action) {
    return Desk().*ServiceOf(action).price;
}

std::optional<PromisedReward> Preparation::Order(BeikeAction action) {
    const Service& service = ServiceOf(action);
    if (!IsOffered(action)) return std::nullopt;
    if (!Reward::IsPossible(service.reward.rewardPanelType)) {
        Refuse(action == BeikeAction::Fusion ? "要有两张没融合过的教学牌才行！"
                                             : "教学牌太少了，得留着上课！");
        return std::nullopt;
    }
    // Money goes last among the conditions, because TrySpendMoney already takes it. A reward that
    // the deck cannot serve must be refused before this.
    if (!CardGame().coinManager.TrySpendMoney(PriceOf(action))) return std::nullopt;
    --(Desk().*service.usesLeft);
    // The table is const and shared by all orders, so isPaid is set on a copy.
    PromisedReward reward = service.reward;
    reward.isPaid = true;
    CardGame().Promise(reward);
    return reward;
}

std::shared_ptr<CommanderCard> Preparation::OfferedTool() {
    if (Desk().CommanderIsHire) return nullptr;
    const auto tool = CardGame().GetCommanderCardByNameInAllCommander(Desk().CommanderCardName);
    // The tool is the catalogue's own object, not a copy. It needs the desk's entry before BuyItem
    // asks whether there is room, since that answer depends on the entry.
    if (tool) tool->SetCommanderEntry(Desk().commanderEntry);
    return tool;
}

std::shared_ptr<Artifact> Preparation::OfferedPolicy() {
    // An empty name is caught here, as GetArtifactByName would log a warning for it.
    if (Desk().ArtifactIsGet || Desk().CurrentArtifact.empty()) return nullptr;
    return CardGame().GetArtifactByName(Desk().CurrentArtifact);
}

int Preparation::LessonsWithin(int days) {
    constexpr int lastYear = 3;
    // A copy, so that DayGone moves only this day and not the calendar.
    TimeSystem day = Today::Instance()->Timer;
    const bool isStillToCome = Today::Instance()->CurrentGameStat == SaverPoint::Morning;
    int lessons = 0;
    for (int nights = 0; nights < days; ++nights, day.DayGone()) {
        if (day.DaysUntilExam() > 0) {
            // Today counts only while it is still morning. With days = 3 and the exam far off,
            // that gives 3 lessons in the morning and 2 later.
            if (nights > 0 || isStillToCome) ++lessons;
        } else if (day.Year == lastYear) {
            break; // The class has left.
        }
    }
    return lessons;
}

std::string Preparation::NightsWithin(const Artifact& policy, int days) {
    if (policy.ArtifactDiscript.find("[InspoImg]") == std::string::npos) return "";
    return days > 1 ? "，能算" + std::to_string(days - 1) + "晚" : "，今晚不算了";
}

bool Preparation::BuyItem() {
    const std::shared_ptr<CommanderCard> tool = OfferedTool();
    if (!tool) return false;
    // Asked before paying: AddCommander would refuse a full rack too, but by then the money would
    // be gone.
    if (CardGame().CheckCommanderIsFull(*tool)) return Refuse("教学工具栏已满！");
    if (!CardGame().coinManager.TrySpendMoney(Desk().ManagerCost)) return false;
    Desk().CommanderIsHire = true;
    return CardGame().AddCommander(tool);
}

bool Preparation::BuyArtifact() {
    const std::shared_ptr<Artifact> policy = OfferedPolicy();
    // HasRoomForArtifact warns the player itself, so nothing more is said here.
    if (!policy || !CardGame().HasRoomForArtifact()) return false;
    if (!CardGame().coinManager.TrySpendMoney(Desk().ArtifactCost)) return false;
    Desk().ArtifactIsGet = true;
    policy->InitThis();
    return CardGame().GainArtifact(policy);
}

bool Preparation::ConvertToCrystal() {
    if (!CardGame().coinManager.TrySpendMoney(Desk().CurrentDaychangesformCost)) return false;
    CardGame().coinManager.ChangeCrystal(1);
    // Raised after paying: at a cost of 8 this crystal takes 8 and the next one 9.
    ++Desk().CurrentDaychangesformCost;
    return true;
}

bool Preparation::MeltCrystal() {
    if (!CardGame().coinManager.TrySpendCrystal(1)) return false;
    CardGame().coinManager.ChangeMoney(InspirationOfACrystal);
    return true;
}

int Preparation::RefreshPrice() {
    return IsWipedForNothing() ? 0 : Desk().ChangeManagerCost;
}

bool Preparation::RefleshTeachingItem() {
    // Remembered once, because AddOneTurnData below turns the answer to false while the news at
    // the end still needs it.
    const bool isFree = IsWipedForNothing();
    if (!isFree && !CardGame().coinManager.TrySpendMoney(Desk().ChangeManagerCost)) return false;
    if (isFree) CardGame().AddOneTurnData(HasWiped);
    Desk().RefleshAll(Desk().ChangeManagerCost, Desk().CurrentDaychangesformCost);
    if (isFree) UIManager::Instance()->ShowNews("黑板擦生效！");
    return true;
}
