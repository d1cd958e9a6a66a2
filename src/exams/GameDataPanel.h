#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
struct GameStatisticSaver;
class PellButton;
class UIAnimation;

// An ending as the title knows it: its picture and what became of the school, or what it asks for.
class SingleEndingDisplay : public Component {
public:
    Ref<engine::Text> EndingName;
    Ref<engine::Text> EndingNeed;
    Ref<engine::Text> EndingEffect;
    Ref<engine::Text> QuestionText;
    Ref<engine::Image> image;

    void Show();

    DESCRIBE(SingleEndingDisplay, void, EndingName, EndingNeed, EndingEffect, QuestionText, image)
};

class EndingDisplayPanel : public Component {
public:
    Ref<engine::Text> TopGrade;
    std::vector<Ref<SingleEndingDisplay>> singleEndingDisplayList;

    void ShowEndingDisplayPanel();

    DESCRIBE(EndingDisplayPanel, void, TopGrade, singleEndingDisplayList)
};

// All that was ever played, over the title: the endings on one page, the numbers on the other.
class GameDataPanel : public Component {
public:
    Ref<engine::Text> totalDay;
    Ref<engine::Text> totalMoney;
    Ref<engine::Text> GraduateStudent;
    Ref<engine::Text> 落榜;
    Ref<engine::Text> 乡镇级;
    Ref<engine::Text> 县级;
    Ref<engine::Text> 市级;
    Ref<engine::Text> 省级;
    Ref<engine::Text> 全国级;
    Ref<engine::Text> 学生最高知识;
    Ref<engine::Text> 中考最高分;
    Ref<PellButton> LastBtn;
    Ref<PellButton> NextBtn;
    Ref<engine::Text> CurrentPageText;
    Ref<UIAnimation> Bg;
    Ref<SceneObject> GameStaticPanel;
    Ref<EndingDisplayPanel> GameEnddingPanel;

    void SetGameDataPanel(const GameStatisticSaver& numbers);
    void ShowGameEnddingPanel();
    void ShowGameStatic();
    Routine FadeOutAndDestroy();

    DESCRIBE(GameDataPanel, void, totalDay, totalMoney, GraduateStudent, 落榜, 乡镇级, 县级, 市级, 省级,
             全国级, 学生最高知识, 中考最高分, LastBtn, NextBtn, CurrentPageText, Bg, GameStaticPanel,
             GameEnddingPanel, ShowGameEnddingPanel, ShowGameStatic)

private:
    void ShowPage(bool isNumbers);
};
