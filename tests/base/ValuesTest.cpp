// The toolbox: what numbers, dates and places come to where one easily goes wrong, and workbooks.

#include "base/expand/Chance.h"
#include "base/expand/Json.h"
#include "base/expand/Numbers.h"
#include "base/RandomTool.h"
#include "base/TimeStampToDataTime.h"
#include "base/XmlReader.h"
#include "engine/Log.h"
#include "gallery/Shown.h"

#include <gtest/gtest.h>

#include <cmath>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <unistd.h>
#include <zip.h>

using engine::Json;
using gallery::Shown;

// The clock cases need a fixed time zone, and the log is captured to count the one complaint that
// is expected.
TEST(Values, AreRightWhereOneEasilyGoesWrong) {
    const World world;
    engine::log::Capture log;
    // In POSIX notation the sign is reversed, so this is eight hours ahead of UTC. tzset makes the
    // C library take it up; without both lines the expected dates would depend on the machine.
    setenv("TZ", "CST-8", 1);
    tzset();
    // A DateTime is a reading of the clock without a zone. Taken as local time, 20:00:00.7 is
    // 12:00:00.7 in UTC, or 43200.7 seconds, which rounds to 43201. The Unix variant subtracts no
    // zone and gives 72000700 milliseconds.
    const DateTime epoch{}, evening = epoch + std::chrono::hours(20) + std::chrono::milliseconds(700);
    using Counts = TimeStampToDataTime;
    // An index outside the range is moved to the nearest end: -1 gives 1 and 7 gives 3. An empty
    // span has no end to move to and gives 0.
    const std::vector<int> three{1, 2, 3};
    // Several results are joined into one text, so read them apart: "21474836470" is the largest
    // int, to which 1e20 is limited, followed by 0 for a number that is none. "3-3" shows halves
    // rounded away from zero. Versions give three digits to each later part, so 12.3.4 is 12 *
    // 1000000 + 3 * 1000 + 4 = 12003004.
    const struct {
        std::string found, expected;
    } cases[] = {
        {Shown(Expand::GetFloor(-2.5f)) + Shown(Expand::GetCeil(-2.5f)), "-3-2"},
        {Shown(Expand::Round(2.5f)) + Shown(Expand::Round(-2.5f)), "3-3"},
        {Shown(Expand::Round(1e20f)) + Shown(Expand::Round(std::nanf(""))), "21474836470"},
        {Shown(Expand::IsInt(-3.000001f)) + Shown(Expand::IsInt(2.99f)), "是不是"},
        {Shown(Expand::GetValueInRange(std::span<const int>(three), -1)), "1"},
        {Shown(Expand::GetValueInRange(std::span<const int>(three), 7)), "3"},
        {Shown(Expand::GetValueInRange(std::span<const int>(), 0)), "0"},
        {Expand::GetDamageContent(10000) + " " + Expand::GetDamageContent(12345), "10000.0 12.3k"},
        {Shown(RandomTool::GetRandomMinusValue(6, 2)) + Shown(RandomTool::GetRandomMinusValue(6, -1)), "3-6"},
        {Shown(RandomTool::GetRandomMinusValue(6, 0)), "0"},

        {Shown(Expand::ToInt(Json(-2.9))) + Shown(Expand::ToInt(Json("7"))) + Shown(Expand::ToInt(Json())),
         "-200"},
        {Shown(Expand::ToInt(Json(1e300))) + Shown(Expand::TOLong(Json(5000000000))), "21474836475000000000"},
        {Shown(Expand::ToDouble("2.5")) + Shown(Expand::ToDouble("two")) + Shown(Expand::ToDouble(Json())),
         "2.500"},
        {Shown(Expand::ToVector3({1, 2})) + Shown(Expand::ToVector2(Json())),
         "(1.00, 2.00, 0.00)(0.00, 0.00)"},
        {Shown(Expand::IsVector({1, 2})) + Shown(Expand::IsVector({"1", 2, 3})), "不是不是"},
        {Shown(Expand::ToJson(Vec3{1, -0.5f, 9})), "[1.0,-0.5]"},

        {Shown(Expand::ToVec2("(0.5, -2)")) + Shown(Expand::ToVec2("")), "(0.50, -2.00)(0.00, 0.00)"},
        {Shown(Expand::ToInt(Vec2{0.5f, -0.5f})), "(1, -1)"},
        {Shown(Expand::RotateAngle({0, 1}, 90)), "(1.00, 0.00)"},
        {Shown(Expand::VectorRotate({1, 0, 0}, 90, {0, 0, 5})), "(0.00, 1.00, 0.00)"},
        {Shown(Expand::VectorRotate({1, 0, 0}, 90, {})), "(1.00, 0.00, 0.00)"},
        {Shown(Expand::IsDistanceLess({0, 0}, {3, 4}, 5)), "不是"},
        {Shown(Expand::Incloud(6, 0)) + Shown(Expand::Incloud(6, 2)) + Shown(Expand::Incloud(~0u, 32)),
         "不是是不是"},

        {Expand::GetTime(3723, true) + " " + Expand::GetTime(3723, false), "01:02:03 62:03"},
        {Expand::GetTime(-5, false) + " " + Expand::FormatSecondHMS(3723), "00:00 1:2:3"},
        {Shown(Counts::GetDateTimeSeconds(0)), "1970-01-01 08:00:00"},
        {Shown(Counts::GetUnixDateTimeSeconds(-1)), "1969-12-31 23:59:59"},
        {Shown(Counts::GetTimeStampSeconds(evening)), "43201"},
        {Shown(Counts::GetUnixTimeStampMilliseconds(evening)), "72000700"},
        {Shown(Expand::GetTimeStamp(epoch)), "-28800000"},
        {Shown(Expand::ConvertTimestamp(0)), "1970-01-01 08:00:00"},
        {Shown(Expand::ToTimeStamp(Expand::ConvertTimestamp(1234567))), "1234567"},
        {Expand::NumberToStringVersion(12003004) + " " + Shown(Expand::StringToNumberVersion("12.3.4")),
         "12.3.4 12003004"},
    };
    for (const auto& each : cases) EXPECT_EQ(each.found, each.expected);
    // Counts over the whole table, so empty JSON has to become 0 silently, while text that cannot
    // be read becomes 0 with an error.
    EXPECT_EQ(log.Count(engine::LogLevel::Error), 1) << "\"two\" is no number";
}

namespace {

class Workbook : public testing::Test {
protected:
    Workbook() { std::filesystem::create_directories(folder); }
    // Runs after a failed assertion too, so no folder is left behind.
    ~Workbook() override { std::filesystem::remove_all(folder); }

    // A workbook with one sheet, as spreadsheet programs write it.
    std::filesystem::path Write(const std::string& rows) {
        // The name is reused, so a new book takes the place of the one before.
        const std::filesystem::path file = folder / "book.xlsx";
        // The reader has to follow a chain: the sheet's r1 leads through the relationships to the
        // file with the rows, and cells of type s are indexes into the shared strings. The x:
        // prefix and the string split into two runs are variations it must cope with. The array
        // has to live until zip_close, because libzip keeps pointers into these texts and does not
        // copy them.
        const std::pair<std::string, std::string> parts[] = {
            {"xl/workbook.xml",
             R"(<x:workbook><x:sheets><x:sheet name="名单" r:id="r1"/></x:sheets></x:workbook>)"},
            {"xl/_rels/workbook.xml.rels",
             R"(<Relationships><Relationship Id="r1" Target="worksheets/sheet1.xml"/></Relationships>)"},
            {"xl/sharedStrings.xml", "<sst><si><t>小满</t></si><si><r><t xml:space=\"preserve\">阿 "
                                     "</t></r><r><t>北</t></r></si></sst>"},
            {"xl/worksheets/sheet1.xml", "<worksheet><sheetData>" + rows + "</sheetData></worksheet>"},
        };
        // Truncating starts from an empty archive, otherwise the parts of an earlier book would
        // still be in it.
        zip_t* zip = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        for (const auto& [name, text] : parts)
            zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), 0);
        // libzip does the writing here, so this is where a failure shows.
        EXPECT_EQ(zip_close(zip), 0);
        return file;
    }

    // The process id keeps test runs that happen at the same time out of each other's folder.
    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("workbook" + std::to_string(getpid()));
};

} // namespace

// Places come from the references. C1 without B1 leaves an empty cell, and the absent row 2
// becomes an empty row. A row or cell without a reference follows the one before, so the last row
// is the fourth and its cell falls into the first column. Rows are filled up to the widest, here
// three cells.
TEST_F(Workbook, IsReadWithEmptyCellsInTheirPlaces) {
    const auto sheets = XmlReader::ReadExcel(Write(R"(
        <row r="1"><c r="A1" t="s"><v>0</v></c><c r="C1" t="s"><v>1</v></c></row>
        <row r="3"><c r="B3"><v>0.30000000000000004</v></c><c r="C3" t="b"><v>1</v></c></row>
        <row><c t="inlineStr"><is><t>末尾</t></is></c></row>)"));
    ASSERT_EQ(sheets.size(), 1u);
    EXPECT_EQ(sheets[0].name, "名单");
    // The number is shortened from 0.30000000000000004 to 0.3, and a cell of type b becomes a
    // word.
    EXPECT_EQ(sheets[0].rows,
              (std::vector<std::vector<std::string>>{
                  {"小满", "", "阿 北"}, {"", "", ""}, {"", "0.3", "true"}, {"末尾", "", ""}}));
}

TEST_F(Workbook, ThatIsNoneIsRefused) {
    // In turn: a row number that would ask for billions of filler rows, a column far too large,
    // XML that is not closed, an index beyond the two shared strings, and a reference without a
    // column.
    for (const char* rows : {"<row r=\"4294967295\"/>", "<row><c r=\"ZZZZZZZZ1\"><v>1</v></c></row>", "<row>",
                             "<row><c t=\"s\"><v>9</v></c></row>", "<row><c r=\"7\"><v>1</v></c></row>"})
        EXPECT_THROW(XmlReader::ReadExcel(Write(rows)), WorkbookError) << rows;
    // A missing file and a file that is no archive must end in the same exception as a bad sheet,
    // so callers need to catch one type.
    EXPECT_THROW(XmlReader::ReadExcel(folder / "nowhere.xlsx"), WorkbookError);
    std::ofstream(folder / "text.xlsx") << "no workbook";
    EXPECT_THROW(XmlReader::ReadExcel(folder / "text.xlsx"), WorkbookError);
}
