/*
 * Finds the words that go with a graduate: the news of its school, and its own goodbye to the
 * teacher. Both gather candidate sentences under keys built from the kind of school, the pupil's
 * qualities and what its records say, and leave the pick to Sayings. The goodbye also draws on a
 * table that gives sentences for ranges of schools.
 */
#include "exams/Farewell.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <array>
#include <numeric>

namespace {

using Sentences = std::vector<std::string>;

const std::string SchoolMark = "[学校]";

// "县级重点中学" is one of the schools of "县级".
std::string KindOf(School school) {
    static constexpr std::array kinds{"落榜", "乡镇级", "县级", "市级", "省级", "全国", "世界级"};
    const std::string name = engine::NameOf(school);
    // The name has to begin with one of the kinds, as the iterator is read without a test for the
    // end.
    return *std::ranges::find_if(kinds, [&](const char* kind) { return name.starts_with(kind); });
}

Sentences AboutTheWayTo(School school) {
    Sentences all;
    const std::optional<XmlElement> table = XmlElement::LoadXml("GraduateWordsSetting");
    if (!table) return all;
    table->ForEach("Destination", [&](const XmlElement& row) {
        // Both ends belong to the range, so a row with the same school in From and To serves that
        // school alone. This rests on the order of the School values. Several rows may match, and
        // the words of all of them are gathered.
        if (school < row.Get<School>("From") || school > row.Get<School>("To")) return;
        for (const XmlElement& words : row.Children("Words")) all.push_back(words.Text());
    });
    return all;
}

int HowOftenBad(const std::vector<StudentEventRank>& days) {
    return static_cast<int>(
        std::ranges::count_if(days, [](StudentEventRank day) { return day < StudentEventRank::Normal; }));
}

Sentences WhatTheyWentThrough(const StudentInfoNew& pupil) {
    const auto talks = std::accumulate(pupil.ChattingTopicCount.begin(), pupil.ChattingTopicCount.end(), 0,
                                       [](int sum, const auto& topic) { return sum + topic.second; });
    const auto& illness = pupil.GetMedicalRecourd().CurrentIllness;
    const std::pair<bool, const char*> memories[] = {
        {pupil.GetVisitSetting().GetHomeVisitBool("问有没有补课过"), "补过课"},
        {talks > 0, "谈过心"},
        {illness && illness->isGetMedical, "喝过药"},
        {pupil.GetVisitSetting().HadVisitThis, "家访过"},
        {HowOftenBad(pupil.totalLatEvent) >= 3, "常迟到"},
        {HowOftenBad(pupil.TotalHomeworkEvent) >= 4, "欠作业"},
        {pupil.Favorite >= 75, "很亲"},
        {pupil.Favorite < 30, "不亲"}};
    // Several memories can hold at once, and each adds its sentences. A Favorite from 30 up to,
    // but not including, 75 adds neither 很亲 nor 不亲.
    Sentences all;
    for (const auto& [isTrue, memory] : memories) {
        if (isTrue) std::ranges::copy(Sayings::For(std::string("告别·") + memory), std::back_inserter(all));
    }
    return all;
}

} // namespace

SchoolSentence NewsOf(School school) {
    const SchoolSentence usual = SentenceAbout(school);
    const std::string news =
        Sayings::Say({usual.before + SchoolMark + usual.after}, Sayings::For("录取·" + KindOf(school)));
    Sentences parts = Expand::Split(news, SchoolMark);
    // A text without the mark gets an empty second part, so that parts[1] always exists. After a
    // second mark the rest is dropped.
    parts.resize(2);
    return {parts[0], parts[1]};
}

std::string FarewellOf(const StudentInfoNew& pupil, School school, std::size_t turn) {
    Sentences nature;
    for (const StudentQualityNew& quality : pupil.studentQualitise)
        std::ranges::copy(Sayings::For("告别·" + quality.QualityName), std::back_inserter(nature));
    const Sentences memories = WhatTheyWentThrough(pupil), way = AboutTheWayTo(school);
    // Never a word for this one alone in three years: it knows, and says so.
    if (!pupil.GetVisitSetting().TeacherHadTime()) return Sayings::Say(Sayings::For("告别·没说上话"), way);
    // Who stays in the village does not speak as if it left.
    if (school == School::落榜) return Sayings::Say(way, memories);
    // Turn 4 starts from 4 % 3 = 1, the memories; the others are then 2, the way, and 0, the
    // nature. Neighbours in the roster so begin with different themes.
    const std::array themes{nature, memories, way};
    Sentences others = themes[(turn + 1) % 3];
    std::ranges::copy(themes[(turn + 2) % 3], std::back_inserter(others));
    return Sayings::Say(themes[turn % 3], others);
}
