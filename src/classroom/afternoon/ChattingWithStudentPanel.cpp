#include "classroom/afternoon/ChattingWithStudentPanel.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/StudentPortrait.h"
#include "engine/Image.h"
#include "pupils/events/EventParameter.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/FitHeight.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

#include <algorithm>

COMPONENT(ChattingOption)
COMPONENT(ChattingWithStudentPanel)

namespace {

constexpr float TypingSpeed = 0.02f;
// What came of a topic needs more room than the question for one.
constexpr float HeightOfQuestion = 220;
constexpr float HeightOfAnswer = 366;

void PlaySound(const char* name) {
    SoundManager::Instance()->PlaySound(name, 0.5f);
}

} // namespace

void ChattingOption::SetChattingOption(const std::string& title, Action action, const std::string& effect,
                                       int talkCount) {
    OptionContent->SetText(title);
    OptionEffect->SetText(effect);
    OptionTalkCount->SetText("已谈过" + std::to_string(talkCount) + "次");
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
}

Routine ChattingWithStudentPanel::ChattingStart(std::shared_ptr<StudentInfoNew> student) {
    currentChattingStudent = student;
    const std::string name = student->StudentName;
    ResetChattingBox();
    SetChattingTips();
    ShowPupil(PupilFace::Calm);
    co_await Seconds(1);
    PlaySound("出现声");
    co_await ChattingResultBox->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200);
    const std::string arrival = Sayings::SayFor("开始谈话");
    co_await ChattingResultText->DoText(Expand::Replace(arrival, "[同学]", name) + Remember(), 0.01f);
    PlaySound("出现声");
    co_await WaitForContinue("开始交谈");
    co_await ChattingLoop();
    ChattingEnd();
}

Routine ChattingWithStudentPanel::ChattingLoop() {
    while (LeftTime > 0) {
        co_await ChooseTopic();
        co_await DoChatting(*chosen);
        co_await WaitForContinue(LeftTime > 0 ? "继续交谈" : "交谈结束");
    }
}

void ChattingWithStudentPanel::Chatting(ChattingEventType topic) {
    SoundManager::Instance()->PlayComfirmSound();
    const auto& all = AfterSchool::Instance()->ChattingEventList;
    chosen = &*std::ranges::find(all, topic, &ChattingEvent::chattingEventType);
}

void ChattingWithStudentPanel::ShowPupil(PupilFace face) {
    portrait->SetStudentPotrait(currentChattingStudent);
    portrait->image->sprite = StudentPictures::GetStudentPortrait(*currentChattingStudent, face);
    StudentPictures::StandAt(*figure, *currentChattingStudent, face);
}

Routine ChattingWithStudentPanel::WaitForContinue(std::string caption) {
    co_await ShowContinue(std::move(caption));
    co_await WaitForPress();
}

// It may be pressed before it is all there.
Routine ChattingWithStudentPanel::ShowContinue(std::string caption) {
    isContinueChatting = false;
    ContinueChattingBtn->SetText(caption);
    ContinueChattingBtn->Object().SetActive(true);
    co_await ContinueChattingBtn->uiAnimator->FadeIn(0.3f);
}

Routine ChattingWithStudentPanel::WaitForPress() {
    while (!isContinueChatting) co_await NextStep();
}

std::string ChattingWithStudentPanel::Remember() const {
    const std::string story = StudentAndCourseManager::Instance()->NameOfAStory(*currentChattingStudent);
    if (story.empty()) return "";
    const std::string words = Expand::Replace(Sayings::Say(Sayings::For("想起往事")), "[故事]", story);
    return "\n" + Expand::Replace(words, "[他]", currentChattingStudent->Pronoun());
}

void ChattingWithStudentPanel::ContinueChat() {
    SoundManager::Instance()->PlayComfirmSound();
    isContinueChatting = true;
}

std::vector<ChattingEvent> ChattingWithStudentPanel::GetRandomChattingEvents() const {
    std::vector<ChattingEvent> topics = AfterSchool::Instance()->ChattingEventList;
    std::erase_if(topics, [this](const ChattingEvent& topic) {
        return std::ranges::find(TodayChattingLIst, topic.chattingEventType) != TodayChattingLIst.end();
    });
    return RandomTool::RandomOutFromList(topics, static_cast<int>(ChattingOptionList.size()));
}

Routine ChattingWithStudentPanel::ChooseTopic() {
    ResetChattingBox();
    SetHeight(ChattingResultBox->Object(), HeightOfQuestion);
    co_await ChattingResultText->DoText("你打算选择什么交谈话题呢？", TypingSpeed);
    const std::vector<ChattingEvent> topics = GetRandomChattingEvents();
    chosen = nullptr;
    for (std::size_t i = 0; i < ChattingOptionList.size(); ++i) {
        ChattingOptionList[i]->Object().SetActive(i < topics.size());
        if (i >= topics.size()) continue;
        const ChattingEventType type = topics[i].chattingEventType;
        ChattingOptionList[i]->SetChattingOption(
            engine::NameOf(type), {this, [this, type] { Chatting(type); }}, topics[i].ChattingEffectDescript,
            currentChattingStudent->GetTopicTalkingTime(type));
    }
    if (TodayChattingLIst.empty()) PlaySound("出现声");
    Start(ChattingOptionAnimator->MoveInFixDistance(MoveInDerection::从右, 0.2f, 200));
    while (!chosen) co_await NextStep();
}

Routine ChattingWithStudentPanel::DoChatting(ChattingEvent topic) {
    const ChattingEventType type = topic.chattingEventType;
    const std::string name = currentChattingStudent->StudentName;
    --LeftTime;
    ChattingOptionAnimator->FadeOutAndSetFalse();
    ++currentChattingStudent->ChattingTopicCount[type];
    TodayChattingLIst.push_back(type);
    const EventType outcome = currentChattingStudent->Get交谈事件好坏(type);
    hasTalkedWell |= outcome != EventType::一般;
    const ChattingEventContent content = topic.GetChattingContent(outcome);

    SetHeight(ChattingResultBox->Object(), HeightOfAnswer);
    ChattingContent->SetActive(false);
    ChattingIcon->Object().SetActive(true);
    Start(ChattingIcon->FadeIn(0.3f));
    co_await Seconds(2);
    co_await ChattingIcon->FadeOutAndSetFalse(0.3f);
    ChattingContent->SetActive(true);
    ResetChattingBox();

    co_await ChattingResultText->DoText(content.ChattingResult, TypingSpeed, name);
    const bool isEffective = outcome != EventType::一般;
    PlaySound(isEffective ? "同学收获知识" : "失败");
    const PupilFace face = StudentPictures::FaceAfter(*currentChattingStudent, isEffective ? 1 : 0);
    ShowPupil(face);
    TopicIsEffectiveOrNot->SetText(isEffective ? "<color=green>话题有效</color>"
                                               : "<color=softInk>话题无效</color>");
    co_await TellEffect(content.ChattingEffect);
    ShowPupil(face);
    RevealTopic(type);
}

Routine ChattingWithStudentPanel::TellEffect(std::string effect) {
    using Style = ScreenEffects::DamageNumberType;
    const std::vector<std::string> parts = Expand::SplitStrInfo(effect);
    if (parts.size() < 2) co_return;
    const std::string &key = parts[0], &text = parts[1];
    const int value = static_cast<int>(engine::ReadInteger(text).value_or(0));
    const std::string name = currentChattingStudent->StudentName;
    const auto change = [&](StudentProperty property, int amount, const char* what, Style style,
                            SceneObject& place) -> Routine {
        const int knowledge = currentChattingStudent->GetBulb();
        currentChattingStudent->ChangeProperty(property, amount);
        std::string line = name + "同学" + what + ToldChange({static_cast<double>(amount)});
        // The number that rises has to fit the one on the child's card.
        int rise = amount;
        if (property == StudentProperty::Bulb) rise = currentChattingStudent->GetBulb() - knowledge;
        if (rise != amount) line += "，学到" + std::to_string(rise);
        co_await ChattingRewardText->DoText(line, TypingSpeed);
        ScreenEffects::Instance()->ShowDamageNumber(ToldChange({static_cast<double>(rise)}), style, place);
    };
    if (key == "心情") {
        co_await change(StudentProperty::Happiness, value, "心情", Style::HappinessChange, *HappinessPos);
    } else if (key == "知识") {
        const int amount = value * AfterSchool::Instance()->Get单次知识获取();
        co_await change(StudentProperty::Bulb, amount, "知识", Style::KnowlegeGain, *KnowlegePos);
    } else if (key == "好感度") {
        co_await change(StudentProperty::Favorite, value, "好感度", Style::FavoriteChange, *FavoritePos);
    } else if (key == "教学经验") {
        co_await ChattingRewardText->DoText("教学经验" + text, TypingSpeed);
        Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教, value, false);
    }
}

void ChattingWithStudentPanel::RevealTopic(ChattingEventType topic) {
    if (!currentChattingStudent->FindEffectiveChattingTopic(topic)) return;
    ShowFindEffectiveTopicPanel->SetActive(true);
    ShowFindEffectTopicText->SetText("在“" + engine::NameOf(topic) + "”话题的谈话中，你发现" +
                                     currentChattingStudent->StudentName + "同学似乎很喜欢谈这个话题。");
    SetChattingTips();
}

void ChattingWithStudentPanel::CloseFindTopicPanel() {
    ShowFindEffectiveTopicPanel->SetActive(false);
}

void ChattingWithStudentPanel::ChattingEnd() {
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [] {
            GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
            UIPanelManager::Instantce->DestroyAllPanel();
            UIPanelManager::Instantce->SaveFreeTime();
        },
        [name = currentChattingStudent->StudentName, wentWell = hasTalkedWell] {
            const auto open = wentWell ? Sayings::For("谈话以后·谈开了") : std::vector<std::string>();
            const std::string thought = Sayings::Say(open, "谈话以后");
            SayAside(Expand::Replace(thought, "[同学]", name), [name] {
                Today::Instance()->BroadcastMissionEvent("交谈:" + name);
                UIPanelManager::Instantce->ShowTheRestNormalUI();
            });
        });
}

void ChattingWithStudentPanel::SetChattingTips() {
    ShowStudentInform->SetText("以往的交谈中发现的更容易对" + currentChattingStudent->StudentName +
                               "同学有效的话题如下：");
    auto favourite = currentChattingStudent->EffectiveChattingTopicTypeList.begin();
    for (const Ref<PellText>& slot : StudentEffectiveTopicText) {
        const bool isUsed = favourite != currentChattingStudent->EffectiveChattingTopicTypeList.end();
        slot->Object().SetActive(isUsed);
        if (!isUsed) continue;
        slot->SetText(favourite->second == 1 ? engine::NameOf(favourite->first) : "（未发现）");
        ++favourite;
    }
}

void ChattingWithStudentPanel::ResetChattingBox() {
    ChattingTimeLeftText->SetText("剩余交谈次数：" + std::to_string(LeftTime));
    ChattingResultText->ClearAllText();
    ChattingRewardText->ClearAllText();
    ContinueChattingBtn->Object().SetActive(false);
    TopicIsEffectiveOrNot->ClearText();
}
