#pragma once

#include "base/Names.h"

namespace engine {
class Image;
}
class PellText;

// A flag on the way to the end of a course. Whoever passes it has something to give to the class.
class KnowlegeFlag : public Component {
public:
    // Waves while the flag is passed and its gain not yet given.
    Ref<SceneObject> GreenFlame;
    Ref<engine::Image> Bult;
    Ref<engine::Image> flag;
    Ref<PellText> KnowlegeText;
    // The inspiration it brings, with its text
    Ref<SceneObject> InspoNum;
    Ref<SceneObject> GainNumPos;

    bool hasGainKnowlege = false;
    int inspoNum = 0;

    void SetKnowlegeFlagHaventGain(int knowlege, int inspiration);
    void SetKnowlegeFlagHasGain();
    void ReadyToGainKnowlege();
    bool IsReadyToGainKnowlege() const { return GreenFlame->IsActiveSelf(); }
    // Gives away what the flag holds: the knowledge is shown, the inspiration is the teacher's from now on.
    void ShowGainFlagKnowlegeAni(int knowlege);
    // The flag of a revision stays as it is, for the next stage.
    void ShowGainFlagKnowlegeAniInFuxi(int knowlege);

    DESCRIBE(KnowlegeFlag, void, GreenFlame, Bult, flag, KnowlegeText, InspoNum, GainNumPos)
};
