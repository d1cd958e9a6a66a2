/*
 * Builds two rooms of exhibits titled 学生. Each exhibit pairs the name of a method with a lambda
 * that calls it, mostly on sample data, and returns text. The first room turns results into text,
 * while the second puts panels and cards on the stage and mostly returns an empty string. Two
 * sources of pupils feed them: Pupil() hands out the live first pupil of the roster, so changes
 * made through it stay, while Old() builds a fresh value on each call, so changes to it end with
 * that copy.
 */
#include "classroom/afternoon/ChattingWithStudentPanel.h"
#include "classroom/events/TripleElementValueBuff.h"
#include "classroom/events/TripleGameElementType.h"
#include "classroom/StudentPortrait.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "gallery/Room.h"
#include "pupils/IllnessManager.h"
#include "pupils/NagtiveStatEffect.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfobeforeClass.h"
#include "pupils/StudentInfoDetail.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"

namespace {

using engine::GeneralText;
using gallery::Stage;

// The returned pointer shares ownership with the roster, so repeated calls reach the same pupil as
// long as the roster's front stays put. Exhibits rely on this when they change the pupil in one
// call and read the change in the next. front() on an empty vector is undefined, so the current
// generation must hold at least one pupil before this runs.
std::shared_ptr<StudentInfoNew> Pupil() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
}

// A child of the old boards, with a quality of theirs
StudentInfo Old() {
    StudentInfo pupil;
    StudentQuality quality;
    quality.QualityName = "早到一刻";
    quality.知识获得量增加 = 2;
    quality.自学能力 = 1;
    quality.坦诚概率 = 0.5f;
    quality.体制 = 1;
    // The braces copy quality into the list, so later edits to the local variable would not reach
    // the pupil. The quality must be complete by this point.
    pupil.oldstudentQualitise = {quality};
    pupil.studentValue.自学能力 = 5;
    pupil.studentValue.学习能力 = 1;
    pupil.studentValue.心情 = 90;
    // Called after the numbers above are set, 90 for 心情 among them, so that it works on them and
    // not on the defaults.
    pupil.studentValue.DetermineHappinessStat();
    return pupil;
}

// Joins names with single spaces. The separator depends on whether the list is still empty, so
// there is none at the front: {"a", "b"} gives "a", then "a" + " b". An empty first name leaves
// the list empty, so {"", "b"} gives "b". No names give an empty string.
std::string List(const std::vector<std::string>& names) {
    std::string list;
    for (const std::string& name : names) list += (list.empty() ? "" : " ") + name;
    return list;
}

// Both numbers go through the same formatter, so they can be compared by eye: 80 and 75 read "80 →
// 75". Callers have to save the first number before they act, because the pupil is changed in
// place.
std::string Change(double before, double after) {
    return GeneralText(before) + " → " + GeneralText(after);
}

// Makes a card and gives it the pupil first, so that the gain calls of the exhibits act on a card
// that already has someone to show. The card is returned by reference, so it has to be held by the
// stage and not by this function.
SingleStudentResultDisplay& Card(const Stage& stage) {
    auto& card = stage.Make<SingleStudentResultDisplay>("SingleStudentResultDisplay");
    card.SetThis(Pupil(), true);
    return card;
}

// The counterpart of Card for portraits: the pupil is set before a caller asks for a gain to be
// shown.
StudentPortrait& Portrait(const Stage& stage) {
    auto& card = stage.Make<StudentPortrait>("StudentPortrait");
    card.SetStudentPotrait(Pupil());
    return card;
}

// The work sits inside lambdas because constants at namespace scope are built at start-up, and a
// call written outside a lambda would run at that moment. The two
// GetStudentFavoriteKnowlegeBuffStr exhibits differ in how they call: the qualified StudentInfo::
// form always takes the base class version, even if the method is virtual, while the plain form
// takes the one that belongs to StudentInfoNew.
const gallery::Room values(
    "学生",
    {
        {"StudentValue::Get理解力", [](Stage&) { return Pupil()->studentValue.Get理解力(); }},
        {"StudentValue::Get运算力", [](Stage&) { return Pupil()->studentValue.Get运算力(); }},
        {"StudentValue::Get记忆力", [](Stage&) { return Pupil()->studentValue.Get记忆力(); }},
        {"StudentInfo::Get好事件或者坏事件",
         [](Stage&) { return std::to_string(Pupil()->Get好事件或者坏事件()); }},
        {"StudentInfo::GetStudentFavoriteSelfStudyBuff",
         [](Stage&) { return std::to_string(Pupil()->GetStudentFavoriteSelfStudyBuff()); }},
        {"StudentInfo::GetStudentFavoriteSelfStudyStr",
         [](Stage&) { return Pupil()->GetStudentFavoriteSelfStudyStr(); }},
        {"StudentInfo::GetStudentFavoriteKnowlegeBuffStr",
         [](Stage&) { return Pupil()->StudentInfo::GetStudentFavoriteKnowlegeBuffStr(); }},
        {"StudentInfoNew::GetStudentFavoriteKnowlegeBuffStr",
         [](Stage&) { return Pupil()->GetStudentFavoriteKnowlegeBuffStr(); }},
        {"StudentInfo::GainExamSkill", [](Stage&) { return GeneralText(Old().GainExamSkill(4)); }},
        {"StudentInfo::GetStudentHappinessStatEffectStr",
         [](Stage&) { return Old().GetStudentHappinessStatEffectStr(); }},
        {"StudentInfo::GetTizhiInfluence", [](Stage&) { return GeneralText(Old().GetTizhiInfluence()); }},
        {"StudentInfo::Get坦诚概率", [](Stage&) { return GeneralText(Old().Get坦诚概率()); }},
        {"StudentInfo::Get自学能力", [](Stage&) { return GeneralText(Old().Get自学能力()); }},
        {"StudentInfo::Update知识改变量",
         [](Stage&) {
             // A named copy is needed here, because the update changes the pupil in place and the
             // result is read from a field afterwards. With Old() called twice, the second call
             // would read a pupil that was never updated.
             StudentInfo pupil = Old();
             pupil.Update知识改变量();
             return GeneralText(pupil.studentValue.学习能力);
         }},
        {"StudentInfo::StudentDayPass",
         [](Stage&) {
             // As above, the same copy must live through both calls: the day passes on it, then
             // its knowledge is read.
             StudentInfo pupil = Old();
             pupil.StudentDayPass();
             return GeneralText(pupil.GetCurrentKnowlege());
         }},
        {"StudentQuality::GetQualityLevel",
         [](Stage&) { return engine::NameOf(Old().oldstudentQualitise.front().GetQualityLevel()); }},
        {"StudentHomeVisitSetting::AdditionConsum",
         [](Stage&) { return std::to_string(Pupil()->GetVisitSetting().AdditionConsum()); }},
        {"StudentInfoNew::StudentInfoNew",
         [](Stage&) {
             // The new pupil borrows the quality list of the live one. It is a temporary that
             // lasts until the end of the full expression, long enough for its picture name to be
             // returned.
             return StudentInfoNew("溪溪", Sex::女, 3, StudentRank::A, Pupil()->studentQualitise)
                 .PictureName();
         }},
        {"StudentInfoNew::GetNextStudentDiligenceEventRank",
         [](Stage&) {
             // The 45 goes to the live pupil before the rank is asked for, so the rank reflects
             // it. Nothing here takes it back, so later readers of the same pupil see the raised
             // value too.
             Pupil()->AddDiligenceValue(45);
             return engine::NameOf(Pupil()->GetNextStudentDiligenceEventRank());
         }},
        {"StudentInfoNew::AddDiligenceValue",
         [](Stage&) {
             Pupil()->AddDiligenceValue(30);
             // This is the whole value after the call and not the 30 that was passed, so it
             // includes whatever the pupil had before.
             return GeneralText(Pupil()->DiligenceValue);
         }},
        {"StudentInfoNew::GetStudyEfficent",
         [](Stage&) {
             // Asks once with a StudentProperty and once with a TripleGameElementType, so that
             // both kinds of key are covered. The two numbers are separated by a space.
             return GeneralText(Pupil()->GetStudyEfficent(StudentProperty::Bulb)) + " " +
                    GeneralText(Pupil()->GetStudyEfficent(TripleGameElementType::Ruler));
         }},
        {"StudentInfoNew::GetRulerEfficent", [](Stage&) { return GeneralText(Pupil()->GetRulerEfficent()); }},
        {"StudentInfoNew::GetLetterAEfficent",
         [](Stage&) { return GeneralText(Pupil()->GetLetterAEfficent()); }},
        {"StudentInfoNew::GetDistance", [](Stage&) { return GeneralText(Pupil()->GetDistance()); }},
        {"StudentInfoNew::GetPatiainEfficentEffectStr",
         [](Stage&) { return Pupil()->GetPatiainEfficentEffectStr(); }},
        {"StudentInfoNew::GetAddtionDistanceStr",
         [](Stage&) { return "距离感" + Pupil()->GetAddtionDistanceStr(); }},
        {"StudentInfoNew::GetAddtionDiligent",
         [](Stage&) { return GeneralText(Pupil()->GetAddtionDiligent()); }},
        {"StudentInfoNew::GetAddtionWisdon", [](Stage&) { return GeneralText(Pupil()->GetAddtionWisdon()); }},
        {"StudentInfoNew::GetAddtionDistance",
         [](Stage&) { return GeneralText(Pupil()->GetAddtionDistance()); }},
        {"StudentInfoNew::GetAddtionDiscipline",
         [](Stage&) { return GeneralText(Pupil()->GetAddtionDiscipline()); }},
        {"StudentInfoNew::GetAddtionMoodEfficent",
         [](Stage&) { return GeneralText(Pupil()->GetAddtionMoodEfficent()); }},
        {"StudentInfoNew::GetAddtionPatiainEfficent",
         [](Stage&) { return GeneralText(Pupil()->GetAddtionPatiainEfficent()); }},
        {"StudentInfoNew::ChangeHappiness",
         [](Stage&) {
             // Saved as a plain number, since the next line changes the pupil that it is read
             // from.
             const double before = Pupil()->Happaniss;
             Pupil()->ChangeHappiness(-5.0);
             const std::string exactly = Change(before, Pupil()->Happaniss);
             // The type of the literal matters: -5.0 is a double and 5.0f a float, so each call
             // can reach its own overload. The first is judged by the change in the field and the
             // second by what it returns. The first text is built before the second call, or it
             // would show the mood after both. From 80, with both amounts taken in full, the text
             // is "80 → 75，+5".
             return exactly + "，+" + GeneralText(Pupil()->ChangeHappiness(5.0f));
         }},
        {"StudentInfoNew::ChangeFavorite",
         [](Stage&) {
             // The same pattern as for happiness with the signs turned round: up by a double, then
             // down by a float. No plus sign is written before the last number, because a negative
             // number brings its own sign.
             const double before = Pupil()->Favorite;
             Pupil()->ChangeFavorite(5.0);
             const std::string exactly = Change(before, Pupil()->Favorite);
             return exactly + "，" + GeneralText(Pupil()->ChangeFavorite(-5.0f));
         }},
        {"StudentInfoNew::StudentGainProperties",
         [](Stage&) { return GeneralText(Pupil()->StudentGainProperties(StudentValueType::专注力, -10)); }},
        {"StudentInfoNew::HomeworkFigures", [](Stage&) { return Pupil()->HomeworkFigures(); }},
        {"StudentAndCourseManager::GetCourses",
         [](Stage&) { return std::to_string(StudentAndCourseManager::Instance()->GetCourses().size()); }},
        {"StudentAndCourseManager::GetCurrentCourseSInpsoReward",
         [](Stage&) {
             return std::to_string(StudentAndCourseManager::Instance()->GetCurrentCourseSInpsoReward());
         }},
        {"StudentAndCourseManager::CountEvents",
         [](Stage&) { return StudentAndCourseManager::Instance()->CountEvents(); }},
        {"StudentAndCourseManager::GetStudentPropertyArray",
         [](Stage&) { return List(StudentAndCourseManager::GetStudentPropertyArray()); }},
        {"NagtiveStatEffect::NagtiveStatEffectDiscript",
         [](Stage&) {
             // The result of the lookup is dereferenced at once, so 喧哗 has to be among the effects
             // that can be found by name.
             return NagtiveStatEffect::GetNagtiveStatEffectbyName(StudentClassNagtiveStat::喧哗)
                 ->NagtiveStatEffectDiscript;
         }},
        {"StudentGenerator::GetStudentRank",
         [](Stage&) { return engine::NameOf(StudentGenerator::GetStudentRank()); }},
        {"StudentGenerator::GetAllStudentQualityName",
         [](Stage&) {
             const std::vector<std::string> names = StudentGenerator::GetAllStudentQualityName();
             // Only the count and the first name are shown, to keep a long list short: three names
             // starting with "a" give "3 a…". front() needs the list to have at least one entry.
             return std::to_string(names.size()) + " " + names.front() + "…";
         }},
        {"StudentPictures::GetStudentPortrait",
         [](Stage& stage) {
             // Kept in a variable because it serves twice, as the key for the sprite and as the
             // text of the exhibit, so the picture and its name cannot drift apart.
             const std::string picture = Pupil()->PictureName();
             stage.Read("<object size=\"300 300\"><Image/></object>").Get<engine::Image>()->sprite =
                 StudentPictures::GetStudentPortrait(picture);
             return picture;
         }},
        {"IllnessInfo::GetLightlyEffect",
         [](Stage&) {
             // Reads the first entry of the illness list, which therefore must not be empty. The
             // next exhibit takes the same entry, so the light and the heavy effect can be
             // compared.
             return GeneralText(IllnessManager::Instance()->IllnessInfoList.front().GetLightlyEffect());
         }},
        {"IllnessInfo::GetHevalyEffect",
         [](Stage&) {
             return GeneralText(IllnessManager::Instance()->IllnessInfoList.front().GetHevalyEffect());
         }},
        {"Illness::Illness",
         [](Stage&) { return Illness(1, IllnessName::咳嗽, -20, -12).GetCurrentIllnessEffect(); }},
        {"TripleElementValueBuff::GetBasicStudentBuff",
         [](Stage&) {
             return TripleElementValueBuff::GetBasicStudentBuff(ClassBasicBuff::课堂加速)->BuffEffectDiscript;
         }},
    });

// What these exhibits show is mainly the object left on the stage, so all but the last return an
// empty string. The last one returns the change in happiness as text.
const gallery::Room
    cards("学生",
          {
              {"StudentInfoDetail::ShowDetail",
               [](Stage& stage) {
                   stage.Make<StudentInfoDetail>("StudentInfoDetail").ShowDetail(*Pupil());
                   return "";
               }},
              {"NewStudentInfoDetail::ShowDetail",
               [](Stage& stage) {
                   // The reference gives the argument the static type StudentInfo, so overload
                   // resolution picks the version of ShowDetail for the base class. The temporary
                   // pointer is gone after this line, and the pupil stays alive through the
                   // roster's own pointer.
                   const StudentInfo& anybody = *Pupil();
                   stage.Make<NewStudentInfoDetail>("NewStudentInfoDetail").ShowDetail(anybody);
                   return "";
               }},
              {"StudentInfobeforeClass::ShowStudent",
               [](Stage& stage) {
                   // The board is left without its closing tag, so that the cards can be appended
                   // as its children. The size fits six cards in three columns and two rows: 3 ×
                   // 300 + 2 × 20 = 940 of 1000 across, and 2 × 408 + 20 = 836 of 860 down.
                   std::string board = R"(<object name="Board" size="1000 860"><StudentInfobeforeClass/>
                         <GridLayout cellSize="300 408" spacing="20 20" columns="3"/>)";
                   // Names the cards Card0 to Card5. A change in the number of cards may need a
                   // taller board, since a seventh would start a third row.
                   for (int i = 0; i < 6; ++i)
                       board += "<object name=\"Card" + std::to_string(i) +
                                "\" template=\"SingleStudentResultDisplay\"/>";
                   stage.Read(board + "</object>").Get<StudentInfobeforeClass>()->ShowStudent();
                   return "";
               }},
              {"SingleStudentResultDisplay::SetThisAtExam",
               [](Stage& stage) {
                   // Makes the argument exactly a pointer to StudentInfo, which settles the choice
                   // of overload. The cast shares ownership with the original pointer and makes no
                   // copy of the pupil.
                   Card(stage).SetThisAtExam(std::static_pointer_cast<StudentInfo>(Pupil()));
                   return "";
               }},
              {"SingleStudentResultDisplay::GainFavorite",
               [](Stage& stage) {
                   Card(stage).GainFavorite(3);
                   return "";
               }},
              {"SingleStudentResultDisplay::GainKnowlege",
               [](Stage& stage) {
                   Card(stage).GainKnowlege(12);
                   return "";
               }},
              {"SingleStudentResultDisplay::GainRelationship",
               [](Stage& stage) {
                   Card(stage).GainRelationship(2);
                   return "";
               }},
              {"SingleStudentResultDisplay::SetRelationshipGain",
               [](Stage& stage) {
                   auto& card = Card(stage);
                   // Has to come before the next call, so that SetRelationshipGain finds the field
                   // filled from one the card already has.
                   card.RelationshipGain = card.KnowlegeGain;
                   card.SetRelationshipGain(2);
                   return "";
               }},
              {"StudentPortrait::ShowGainHappiness",
               [](Stage& stage) {
                   Portrait(stage).ShowGainHappiness(4);
                   return "";
               }},
              {"StudentPortrait::ShowGainKnowlege",
               [](Stage& stage) {
                   Portrait(stage).ShowGainKnowlege(18);
                   return "";
               }},
              {"ChattingWithStudentPanel::ChattingWithStudent",
               [](Stage& stage) {
                   auto& talk = stage.Make<ChattingWithStudentPanel>("ChattingWithStudentPanel");
                   // The topics must be in place before the talk is created and started on the
                   // next line.
                   talk.TodayChattingLIst = {ChattingEventType::谈论学习, ChattingEventType::谈论考试};
                   talk.Start(talk.ChattingWithStudent(Pupil()));
                   return "";
               }},
              {"ChattingWithStudentPanel::DoChattingEffect",
               [](Stage& stage) {
                   // Saved before the effect, which changes the live pupil.
                   const double before = Pupil()->Happaniss;
                   auto& talk = stage.Make<ChattingWithStudentPanel>("ChattingWithStudentPanel");
                   // DoChattingEffect is given only a text, so the panel has to know the pupil
                   // beforehand. If the 4 is taken in full from 80, the exhibit reads "80 → 76".
                   talk.SetPupil(Pupil());
                   talk.DoChattingEffect("心情：-4");
                   return Change(before, Pupil()->Happaniss);
               }},
          });

} // namespace
