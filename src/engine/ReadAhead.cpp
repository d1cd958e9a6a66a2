#include "engine/ReadAhead.h"

#include "engine/Canvas.h"
#include "engine/Resources.h"
#include "engine/Template.h"

namespace engine {

bool ReadAhead::ReadNext() {
    const std::vector<ResourceEntry>& index = world.Get<Resources>().Index();
    while (next < index.size() && index[next].kind != ResourceEntry::Kind::Template) ++next;
    if (next == index.size()) return false;
    const ResourceEntry& entry = index[next++];
    // A panel opens at once; whoever sets off for a place expects it on the way.
    const bool opensAtOnce = entry.name.ends_with("_Panel");
    if (const TemplatePointer screen = world.Get<Templates>().Load(entry.path))
        world.Get<Canvas>().ExpectSomeDay(*screen->MakeBlueprint(), opensAtOnce);
    return true;
}

} // namespace engine
