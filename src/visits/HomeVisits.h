#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "speech/OneSentenceEventStr.h"

#include <memory>
#include <string>
#include <vector>

class StudentInfo;
class StudentInfoNew;

// What can be done about something that happens at the door, and what comes of it (WaitingEffect).
struct WaitingOption {
    std::string OptionContent;
    int OptionConsum = 0;
    std::string OptionEffectContent;
    std::string OptionEffect;
};

// While the teacher waits at the door. Only a bad one leaves a choice.
struct WaitingEvent {
    std::string Content;
    EventType eventType{};
    std::vector<WaitingOption> waitingOptions;
};

struct VisitEventResponse {
    // What the teacher says, or what it is about: "[好品质]"
    std::string OptionContent;
    // Yes or no, where the parents ask whether something happened; otherwise whether it is right.
    bool OptionEffect = false;
    std::string ResponseRight;
    std::string ResponseFalse;
    // "心情：3" or "无"
    std::string Effect;
    // The parents' line when there is nothing to name, if it is another one
    std::string ResponseNothing = {};
};

// A question of the parents.
struct VisitEvent {
    // What may have happened is noted with the pupil under the same words.
    std::string VisitEventType;
    std::string VisitEventContent;
    std::vector<VisitEventResponse> ResponseList;
};

struct HomeVisitSaver {
    std::vector<std::string> pupils;

    DESCRIBE(HomeVisitSaver, void, pupils)
};

// The teacher's way from door to door. A tour that was paid goes on at the same door when the game was
// closed.
class HomeVisits : public MonoSingleton<HomeVisits>, public ISaveAndLoad, public IGameProcess {
public:
    using Pupils = std::vector<std::shared_ptr<StudentInfo>>;

    std::vector<WaitingEvent> waitingEventList;
    std::vector<VisitEvent> visitEventList;

    int GetPriot() const override { return 15; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    void LoadWaitingEvent();
    void LoadVisitEvent();

    // One without words when nothing happens at any door.
    WaitingEvent GetWaitingEvent() const;
    // What the parents ask about this child, with all answers filled in.
    std::vector<VisitEvent> GetVisitEvent(const StudentInfoNew& pupil) const;

    // Whom one can still see in this school year.
    static bool CanVisit(const StudentInfo& pupil);
    void Begin(const Pupils& pupils);
    void LeaveHome();
    // Those still to be seen, the present one first.
    Pupils Tour() const;

    DESCRIBE(HomeVisits, void)

private:
    static constexpr const char* SaverKey = "HomeVisits";

    std::vector<std::string> pupilsToVisit;
};
