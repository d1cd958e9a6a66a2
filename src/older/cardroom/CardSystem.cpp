/*
 * Shows a card lesson on the screen and turns taps into moves. CardClassroom loads the tables and
 * opens the screen; DoCardGameBeggin then makes a new CardLesson, shared with myCard, and the
 * routines show step by step what it decides. A child, its seat and its StatCard belong together
 * by having the same index in lesson->children, NoEmptySit and studentSitList. IsCardOperating is
 * raised for the opening and the end of a turn, and lowered when the hand can be played.
 */
#include "older/cardroom/CardSystem.h"

#include "base/OlderRoads.h"
#include "base/RandomTool.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "older/cardroom/MyCard.h"
#include "older/cardroom/StatCard.h"
#include "older/cardroom/StudentWrodSystem.h"
#include "older/ClassDressing.h"
#include "older/ClassOverPanel.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(ClassWordSystem)
COMPONENT(CardSystem)
COMPONENT(CardClassroom)

namespace {

constexpr float Beat = 0.2f;

const OlderRoad allCards("卡牌课堂：十八种牌",
                         [] { World::Current().Find<CardClassroom>()->BegginWithAllCards(); });
const OlderRoad discipline("卡牌课堂：看纪律",
                           [] { World::Current().Find<CardClassroom>()->BegginWithDiscipline(); });

PupilFace FaceOf(const StudentStat& stat) {
    // Any colour but red and green gives the glad face.
    return stat.statColor == StatColor::红   ? PupilFace::Sad
           : stat.statColor == StatColor::绿 ? PupilFace::Calm
                                             : PupilFace::Glad;
}

// Why a card is of no use now
const char* NobodyThere(StatColor color) {
    // Asked only when HasTarget has failed, so 无 does not get here and the last sentence is left
    // for the colours of listeners.
    return color == StatColor::红   ? "没有人在闹，走廊空着。"
           : color == StatColor::绿 ? "没有人走神，不用去桌边站着。"
                                    : "这会儿一个听课的也没有，说给谁听呢？";
}

} // namespace

Routine ClassWordSystem::DoSentence(std::string words) {
    auto& bubble = TeacherWordPrefabs->Make<UIAnimation>(Object());
    bubble.Object().GetBelow<PellText>()->SetText(words);
    bubble.Start(bubble.HeightUpAndDestroy(0.3f, 1.25f, 0.3f));
    co_await Seconds(1);
}

Routine CardSystem::DoCardGameBeggin(CardroomWay way) {
    // Has to come first, as everything below reads the lesson that it makes.
    ReSetClassInfo(way);
    co_await SitStudents();
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    co_await BlackBorad->MoveInFixDistance(MoveInDerection::从上, 0.3f, 200);
    ShowChildren();
    lesson->DrawCard(3);
    UpdateDisplay();
    co_await myCard->DealCards();
    co_await ShowYourTurnLabel();
    StudentWrodSystem(*lesson).SayStudentWordAtClassBeggin().SayThisWord(*room);
    myCard->IsCardOperating = false;
}

void CardSystem::ReSetClassInfo(CardroomWay way) {
    lesson = std::make_shared<CardLesson>(GetWorld().Find<CardClassroom>()->Tables(), way);
    // The same lesson, not a copy: what is played through myCard is what this screen reads.
    myCard->lesson = lesson;
    myCard->IsCardOperating = true;
    myCard->ClickCard = {this, &CardSystem::ClickCard};
    // The play arrives with its effect on the lesson already done; the routine shows it and hands
    // out the knowledge.
    myCard->PlayCard = {this, [this](const CardLesson::Play& play) { Start(PlayCard(play)); }};
    for (const auto& stat : studentSitList) stat->Object().SetActive(false);
}

// Who goes by discipline sits down one after another; the others come with their desks.
Routine CardSystem::SitStudents() {
    room->SitStudentImmidiatly();
    if (lesson->way.goesByDiscipline) {
        // A copy of the list, so that the loops do not depend on NoEmptySit staying the same
        // during the waits.
        const std::vector<Ref<StudentSit>> seats = room->NoEmptySit;
        for (const auto& seat : seats) seat->ClearStudent();
        for (const auto& seat : seats) {
            SoundManager::Instance()->PlayAppearSound();
            co_await seat->DoSitStudent(seat->studentInfo);
        }
    } else {
        co_await room->items->DoShowStudentSit(room->NoEmptySit);
    }
    for (std::size_t i = 0; i < std::min(lesson->children.size(), room->NoEmptySit.size()); ++i) {
        // Seat and lesson share one state, so a change made by the rules is there for the seat
        // too. The shorter list sets the limit, and pupils beyond it get no seat here.
        room->NoEmptySit[i]->statCommander = lesson->children[i].stat;
        // The index is captured by value, because the tap comes long after the loop has ended.
        room->NoEmptySit[i]->SetClickAction({this, [this, i](StudentSit&) { TellState(i); }});
        room->NoEmptySit[i]->SetSelectStudentMode();
    }
}

void CardSystem::TellState(std::size_t child) const {
    const auto& [student, stat] = lesson->children[child];
    if (stat->CurrentStat)
        UIManager::Instance()->ShowNews(student->StudentName + "：" + stat->CurrentStat->Descript);
}

Routine CardSystem::ShowYourTurnLabel() {
    co_await ShowTurnLabel->FadeInAndOut(Beat, 0.3f);
}

void CardSystem::ClickCard(CarDisplay& card) {
    // A tap on the chosen card plays it; a tap on another one only moves the choice.
    if (myCard->CurrentSelect == &card) return PlayCurrentCard();
    SelectMyCard(card);
    AboutCard->ClearAllText();
    AboutCard->Start(AboutCard->DoText(myCard->CardOf(card).CardDescription, 0.01f));
}

void CardSystem::SelectMyCard(CarDisplay& card) {
    SoundManager::Instance()->PlayComfirmSound();
    myCard->SelectMyCard(&card);
    CardTargetActive(&myCard->CardOf(card));
}

void CardSystem::PlayCurrentCard() {
    const Card& card = myCard->CardOf(*myCard->CurrentSelect);
    // Tested before anything is paid: the card stays in the hand and no minute is lost.
    if (!lesson->HasTarget(card)) return UIManager::Instance()->ShowWarning(NobodyThere(card.TagetColor));
    myCard->Start(myCard->DoPlayCard(myCard->CurrentSelect));
}

void CardSystem::CardTargetActive(const Card* card) {
    for (std::size_t i = 0; i < std::min(lesson->children.size(), studentSitList.size()); ++i) {
        if (card) {
            studentSitList[i]->CardTagetActive(*card, *lesson->children[i].stat);
        } else {
            studentSitList[i]->CardNactive();
        }
    }
}

Routine CardSystem::PlayCard(CardLesson::Play play) {
    // The minutes are paid by now, so the clock is brought up to date before anything else is
    // shown.
    UpdateDisplay();
    if (!play.card->HasEffect()) {
        CardTargetActive(nullptr);
        myCard->IsCardOperating = false;
        co_return;
    }
    AboutCard->ClearAllText();
    if (!play.card->CardWords.empty())
        wordSystem->Start(wordSystem->DoSentence(RandomTool::RandomOneFromList(play.card->CardWords)));
    const std::size_t count = std::min(lesson->children.size(), room->NoEmptySit.size());
    for (std::size_t i = 0; i < count; ++i) {
        StudentSit& seat = *room->NoEmptySit[i];
        // Only a patience that the card names is shown. A card that names none shows nothing here,
        // though ChangeStat below still takes one from the children it applies to.
        if (play.patience.value_or(0) != 0) seat.PatienceChange(*play.patience);
        // Worked out seat by seat before ChangeStat, so each child learns by the state it was in
        // while the card was played.
        if (const int gain = lesson->GetKnowlege(lesson->children[i], play); gain > 0)
            seat.GainKownlege(static_cast<float>(gain));
        co_await Seconds(play.beat);
    }
    CardTargetActive(nullptr);
    // Must wait for the loop above, since it can turn listeners into others and the reverse.
    // ShowChildren then puts the new states on the faces.
    lesson->ChangeStat(play);
    ShowChildren();
    // Cards for green or red are aimed at single children and have remarks of their own; after the
    // others the class speaks about its new states.
    const bool isForOne = play.card->TagetColor == StatColor::绿 || play.card->TagetColor == StatColor::红;
    const StudentWrodSystem words(*lesson);
    for (const auto& each : isForOne ? words.OnDirectivityCardPlay(*play.card)
                                     : words.OnCardPlayAfterStudentStatChange(*play.card))
        each.SayThisWord(*room);
    if (play.mood != 0) co_await TellMood(play.mood);
    // Asked after the news of the mood, so that is read before the lesson closes. IsCardOperating
    // is not lowered on this way out, as no further card is to be played.
    if (lesson->IsOver()) {
        ClassOver();
        co_return;
    }
    co_await myCard->DealCards();
    myCard->IsCardOperating = false;
}

Routine CardSystem::TellMood(int change) {
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    // Set before the panel opens, so that an answer given at once is not overwritten and the loop
    // below cannot wait for ever.
    isReadingNews = true;
    const Action goOn{this, [this] { isReadingNews = false; }};
    if (change > 0) {
        ClassEventPanel->氛围提升(mood.GetName(), mood.CurrentAtmosphere, goOn);
    } else {
        ClassEventPanel->氛围降低(mood.GetName(), mood.CurrentAtmosphere, goOn);
    }
    while (isReadingNews) co_await NextStep();
}

bool CardSystem::IsCardSelectable() const {
    return myCard->IsCardEnable();
}

void CardSystem::EndTurn() {
    // Ignored while the cards are busy, or a second press would start another turn within the
    // first.
    if (IsCardSelectable()) Start(DoEndTurn());
}

Routine CardSystem::DoEndTurn() {
    myCard->IsCardOperating = true;
    CardTargetActive(nullptr);
    // The shown cards leave while the lesson still holds the old hand; lesson->EndTurn replaces
    // it, and DealCards then shows the new one.
    co_await myCard->DropAllCards();
    lesson->EndTurn();
    UpdateDisplay();
    co_await myCard->DealCards();
    // Started and not awaited: the player can go on while the label fades.
    Start(ShowYourTurnLabel());
    myCard->IsCardOperating = false;
}

void CardSystem::搜肠刮肚() {
    if (!IsCardSelectable()) return;
    // Refused before the lesson is asked, because the two minutes would be spent even if the full
    // hand took no card.
    if (lesson->IsCardsUptoLimit()) return UIManager::Instance()->ShowWarning("手里的办法已经够多了。");
    Start(Do搜肠刮肚());
}

Routine CardSystem::Do搜肠刮肚() {
    myCard->SelectMyCard(nullptr);
    CardTargetActive(nullptr);
    lesson->搜肠刮肚();
    UpdateDisplay();
    co_await myCard->DealCards();
}

void CardSystem::ClassOver() {
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    // The rest waits until the player has answered the panel.
    ClassEventPanel->ClassOver({this, [this] { Start(DoClassOver()); }});
}

Routine CardSystem::DoClassOver() {
    for (const auto& stat : studentSitList) stat->Object().SetActive(false);
    co_await BlackBorad->FadeOutAndSetFalse(0.5f);
    Start(classOverPanel->SetClassOverPanel(room, [] { OlderLessons::Instance()->CLassOver(); }));
}

void CardSystem::UpdateDisplay() {
    myCard->UpdateDisplay();
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    // Cards that wait, out of those waiting, in the hand and dropped. Playing only moves a card
    // between these, so the second number stays: 11/14 after the first three of fourteen.
    RemainCardsText->SetText(std::to_string(lesson->cardDest.CardDestCards.size()) + "/" +
                             std::to_string(lesson->CountAllCards()));
    CurrentAtmosphereText->SetText("课堂氛围:" + mood.GetName() + "  " +
                                   std::to_string(mood.ClassAtmosphereValue) + "℃");
    // The same number that GetKnowlege adds to a gain.
    氛围描述Text->SetText("氛围效果，当学生获得知识时，获得知识量额外" +
                          std::to_string(mood.CurrentAtmosphere));
    AtmosphereDeclaneText->SetText("氛围衰减:" + std::to_string(mood.AtmosphereDeclane));
    // Shifted by StepAt because the value can be negative: 0 becomes StepAt out of twice StepAt,
    // the middle of the bar.
    温度条->MoveBar(mood.ClassAtmosphereValue + ClassAtmosphere::StepAt, 2 * ClassAtmosphere::StepAt);
}

void CardSystem::ShowChildren() {
    const std::size_t count =
        std::min({lesson->children.size(), room->NoEmptySit.size(), studentSitList.size()});
    for (std::size_t i = 0; i < count; ++i) {
        const StudentStatCommander& child = *lesson->children[i].stat;
        // A child without a state keeps its card and face as they are.
        if (!child.CurrentStat) continue;
        studentSitList[i]->Object().SetActive(true);
        studentSitList[i]->ShowStat(child, lesson->way.goesByDiscipline);
        room->NoEmptySit[i]->ShowFace(FaceOf(*child.CurrentStat));
    }
}

void CardClassroom::FirstStep() {
    // Loaded here once and kept, since lessons hold pointers to these cards.
    tables.LoadCards();
    tables.LoadStat();
}

void CardClassroom::BegginWith(CardroomWay way) {
    if (!OlderLessons::CanBegginClass()) return;
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [way] {
            // The way is captured by value, so the opening does not depend on this call still
            // running.
            UIPanelManager& director = *UIPanelManager::Instantce;
            director.DestroyAllPanel();
            director.HideAllUI();
            OpenScreen<CardSystem>(director.Object()).CardGameBeggin(way);
        },
        {});
}
