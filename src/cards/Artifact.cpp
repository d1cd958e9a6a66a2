#include "cards/Artifact.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/UIManager.h"

namespace {

// Changes something that is saved with the game, for as long as the policy lasts.
template<class Number>
std::shared_ptr<Artifact> Raise(const char* name, const char* description, int days, Number& (*value)(),
                                Number amount) {
    return std::make_shared<Artifact>(Artifact{name, description, days,
                                               CommanderEffectSaverType::DontNeedLoad,
                                               [=] { value() += amount; }, [=] { value() -= amount; }});
}

template<auto rule>
auto& Rule() {
    return Today::Instance()->gameConst.*rule;
}

int& DailyInspiration() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.InspoDailyGain;
}

// Does something in each lesson, at its beginning or its end.
std::shared_ptr<Artifact> EachLesson(const char* name, const char* description, int days,
                                     GameEvents CardGameManager::* moment, void (*action)()) {
    return std::make_shared<Artifact>(
        Artifact{name, description, days, CommanderEffectSaverType::NeedLoad,
                 [=] { ((*CardGameManager::Instance()).*moment).AddSingleGameEvent(name, 1, action); },
                 [=] { ((*CardGameManager::Instance()).*moment).RemoveSingleGameEvent(name); }});
}

void ImproveEveryCard() {
    for (const auto& card : CardGameManager::Instance()->MyCards)
        card->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 1));
}

void PleaseEveryPupil() {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->ChangeProperty(StudentProperty::Favorite, 4);
}

void MakeEveryPupilDiligent() {
    UIManager::Instance()->ShowWarning("重点教学:生效！");
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        pupil->AddBuff(
            NV_StudentBuff::Builder()
                .QuickCustomBuild("重点教学", StudentProperty::Diligent, StudentBuffValueType::Add, 1)
                .SetExitType(ExistType::Limit, 3)
                .Build());
    }
}

} // namespace

ArtifactGenerator::ArtifactGenerator()
    : Artifacts{
          EachLesson("因材施教", "每天上课前，你的所有教学卡牌(分数+1)", 3,
                     &CardGameManager::BattleBegginEvents, ImproveEveryCard),
          Raise("追赶进度", "你的课程(出牌次数+1)", 4, Rule<&GameConst::AttackTimeAddition>, 1),
          Raise("多喝热水", "你的(弃牌次数+2)", 4, Rule<&GameConst::DropCardTimeAddition>, 2),
          Raise("搜肠刮肚", "你的[手牌上限+1]", 4, Rule<&GameConst::CardSlotsAddition>, 1),
          Raise("启发式教学", "你每天获得4点[InspoImg]", 3, DailyInspiration, 4),
          Raise("一日三省", "每10点[InspoImg]额外提供2点[InspoImg]", 4, Rule<&GameConst::lixiAddition>, 2),
          Raise("翻箱倒柜", "教学方针生效期间，你获得强化教学工具的概率翻倍。", 3,
                Rule<&GameConst::BaseGenerateSpecialCommanderRateAddition>, 0.07f),
          EachLesson("互动式教学", "每天上课结束后，你和所有同学们的(好感度)提高(4)。", 4,
                     &CardGameManager::BattleEndEvents, PleaseEveryPupil),
          EachLesson("重点教学", "每天开始，所有同学(专注+1)，持续3天。", 4,
                     &CardGameManager::BattleBegginEvents, MakeEveryPupilDiligent),
      } {}
