/*
 * Reads single JSON values for the templates that walk described types, and words the complaints
 * when one does not fit. The readers try the forms they accept in turn and end in ThrowExpected,
 * which builds the path in its message from the chain of Places. Tables are read more leniently
 * than saved records.
 */
#include "engine/Record.h"

#include "engine/Log.h"
#include "engine/NumberText.h"

#include <algorithm>

namespace engine {

namespace detail {

// Built from the outermost place inwards: member "pupils", then element 2, then member "name"
// gives "pupils[2].name". A nameless outermost place adds nothing.
std::string Place::Path() const {
    std::string path = outer ? outer->Path() : "";
    if (!member.empty()) {
        if (!path.empty()) path += '.';
        path += member;
    } else if (outer) {
        path += '[' + std::to_string(index) + ']';
    }
    return path;
}

void ThrowExpected(std::string_view expected, const Json& found, const Place& place) {
    std::string text = WriteJson(found);
    if (text.size() > 60) text = text.substr(0, 60) + "...";
    const std::string path = place.Path();
    throw RecordError((path.empty() ? "the record" : path) + ": expected " + std::string(expected) +
                      ", found " + text);
}

void LogNotFinite(const Place& place) {
    log::Error(place.Path() + " is no number any more; 0 is saved instead");
}
void LogUnknownValue(std::int64_t number, std::string_view enumeration, const Place& place) {
    log::Warning(place.Path() + ": " + std::to_string(number) + " is no " + std::string(enumeration) +
                 "; the member stays as it was");
}
void LogCutRecord(std::string_view type, const Place& place) {
    log::Error(place.Path() + " holds a record of a derived type; only what it has as " + std::string(type) +
               " is saved");
}

std::int64_t IntegerOf(const Json& json, const Place& place, Reading reading, std::string_view expected) {
    // An unsigned number above the signed 64-bit range would come out wrong, so it falls through
    // to the error.
    if (json.is_number_integer() &&
        !(json.is_number_unsigned() && !std::in_range<std::int64_t>(json.get<std::uint64_t>())))
        return json.get<std::int64_t>();
    if (json.is_number_float()) {
        const double real = json.get<double>();
        // 5.0 passes as 5, 5.5 does not. Below 2^53 a double holds whole numbers exactly; the
        // bound also keeps out infinity.
        if (std::trunc(real) == real && std::abs(real) < 0x1p53) return static_cast<std::int64_t>(real);
    }
    if (json.is_string() && reading == Reading::Table) {
        if (const auto number = ReadInteger(json.get_ref<const std::string&>())) return *number;
    }
    ThrowExpected(expected, json, place);
}

double RealOf(const Json& json, const Place& place, Reading reading) {
    if (json.is_number()) return json.get<double>();
    if (json.is_string() && reading == Reading::Table) {
        if (const auto number = ReadReal(json.get_ref<const std::string&>())) return *number;
    }
    ThrowExpected("a number", json, place);
}

bool TruthOf(const Json& json, const Place& place, Reading reading) {
    if (json.is_boolean()) return json.get<bool>();
    if (reading == Reading::Table) {
        if (json == "true" || json == "1" || json == 1) return true;
        if (json == "false" || json == "0" || json == 0) return false;
    }
    ThrowExpected("true or false", json, place);
}

std::string TextOf(const Json& json, const Place& place, Reading reading) {
    if (json.is_string()) return json.get<std::string>();
    // Null is an empty text in saved records as well as in tables.
    if (json.is_null()) return "";
    if (reading == Reading::Table && json.is_primitive()) return WriteJson(json);
    ThrowExpected("a text", json, place);
}

const Json& ObjectOf(const Json& json, const Place& place) {
    if (!json.is_object()) ThrowExpected("an object", json, place);
    return json;
}

void AddMember(Json& object, std::string_view name, Json value) {
    object[std::string(name)] = std::move(value);
}

// Points into the object, so it is valid only as long as that stays unchanged. Null lets the
// caller keep the member's value.
const Json* FindMember(const Json& object, std::string_view name) {
    const auto found = object.find(name);
    return found == object.end() ? nullptr : &*found;
}

Json PairsOf(std::string_view text) {
    Json pairs = Json::object();
    if (text == "-") return pairs;
    while (!text.empty()) {
        const std::string_view item = text.substr(0, text.find(';'));
        // For "milk:5;bread:3" the first round removes 7 characters with the semicolon; the last
        // item has none, so the count is held to what is left.
        text.remove_prefix(std::min(text.size(), item.size() + 1));
        // Without a colon the whole item is the key, with an empty text as value. Further colons
        // stay in the value, and a repeated key keeps its last value.
        const std::size_t colon = std::min(item.find(':'), item.size());
        pairs[std::string(item.substr(0, colon))] = item.substr(std::min(colon + 1, item.size()));
    }
    return pairs;
}

} // namespace detail

void LogBadRow(std::string_view table, std::size_t row, std::string_view reason) {
    log::Error(std::string(table) + ", row " + std::to_string(row) + ": " + std::string(reason));
}

const Json& RowsOf(const Json& table, std::string_view name) {
    // Static because a reference to it is returned.
    static const Json none = Json::array();
    if (table.is_array()) return table;
    log::Error(std::string(name) + " is no list of rows");
    return none;
}

Json WithMembersNamed(const Json& row, const Columns& columns) {
    Json named = row;
    for (const auto& [column, member] : columns) {
        // Looked up in the untouched row, so two columns can trade names. The old name stays in
        // the copy beside the new one, and a renamed column replaces a value already there.
        if (const auto found = row.find(column); found != row.end()) named[member] = *found;
    }
    return named;
}

} // namespace engine
