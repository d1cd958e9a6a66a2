#include "engine/ReadAhead.h"

#include "engine/Canvas.h"
#include "engine/Resources.h"
#include "engine/Template.h"

namespace engine {

bool ReadAhead::ReadNext() {
    const std::vector<ResourceEntry>& index = world.Get<Resources>().Index();
    while (next < index.size() && index[next].kind != ResourceEntry::Kind::Template) ++next;
    if (next == index.size()) return false;
    if (const TemplatePointer screen = world.Get<Templates>().Load(index[next++].path))
        world.Get<Canvas>().ExpectSomeDay(*screen->MakeBlueprint());
    return true;
}

} // namespace engine
