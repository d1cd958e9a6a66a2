#pragma once

#include <filesystem>
#include <stdexcept>
#include <string>
#include <vector>

// A sheet of a workbook: its rows from the first on, each with a text for every column.
struct WorkbookSheet {
    std::string name;
    std::vector<std::vector<std::string>> rows;
};

class WorkbookError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Reads what people write with a spreadsheet program.
class XmlReader {
public:
    // All sheets of an .xlsx file, with what their formulas came to. A date is its number of days, as the
    // file has it. Throws a WorkbookError that says what is wrong with the file.
    static std::vector<WorkbookSheet> ReadExcel(const std::filesystem::path& file);
};
