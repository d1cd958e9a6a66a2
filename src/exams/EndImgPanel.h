#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;
struct Ending;

// An ending: its picture, and the story that is written under it line by line.
class EndImgPanel : public Component {
public:
    Ref<UIAnimation> Content;
    Ref<engine::Image> Picture;
    Ref<engine::Text> Title;
    Ref<engine::Text> RequirementText;
    Ref<engine::Text> EffectText;
    // It grows with every line.
    Ref<SceneObject> TextBox;
    TemplatePointer LinePrefabs;
    // Seconds after each line, and for a letter of it
    float TextInterval = 1.2f;
    float WriteCharacterSpeed = 0.03f;
    Ref<UIAnimation> ReturnBtn;

    void ShowThis(const Ending& ending);
    void EachStep() override;

    DESCRIBE(EndImgPanel, void, Content, Picture, Title, RequirementText, EffectText, TextBox, LinePrefabs,
             TextInterval, WriteCharacterSpeed, ReturnBtn)

private:
    Routine Tell(std::string story);

    // Whoever has read it before touches the screen.
    bool isHurried = false;
};
