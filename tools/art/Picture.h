#pragma once

#include <pugixml.hpp>

#include <filesystem>
#include <map>
#include <memory>
#include <set>
#include <string>

// An SVG source as one complete drawing: elements taken from shared part files become part
// of it, so that any SVG renderer can draw it.
class Picture {
public:
    // Throws std::runtime_error with file and line when something in a source is wrong.
    explicit Picture(const std::filesystem::path& source);

    std::string Svg() const;
    // The source and every part file that was read for it.
    std::set<std::filesystem::path> Files() const;

private:
    struct Sheet {
        std::filesystem::path file;
        std::string text;
        pugi::xml_document tree;
        std::map<std::string, pugi::xml_node> elements;
        std::string prefix; // keeps the ids of different files apart; none in the source itself

        std::string Place(std::ptrdiff_t offset) const;
    };

    Sheet& Open(const std::filesystem::path& file, const std::string& askedBy);
    pugi::xml_node Copy(const Sheet& sheet, pugi::xml_node from, pugi::xml_node to);
    void CopyAttributes(const Sheet& sheet, pugi::xml_node from, pugi::xml_node to);
    std::string Link(const Sheet& sheet, pugi::xml_node node, std::string_view target);

    std::map<std::filesystem::path, std::unique_ptr<Sheet>> sheets;
    Sheet* source;
    pugi::xml_document drawing;
    pugi::xml_node shared;
    std::set<std::string> taken;
};
