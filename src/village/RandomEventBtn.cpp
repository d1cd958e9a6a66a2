/*
 * Decides once a day what a spot holds, offers it on a tap and hands it over when the offer is
 * taken. The decision lives in the list of GameSceanManager under the spot's name; CheckTodayStat
 * makes or reads it, and Take marks it as taken for all spots of that name. CheckTodayStat has to
 * run before a tap, as ClickThis does nothing without an entry.
 */
#include "village/RandomEventBtn.h"

#include "base/RandomTool.h"
#include "cards/CardGameManager.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "pupils/events/Sayings.h"
#include "speech/DialogeManeger.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "village/GameSceanManager.h"
#include "village/RandomFind.h"

COMPONENT(RandomEventBtn)

void RandomEventBtn::CheckTodayStat() {
    const Ref<GameSceanManager> places = GameSceanManager::Instance();
    if (!places->GetRandomEvenInfo(*this)) {
        const float chance = GetWorld().Get<engine::Random>().Value();
        DeterminTodayEvent();
        // The find is stored even when chance is against it, and IsAppear then keeps the spot
        // hidden. With a rate of 0.4, a draw of 0.35 shows it and one of 0.6 does not.
        places->randomEventBtnList.push_back({EventName, todayRandomEvent, false, chance < AppearRate});
    }
    // Looked up only now, since push_back may move the entries of the list.
    const RandomEventInfo& today = *places->GetRandomEvenInfo(*this);
    // A second spot of the same name takes over the stored find in place of one of its own.
    todayRandomEvent = today.TodayRandomEvent;
    Object().SetActive(today.IsAppear && !today.IsAccurate);
    const RandomFind* find = places->GetRandomFind(todayRandomEvent);
    // A find without goods, such as a view, leaves the picture as it was.
    if (find && !find->Good.empty()) picture->sprite = InventoryManager::GetGoodImg(find->Good);
}

void RandomEventBtn::DeterminTodayEvent() {
    todayRandomEvent = Expand::GetRandomOne(RandomEventContent);
}

void RandomEventBtn::ClickThis() {
    const RandomEventInfo* today = GameSceanManager::Instance()->GetRandomEvenInfo(*this);
    // The shared entry is asked again here, because another spot of this name may have been
    // emptied while this one is still visible.
    if (today && !today->IsAccurate) Offer(todayRandomEvent);
}

void RandomEventBtn::Offer(const std::string& name) {
    const RandomFind* find = GameSceanManager::Instance()->GetRandomFind(name);
    if (!find) return;
    // The answer comes later, so the option keeps its own copy of the find instead of a pointer
    // into the manager's data.
    DialogeManeger::Instance()->ShowDialogueAndCenterOption(WordType::Myword, find->Word, "我",
                                                            {{find->TakeOption,
                                                              find->ActionConsum,
                                                              0,
                                                              {this, [this, found = *find] { Take(found); }},
                                                              find->Gain()},
                                                             {"算了"}});
}

void RandomEventBtn::Take(const RandomFind& find) {
    // Marked before anything is given, so a further tap while the words are still showing offers
    // nothing. There may be no entry when the find was offered by name and not by CheckTodayStat.
    if (RandomEventInfo* today = GameSceanManager::Instance()->GetRandomEvenInfo(*this))
        today->IsAccurate = true;
    if (!find.Sound.empty()) SoundManager::Instance()->PlaySound(find.Sound, 0.5f);
    if (!find.Good.empty()) {
        InventoryManager::Instance()->GainGoodAndDisplay(find.Good,
                                                         RandomTool::GetRamdonIntValue(find.Amount));
    }
    // Goods and inspiration are tested separately, so a find with both gives both.
    if (find.Inspiration > 0) {
        CardGameManager::Instance()->coinManager.ChangeMoney(find.Inspiration);
        ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(find.Inspiration,
                                                                  ScreenEffects::DamageNumberType::GetCoin);
    }
    // The spot is hidden by the callback handed over with the words, not at once.
    SayWhatIGained(Sayings::Say(find.ResultWords), {this, [this] { Object().SetActive(false); }});
}
