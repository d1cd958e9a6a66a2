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
};

// A talk at an icon of the village: one of the lines, and what can be done then.
struct ActivityDetail {
    std::string ActivityName;
    // Said once instead, to a teacher who is new there.
    std::string FirstTimeMeetWord;
    std::vector<std::string> DialogueContentList;
    std::vector<WorldSingleOption> worldOptionList;
};

// Somebody or something in the village, with all that can be talked about there.
struct WorldActivity {
    std::string WorldActivityName;
    TalkingIconType talkingIconType{};
    std::vector<ActivityDetail> activityDetails;
};
