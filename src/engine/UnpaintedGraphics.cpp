// Until the painter lands, pictures and texts are known to the game but draw nothing.
#include "engine/Image.h"
#include "engine/Text.h"

namespace engine {

struct Text::Cache {
    TextLayout layout;
};

void Image::Paint(Painter&) {}
std::unique_ptr<Component> Image::CopyLook() const {
    return nullptr;
}
void Image::SetNativeSize() {}
void Text::Paint(Painter&) {}
std::unique_ptr<Component> Text::CopyLook() const {
    return nullptr;
}
float Text::PreferredWidth() {
    return 0;
}
float Text::PreferredHeight() {
    return 0;
}
const TextLayout& Text::Layout() {
    if (!cache) cache = std::make_shared<Cache>();
    return cache->layout;
}
void Text::Refresh() {}

} // namespace engine
