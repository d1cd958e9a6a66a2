/*
 * Fills the settings when they are shown and passes their buttons on to the sound manager, the
 * window, web pages or the publisher's platform. The package channel and the configured addresses
 * decide which links appear. Starting anew leads through two questions that share one text and two
 * buttons, which Ask fills and wires afresh each time; from either of them OpenNormal leads back.
 */
#include "day/SettingPanel.h"

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "engine/Toggle.h"
#include "engine/Window.h"
#include "services/Services.h"
#include "ui/PaleUntilChosen.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(SettingPanel)

void SettingPanel::ShowSettingPanel() {
    const Ref<SoundManager> sound = SoundManager::Instance();
    sound->sound_toggle = toggle;
    // Runs before the listener is added, so what it does to the toggle here does not come back
    // through SetSoundMute.
    sound->SetUI();
    toggle->onChange.Add(this, &SettingPanel::SetSoundMute);
    fullScreen->onChange.Add(this, [](bool) { engine::Window::SwitchFullScreen(); });
    const Services& services = GetWorld().Get<Services>();
    const bool isOrvik = ManagerOfManagers::Instance()->packageChannel == PackageChannel::ORVIK;
    // OpenPage uses the platform without asking whether there is one, so this button may show only
    // where there is.
    openPage->SetActive(isOrvik && services.platform);
    xieyi1->SetActive(isOrvik && IsWebAddress(services.settings.userAgreement));
    xieyi2->SetActive(isOrvik && IsWebAddress(services.settings.privacyPolicy));
    // Follows the same split as JoinChatGroup: the platform's group on the ORVIK channel, a web
    // address on the others. Change both together.
    chatGroup->SetActive(isOrvik ? services.platform != nullptr : IsWebAddress(services.settings.chatGroup));
    // In the first year the button is not chosen but still there, and a tap on it gets the warning
    // from SetRestartGame.
    again->SetChosen(!IsFirstYear());
    notYet->SetActive(IsFirstYear());
    Start(animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void SettingPanel::EachStep() {
    // Must not set off onChange: its listener switches the full screen, which would undo the very
    // change the toggle is catching up with.
    fullScreen->SetQuietly(engine::Window::IsFullScreen());
}

void SettingPanel::SetSoundMute(bool on) {
    SoundManager::Instance()->SoundMute(on);
}

bool SettingPanel::IsFirstYear() {
    return Today::Instance()->Timer.AbsuluteYear == 1;
}

void SettingPanel::SetRestartGame() {
    if (IsFirstYear()) return UIManager::Instance()->ShowWarning("第一学年无法重开游戏！");
    Normal->SetActive(false);
    RestarPanel->SetActive(true);
    Ask("重新开始，就要和现在的孩子们、和攒下的一切说再见了，溪边往事也会从头写起。真的想好了吗？",
        {"算了吧", &SettingPanel::OpenNormal}, {"确定", &SettingPanel::ComfirmFirst});
}

void SettingPanel::ComfirmFirst() {
    // The sides are swapped against the first question. Two quick taps on the right button say 确定
    // and then 算了吧, so they lead back instead of deleting.
    Ask("删除存档后，游戏会自动退出，重新进入游戏即删除成功，真的确定删除吗？",
        {"真的", &SettingPanel::ComfirmSecond}, {"算了吧", &SettingPanel::OpenNormal});
}

void SettingPanel::Ask(const std::string& question, const Answer& left, const Answer& right) {
    RestartContent->SetText(question);
    RestartLeft->SetText(left.text);
    // Replaces the action of the question before; if both stayed, one tap would answer two
    // questions.
    RestartLeft->RemoveAndAddOnClickEvent({this, left.action});
    RestartRight->SetText(right.text);
    RestartRight->RemoveAndAddOnClickEvent({this, right.action});
}

void SettingPanel::OpenNormal() {
    RestarPanel->SetActive(false);
    Normal->SetActive(true);
}

// Within the panel, only the left button of the second question leads here.
void SettingPanel::ComfirmSecond() {
    SaverManager::Instance()->DeleteAllAndStop();
    engine::Window::Close();
}

void SettingPanel::OpenPage() {
    SoundManager::Instance()->PlayComfirmSound();
    GetWorld().Get<Services>().platform->OpenGamePage(GamePage::Details);
}

void SettingPanel::JoinChatGroup() {
    SoundManager::Instance()->PlayComfirmSound();
    const Services& services = GetWorld().Get<Services>();
    if (ManagerOfManagers::Instance()->packageChannel == PackageChannel::ORVIK) {
        services.platform->JoinChatGroup();
    } else {
        services.OpenPage(services.settings.chatGroup);
    }
}

void SettingPanel::ShowYonghufuwu() {
    const Services& services = GetWorld().Get<Services>();
    services.OpenPage(services.settings.userAgreement);
}

void SettingPanel::ShowYinsi() {
    const Services& services = GetWorld().Get<Services>();
    services.OpenPage(services.settings.privacyPolicy);
}

void SettingPanel::FadeOutAndDestroy() {
    SoundManager::Instance()->PlayComfirmSound();
    // The object goes only after the fade, since the animator that plays it belongs to this panel.
    animator->FadeOutAndSetFalse({this, [this] { Object().Destroy(); }});
}
