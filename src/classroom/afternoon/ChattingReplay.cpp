// A talk in the office told once more, without choices.

#include "base/Expand.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/ChattingWithStudentPanel.h"
#include "classroom/StudentPortrait.h"
#include "engine/NumberText.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

Routine ChattingWithStudentPanel::ChattingWithStudent(std::shared_ptr<StudentInfoNew> student) {
    currentChattingStudent = student;
    portrait->SetStudentPotrait(student);
    const std::vector<ChattingEventType> topics = TodayChattingLIst;
    LeftTime = static_cast<int>(topics.size());
    ChattingResultBox->Object().SetActive(true);
    for (const ChattingEventType type : topics) {
        const auto& all = AfterSchool::Instance()->ChattingEventList;
        const auto topic = std::ranges::find(all, type, &ChattingEvent::chattingEventType);
        if (topic == all.end()) continue;
        --LeftTime;
        co_await ShowAndDoTalkingResult(*topic);
        co_await WaitForPress();
        if (LeftTime == 0) break;
        co_await ChattingResultBox->ScaleOutAndSetFalse(0.2f);
        co_await Seconds(2);
        co_await ChattingResultBox->ScaleIn(0.2f);
    }
    UIPanelManager::Instantce->LongTimeActivity(
        {}, [panel = Ref<ChattingWithStudentPanel>(this)] { panel->Object().Destroy(); },
        [name = student->StudentName] {
            SayMyself("谈话结束了，希望" + name +
                          "同学能更加信任我。；好了，今天的工作全都结束了，接下来该干点什么呢？",
                      [] { UIPanelManager::Instantce->ShowTheRestNormalUI(); });
        });
}

Routine ChattingWithStudentPanel::ShowAndDoTalkingResult(ChattingEvent topic) {
    ResetChattingBox();
    const auto content =
        topic.GetChattingContent(currentChattingStudent->Get交谈事件好坏(topic.chattingEventType));
    co_await ChattingResultText->DoText(content.ChattingResult, 0.02f, currentChattingStudent->StudentName);
    DoChattingEffect(content.ChattingEffect);
    portrait->SetStudentPotrait(currentChattingStudent);
    co_await ShowContinue(LeftTime > 0 ? "继续交谈" : "交谈结束");
}

void ChattingWithStudentPanel::DoChattingEffect(const std::string& effect) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(effect);
    const auto value = engine::ReadInteger(parts.back());
    if (parts.size() < 2 || !value) return;
    const auto amount = static_cast<int>(*value);
    if (parts[0] == "心情") {
        currentChattingStudent->ChangeProperty(StudentProperty::Happiness, amount);
    } else if (parts[0] == "知识") {
        currentChattingStudent->ChangeProperty(StudentProperty::Bulb,
                                               amount * AfterSchool::Instance()->Get单次知识获取());
    } else if (parts[0] == "好感度") {
        currentChattingStudent->ChangeProperty(StudentProperty::Favorite, amount);
    } else if (parts[0] == "教学经验") {
        Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::教, amount, false);
    }
}
