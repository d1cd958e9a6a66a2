/*
 * Parses a text into a pugixml tree and hands out small elements, each a node together with shared
 * ownership of the whole document. Parse makes the document and its outermost element; All and
 * Children make further ones that share it, so an element stays usable after the one it came from
 * is gone. Mistakes travel as XmlError: LoadXml and ForEach catch them and log them with their
 * place, while Parse and Get leave them to the caller.
 */
#include "base/XmlElement.h"

#include "engine/Log.h"
#include "engine/Resources.h"

#include <pugixml.hpp>

#include <algorithm>
#include <cctype>

struct XmlElement::Document {
    std::string file;
    std::string text;
    pugi::xml_document nodes;

    std::string PlaceAt(std::ptrdiff_t offset) const {
        const auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(text));
        return file + ":" + std::to_string(1 + std::count(text.begin(), end, '\n'));
    }
};

XmlElement XmlElement::Parse(std::string file, std::string text) {
    const auto document = std::make_shared<Document>();
    document->file = std::move(file);
    document->text = std::move(text);
    // load_buffer works on a copy, so the text stays whole for counting lines, and naming the
    // encoding spares a conversion that could shift the offsets. Trimming makes " 5 " between two
    // tags read as "5".
    const pugi::xml_parse_result result =
        document->nodes.load_buffer(document->text.data(), document->text.size(),
                                    pugi::parse_default | pugi::parse_trim_pcdata, pugi::encoding_utf8);
    if (!result) throw XmlError(document->PlaceAt(result.offset) + ": " + result.description());
    return {document, document->nodes.document_element().internal_object()};
}

std::optional<XmlElement> XmlElement::LoadXml(const std::string& name) {
    const auto text = engine::World::Current().Get<engine::Resources>().LoadText("XmlSetting/" + name);
    if (!text) {
        engine::log::Error("there is no table " + name);
        return std::nullopt;
    }
    try {
        return XmlElement::Parse(name + ".xml", *text);
    } catch (const XmlError& error) {
        engine::log::Error(error.what());
        return std::nullopt;
    }
}

std::optional<std::string> XmlElement::Find(std::string_view name) const {
    const pugi::xml_node element(node);
    const std::string key(name);
    // An attribute wins over a child of the same name. One that is present but empty still counts
    // as found and gives an empty text, not nothing.
    if (const pugi::xml_attribute attribute = element.attribute(key.c_str())) return attribute.value();
    if (const pugi::xml_node child = element.child(key.c_str())) return child.text().get();
    return std::nullopt;
}

std::string XmlElement::Text() const {
    return pugi::xml_node(node).text().get();
}

std::vector<XmlElement> XmlElement::All(std::string_view name) const {
    struct Walker : pugi::xml_tree_walker {
        std::string_view name;
        std::vector<pugi::xml_node> found;
        bool for_each(pugi::xml_node& each) override {
            if (each.name() == name) found.push_back(each);
            // Returning false would end the whole walk at this node.
            return true;
        }
    } walker;
    walker.name = name;
    pugi::xml_node(node).traverse(walker);
    std::vector<XmlElement> elements;
    for (const pugi::xml_node& each : walker.found)
        elements.push_back(XmlElement(document, each.internal_object()));
    return elements;
}

std::vector<XmlElement> XmlElement::Children(std::string_view name) const {
    std::vector<XmlElement> elements;
    for (const pugi::xml_node& each : pugi::xml_node(node).children()) {
        // Texts and comments are children too; without the check of the type they would come along
        // when no name is given.
        if (each.type() == pugi::node_element && (name.empty() || each.name() == name))
            elements.push_back(XmlElement(document, each.internal_object()));
    }
    return elements;
}

void XmlElement::ForEach(std::string_view name, const std::function<void(const XmlElement&)>& read) const {
    for (const XmlElement& each : All(name)) {
        try {
            // Only an XmlError is held back here; anything else thrown ends the loop. A row
            // without its price is logged as "GoodSettings.xml:12: Good lacks Price".
            read(each);
        } catch (const XmlError& error) {
            engine::log::Error(each.Place() + ": " + std::string(name) + " " + error.what());
        }
    }
}

std::string XmlElement::Place() const {
    return document->PlaceAt(pugi::xml_node(node).offset_debug());
}

std::optional<bool> XmlElement::ReadTruth(std::string_view text) {
    std::string lower(text);
    // tolower is undefined for negative values, which the bytes of UTF-8 letters are where char is
    // signed; hence the unsigned char.
    std::ranges::transform(lower, lower.begin(), [](unsigned char c) { return std::tolower(c); });
    if (lower == "true") return true;
    if (lower == "false") return false;
    return std::nullopt;
}
