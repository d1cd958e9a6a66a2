/*
 * Dresses a line about a gain or a loss with a picture and a colour. The first sign with a digit
 * behind it decides between gain and loss and marks where the colour begins. A line without one is
 * returned unchanged.
 */
#include "pupils/events/OutcomeLine.h"

#include <cctype>
#include <string_view>

namespace {

// A sign with a number behind it; the end of the line when there is none.
std::size_t FindChange(const std::string& line) {
    for (std::size_t i = 0; i + 1 < line.size(); ++i) {
        // The cast matters because the bytes of Chinese text can be negative as char, which
        // std::isdigit must not be given.
        if ((line[i] == '+' || line[i] == '-') && std::isdigit(static_cast<unsigned char>(line[i + 1])))
            return i;
    }
    return line.size();
}

std::string PictureOf(const std::string& line, bool isLoss) {
    constexpr std::pair<std::string_view, std::string_view> pictures[]{
        {"好感度", "[HeartImg]"}, {"知识", "[BulbImg]"}, {"灵感", "[InspoImg]"}};
    if (line.find("心情") != std::string::npos) return isLoss ? "[SadImg]" : "[SmileImg]";
    for (const auto& [word, picture] : pictures) {
        if (line.find(word) != std::string::npos) return std::string(picture);
    }
    return {};
}

} // namespace

std::string OutcomeLine(const std::string& line, Ground ground) {
    const std::size_t change = FindChange(line);
    if (change == line.size()) return line;
    const bool isLoss = line[change] == '-';
    const std::string colour = ground == Ground::Paper ? (isLoss ? "red" : "green")
                               : isLoss                ? "redChalk"
                                                       : "lamp";
    // On paper "阿禾同学心情-2" becomes "[SadImg]阿禾同学心情<color=red>-2</color>"; the colour runs to the
    // end of the line.
    return PictureOf(line, isLoss) + line.substr(0, change) + "<color=" + colour + ">" + line.substr(change) +
           "</color>";
}
