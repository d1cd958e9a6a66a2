#include "village/GameScean.h"

#include "ui/UIPanelManager.h"
#include "village/LabelDisplayInfo.h"
#include "village/meetings/MeetStudentBtn.h"
#include "village/RandomEventBtn.h"
#include "village/Welcome.h"

#include <string_view>

COMPONENT(GameScean)

namespace {

constexpr std::string_view Morning = "早晨";

} // namespace

std::string GameScean::DisplayName() const {
    std::string name = PlaceName;
    for (std::size_t at; (at = name.find(Morning)) != std::string::npos;) name.erase(at, Morning.size());
    return name;
}

void GameScean::SetGameScean() {
    for (RandomEventBtn* find : Object().GetAllBelow<RandomEventBtn>()) find->CheckTodayStat();
    for (MeetStudentBtn* meeting : Object().GetAllBelow<MeetStudentBtn>(true))
        meeting->CheckTodayStat(DisplayName());
    for (const Ref<LabelDisplayInfo>& label : LabelDisplayInfoList) label->DetaimineLabelStat(PlaceName);
    UIPanelManager::Instantce->CloseVisitStudentPanel();
    for (Welcome* welcome : Object().GetAllBelow<Welcome>()) welcome->Greet();
}
