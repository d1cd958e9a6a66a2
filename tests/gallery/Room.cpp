/*
 * Builds screens and written snippets under the stage's pane, and gathers rooms into one shared
 * list as they are constructed, merging the operations of rooms with the same caption.
 */
#include "gallery/Room.h"

#include "base/ResourceManager.h"

#include <algorithm>
#include <iterator>

namespace gallery {

SceneObject& Stage::Make(const std::string& screen) const {
    return ResourceManager::Instance()->GetTemplateByName(screen)->Make(Pane);
}

SceneObject& Stage::Read(const std::string& text) const {
    return Pane.GetWorld().Get<engine::Templates>().Read("Stage", text)->Make(Pane);
}

Room::Room(std::string caption, std::vector<Operation> operations)
    : Caption(std::move(caption)), Operations(std::move(operations)) {
    const auto same = std::ranges::find(Rooms(), Caption, &Room::Caption);
    if (same == Rooms().end()) {
        Rooms().push_back(*this);
    } else {
        std::ranges::copy(Operations, std::back_inserter(same->Operations));
    }
}

std::vector<Room>& Room::Rooms() {
    // Built on first use, since rooms are constructed during static initialization, in an order
    // between source files that the language leaves open.
    static std::vector<Room> rooms;
    return rooms;
}

} // namespace gallery
