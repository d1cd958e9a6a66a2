/*
 * Keeps one table of component kinds by name and answers lookups in it. Register fills it while
 * the program's static objects are set up; later readers get pointers into it, and from a kind's
 * entry they find its fields and operations.
 */
#include "engine/ComponentType.h"

#include <algorithm>
#include <map>

namespace engine {

namespace {

std::map<std::string_view, ComponentType>& Types() {
    static std::map<std::string_view, ComponentType> types;
    return types;
}

} // namespace

const FieldType* ComponentType::FindField(std::string_view fieldName) const {
    // The most derived one of that name stands last.
    const auto found = std::find_if(fields.rbegin(), fields.rend(),
                                    [&](const FieldType& field) { return field.name == fieldName; });
    return found == fields.rend() ? nullptr : &*found;
}

const OperationType* ComponentType::FindOperation(std::string_view operationName,
                                                  std::size_t arguments) const {
    const auto found =
        std::find_if(operations.rbegin(), operations.rend(), [&](const OperationType& operation) {
            return operation.name == operationName && operation.arguments == arguments;
        });
    return found == operations.rend() ? nullptr : &*found;
}

const ComponentType* FindComponentType(std::string_view name) {
    const auto found = Types().find(name);
    return found == Types().end() ? nullptr : &found->second;
}

const ComponentType* TypeOf(const Component& component) {
    for (const auto& [name, type] : Types()) {
        // The exact dynamic type must match: an unregistered subclass of a registered kind gives
        // null.
        if (*type.type == typeid(component)) return &type;
    }
    return nullptr;
}

std::vector<const ComponentType*> AllComponentTypes() {
    std::vector<const ComponentType*> all;
    for (const auto& [name, type] : Types()) all.push_back(&type);
    return all;
}

void detail::Register(ComponentType type) {
    Types().emplace(type.name, std::move(type));
}

} // namespace engine
