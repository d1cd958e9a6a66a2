#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class CanvasGroup;
class Image;
} // namespace engine
class ClassAlarm;
class PaperOffer;
class PellButton;
class PellText;
class StudentExamResultPanel;
class UIAnimation;

// The day of the term exam. The teacher decides how hard the paper is; then six pens scratch, and the air is
// full of nerves. Whoever has seen enough taps, and the bell rings.
class ExamPanel : public Component {
public:
    Ref<UIAnimation> ExamTItle;
    Ref<engine::Image> ExameScean;
    SpritePointer ExamingSprite;
    SpritePointer AfterExamSprite;
    // Behind their desks
    Ref<SceneObject> Class;
    // Words that fly through the room while the pupils write, one each time the timer has passed
    TemplatePointer MovingWordPrefabs;
    Ref<SceneObject> Content;
    float timer = 0.3f;
    float time = 0;
    bool IsExaming = false;
    Ref<StudentExamResultPanel> resultPanel;
    Ref<ClassAlarm> classAlarm;
    Ref<PellText> ExamDificutyText;
    Ref<UIAnimation> blackBoard;
    // What diligence and mindset are worth
    Ref<PellText> Explanation;
    // The hardest first
    std::vector<Ref<PellButton>> Options;
    // What stands on each of them
    std::vector<Ref<PaperOffer>> Offers;
    // Asleep until all of them are there.
    Ref<engine::CanvasGroup> OptionArea;
    Ref<UIAnimation> ComfimrBtn;
    int difficulty = 1;

    void ExamPareare();
    void SetEasy() { SetDifficulty(1); }
    void SetNormal() { SetDifficulty(2); }
    void SetHard() { SetDifficulty(3); }
    void SetDifficulty(int n);
    // Back to the papers, as long as none has been handed out
    void ThinkAgain();
    void ExamBeggin();
    // Marks all papers.
    void DoExam();
    // For whoever closed the game after that
    void GoOnWithMarks(int paper);

    void EachStep() override;

    DESCRIBE(ExamPanel, void, ExamTItle, ExameScean, ExamingSprite, AfterExamSprite, Class, MovingWordPrefabs,
             Content, timer, resultPanel, classAlarm, ExamDificutyText, blackBoard, Explanation, Options,
             Offers, OptionArea, ComfimrBtn, SetEasy, SetNormal, SetHard, ThinkAgain, ExamBeggin)

private:
    Routine ChooseDifficulty();
    Routine OfferPapers();
    Routine DoExamBeggin();
    void ThrowWord();
    void CollectPapers();
    void EmptyRoom();
    void TellMarks();
    void ShowResults();

    bool hasBegun = false;
};
