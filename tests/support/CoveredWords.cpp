#include "support/CoveredWords.h"

#include "classroom/table/CardDisplay.h"
#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "support/Viewer.h"
#include "ui/OpensAtTap.h"
#include "ui/Tooltip.h"
#include "ui/WarningMessagePanel.h"
#include "village/SwipedPlace.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <unordered_set>

using namespace engine;

namespace support {

namespace {

// Half the canvas's own size is enough to see what covers what.
constexpr float PixelsPerUnit = 0.5f;
// What is still fading in or out is not looked at.
constexpr float LeastOpacity = 0.7f;
constexpr float LeastHidden = 0.07f;
// Through which words look as if they were meant to wait
constexpr float DimmedByVeil = 0.16f;
constexpr float LeastReadable = 0.08f;
// Letters are a little smaller than the room they take.
constexpr float RoomAroundLetters = 4;

// What has gone further since the last look is on its way.
constexpr int Rest = 12;
// Larger ones only take the taps beside a window.
constexpr float LargestButton = 0.5f;

// Something drawn, in the order of the picture.
struct Drawn {
    const Graphic* graphic;
    // None for pictures, and for words too faint to read
    Text* text;
    Rect area;
    float opacity;
    // A list that goes on beyond its window cuts off what it likes.
    bool isClipped;
    // What the player has asked for, and it is a part of. That may lie on everything else.
    const SceneObject* answer;
};

struct Surroundings {
    Matrix place;
    float opacity = 1;
    bool isClipped = false;
    const SceneObject* answer = nullptr;
};

Rect Around(const Matrix& place, const Rect& box) {
    const Vec2 corners[] = {place.Apply(box.min), place.Apply({box.max.x, box.min.y}), place.Apply(box.max),
                            place.Apply({box.min.x, box.max.y})};
    const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
    const auto [bottom, top] = std::ranges::minmax(corners, {}, &Vec2::y);
    return {{left.x, bottom.y}, {right.x, top.y}};
}

Rect Common(const Rect& a, const Rect& b) {
    const Vec2 min{std::max(a.min.x, b.min.x), std::max(a.min.y, b.min.y)};
    return {min, {std::max(min.x, std::min(a.max.x, b.max.x)), std::max(min.y, std::min(a.max.y, b.max.y))}};
}
float Area(const Rect& rect) {
    return rect.Size().x * rect.Size().y;
}
bool Touch(const Rect& a, const Rect& b) {
    return Area(Common(a, b)) > 0;
}

// The room that its letters take; nothing when there are none.
Rect AreaOfLetters(Text& text, const Matrix& place) {
    std::optional<Rect> whole;
    for (const Glyph& glyph : text.Layout().glyphs) {
        if (glyph.shape < 0 || glyph.corners[0] == glyph.corners[2]) continue;
        const Rect letter{glyph.corners[0], glyph.corners[2]};
        if (!whole) whole = letter;
        whole->min = {std::min(whole->min.x, letter.min.x), std::min(whole->min.y, letter.min.y)};
        whole->max = {std::max(whole->max.x, letter.max.x), std::max(whole->max.y, letter.max.y)};
    }
    return whole ? Around(place, *whole) : Rect{};
}

// A note beside what the pointer is on, whatever a tap has opened or taken out to be read, and why something
// was refused.
bool IsAnswer(const SceneObject& object) {
    const auto* opened = object.Get<OpensAtTap>();
    const auto* card = object.Get<CardDisplay>();
    return object.Get<Tooltip>() || object.Get<WarningMessagePanel>() || (opened && opened->IsOpen()) ||
           (card && card->isSelected);
}

void Gather(const SceneObject& object, Surroundings around, std::vector<Drawn>& all) {
    if (!object.IsActive()) return;
    around.place = around.place * object.ToParent();
    if (around.place.Determinant() == 0) return;
    if (const auto* group = object.Get<CanvasGroup>()) around.opacity *= std::clamp(group->alpha, 0.0f, 1.0f);
    if (!around.answer && IsAnswer(object)) around.answer = &object;
    for (const auto& component : object.Components()) {
        auto* graphic = dynamic_cast<Graphic*>(component.get());
        if (!graphic || graphic->color.a * around.opacity <= 0) continue;
        auto* text = dynamic_cast<Text*>(graphic);
        const Rect area =
            text ? AreaOfLetters(*text, around.place) : Around(around.place, object.LocalRect());
        if (Area(area) <= 0) continue;
        if (graphic->color.a * around.opacity < LeastOpacity) text = nullptr;
        all.push_back(
            {graphic, text, area, graphic->color.a * around.opacity, around.isClipped, around.answer});
    }
    around.isClipped = around.isClipped || object.Get<Clip>();
    for (int i = 0; i < object.ChildCount(); ++i) Gather(object.Child(i), around, all);
}

std::vector<Drawn> Gather(World& world) {
    world.EnsureLayout();
    std::vector<Drawn> all;
    Gather(world.Root(), {}, all);
    return all;
}

CoveredWords Report(const Drawn& what, std::string fault, float share) {
    const Vec2 corner = ToTopLeft({what.area.min.x, what.area.max.y});
    return {.words = what.text ? WithoutMarkup(what.text->text) : "",
            .object = what.graphic->Object().Path(),
            .fault = std::move(fault),
            .share = share,
            .x = static_cast<int>(corner.x),
            .y = static_cast<int>(corner.y)};
}

// Takes pictures in which some words are white and everything else is a shadow.
class Eye {
public:
    explicit Eye(World& world) : canvas(world.Get<Canvas>()) {
        const Vec2 window = canvas.Window();
        pixels = window * (PixelsPerUnit / Canvas::Fit(window).a);
    }

    using Graphics = std::unordered_set<const Graphic*>;

    SurfacePointer Look(const Graphics& words, const Graphics& shadows = {}) const {
        return canvas.TakePicture(pixels, [&](const Graphic& each) -> std::optional<Color> {
            if (words.contains(&each)) return Color{};
            if (shadows.contains(&each)) return Color{0, 0, 0, 1};
            return std::nullopt;
        });
    }

    // How much of the words is hidden. None when nothing of them can be read: who looks sees no words then.
    float ShareHidden(const Rect& area, const SDL_Surface& alone, const SDL_Surface& among) const {
        const Rect part = Around(Canvas::Fit(pixels), area);
        const int left = std::max(0, static_cast<int>(part.min.x)),
                  top = std::max(0, static_cast<int>(part.min.y));
        const int right = std::min(alone.w, static_cast<int>(part.max.x) + 1);
        const int bottom = std::min(alone.h, static_cast<int>(part.max.y) + 1);
        float all = 0, hidden = 0, clear = 0;
        for (int y = top; y < bottom; ++y) {
            for (int x = left; x < right; ++x) {
                const auto ink = static_cast<float>(RowOf(alone, y)[x] & 0xFF);
                const auto seen = static_cast<float>(RowOf(among, y)[x] & 0xFF);
                if (ink < 48) continue;
                all += ink;
                if (seen < 0.5f * ink) hidden += ink;
                if (seen > (1 - DimmedByVeil) * ink) clear += ink;
            }
        }
        return clear > LeastReadable * all ? hidden / all : 0;
    }

private:
    Canvas& canvas;
    Vec2 pixels;
};

class Search {
public:
    // A quick one doesn't ask what it is that covers the words.
    Search(World& world, bool isQuick) : world(world), isQuick(isQuick), all(Gather(world)), eye(world) {}

    std::vector<CoveredWords> Run() {
        for (const Layer& layer : Layers()) LookAt(layer);
        for (const Drawn& each : all) {
            if (each.text) CheckPaper(each);
        }
        CheckEdges();
        return std::move(found);
    }

private:
    // With all that lies on them
    struct Words {
        const Drawn* drawn;
        std::vector<const Graphic*> over;
    };
    using Layer = std::vector<Words>;

    // The words of a layer don't touch each other, and the same may lie on them.
    std::vector<Layer> Layers() const {
        std::vector<Layer> layers;
        for (auto words = all.begin(); words != all.end(); ++words) {
            if (!words->text) continue;
            std::vector<const Graphic*> over;
            bool isVeiled = false;
            for (auto each = words + 1; each != all.end() && !isVeiled; ++each) {
                const bool mayLieThere = each->answer && each->answer != words->answer;
                if (mayLieThere || !Touch(each->area, words->area)) continue;
                over.push_back(each->graphic);
                isVeiled = IsVeil(*each, *words);
            }
            if (over.empty() || isVeiled) continue;
            const auto isFree = [&](const Layer& layer) {
                return layer.front().drawn->answer == words->answer &&
                       std::ranges::none_of(
                           layer, [&](const Words& each) { return Touch(each.drawn->area, words->area); });
            };
            auto layer = std::ranges::find_if(layers, isFree);
            if (layer == layers.end()) layer = layers.emplace(layers.end());
            layer->push_back({&*words, std::move(over)});
        }
        return layers;
    }

    // A plain colour all over the words
    static bool IsVeil(const Drawn& over, const Drawn& words) {
        const auto* image = dynamic_cast<const Image*>(over.graphic);
        return image && !image->sprite && over.opacity > DimmedByVeil &&
               Common(over.area, words.area) == words.area;
    }

    void LookAt(const Layer& layer) {
        Eye::Graphics words, over;
        for (const Words& each : layer) {
            words.insert(each.drawn->graphic);
            over.insert(each.over.begin(), each.over.end());
        }
        // Words that have moved since the last picture are drawn otherwise than in the next one.
        eye.Look(words);
        const SurfacePointer alone = eye.Look(words), among = eye.Look(words, over);
        for (const Words& each : layer) {
            const float share = eye.ShareHidden(each.drawn->area, *alone, *among);
            if (share < LeastHidden) continue;
            found.push_back(
                Report(*each.drawn, "under " + (isQuick ? "" : WhatCovers(each, *alone, share)), share));
        }
    }

    // The first thing over the words with which half of what is hidden has gone.
    std::string WhatCovers(const Words& words, const SDL_Surface& alone, float share) const {
        const auto culprit = std::ranges::partition_point(words.over, [&](const Graphic* const& last) {
            const SurfacePointer among = eye.Look({words.drawn->graphic}, {words.over.data(), &last + 1});
            return eye.ShareHidden(words.drawn->area, alone, *among) < share / 2;
        });
        return culprit == words.over.end() ? "several things" : (*culprit)->Object().Path();
    }

    // The nearest picture that bears the words; a paper is larger than what is written on it.
    void CheckPaper(const Drawn& words) {
        const auto size = static_cast<float>(words.text->fontSize);
        for (const SceneObject* object = &words.graphic->Object(); object; object = object->Parent()) {
            const auto* image = object->Get<Image>();
            if (!image || image->color.a < LeastOpacity) continue;
            const Rect paper = Around(object->ToCanvas(), object->LocalRect());
            const float inside = Area(Common(paper, words.area)) / Area(words.area);
            const Vec2 over{std::max(paper.min.x - words.area.min.x, words.area.max.x - paper.max.x),
                            std::max(paper.min.y - words.area.min.y, words.area.max.y - paper.max.y)};
            // Letters have some air above and below.
            if (paper.Contains(words.area.Center()) && (over.x > RoomAroundLetters || over.y > 0.25f * size))
                found.push_back(Report(words, "outside " + object->Path(), 1 - inside));
            return;
        }
    }

    void CheckEdges() {
        const Rect screen = ScreenOf(world);
        for (const Drawn& each : all) {
            const SceneObject& object = each.graphic->Object();
            const bool isButton = object.Get<Button>() && Area(each.area) < LargestButton * Area(screen);
            const float share = 1 - Area(Common(screen, each.area)) / Area(each.area);
            // What is wholly outside is not there, and a place is swiped to its ends.
            if ((each.text || isButton) && !each.isClipped && share > LeastHidden && share < 0.99f &&
                !IsSwiped(object))
                found.push_back(Report(each, "beyond the edge of the screen", share));
        }
    }

    static bool IsSwiped(const SceneObject& object) {
        for (const SceneObject* each = &object; each; each = each->Parent()) {
            if (each->Get<SwipedPlace>()) return true;
        }
        return false;
    }

    World& world;
    bool isQuick;
    std::vector<Drawn> all;
    Eye eye;
    std::vector<CoveredWords> found;
};

} // namespace

std::string CoveredWords::Tell() const {
    std::ostringstream line;
    line << std::lround(share * 100) << "% of \"" << words << "\" at " << x << ' ' << y << ": " << object
         << "\n    " << fault;
    return std::move(line).str();
}

std::string CoveredWords::Kind() const {
    std::string kind = object + " " + fault;
    std::erase_if(kind, [](unsigned char each) { return std::isdigit(each); });
    return kind;
}

std::size_t ArrangementOfTexts(World& world) {
    // Nobody sees a smaller step.
    constexpr float Step = 40;
    std::string texts;
    for (const Drawn& each : Gather(world)) {
        if (!each.text) continue;
        for (const float place : {each.area.min.x, each.area.min.y})
            texts += std::to_string(std::lround(place / Step)) + ",";
        texts += each.graphic->Object().name + ";";
    }
    return std::hash<std::string>()(texts);
}

std::vector<CoveredWords> FindCoveredWords(World& world) {
    return Search(world, false).Run();
}

std::vector<CoveredWords> FindCoveredWords(GamePlayer& game) {
    std::vector<CoveredWords> found = Search(game.GetWorld(), true).Run();
    // Twice more, for a second: what throbs or comes again is not always there.
    for (const float seconds : {0.35f, 0.65f}) {
        if (found.empty()) return {};
        game.Wait(seconds);
        const std::vector<CoveredWords> before = std::move(found);
        found = Search(game.GetWorld(), seconds < 0.5f).Run();
        std::erase_if(found, [&](const CoveredWords& each) {
            return std::ranges::none_of(before, [&](const CoveredWords& other) {
                return each.object == other.object &&
                       std::abs(each.x - other.x) + std::abs(each.y - other.y) < Rest;
            });
        });
    }
    return found;
}

} // namespace support
