/*
 * Makes the teaching policies and ties each to what it does. Policy builds an artifact from its
 * words and days and then runs an effect on it, which only hands over callbacks. Raise gives Keep
 * a function that changes a number by a direction, and InEachLesson joins an action to an event of
 * the card game. A new policy therefore takes one more entry in the constructor's list, and a
 * helper only if its effect is of a new kind.
 */
#include "cards/Artifact.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/UIManager.h"

namespace {

using Effect = std::function<void(Artifact& policy)>;

std::shared_ptr<Artifact> Policy(const char* name, const char* description, int days, const Effect& effect) {
    const auto policy = Artifact::Builder().SetCommonInfo(name, description, days).Build();
    effect(*policy);
    return policy;
}

template<class Number>
Effect Raise(Number& (*value)(), Number amount) {
    // The number is reached through a function, so it is looked up at the time of the change and
    // not when the policies are made.
    return [=](Artifact& policy) {
        // The direction gives the sign: with an amount of 2, a direction of 1 adds 2 and one of -1
        // takes the same 2 away.
        policy.Keep([=](int direction) { value() += static_cast<Number>(direction) * amount; });
    };
}

// As the rule is a template argument, each one yields a plain function without captures, which is
// what Raise takes.
template<auto rule>
auto& Rule() {
    return Today::Instance()->gameConst.*rule;
}

int& DailyInspiration() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.InspoDailyGain;
}

Effect InEachLesson(GameEvents CardGameManager::* moment, void (*action)()) {
    return [=](Artifact& policy) { policy.Join(moment, policy.ArtifactName, action); };
}

void ImproveEveryCard() {
    for (const auto& card : CardGameManager::Instance()->MyCards)
        card->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 1));
}

void PleaseEveryPupil() {
    const auto& show = CardGameManager::Instance()->PupilsGain;
    // When PupilsGain is set it takes over entirely, and the pupils are not changed here as well.
    if (show) return show(StudentProperty::Favorite, 4);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->ChangeProperty(StudentProperty::Favorite, 4);
}

void MakeEveryPupilDiligent() {
    UIManager::Instance()->ShowNews("重点教学:生效！");
    // The buff is built anew in the loop, with one call for each pupil.
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        pupil->AddBuff(
            NV_StudentBuff::Builder()
                .QuickCustomBuild("重点教学", StudentProperty::Diligent, StudentBuffValueType::Add, 1)
                .SetExitType(ExistType::Limit, 3)
                .Build());
    }
}

} // namespace

// The builder works on a single artifact, and Build hands out that same one, so further calls on
// the builder still change a policy already built.
Artifact::Builder& Artifact::Builder::SetCommonInfo(std::string name, std::string description, int days) {
    artifact->ArtifactName = std::move(name);
    artifact->ArtifactDiscript = std::move(description);
    // Only the full length is set here; CurrentExistDay stays 0 until InitThis copies it.
    artifact->ExistDay = days;
    return *this;
}

Artifact::Builder& Artifact::Builder::SetEvent(CommanderEffectSaverType saverType, engine::Action gain,
                                               engine::Action lose) {
    artifact->SetEvent(saverType, std::move(gain), std::move(lose));
    return *this;
}

// The amounts in the descriptions are plain text and do not follow the code, so a changed number
// must be changed in both places.
ArtifactGenerator::ArtifactGenerator()
    : Artifacts{
          Policy("因材施教", "每天上课前，你的所有教学卡牌(分数+1)", 3,
                 InEachLesson(&CardGameManager::BattleBegginEvents, ImproveEveryCard)),
          Policy("追赶进度", "你的课程(出牌次数+1)", 4, Raise(Rule<&GameConst::AttackTimeAddition>, 1)),
          Policy("多喝热水", "你的(弃牌次数+2)", 4, Raise(Rule<&GameConst::DropCardTimeAddition>, 2)),
          Policy("搜肠刮肚", "你的[手牌上限+1]", 4, Raise(Rule<&GameConst::CardSlotsAddition>, 1)),
          Policy("启发式教学", "你每天获得4点[InspoImg]", 3, Raise(DailyInspiration, 4)),
          Policy("一日三省", "每10点[InspoImg]额外提供2点[InspoImg]", 4,
                 Raise(Rule<&GameConst::lixiAddition>, 2)),
          Policy("翻箱倒柜", "教学方针生效期间，你获得强化教学工具的概率翻倍。", 3,
                 Raise(Rule<&GameConst::BaseGenerateSpecialCommanderRateAddition>, 0.07f)),
          Policy("互动式教学", "每天上课结束后，你和所有同学们的(好感度)提高(4)。", 4,
                 InEachLesson(&CardGameManager::BattleEndEvents, PleaseEveryPupil)),
          Policy("重点教学", "每天开始，所有同学(勤奋+1)，持续3天。", 4,
                 InEachLesson(&CardGameManager::BattleBegginEvents, MakeEveryPupilDiligent)),
      } {}
