#include "older/cardroom/CardSystem.h"

#include "base/RandomTool.h"
#include "classroom/NewStudentSitDisplay.h"
#include "day/UIPanelManager.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "older/ClassOverPanel.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(CarDisplay)
COMPONENT(StatCard)
COMPONENT(CardSystem)
COMPONENT(CardClassroom)

namespace {

constexpr int MinutesOfAClass = 90;
constexpr float Beat = 0.2f;
constexpr float HintOverState = 54;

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

} // namespace

void CarDisplay::SetCard(const Card& card, Action press) {
    CardNameText->SetText(card.CardName);
    CardEffectText->SetText(card.CardEffectText);
    CostText->SetText(std::to_string(card.Cost) + "分钟");
    CarImg->sprite =
        GetWorld().Get<engine::Resources>().LoadSprite("ArtsResources/Cards/" + card.CardPicture);
    Selected->SetActive(false);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(press));
}

void StatCard::ShowStat(const StudentStat& stat) {
    const std::string name(engine::NameOf(stat.StatName));
    if (StatNameText->GetText() == name) return;
    StatNameText->SetText(name);
    CardImage->color = LookOf(stat).color;
    animator->ScaleIn();
}

Routine CardSystem::DoCardGameBeggin() {
    lesson.emplace(GetWorld().Find<CardClassroom>()->Tables());
    for (const auto& card : MyCardList) card->Object().SetActive(false);
    for (const auto& stat : studentStatList) stat->Object().SetActive(false);
    co_await room->DoShowStudentSit();
    for (std::size_t i = 0; i < std::min(lesson->children.size(), room->NoEmptySit.size()); ++i) {
        // Elsewhere the hint lies where one reads here what the child does.
        SceneObject& hint = room->NoEmptySit[i]->NoticeValueEffectLabel->Object();
        hint.SetAnchoredPosition(hint.AnchoredPosition() + Vec2{0, HintOverState});
        room->NoEmptySit[i]->clickEvent = {this, [this, i](NewStudentSitDisplay*) {
                                               const auto& [student, stat] = lesson->children[i];
                                               if (!stat.CurrentStat) return;
                                               UIPanelManager::Instantce->ShowGlobalMessage(
                                                   student->StudentName + "：" + stat.CurrentStat->Descript +
                                                   "（耐心：" + std::to_string(stat.NowPatience) + "）");
                                           }};
    }
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    co_await BlackBorad->MoveInFixDistance(MoveInDerection::从上, 0.3f, 200);
    ShowChildren();
    lesson->DrawCard(3);
    UpdateDisplay();
    co_await ShowYourTurnLabel();
    IsCardOperating = false;
}

Routine CardSystem::ShowYourTurnLabel() {
    co_await ShowTurnLabel->FadeInAndOut(Beat, 0.3f);
}

void CardSystem::EachStep() {
    if (!lesson) return;
    for (std::size_t i = 0; i < std::min(lesson->hand.size(), MyCardList.size()); ++i) {
        const bool fits = lesson->hand[i]->Cost <= lesson->ActionPoint;
        MyCardList[i]->Selectable->SetActive(fits && !IsCardOperating);
    }
}

void CardSystem::ClickCard(std::size_t index) {
    if (IsCardOperating) return;
    if (CurrentSelect == index) {
        Start(DoPlayCard(index));
        return;
    }
    SoundManager::Instance()->PlayComfirmSound();
    if (CurrentSelect) MyCardList[*CurrentSelect]->Selected->SetActive(false);
    MyCardList[index]->Selected->SetActive(true);
    CurrentSelect = index;
}

Routine CardSystem::DoPlayCard(std::size_t index) {
    IsCardOperating = true;
    CurrentSelect.reset();
    SoundManager::Instance()->PlaySound("发牌", 0.5f);
    co_await MyCardList[index]->animator->FadeOutAndSetFalse(Beat);
    const CardLesson::Play play = lesson->PlayCard(index);
    UpdateDisplay();
    TeacherWord->Start(
        TeacherWord->DoText("“" + RandomTool::RandomOneFromList(play.card->CardWords) + "”", 0.01f));
    const std::size_t count = std::min(lesson->children.size(), room->NoEmptySit.size());
    for (std::size_t i = 0; i < count; ++i) {
        if (play.knowledge > 0 && lesson->children[i].stat.IsListening())
            room->NoEmptySit[i]->GainValue(StudentProperty::Bulb, play.knowledge);
        co_await Seconds(Beat);
    }
    lesson->ChangeStat();
    ShowChildren();
    SayStudentWord(*play.card);
    if (play.mood != 0) co_await TellMood(play.mood);
    if (lesson->IsOver()) {
        co_await ClassOver();
        co_return;
    }
    IsCardOperating = false;
}

Routine CardSystem::TellMood(int change) {
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    const std::string news =
        change > 0
            ? "课堂氛围提升至：" + mood.GetName() +
                  "；教室里的学习氛围更浓了，学生们竖起耳朵聆听着老师的教诲，学生们的听课状态更加积极了。"
            : "课堂氛围降低至：" + mood.GetName() +
                  "；教室里的学习氛围更淡了，学生们开始变得心不在焉，学生们的听课状态更加消极了。";
    isReadingNews = true;
    UIPanelManager::Instantce->ShowInductionPanel(news + "；氛围效果：1、知识额外获得量" +
                                                      std::to_string(mood.CurrentAtmosphere),
                                                  {this, [this] { isReadingNews = false; }});
    while (isReadingNews) co_await NextStep();
}

void CardSystem::EndTurn() {
    if (!IsCardOperating) Start(DoEndTurn());
}

Routine CardSystem::DoEndTurn() {
    IsCardOperating = true;
    CurrentSelect.reset();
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
    if (lesson->hand.size() == CardLesson::MyCardLImit)
        return UIPanelManager::Instantce->ShowGlobalMessage("手里的办法已经够多了。");
    CurrentSelect.reset();
    lesson->搜肠刮肚();
    UpdateDisplay();
}

Routine CardSystem::ClassOver() {
    co_await Seconds(1);
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    UIPanelManager::Instantce->ShowGlobalMessage("下课时间到");
    co_await BlackBorad->FadeOutAndSetFalse(0.5f);
    for (const auto& stat : studentStatList) stat->Object().SetActive(false);
    Start(classOverPanel->SetClassOverPanel(room, true, [] { OlderLessons::Instance()->CLassOver(); }));
}

void CardSystem::UpdateDisplay() {
    ShowHand();
    const ClassAtmosphere& mood = lesson->classAtmosphere;
    ActionPointDisplay->SetText(std::to_string(std::max(0, lesson->ActionPoint)) + "min");
    clock->MoveBar(std::max(0, lesson->ActionPoint), MinutesOfAClass);
    RemainCardsText->SetText("还有" + std::to_string(lesson->CardDestCards.size()) + "张");
    CurrentAtmosphereText->SetText("课堂氛围:" + mood.GetName() + "  " +
                                   std::to_string(mood.ClassAtmosphereValue) + "℃");
    氛围描述Text->SetText("氛围效果，当学生获得知识时，获得知识量额外" +
                          std::to_string(mood.CurrentAtmosphere));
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
        if (!view.Object().IsActive()) view.animator->FadeIn();
    }
}

void CardSystem::ShowChildren() {
    const std::size_t count =
        std::min({lesson->children.size(), room->NoEmptySit.size(), studentStatList.size()});
    for (std::size_t i = 0; i < count; ++i) {
        const StudentStat* stat = lesson->children[i].stat.CurrentStat;
        if (!stat) continue;
        studentStatList[i]->Object().SetActive(true);
        studentStatList[i]->ShowStat(*stat);
        room->NoEmptySit[i]->figure->sprite =
            StudentPictures::GetStudentFigure(*lesson->children[i].student, LookOf(*stat).face);
    }
}

void CardSystem::SayStudentWord(const Card& card) {
    const auto [child, words] = lesson->SayStudentWord(card);
    if (words.empty()) return;
    auto& bubble = studentWordPrefabs->Make<UIAnimation>(studentStatList.at(child)->Object());
    bubble.Object().GetBelow<PellText>(true)->SetText(words);
    bubble.Start(bubble.HeightUpAndDestroy(0.3f, 2.5f, 0.3f));
}

void CardClassroom::FirstStep() {
    tables.LoadCards();
    tables.LoadStat();
}

void CardClassroom::Beggin() {
    if (!OlderLessons::CanBegginClass()) return;
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [] {
            UIPanelManager& director = *UIPanelManager::Instantce;
            director.DestroyAllPanel();
            director.HideAllUI();
            OpenScreen<CardSystem>(director.Object()).CardGameBeggin();
        },
        {});
}
