#include "visits/Home.h"

#include "base/Expand.h"
#include "pupils/StudentInfo.h"

#include <iterator>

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

constexpr Substitute Family[][2] = {
    {{"奶奶", "妈妈"}, {"爷爷", "爸爸"}}, {{"妈妈", "奶奶"}, {"爷爷", "爸爸"}},
    {{"奶奶", "妈妈"}, {"爷爷", "爸爸"}}, {{"奶奶", "妈妈"}, {"爸爸", "爷爷"}},
    {{"妈妈", "爷爷"}, {"奶奶", "爷爷"}}, {{"爸爸", "奶奶"}, {"爷爷", "奶奶"}},
};

} // namespace

std::size_t Home::Of(const StudentInfo& pupil) {
    return PlaceAt[static_cast<std::size_t>(pupil.GetVisitSetting().posNum) % std::size(PlaceAt)];
}

std::string Home::About(const StudentInfo& pupil, const std::string& words) {
    std::string said = words;
    for (const Substitute& each : Family[Of(pupil)]) said = Expand::Replace(said, each.away, each.atHome);
    return Expand::Replace(said, "[同学]", pupil.StudentName);
}
