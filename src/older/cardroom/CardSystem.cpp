#include "older/cardroom/CardSystem.h"

#include "base/OlderRoads.h"
#include "base/RandomTool.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "older/cardroom/StudentWrodSystem.h"
#include "older/ClassDressing.h"
#include "older/ClassOverPanel.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/StudentSit.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/AnimationTools.h"
#include "ui/DisplayBar.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(CarDisplay)
COMPONENT(StatCard)
COMPONENT(CardSystem)
COMPONENT(CardClassroom)

namespace {

constexpr float Beat = 0.2f;
constexpr float HeightOfChosen = 14;

const OlderRoad allCards("卡牌课堂：十八种牌",
                         [] { World::Current().Find<CardClassroom>()->BegginWithAllCards(); });
const OlderRoad discipline("卡牌课堂：看纪律",
                           [] { World::Current().Find<CardClassroom>()->BegginWithDiscipline(); });

struct Look {
    PupilFace face;
    Color color;
};

Look LookOf(const StudentStat& stat) {
    switch (stat.statColor) {
    case StatColor::红:
        return {PupilFace::Sad, {0.85f, 0.38f, 0.3f, 1}};
    case StatColor::绿:
        return {PupilFace::Calm, {0.45f, 0.62f, 0.36f, 1}};
    default:
        return {PupilFace::Glad, {0.3f, 0.52f, 0.72f, 1}};
    }
}

// Why a card is of no use now
const char* NobodyThere(StatColor color) {
    return color == StatColor::红   ? "没有人在闹，走廊空着。"
           : color == StatColor::绿 ? "没有人走神，不用去桌边站着。"
                                    : "这会儿一个听课的也没有，说给谁听呢？";
}

} // namespace

void CarDisplay::SetCard(const Card& card, Action press) {
    CardNameText->SetText(card.CardName);
    CardEffectText->SetText(card.CardEffectText);
    CostText->SetText(std::to_string(card.Cost) + "分钟");
    CarImg->sprite =
        GetWorld().Get<engine::Resources>().LoadSprite("ArtsResources/Cards/" + card.CardPicture);
    Selected->SetActive(false);
    lifting.Stop();
    lifted = 0;
    Object().SetDisplacement({});
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
}

void CarDisplay::SelectActive() {
    Selected->SetActive(true);
    lifting.Stop();
    lifting = Start(Lift(HeightOfChosen));
}

void CarDisplay::SelectNactive() {
    Selected->SetActive(false);
    lifting.Stop();
    if (lifted > 0) lifting = Start(Lift(0));
}

Routine CarDisplay::Lift(float height) {
    const float from = lifted;
    for (Progress way(Beat); way.Next(); co_await NextStep()) {
        lifted = engine::Lerp(from, height, way.Share());
        Object().SetDisplacement({0, lifted});
    }
}

void CarDisplay::ShowDiscipline(const Card& card) {
    const int change = card.Discipline();
    if (change != 0) CardEffectText->SetText(card.CardEffectText + " 纪律" + Expand::valueToString(change));
}

void StatCard::ShowStat(const StudentStatCommander& child, bool goesByDiscipline) {
    CardPatiantText->SetText(goesByDiscipline ? "纪律：" + std::to_string(child.StudentDiscipline)
                                              : "耐心：" + std::to_string(child.cardCoefficent.NowPatience));
    if (std::exchange(shown, child.CurrentStat) == child.CurrentStat || !shown) return;
    Start(animator->FoldAniAlongXUsingScale(Beat, Beat,
                                            {this,
                                             [this] {
                                                 StatNameText->SetText(engine::NameOf(shown->StatName));
                                                 CardImage->color = LookOf(*shown).color;
                                             }},
                                            {}));
}

void StatCard::CardTagetActive(const Card& card, const StudentStatCommander& child) {
    if (card.TagetColor != StatColor::无 && card.IsFor(child)) {
        CardActive();
    } else {
        CardNactive();
    }
}

Routine CardSystem::DoCardGameBeggin(CardroomWay way) {
    lesson.emplace(GetWorld().Find<CardClassroom>()->Tables(), way);
    for (const auto& card : MyCardList) card->Object().SetActive(false);
    for (const auto& stat : studentStatList) stat->Object().SetActive(false);
    co_await SitStudents();
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    co_await BlackBorad->MoveInFixDistance(MoveInDerection::从上, 0.3f, 200);
    ShowChildren();
    lesson->DrawCard(3);
    UpdateDisplay();
    co_await ShowYourTurnLabel();
    const auto first = StudentWrodSystem(*lesson).SayStudentWordAtClassBeggin();
    if (!first.word.empty()) room->NoEmptySit[first.child]->SayWord(first.word);
    IsCardOperating = false;
}

// Who goes by discipline sits down one after another; the others come with their desks.
Routine CardSystem::SitStudents() {
    room->SitStudentImmidiatly();
    if (lesson->way.goesByDiscipline) {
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
        room->NoEmptySit[i]->statCommander = lesson->children[i].stat;
        room->NoEmptySit[i]->clickEvent = {this, [this, i](StudentSit&) { TellState(i); }};
    }
}

void CardSystem::TellState(std::size_t child) const {
    const auto& [student, stat] = lesson->children[child];
    if (stat->CurrentStat)
        UIPanelManager::Instantce->ShowGlobalMessage(student->StudentName + "：" +
                                                     stat->CurrentStat->Descript);
}

Routine CardSystem::ShowYourTurnLabel() {
    co_await ShowTurnLabel->FadeInAndOut(Beat, 0.3f);
}

void CardSystem::EachStep() {
    if (lesson) SelectableCarAnimate();
}

void CardSystem::SelectableCarAnimate() {
    for (std::size_t i = 0; i < std::min(lesson->hand.size(), MyCardList.size()); ++i) {
        const bool fits = lesson->hand[i]->Cost <= lesson->ActionPoint + lesson->TemActionPoint;
        MyCardList[i]->Selectable->SetActive(fits && !IsCardOperating);
    }
}

void CardSystem::ClickCard(std::size_t index) {
    if (IsCardOperating) return;
    const Card& card = *lesson->hand[index];
    if (CurrentSelect == index) {
        if (lesson->HasTarget(card)) {
            Start(DoPlayCard(index));
        } else {
            UIPanelManager::Instantce->ShowGlobalMessage(NobodyThere(card.TagetColor));
        }
        return;
    }
    SelectMyCard(index);
    DoSentence(card.CardDescription);
}

void CardSystem::SelectMyCard(std::size_t index) {
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelect) MyCardList[*CurrentSelect]->SelectNactive();
    MyCardList[index]->SelectActive();
    CurrentSelect = index;
    CardTargetActive(lesson->hand[index]);
}

void CardSystem::CardTargetActive(const Card* card) {
    for (std::size_t i = 0; i < std::min(lesson->children.size(), studentStatList.size()); ++i) {
        if (card) {
            studentStatList[i]->CardTagetActive(*card, *lesson->children[i].stat);
        } else {
            studentStatList[i]->CardNactive();
        }
    }
}

void CardSystem::DoSentence(const std::string& words) {
    TeacherWord->ClearAllText();
    TeacherWord->Start(TeacherWord->DoText(words, 0.01f));
}

Routine CardSystem::DoPlayCard(std::size_t index) {
    IsCardOperating = true;
    CurrentSelect.reset();
    SoundManager::Instance()->PlaySound("发牌", 0.5f);
    co_await MyCardList[index]->animator->FadeOutAndSetFalse(Beat);
    const CardLesson::Play play = lesson->PlayCard(index);
    UpdateDisplay();
    if (!play.card->HasEffect()) {
        CardTargetActive(nullptr);
        IsCardOperating = false;
        co_return;
    }
    DoSentence("“" + RandomTool::RandomOneFromList(play.card->CardWords) + "”");
    const std::size_t count = std::min(lesson->children.size(), room->NoEmptySit.size());
    for (std::size_t i = 0; i < count; ++i) {
        StudentSit& seat = *room->NoEmptySit[i];
        if (play.patience != 0) seat.ShowText("耐心" + Expand::valueToString(play.patience));
        if (const int gain = lesson->KnowledgeOf(lesson->children[i], play); gain > 0)
            seat.GainKownlege(static_cast<float>(gain));
        co_await Seconds(Beat);
    }
    CardTargetActive(nullptr);
    lesson->ChangeStat();
    ShowChildren();
    const bool isForOne = play.card->TagetColor == StatColor::绿 || play.card->TagetColor == StatColor::红;
    const StudentWrodSystem words(*lesson);
    for (const auto& [child, word] : isForOne ? words.OnDirectivityCardPlay(*play.card)
                                              : words.OnCardPlayAfterStudentStatChange(*play.card))
        room->NoEmptySit[child]->SayWord(word);
    if (play.mood != 0) co_await TellMood(play.mood);
    if (lesson->IsOver()) {
        ClassOver();
        co_return;
    }
    IsCardOperating = false;
}

Routine CardSystem::TellMood(int change) {
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    isReadingNews = true;
    const Action goOn{this, [this] { isReadingNews = false; }};
    if (change > 0) {
        ClassEventPanel->氛围提升(mood.GetName(), mood.CurrentAtmosphere, goOn);
    } else {
        ClassEventPanel->氛围降低(mood.GetName(), mood.CurrentAtmosphere, goOn);
    }
    while (isReadingNews) co_await NextStep();
}

void CardSystem::EndTurn() {
    if (!IsCardOperating) Start(DoEndTurn());
}

Routine CardSystem::DoEndTurn() {
    IsCardOperating = true;
    CurrentSelect.reset();
    CardTargetActive(nullptr);
    for (const auto& card : MyCardList) {
        if (card->Object().IsActive()) card->animator->FadeOutAndSetFalse();
    }
    co_await Seconds(0.5f);
    lesson->EndTurn();
    UpdateDisplay();
    Start(ShowYourTurnLabel());
    IsCardOperating = false;
}

void CardSystem::搜肠刮肚() {
    if (IsCardOperating) return;
    if (lesson->IsCardsUptoLimit())
        return UIPanelManager::Instantce->ShowGlobalMessage("手里的办法已经够多了。");
    CurrentSelect.reset();
    CardTargetActive(nullptr);
    lesson->搜肠刮肚();
    UpdateDisplay();
}

void CardSystem::ClassOver() {
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    ClassEventPanel->ClassOver({this, [this] { Start(DoClassOver()); }});
}

Routine CardSystem::DoClassOver() {
    for (const auto& stat : studentStatList) stat->Object().SetActive(false);
    co_await BlackBorad->FadeOutAndSetFalse(0.5f);
    Start(classOverPanel->SetClassOverPanel(room, [] { OlderLessons::Instance()->CLassOver(); }));
}

void CardSystem::UpdateDisplay() {
    ShowHand();
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    const std::string more = lesson->TemActionPoint > 0 ? "+" + std::to_string(lesson->TemActionPoint) : "";
    ActionPointDisplay->SetText(std::to_string(std::max(0, lesson->ActionPoint)) + "min" + more);
    clock->MoveBar(std::max(0, lesson->ActionPoint), CardLesson::MinutesOfAClass);
    RemainCardsText->SetText(std::to_string(lesson->cardDest.CardDestCards.size()) + "/" +
                             std::to_string(lesson->CountAllCards()));
    CurrentAtmosphereText->SetText("课堂氛围：" + mood.GetName() + "  " +
                                   std::to_string(mood.ClassAtmosphereValue) + "℃");
    氛围描述Text->SetText("氛围效果，当学生获得知识时，获得知识量额外" +
                          std::to_string(mood.CurrentAtmosphere));
    AtmosphereDeclaneText->SetText("氛围衰减：" + std::to_string(mood.AtmosphereDeclane));
    温度条->MoveBar(mood.ClassAtmosphereValue + ClassAtmosphere::StepAt, 2 * ClassAtmosphere::StepAt);
}

void CardSystem::ShowHand() {
    for (std::size_t i = 0; i < MyCardList.size(); ++i) {
        CarDisplay& view = *MyCardList[i];
        if (i >= lesson->hand.size()) {
            view.Object().SetActive(false);
            continue;
        }
        view.SetCard(*lesson->hand[i], {this, [this, i] { ClickCard(i); }});
        if (lesson->way.goesByDiscipline) view.ShowDiscipline(*lesson->hand[i]);
        if (!view.Object().IsActive()) view.animator->FadeIn();
    }
}

void CardSystem::ShowChildren() {
    const std::size_t count =
        std::min({lesson->children.size(), room->NoEmptySit.size(), studentStatList.size()});
    for (std::size_t i = 0; i < count; ++i) {
        const StudentStatCommander& child = *lesson->children[i].stat;
        if (!child.CurrentStat) continue;
        studentStatList[i]->Object().SetActive(true);
        studentStatList[i]->ShowStat(child, lesson->way.goesByDiscipline);
        room->NoEmptySit[i]->ShowFace(LookOf(*child.CurrentStat).face);
    }
}

void CardClassroom::FirstStep() {
    tables.LoadCards();
    tables.LoadStat();
}

void CardClassroom::BegginWith(CardroomWay way) {
    if (!OlderLessons::CanBegginClass()) return;
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [way] {
            UIPanelManager& director = *UIPanelManager::Instantce;
            director.DestroyAllPanel();
            director.HideAllUI();
            OpenScreen<CardSystem>(director.Object()).CardGameBeggin(way);
        },
        {});
}
