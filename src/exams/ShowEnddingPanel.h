#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}
class EndImgPanel;
class ReunionPhoto;
class UIAnimation;

// Who asked for the final score: the game, the menu of the endings, or one of the endings there.
ENUMERATION(ShowEnddingType, Normal, Button, Demo)

// A line of the final score: what was done, and what it is worth.
class ShowStudentRankDisplay : public Component {
public:
    Ref<engine::Text> FirstText;
    Ref<engine::Text> SecondText;

    void SetThis(const std::string& first, const std::string& second);
    // Nobody went there: it stays in the background.
    void Pale();

    DESCRIBE(ShowStudentRankDisplay, void, FirstText, SecondText)
};

// The final score, added up line by line: every graduate by the school, then fame and money. Meanwhile the
// graduates gather for a photograph.
class ShowEnddingGradeBox : public Component {
public:
    Ref<UIAnimation> Bg;
    std::vector<Ref<UIAnimation>> TextList;
    // One for each school, from the village's to the world's.
    std::vector<Ref<ShowStudentRankDisplay>> showStudentRankDisplays;
    Ref<ShowStudentRankDisplay> ShowFame;
    Ref<ShowStudentRankDisplay> ShowMoney;
    Ref<engine::Text> ShowTotalGrade;
    Ref<SceneObject> NewGradeRecord;
    Ref<UIAnimation> ContinueBtn;
    Ref<ReunionPhoto> Photo;

    void ShowThis();

    DESCRIBE(ShowEnddingGradeBox, void, Bg, TextList, showStudentRankDisplays, ShowFame, ShowMoney,
             ShowTotalGrade, NewGradeRecord, ContinueBtn, Photo)

private:
    void Prepare();
    Routine DoShow();
};

// The screen of the final score. The game may go on from here with a new class.
class ShowEnddingPanel : public Component {
public:
    Ref<ShowEnddingGradeBox> gradeBox;
    Ref<EndImgPanel> imgPanel;
    Ref<UIAnimation> BlackCover;
    // Back to the day, and what leaving it for a new class costs: on the evening of a graduation there is
    // none.
    Ref<SceneObject> CloseBtn;
    Ref<SceneObject> Warning;
    ShowEnddingType showEnddingType = ShowEnddingType::Normal;
    std::string EndingName;

    // Comes by itself, it tells first how the story goes on.
    void ShowThis(ShowEnddingType type);
    // Its story first
    void ShowThis(const std::string& endingName);
    void ShowScore();
    void Close();
    void GameContinue();

    DESCRIBE(ShowEnddingPanel, void, gradeBox, imgPanel, BlackCover, CloseBtn, Warning, ShowScore, Close,
             GameContinue)

private:
    Routine DoGameContinue();

    bool isContinuing = false;
};
