#include "older/cardroom/MyCard.h"

#include "engine/Template.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>

COMPONENT(MyCard)

float MyCard::CaculateNewCardPos(float wide, std::size_t index) const {
    return OriginPos + (Gap + wide) * static_cast<float>(index);
}

Routine MyCard::OldGetNewCard(Card card) {
    auto& view = CardPrefabs->Make<CarDisplay>(Object());
    view.SetCard(card, {this, [this, shown = Ref<CarDisplay>(&view)] { Start(OldDoPlayCard(shown)); }});
    view.Object().SetAnchoredPosition({NewCardStartPos, 0});
    view.Object().SetActive(true);
    MyCardList.emplace_back(&view);
    SoundManager::Instance()->PlaySound("发牌", 0.3f);
    co_await CloseUp();
}

Routine MyCard::OldDoPlayCard(Ref<CarDisplay> card) {
    if (std::erase(MyCardList, card) == 0) co_return;
    co_await card->animator->FadeOutAndDestroy(0.2f);
    co_await CloseUp();
}

Routine MyCard::CloseUp() {
    for (bool isMoving = true; isMoving; co_await NextStep()) {
        isMoving = false;
        for (std::size_t i = 0; i < MyCardList.size(); ++i) {
            SceneObject& view = MyCardList[i]->Object();
            const Vec2 now = view.AnchoredPosition();
            const float way = CaculateNewCardPos(view.Size().x, i) - now.x;
            if (std::abs(way) < 0.1f) continue;
            view.SetAnchoredPosition({now.x + std::clamp(way, -Speed, Speed), now.y});
            isMoving = true;
        }
    }
}
