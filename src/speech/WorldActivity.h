#pragma once

#include "engine/Describe.h"

#include <string>
#include <vector>

// What a tap on an icon of the village does.
ENUMERATION(TalkingIconType, GoPlace, GoToFarm, Item, Character, Event, OpenLetterPanel, OpenStudentInfoPanel,
            Fishing, Npc, OpenNotePanel, EventTrigger, Repair, OpenGraduateStudentPanel, ArrangeHomeVisit,
            GoToMedicalRoom, OpenOrderItemPanel, OpenIllustrationPanel)

// What one can do after a talk, and what it costs.
struct WorldSingleOption {
    std::string OptionTitle;
    // The name of an Activity; 无 only ends the talk.
    std::string OptionDecritp;
    int ActionPointConsum = 0;
    int MoneyConsum = 0;
    // What else must be so, in words.
    std::string OptionNeed = {};
    // What comes of it, in a few words: "工钱90".
    std::string Gain = {};
    // What is in its way today: "今天喝过了".
    std::string Obstacle = {};
};

// A talk at an icon of the village: one of the lines, and what can be done then.
struct ActivityDetail {
    std::string ActivityName;
    // Only for a friend of that level; otherwise for everybody.
    bool IsRelationship = false;
    int RelationShipLevel = 0;
    // Said once instead, to a teacher who is new there.
    std::string FirstTimeMeetWord;
    std::vector<std::string> DialogueContentList;
    std::vector<WorldSingleOption> worldOptionList;
};

struct OccasionWord {
    std::string ActivityName;
    // "假期", "考前": the village knows when that is.
    std::string Occasion;
    std::string Word;
};

// Somebody or something in the village, with all that can be talked about there.
struct WorldActivity {
    std::string WorldActivityName;
    TalkingIconType talkingIconType{};
    std::vector<ActivityDetail> activityDetails;
    // What is on everybody's mind on certain days, for one of the talks.
    std::vector<OccasionWord> occasionWords = {};

    // Nothing, with a line in the log, when there is none for that level.
    const ActivityDetail* GetActivityDetail(const std::string& ActivityName, int RelationshipLevel) const;
};
