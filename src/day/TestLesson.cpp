// The helpers that change lessons, and what one teaches with.

#include "calendar/Today.h"
#include "cards/Artifact.h"
#include "cards/CardGameManager.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "day/TestArea.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/ScreenEffects.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

namespace {

// Read afresh from AllCommanders on each call; the names serve both as the choices in GetTeachItem
// and as the entries written by UnlockAndMeetAllTeachItem.
std::vector<std::string> ToolNames() {
    std::vector<std::string> names;
    for (const auto& tool : CardGame().AllCommanders) names.push_back(tool->CommanderCardName);
    return names;
}

// What is seen of the hand, as it is now.
void ShowHand() {
    // Changing a dealt card does not by itself redraw it here, so helpers that alter the hand call
    // this afterwards. Displays with another cardStat are passed over.
    for (CardDisplay* card : UIManager::Instance()->Object().GetAllBelow<CardDisplay>()) {
        if (card->cardStat == CardStat::InHand) card->SetCardDisplay(card->Dealt());
    }
}

// The blackboard, while the player is free to choose cards on it.
PlayCardsArea* FindBoard() {
    // Gives the board only if the lesson panel is active, the hand is not empty and the game is in
    // SelectCard. In any other case it shows the warning itself, so a caller that gets null just
    // returns.
    const auto classroom = UIManager::Instance()->getActivePanelByName("Teach_Panel");
    auto* board = classroom ? classroom->Object().GetBelow<PlayCardsArea>() : nullptr;
    if (board && !CardGame().table.hand.empty() && CardGame().gameStat == GameStat::SelectCard) return board;
    UIManager::Instance()->ShowWarning("这要在上课的时候用。");
    return nullptr;
}

} // namespace

void TestArea::GainInspo() {
    CardGame().coinManager.ChangeMoney(50);
}

void TestArea::TestBeggingTeachPanel() {
    if (UIPanelManager::CanGoElsewhere())
        UIManager::Instance()->ShowPanel("Teach_Panel", std::make_shared<BaseContext>());
}

void TestArea::GetTeachItem() {
    Choose({"得到一件教学物品", "请输入正确的教学物品ID", "没有找到对应的教学物品"}, ToolNames(),
           [](const std::string& name) {
               CardGame().AddCommander(CardGame().GetCommanderCardByNameInAllCommander(name));
           });
}

void TestArea::UnlockAllCommanders() {
    // Sets the state on the tools themselves, while UnlockAndMeetAllTeachItem writes names into
    // studentAndCourseData. Neither does the other's part.
    for (const auto& tool : CardGame().AllCommanders) tool->commmanderCardStat = CommmanderCardStat::Unlock;
    UIManager::Instance()->ShowNews("成功解锁所有教学工具！");
}

void TestArea::UnlockAndMeetAllTeachItem() {
    StudentAndCourseSaverData& data = StudentAndCourseManager::Instance()->studentAndCourseData;
    for (const std::string& name : ToolNames()) {
        data.UnlockCommanders.push_back(name);
        data.MeetCommanderName.push_back(name);
    }
}

void TestArea::AddBuffCommanderCardRate() {
    // Adds up: three clicks raise the addition by 3.
    Today::Instance()->gameConst.BaseGenerateSpecialCommanderRateAddition += 1;
    UIManager::Instance()->ShowNews("增加成功！");
}

void TestArea::DeleteAllTeachItem() {
    // Walks a copy, so that RemoveCommander can take tools out of MyCommanders without upsetting
    // the loop.
    for (const auto& tool : CommanderCards(CardGame().MyCommanders)) CardGame().RemoveCommander(tool);
    UIManager::Instance()->ShowNews("清除成功！");
}

void TestArea::GainArtifact() {
    std::vector<std::string> names;
    for (const auto& policy : CardGame().allArtifacts) names.push_back(policy->ArtifactName);
    Choose({"得到一条教学方针", "请输入正确的教学方针ID", "没有找到对应的教学方针"}, names,
           [](const std::string& name) { CardGame().GainArtifact(CardGame().GetArtifactByName(name)); });
}

void TestArea::ClearAllArtifact() {
    // Goes from the last policy to the first. Each is taken out of the list before its OnLoseEvent
    // runs, so the event finds a list that no longer holds it, and a policy without such an event
    // is simply dropped. The list is tested anew each round, so one added by an event would be
    // removed as well.
    while (!CardGame().myArtifact.empty()) {
        const auto policy = CardGame().myArtifact.back();
        CardGame().myArtifact.pop_back();
        if (policy->OnLoseEvent) policy->OnLoseEvent();
    }
}

void TestArea::AddRandomBuffToHandCards() {
    for (const auto& card : CardGame().table.hand) card->AddBuff(CardBuff::RandomOne());
    ShowHand();
}

void TestArea::AddEventTOAllHandCard() {
    for (const auto& card : CardGame().table.hand) card->IsAttachToClassEvent = true;
    ShowHand();
}

void TestArea::GiveWordsToChosenCards() {
    PlayCardsArea* board = FindBoard();
    if (!board) return;
    // Captures nothing, so it can be kept by the board after this method has returned. Each chosen
    // card gets a buff drawn for it alone.
    const auto giveWords = [](const PlayCardsArea::Choice& cards) {
        for (const Ref<CardDisplay>& card : cards) card->Dealt()->AddBuff(CardBuff::RandomOne());
        return true;
    };
    board->ChangeToSelectMode(CardTable::PlaySlots, giveWords, {board, &PlayCardsArea::ChangeToNormalMode},
                              {}, false);
}

void TestArea::ChooseNewCard() {
    PlayCardsArea* board = FindBoard();
    if (!board) return;
    // Cards already laid go back first, to leave the slots to the offer. The loop runs over a copy
    // because TakeBackCard changes what is laid.
    for (const auto& card : DealtCards(CardGame().table.laid)) CardGame().TakeBackCard(card);
    DealtCards offer;
    for (std::size_t i = 0; i < CardTable::PlaySlots; ++i)
        offer.push_back(std::make_shared<DealtCard>(CardGame().GetCardInAllCards()));
    // Both callbacks outlive this method and need the same variable: choose writes the card, clear
    // reads it later. Hence a shared holder, which stays empty until something is picked.
    const auto chosen = std::make_shared<std::shared_ptr<GameCard>>();
    const auto choose = [board, chosen](const CardDisplay* card) {
        // The first pick stands; later ones neither replace it nor call AddComfirmTime again.
        if (*chosen) return;
        *chosen = card->Card();
        board->AddComfirmTime();
    };
    const auto clear = [board, offer, chosen] {
        // A card of the hand may have got among them.
        for (const auto& card : DealtCards(CardGame().table.laid)) {
            // Cards are compared by pointer, so a card of the hand is told from an offered one
            // even if both are of the same kind. It has to go back before DropAllSelectCards
            // clears the selection.
            if (std::ranges::find(offer, card) == offer.end()) CardGame().TakeBackCard(card);
        }
        board->DropAllSelectCards();
        // Only the picked GameCard joins the player's cards, and nothing is added if the choice
        // ended without a pick.
        if (*chosen) CardGame().AddCardToMyCards(*chosen);
    };
    board->AddCardAndSetSelectEventMode(offer, 1, {board, choose}, {board, clear});
}

void TestArea::GainPlayCardTime() {
    ++CardGame().table.AttackTimeRest;
}
void TestArea::GainDropCardTime() {
    ++CardGame().table.DropCardTimeRest;
}
void TestArea::DeleteAllCards() {
    CardGame().MyCards.clear();
}

void TestArea::FinishCourseReward() {
    std::vector<std::string> names;
    for (const NV_Course& course : StudentAndCourseManager::Instance()->AllCourses)
        names.push_back(course.CourseName);
    Choose({"学完一门课程", "请输入正确的教学物品ID", "没有找到对应的课程"}, names,
           [](const std::string& name) {
               // The lesson is looked for only once a course has been named, since the list may
               // stay open for a while. Outside a lesson one can therefore still choose, and then
               // gets the warning with nothing changed.
               const auto classroom = UIManager::Instance()->getActivePanelByName("Teach_Panel");
               auto* process = classroom ? classroom->Object().GetBelow<NewTeachProcessDisplay>() : nullptr;
               if (!process) return UIManager::Instance()->ShowWarning("这要在上课的时候用。");
               StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
               // Has to be set before ShowFinishCourseReward, which is not told the course. It
               // replaces the course being taught.
               roster.studentAndCourseData.CurrentTeachingCourse = roster.GetCourseByName(name);
               process->ShowFinishCourseReward();
           });
}

void TestArea::tryDrawLine() {
    const auto* cards = GetWorld().Find<CardAreas>();
    if (!cards) return UIManager::Instance()->ShowWarning("这要在上课的时候用。");
    ScreenEffects::Instance()->DrawLine(cards->CardGeneratePoint->WorldPosition(),
                                        cards->DropCardArea->WorldPosition(), 2, {1, 0, 0, 1});
}
