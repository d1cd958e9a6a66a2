#include "older/cardroom/CardLesson.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "base/XmlElement.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

constexpr float CardWordRate = 0.3f;

// What the cards of a lesson are, each so many times
const std::vector<std::pair<std::string, int>> OriginCardDest{
    {"念课文", 4}, {"讲解课文", 2}, {"眼保健操", 2}, {"举个例子", 2}, {"提问", 2}, {"解答", 2}};

std::vector<Remark> ReadRemarks(const std::vector<XmlElement>& rows) {
    std::vector<Remark> remarks;
    for (const XmlElement& row : rows)
        remarks.push_back({row.Get<Sex>("Sex"), row.Has("Stat") ? row.Get("Stat") : "", row.Text()});
    return remarks;
}

} // namespace

void CardroomTables::LoadCards() {
    AllCards.clear();
    const auto table = XmlElement::LoadXml("CardsSetting");
    if (!table) return;
    table->ForEach("Card", [this](const XmlElement& row) {
        Card card{.CardName = row.Get("CardName"),
                  .CardEffectText = row.Get("CardEffectText"),
                  .CardEffect = row.Get("CardEffect"),
                  .CardPicture = row.Get("CardPicture"),
                  .Cost = row.Get<int>("CardCost")};
        for (const XmlElement& words : row.All("Content")) card.CardWords.push_back(words.Text());
        card.StudentWords = ReadRemarks(row.All("StudentWord"));
        AllCards.push_back(std::move(card));
    });
}

void CardroomTables::LoadStat() {
    StatList.clear();
    const auto table = XmlElement::LoadXml("StudentStatSetting");
    if (!table) return;
    table->ForEach("StudentStat", [this](const XmlElement& group) {
        std::vector<Remark> up, down;
        for (const XmlElement& words : group.All("Words")) {
            const std::vector<Remark> remarks = ReadRemarks(words.All("StudentWord"));
            auto& list = words.Get("Type") == "LevelUp" ? up : down;
            list.insert(list.end(), remarks.begin(), remarks.end());
        }
        group.ForEach("Stat", [&](const XmlElement& row) {
            StatList.push_back({group.Get<StatType>("Level"), row.Get<StatName>("StatName"),
                                row.Get("Descript"), row.Get<StatColor>("StatColor"), up, down});
        });
    });
}

CardLesson::CardLesson(const CardroomTables& tables) {
    std::vector<const Card*> deck;
    for (const auto& [name, count] : OriginCardDest) {
        const auto card = std::ranges::find(tables.AllCards, name, &Card::CardName);
        if (card != tables.AllCards.end()) deck.insert(deck.end(), static_cast<std::size_t>(count), &*card);
    }
    ArrangerCardDest(std::move(deck));
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        children.push_back({student, StudentStatCommander(tables.StatList)});
        children.back().stat.ClassBeggin();
    }
}

void CardLesson::ArrangerCardDest(std::vector<const Card*> cards) {
    CardDestCards = RandomTool::RandomSortList(std::move(cards));
}

void CardLesson::DrawCard(int num) {
    for (; num > 0 && hand.size() < MyCardLImit; --num) {
        if (CardDestCards.empty()) ArrangerCardDest(std::exchange(DropCards, {}));
        if (CardDestCards.empty()) return;
        hand.push_back(CardDestCards.front());
        CardDestCards.erase(CardDestCards.begin());
    }
}

CardLesson::Play CardLesson::PlayCard(std::size_t index) {
    Play play{.card = hand.at(index)};
    hand.erase(hand.begin() + static_cast<std::ptrdiff_t>(index));
    DropCards.push_back(play.card);
    ActionPoint -= play.card->Cost;
    for (const std::string& item : Expand::Split(play.card->CardEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const int value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]).value_or(0) : 0;
        if (parts[0] == "知识") play.knowledge += value;
        // An answer is worth more after the question.
        if (parts[0] == "答案" && lastPlayed && lastPlayed->CardName == "提问") play.knowledge += value;
        if (parts[0] == "活跃") classAtmosphere.CLassAtmosphereChange(value);
        if (parts[0] == "沉闷") classAtmosphere.CLassAtmosphereChange(-value);
        if (parts[0] == "抽卡") DrawCard(value);
    }
    if (play.knowledge > 0) play.knowledge = std::max(0, play.knowledge + classAtmosphere.CurrentAtmosphere);
    play.mood = classAtmosphere.NewDeterminCurrentClassAtmosphere();
    lastPlayed = play.card;
    return play;
}

void CardLesson::ChangeStat() {
    for (Child& child : children) child.stat.ChangeCardStat();
}

void CardLesson::EndTurn() {
    DropCards.insert(DropCards.end(), hand.begin(), hand.end());
    hand.clear();
    ActionPoint -= NewTurnCost;
    DrawCard(3);
}

void CardLesson::搜肠刮肚() {
    ActionPoint -= ExtraCardCost;
    DrawCard(1);
}

std::pair<std::size_t, std::string> CardLesson::SayStudentWord(const Card& card) const {
    std::vector<std::pair<std::size_t, std::string>> changed, answers;
    for (std::size_t i = 0; i < children.size(); ++i) {
        const auto& [student, stat] = children[i];
        if (stat.IsChangeCurrentStat) {
            for (const Remark& remark :
                 stat.IsListening() ? stat.CurrentStat->LevelUp : stat.CurrentStat->LevelDowm) {
                if (remark.sex == student->sex) changed.emplace_back(i, remark.words);
            }
        }
        for (const Remark& remark : card.StudentWords) {
            if (remark.sex == student->sex && remark.stat == stat.GetCurrentStatLevel())
                answers.emplace_back(i, remark.words);
        }
    }
    if (!changed.empty()) return RandomTool::RandomOneFromList(changed);
    if (!answers.empty() && RandomTool::CheckRandom(CardWordRate))
        return RandomTool::RandomOneFromList(answers);
    return {};
}
