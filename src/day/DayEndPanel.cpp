/*
 * Shows a thought for the night and the strength left, and ends the day on a yes. ShowThis fills
 * in the words and slides the panel in; the buttons work only once it stands still.
 */
#include "day/DayEndPanel.h"

#include "day/GameManager.h"
#include "engine/CanvasGroup.h"
#include "teacher/Player.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <array>

COMPONENT(DayEndPanel)

namespace {

constexpr std::array Reasons{
    "明天看看公告板，兴许谁家缺人手。\n工钱修屋顶，名声换一杯热茶。",
    "灯油不贵，眼睛贵。回去吧。",
    "炉子里还压着一点火，正好热一碗粥。",
    "今天没做完的事，明天还认得你。",
    "虫子已经开始唱第二段了。",
    "村里的灯灭了一半，剩下的一半在等人。",
    "被子今天晒过，里面还留着半个太阳。",
    "孩子们早就睡了。有一个在梦里举着手。",
    "月亮上来了，路不用认，脚自己会走。",
    "粉笔灰拍一拍，一天就算合上了。",
    "狗送完最后一个人，也要下班了。",
    "回家睡一觉，明天又是新的一天。",
};

} // namespace

void DayEndPanel::ShowThis() {
    const auto day = static_cast<std::size_t>(GameManager::Instance()->Timer.AbsoluteDay);
    // The twelve lines take turns: day 1 gives 12 % 12 = 0, the first, and day 13 the first again.
    // Adding the size before taking 1 keeps day 0 from wrapping around.
    words->SetText(Reasons[(day + Reasons.size() - 1) % Reasons.size()]);
    strength->SetText("体力还剩" + std::to_string(Player::Instance()->ActionPoint) + "，睡一觉又是满的。");
    Start(DoShowThis());
}

Routine DayEndPanel::DoShowThis() {
    buttons->interactable = false;
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 150);
    buttons->interactable = true;
}

void DayEndPanel::Yes() {
    // A second tap before the panel closes must not end another day.
    buttons->interactable = false;
    GameManager::Instance()->DayEnd();
    Start(CancelLater());
}

Routine DayEndPanel::CancelLater() {
    co_await Seconds(0.3f);
    Cancel();
}
