// The rules of data/tables/README.md that keep every class of pupils playable.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace {

class PupilTables : public testing::Test {
protected:
    // The order of these three matters: the world must stand before the resources are fetched, and
    // the table is read through them.
    support::GamePlayer play;
    ResourceManager& resources = *ResourceManager::Instance();
    engine::Json qualities = resources.ReadJsonData("StudentQualityNewJS");

    // The largest sum that three qualities of different types can bring a pupil.
    double Largest(const std::string& key, double sign = 1) const {
        std::map<std::string, double> byType;
        for (const engine::Json& row : qualities) {
            // A new type starts at 0, so a type that can only pull the other way counts as
            // nothing, as if the pupil had no quality of it.
            double& best = byType[row.at("StudentQualityType")];
            // With a sign of -1 the deepest loss becomes the largest number: -2 and -1 turn into 2
            // and 1, and 2 wins. The return turns the sum back, so it is again negative.
            best = std::max(best, sign * row.at(key).get<double>());
        }
        std::vector<double> values;
        for (const auto& [type, value] : byType) values.push_back(value);
        std::ranges::sort(values, std::greater());
        // Fewer than three types are filled up with zeros, which keeps the three reads below
        // within the vector.
        values.resize(3);
        return sign * (values[0] + values[1] + values[2]);
    }
};

} // namespace

TEST_F(PupilTables, EveryPupilFindsQualitiesAndStaysWithinBounds) {
    std::set<std::string> names;
    std::map<std::string, std::string> typeOfState;
    std::map<std::pair<int, std::string>, std::set<std::string>> types;
    for (const engine::Json& row : qualities) {
        const std::string name = row.at("Name"), type = row.at("StudentQualityType"), sex = row.at("Sex");
        EXPECT_TRUE(names.insert(name).second) << name;
        // The number of columns is fixed, so a row with one too many or one missing is found here.
        // Change it together with the table.
        EXPECT_EQ(row.size(), 21u) << name;
        for (const char* each : {"男", "女"}) {
            // A quality marked 通用 counts for boys and girls alike.
            if (sex == "通用" || sex == each) types[{row.at("Level").get<int>(), each}].insert(type);
        }
        // The levels of a pupil add up to more than nothing, so nobody has two of the hardest.
        const double learning =
            row.at("灯泡获取率Addition").get<double>() + 0.1 * row.at("专注Addition").get<double>();
        // Focus weighs a tenth of the bulbs: -0.5 and a focus of -2 make -0.7, which passes, while
        // -0.75 itself does not.
        EXPECT_GT(learning, -0.75) << name;
        // Nobody is slow for two reasons.
        if (type != "性情" && row.at("Level").get<int>() > -3) EXPECT_GT(learning, -0.25) << name;
        // A pupil whose qualities share a state would have it twice.
        const std::string state = row.at("StudentClassNagtiveStatAdditions");
        if (state != "-") {
            // The state is the part before the colon. emplace keeps the type that came first, and
            // each later row with that state must have the same type; as a pupil's qualities
            // differ in type, the state cannot meet itself.
            const std::string& first =
                typeOfState.emplace(state.substr(0, state.find(':')), type).first->second;
            EXPECT_EQ(first, type) << name;
        }
    }
    // A pupil needs three different types, so four leave a choice even at a single level. A level
    // without any row gives an empty set and fails here.
    for (int level = -3; level <= 3; ++level) {
        for (const char* sex : {"男", "女"}) EXPECT_GE((types[{level, sex}].size()), 4u) << level << sex;
    }
    // The sums are checked, not single rows: a new quality may be harmless alone and still break a
    // limit together with the best of two other types.
    EXPECT_LE(Largest("勤奋Addition"), 4);
    EXPECT_GE(Largest("纪律Addition", -1), -2);
    EXPECT_GE(Largest("智商Addition", -1), -3);
    EXPECT_LE(Largest("距离感Addition"), 9);
}

TEST_F(PupilTables, NoNameStandsTwice) {
    // One set serves both files, so a name may not be given to girls and boys alike.
    std::set<std::string> names;
    for (const auto& [file, count] : {std::pair("GirlNames", 300u), std::pair("BoyNames", 298u)}) {
        const std::vector<std::string> found = Expand::Split(resources.GetTextByName(file).value(), "；");
        for (const std::string& name : found) {
            // The size is in bytes. A Chinese character takes three of them in UTF-8, so names
            // have two or three characters.
            EXPECT_TRUE(name.size() == 6 || name.size() == 9) << name;
            EXPECT_TRUE(names.insert(name).second) << name;
        }
        EXPECT_EQ(found.size(), count) << file;
    }
}

TEST_F(PupilTables, EveryCourseHasItsPictures) {
    std::set<std::string> names;
    std::map<int, int> ofLevel;
    for (const engine::Json& row : resources.ReadJsonData("NV_CourseSettingJS")) {
        const std::string name = row.at("CourseName"), category = row.at("CourseCatogery");
        EXPECT_TRUE(names.insert(name).second) << name;
        ++ofLevel[row.at("CourseLevel")];
        for (const char* picture : {"ICON", "LOGO"}) {
            SpritePointer sprite;
            EXPECT_TRUE(resources.TryGetSpriteResourceByName(category + picture, sprite)) << name;
        }
    }
    // Two courses are offered at a time, thirty times a class.
    EXPECT_GE(ofLevel[1], 32);
    // The three minimums, 32, 18 and 10, add up to the 60 courses that a class is offered.
    EXPECT_GE(ofLevel[2], 18);
    EXPECT_GE(ofLevel[3], 10);
}
