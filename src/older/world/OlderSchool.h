#pragma once

#include "base/ISaveAndLoad.h"
#include "base/SaverFile.h"
#include "day/OtherSchool.h"

#include <vector>

class LoadGamePanel;

// The school before the cards, for as long as somebody wants to live in it. Its class, its mornings, its
// lessons and its evenings are the older ones; the village around it is the same. It is entered from the
// title, and its game lies in a file of its own.
class OlderSchool : public OtherSchool, public ISaveAndLoad, public IGameProcess {
public:
    // The first gift of the school, with some money to settle down, has been given.
    bool IsGiftActive = false;

    // After the roster, and before everybody who asks it for children
    int GetPriot() const override { return 49; }
    void Init() override;
    void GameBegginInit() override {}
    void LoadSaver() override;

    void GameInit() override;
    void GenerateStudent() override;
    void BegginSchoolDay() override;
    std::vector<OneSentenceEventStr> DayEnd() override;
    void CheckEverYearGift(Action afterwards) override;
    void ArrangeHomeVisit() override;

    // The ways in from a running game: it goes back to the title, and from there into the older school.
    static void NewGame();
    // The same without the opening
    static void TextBeggin();
    static void Continue();
    // Only the village and its people, for a walk that nobody remembers
    static void DemoBeggin();
    static void Leave();
    // The quick day, from where one is
    static void QuickDay();
    static void AnotherQuickDay();

    DESCRIBE(OlderSchool, OtherSchool)

private:
    static constexpr const char* FileName = "OlderGameSaver";
    static constexpr const char* SaverKey = "GameSaver";

    enum class Opening { Whole, Words, Walk };

    static void EnterBy(void (LoadGamePanel::*way)(), Opening opening = Opening::Whole);
    // A class that is still taught there has to go: the second time it is meant.
    static bool IsSure();
    void LoadGame();
    void OldGameBeggin();
    Routine DoNewGame();
    void GameTextBeggin();
    void Test();
    void ArrangeMorning();

    static inline Opening opening = Opening::Whole;
    static inline bool hasAsked = false;

    // The records of today's managers in the older form, and back
    void ToOlderForm(std::vector<SaverKeyValuePairs>& pairs) const;
    void FromOlderForm(std::vector<SaverKeyValuePairs>& pairs);
};
