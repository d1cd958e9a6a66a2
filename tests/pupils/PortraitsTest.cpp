/*
 * Guards the portrait table in pupils.txt, from which each row is read as a name and seven shapes.
 * Any two rows must differ in at least two shapes, and Girl1 to Girl89 and Boy1 to Boy89 must all
 * be present.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <set>
#include <sstream>
#include <string>
#include <vector>

namespace {

struct Portrait {
    std::string name;
    std::vector<std::string> shapes;
};

std::vector<Portrait> ReadPortraits() {
    std::ifstream list(std::filesystem::path(__FILE__).parent_path() /
                       "../../data/art/StudentFace/pupils.txt");
    std::vector<Portrait> portraits;
    for (std::string line; std::getline(list, line);) {
        if (line.starts_with('#')) continue;
        std::istringstream words(line);
        std::string name, ground, skin, hairColour, hair, face, eyes, brows, mouth, wear, cloth, extra;
        words >> name >> ground >> skin >> hairColour >> hair >> face >> eyes >> brows >> mouth >> wear >>
            cloth >> extra;
        // The ground, skin, hair colour and cloth are read only to keep the columns in step.
        // Leaving them out means that two pupils who differ just in colour count as alike.
        portraits.push_back({name, {hair, face, eyes, brows, mouth, wear, extra}});
    }
    return portraits;
}

} // namespace

TEST(Portraits, NoTwoPupilsLookAlike) {
    std::vector<Portrait> portraits = ReadPortraits();
    std::set<std::string> names;
    // An unreadable table gives no rows and passes this loop, but then the name checks below fail.
    for (size_t i = 0; i < portraits.size(); ++i) {
        names.insert(portraits[i].name);
        for (size_t k = 0; k < i; ++k) {
            int different = 0;
            for (size_t s = 0; s < portraits[i].shapes.size(); ++s) {
                different += portraits[i].shapes[s] != portraits[k].shapes[s];
            }
            EXPECT_GE(different, 2) << portraits[i].name << " and " << portraits[k].name;
        }
    }
    for (int number = 1; number <= 89; ++number) {
        EXPECT_TRUE(names.contains("Girl" + std::to_string(number))) << number;
        EXPECT_TRUE(names.contains("Boy" + std::to_string(number))) << number;
    }
}
