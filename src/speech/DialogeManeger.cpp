/*
 * Runs one Speech at a time. Request drops a speech while another is being shown, whereas
 * ShowWhenFree queues it and EachStep begins it once no box or menu is in the way. Begin marks the
 * manager as working and starts DoSpeech, which has the line spoken or hands it to the strip, then
 * shows the news, opens the choices and runs the action. Gains and news gather in shared lists
 * until a speech takes them out. Meanwhile hush is switched on and off with the boxes.
 */
#include "speech/DialogeManeger.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "speech/AsideStrip.h"
#include "speech/CernterOption.h"
#include "speech/DialougeBox.h"
#include "speech/InductionBox.h"
#include "speech/WorldOptionsBox.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(DialogeManeger)

void DialogeManeger::Init() {
    RewardStack.clear();
    GainedGoods.clear();
    EventDisplayList.clear();
    NpcThatHadMeet.clear();
    waiting.clear();
    asideStrip->Forget();
}

void DialogeManeger::ShowDialogue(WordType wordType, const std::string& word, const std::string& npcName,
                                  PellFramworkEvent<> action) {
    Request({wordType, word, npcName, std::move(action)});
}

void DialogeManeger::ShowDialogueAndShowReward(WordType wordType, const std::string& word,
                                               const std::string& npcName, PellFramworkEvent<> action) {
    Request({wordType, word, npcName, std::move(action), true});
}

void DialogeManeger::ShowDialogueAndCenterOption(WordType wordType, const std::string& word,
                                                 const std::string& npcName,
                                                 std::vector<CenterOptionInform> choices) {
    // A line with choices also tells what was gained. It has no action of its own, since each
    // choice carries one.
    Request({wordType, word, npcName, {}, true, std::move(choices)});
}

void DialogeManeger::DoWorldActivityDialogue(const ActivityDetail& detail, const std::string& name,
                                             TalkingIconType iconType) {
    // The greeting must not be used up by a line that nobody sees.
    if (isWorking) return;
    std::string word = Expand::GetRandomOne(detail.DialogueContentList);
    // The greeting takes the place of the random line, and the name is noted at once, so that the
    // next talk is an ordinary one.
    if (WillGreet(detail, name)) {
        word = detail.FirstTimeMeetWord;
        GetToKnow(name);
    }
    // The options are copied, because this runs only after the line was tapped away, and nothing
    // here keeps detail alive until then.
    const auto choose = [options = detail.worldOptionList] { Instance()->ShowOption(options); };
    // About a thing the teacher thinks aloud.
    if (iconType == TalkingIconType::Item) return ShowDialogue(WordType::Myword, word, "我", choose);
    ShowDialogue(iconType == TalkingIconType::Character ? WordType::Character : WordType::NPCWord, word, name,
                 choose);
}

void DialogeManeger::GetToKnow(const std::string& name) {
    if (std::ranges::find(NpcThatHadMeet, name) == NpcThatHadMeet.end()) NpcThatHadMeet.push_back(name);
}

bool DialogeManeger::WillGreet(const ActivityDetail& detail, const std::string& name) const {
    return !detail.FirstTimeMeetWord.empty() &&
           std::ranges::find(NpcThatHadMeet, name) == NpcThatHadMeet.end();
}

void DialogeManeger::ShowOption(const std::vector<WorldSingleOption>& options) {
    // The picture is the one that ShowFigure set for the last spoken line, so the options have to
    // follow the line they belong to.
    if (!options.empty()) WorldOptionBox->SetAndShowWorldOptions(options, dialougeBox->Figure->sprite);
}

void DialogeManeger::HideOptions() {
    Start(DoHideOptions());
}

Routine DialogeManeger::DoHideOptions() {
    if (cernterOption->Object().IsActive()) {
        co_await cernterOption->uiAnimator->FadeOutAndSetFalse(0.3f);
        cernterOption->Object().SetActive(false);
    }
    if (WorldOptionBox->Object().IsActive()) co_await WorldOptionBox->HideOption();
}

void DialogeManeger::ShowWhenFree(Speech speech) {
    // Without the look at waiting, a new line could overtake those that came before it.
    if (waiting.empty() && IsFree()) {
        Begin(std::move(speech));
    } else {
        waiting.push_back(std::move(speech));
    }
}

// Whoever taps a talk away, and a few times more to be sure, does not mean whom the box has covered.
void DialogeManeger::KeepTapsFromTheVillage() {
    constexpr float TimeToNotice = 0.3f, FromTapToTap = 0.45f, LongestSeries = 0.9f;
    if (!hush) return;
    const auto& pointer = GetWorld().Get<engine::Pointer>();
    const std::uint64_t now = GetWorld().Now();
    const bool speaks = dialougeBox->Object().IsActive() || rewardAndEventBox->Object().IsActive() ||
                        cernterOption->Object().IsActive() || WorldOptionBox->Object().IsActive();
    if (speaks) lastSpoken = now;
    if (pointer.WentDown()) lastTap = now;
    // Taps less than 0.45 seconds apart count as one series. If the last box closed 0.5 seconds
    // ago and the last tap was 0.2 seconds ago, the cover stays until 0.9 seconds have passed;
    // without that tap it could have gone after 0.3.
    const bool isSeries = now - lastTap < engine::StepsOf(FromTapToTap);
    const bool isOver = now - lastSpoken >= engine::StepsOf(isSeries ? LongestSeries : TimeToNotice);
    // Between the two cases the cover stays as it is. A finger that is still down keeps it there
    // until it is lifted.
    if (speaks || (isOver && !pointer.IsHeld())) hush->SetActive(speaks);
}

// In a step of its own, so that what follows a line may say the next one first.
void DialogeManeger::EachStep() {
    KeepTapsFromTheVillage();
    if (waiting.empty() || !IsFree()) return;
    Speech next = std::move(waiting.front());
    waiting.pop_front();
    Begin(std::move(next));
}

bool DialogeManeger::IsFree() const {
    // An open menu counts as busy although isWorking is false by then, so a queued line does not
    // close a choice before it is made.
    return !isWorking && !cernterOption->Object().IsActive() && !WorldOptionBox->Object().IsActive() &&
           !GetWorld().Find<InductionPanel>();
}

bool DialogeManeger::IsSomebodySpeaking() const {
    const InductionBox* guide = GetWorld().Find<InductionBox>();
    // Looks at the boxes and not at isWorking, which is also true for an aside that nobody speaks.
    return dialougeBox->Object().IsActive() || (guide && guide->IsShown());
}

void DialogeManeger::RewardStackAdd(const std::string& line, SpritePointer good) {
    RewardStackAdd(line);
    // Lines without a picture add nothing here, so the two lists cannot be matched by index.
    GainedGoods.push_back(std::move(good));
}

void DialogeManeger::Request(Speech speech) {
    if (!isWorking) Begin(std::move(speech));
}

void DialogeManeger::Begin(Speech speech) {
    // Set before the routine starts, so that Request refuses further lines from here on. The menus
    // are closed because Request does not ask whether one is open.
    isWorking = true;
    CloseAll();
    Start(DoSpeech(std::move(speech)));
}

Routine DialogeManeger::DoSpeech(Speech speech) {
    if (!speech.isAside) co_await dialougeBox->DoWord(speech.wordType, speech.word, speech.npcName);
    // What follows belongs to nobody who is still talking.
    if (speech.isAside) co_await NextStep();
    // Spoken words have been read in the box, so the strip gets only the gains, and nothing at all
    // when there are none.
    const std::string thought = speech.isAside ? WrodConvert(speech.word) : "";
    // Both lists are emptied as they are handed over, so that nothing is told twice. Without
    // showReward they stay for a later line.
    speech.showReward ? asideStrip->Tell(thought, GetRewardStack(), std::exchange(GainedGoods, {}))
                      : asideStrip->Tell(thought);
    // What comes in while these are read is for the next line.
    if (!EventDisplayList.empty())
        co_await rewardAndEventBox->ShowEventAndReward(std::exchange(EventDisplayList, {}));
    dialougeBox->Object().SetActive(false);
    if (!speech.choices.empty()) cernterOption->SetCeterOption(speech.choices);
    // Must come before the action, or a line that the action asks for through Request would be
    // refused.
    isWorking = false;
    speech.action();
    // A line with choices does not count as a talk with the villager.
    if (speech.wordType == WordType::Character && speech.choices.empty()) TalkedToVillager(speech.npcName);
}

void DialogeManeger::CloseAll() {
    cernterOption->Object().SetActive(false);
    WorldOptionBox->Object().SetActive(false);
}

std::string DialogeManeger::GetRewardStack() {
    if (RewardStack.empty()) return "";
    std::string lines;
    // Taken from the back: after A and then B were gained, this gives (B,A) and leaves the stack
    // empty.
    for (; !RewardStack.empty(); RewardStack.pop_back()) {
        lines += (lines.empty() ? "" : ",") + RewardStack.back();
    }
    return "(" + lines + ")";
}

std::string DialogeManeger::WrodConvert(const std::string& sentence) {
    std::string converted;
    std::size_t start = 0;
    // With the name Li Wei, "Hello [玩家名]!" becomes "Hello LiWei!", since spaces are taken out of
    // the value. The search goes on behind the closing bracket, so brackets within a value are not
    // filled in again.
    for (std::size_t open; (open = sentence.find('[', start)) != std::string::npos;) {
        converted += sentence.substr(start, open - start);
        const std::size_t close = sentence.find(']', open);
        // Without a closing bracket the text ends before the open one.
        if (close == std::string::npos) return converted;
        std::string value = GetConvertString(sentence.substr(open + 1, close - open - 1));
        std::erase(value, ' ');
        converted += value;
        start = close + 1;
    }
    return converted + sentence.substr(start);
}

std::string DialogeManeger::GetConvertString(const std::string& placeholder) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(placeholder);
    // PlayerName must have been set before a text asks for it. The other two may be missing: then,
    // as for an unknown word or when there is no request today, the marker at the end is returned.
    if (parts[0] == "玩家名") return PlayerName();
    if (parts[0] == "班级去处" && ClassStanding) return ClassStanding();
    if (parts[0] == "委托" && parts.size() > 1 && TodaysRequest) {
        if (const std::optional<std::string> request = TodaysRequest(parts[1])) return *request;
    }
    return "#找不到对象#";
}

void SayMyself(const std::string& words, Action afterwards) {
    DialogeManeger::Instance()->ShowWhenFree(
        {.word = words, .npcName = "我", .action = std::move(afterwards)});
}
void SayWithGains(const std::string& words, Action afterwards) {
    DialogeManeger::Instance()->ShowWhenFree(
        {.word = words, .npcName = "我", .action = std::move(afterwards), .showReward = true});
}
// There is no tap to wait for: once its turn comes, the action follows a step later, or after the
// news if there is any.
void SayAside(const std::string& words, Action afterwards) {
    DialogeManeger::Instance()->ShowWhenFree(
        {.word = words, .action = std::move(afterwards), .isAside = true});
}
void SayWhatIGained(const std::string& words, Action afterwards) {
    DialogeManeger::Instance()->ShowWhenFree(
        {.word = words, .action = std::move(afterwards), .showReward = true, .isAside = true});
}
