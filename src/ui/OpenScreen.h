#pragma once

#include "base/ResourceManager.h"
#include "engine/Template.h"

#include <stdexcept>
#include <string>

// A screen, from the file that bears the name of its class, as last child of a layer.
template<class Screen>
Screen& OpenScreen(SceneObject& layer) {
    const TemplatePointer screen = ResourceManager::Instance()->GetTemplateByName(Screen::TypeName);
    if (!screen) throw std::logic_error("there is no screen " + std::string(Screen::TypeName));
    return screen->Make<Screen>(layer);
}
