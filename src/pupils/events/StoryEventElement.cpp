/*
 * Holds what the steps of a story have in common: finding the next one through the story by its
 * id, walking past steps that need no answer, and making new ids.
 */
#include "pupils/events/StoryEventElement.h"

#include "engine/Random.h"
#include "pupils/events/Story.h"

std::shared_ptr<StoryEventElement> StoryEventElement::GetNextElement() const {
    return story->GetElementById(EventID, OutputElements);
}

std::shared_ptr<StoryEventElement>
StoryEventElement::WalkOn(std::shared_ptr<StoryEventElement> step,
                          bool (*answersItself)(const StoryEventElement& step)) {
    constexpr int MoreThanAnyEventHas = 100;
    // The first step is tested like the others and may be returned itself. After 100 that answer
    // themselves the walk ends with nothing, so a circle can't hold up the game.
    for (int steps = 0; step && steps < MoreThanAnyEventHas; ++steps) {
        if (!answersItself(*step)) return step;
        step = step->GetNextElement();
    }
    return nullptr;
}

std::string StoryEventElement::GenerateID() {
    constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";
    auto& chance = engine::World::Current().Get<engine::Random>();
    std::string id;
    while (id.size() < 12) id += letters[chance.Range(0, static_cast<int>(letters.size()))];
    return id;
}
