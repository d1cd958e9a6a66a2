#pragma once

#include "base/Names.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class InputField;
}
class GridLayoutDisplay;
class PellText;
class UIAnimation;

// A list of everything that has a name, to choose one.
class NameChoice : public Component {
public:
    Ref<UIAnimation> Body;
    Ref<PellText> Title;
    Ref<GridLayoutDisplay> Names;
    TemplatePointer NameButton;

    void Show(const std::string& title, const std::vector<std::string>& names,
              std::function<void(const std::string& name)> chosen);
    void CloseThis() { Object().Destroy(); }

    DESCRIBE(NameChoice, void, Body, Title, Names, NameButton, CloseThis)
};

// Helpers for whoever works on the game. The first button folds the others in and out.
class TestArea : public Component {
public:
    std::vector<Ref<SceneObject>> fDButtons;
    // The name of what some helpers bring. While it is empty, one chooses from a list.
    Ref<engine::InputField> TeachItemInputField;

    void FirstStep() override;
    void ShowAllBtns();
    void HideAllBtns();

    // The teacher
    void GainMoney();
    void loseMoney();
    void GainInspo();
    void GainActionpoint();
    void GainFame();
    void GainFameAndTestStudentRank();
    void GainAllExperience();
    // The class
    void AllStudentGainRelationship();
    void AllStudentGainKnowlege();
    void ChatWithStudent();
    // The day
    void TestBeggingTeachPanel();
    void FreeActivity();
    void HomeVisit();
    // Ways of the game from before today's
    void OlderRoads();
    // Tools and policies
    void GetTeachItem();
    void UnlockAllCommanders();
    void UnlockAndMeetAllTeachItem();
    void AddBuffCommanderCardRate();
    void DeleteAllTeachItem();
    void GainArtifact();
    void ClearAllArtifact();
    // The lesson
    void AddRandomBuffToHandCards();
    void AddEventTOAllHandCard();
    void GiveWordsToChosenCards();
    void ChooseNewCard();
    void GainPlayCardTime();
    void GainDropCardTime();
    void DeleteAllCards();
    void FinishCourseReward();
    void tryDrawLine();
    // Goods and everything else
    void GainItem();
    void GainCollection();
    void GainGoods();
    void ClearAllItem();
    void OpenStore();
    void OpenSellStore();
    void GainMission();
    void AchiveAllAchivement();
    void DeleteAllSaver();

    DESCRIBE(TestArea, void, TeachItemInputField, GainMoney, loseMoney, GainInspo, GainActionpoint, GainFame,
             GainFameAndTestStudentRank, GainAllExperience, AllStudentGainRelationship,
             AllStudentGainKnowlege, ChatWithStudent, TestBeggingTeachPanel, FreeActivity, HomeVisit,
             OlderRoads, GetTeachItem, UnlockAllCommanders, UnlockAndMeetAllTeachItem,
             AddBuffCommanderCardRate, DeleteAllTeachItem, GainArtifact, ClearAllArtifact,
             AddRandomBuffToHandCards, GiveWordsToChosenCards, ChooseNewCard, AddEventTOAllHandCard,
             GainPlayCardTime, GainDropCardTime, DeleteAllCards, FinishCourseReward, tryDrawLine, GainItem,
             GainCollection, GainGoods, ClearAllItem, OpenStore, OpenSellStore, GainMission,
             AchiveAllAchivement, DeleteAllSaver)

private:
    void Fold(bool folded, const std::string& caption, void (TestArea::*next)());
    // What is looked for by its name, and what the player hears about it.
    struct Wanted {
        const char* title;
        const char* noName;
        const char* notFound;
    };
    void Choose(const Wanted& wanted, const std::vector<std::string>& names,
                std::function<void(const std::string& name)> chosen);
};
