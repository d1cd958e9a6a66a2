#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// Writes the resource index, by which the game finds pictures, screens, events and tables.
// It looks for short names and for labels inside them, so the names have to keep a few rules:
// each offence is reported in a line of its own, and then no index is written.

namespace {

struct Label {
    std::string_view text;
    std::string_view ending; // the kind of file that the game loads by this label
};

constexpr std::array labels{
    Label{"_Panel", ".screen"},        Label{"_SpecialEffect", ".screen"},
    Label{"_InClassEvent", ".event"},  Label{"_BeforeClassEvent", ".event"},
    Label{"_HomeWorkEvent", ".event"}, Label{"_MorningLateEvent", ".event"},
};

std::vector<std::string> Offences(const std::vector<std::string>& paths) {
    std::vector<std::string> offences;
    std::map<std::string, std::string> owners;
    for (const std::string& path : paths) {
        if (std::ranges::count(path, '.') != 1) {
            offences.push_back(path + ": a path has exactly one \".\", before its ending");
            continue;
        }
        const std::filesystem::path file(path);
        const std::string name = file.stem();
        if (const auto [owner, isNew] = owners.emplace(name, path); !isNew) {
            offences.push_back(path + ": the name is taken by " + owner->second);
        }
        for (const Label& label : labels) {
            if (name.find(label.text) != std::string::npos && file.extension() != label.ending) {
                offences.push_back(path + ": only " + std::string(label.ending) + " files have \"" +
                                   std::string(label.text) + "\" in their names");
            }
        }
    }
    return offences;
}

} // namespace

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "usage: index_resources NAMES INDEX\n";
        return 2;
    }
    std::ifstream names(arguments[1]);
    std::vector<std::string> paths;
    for (std::string line; std::getline(names, line);) paths.push_back(line);
    std::ranges::sort(paths);

    const std::vector<std::string> offences = Offences(paths);
    for (const std::string& offence : offences) std::cerr << "error: " << offence << '\n';
    if (!offences.empty()) return 1;

    std::ofstream index(arguments[2], std::ios::binary);
    for (const std::string& path : paths) index << "Assets/Resources/" << path << '\n';
    if (!index.flush()) {
        std::cerr << "error: cannot write " << arguments[2] << '\n';
        return 1;
    }
}
