/*
 * Fills the records of all games and turns between their two pages. SetGameDataPanel is the way
 * in: it writes the numbers, has the endings refresh themselves from LifeRecords and opens on the
 * endings. The page handlers afterwards only switch what is visible, so both pages have to be
 * filled on opening.
 */
#include "exams/GameDataPanel.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "exams/Ending.h"
#include "exams/LifeRecords.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(SingleEndingDisplay)
COMPONENT(EndingDisplayPanel)
COMPONENT(GameDataPanel)

void SingleEndingDisplay::Show() {
    // The text already standing in EndingName is the key of the search. A name that belongs to no
    // ending hides the whole entry, and nothing else is written.
    const std::optional<Ending> ending = Ending::Find(EndingName->text);
    if (!ending) return Object().SetActive(false);
    const bool isReached = LifeRecords::Instance()->HasReached(ending->Name);
    EndingNeed->text = ending->Requirement;
    EndingEffect->text = isReached ? "已经达成" : "";
    // Exactly one of the question text and the picture is left visible.
    QuestionText->Object().SetActive(!isReached);
    image->Object().SetActive(isReached);
}

void EndingDisplayPanel::ShowEndingDisplayPanel() {
    const int best = LifeRecords::Instance()->BestScore();
    // A best score of 0 counts as no score yet.
    TopGrade->text = best > 0 ? "最高总分：" + std::to_string(best) : "三届学生毕业以后，故事才有结局";
    for (const Ref<SingleEndingDisplay>& ending : singleEndingDisplayList) ending->Show();
}

void GameDataPanel::SetGameDataPanel(const GameStatisticSaver& numbers) {
    Object().SetActive(true);
    const auto write = [](const Ref<engine::Text>& text, const char* label, int number,
                          const char* unit = "") { text->text = label + std::to_string(number) + unit; };
    write(totalDay, "游戏进行总天数：", numbers.TotalDay, "天");
    write(totalMoney, "获得资金：", numbers.TotalMoneyGain);
    write(GraduateStudent, "毕业同学：", numbers.GraduateStudent, "名");
    write(落榜, "落榜：", numbers.落榜, "名");
    write(乡镇级, "乡镇级中学：", numbers.乡镇级中学, "名");
    write(县级, "县级中学：", numbers.县级中学, "名");
    write(市级, "市级中学：", numbers.市级中学, "名");
    write(省级, "省级中学：", numbers.省级中学, "名");
    write(全国级, "全国级中学：", numbers.全国级中学, "名");
    write(学生最高知识, "学生最高知识：", numbers.学生最高知识);
    write(中考最高分, "中考最高分：", numbers.中考最高分);
    GameEnddingPanel->ShowEndingDisplayPanel();
    // Called directly and not through ShowGameEnddingPanel, which would add the confirming sound
    // to the opening.
    ShowPage(false);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

void GameDataPanel::ShowGameEnddingPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    ShowPage(false);
}

void GameDataPanel::ShowGameStatic() {
    SoundManager::Instance()->PlayComfirmSound();
    ShowPage(true);
}

void GameDataPanel::ShowPage(bool isNumbers) {
    // The endings are page 1 and the numbers page 2, so just the one button that leads to the
    // other page stays visible.
    GameStaticPanel->SetActive(isNumbers);
    GameEnddingPanel->Object().SetActive(!isNumbers);
    CurrentPageText->text = isNumbers ? "2" : "1";
    LastBtn->Object().SetActive(isNumbers);
    NextBtn->Object().SetActive(!isNumbers);
}

Routine GameDataPanel::FadeOutAndDestroy() {
    co_await Bg->FadeOut(0.3f);
    // The object is only switched off, so SetGameDataPanel can open it again.
    Object().SetActive(false);
}
