#pragma once

#include "base/Names.h"
#include "speech/OneSentenceEventStr.h"

#include <memory>
#include <string>

class DisplayBar;
class PellImage;
class PellText;
class StudentInfoNew;
class UIAnimation;
enum class PupilFace;

// A pupil's card on the cover: what a night or an afternoon did to that child. During the night it also makes
// it happen, line by line.
class StudentBlackCoverEventResult : public Component {
public:
    Ref<PellText> StudentName;
    Ref<PellText> KnowlegeText;
    Ref<PellText> disiplince;
    Ref<PellText> diligent;
    Ref<PellText> mood;
    Ref<PellText> ContentText;
    Ref<PellImage> StudentPortrait;
    Ref<PellImage> studentHeahthIcon;
    Ref<DisplayBar> HappinessBar;
    Ref<UIAnimation> uianimator;
    // Where a change of mood and what was learnt float up, beside all that one reads.
    Ref<SceneObject> happinessPos;
    Ref<SceneObject> knowledgePos;
    Ref<SceneObject> selfStudyPos;
    // Grows with what there is to tell.
    Ref<SceneObject> ground;
    // Bad and good news, on the dark of the night.
    std::string redLeft = "<color=#F8B5B5>";
    std::string redRight = "</color>";
    std::string greenLeft = "<color=#BAF8B5>";
    std::string greenRight = "</color>";

    void InitThis(const StudentInfoNew& student, PupilFace face);
    Routine ShowOneDayEffectResult(std::shared_ptr<StudentInfoNew> student);
    Routine DoShowOneSentence(OneSentenceEventStr line);

    void Created() override { heightWithoutWords = ground->SizeDelta().y; }
    void EachStep() override;

    DESCRIBE(StudentBlackCoverEventResult, void, StudentName, KnowlegeText, disiplince, diligent, mood,
             ContentText, StudentPortrait, studentHeahthIcon, HappinessBar, uianimator, happinessPos,
             knowledgePos, selfStudyPos, ground)

private:
    void getColorStr(std::string& text, bool isRed) const;
    struct News {
        std::string words;
        EventType type = EventType::一般;
    };

    void Tell(std::string line, EventType type, bool inSameRow = false);
    Routine ShortPause();

    static News NewsOfIllness(const StudentInfoNew& student);
    // Tells how many characters it took besides the number.
    int ShowHomework(StudentInfoNew& student);
    // In so many characters, or in the same row as the homework. False when there is nothing to tell.
    bool ShowSelfStudy(StudentInfoNew& student, int room);
    // As the whole number beside the picture grows
    int Learn(StudentInfoNew& student, double StudentInfoNew::* change, SceneObject& place);
    // A brief one leaves room for what else there is to tell.
    void ShowMood(StudentInfoNew& student, bool isBrief);

    float heightWithoutWords = 0;
};
