/*
 * Keeps the list of homes still to be visited and picks the waiting events and the parents'
 * questions. Init reads both from their tables. Begin marks the chosen pupils and fills the list,
 * Tour turns its names back into pupils, and LeaveHome takes off the first. Save writes only these
 * names; the yearly marks lie in CardGameManager's data pool, and what was already told lies with
 * StudentAndCourseManager.
 */
#include "visits/HomeVisits.h"

#include "base/SaverManager.h"
#include "base/XmlElement.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "visits/ParentsTalk.h"

#include <algorithm>

COMPONENT(HomeVisits)

namespace {

constexpr std::size_t QuestionsOfATalk = 2;

ToldEvents& Told() {
    return StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
}

// Noted for good, so that nobody is seen twice in a school year.
std::string VisitMark(const StudentInfo& pupil) {
    // The year is part of the mark, so the same pupil can be visited again in the next one.
    // CanVisit looks for exactly the text that Begin has added.
    return pupil.StudentName + "HomeVisitIn" + std::to_string(Today::Instance()->Timer.Year);
}

WaitingEvent ReadWaitingEvent(const XmlElement& row) {
    WaitingEvent event{.Content = row.Get("Content"), .eventType = row.Get<EventType>("EventType")};
    // Only events of the type 坏 bring options; for others the options of the row aren't read.
    if (event.eventType != EventType::坏) return event;
    for (const XmlElement& option : row.All("WaitingOption")) {
        event.waitingOptions.push_back({option.Get("Content"), option.Get<int>("OptionConsum"),
                                        option.Get("OptionEffectContent"), option.Get("OptionEffect")});
    }
    return event;
}

VisitEvent ReadVisitEvent(const XmlElement& row) {
    VisitEvent question{row.Get("VisitEventType"), row.Get("Content"), {}};
    for (const XmlElement& reply : row.All("VisitEventResponse")) {
        question.ResponseList.push_back({reply.Get("OptionContent"), reply.Get<bool>("OptionEffect"),
                                         reply.Get("ResponseRight"), reply.Get("ResponseFalse"),
                                         reply.Get("Effect"),
                                         reply.Has("ResponseNothing") ? reply.Get("ResponseNothing") : ""});
    }
    // A question needs at least one reply; a row without any is an error, not an empty choice.
    if (question.ResponseList.empty()) throw XmlError("asks without an answer");
    return question;
}

} // namespace

void HomeVisits::Init() {
    SaverManager::Instance()->WillRead<HomeVisitSaver>(SaverKey);
    pupilsToVisit.clear();
    LoadWaitingEvent();
    LoadVisitEvent();
}

std::vector<SaverEntry> HomeVisits::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(HomeVisitSaver{pupilsToVisit})}};
}

void HomeVisits::LoadSaver() {
    const auto saved = SaverManager::Instance()->GetCurrentGameSaver<HomeVisitSaver>(SaverKey);
    // Without a save the list is emptied, so that nothing stays from the game before.
    pupilsToVisit = saved ? saved->pupils : std::vector<std::string>{};
}

void HomeVisits::LoadWaitingEvent() {
    // Cleared before loading, so a second call doesn't double the events, and a table that can't
    // be loaded leaves none.
    waitingEventList.clear();
    if (const auto table = XmlElement::LoadXml("WaitingEventSetting"))
        table->ForEach("WaitingEvent",
                       [this](const XmlElement& row) { waitingEventList.push_back(ReadWaitingEvent(row)); });
}

void HomeVisits::LoadVisitEvent() {
    visitEventList.clear();
    if (const auto table = XmlElement::LoadXml("VisitEventSetting"))
        table->ForEach("VisitEvent",
                       [this](const XmlElement& row) { visitEventList.push_back(ReadVisitEvent(row)); });
}

WaitingEvent HomeVisits::GetWaitingEvent() const {
    return Told().TellOneOf(waitingEventList, &WaitingEvent::Content);
}

std::vector<VisitEvent> HomeVisits::GetVisitEvent(const StudentInfoNew& pupil) const {
    std::vector<VisitEvent> fitting, questions;
    for (const VisitEvent& each : visitEventList) {
        if (auto question = ParentsTalk::Fill(each, pupil)) fitting.push_back(std::move(*question));
    }
    // There may be fewer than two questions, or none: three fitting ones of the same type give
    // only one.
    while (!fitting.empty() && questions.size() < QuestionsOfATalk) {
        questions.push_back(Told().TellOneOf(fitting, &VisitEvent::VisitEventContent));
        // Nobody asks the same thing again in other words.
        std::erase_if(fitting, [&](const VisitEvent& each) {
            return each.VisitEventType == questions.back().VisitEventType;
        });
    }
    return questions;
}

bool HomeVisits::CanVisit(const StudentInfo& pupil) {
    const std::vector<std::string>& marks = CardGameManager::Instance()->OneGameDataPool;
    return std::ranges::find(marks, VisitMark(pupil)) == marks.end();
}

void HomeVisits::Begin(const Pupils& pupils) {
    pupilsToVisit.clear();
    for (const auto& pupil : pupils) {
        // Marked at the start, so a tour broken off still counts as a visit to each pupil in it.
        CardGameManager::Instance()->AddOneGameData(VisitMark(*pupil));
        pupil->GetVisitSetting().HadVisitThis = true;
        pupilsToVisit.push_back(pupil->StudentName);
    }
    Today::Instance()->AddGlobalTime(GlobalString::家访过了, 1);
}

void HomeVisits::LeaveHome() {
    if (!pupilsToVisit.empty()) pupilsToVisit.erase(pupilsToVisit.begin());
}

HomeVisits::Pupils HomeVisits::Tour() const {
    Pupils pupils;
    for (const std::string& name : pupilsToVisit) {
        // A name for which no pupil is found is passed over, so the tour can be shorter than the
        // list.
        if (auto pupil = StudentAndCourseManager::Instance()->GetStudentByName(name))
            pupils.push_back(std::move(pupil));
    }
    return pupils;
}
