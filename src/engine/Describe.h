#pragma once

#include <array>
#include <concepts>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

// A type lists its members once, and an enumeration its values. From these lists come saved records, the
// fields a screen file can set, the operations a button can call, and the names printed in texts.
//
//     class WarningMessagePanel : public PellPanel {
//         Ref<PellText> message;
//         DESCRIBE(WarningMessagePanel, PellPanel, message)
//     };
//
// The second entry is the described base, or void. Members are fields, or operations that a screen may call.
// An overloaded operation is listed with its arguments: (MoveIn, MoveInDerection).
// In a record, a const operation without arguments is a value that is saved and not read back.
//
//     ENUMERATION(SaverPoint, Morning, AfterClass, InClass, FreeAcion)
//     ENUMERATION(PackageChannel, Tallo = 0, ORVIK = 1)

namespace engine::detail {

template<class Type, class... Args>
using OperationOf = void (Type::*)(Args...);

// Takes the place of a value's number in the list of an enumeration: "A = 5" leaves A.
template<class Enum>
struct IgnoreNumber {
    Enum value;
    constexpr explicit IgnoreNumber(Enum value) : value(value) {}
    template<class Number>
    constexpr const IgnoreNumber& operator=(Number) const {
        return *this;
    }
    constexpr operator Enum() const { return value; }
};

constexpr std::string_view UpToNumber(std::string_view item) {
    const std::size_t end = item.find_first_of(" =");
    return end == std::string_view::npos ? item : item.substr(0, end);
}

template<class Enum>
struct EnumValue {
    Enum value;
    std::string_view name;
};

} // namespace engine::detail

// For each item of a list: macro(type, item). The depth allows lists of some 300 items.
#define ENGINE_PARENS ()
#define ENGINE_EXPAND(...) ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(ENGINE_EXPAND3(__VA_ARGS__))))
#define ENGINE_EXPAND3(...) ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(ENGINE_EXPAND2(__VA_ARGS__))))
#define ENGINE_EXPAND2(...) ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(ENGINE_EXPAND1(__VA_ARGS__))))
#define ENGINE_EXPAND1(...) ENGINE_EXPAND0(ENGINE_EXPAND0(ENGINE_EXPAND0(ENGINE_EXPAND0(__VA_ARGS__))))
#define ENGINE_EXPAND0(...) __VA_ARGS__
#define ENGINE_EACH(macro, type, ...) __VA_OPT__(ENGINE_EXPAND(ENGINE_EACH_ONE(macro, type, __VA_ARGS__)))
#define ENGINE_EACH_ONE(macro, type, item, ...)                                                              \
    macro(type, item) __VA_OPT__(ENGINE_EACH_NEXT ENGINE_PARENS(macro, type, __VA_ARGS__))
#define ENGINE_EACH_NEXT() ENGINE_EACH_ONE

// Whether an item stands in parentheses.
#define ENGINE_PROBE(...) ~, WITH_ARGUMENTS
#define ENGINE_SECOND(first, second, ...) second
#define ENGINE_CHOOSE(...) ENGINE_SECOND(__VA_ARGS__)
#define ENGINE_CONCAT(a, b) ENGINE_CONCAT_(a, b)
#define ENGINE_CONCAT_(a, b) a##b

#define ENGINE_MEMBER(type, item)                                                                            \
    ENGINE_CONCAT(ENGINE_MEMBER_, ENGINE_CHOOSE(ENGINE_PROBE item, PLAIN, ~))(type, item)
#define ENGINE_MEMBER_PLAIN(type, member) visit.template operator()<&type::member>(#member);
#define ENGINE_MEMBER_WITH_ARGUMENTS(type, item) ENGINE_OVERLOAD(type, ENGINE_UNPACK item)
#define ENGINE_UNPACK(...) __VA_ARGS__
#define ENGINE_OVERLOAD(...) ENGINE_OVERLOAD_(__VA_ARGS__)
#define ENGINE_OVERLOAD_(type, name, ...)                                                                    \
    visit.template                                                                                           \
    operator()<static_cast<engine::detail::OperationOf<type __VA_OPT__(, ) __VA_ARGS__>>(&type::name)>(      \
        #name);

#define DESCRIBE(Type, Base, ...)                                                                            \
public:                                                                                                      \
    using DescribedType = Type;                                                                              \
    using DescribedBase = Base;                                                                              \
    [[maybe_unused]] static constexpr std::string_view TypeName = #Type;                                     \
    /* Calls visit.operator()<&Type::member>("member") for each own member, in order. */                     \
    template<class Visitor>                                                                                  \
    static void VisitOwnMembers([[maybe_unused]] Visitor&& visit) {                                          \
        ENGINE_EACH(ENGINE_MEMBER, Type, __VA_ARGS__)                                                        \
    }

#define ENGINE_ENUM_VALUE(type, item)                                                                        \
    engine::detail::EnumValue<type>{(engine::detail::IgnoreNumber<type>)type::item,                          \
                                    engine::detail::UpToNumber(#item)},

#define ENUMERATION(Type, ...)                                                                               \
    enum class Type { __VA_ARGS__ };                                                                         \
    [[maybe_unused]] constexpr std::string_view EnumerationName(Type) {                                      \
        return #Type;                                                                                        \
    }                                                                                                        \
    [[maybe_unused]] constexpr auto EnumerationValues(Type) {                                                \
        return std::to_array<engine::detail::EnumValue<Type>>(                                               \
            {ENGINE_EACH(ENGINE_ENUM_VALUE, Type, __VA_ARGS__)});                                            \
    }

namespace engine {

template<class T>
concept Described = requires { typename T::DescribedType; } && std::same_as<typename T::DescribedType, T>;

template<class T>
concept Enumeration = std::is_enum_v<T> && requires(T value) { EnumerationValues(value); };

// Visits the members of the described bases first, then the own ones.
template<Described T, class Visitor>
void VisitMembers(Visitor&& visit) {
    if constexpr (!std::is_void_v<typename T::DescribedBase>) {
        if constexpr (Described<typename T::DescribedBase>) VisitMembers<typename T::DescribedBase>(visit);
    }
    T::VisitOwnMembers(visit);
}

// A new one whose listed fields are the same.
template<Described T>
std::unique_ptr<T> CopyOf(const T& original) {
    auto copy = std::make_unique<T>();
    VisitMembers<T>([&]<auto member>(std::string_view) {
        if constexpr (std::is_member_object_pointer_v<decltype(member)>) (*copy).*member = original.*member;
    });
    return copy;
}

// The name of an enumeration's value; the number as text when no value has it.
template<Enumeration Enum>
std::string NameOf(Enum value) {
    for (const auto& each : EnumerationValues(Enum{})) {
        if (each.value == value) return std::string(each.name);
    }
    return std::to_string(static_cast<int>(value));
}

template<Enumeration Enum>
std::optional<Enum> ValueOf(std::string_view name) {
    for (const auto& each : EnumerationValues(Enum{})) {
        if (each.name == name) return each.value;
    }
    return std::nullopt;
}

} // namespace engine
