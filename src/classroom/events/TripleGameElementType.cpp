/*
 * Finds a piece's picture by using its enumerator as an index into a table of names, which must
 * therefore keep the enumeration's order.
 */
#include "classroom/events/TripleGameElementType.h"

#include "base/ResourceManager.h"

SpritePointer GetTripleGameElementSprite(TripleGameElementType type) {
    static constexpr const char* pictures[] = {"water", "bult", "A", "ruler", "clock", "smile"};
    const auto index = static_cast<std::size_t>(type);
    // Kinds after Smile, from Tea onwards, lie past the table and get null.
    if (index >= std::size(pictures)) return nullptr;
    return ResourceManager::Instance()->GetSpriteResourceByName(pictures[index] +
                                                                std::string("_TripleElementSprite"));
}
