#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/FieldText.h"

#include <memory>
#include <string>
#include <string_view>
#include <tuple>
#include <typeinfo>
#include <vector>

namespace engine {

class SceneObject;

// What screens may say about a kind of component: made from its DESCRIBE list.
struct FieldType {
    std::string_view name;
    // Reads the field from a screen's text; what is wrong goes into the source's error.
    void (*read)(Component&, FieldSource&);
};

struct OperationType {
    std::string_view name;
    std::size_t arguments;
    // Makes a call of the operation with the arguments of the source.
    Action (*bind)(const FieldSource& where, Component*, const std::vector<std::string>& arguments,
                   std::string& error);
};

struct ComponentType {
    std::string_view name;
    const std::type_info* type;
    bool stepping;
    std::unique_ptr<Component> (*make)();
    Component* (*findOn)(const SceneObject&);
    std::vector<FieldType> fields;
    std::vector<OperationType> operations;

    const FieldType* FindField(std::string_view fieldName) const;
    // The operation of that name with so many arguments.
    const OperationType* FindOperation(std::string_view operationName, std::size_t arguments) const;
};

const ComponentType* FindComponentType(std::string_view name);
const ComponentType* TypeOf(const Component& component);
// All kinds, by name.
std::vector<const ComponentType*> AllComponentTypes();

namespace detail {

void Register(ComponentType type);

template<class T, auto Field>
void ReadFieldOf(Component& component, FieldSource& source) {
    ReadField(source, static_cast<T&>(component).*Field);
}

template<class T, auto Operation, class... Args>
Action BindOperation(const FieldSource& where, Component* component, const std::vector<std::string>& texts,
                     std::string& error) {
    std::tuple<std::remove_cvref_t<Args>...> values;
    std::size_t index = 0;
    const auto read = [&](auto& value) {
        FieldSource argument = where;
        argument.text = texts[index++];
        ReadField(argument, value);
        if (!argument.error.empty()) error = argument.error;
    };
    std::apply([&](auto&... value) { (read(value), ...); }, values);
    Action action;
    const auto call = [component, values] {
        std::apply([&](const auto&... value) { (static_cast<T*>(component)->*Operation)(value...); }, values);
    };
    if (component) action.Add(component, call);
    return action;
}

template<class T, auto Operation, class Owner, class... Args>
OperationType MakeOperation(std::string_view name, void (Owner::*)(Args...)) {
    return {name, sizeof...(Args), &BindOperation<T, Operation, Args...>};
}

template<class T>
bool RegisterComponent() {
    ComponentType type;
    type.name = T::TypeName;
    type.type = &typeid(T);
    type.stepping = SceneObject::WantsSteps<T>;
    type.make = [] { return std::unique_ptr<Component>(std::make_unique<T>()); };
    type.findOn = [](const SceneObject& object) -> Component* { return object.Get<T>(); };
    VisitMembers<T>([&]<auto member>(std::string_view name) {
        if constexpr (std::is_member_function_pointer_v<decltype(member)>) {
            type.operations.push_back(MakeOperation<T, member>(name, member));
        } else {
            type.fields.push_back({name, &ReadFieldOf<T, member>});
        }
    });
    Register(std::move(type));
    return true;
}

} // namespace detail
} // namespace engine

// Makes a described component known to screen files. Stands once, in the component's .cpp.
#define COMPONENT(Type)                                                                                      \
    [[maybe_unused]] static const bool registered##Type = engine::detail::RegisterComponent<Type>();
