/*
 * Keeps the rules for one pupil of the class taught now. init builds the natural attributes from
 * the game's constants and the child's qualities; the getters then work out today's values from
 * them with illness, mood, favour and buffs, without writing anything back. Changes go through
 * ChangeProperty or the Touch methods, which hold mood and favour within 0 and 100. DayPass only
 * notes in the todayEnd fields what the night is to bring, and has to do so before it ages the
 * buffs and clears the day's lesson.
 */
#include "pupils/StudentInfoNew.h"

#include "base/Expand.h"
#include "base/expand/Values.h"
#include "calendar/Today.h"
#include "pupils/HomePlace.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentPictures.h"
#include "teacher/Player.h"

#include <algorithm>
#include <array>

namespace {

// A change of mood or favour, larger or smaller by the child's own shares.
float Scaled(float value, double gainShare, double loseShare) {
    // With a share of 0.2, a gain of 10 becomes 12 and a loss of 10 becomes a loss of 12.
    return value * (1 + static_cast<float>(value > 0 ? gainShare : loseShare));
}

// Returns how much of it there was room for.
float AddWithin100(double& value, float change) {
    // Taken before the value is overwritten, because the room is measured from it: at 95 a change
    // of 10 returns 5, at 3 a change of -10 returns -3.
    const auto before = static_cast<float>(value);
    value = std::clamp(value + change, 0.0, 100.0);
    return std::clamp(change, -before, 100 - before);
}

// However far a child is from 3, a gain never becomes a loss.
double ByCharacter(double value, double distanceFrom3) {
    return static_cast<float>(value) * std::max(0.0f, 1 + 0.15f * static_cast<float>(distanceFrom3));
}

// What a child is by nature: what every new pupil begins with, and what each quality adds to it.
constexpr struct {
    // Each row joins a pupil's field, the constant it starts from and the quality field added to
    // it. init walks the rows, so an attribute without a row is not set by that loop; Constitution
    // has no constant and is added up separately.
    double StudentInfoNew::* attribute;
    double (GameConst::*origin)() const;
    float StudentQualityNew::* addition;
} Nature[] = {
    {&StudentInfoNew::Bulb, &GameConst::Origin灯泡Total, &StudentQualityNew::Origin灯泡},
    {&StudentInfoNew::Ruler, &GameConst::Origin尺子Total, &StudentQualityNew::Origin尺子},
    {&StudentInfoNew::LetterA, &GameConst::OriginATotal, &StudentQualityNew::OriginA},
    {&StudentInfoNew::diligent, &GameConst::勤奋Total, &StudentQualityNew::勤奋Addition},
    {&StudentInfoNew::BultEfficent, &GameConst::灯泡获取率Total, &StudentQualityNew::灯泡获取率Addition},
    {&StudentInfoNew::RulerEfficent, &GameConst::尺子获取率Total, &StudentQualityNew::尺子获取率Addition},
    {&StudentInfoNew::LetterAEfficent, &GameConst::A获取率Total, &StudentQualityNew::A获取率Addition},
    {&StudentInfoNew::Wisdon, &GameConst::智商Total, &StudentQualityNew::智力Addition},
    {&StudentInfoNew::Distance, &GameConst::距离感Total, &StudentQualityNew::距离感Addition},
    {&StudentInfoNew::discipline, &GameConst::纪律Total, &StudentQualityNew::纪律Addition},
    {&StudentInfoNew::moodEfficent, &GameConst::心态Total, &StudentQualityNew::心态Addition},
    {&StudentInfoNew::PatiainEfficent, &GameConst::专注Total, &StudentQualityNew::专注Addition},
};

// The attributes that change by as much as one says, whatever the child is like.
double StudentInfoNew::* PlainAttribute(StudentProperty property) {
    static const std::map<StudentProperty, double StudentInfoNew::*> attributes{
        {StudentProperty::Diligent, &StudentInfoNew::diligent},
        {StudentProperty::BultEfficent, &StudentInfoNew::BultEfficent},
        {StudentProperty::RulerEfficent, &StudentInfoNew::RulerEfficent},
        {StudentProperty::LetterAEfficent, &StudentInfoNew::LetterAEfficent},
        {StudentProperty::Distance, &StudentInfoNew::Distance},
        {StudentProperty::Discipline, &StudentInfoNew::discipline},
        {StudentProperty::PatiainEfficent, &StudentInfoNew::PatiainEfficent},
        {StudentProperty::MoodEfficent, &StudentInfoNew::moodEfficent},
        {StudentProperty::Ruler, &StudentInfoNew::Ruler},
        {StudentProperty::LetterA, &StudentInfoNew::LetterA},
    };
    const auto found = attributes.find(property);
    return found == attributes.end() ? nullptr : found->second;
}

} // namespace

// Needs studentQualitise to be filled already. Mood and favour should still be 0, since the draws
// at the end are added to what is there.
void StudentInfoNew::init(int homePosition) {
    totalLatEvent.clear();
    TotalHomeworkEvent.clear();
    GenerateStudentChattingTopic();
    studentValue = {.学习能力 = 1, .自学能力 = 1, .心态 = 1};
    // Replaced as a whole before MoveTo, or the home put in there would be wiped. HadTimeBefore is
    // true by default for the sake of saved games, so a new pupil has to say false.
    visitSetting = {.HadTimeBefore = false};
    HomePlace::MoveTo(homePosition, visitSetting);

    // In front of :: the compiler looks only for types and namespaces, so this finds the class
    // from calendar/Today.h and not the member function Today.
    const GameConst& rules = Today::Instance()->gameConst;
    for (const auto& [attribute, origin, addition] : Nature) {
        this->*attribute = (rules.*origin)();
        for (const StudentQualityNew& quality : studentQualitise) this->*attribute += quality.*addition;
    }
    Constitution = 0;
    float mood = 75;
    for (const StudentQualityNew& quality : studentQualitise) {
        Constitution += quality.体质Addition;
        // Only qualities that lift the mood count: 10 and -5 make 85, not 80.
        mood += std::max(0.0f, quality.Origin心情);
    }
    medicalRecord = {};
    // Every point of Constitution takes a thirtieth off the rate, so 1 leaves about 0.027. The
    // record has to be reset first, or the rate would be lost.
    medicalRecord.illRate = static_cast<float>(Constitution) / -30 + 0.06f;
    // The draw goes in as a gain, so the child's own share scales it and anything above 100 is cut
    // off.
    TouchMood(Expand::Chance().Range(mood - 10, mood + 10));
    const auto favour = static_cast<float>(GetOriginFavorite());
    TouchFavour(Expand::Chance().Range(favour - 5, favour + 5));
}

double StudentInfoNew::Today(double value, StudentProperty property) const {
    // Added buffs come first and are multiplied too: 4 with +1 and +0.5 gives 7.5. Multiplying
    // buffs are summed among themselves, so two of 0.5 double the value.
    return (value + getBuffEfficent(property, StudentBuffValueType::Add)) *
           (1 + getBuffEfficent(property, StudentBuffValueType::Multiply));
}

double StudentInfoNew::GetBultEfficent() const {
    // The focus used here is today's, with its own buffs already on it. An efficiency of 0.2 and a
    // focus of 3 make 0.5, and MadeOf then multiplies by 1.5.
    return Today(Efficiency(BultEfficent, GetPatiainEfficent()), StudentProperty::BultEfficent);
}
double StudentInfoNew::GetPatiainEfficent() const {
    double influences = Player::Instance()->buffValue.同学专注提高;
    influences += GetIllnessInfluence() + GetHappinessInfulence();
    return Today(PatiainEfficent + influences, StudentProperty::PatiainEfficent);
}
double StudentInfoNew::GetDiscipline() const {
    return Today(discipline + getFavoritInfluence(), StudentProperty::Discipline);
}
double StudentInfoNew::GetMoodEfficent() const {
    return Today(moodEfficent + GetIllnessInfluence(), StudentProperty::MoodEfficent);
}

std::string StudentInfoNew::AdditionText(double addition) {
    if (addition == 0) return "";
    const bool isMore = addition > 0;
    return (isMore ? "<color=green>(+" : "<color=red>(") + engine::GeneralText(addition) + ")</color>";
}

std::string StudentInfoNew::GetPatiainEfficentEffectStr() const {
    return Expand::valueToString(GetPatiainEfficent() * 10) + "%";
}

double StudentInfoNew::getBuffEfficent(StudentProperty property, StudentBuffValueType type) const {
    double sum = 0;
    for (const NV_StudentBuff& buff : StudentBuffs) {
        if (buff.EffectStudentProperty == property && buff.studentBuffValueType == type)
            sum += buff.BuffValue;
    }
    return sum;
}

int StudentInfoNew::GetIllnessInfluence() const {
    return medicalRecord.CurrentIllness ? medicalRecord.CurrentIllness->GetCurentIllnessInfluenceValue() : 0;
}

int StudentInfoNew::GetHappinessInfulence() const {
    constexpr std::array above{10, 25, 40, 60, 75, 90};
    // Counts the limits the mood has passed, a limit itself not being enough: 75 passes four and
    // gives 1, while 10 passes none and gives -3.
    return static_cast<int>(std::ranges::count_if(above, [&](int limit) { return Happaniss > limit; })) - 3;
}

std::string StudentInfoNew::GetHappinessInfulenceStr() const {
    constexpr std::array words{"痛苦：专注",  "悲伤：专注",  "难过：专注",     "平静：专注+",
                               "开心：专注+", "高兴：专注+", "兴高采烈：专注+"};
    const int influence = GetHappinessInfulence();
    // Shifts -3 to 3 onto the seven words, so limits and words must stay in step. The first three
    // words have no sign because a negative number brings its own.
    return words.at(static_cast<std::size_t>(influence + 3)) + std::to_string(influence);
}

int StudentInfoNew::getFavoritInfluence() const {
    return Favorite == 100 ? 4 : Favorite > 75 ? 3 : Favorite > 50 ? 2 : Favorite > 25 ? 1 : 0;
}

// A sum, where StudentInfo takes a mean of the old qualities. The base method isn't virtual, so a
// call through a StudentInfo reference gets that mean instead.
int StudentInfoNew::GetOriginFavorite() const {
    int sum = 0;
    for (const StudentQualityNew& quality : studentQualitise) sum += static_cast<int>(quality.Origin好感度);
    return sum;
}

float StudentInfoNew::Get考试知识() const {
    return std::max(0.0f, static_cast<float>(GetBulb()) * GetExamShare());
}
int StudentInfoNew::GetFinalExamAbility() const {
    return std::max(0, WholePart(GetBulb() * (GetWisdon() * 0.1f + 1)));
}
int StudentInfoNew::WholePart(double value) {
    // Converting a double that doesn't fit into an int is undefined, so it is limited first.
    return static_cast<int>(std::clamp(value, -1e9, 1e9));
}

SpritePointer StudentInfoNew::GetStudentPortrait() const {
    return StudentPictures::GetStudentPortrait(*this);
}

std::map<StudentClassNagtiveStat, int> StudentInfoNew::GetClassNagtiveStatInfluence() const {
    std::map<StudentClassNagtiveStat, int> weights;
    for (const StudentQualityNew& quality : studentQualitise) {
        for (const auto& [state, weight] : quality.StudentClassNagtiveStatAdditions) weights[state] += weight;
    }
    return weights;
}

bool StudentInfoNew::CheckHasQuality(const std::string& qualityName) const {
    return std::ranges::any_of(studentQualitise,
                               [&](const auto& each) { return each.QualityName == qualityName; });
}

StudentEventRank StudentInfoNew::GetNextDisciplinValueEventRank() const {
    // Goes by the natural discipline, without favour or buffs. At 0 the draw reaches 0.99, so
    // every rank is possible; at -1 it ends at 0.66 and Normal is the best; from -3 down it is
    // VeryBad every time.
    const double behaviour = (discipline + 3) * Expand::Chance().Range(0.0f, 0.33f);
    return behaviour < 0.05f   ? StudentEventRank::VeryBad
           : behaviour < 0.1f  ? StudentEventRank::Bad
           : behaviour < 0.9f  ? StudentEventRank::Normal
           : behaviour < 0.95f ? StudentEventRank::Good
                               : StudentEventRank::veryGood;
}

std::string StudentInfoNew::ConvertStudentPropertyToStr(StudentProperty property) {
    constexpr std::array labels{
        "勤奋", "[BultImg]效率", "[RulerImg]效率", "[LetterAImg]效率", "距离感", "",      "专注",
        "心态", "[RulerImg]",    "[LetterAImg]",   "[BulbImg]",        "心情",   "好感度"};
    // The labels stand in the order of StudentProperty, so a change there needs the same change
    // here. A negative number turns into a huge index and gets the empty text.
    const auto index = static_cast<std::size_t>(property);
    return index < labels.size() ? labels[index] : "";
}

float StudentInfoNew::TouchMood(float value) {
    return AddWithin100(Happaniss, Scaled(value, happinessGainEfficien, happinessLoseEfficien));
}

float StudentInfoNew::TouchFavour(float value) {
    const float change = AddWithin100(Favorite, Scaled(value, favoriteGainEfficien, favoriteLoseEfficien));
    // Comes after the new favour is stored, because the check reads it from the whole class.
    CheckEverybodysFavorite();
    return change;
}

int StudentInfoNew::ChangeStudentFavorite(int Value) {
    TouchFavour(static_cast<float>(Value));
    // Hands back what was asked for, not what the child made of it; TouchFavour returns that.
    return Value;
}

int StudentInfoNew::GainHappinessAndNoDisplay(int Value) {
    return static_cast<int>(TouchMood(static_cast<float>(Value)));
}

// Losses are scaled like gains: with an efficiency of 0.5, -5 becomes -7.5, and a child with a
// Bulb of 3 loses just those 3.
float StudentInfoNew::GainKownlege(float value) {
    // Nobody forgets more than he or she knows.
    const double gain = std::max(-Bulb, MadeOf(value));
    Bulb += gain;
    return static_cast<float>(gain);
}

double StudentInfoNew::StudentGainProperties(StudentValueType type, double value) {
    switch (type) {
    case StudentValueType::好感度:
        // A Distance of 5 is 2 past the middle, so a gain of 10 shrinks to 7 before TouchFavour
        // applies the child's own share. Losses skip this step.
        if (value > 0) value = ByCharacter(value, 3 - Distance);
        return TouchFavour(static_cast<float>(value));
    case StudentValueType::心情:
        if (value > 0) value = ByCharacter(value, moodEfficent - 3);
        return TouchMood(static_cast<float>(value));
    case StudentValueType::专注力:
        // Nothing is stored for focus: the caller gets the number back and has to use it.
        if (value < 0) value = ByCharacter(value, PatiainEfficent - 3);
        break;
    }
    return value;
}

double StudentInfoNew::ChangeProperty(StudentProperty property, double value) {
    const auto change = static_cast<float>(value);
    if (property == StudentProperty::Bulb) return GainKownlege(change);
    if (property == StudentProperty::Happiness) return TouchMood(change);
    if (property == StudentProperty::Favorite) return TouchFavour(change);
    // This moves the natural value itself for good, unlike a buff. The GetAddtion methods measure
    // from that value, so they don't show such a change as an addition.
    if (const auto attribute = PlainAttribute(property)) this->*attribute += change;
    return change;
}

void StudentInfoNew::LiveThrough(const std::string& story) {
    Expand::AddNew(MyStories, story);
}

void StudentInfoNew::AddTodayEvent(StudentEventRank lateEvent, StudentEventRank homeworkEvent) {
    TodayLateEvent = lateEvent;
    TodayHomeworkEvent = homeworkEvent;
    // Both lists grow by one on each call, so equal positions belong to the same day's call.
    // HomeworkCare reads the rank set above, which therefore has to be there before DayPass.
    totalLatEvent.push_back(lateEvent);
    TotalHomeworkEvent.push_back(homeworkEvent);
}

float StudentInfoNew::HomeworkShare(int sheets) {
    return sheets == 2 ? 0.4f : sheets == 1 ? 0.2f : 0;
}

float StudentInfoNew::HomeworkCare() const {
    return 1 + 0.5f * static_cast<float>(TodayHomeworkEvent);
}

// The more homework there is and the better it is done, the more of the day's lesson stays.
double StudentInfoNew::KnowledgeFromHomework(int sheets) const {
    const int course = StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward();
    // The quarter of the course reward is cut to a whole number: with 60 from class, a reward of
    // 30 and two sheets it is 0.4 * 67, or 26.8.
    return HomeworkShare(sheets) *
           (static_cast<float>(todayGainClassKnowlege) + static_cast<float>(course / 4));
}

double StudentInfoNew::HomeworkKnowledge() const {
    return HomeworkCare() * KnowledgeFromHomework(StudentAndCourseManager::Instance()->TodayHomeworkNum());
}

double StudentInfoNew::SelfStudy() const {
    // Diligence below 0 counts as 0, so nothing is lost overnight. A diligence of 4 and a Bulb of
    // 100 give 6.
    return std::max(0.0, GetDiligent()) * 0.015f * GetBulb();
}

double StudentInfoNew::KnowledgeTonight() const {
    const int sheets = StudentAndCourseManager::Instance()->TodayHomeworkNum();
    // A forecast that stores nothing. It leaves out HomeworkCare and applies MadeOf, while the
    // amounts DayPass notes are the other way round.
    return MadeOf(KnowledgeFromHomework(sheets) + SelfStudy());
}

void StudentInfoNew::DayPass() {
    // These three are worked out first because they read what the lines below change: a buff on
    // its last day still counts tonight, and homework needs todayGainClassKnowlege before it goes
    // back to 0. Bulb and Happaniss stay untouched here.
    todayEndHappinessChange = GetMoodEfficent() + Player::Instance()->buffValue.同学每日心情增加;
    todayEndHomeworkBultChange = Today::Instance()->Timer.CheckIsVacationDay() ? 0 : HomeworkKnowledge();
    todayEndDiligentBultChange = SelfStudy();
    AgeBuffs();
    批评影响日期剩余Prite = std::max(0, 批评影响日期剩余Prite - 1);
    侥幸心理日期剩余Prite = std::max(0, 侥幸心理日期剩余Prite - 1);
    medicalRecord.DayGone();
    todayGainClassKnowlege = 0;
}

void StudentInfoNew::AgeBuffs() {
    for (NV_StudentBuff& buff : StudentBuffs) {
        if (buff.existType == ExistType::Limit) --buff.BuffTime;
    }
    // Only Limit buffs count down, but this looks at all of them, so a buff of another kind needs
    // a BuffTime above 0 to stay. Removal waits until the loop is over, as erasing inside it would
    // break its iterators.
    std::erase_if(StudentBuffs, [](const NV_StudentBuff& buff) { return buff.BuffTime <= 0; });
}
