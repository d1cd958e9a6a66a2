/*
 * Registers demonstrations for the lesson of swapped pieces. One counts which listeners hear that
 * an element is eliminated, and the others show a piece of the board that gains a buff or turns
 * into another element. The latter start from Bulb, which keeps the piece together with the worth
 * it is valued by.
 */
#include "calendar/Today.h"
#include "gallery/Shown.h"
#include "older/swapping/EliminateData.h"
#include "older/swapping/LessonWorth.h"
#include "older/swapping/TripleElementDisplay.h"

namespace {

// One that is taken back is not heard of any more.
int CountHeard() {
    int heard = 0;
    TripleElementElimateEvents events;
    events.AddEvent("小满", 1, [&](const EliminateData&) { ++heard; });
    events.AddEvent("阿北", 2, [&](const EliminateData&) { ++heard; });
    events.RemoveEvent("小满");
    // Two listeners were added and 小满 was taken back, so a count of 1 means that only 阿北 was
    // called.
    events.DoEvents(
        {EliminateType::ByPlayer, std::make_shared<TripleGameElement>(TripleGameElementType{}, 1)});
    return heard;
}

// A bulb of the board, and what bulbs and clocks are worth today
struct Bulb {
    LessonWorth worth{.rules = Today::Instance()->gameConst};
    // A reference, so the piece can be changed even through a const Bulb.
    TripleElementDisplay& display;

    explicit Bulb(gallery::Stage& stage) : display(stage.Make<TripleElementDisplay>("BoardPiece")) {
        const double value = worth.GetElementBaseReward(TripleGameElementType::Bulb);
        display.InitTripleGameElementDisplay(
            std::make_shared<TripleGameElement>(TripleGameElementType::Bulb, value), value);
    }
};

const gallery::Room
    swapping("换位课",
             {{"TripleElementElimateEvents::RemoveEvent", gallery::Of(&CountHeard)},
              {"TripleElementDisplay::AddBuff",
               [](gallery::Stage& stage) {
                   const Bulb bulb(stage);
                   bulb.display.AddBuff(*TripleElementValueBuff::GetBasicBuff(ClassBasicBuff::预习后的课堂));
                   // Worked out after the buff is on the piece, or the text would still show the
                   // value without it.
                   bulb.display.UpdateText(bulb.worth.GetFinalRewardValue(*bulb.display.ThisElement));
                   return "";
               }},
              {"TripleElementDisplay::ChangeElement",
               [](gallery::Stage& stage) {
                   const Bulb bulb(stage);
                   // Passes the worth along, as the value set at the start was that of a bulb and
                   // not of a clock.
                   bulb.display.ChangeElement(TripleGameElementType::Clock, bulb.worth);
                   return "";
               }},
              {"TripleElementDisplay::ChangeElementWithAni", [](gallery::Stage& stage) {
                   const Bulb bulb(stage);
                   bulb.display.ChangeElementWithAni(TripleGameElementType::Clock, bulb.worth);
                   return "";
               }}});

} // namespace
