/*
 * Builds one self-contained SVG tree out of a source and the part files it points to. The
 * constructor copies the source element by element; a link met on the way goes through Link, which
 * opens the part file if need be, copies the wanted element into the shared defs and hands back
 * its new id. That copy may hold links itself, so Copy, CopyAttributes and Link call each other
 * until nothing new is asked for.
 */
#include "Picture.h"

#include <algorithm>
#include <fstream>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

Picture::Picture(const fs::path& file) {
    source = &Open(file, "");
    pugi::xml_node root = source->tree.document_element();
    if (!root.attribute("width") || !root.attribute("height")) {
        throw std::runtime_error(source->Place(root.offset_debug()) +
                                 "a picture needs the attributes width and height");
    }
    pugi::xml_node svg = drawing.append_child(root.name());
    CopyAttributes(*source, root, svg);
    shared = svg.append_child("defs");
    for (pugi::xml_node child : root.children()) Copy(*source, child, svg);
}

std::string Picture::Svg() const {
    std::ostringstream out;
    // Raw output adds no line breaks or indentation, which could show up as spaces between words.
    drawing.save(out, "", pugi::format_raw, pugi::encoding_utf8);
    return out.str();
}

std::set<fs::path> Picture::Files() const {
    std::set<fs::path> files;
    for (const auto& [file, sheet] : sheets) files.insert(file);
    return files;
}

std::string Picture::Sheet::Place(std::ptrdiff_t offset) const {
    auto line = 1 + std::count(text.begin(), text.begin() + std::max<std::ptrdiff_t>(offset, 0), '\n');
    return file.string() + ":" + std::to_string(line) + ": ";
}

Picture::Sheet& Picture::Open(const fs::path& file, const std::string& askedBy) {
    // The normal form is the key, so that "a/../hat.svg" and "hat.svg" are one sheet, read once.
    fs::path path = fs::absolute(file).lexically_normal();
    std::unique_ptr<Sheet>& sheet = sheets[path];
    if (sheet) return *sheet;

    std::ifstream in(path, std::ios::binary);
    if (!in) throw std::runtime_error(askedBy + "cannot read " + path.string());
    sheet = std::make_unique<Sheet>();
    sheet->file = path;
    sheet->text.assign(std::istreambuf_iterator<char>(in), {});
    // The new entry is already counted here: the source comes first and gets no prefix, the next
    // file gets "part1-", then "part2-".
    if (sheets.size() > 1) sheet->prefix = "part" + std::to_string(sheets.size() - 1) + "-";

    // Spaces between words of different colour count.
    auto result = sheet->tree.load_buffer(sheet->text.data(), sheet->text.size(),
                                          pugi::parse_default | pugi::parse_ws_pcdata, pugi::encoding_utf8);
    if (!result) throw std::runtime_error(sheet->Place(result.offset) + result.description());

    for (const pugi::xpath_node& found : sheet->tree.select_nodes("//*[@id]")) {
        pugi::xml_node node = found.node();
        std::string id = node.attribute("id").value();
        if (!sheet->elements.emplace(id, node).second) {
            throw std::runtime_error(sheet->Place(node.offset_debug()) + "a second element with the id " +
                                     id);
        }
    }
    return *sheet;
}

pugi::xml_node Picture::Copy(const Sheet& sheet, pugi::xml_node from, pugi::xml_node to) {
    if (from.type() != pugi::node_element) return to.append_copy(from);
    pugi::xml_node copy = to.append_child(from.name());
    CopyAttributes(sheet, from, copy);
    for (pugi::xml_node child : from.children()) Copy(sheet, child, copy);
    return copy;
}

void Picture::CopyAttributes(const Sheet& sheet, pugi::xml_node from, pugi::xml_node to) {
    constexpr std::string_view url = "url(";
    for (pugi::xml_attribute attribute : from.attributes()) {
        std::string name = attribute.name();
        std::string value = attribute.value();
        if (name == "id" && &sheet != source) continue; // Link names what is asked for

        if (name == "href" || name == "xlink:href") {
            name = "href";
            if (!value.starts_with("data:")) value = "#" + Link(sheet, from, value);
        }
        // One value may hold several links, as a style does. In the first part file "fill:url(#a)"
        // becomes "fill:url(#part1-a)" when a is one of its elements.
        for (size_t at = value.find(url); at != std::string::npos; at = value.find(url, at + 1)) {
            size_t begin = at + url.size(), end = value.find(')', begin);
            if (end == std::string::npos) break;
            value.replace(begin, end - begin, "#" + Link(sheet, from, value.substr(begin, end - begin)));
        }
        to.append_attribute(name.c_str()) = value.c_str();
    }
}

// The id, within the finished drawing, of what "file.svg#id" or "#id" means in this sheet.
std::string Picture::Link(const Sheet& sheet, pugi::xml_node node, std::string_view target) {
    std::string place = sheet.Place(node.offset_debug());
    size_t hash = target.find('#');
    if (hash == std::string_view::npos) {
        throw std::runtime_error(place + "expected file.svg#id or #id, not " + std::string(target));
    }
    std::string id(target.substr(hash + 1));
    // A file name counts from the folder of the sheet that holds the link, not from that of the
    // source.
    const Sheet& home = hash == 0 ? sheet : Open(sheet.file.parent_path() / target.substr(0, hash), place);

    auto element = home.elements.find(id);
    if (element == home.elements.end()) {
        // A part may leave something open for the picture to fill in.
        if (hash == 0 && source->elements.contains(id)) return id;
        throw std::runtime_error(place + "there is no " + id + " in " + home.file.string());
    }
    // Elements of the source keep their ids and are copied in their own place, so the defs needs
    // nothing.
    if (&home == source) return id;

    std::string name = home.prefix + id;
    // The name is taken before the copy is made: an element asked for again gets no second copy,
    // and parts that link to each other in a circle do not recurse forever. CopyAttributes has
    // dropped the old id.
    if (taken.insert(name).second) Copy(home, element->second, shared).append_attribute("id") = name.c_str();
    return name;
}
