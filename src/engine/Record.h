#pragma once

#include "engine/Describe.h"
#include "engine/JsonText.h"

#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

// Described types as JSON and back.
//
//     struct Chick {
//         std::string name;
//         float weight = 0.04f;
//         bool IsHeavy() const { return weight > 1; } // saved, not read back
//         DESCRIBE(Chick, void, name, weight, IsHeavy)
//     };
//     std::string text = WriteJson(ToJson(chick));
//     Chick again = FromJson<Chick>(ParseJson(text));
//
// Members the text lacks keep what the constructor gave them; what the type lacks is skipped.
// Members may be numbers, texts, enumerations, described types, and optionals, shared pointers, vectors and
// maps of these.
//
// What a record cannot be, whoever wrote the text, it says itself as `bool IsPossible() const`; it is asked
// after reading, so that nobody else has to.

namespace engine {

// A value that does not fit the member it belongs to. The message names the member and what it expects.
class RecordError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Saved records are read to the letter. In tables, which people write, a number may stand as a text
// ("+5"), and a map too ("milk:5;bread:3", or "-" for none).
enum class Reading { Saved, Table };

namespace detail {

// Where in a record something stands, for messages.
struct Place {
    const Place* outer = nullptr;
    std::string_view member;
    std::size_t index = 0; // of an element, which has no name

    std::string Path() const;
};

[[noreturn]] void ThrowExpected(std::string_view expected, const Json& found, const Place& place);
void LogNotFinite(const Place& place);
void LogUnknownValue(std::int64_t number, std::string_view enumeration, const Place& place);
void LogCutRecord(std::string_view type, const Place& place);

std::int64_t IntegerOf(const Json& json, const Place& place, Reading reading,
                       std::string_view expected = "a whole number");
double RealOf(const Json& json, const Place& place, Reading reading);
bool TruthOf(const Json& json, const Place& place, Reading reading);
std::string TextOf(const Json& json, const Place& place, Reading reading);
const Json& ObjectOf(const Json& json, const Place& place);
void AddMember(Json& object, std::string_view name, Json value);
const Json* FindMember(const Json& object, std::string_view name);
Json PairsOf(std::string_view text);

template<class T>
concept MapLike = requires {
    typename T::key_type;
    typename T::mapped_type;
};
template<class T>
concept ListLike = requires(T list, typename T::value_type element) { list.push_back(std::move(element)); };
template<class T>
concept MayBeAbsent = requires(T value) {
    value.reset();
    *value;
};

template<class T>
Json Write(const T& value, const Place& place);
template<class T>
void Read(const Json& json, T& value, const Place& place, Reading reading);

template<Described T>
Json WriteMembers(const T& record, const Place& place) {
    Json object = Json::object();
    VisitMembers<T>([&]<auto member>(std::string_view name) {
        using Member = decltype(member);
        if constexpr (std::is_member_object_pointer_v<Member>) {
            AddMember(object, name, Write(record.*member, Place{&place, name}));
        } else if constexpr (std::is_invocable_v<Member, const T&>) {
            if constexpr (!std::is_void_v<std::invoke_result_t<Member, const T&>>)
                AddMember(object, name, Write((record.*member)(), Place{&place, name}));
        }
    });
    return object;
}

template<Described T>
void ReadMembers(const Json& json, T& record, const Place& place, Reading reading) {
    const Json& object = ObjectOf(json, place);
    VisitMembers<T>([&]<auto member>(std::string_view name) {
        if constexpr (std::is_member_object_pointer_v<decltype(member)>) {
            if (const Json* found = FindMember(object, name))
                Read(*found, record.*member, Place{&place, name}, reading);
        }
    });
    if constexpr (requires { record.IsPossible(); }) {
        if (!record.IsPossible()) ThrowExpected("a possible " + std::string(T::TypeName), json, place);
    }
}

template<class T>
Json WriteTarget(const T& target, const Place& place) {
    if constexpr (Described<T> && std::is_polymorphic_v<T>) {
        if (typeid(target) != typeid(T)) LogCutRecord(T::TypeName, place);
    }
    return Write(target, place);
}

template<class Pointer>
void ReadTarget(const Json& json, Pointer& pointer, const Place& place, Reading reading) {
    using Target = std::remove_reference_t<decltype(*pointer)>;
    if constexpr (requires { pointer.emplace(); }) {
        Read(json, pointer.emplace(), place, reading);
    } else {
        pointer = std::make_shared<Target>();
        Read(json, *pointer, place, reading);
    }
}

template<class Key>
std::string KeyText(const Key& key) {
    if constexpr (Enumeration<Key>) {
        return NameOf(key);
    } else if constexpr (std::integral<Key>) {
        return std::to_string(key);
    } else {
        return key;
    }
}

template<class T>
Json Write(const T& value, const Place& place) {
    if constexpr (Described<T>) {
        return WriteMembers(value, place);
    } else if constexpr (std::is_enum_v<T>) {
        return static_cast<std::int64_t>(value);
    } else if constexpr (std::floating_point<T>) {
        if (std::isfinite(value)) return static_cast<double>(value);
        LogNotFinite(place);
        return 0.0;
    } else if constexpr (std::integral<T> || std::convertible_to<T, std::string_view> ||
                         std::same_as<T, Json>) {
        return value;
    } else if constexpr (MayBeAbsent<T>) {
        return value ? WriteTarget(*value, place) : Json();
    } else if constexpr (MapLike<T>) {
        Json object = Json::object();
        for (const auto& [key, entry] : value) {
            const std::string name = KeyText(key);
            object[name] = Write(entry, Place{&place, name});
        }
        return object;
    } else {
        static_assert(ListLike<T>, "members of this type cannot be saved");
        Json array = Json::array();
        for (const typename T::value_type& element : value)
            array.push_back(Write(element, Place{&place, {}, array.size()}));
        return array;
    }
}

template<class T>
void Read(const Json& json, T& value, const Place& place, Reading reading) {
    if constexpr (Described<T>) {
        ReadMembers(json, value, place, reading);
    } else if constexpr (std::is_enum_v<T>) {
        if (json.is_string()) {
            if (const auto named = ValueOf<T>(json.template get_ref<const std::string&>())) {
                value = *named;
                return;
            }
        }
        const std::int64_t number = IntegerOf(json, place, reading, EnumerationName(T{}));
        for (const auto& each : EnumerationValues(T{})) {
            if (static_cast<std::int64_t>(each.value) != number) continue;
            value = each.value;
            return;
        }
        if (reading == Reading::Table) ThrowExpected(EnumerationName(T{}), json, place);
        LogUnknownValue(number, EnumerationName(T{}), place);
    } else if constexpr (std::same_as<T, bool>) {
        value = TruthOf(json, place, reading);
    } else if constexpr (std::integral<T>) {
        const std::int64_t number = IntegerOf(json, place, reading);
        if (!std::in_range<T>(number)) ThrowExpected("a smaller number", json, place);
        value = static_cast<T>(number);
    } else if constexpr (std::floating_point<T>) {
        const double real = RealOf(json, place, reading);
        if (std::abs(real) > std::numeric_limits<T>::max()) ThrowExpected("a smaller number", json, place);
        value = static_cast<T>(real);
    } else if constexpr (std::same_as<T, std::string>) {
        value = TextOf(json, place, reading);
    } else if constexpr (std::same_as<T, Json>) {
        value = json;
    } else if constexpr (MayBeAbsent<T>) {
        value.reset();
        if (!json.is_null()) ReadTarget(json, value, place, reading);
    } else if constexpr (MapLike<T>) {
        value = T{};
        if (json.is_null()) return;
        const bool asText = json.is_string() && reading == Reading::Table;
        const Json pairs = asText ? PairsOf(json.template get_ref<const std::string&>()) : Json();
        for (const auto& [name, entry] : ObjectOf(asText ? pairs : json, place).items()) {
            const Place inside{&place, name};
            typename T::key_type key{};
            Read(Json(name), key, inside, Reading::Table);
            Read(entry, value[key], inside, reading);
        }
    } else {
        static_assert(ListLike<T>, "members of this type cannot be read");
        value.clear();
        if (json.is_null()) return;
        if (!json.is_array()) ThrowExpected("a list", json, place);
        for (const Json& entry : json) {
            // Nobody saves a pupil who is nobody.
            if (MayBeAbsent<typename T::value_type> && entry.is_null()) continue;
            typename T::value_type element{};
            Read(entry, element, Place{&place, {}, value.size()}, reading);
            value.push_back(std::move(element));
        }
    }
}

} // namespace detail

template<class T>
Json ToJson(const T& record) {
    return detail::Write(record, {});
}

// Throws a RecordError. The name is the record's own, for the message. Members that the text lacks keep what
// the given record has.
template<class T>
T FromJson(const Json& json, std::string_view name = {}, T record = {}) {
    detail::Read(json, record, detail::Place{nullptr, name}, Reading::Saved);
    return record;
}

// Columns of a table that are called otherwise than the members they fill: {"智商Addition", "智力Addition"}.
using Columns = std::vector<std::pair<std::string, std::string>>;

// Tells about a row that cannot be used. The game goes on without it.
void LogBadRow(std::string_view table, std::size_t row, std::string_view reason);
const Json& RowsOf(const Json& table, std::string_view name);
Json WithMembersNamed(const Json& row, const Columns& columns);

// The rows of a table: an array of objects.
template<class T>
std::vector<T> ReadTable(std::string_view name, const Json& table, const Columns& columns = {}) {
    std::vector<T> rows;
    std::size_t number = 0;
    for (const Json& row : RowsOf(table, name)) {
        ++number;
        try {
            T record{};
            detail::Read(WithMembersNamed(row, columns), record, {}, Reading::Table);
            rows.push_back(std::move(record));
        } catch (const RecordError& error) {
            LogBadRow(name, number, error.what());
        }
    }
    return rows;
}

} // namespace engine
