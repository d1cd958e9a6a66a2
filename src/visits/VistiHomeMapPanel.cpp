/*
 * Plans a round of home visits as a path on a map. Each clicked home adds a leg from the previous
 * stop, and only the last home can be taken off again. arrangement, lineQueue, priceLabels and
 * actionPointConsumStack grow and shrink together, so the entries at one index belong to the same
 * leg. Total adds up the costs afresh on each call, while EachStep lets the number on screen run
 * after it. GoHomeVisit pays the total and passes the pupils on in the order of the path.
 */
#include "visits/VistiHomeMapPanel.h"

#include "engine/NumberText.h"
#include "engine/Template.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"
#include "ui/PaleUntilChosen.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/MapPanel.h"
#include "visits/FootPath.h"
#include "visits/HomeVisits.h"
#include "visits/SingleStudentLocation.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <numeric>

COMPONENT(VistiHomeMapPanel)
COMPONENT(VisitStudentDetail)

namespace {

// The warning in AddSelectStudentLocation spells this number out, so both have to change together.
constexpr std::size_t MostHomesOfADay = 4;
constexpr int PriceOfWay = 5;
// The face and the name of a chosen child, seen from its door, and the room that they and a price need, in
// scene units to either side
constexpr Vec2 HeadAboveFoot{0, 1.04f};
constexpr Vec2 RoomOfHead{1.05f, 0.95f};
constexpr Vec2 RoomOfPrice{0.9f, 0.5f};
constexpr float DrawingTime = 0.35f;
constexpr int StepsToCount = 8;

float HeightOf(const Ref<SceneObject>& home) {
    return home->WorldPosition().y;
}

} // namespace

void VistiHomeMapPanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(std::move(context));
    // The lower ones lie before the higher ones.
    const std::vector<SceneObject*> homes = StudentHomeLocationParent->Children();
    // Sorted from the lowest home up. Each one is then moved to the front of the sibling list, so
    // the order ends reversed: heights 1, 2, 3 become 3, 2, 1. ShowStudentLocationDisplay picks
    // homes by their index in this sorted list and therefore has to run later.
    StudentHomeLocationPos.assign(homes.begin(), homes.end());
    std::ranges::sort(StudentHomeLocationPos, {}, HeightOf);
    for (const Ref<SceneObject>& home : StudentHomeLocationPos) home->SetSiblingIndex(0);
    transportationDetail->SetText(MapPanel::Transportation());
    GoButton->SetChosen(false);
    singleStudentDetail->Object().SetActive(false);
    ShowTotal();
    ShowStudentLocationDisplay();
}

void VistiHomeMapPanel::EachStep() {
    const int missing = Total() - shownTotal;
    if (missing == 0) return;
    // Goes an eighth of the way, and one more so that the count still moves when fewer than eight
    // are missing. From 0 to 20 it shows 3, 6, 8, 10 and so on, slowing down towards the end.
    shownTotal += missing / StepsToCount + (missing > 0 ? 1 : -1);
    // Holds the count at the total should a step pass it, as would happen with StepsToCount at 1.
    if ((Total() - shownTotal) * missing < 0) shownTotal = Total();
    ShowTotal();
}

void VistiHomeMapPanel::ShowStudentLocationDisplay() {
    bool isAnybodyHome = false;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        if (!HomeVisits::CanVisit(*pupil)) continue;
        isAnybodyHome = true;
        // Numbers past the last home start again from the lowest: with six homes, 7 leads to index
        // 1. There has to be at least one home here.
        const auto place =
            static_cast<std::size_t>(pupil->GetVisitSetting().posNum) % StudentHomeLocationPos.size();
        SceneObject& home = *StudentHomeLocationPos[place];
        auto& marker = StudentLocationPrefabs->Make<SingleStudentLocation>(home);
        marker.InitThis(pupil);
        marker.vistiHomeMapPanel = this;
        SceneObject& body = marker.Object();
        // Moves the marker so that its PosX, not its own origin, lies on the home. If PosX is 0.5
        // below the origin, the marker ends up 0.5 above the home.
        body.SetWorldPosition(body.WorldPosition() + home.WorldPosition() - marker.PosX->WorldPosition());
    }
    if (!isAnybodyHome) Hint->SetText("这一学年，六家的门槛你都迈过了。\n\n茶也喝够了，明年再来吧。");
}

void VistiHomeMapPanel::AddSelectStudentLocation(SingleStudentLocation& home) {
    SoundManager::Instance()->PlayComfirmSound();
    // Has to come before the search in arrangement, which holds the current home too and would
    // swallow the click. A click on an earlier home does nothing, since later legs start from it.
    if (&home == currentStudentLocation.Get()) return TakeOffLast();
    if (std::ranges::find(arrangement, &home, &Ref<SingleStudentLocation>::Get) != arrangement.end()) return;
    if (arrangement.size() == MostHomesOfADay)
        return UIManager::Instance()->ShowWarning("每天最多只能选择4名家访对象！");
    // Drawn before the home joins arrangement, because DrawWayTo takes the last entry there as the
    // start of the leg.
    DrawWayTo(home);
    arrangement.emplace_back(&home);
    GoButton->SetChosen(true);
    // This is still the previous home. MakeCurrent replaces it in the next step.
    if (currentStudentLocation) currentStudentLocation->SelectThis();
    MakeCurrent(home);
}

// Undoes one AddSelectStudentLocation, so it has to drop one entry from each of the four parallel
// lists. The home before, if there is one, becomes current and can be taken off next.
void VistiHomeMapPanel::TakeOffLast() {
    currentStudentLocation->CancelSelect();
    // With nobody current, a click on the same home adds it again, even when arrangement is now
    // empty.
    currentStudentLocation = {};
    arrangement.pop_back();
    GoButton->SetChosen(!arrangement.empty());
    lineQueue.back()->Destroy();
    lineQueue.pop_back();
    priceLabels.back()->Destroy();
    priceLabels.pop_back();
    actionPointConsumStack.pop_back();
    singleStudentDetail->Object().SetActive(false);
    if (!arrangement.empty()) MakeCurrent(*arrangement.back());
}

void VistiHomeMapPanel::MakeCurrent(SingleStudentLocation& home) {
    currentStudentLocation = &home;
    home.CurrentSelect();
    singleStudentDetail->Object().SetActive(true);
    singleStudentDetail->SetThisAtHomeVisit(home.thisStudent);
    // The detail component has to sit on the same object as singleStudentDetail.
    singleStudentDetail->Object().Get<VisitStudentDetail>()->ShowThis(*home.thisStudent);
}

void VistiHomeMapPanel::DrawWayTo(SingleStudentLocation& home) {
    const SceneObject& last = arrangement.empty() ? *School : *arrangement.back()->PosX;
    const Vec2 start = last.WorldPosition();
    const Vec2 end = home.PosX->WorldPosition();
    const engine::Templates& theme = GetWorld().Get<engine::Templates>();
    auto& way = LineParent->AddChild("Way").Add<FootPath>();
    way.color = *theme.FindColor("blue");
    way.edge = *theme.FindColor("white");
    // It bends away from the faces when its price would lie on one.
    std::optional<Vec2> priceTag;
    // The path is led first, as the places for the price are measured along it. If neither bend
    // has room, the path keeps the second one and PlaceBeside looks for a spot off the path.
    for (const bool above : {true, false}) {
        if (priceTag) break;
        way.Lead(start, end, above);
        priceTag = PlaceOfPrice(way);
    }
    way.Start(way.Grow(DrawingTime));
    lineQueue.emplace_back(&way.Object());
    SceneObject& label = GenerateActionConsumLabel(start, end);
    label.SetWorldPosition(priceTag ? *priceTag : PlaceBeside(way.PlaceAt(0.5f)));
    // Listed only once it has its place: HasRoomForPrice checks against this list, and the label
    // would otherwise be in its own way.
    priceLabels.emplace_back(&label);
}

// Makes the label and also pushes the cost of the leg, which raises Total. Each call therefore
// needs matching entries in the other lists, as DrawWayTo adds them.
SceneObject& VistiHomeMapPanel::GenerateActionConsumLabel(Vec2 start, Vec2 end) {
    const int cost = PriceOfWay * MapPanel::CaculateDistanceAndConsum(start, end);
    SceneObject& label = ActionPointConsumLabelPrefabs->Make(*PriceParent);
    label.SetWorldPosition((start + end) / 2);
    // Along the way, but never upside down
    const Vec2 way = end - start;
    const float angle = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
    // A leg to the upper left has 135 degrees and is turned to 315, which is the same slope but
    // readable from left to right.
    label.SetLocalAngle(std::abs(angle) > 90 ? angle + 180 : angle);
    label.GetBelow<PellText>()->SetText("-" + std::to_string(cost));
    label.Get<UIAnimation>()->ScaleIn();
    actionPointConsumStack.push_back(cost);
    return label;
}

bool VistiHomeMapPanel::HasRoomForPrice(Vec2 place) const {
    const auto isNear = [place](Vec2 other, Vec2 room) {
        // Both distances have to be short for a clash. Next to another price, 0.8 across and 0.4
        // up is too near, while 0.8 across and 0.6 up is free.
        return std::abs(place.x - other.x) < room.x && std::abs(place.y - other.y) < room.y;
    };
    // Takes in homes that are not chosen yet, so a price keeps clear of faces that a later choice
    // would bring up.
    const auto homes = StudentHomeLocationParent->GetAllBelow<SingleStudentLocation>();
    return std::ranges::none_of(homes,
                                [&](const auto* home) {
                                    return isNear(home->PosX->WorldPosition() + HeadAboveFoot, RoomOfHead);
                                }) &&
           std::ranges::none_of(
               priceLabels, [&](const auto& price) { return isNear(price->WorldPosition(), RoomOfPrice); });
}

// On the middle of its way, or as near to it as no face and no other price lies
std::optional<Vec2> VistiHomeMapPanel::PlaceOfPrice(const FootPath& way) const {
    // From the middle outwards in steps of 0.08, trying the side of the start first. The ends are
    // left out.
    for (const float share : {0.5f, 0.42f, 0.58f, 0.34f, 0.66f, 0.26f, 0.74f, 0.18f, 0.82f}) {
        if (HasRoomForPrice(way.PlaceAt(share))) return way.PlaceAt(share);
    }
    return std::nullopt;
}

// Between neighbours, in the free place next to the way
Vec2 VistiHomeMapPanel::PlaceBeside(Vec2 way) const {
    constexpr float Farthest = 3, Step = 0.2f;
    constexpr int Directions = 16;
    // Searches ring after ring, 16 places on each and 22.5 degrees apart, so the nearest free ring
    // wins. If none is free, the price goes on the path itself.
    for (float distance = Step; distance < Farthest; distance += Step) {
        for (int i = 0; i < Directions; ++i) {
            const float angle = static_cast<float>(i) * 2 * std::numbers::pi_v<float> / Directions;
            const Vec2 place = way + Vec2{std::cos(angle), std::sin(angle)} * distance;
            if (HasRoomForPrice(place)) return place;
        }
    }
    return way;
}

// Legs of 10 and 15 and pupils who add 2 and 3 make 30.
int VistiHomeMapPanel::Total() const {
    int total = std::accumulate(actionPointConsumStack.begin(), actionPointConsumStack.end(), 0);
    for (const auto& home : arrangement) total += home->thisStudent->GetVisitSetting().AdditionConsum();
    return total;
}

void VistiHomeMapPanel::ShowTotal() {
    totalConsum->SetText("总体力消耗：<color=blue>" + std::to_string(shownTotal) + "</color>");
}

void VistiHomeMapPanel::GoHomeVisit() {
    if (arrangement.empty()) return UIManager::Instance()->ShowWarning("请先选择至少1位同学的家庭地址！");
    // Charges the real total, as shownTotal may still be running. If the payment fails, the panel
    // stays open with its plan.
    if (!Player::Instance()->TryConsumAction(Total())) return;
    // A list of its own, which is still there after DestroySelf.
    HomeVisits::Pupils pupils;
    for (const auto& home : arrangement) pupils.push_back(home->thisStudent);
    HomeVisits::Instance()->Begin(pupils);
    DestroySelf();
    UIPanelManager::Instantce->DoHomeVisit(pupils);
}

void VisitStudentDetail::ShowThis(const StudentInfoNew& pupil) {
    using engine::GeneralText;
    homeDistance->SetText(std::string(engine::NameOf(pupil.GetVisitSetting().homeDistance)));
    ActionPointConsumAddition->SetText("-" + std::to_string(pupil.GetVisitSetting().AdditionConsum()));
    diligentText->SetText("勤奋：" + GeneralText(pupil.GetDiligent()));
    disiprineText->SetText("纪律：" + GeneralText(pupil.GetDiscipline()));
    MoodEffectText->SetText("心态：" + GeneralText(pupil.GetMoodEfficent()));
    PatienText->SetText("专注：" + GeneralText(pupil.GetPatiainEfficent()));
}
