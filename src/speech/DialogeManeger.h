#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "speech/RewardAndEventBox.h"
#include "speech/Speech.h"

#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <string>
#include <vector>

struct ActivityDetail;
class AsideStrip;
class CernterOption;
class DialougeBox;
enum class TalkingIconType;
class WorldOptionsBox;
struct WorldSingleOption;

// Everybody in the village speaks through this one place, one line at a time.
//
// While a line is shown, further ones are refused, together with what should have followed them. A flow that
// goes on after its line uses ShowWhenFree: that line waits for its turn and is always shown.
class DialogeManeger : public MonoSingleton<DialogeManeger>, public ISaveAndLoad {
public:
    Ref<DialougeBox> dialougeBox;
    Ref<RewardAndEventBox> rewardAndEventBox;
    Ref<CernterOption> cernterOption;
    Ref<WorldOptionsBox> WorldOptionBox;
    Ref<AsideStrip> asideStrip;
    // Lies below the boxes and over the village.
    Ref<SceneObject> hush;
    // A line is being shown.
    bool isWorking = false;
    // What was gained, for the next line that tells it. The newest comes first there.
    std::vector<std::string> RewardStack;
    // The goods among it
    std::vector<SpritePointer> GainedGoods;
    // Bigger news, shown one by one after the next line.
    std::vector<RewardAndEventBoxSingleDisplay> EventDisplayList;
    // A villager has been talked to. Raised after whatever followed the line.
    PellFramworkEvent<const std::string&> TalkedToVillager;
    // Who has greeted the new teacher already.
    std::vector<std::string> NpcThatHadMeet;

    int GetPriot() const override { return 3; }
    void Init() override;

    void ShowDialogue(WordType wordType, const std::string& word, const std::string& npcName,
                      PellFramworkEvent<> action = {});
    void ShowDialogueAndCenterOption(WordType wordType, const std::string& word, const std::string& npcName,
                                     std::vector<CenterOptionInform> choices);
    // A talk at an icon of the village, and then the choice of what to do there.
    void DoWorldActivityDialogue(const ActivityDetail& detail, const std::string& name,
                                 TalkingIconType iconType);
    // From now on they know each other.
    void GetToKnow(const std::string& name);
    // Who has never met the teacher begins with a greeting.
    bool WillGreet(const ActivityDetail& detail, const std::string& name) const;
    void ShowOption(const std::vector<WorldSingleOption>& options);
    // Waits until nobody speaks and no choice is open.
    void ShowWhenFree(Speech speech);
    bool IsFree() const;
    // The box at the bottom is in use.
    bool IsSomebodySpeaking() const;

    void RewardStackAdd(const std::string& line) { RewardStack.push_back(line); }
    void RewardStackAdd(const std::string& line, SpritePointer good);
    // Hides the menus, or has hidden them at once.
    void HideOptions();
    void CloseAll();

    // Fills in what stands in square brackets.
    static std::string WrodConvert(const std::string& sentence);

    // What the village calls the teacher.
    static inline std::function<std::string()> PlayerName;
    // What the villagers tell about themselves, once they are there: how close a favourite is to the teacher,
    // and what somebody asks for today.
    static inline std::function<std::optional<int>(const std::string& villager)> FavouriteRelationship;
    static inline std::function<std::optional<std::string>(const std::string& villager)> TodaysRequest;
    // Where the class stands, in a sentence; the exams know.
    static inline std::function<std::string()> ClassStanding;
    // Does what was chosen in a talk. The village sets this.
    static inline std::function<void(const std::string& ActivityName)> DoActivity;

    void EachStep() override;

    // For whoever builds on it
    void ShowDialogueAndShowReward(WordType wordType, const std::string& word, const std::string& npcName,
                                   PellFramworkEvent<> action = {});

    DESCRIBE(DialogeManeger, void, dialougeBox, rewardAndEventBox, cernterOption, WorldOptionBox, asideStrip,
             hush, ShowDialogue)

private:
    void Request(Speech speech);
    void Begin(Speech speech);
    Routine DoSpeech(Speech speech);
    Routine DoHideOptions();
    void KeepTapsFromTheVillage();
    std::string GetRewardStack();
    static std::string GetConvertString(const std::string& placeholder);

    std::deque<Speech> waiting;
    std::uint64_t lastSpoken = 0;
    std::uint64_t lastTap = 0;
};

// What the teacher thinks aloud, as soon as nobody else speaks. A flow of the day goes on after it.
void SayMyself(const std::string& words, Action afterwards = {});
// The same about something that was just gained: all of it is told next.
void SayWithGains(const std::string& words, Action afterwards = {});
// In the place that the screen has for thoughts: the flow goes on at once.
void SayAside(const std::string& words, Action afterwards = {});
// An aside, with all that was gained meanwhile.
void SayWhatIGained(const std::string& words, Action afterwards = {});
