/*
 * Puts the conversions into the gallery: rounding and chance, JSON values, vectors and colours,
 * times and versions. The arguments are fixed in the code, so a result can be held against them by
 * eye. The four rooms share one caption and end up on one page, in the order they are defined
 * here. Most operations go through Of; the helpers above the rooms serve those that need the
 * stage, with a line of text, a slot to measure or an animator to wind.
 */
#include "base/expand/Animators.h"
#include "base/expand/Chance.h"
#include "base/expand/Colors.h"
#include "base/expand/Json.h"
#include "base/expand/Numbers.h"
#include "base/expand/Values.h"
#include "base/MyTool.h"
#include "base/TimeStampToDataTime.h"
#include "engine/Image.h"
#include "gallery/Shown.h"
#include "ui/text/PellText.h"

using gallery::Of;
using gallery::Stage;

namespace {

// Paired by index with Weights where a name is drawn by weight, so the two lists must stay equally
// long. The swap of positions 0 and 2 below also needs at least three names.
const std::vector<std::string> Names{"小满", "阿北", "秋秋"};
const std::vector<int> Weights{1, 2, 7};

// The source for TransReflection. It has a Name, as Label does, and a Price that Label lacks, so
// the operation shows a conversion between types that match only in part. Members are listed in
// DESCRIBE by hand, so a new one has to be added there too.
struct Seed {
    std::string Name = "白菜";
    int Price = 5;
    DESCRIBE(Seed, void, Name, Price)
};
struct Label {
    std::string Name;
    DESCRIBE(Label, void, Name)
};

// Puts the same text on the stage and beside the button, so the markup can be compared with how it
// is drawn. The function is called twice in each press, so it must give the same text both times
// and have no effect of its own.
std::function<std::string(Stage&)> InColor(std::string (*write)()) {
    return [write](Stage& stage) {
        stage.Read("<object style=\"title\"/>").Get<PellText>()->SetText(write());
        return write();
    };
}

// Reads a slot at 200 100, hands its image to the function and shows the point that comes back.
// The image is dereferenced without a check, so the slot style has to bring one.
std::string Centre(Stage& stage, Vec2 (*find)(const engine::Image&)) {
    SceneObject& slot = stage.Read("<object style=\"slot\" at=\"200 100\"/>");
    return gallery::Shown(find(*slot.Get<engine::Image>()));
}

// Makes the effect on the stage and takes the first animator found in it, so there has to be at
// least one. The reference points into an object on the pane and must not be kept beyond the
// press, since the pane is emptied before the next one.
engine::FrameAnimator& FlipBook(Stage& stage) {
    return stage.Make<engine::FrameAnimator>("BombDestroy_SpecialEffect");
}

// -2.5 sets the rounding helpers apart: its floor is -3, its ceiling -2, and rounding to the
// nearest whole number meets a tie.
const gallery::Room numbers(
    "换算",
    {
        {"Expand::GetFloor", Of([] { return Expand::GetFloor(-2.5f); })},
        {"Expand::GetCeil", Of([] { return Expand::GetCeil(-2.5f); })},
        {"Expand::Round", Of([] { return Expand::Round(-2.5f); })},
        {"Expand::IsInt", Of([] { return Expand::IsInt(2.5f); })},
        {"Expand::GetAbs", Of([] { return Expand::GetAbs(-2.5f); })},
        {"Expand::GetValueInRange",
         Of([] { return Expand::GetValueInRange(std::span<const int>(Weights), 9); })},
        {"Expand::GetDamageContent", Of([] { return Expand::GetDamageContent(12345); })},
        {"Expand::SetRandomSeed", Of([] {
             // The draw follows the seeding within one press. Its last argument is true here and
             // false in the next operation, to go with the two different seeding functions.
             Expand::SetRandomSeed(1);
             return Expand::GetRandom(0, 100, true);
         })},
        {"Expand::SetRandomSeed2TrueRandom", Of([] {
             Expand::SetRandomSeed2TrueRandom(2);
             return Expand::GetRandom(0, 100, false);
         })},
        {"Expand::GetProbability", Of([] { return Expand::GetProbability(50.0f, true); })},
        {"Expand::Probability", Of([] { return Expand::Probability(50, true); })},
        {"Expand::GetRandomByWeight", Of([] { return Expand::GetRandomByWeight(Names, Weights, true); })},
        {"Expand::GetRandomArray", Of([] { return Expand::GetRandomArray(Names, true, "没有"); })},
        {"Expand::GetOneByFloat", Of([] { return Expand::GetOneByFloat(Names, 0.5f); })},
        {"MyTool::RandomOutFromList", Of([] { return MyTool::RandomOutFromList(1, 100).front(); })},
        {"MyTool::Shuffle", Of([] {
             // Names is constant and used by other operations, so a copy is shuffled.
             std::vector<std::string> names = Names;
             MyTool::Shuffle(names);
             return names.front();
         })},
        {"MyTool::Swap", Of([] {
             std::vector<std::string> names = Names;
             // Positions 0 and 2 are the ends of the list, so after the swap 秋秋 stands in front
             // instead of 小满.
             MyTool::Swap(names, 0, 2);
             return names.front();
         })},
    });

// The arguments are chosen for their edges. -2.9 tells whether ToInt cuts off the fraction, giving
// -2, or rounds to -3. 5000000000 is above 2147483647, the largest 32-bit int, so a detour through
// int would show in the result. The four vector conversions get the same two numbers: for
// ToVector3 that is one too few, and for ToVector2Int the 2.5 is not whole.
const gallery::Room json("换算",
                         {
                             {"Expand::ToInt", Of([] { return Expand::ToInt(engine::Json(-2.9)); })},
                             {"Expand::TOLong", Of([] { return Expand::TOLong(5000000000); })},
                             {"Expand::ToFloat", Of([] { return Expand::ToFloat(0.5); })},
                             {"Expand::ToDouble", Of([] { return Expand::ToDouble("0.5"); })},
                             {"Expand::ToVector2", Of([] { return Expand::ToVector2({1, 2.5}); })},
                             {"Expand::ToVector", Of([] { return Expand::ToVector({1, 2.5}); })},
                             {"Expand::ToVector3", Of([] { return Expand::ToVector3({1, 2.5}); })},
                             {"Expand::ToVector2Int", Of([] { return Expand::ToVector2Int({1, 2.5}); })},
                             {"Expand::IsVector", Of([] { return Expand::IsVector({1, 2, 3}); })},
                             {"Expand::ToJsonData", Of([] { return Expand::ToJsonData({1, 2}); })},
                             {"Expand::ToJson", Of([] { return Expand::ToJson(Vec3{1, 2, 3}); })},
                         });

// Some arguments sit on a limit or tell a direction. (0, 0) and (3, 4) are exactly 5 apart, as 9 +
// 16 is 25, so IsDistanceLess shows how it treats the limit itself. A quarter turn of (0, 1) ends
// at (-1, 0) when it goes anticlockwise and at (1, 0) when it goes clockwise, so the sign tells
// which way RotateAngle turns.
const gallery::Room geometry(
    "换算",
    {
        {"Expand::ToVec2", Of([] { return Expand::ToVec2("(0.5, -2)"); })},
        {"Expand::To2D", Of([] { return Expand::To2D({1, 2, 3}); })},
        {"Expand::To3D", Of([] { return Expand::To3D(Vec2Int{1, 2}); })},
        {"Expand::Angle2PiAngle", Of([] { return Expand::Angle2PiAngle(180); })},
        {"Expand::PiAngle2Angle", Of([] { return Expand::PiAngle2Angle(3.1415927f); })},
        {"Expand::RotateAngle", Of([] { return Expand::RotateAngle({0, 1}, 90); })},
        {"Expand::VectorRotate", Of([] { return Expand::VectorRotate({1, 0, 0}, 90, {0, 0, 1}); })},
        {"Expand::IsDistanceLess", Of([] { return Expand::IsDistanceLess({0, 0}, {3, 4}, 5); })},
        {"Expand::Incloud", Of([] { return Expand::Incloud(6, 1); })},
        {"Expand::GetRelativePosition",
         [](Stage& stage) { return gallery::Shown(Expand::GetRelativePosition(stage.Pane, {1, 1, 0})); }},
        {"Expand::GetSpriteRenderCenter",
         [](Stage& stage) { return Centre(stage, &Expand::GetSpriteRenderCenter); }},
        {"Expand::GetObjectCenter",
         [](Stage& stage) {
             // Centre passes an image, while GetObjectCenter is called with the object that
             // carries it, so this lambda bridges the two. It captures nothing and can therefore
             // serve as the plain function pointer Centre takes.
             return Centre(stage,
                           [](const engine::Image& each) { return Expand::GetObjectCenter(each.Object()); });
         }},
        {"Expand::SetColor", InColor([] { return Expand::SetColor("柿子", "orange"); })},
        {"Expand::SetColorAlpha", Of([] { return Expand::SetColorAlpha({1, 0, 0, 1}, 0.5f); })},
        {"Expand::AddLight",
         InColor([] { return Expand::SetColor("暗一半", Expand::AddLight({1, 0.6f, 0.2f, 1}, -1)); })},
        {"Expand::GetClipLength",
         [](Stage& stage) { return gallery::Shown(Expand::GetClipLength(&FlipBook(stage), "BombDestroy")); }},
        {"Expand::SetAnimProgress",
         [](Stage& stage) {
             // The animator is kept in a variable because the progress has to be set and read on
             // the same one; a second FlipBook call would make another. The frame is read straight
             // after the call, without waiting for the animation to run.
             engine::FrameAnimator& book = FlipBook(stage);
             Expand::SetAnimProgress(&book, "BombDestroy", 0.5f);
             return std::to_string(book.Current());
         }},
    });

// 3723 seconds are 1 hour, 2 minutes and 3 seconds, so each unit has a digit of its own; without
// hours they are 62 minutes and 3 seconds. DateTime{} is the epoch, 1970-01-01 00:00:00, the
// moment that 0 stands for in a Unix timestamp, so conversions in opposite directions can be
// compared. 1500 milliseconds are one and a half seconds, and Shown drops the half when it writes
// a date.
const gallery::Room
    times("换算",
          {
              {"Expand::GetTime", Of([] { return Expand::GetTime(3723, true); })},
              {"Expand::FormatSecondHMS", Of([] { return Expand::FormatSecondHMS(3723); })},
              {"Expand::FormatSecondMS", Of([] { return Expand::FormatSecondMS(3723); })},
              {"Expand::GetTimeStamp", Of([] { return Expand::GetTimeStamp(DateTime{}); })},
              {"Expand::ToTimeStamp", Of([] { return Expand::ToTimeStamp(DateTime{}); })},
              {"Expand::ConvertTimestamp", Of([] { return Expand::ConvertTimestamp(0); })},
              {"Expand::NumberToStringVersion", Of([] { return Expand::NumberToStringVersion(1002003); })},
              {"Expand::StringToNumberVersion", Of([] { return Expand::StringToNumberVersion("1.2.3"); })},
              {"TimeStampToDataTime::GetDateTimeSeconds",
               Of([] { return TimeStampToDataTime::GetDateTimeSeconds(0); })},
              {"TimeStampToDataTime::GetTimeStampSeconds",
               Of([] { return TimeStampToDataTime::GetTimeStampSeconds(DateTime{}); })},
              {"TimeStampToDataTime::GetDateTimeMilliseconds",
               Of([] { return TimeStampToDataTime::GetDateTimeMilliseconds(1500); })},
              {"TimeStampToDataTime::GetTimeStampMilliseconds",
               Of([] { return TimeStampToDataTime::GetTimeStampMilliseconds(DateTime{}); })},
              {"TimeStampToDataTime::GetUnixDateTimeSeconds",
               Of([] { return TimeStampToDataTime::GetUnixDateTimeSeconds(0); })},
              {"TimeStampToDataTime::GetUnixTimeStampSeconds",
               Of([] { return TimeStampToDataTime::GetUnixTimeStampSeconds(DateTime{}); })},
              {"TimeStampToDataTime::GetUnixDateTimeMilliseconds",
               Of([] { return TimeStampToDataTime::GetUnixDateTimeMilliseconds(1500); })},
              {"TimeStampToDataTime::GetUnixTimeStampMilliseconds",
               Of([] { return TimeStampToDataTime::GetUnixTimeStampMilliseconds(DateTime{}); })},
              {"Expand::IsNotNullOrEmpty", Of([] { return Expand::IsNotNullOrEmpty(std::nullopt); })},
              {"Expand::Contains", Of([] { return Expand::Contains(Names, "阿北"); })},
              {"Expand::StringToEnum",
               Of([] { return static_cast<int>(Expand::StringToEnum<VertexColorFilter>("OverLap")); })},
              {"Expand::TransReflection", Of([] { return Expand::TransReflection<Label>(Seed{}).Name; })},
          });

} // namespace
