/*
 * Turns an .xlsx file, which is a zip archive of XML parts, into sheets of texts. ReadExcel first
 * gathers the shared texts and the relations from ids to part names, since the sheets it then goes
 * through need both. Archive unpacks and parses one part at a time and strips the prefixes, so
 * that the other functions can look nodes up by their plain names. RowsOf lays the cells of a
 * sheet out as a grid, with ColumnOf finding the column and ValueOf the text. What cannot be read
 * ends in a WorkbookError, and no partial result is returned.
 */
#include "base/XmlReader.h"

#include "engine/NumberText.h"

#include <pugixml.hpp>

#include <algorithm>
#include <map>
#include <memory>
#include <optional>
#include <zip.h>

namespace {

// Whatever the file says of itself
constexpr std::size_t LargestPart = 256u << 20;
// The product needs a limit of its own: 1,048,576 rows by 16,384 columns are each allowed, yet
// together they would be over 17 billion strings.
constexpr std::size_t MostCells = 10'000'000;
constexpr std::size_t MostRows = 1 << 20;
constexpr std::size_t MostColumns = 1 << 14;

// Some programs write "x:row" for "row".
struct WithoutPrefixes : pugi::xml_tree_walker {
    // Attributes lose their prefix as well: "r:id" becomes "id", the name under which ReadExcel
    // looks for it.
    bool for_each(pugi::xml_node& node) override {
        const auto strip = [](auto& named) {
            const std::string name = named.name();
            if (const auto colon = name.find(':'); colon != std::string::npos)
                named.set_name(name.substr(colon + 1).c_str());
        };
        strip(node);
        for (pugi::xml_attribute attribute : node.attributes()) strip(attribute);
        return true;
    }
};

// The files within a workbook.
class Archive {
public:
    // zip_open leaves only a code behind when it fails. The words made from it belong to the error
    // object, so they are copied before that is released.
    explicit Archive(const std::filesystem::path& file) {
        int why = 0;
        zip.reset(zip_open(file.c_str(), ZIP_RDONLY, &why));
        if (zip) return;
        zip_error_t error;
        zip_error_init_with_code(&error, why);
        const std::string words = zip_error_strerror(&error);
        zip_error_fini(&error);
        throw WorkbookError(file.string() + ": " + words);
    }

    bool Has(const std::string& name) const { return zip_name_locate(zip.get(), name.c_str(), 0) >= 0; }

    pugi::xml_document Read(const std::string& name) const {
        zip_stat_t stat;
        const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> part(zip_fopen(zip.get(), name.c_str(), 0),
                                                                      &zip_fclose);
        // The order matters: stat is filled only once zip_stat has succeeded, and its size is
        // checked before that much memory is taken.
        if (!part || zip_stat(zip.get(), name.c_str(), 0, &stat) != 0 || stat.size > LargestPart)
            throw WorkbookError("the workbook has no readable " + name);
        std::string text(stat.size, '\0');
        pugi::xml_document document;
        // A short read and a failed one both miss the expected size. The parse option keeps a text
        // made only of spaces when it is all that its element holds, so a blank cell text
        // survives.
        if (zip_fread(part.get(), text.data(), text.size()) != static_cast<zip_int64_t>(text.size()) ||
            !document.load_buffer(text.data(), text.size(),
                                  pugi::parse_default | pugi::parse_ws_pcdata_single))
            throw WorkbookError("the workbook's " + name + " is damaged");
        WithoutPrefixes walker;
        document.traverse(walker);
        return document;
    }

private:
    // zip_discard closes the archive without trying to write anything back.
    std::unique_ptr<zip_t, decltype(&zip_discard)> zip{nullptr, &zip_discard};
};

// A text may be in several pieces, each with a look of its own; how it is read aloud is no part of it.
std::string TextOf(const pugi::xml_node& rich) {
    std::string text = rich.child("t").text().get();
    for (const pugi::xml_node& piece : rich.children("r")) text += piece.child("t").text().get();
    return text;
}

// "AB12" stands in the column 27, counted from 0.
std::size_t ColumnOf(const std::string& place) {
    // Letters are digits from 1 to 26, so that "A" and "AA" differ. In "AB12", A gives 1, B gives
    // 1 * 26 + 2 = 28, the digit ends the loop, and 27 is returned. Without a leading capital the
    // 0 wraps round to the largest value, which RowsOf refuses as too large.
    std::size_t column = 0;
    for (const char letter : place) {
        if (letter < 'A' || letter > 'Z' || column > MostColumns) break;
        column = column * 26 + static_cast<std::size_t>(letter - 'A' + 1);
    }
    return column - 1;
}

std::string ValueOf(const pugi::xml_node& cell, const std::vector<std::string>& texts) {
    const std::string kind = cell.attribute("t").value(), value = cell.child("v").text().get();
    if (kind == "inlineStr") return TextOf(cell.child("is"));
    if (kind == "b") return value == "1" ? "true" : "false";
    if (kind == "s") {
        // The value of such a cell is not its text but a position in the list of shared texts.
        const auto index = engine::ReadNumber<std::size_t>(value);
        if (!index || *index >= texts.size()) throw WorkbookError("a cell names a text that is not there");
        return texts[*index];
    }
    // Only cells marked as numbers, or not marked at all, are rewritten as numbers. Other kinds,
    // such as the "str" of a formula that yields text, pass unchanged, so "007" keeps its zeros
    // there.
    const std::optional<double> number = kind.empty() || kind == "n" ? engine::ReadReal(value) : std::nullopt;
    return number ? engine::GeneralText(*number) : value;
}

std::vector<std::vector<std::string>> RowsOf(const pugi::xml_node& sheet,
                                             const std::vector<std::string>& texts) {
    std::vector<std::vector<std::string>> rows;
    std::size_t columns = 0;
    // A row without a number follows the one before. One numbered 5 after two rows makes the list
    // five long and leaves the third and fourth empty. The count grows with each row, so
    // rows.back() is a fresh one.
    for (const pugi::xml_node& row : sheet.child("sheetData").children("row")) {
        // Empty rows and cells may be left out.
        const std::size_t count = std::max<std::size_t>(rows.size() + 1, row.attribute("r").as_uint());
        if (count > MostRows) throw WorkbookError("the workbook is too large");
        rows.resize(count);
        for (const pugi::xml_node& cell : row.children("c")) {
            const std::string place = cell.attribute("r").value();
            // A cell without a place comes right after the last one in its row.
            const std::size_t column = place.empty() ? rows.back().size() : ColumnOf(place);
            // Tested before the row is widened, so that a far-off place is refused before memory
            // is taken for it.
            columns = std::max(columns, column + 1);
            if (column >= MostColumns || rows.size() * columns > MostCells)
                throw WorkbookError("the workbook is too large");
            // The larger size is kept, so a cell that comes out of order does not cut off those
            // already read.
            rows.back().resize(std::max(rows.back().size(), column + 1));
            rows.back()[column] = ValueOf(cell, texts);
        }
    }
    for (std::vector<std::string>& row : rows) row.resize(columns);
    return rows;
}

} // namespace

std::vector<WorkbookSheet> XmlReader::ReadExcel(const std::filesystem::path& file) {
    const Archive archive(file);
    std::vector<std::string> texts;
    // Asked for first because Read throws when a part is missing, and a workbook without shared
    // texts may lack this one.
    if (archive.Has("xl/sharedStrings.xml")) {
        const pugi::xml_document shared = archive.Read("xl/sharedStrings.xml");
        for (const pugi::xml_node& each : shared.document_element().children("si"))
            texts.push_back(TextOf(each));
    }
    std::map<std::string, std::string> parts;
    const pugi::xml_document relations = archive.Read("xl/_rels/workbook.xml.rels");
    for (const pugi::xml_node& each : relations.document_element().children("Relationship")) {
        const std::string target = each.attribute("Target").value();
        // A leading slash counts from the root of the archive, anything else from "xl/":
        // "worksheets/sheet1.xml" becomes "xl/worksheets/sheet1.xml".
        parts[each.attribute("Id").value()] = target.starts_with('/') ? target.substr(1) : "xl/" + target;
    }
    std::vector<WorkbookSheet> sheets;
    const pugi::xml_document workbook = archive.Read("xl/workbook.xml");
    // The sheets come out in the order in which the workbook lists them, whatever their parts are
    // called.
    for (const pugi::xml_node& each : workbook.document_element().child("sheets").children("sheet")) {
        const pugi::xml_document sheet = archive.Read(parts[each.attribute("id").value()]);
        sheets.push_back({each.attribute("name").value(), RowsOf(sheet.document_element(), texts)});
    }
    return sheets;
}
