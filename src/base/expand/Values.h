#pragma once

#include "engine/Record.h"

#include <algorithm>
#include <iterator>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// Questions to a text, a list, an enumeration or a record.
namespace Expand {

inline bool IsNotNullOrEmpty(const std::optional<std::string>& text) {
    return text && !text->empty();
}

template<class List, class Element>
bool Contains(const List& list, const Element& element) {
    return std::ranges::find(list, element) != std::end(list);
}
// Whether it was new. From now on the list has it.
template<class Element>
bool AddNew(std::vector<Element>& list, const std::type_identity_t<Element>& element) {
    const bool isNew = !Contains(list, element);
    if (isNew) list.push_back(element);
    return isNew;
}

// Throws when the enumeration has no such name.
template<engine::Enumeration Enum>
Enum StringToEnum(std::string_view name) {
    return engine::ValueOf<Enum>(name).value();
}

// A record of another type that has the same values under the same names.
template<engine::Described Target, engine::Described Source>
Target TransReflection(const Source& source) {
    return engine::FromJson<Target>(engine::ToJson(source));
}

} // namespace Expand
