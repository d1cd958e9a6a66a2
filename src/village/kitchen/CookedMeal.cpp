/*
 * Carries out what follows a cooked meal, whether the teacher eats alone or with the pupils. Both
 * ways hand callbacks to a long activity: one applies the gains and serves the dish, another has
 * it eaten and goes on to SumUp, which passes TellOthers along as the next step. The callbacks
 * hold copies of the meal, so they do not depend on the object that started them.
 */
#include "village/kitchen/CookedMeal.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/UIPanelManager.h"
#include "village/kitchen/ServedDish.h"

namespace {

// Tonight, and tomorrow's lesson
constexpr int DaysOfStrength = 2;
constexpr double LearningOfOnePoint = 0.1;

// Absence is checked first and outweighs the rating. A rating other than the two named ones gets
// the plain lines. They begin with 同学 because the pupil's name is put in front of them.
const std::vector<std::string>& Thanks(const StudentInfoNew& pupil, FoodRateEnum rate) {
    static const std::vector<std::string> ill{"同学病着没来，你托人捎去了一碗，碗底朝天地还了回来。"};
    static const std::vector<std::string> plain{"同学默默地吃着你做的饭，心里暖洋洋的。",
                                                "同学好开心，他在自己家都没吃过那么丰盛的大餐。",
                                                "同学觉得你做的菜出人意料的好吃。"};
    static const std::vector<std::string> tasty{"同学觉得你做的菜实在是太好吃了，他把饭吃得一干二净。",
                                                "同学夸你做的菜真好吃，不知道下次还有没有机会吃到。",
                                                "同学万万没想到你做的菜居然那么好吃。"};
    static const std::vector<std::string> splendid{"同学觉得你做的菜实在是太好吃了，他流下了感动的泪水。",
                                                   "同学吃了你这一桌子菜，感觉自己身处于天堂。",
                                                   "同学边流泪边吃着你炒的菜，他发誓要努力学习回报你。"};
    if (pupil.medicalRecord.todayIsAbsence) return ill;
    return rate == FoodRateEnum::色味俱佳 ? tasty : rate == FoodRateEnum::回味无穷 ? splendid : plain;
}

} // namespace

engine::SpritePointer CookedMeal::PictureOf(const std::string& good) {
    return ResourceManager::Instance()->GetSpriteResourceByName(good + "_Cooked");
}

void CookedMeal::EatAlone() const {
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [cooked = *this] {
            cooked.FeedTeacher();
            cooked.Serve();
        },
        [cooked = *this] { ServedDish::Eat([cooked] { cooked.SumUp("吃饱饱了，该去找点事干了。"); }); });
}

void CookedMeal::Serve() const {
    OpenScreen<ServedDish>(UIPanelManager::Instantce->Object()).Show(*this);
}

void CookedMeal::FeedTeacher() const {
    Today::Instance()->AddGlobalTime(GlobalString::做过饭了, 1);
    // A value of 300 or more earns two of these at once, one of 44 or less earns the first, and 45
    // to 99 earns none.
    const Ref<AchivementManager> achievements = AchivementManager::Instance();
    if (meal.NutritiveValue <= 44) achievements->DoAchivement("为了减肥");
    if (meal.NutritiveValue >= 300) achievements->DoAchivement("满汉全席");
    if (meal.NutritiveValue >= 100) achievements->DoAchivement("奔向小康");
    // Comes before Serve opens the dish in EatAlone, so the closing cannot reach that new screen.
    // EatWithPupils keeps the same order.
    UIPanelManager::Instantce->ClosetAndDestroyAllPanel();
    Player::Instance()->ActionPointRecoverAndDisplay(meal.Strength());
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::厨, meal.CookingSkillGain, true);
}

// The gains are put into words once, for the pupils' lines and for the reward message alike. The
// values themselves change later, when the callback runs FeedPupils.
void CookedMeal::EatWithPupils() const {
    const std::string gains =
        "心情+" + std::to_string(meal.Mood()) + "，好感度+" + std::to_string(meal.Favour());
    std::vector<OneSentenceEventStr> lines;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // The pronoun is replaced before the name is added, so a name that contains 他 stays as it
        // is.
        const std::string thanks =
            Expand::Replace(Sayings::Say(Thanks(*pupil, meal.FoodRate)), "他", pupil->Pronoun());
        lines.push_back({pupil->StudentName, pupil->StudentName + thanks + gains, EventType::好});
    }
    UIPanelManager::Instantce->LongTimeActivityAndShowCondition(
        {},
        [cooked = *this, gains] {
            cooked.FeedPupils();
            DialogeManeger::Instance()->RewardStackAdd("同学们" + gains);
            UIPanelManager::Instantce->ClosetAndDestroyAllPanel();
            // Half of what FeedTeacher gives for the same meal. The teacher's strength and the
            // achievements for nutrition are left to eating alone.
            Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::厨,
                                                             cooked.meal.CookingSkillGain / 2, true);
            cooked.Serve();
        },
        [cooked = *this] {
            ServedDish::Eat([cooked] {
                cooked.SumUp("哈哈哈，做菜给孩子们吃真是一件好有成就感的事情啊，希望大家能健康成长。");
            });
        },
        lines, BlackCoverType::做饭);
}

// Asks for the pupils again rather than using those from the lines. Absent ones gain as much as
// the others, in keeping with the bowl that is sent to them.
void CookedMeal::FeedPupils() const {
    Today::Instance()->AddGlobalTime(GlobalString::给同学们做过饭了, 1);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        pupil->ChangeProperty(StudentProperty::Happiness, meal.Mood());
        pupil->ChangeProperty(StudentProperty::Favorite, meal.Favour());
        // A favour of 4 adds 0.4 to BultEfficent for two days.
        pupil->AddBuff(
            NV_StudentBuff::Builder().QuickBuild(StudentProperty::BultEfficent, StudentBuffValueType::Add,
                                                 LearningOfOnePoint * meal.Favour(), DaysOfStrength));
    }
}

void CookedMeal::SumUp(const std::string& words) const {
    // Both ways of speaking receive the same next step, so a meal without a recipe is reported
    // too.
    const Action goOn = [cooked = *this] { cooked.TellOthers(); };
    recipes.empty() ? SayWhatIGained(words, goOn) : SayWithGains(words, goOn);
}

void CookedMeal::TellOthers() const {
    CardGameManager::Instance()->OnCookingEvents.Invoke("Cooking：" + engine::NameOf(meal.FoodRate));
    // The cooking event above goes out with or without a recipe. From here on one is needed, since
    // front() must not be called on an empty list.
    if (recipes.empty()) return;
    // The mission event names the first recipe alone, while ShowRecipeEffect gets the whole list.
    Today::Instance()->BroadcastMissionEvent("做菜:" + recipes.front().RecipeName);
    UIPanelManager::Instantce->ShowRecipeEffect(recipes);
}
