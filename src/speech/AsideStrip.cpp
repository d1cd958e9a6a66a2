/*
 * Queues thoughts and gains as pages and shows them one by one in the place of the screen on top.
 * Tell fills coming, and EachStep drives the rest. On every sixth step LookAround finds the free
 * place, ties waiting pages to the subject on top and clears out those hidden for too long.
 * ShowNext then moves a page into shown, and the steps after it count its age, fade it and keep it
 * at its place. A page that loses its place before it was read goes back to the front of the
 * queue.
 */
#include "speech/AsideStrip.h"

#include "engine/CanvasGroup.h"
#include "engine/Characters.h"
#include "engine/Image.h"
#include "engine/LayoutGroup.h"
#include "engine/Pointer.h"
#include "speech/AsidePlace.h"
#include "speech/DialogeManeger.h"
#include "speech/Speech.h"
#include "ui/text/PellText.h"

#include <algorithm>

COMPONENT(AsideStrip)

namespace {

// Seconds. Eyes are elsewhere when it comes, and it may stay while nothing else wants its place.
constexpr float TimeToNotice = 1;
constexpr float TimeToLinger = 2;
constexpr float FadeTime = 0.25f;
// After so long behind a window nobody knows any more what it was about.
constexpr float Patience = 10;
constexpr int StepsBetweenLooks = 6;
constexpr float RoomForPictures = 400;

constexpr int MostCharacters = 64;

// As few as there is room for: nobody shall lose the first half of what passes by itself.
std::vector<std::string> PagesOf(const std::string& words) {
    std::vector<std::string> pages;
    for (const std::string& page : Speech::Pages(words)) {
        // Pages of 30, 30 and 10 characters become two: the first two join to 60, and the third
        // would make 70, which is over 64.
        if (pages.empty() || engine::CountCharacters(pages.back() + page) > MostCharacters)
            pages.emplace_back();
        pages.back() += page;
    }
    return pages;
}

} // namespace

void AsideStrip::Tell(const std::string& words, const std::string& gains, std::vector<SpritePointer> goods) {
    // Even empty words must give one page here, for the gains hang on the last page. Without gains
    // that empty page is taken off again, and goods that came without gains are dropped.
    for (const std::string& page : PagesOf(words)) coming.emplace_back().words = page;
    if (gains.empty()) {
        if (words.empty()) coming.pop_back();
        return;
    }
    coming.back().gains = gains;
    coming.back().goods = std::move(goods);
}

void AsideStrip::Forget() {
    coming.clear();
    Body->SetActive(false);
}

bool AsideStrip::IsTelling() const {
    // The time it lingers after the reading time does not count as telling.
    if (Body->IsActive()) return shown.age < readingTime;
    return std::ranges::any_of(coming, [this](const Aside& each) {
        return !each.subject || (free && each.subject == Ref(&free->Subject()));
    });
}

void AsideStrip::LookAround() {
    AsidePlace* top = AsidePlace::Topmost(GetWorld());
    free = top && top->IsFree() ? top : nullptr;
    for (Aside& each : coming) {
        // Being ready is enough here: a page is tied to its screen even while a window covers it,
        // and then waits for that screen.
        if (!each.subject && top && top->IsReady()) each.subject = &top->Subject();
        const bool isHere = free && each.subject == Ref(&free->Subject());
        // LookAround runs once in six steps, so it adds six steps at a time. The sum is kept when
        // a page was in sight in between.
        if (!isHere) each.hidden += StepsBetweenLooks * engine::StepTime;
        if (each.hidden < Patience && (!each.subject || *each.subject)) continue;
        // What one gained is true also later and elsewhere, and is told once.
        each.words.clear();
        // Gains that were in sight for more than a second count as told. Others stay without a
        // subject, so that the next screen that is ready takes them over.
        if (each.age > TimeToNotice) each.gains.clear();
        each.subject.reset();
        each.hidden = 0;
    }
    std::erase_if(coming, [](const Aside& each) { return each.words.empty() && each.gains.empty(); });
}

void AsideStrip::ShowNext() {
    // Needs a free place, which EachStep checks first. Pages about other subjects are passed over
    // and keep their order.
    const auto next = std::ranges::find(coming, Ref(&free->Subject()), &Aside::subject);
    if (next == coming.end()) return;
    shown = std::move(*next);
    coming.erase(next);
    place = free;
    Body->SetActive(true);
    Words->SetText(shown.words);
    Gains->SetText(shown.gains);
    const Vec2 room = place->Object().Size();
    for (std::size_t i = 0; i < Goods.size(); ++i) {
        const bool isGained = i < shown.goods.size() && room.x > RoomForPictures;
        Goods[i]->Object().SetActive(isGained);
        if (isGained) Goods[i]->sprite = shown.goods[i];
    }
    FitInto(room);
    group->alpha = 0;
    hasMovedOn = false;
    // The age is not set back: a page that returns after a window goes on from the seconds it has
    // already been in sight.
    readingTime = Speech::ReadingTime(shown.words + shown.gains);
    leavesAt = readingTime + TimeToLinger;
}

// As large as its words need, and within the room that the screen has for it.
void AsideStrip::FitInto(Vec2 room) {
    // Works from the outside in: what the face, the padding and the pictures take is subtracted
    // from the room, and the texts share the rest. The texts must be set before, since they are
    // measured here.
    const auto& row = *Paper->Get<engine::HorizontalLayout>();
    const auto& lines = *Told->Get<engine::VerticalLayout>();
    // The face looks out of the paper.
    Vec2 taken = Body->Size() - Paper->Size();
    taken += {row.padding.left + row.padding.right, row.padding.top + row.padding.bottom};
    float pictures = 0;
    for (const Ref<engine::Image>& good : Goods) {
        if (!good->Object().IsActiveSelf()) continue;
        taken.x += good->Object().SizeDelta().x + row.spacing.x;
        pictures = good->Object().SizeDelta().y;
    }
    const float width =
        std::min(room.x - taken.x, std::max(Words->GetTextWidth(), Gains->GetTextWidth()) + 2);
    float height = room.y - taken.y;
    // The gains come first and take the height they need; the words get what is left.
    for (const Ref<PellText>& text : {Gains, Words}) {
        SceneObject& line = text->Object();
        line.SetActive(!text->GetText().empty());
        line.SetSizeDelta({width, height});
        // Whatever is too long is written smaller.
        line.SetSizeDelta({width, std::min(text->GetTextHeight(), height)});
        if (line.IsActiveSelf()) height -= line.SizeDelta().y + lines.spacing.y;
    }
    // What was used, without the spacing after the last line. With 100 to share, a spacing of 4
    // and lines of 20 and 30, 42 are left over, and 100 - 42 - 4 gives 54, which is 20 + 4 + 30.
    height = room.y - taken.y - height - lines.spacing.y;
    Body->SetSizeDelta(Vec2{width, std::max(height, pictures)} + taken);
    Told->SetSizeDelta({width, height});
}

void AsideStrip::EachStep() {
    if (coming.empty() && !Body->IsActive()) return;
    const bool isLooking = GetWorld().Now() % StepsBetweenLooks == 0;
    if (isLooking) LookAround();
    const bool isSomebodySpeaking = DialogeManeger::Instance()->IsSomebodySpeaking();
    if (!Body->IsActive()) {
        if (isLooking && free && !isSomebodySpeaking) ShowNext();
        return;
    }
    // free is renewed only when LookAround runs, so a change of screen is noticed up to six steps
    // late.
    const bool isInSight = free && free == place && *shown.subject;
    if (isInSight) shown.age += engine::StepTime;
    // A tap in the first second does not count as moving on, since the page may not have been
    // noticed yet.
    hasMovedOn = hasMovedOn || (shown.age > TimeToNotice && GetWorld().Get<engine::Pointer>().WentDown());
    if (hasMovedOn || isSomebodySpeaking || !coming.empty()) {
        const float enough = hasMovedOn && !coming.empty() ? TimeToNotice : readingTime;
        // Only ever brings the end nearer. With a reading time of 4 it would leave at 6. A tap at
        // age 2 makes that 4, or 2 at once when another page waits.
        leavesAt = std::min(leavesAt, std::max(shown.age, enough));
    }
    // Whoever has read it does not need it back after the news.
    const bool isRead = shown.age >= (isInSight ? leavesAt : std::min(leavesAt, readingTime));
    const float goal = isInSight && !isRead ? 1.0f : 0.0f;
    group->alpha = engine::MoveTowards({group->alpha, 0}, {goal, 0}, engine::StepTime / FadeTime).x;
    if (goal == 0 && group->alpha <= 0) {
        Body->SetActive(false);
        // A window has come over it.
        if (!isRead) coming.push_front(std::move(shown));
    } else if (place) {
        const Rect room = place->Object().RectOnCanvas();
        Body->SetCanvasPosition({room.Center().x, room.max.y});
    }
}
