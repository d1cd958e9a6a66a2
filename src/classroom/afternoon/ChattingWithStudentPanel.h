#pragma once

#include "base/Names.h"
#include "classroom/afternoon/ChattingEvent.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
}
class PellButton;
class PellText;
class StudentInfoNew;
class StudentPortrait;
class TextManager;
class UIAnimation;
enum class PupilFace;

// A topic one can choose.
class ChattingOption : public Component {
public:
    Ref<PellText> OptionContent;
    Ref<PellText> OptionTalkCount;
    Ref<PellText> OptionEffect;

    void SetChattingOption(const std::string& title, Action action, const std::string& effect, int talkCount);

    DESCRIBE(ChattingOption, void, OptionContent, OptionTalkCount, OptionEffect)
};

// A talk with one pupil in the office. It has four topics, and some of them the child likes more than others.
class ChattingWithStudentPanel : public Component {
public:
    Ref<UIAnimation> ChattingResultBox;
    Ref<PellText> ChattingTimeLeftText;
    Ref<PellText> ShowStudentInform;
    Ref<TextManager> ChattingResultText;
    Ref<TextManager> ChattingRewardText;
    Ref<PellButton> ContinueChattingBtn;
    // Tells that a topic is one the child likes.
    Ref<SceneObject> ShowFindEffectiveTopicPanel;
    Ref<PellText> ShowFindEffectTopicText;
    Ref<UIAnimation> ChattingOptionAnimator;
    std::vector<Ref<ChattingOption>> ChattingOptionList;
    // The child on the chair beside the teacher's
    Ref<engine::Image> figure;
    Ref<StudentPortrait> portrait;
    Ref<PellText> TopicIsEffectiveOrNot;
    Ref<UIAnimation> ChattingIcon;
    Ref<SceneObject> ChattingContent;
    Ref<SceneObject> KnowlegePos;
    Ref<SceneObject> FavoritePos;
    Ref<SceneObject> HappinessPos;
    std::vector<Ref<PellText>> StudentEffectiveTopicText;

    int LeftTime = 4;

    // The whole talk, up to the way home.
    Routine ChattingStart(std::shared_ptr<StudentInfoNew> student);
    // The topic of the next talk
    void Chatting(ChattingEventType topic);
    void ContinueChat();
    void CloseFindTopicPanel();

    // For whoever builds on it: the talks of the day once more, one after another, and an effect at once.
    Routine ChattingWithStudent(std::shared_ptr<StudentInfoNew> student);
    Routine ShowAndDoTalkingResult(ChattingEvent topic);
    void DoChattingEffect(const std::string& effect);
    void SetPupil(std::shared_ptr<StudentInfoNew> student) { currentChattingStudent = std::move(student); }
    std::vector<ChattingEventType> TodayChattingLIst;

    DESCRIBE(ChattingWithStudentPanel, void, ChattingResultBox, ChattingTimeLeftText, ShowStudentInform,
             ChattingResultText, ChattingRewardText, ContinueChattingBtn, ShowFindEffectiveTopicPanel,
             ShowFindEffectTopicText, ChattingOptionAnimator, ChattingOptionList, portrait, figure,
             TopicIsEffectiveOrNot, ChattingIcon, ChattingContent, KnowlegePos, FavoritePos, HappinessPos,
             StudentEffectiveTopicText, ContinueChat, CloseFindTopicPanel)

private:
    // Topic after topic
    Routine ChattingLoop();
    Routine WaitForContinue(std::string caption);
    Routine ShowContinue(std::string caption);
    Routine WaitForPress();
    Routine ChooseTopic();
    void ShowPupil(PupilFace face);
    Routine DoChatting(ChattingEvent topic);
    Routine TellEffect(std::string effect);
    // The child has something to say about what the two remember.
    std::string Remember() const;
    void ChattingEnd();

    std::vector<ChattingEvent> GetRandomChattingEvents() const;
    void SetChattingTips();
    void ResetChattingBox();
    void RevealTopic(ChattingEventType topic);

    std::shared_ptr<StudentInfoNew> currentChattingStudent;
    const ChattingEvent* chosen = nullptr;
    bool isContinueChatting = false;
    // Whether a topic of today was the right one
    bool hasTalkedWell = false;
};
