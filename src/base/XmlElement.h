#pragma once

#include "engine/Describe.h"
#include "engine/NumberText.h"

#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace pugi {
struct xml_node_struct;
}

// What an element of a table lacks, or has and should not.
class XmlError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// An element of an XML table. It knows the line it stands on, so that whoever wrote a mistake finds it.
//
//     table.ForEach("Good", [&](const XmlElement& row) {
//         goods.push_back({row.Get("GoodName"), row.Get<int>("Price")});
//     });
class XmlElement {
public:
    // The outermost element of a text. Throws an XmlError that names the line where it stops being XML.
    static XmlElement Parse(std::string file, std::string text);
    // A table of the game; nothing, with a line in the log, when there is none or it cannot be read.
    static std::optional<XmlElement> LoadXml(const std::string& name);

    bool Has(std::string_view name) const { return Find(name).has_value(); }
    // The attribute, or the first child element, of that name: as a text, a number, true or false, or the
    // value of an enumeration. Throws when it is missing or no such thing.
    template<class T = std::string>
    T Get(std::string_view name) const {
        const std::optional<std::string> text = Find(name);
        if (!text) throw XmlError("lacks " + std::string(name));
        if (std::optional<T> value = Read<T>(*text)) return *value;
        throw XmlError("cannot use the " + std::string(name) + " \"" + *text + "\"");
    }
    // What the element itself encloses.
    std::string Text() const;

    // All elements of that name below this one, at any depth, in the order in which they are written.
    std::vector<XmlElement> All(std::string_view name) const;
    // Those right below this one, or only those of that name.
    std::vector<XmlElement> Children(std::string_view name = {}) const;
    // Reads a row from each of them. One that throws is logged with its line, and the others go on.
    void ForEach(std::string_view name, const std::function<void(const XmlElement&)>& read) const;

    // "GoodSettings.xml:12"
    std::string Place() const;

private:
    struct Document;

    XmlElement(std::shared_ptr<const Document> document, pugi::xml_node_struct* node)
        : document(std::move(document)), node(node) {}

    std::optional<std::string> Find(std::string_view name) const;
    static std::optional<bool> ReadTruth(std::string_view text);

    template<class T>
    static std::optional<T> Read(const std::string& text) {
        if constexpr (std::is_same_v<T, std::string>) {
            return text;
        } else if constexpr (std::is_same_v<T, bool>) {
            return ReadTruth(text);
        } else if constexpr (engine::Enumeration<T>) {
            return engine::ValueOf<T>(text);
        } else {
            return engine::ReadNumber<T>(text);
        }
    }

    std::shared_ptr<const Document> document;
    pugi::xml_node_struct* node;
};
