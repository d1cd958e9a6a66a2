/*
 * Loads the game's tables from data/tables, runs the checks for each over them and turns the
 * result into an exit code. Names of goods and pictures are gathered first, because later checks
 * look up what the tables mention in them. All checks share one Mistakes, whose count decides
 * between 0 and 1 at the end. An XmlError instead stops the run at once with 1, leaving the
 * remaining tables unchecked. Paths are relative, so the program must start in the folder that
 * holds data.
 */
#include "cards/tools/Roster.h"
#include "Mistakes.h"

#include <filesystem>
#include <fstream>
#include <iterator>

namespace {

std::string Read(const std::string& file) {
    // Binary mode keeps the bytes as they are on disk, with no line ending translated on Windows.
    std::ifstream in(file, std::ios::binary);
    // Thrown as an XmlError so that the one catch in main also handles a file that can't be
    // opened.
    if (!in) throw XmlError(file + ": cannot be read");
    return {std::istreambuf_iterator<char>(in), {}};
}

XmlElement Load(const std::string& file) {
    return XmlElement::Parse(file, Read(file));
}

Names PicturesIn(const std::string& folder) {
    Names names;
    // Names are kept without folder or last extension: a_TeachingItem.svg becomes a_TeachingItem,
    // the form main builds for each tool.
    for (const auto& picture : std::filesystem::directory_iterator("data/art/" + folder))
        names.insert(picture.path().stem());
    return names;
}

} // namespace

// Reads tables as the game will, and fails when something in them would leave a player without a button, a
// gift without a good or a line without a column.
int main() {
    Mistakes mistakes;
    try {
        Names goods;
        for (const XmlElement& good : Load("data/tables/GoodSettings.xml").All("Good"))
            goods.insert(good.Get("GoodName"));
        const Names pictures = PicturesIn("StudentEventImg");
        CheckLetters(Load("data/tables/LetterSetting.xml"), goods, mistakes);
        CheckMountain(Load("data/tables/ClimbMountainEventSetting.xml"), goods, PicturesIn("ClimbMountImg"),
                      mistakes);
        CheckMeetings(Load("data/tables/StudentMeetEventSetting.xml"), goods, pictures, mistakes);
        CheckWaiting(Load("data/tables/WaitingEventSetting.xml"), goods, mistakes);
        CheckVisits(Load("data/tables/VisitEventSetting.xml"), mistakes);
        CheckOldLessons(Load("data/tables/ClassContentSetting.xml"),
                        Load("data/tables/ClassTargetSetting.xml"), Load("data/tables/CourseSetting.xml"),
                        mistakes);
        CheckMornings(Load("data/tables/StudentMorningEvent.xml"), mistakes);
        for (const auto& table : std::filesystem::directory_iterator("data/tables")) {
            // Everything but the .md files is read again here as raw text, including the tables
            // parsed above.
            if (table.path().extension() != ".md")
                CheckTexts(table.path().stem(), Read(table.path()), mistakes);
        }
        const Names toolPictures = PicturesIn("TeachingItem");
        for (const tools::Row& tool : tools::Roster()) {
            const std::string picture = tool.name + std::string("_TeachingItem");
            if (!toolPictures.contains(picture))
                mistakes.Add("Roster.cpp", "data/art/TeachingItem/" + picture + ".svg is missing");
        }
    } catch (const XmlError& error) {
        std::cerr << "error: " << error.what() << '\n';
        return 1;
    }
    // The count itself would be a poor exit code: many systems keep only its low 8 bits, and 256
    // mistakes would look like 0.
    return mistakes.Count() == 0 ? 0 : 1;
}
