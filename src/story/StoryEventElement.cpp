/*
 * Looks up the element that follows in its story, and makes random IDs for elements.
 */
#include "story/StoryEventElement.h"

#include "engine/Random.h"
#include "story/Story.h"

std::shared_ptr<StoryEventElement> StoryEventElement::GetNextElement() const {
    return story->GetElementById(EventID, OutputElements);
}

std::string StoryEventElement::GenerateID() {
    constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    // Draws from the Random of the current world, so a world must be there.
    auto& chance = engine::World::Current().Get<engine::Random>();
    std::string id;
    while (id.size() < 12) id += letters[chance.Range(0, static_cast<int>(letters.size()))];
    return id;
}
