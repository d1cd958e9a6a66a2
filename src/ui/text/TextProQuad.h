#pragma once

#include "base/TransformTool.h"
#include "ui/text/TextPro.h"

#include <string>
#include <string_view>

// Turns the names of pictures in a text, "[InspoImg]" or "[ClockImg, Wait]", into room for the pictures. The
// second word names what a click on the picture does: eventDict="Wait = ClockPanel.Wait".
class TextProQuad : public Component {
public:
    char tagStartChar = '[';
    char tagEndChar = ']';
    char tagSplitChar = ',';
    SerializationEventDict eventDict;
    Ref<::TextPro> TextPro;
    // The text as it was given.
    std::string OriginalText;

    // Takes the text of its own object.
    void InitThis();
    void SetTextProText(const std::string& text);

    DESCRIBE(TextProQuad, void, eventDict)

private:
    Action FindClick(std::string_view picture, std::string_view event) const;
};
