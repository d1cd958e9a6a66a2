/*
 * Plays the game by random taps. In each round TapSomething gathers what can be tapped now,
 * chooses one target by chance and hands it to Tap, which counts it and presses. Press then lets
 * game time pass, compares the error count and watches whether the texts on screen still change.
 * The choices draw on one seeded generator, so an added or moved draw changes the rest of the run.
 * Trouble leaves as a PlayFailure. NeverPressed stands apart: it builds the shipped templates and
 * lists the buttons that no given path covers.
 */
#include "support/AutoPlayer.h"

#include "classroom/table/CardDisplay.h"
#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "support/Viewer.h"
#include "teacher/Player.h"
#include "ui/Explanation.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <iterator>
#include <random>
#include <utility>

using namespace engine;

namespace support {

namespace {

constexpr int MostTapsWithoutChange = 400;
constexpr std::size_t TapsRemembered = 100;

// Whatever hears clicks; a list only wants to be dragged, a card can be pulled and tapped.
bool IsButton(const SceneObject& object) {
    const auto* listener = object.Get<PointerListener>();
    return listener && (!listener->TakesDrags() || object.Get<CardDisplay>());
}

// Walks down from the object and joins the names with slashes. It does not ask whether an object
// is active, so buttons that are hidden at first are found too.
void GatherButtons(const SceneObject& object, const std::string& path, std::vector<std::string>& found) {
    // What only explains itself waits for a look, not for a press.
    if (IsButton(object) && !object.Get<Explanation>()) found.push_back(path);
    for (int i = 0; i < object.ChildCount(); ++i) {
        GatherButtons(object.Child(i), path + "/" + object.Child(i).name, found);
    }
}

} // namespace

std::vector<AutoPlayer::Target> AutoPlayer::Targets() const {
    std::vector<Target> targets;
    std::vector<SceneObject*> open{&game.GetWorld().Root()};
    while (!open.empty()) {
        SceneObject* object = open.back();
        open.pop_back();
        // Leaving before the children are put on the list skips the whole branch below an inactive
        // object.
        if (!object->IsActive()) continue;
        for (SceneObject* child : object->Children()) open.push_back(child);
        if (!IsButton(*object) || TakerOfClicks(*object) != object || !CanBeSeen(*object)) continue;
        const std::optional<Vec2> place = PlaceToPress(*object, *object);
        const std::string path = object->Path();
        // The endings are compared as plain text, so "Panel/Close" also leaves out
        // "SkillPanel/Close".
        const bool isAvoided = std::any_of(avoided.begin(), avoided.end(),
                                           [&](const std::string& each) { return path.ends_with(each); });
        if (place && !isAvoided) {
            const auto* words = object->GetBelow<Text>();
            // Press counts from the top left and the pointer does not, hence ToTopLeft here and
            // FromTopLeft before TopmostAt.
            targets.push_back({object, ToTopLeft(*place), path, words ? WithoutMarkup(words->text) : ""});
        }
    }
    return targets;
}

Vec2 AutoPlayer::PlaceBesideButtons() {
    Vec2 place;
    // After fifty misses the last place is returned all the same, so the tries always come to an
    // end.
    for (int tries = 0; tries < 50; ++tries) {
        place = {static_cast<float>(200 + chance.Below(1500)), static_cast<float>(300 + chance.Below(500))};
        SceneObject* topmost = game.GetWorld().Get<Pointer>().TopmostAt(FromTopLeft(place));
        const SceneObject* taker = topmost ? TakerOfClicks(*topmost) : nullptr;
        if (!taker || !IsButton(*taker)) break;
    }
    return place;
}

const AutoPlayer::Target* AutoPlayer::FindWayOn(const std::vector<Target>& targets) const {
    // The order of waysOn decides, not the order of the targets. The result points into the
    // caller's list and is good only as long as that list is neither changed nor destroyed.
    for (const std::string& way : waysOn) {
        const auto found = std::ranges::find(targets, way, &Target::words);
        if (found != targets.end()) return &*found;
    }
    return nullptr;
}

void AutoPlayer::TapSomething() {
    std::vector<Target> targets = Targets();
    if (const Target* wayOn = chance.Below(3) > 0 ? FindWayOn(targets) : nullptr) {
        Tap(*wayOn);
    } else if (targets.empty() || chance.Below(8) == 0) {
        // A tap beside everything: it turns pages and hurries texts.
        Press(PlaceBesideButtons(), "beside all buttons");
    } else {
        // Mostly what it has not pressed for a while, which leads it around.
        std::shuffle(targets.begin(), targets.end(), std::minstd_rand(static_cast<unsigned>(chance.Next())));
        // False sorts before true, so a button that nobody has pressed wins over all known ones.
        // Among known ones the count in the last hundred taps decides: 0 beats 3. Equal ones go by
        // the shuffled order.
        const auto leastPressed = std::ranges::min_element(targets, {}, [&](const Target& target) {
            return std::pair(known.contains(target.path) || pressed.contains(target.path),
                             std::ranges::count(pressedLately, target.path));
        });
        Tap(chance.Below(3) > 0 ? *leastPressed : targets.front());
    }
}

bool AutoPlayer::Tap(const SceneObject& button) {
    const std::vector<Target> targets = Targets();
    const auto target = std::ranges::find(targets, &button, &Target::button);
    if (target == targets.end()) return false;
    Tap(*target);
    return true;
}

void AutoPlayer::Tap(const Target& target) {
    ++pressed[target.path];
    pressedLately.push_back(target.path);
    if (pressedLately.size() > TapsRemembered) pressedLately.pop_front();
    if (isHasty && chance.Below(4) == 0) {
        PressTwice(target);
    } else {
        Press(target.place, target.path);
    }
}

// The second half of a double click may not pay for what the first has brought.
void AutoPlayer::PressTwice(const Target& target) {
    const Vec2 place{std::round(target.place.x), std::round(target.place.y)};
    // The first press is written without a wait, so that the script also presses twice with no
    // time between. Press adds the second one and the pause.
    if (script) *script << "press " << place.x << " " << place.y << std::endl;
    game.Press(place);
    SceneObject* below = game.GetWorld().Get<Pointer>().TopmostAt(FromTopLeft(place));
    const SceneObject* taker = below ? TakerOfClicks(*below) : nullptr;
    // The path is kept as text because the second press may remove the object it belongs to.
    const std::string path = taker ? taker->Path() : "nothing";
    // Read after the first press, so what the button itself costs is allowed. Only a loss through
    // the second press, on something else, counts.
    const int money = Player::Instance()->Money;
    Press(place, path);
    if (path != target.path && Player::Instance()->Money < money)
        throw PlayFailure("a double click on " + target.path + " paid for " + path);
}

// In whole units, so that the script does the same.
void AutoPlayer::Press(Vec2 place, const std::string& what) {
    const int errors = log::ErrorCount();
    place = {std::round(place.x), std::round(place.y)};
    const float pause = 0.1f * static_cast<float>(1 + chance.Below(isHasty ? 3 : 8));
    // Written and flushed before the press, so the script also holds the tap that made the game
    // fail.
    if (script)
        *script << "# " << what << "\npress " << place.x << " " << place.y << "\nwait " << pause << std::endl;
    game.Press(place);
    game.Wait(pause);
    if (log::ErrorCount() > errors) throw PlayFailure("the game logged an error");
    WatchForStandstill();
}

void AutoPlayer::WatchForStandstill() {
    std::string texts = game.Texts();
    // Counts equal texts in a row and starts again at 0 with each change. The 401st tap without
    // one is the first to fail.
    tapsWithoutChange = texts == lastTexts ? tapsWithoutChange + 1 : 0;
    lastTexts = std::move(texts);
    if (tapsWithoutChange > MostTapsWithoutChange) {
        throw PlayFailure("nothing changes any more; one reads:\n" + lastTexts);
    }
}

void AutoPlayer::PlayUntil(const std::function<bool()>& done, float longest, const std::string& what) {
    const std::uint64_t end = game.GetWorld().Now() + StepsOf(longest);
    while (!done()) {
        if (game.GetWorld().Now() > end) throw PlayFailure(what + "; one reads:\n" + game.Texts());
        TapSomething();
    }
}

std::vector<std::string> AutoPlayer::NeverPressed(World& world, const std::set<std::string>& paths) {
    std::map<std::string, TemplatePointer> screens;
    std::string texts;
    for (const ResourceEntry& entry : world.Get<Resources>().Index()) {
        if (entry.kind != ResourceEntry::Kind::Template) continue;
        screens[entry.name] = world.Get<Templates>().Load(entry.path);
        std::ifstream file(Resources::Folder() / (entry.path + ".screen"));
        texts.append(std::istreambuf_iterator<char>(file), {});
    }
    std::vector<std::string> buttons;
    for (const auto& [name, screen] : screens) {
        // The texts of all screens must be gathered before this question, as a template may be
        // used in a screen that comes later in the index.
        if (texts.find("template=\"" + name + "\"") != std::string::npos) continue;
        const std::unique_ptr<SceneObject> copy = screen->MakeBlueprint();
        GatherButtons(*copy, copy->name, buttons);
    }
    std::erase_if(buttons, [&](const std::string& button) {
        return std::any_of(paths.begin(), paths.end(), [&](const std::string& path) {
            // The slash keeps names whole: "Root/SkillPanel/Close" covers "SkillPanel/Close", but
            // "Root/MySkillPanel/Close" does not.
            return path == button || path.ends_with("/" + button);
        });
    });
    std::sort(buttons.begin(), buttons.end());
    buttons.erase(std::unique(buttons.begin(), buttons.end()), buttons.end());
    return buttons;
}

} // namespace support
