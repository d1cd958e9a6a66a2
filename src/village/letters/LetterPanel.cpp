/*
 * Carries a letter from the closed envelope to the moment the teacher gets up. The envelope shows
 * names, and a tap on it leads, after a short wait, to the sheets of LetterDisplay. Closing and
 * sending are the two ways out; both share one flag and end in Leave, which saves the game and
 * then lets the sheets and the envelope slide away. The panel destroys itself at the end.
 */
#include "village/letters/LetterPanel.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "engine/Image.h"
#include "goods/Gift.h"
#include "pupils/events/Sayings.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/letters/LetterDisplay.h"
#include "village/letters/LetterTextVertical.h"

COMPONENT(Envelope)
COMPONENT(LetterPanel)

namespace {

void PlayPaper() {
    SoundManager::Instance()->PlaySound("拆信封", 0.3f);
}

// Nobody calls two persimmons a lot of good things, nor a banknote.
std::string RemarkOn(const std::string& reward) {
    // Looks at the start of the whole reward only: "物品：柿子，2；名气：5" goes on to the gifts below.
    if (reward.starts_with("名气")) return "感觉自己得到了更多认可呢。";
    const std::vector<std::string> gifts = Expand::Split(reward, "；");
    std::vector<Gift> things;
    for (const std::string& text : gifts) {
        const std::optional<Gift> gift = Gift::Read(text);
        // An entry that cannot be read, or is not good, is not counted.
        if (gift && gift->IsGood()) things.push_back(*gift);
    }
    if (things.empty()) return "信纸里还夹着钱，叠得方方正正的。每一张都会派上用场。";
    // A single gift of 3 still gets the remark with its name; 4 of it, or two different gifts, are
    // a lot.
    if (things.size() != 1 || things[0].amount > 3) return "哇，和这封信一起寄过来好多好东西啊。";
    // What they are about is not what tells them apart.
    const std::string remark = Sayings::SayFor("信里的东西");
    return Expand::Replace(remark, "{货}", things[0].name);
}

} // namespace

void Envelope::SetEnvelope(const Letter& letter) {
    ThisLetter = letter;
    PlayPaper();
    PlayerNameText->SetText(Player::Instance()->PlayerName + "（收）");
    SenderText->SetText(letter.Writer + "（寄）");
    Start(Animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

void Envelope::OnPointerClick() {
    tapMark->SetActive(false);
    img->sprite = Opened;
    PlayPaper();
    Start(TakeOut());
}

Routine Envelope::TakeOut() {
    // The opened envelope is seen for a moment before the sheet covers it.
    co_await Seconds(0.3f);
    OpenThisLetter();
}

void Envelope::OpenThisLetter() {
    // The flag is never set back, so several taps start several waits, but the letter is shown
    // once.
    if (!std::exchange(isShowLetter, true)) letterPanel->ShowLetterContent(ThisLetter);
}

void Envelope::CloseEnvelope() {
    PlayPaper();
    img->sprite = UnOpened;
}

void LetterPanel::ShowLetter(const Letter& letter) {
    // This copy is for the reward on closing; the envelope keeps its own to show.
    ThisLetter = letter;
    envelope->SetEnvelope(letter);
}

void LetterPanel::ShowLetterContent(const Letter& letter) {
    letterDisplayPanel->ShowReciveLetter(letter);
}

void LetterPanel::CloesLetterPanel() {
    // The panel stays for a while as it slides away. A second tap in that time would otherwise
    // give the reward again.
    if (std::exchange(isClosing, true)) return;
    SoundManager::Instance()->PlayComfirmSound();
    Action remark;
    if (ThisLetter.Reward != "无") {
        GainLetterReward(ThisLetter.Reward);
        // The words are chosen now and kept by value, because they are spoken only after the panel
        // has slid away.
        remark = [words = RemarkOn(ThisLetter.Reward)] { SayWhatIGained(words); };
    }
    Leave(std::move(remark));
}

void LetterPanel::SendLetter() {
    if (std::exchange(isClosing, true)) return;
    SoundManager::Instance()->PlayComfirmSound();
    SoundManager::Instance()->PlaySound("封信", 0.5f);
    Leave([] { SayMyself("呼～回信写好啦，希望对方能尽快收到。"); });
}

void LetterPanel::GainLetterReward(const std::string& reward) {
    for (const std::string& text : Expand::Split(reward, "；")) {
        const std::optional<Gift> gift = Gift::Read(text);
        // One entry that cannot be read is logged, and the others are still given.
        gift ? gift->Give() : engine::log::Error("no such reward: " + text);
    }
}

// Saves first and animates afterwards, so whatever the caller wants saved must be done before the
// call.
void LetterPanel::Leave(Action remark) {
    // From now on the letter is read, and what it brought is there.
    SaverManager::Instance()->SaverCurrentGameData();
    Start(DoCloseLetterPanel(std::move(remark)));
}

Routine LetterPanel::DoCloseLetterPanel(Action remark) {
    UIAnimation& desk = *letterDisplayPanel->Object().Get<UIAnimation>();
    co_await desk.MoveOutFixDistance(MoveInDerection::从下, 0.6f, 600);
    envelope->CloseEnvelope();
    co_await Seconds(0.6f);
    co_await envelope->Animator->MoveOutFixDistance(MoveInDerection::从下, 0.6f, 600);
    remark();
    // Comes last, since the steps above still use the sheets and the envelope of this panel.
    Object().Destroy();
}
