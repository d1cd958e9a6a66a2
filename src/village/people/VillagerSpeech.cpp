// The speech box speaks for a villager's record instead of a name.

#include "engine/Image.h"
#include "engine/Text.h"
#include "speech/DialougeBox.h"
#include "village/people/Character.h"

Routine DialougeBox::DoWord(WordType wordType, std::string Word, std::shared_ptr<Character> cha) {
    CharacterRelationship->GetBelow<engine::Text>(true)->text = "好感度:" + std::to_string(cha->Relationship);
    CharacterRelationship->SetActive(cha->IsFavorite);
    ShowFigure(wordType == WordType::Myword ? "" : cha->characterName);
    // A villager keeps the box as it was.
    if (wordType != WordType::Character) {
        const bool isMine = wordType == WordType::Myword;
        Bg->sprite = isMine ? MyWordImg : NPCWordImg;
        MyName->SetActive(isMine);
        NPCName->SetActive(!isMine);
        NPCName->GetBelow<engine::Text>(true)->text = cha->characterName;
    }
    return SayPages(std::move(Word));
}
