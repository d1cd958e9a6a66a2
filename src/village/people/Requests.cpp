// What the villagers write on the notice board.

#include "base/Expand.h"
#include "calendar/Today.h"
#include "goods/MeasureWord.h"
#include "village/ActivityWords.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"

#include <algorithm>

namespace {

// What the thanks will bring, as one says it in the village: "80块钱", "4棵白菜".
std::string PayFor(const Errand& errand) {
    // A pay written in the errand wins, and the gains of its deed aren't looked at.
    if (!errand.pay.empty()) return errand.pay;
    std::string pay;
    for (const Gift& gift : World::Current().Get<ActivityWords>().GainsWith(errand.deed)) {
        // Gains other than goods and money are left out of the promise.
        if (!gift.IsGood() && gift.name != "资金") continue;
        // The comma goes before each part but the first: 80 of money and 4 cabbages give
        // "80块钱，4棵白菜".
        pay += (pay.empty() ? "" : "，") + std::to_string(gift.amount) +
               (gift.IsGood() ? MeasureWord(gift.name) + gift.name : "块钱");
    }
    return pay;
}

} // namespace

// Note and request go out as a pair under the same villager's name, by which OpenNotes later
// brings them together.
void CharacterManager::Ask(std::string_view name) {
    const Errand* errand = Errands::Named(name);
    if (!errand) return engine::log::Error("nobody asks for " + std::string(name));
    Node note{errand->villager, errand->note, PayFor(*errand)};
    CharacterDelegate request{errand->villager, errand->name, "", "<color=red>份</color>"};
    if (!errand->needs.empty()) {
        const auto& [good, count] = Expand::GetRandomOne(errand->needs).good;
        const std::string amount = std::to_string(count), counted = amount + MeasureWord(good);
        // {数} receives the number with its measure word, while Need is built from the bare number.
        note.Content = Expand::Replace(Expand::Replace(note.Content, "{货}", good), "{数}", counted);
        request.Need = Expand::CombineStrInfo(good, amount);
        request.NeedStr = "$" + good + counted + "$";
    }
    TodayNoteList.push_back(std::move(note));
    TodayDelegate.push_back(std::move(request));
}

std::vector<Node> CharacterManager::OpenNotes() const {
    // Only this copy is thinned out; TodayNoteList keeps its notes.
    std::vector<Node> notes = TodayNoteList;
    std::erase_if(notes, [this](const Node& note) {
        const auto request = std::ranges::find(TodayDelegate, note.Sender, &CharacterDelegate::CharacterName);
        const Errand* errand =
            request == TodayDelegate.end() ? nullptr : Errands::Named(request->DelegateName);
        // A note without a request or a known errand stays.
        return errand && !Today::Instance()->CheckGlobalTime(errand->counter, 1);
    });
    return notes;
}
