#include "exams/School.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace {

constexpr int GraduatesThatCount = 18;
// More than any school asks for
constexpr int MostAbility = 200'000;

// 0 for those who go home, 1 to 12 for the schools.
int Level(School school) {
    return static_cast<int>(school) - static_cast<int>(School::落榜);
}

} // namespace

int EntranceExamGrade(int ability) {
    const double x = ability + 4000.0;
    const double share = 1 / (std::pow(0.8 / std::pow(x, 1.093) + 1.00003, -x) + 1);
    // Halves go to the even neighbour.
    return static_cast<int>(std::nearbyint((share - 0.5) * 2 * 850));
}

School SchoolForGrade(int grade) {
    return static_cast<School>(
        std::clamp(grade / 50, static_cast<int>(School::落榜), static_cast<int>(School::世界级知名中学)));
}

std::optional<SchoolAhead> NextSchool(int ability) {
    const auto schoolFor = [](int ability) { return SchoolForGrade(EntranceExamGrade(ability)); };
    const School now = schoolFor(ability);
    if (now == School::世界级知名中学) return {};
    const int needed = *std::ranges::partition_point(std::views::iota(0, MostAbility),
                                                     [&](int least) { return schoolFor(least) <= now; });
    return SchoolAhead{schoolFor(needed), needed - ability};
}

int MoneyFor(School school) {
    return 6 * Level(school) + 35;
}

int FameFor(School school) {
    return 5 * Level(school);
}

int PointsFor(School school) {
    return (560 - 4 * Level(school)) * Level(school) / 2;
}

SchoolSentence SentenceAbout(School school) {
    switch (school) {
    case School::落榜:
        return {"同学完成了考试，这位同学成绩很差，让家人以及自己都觉得继续读书也没有用，于是辍学回家了。",
                ""};
    case School::乡镇级普通中学:
        return {"同学成绩挺差的，幸运的是被 ", " 录取！得以继续自己的学生生涯。"};
    case School::乡镇级重点中学:
        return {"同学成绩一般，勉强够上了 ", " 的大门！可以继续自己的学生生涯了。"};
    case School::县级普通中学:
        return {"同学成绩还可以，被 ", " 录取！正式地走出了大山。应该会有个更好的前程吧！"};
    case School::县级重点中学:
        return {"同学成绩挺不错的！被 ", " 录取！已经超过了绝大部分乡下的孩子了，大家为他骄傲！"};
    case School::市级普通中学:
        return {"同学成绩很不错！被 ", " 录取！大家都难以想象村子里出了这样一个孩子！"};
    case School::市级高级中学:
        return {"同学成绩名列前茅！被 ", " 录取！父母知道这个消息后高兴得差点晕过去！"};
    case School::省级普通中学:
        return {"同学令人惊为天人！被 ", " 录取！他们家摆了十几桌酒席为他祝贺！"};
    case School::省级重点中学:
        return {"同学冠绝全省！被 ", " 录取！山沟沟里真的飞出了一只金凤凰！"};
    case School::全国重点中学:
        return {"同学在全国都排名前列！被 ", " 录取！这真是百年难见的奇人！"};
    case School::全国重点实验中学:
        return {"同学的成绩惊天动地！被 ", " 录取！从此全国的学校里都流传这位同学的传说！"};
    case School::世界级中学:
        return {"同学的成绩举世瞩目！被 ", " 录取！登上了世界的舞台！"};
    case School::世界级知名中学:
        return {"同学的成绩恐怖如斯！被 ", " 录取！这可能吗？这也太离谱了吧！"};
    }
    return {};
}

FinalScore::FinalScore(const std::vector<StudentMiddleExamResult>& graduates, int fame, int money)
    : famePoints(std::max(0, fame)), moneyPoints(std::max(0, money) / 25) {
    total = famePoints + moneyPoints;
    for (const auto& [school, name] : EnumerationValues(School{})) {
        if (school == School::落榜) continue;
        const int count = CountGraduates(graduates, school);
        schools.push_back({school, count, count * PointsFor(school)});
        total += schools.back().points;
    }
}

int FinalScore::CountGraduates(const std::vector<StudentMiddleExamResult>& graduates, School school) {
    return static_cast<int>(std::ranges::count(graduates | std::views::take(GraduatesThatCount), school,
                                               &StudentMiddleExamResult::school));
}
