/*
 * Decides from the pupil's place on the map what the home looks like and who is found there.
 * PlaceOf picks the place, PlaceAt turns it into one of six kinds of home, and the kind picks the
 * family. About then fits a text to that family, while FirstNamed and IsThere tell whom a text
 * speaks of.
 */
#include "visits/Home.h"

#include "base/Expand.h"
#include "base/Names.h"
#include "engine/Resources.h"
#include "pupils/StudentInfo.h"

#include <iterator>
#include <string_view>

namespace {

// In the order in which the screens name their pictures
enum Place { Yard, Grandmother, Shop, Water, Bamboo, Hill };

// Which of them stands where on the map of the valley, the lowest place first
constexpr Place PlaceAt[] = {Water,  Grandmother, Bamboo, Water,       Yard, Yard,   Shop,  Water,
                             Yard,   Shop,        Bamboo, Yard,        Yard, Bamboo, Shop,  Grandmother,
                             Bamboo, Grandmother, Hill,   Grandmother, Hill, Hill,   Water, Hill};

struct Substitute {
    const char* away;
    const char* atHome;
};

struct Family {
    Home::Relatives atHome;
    Substitute away[2];
};

// One row for each Place, in its order. No atHome word is an away word of the same row, so the
// second replacement can't change what the first one put in.
constexpr Family Families[] = {
    {{Relative::Mother, Relative::Father}, {{"奶奶", "妈妈"}, {"爷爷", "爸爸"}}},
    {{Relative::Grandmother, Relative::Father}, {{"妈妈", "奶奶"}, {"爷爷", "爸爸"}}},
    {{Relative::Mother, Relative::Father}, {{"奶奶", "妈妈"}, {"爷爷", "爸爸"}}},
    {{Relative::Grandfather, Relative::Mother}, {{"奶奶", "妈妈"}, {"爸爸", "爷爷"}}},
    {{Relative::Grandfather, Relative::Father}, {{"妈妈", "爷爷"}, {"奶奶", "爷爷"}}},
    {{Relative::Mother, Relative::Grandmother}, {{"爸爸", "奶奶"}, {"爷爷", "奶奶"}}},
};

std::size_t PlaceOf(const StudentInfo& pupil) {
    // Wraps at the 24 places: a posNum of 25 gives place 1, a Grandmother home.
    return static_cast<std::size_t>(pupil.GetVisitSetting().posNum) % std::size(PlaceAt);
}

} // namespace

std::size_t Home::Of(const StudentInfo& pupil) {
    return PlaceAt[PlaceOf(pupil)];
}

std::size_t Home::RoomOf(const StudentInfo& pupil) {
    return PlaceOf(pupil);
}

const Home::Relatives& Home::FamilyOf(const StudentInfo& pupil) {
    return Families[Of(pupil)].atHome;
}

std::optional<Relative> Home::FirstNamed(const std::string& words, const StudentInfo& pupil) {
    // Indexed by Relative, so it must keep that order.
    constexpr const char* Names[] = {"妈妈", "爸爸", "奶奶", "爷爷"};
    std::optional<Relative> first;
    std::size_t begin = words.size();
    for (Relative relative : FamilyOf(pupil)) {
        const std::size_t at = words.find(Names[static_cast<std::size_t>(relative)]);
        // Somebody not named gives npos, which is never below begin, so one test passes over both
        // the unnamed and those named later.
        if (at >= begin) continue;
        begin = at;
        first = relative;
    }
    return first;
}

bool Home::IsThere(const StudentInfo& pupil, const std::string& words) {
    const std::string& name = pupil.StudentName;
    for (std::size_t at = words.find(name); at != std::string::npos; at = words.find(name, at + 1)) {
        const std::string_view rest = std::string_view(words).substr(at + name.size());
        // The name followed by 家 or 的 means the home or something of the child's, so the search
        // goes on to the next mention.
        if (!rest.starts_with("家") && !rest.starts_with("的")) return true;
    }
    return false;
}

SpritePointer Home::PictureOf(Relative relative, const StudentInfo& pupil) {
    return World::Current().Get<engine::Resources>().LoadSprite(
        "ArtsResources/StudentFamily/" + pupil.PictureName() + "_" + std::string(engine::NameOf(relative)));
}

std::string Home::About(const StudentInfo& pupil, const std::string& words) {
    std::string said = words;
    for (const Substitute& each : Families[Of(pupil)].away)
        said = Expand::Replace(said, each.away, each.atHome);
    // The child's name goes in last, so that no replacement of a relative can change it.
    return Expand::Replace(said, "[同学]", pupil.StudentName);
}
