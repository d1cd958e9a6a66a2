/*
 * Shows the sizes of the two piles in every step and lets the player set the pace of play. The
 * pace and the quick play switch live in the data of the class, not here, so the panel reads them
 * again whenever it is enabled and writes each change straight back.
 */
#include "classroom/table/CourseInfo.h"

#include "cards/CardGameManager.h"
#include "engine/Toggle.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

COMPONENT(CourseInfo)

void CourseInfo::Created() {
    QuickPlayCardsToggle->onChange = {this, &CourseInfo::SetQuickPlayCards};
}

void CourseInfo::Enabled() {
    MarkPace();
    QuickPlayCardsToggle->SetQuietly(StudentAndCourseManager::Instance()->studentAndCourseData.IsQuickPlay);
}

void CourseInfo::EachStep() {
    const CardGameManager& cards = *CardGameManager::Instance();
    DrawCardsText->SetText("抽牌堆：" + std::to_string(cards.MyCards.size()));
    DropCardsText->SetText("弃牌堆：" + std::to_string(cards.DropCards.size()));
}

void CourseInfo::ShowInClassInfo() {
    InClassInfo->SetActive(true);
    OutClassInfo->SetActive(false);
}

void CourseInfo::ShowOutClassInfo() {
    InClassInfo->SetActive(false);
    OutClassInfo->SetActive(true);
}

void CourseInfo::ChangeWaitTime(int time) {
    StudentAndCourseManager::Instance()->studentAndCourseData.WaitTime = time;
    // Reads the time just stored, so it has to come after the line above.
    MarkPace();
}

void CourseInfo::SetQuickPlayCards(bool on) {
    StudentAndCourseManager::Instance()->studentAndCourseData.IsQuickPlay = on;
}

void CourseInfo::MarkPace() {
    const int time = StudentAndCourseManager::Instance()->studentAndCourseData.WaitTime;
    // All three are released before one is locked, or the former choice would stay locked too. A
    // time of 1 locks VeryFast, 2 locks Fast, and 3 or more locks Slow.
    ResetAllBtn();
    (time < 2 ? VeryFast : time == 2 ? Fast : Slow)->interactable = false;
}

void CourseInfo::ResetAllBtn() {
    for (const Ref<PellButton>& pace : {VeryFast, Fast, Slow}) pace->interactable = true;
}
