/*
 * Opens panels by name and runs small timed services beside them. An opening call leads to Open,
 * which finds the template, makes the panel under one of the scene's root objects, enters it in
 * ActivePanels and only then hands over the context. Each step first drops references to panels
 * that are gone, then shows at most one queued message. Warnings, news and queued messages are
 * panels too and take the same path. Scene objects are found by name on first use and kept in
 * members.
 */
#include "ui/UIManager.h"

#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "engine/Image.h"
#include "engine/Settings.h"
#include "engine/Tweens.h"
#include "ui/SoundManager.h"
#include "ui/TipsWindow.h"
#include "ui/UIAnimation.h"
#include "ui/WarningMessagePanel.h"

#include <algorithm>

COMPONENT(UIManager)

namespace {

// Seconds between two messages of the queue.
constexpr float meesageQueueTime = 0.6f;

} // namespace

void UIManager::ShowPanel(const std::string& name, ContextPtr context, bool isOnlyPanel) {
    OpenUnlessOnly(name, std::move(context), isOnlyPanel, getCurrentPanelRoot());
}

void UIManager::ShowAbovePanel(const std::string& name, ContextPtr context, bool isOnlyPanel) {
    OpenUnlessOnly(name, std::move(context), isOnlyPanel, getAbovePanelRoot());
}

// ActivePanels is shared by all roots, so with isOnlyPanel a panel open in the above root also
// blocks one of the same name in the current root.
void UIManager::OpenUnlessOnly(const std::string& name, ContextPtr context, bool isOnlyPanel,
                               const Ref<SceneObject>& root) {
    if (!isOnlyPanel || !CheckExistPanel(name)) Open(name, std::move(context), root);
}

// Gives null for an unknown name or a missing root. The panel is listed and PanelEnterEvent raised
// before OnEnter, so OnEnter already finds its own panel among the active ones.
Ref<PellPanel> UIManager::Open(const std::string& name, ContextPtr context, const Ref<SceneObject>& root) {
    const TemplatePointer wanted = GetPanel(name);
    if (!wanted) {
        engine::log::Error("找不到" + name);
        return nullptr;
    }
    // Not logged here, since FindOnce has already reported the missing root.
    if (!root) return nullptr;
    const Ref<PellPanel> panel = wanted->Make(*root).Get<PellPanel>();
    panelEnter(panel.Get());
    if (panel) panel->OnEnter(std::move(context));
    return panel;
}

Ref<PellPanel> UIManager::GetPanel(const std::string& name, ContextPtr context) {
    const Ref<PellPanel> panel = Open(name, std::move(context), getCurrentPanelRoot());
    // Takes the panel off the list when OnExitEvent fires, without waiting for EachStep to find a
    // dead reference.
    if (panel) panel->OnExitEvent.Add(this, [this, panel] { panelExit(panel.Get()); });
    return panel;
}

// Only looks up the template and opens nothing. It compares the panelName set in the template; of
// two with the same name the first wins.
TemplatePointer UIManager::GetPanel(const std::string& name) {
    for (const TemplatePointer& each : PanelTemplates()) {
        if (each->Look<PellPanel>()->panelName == name) return each;
    }
    return nullptr;
}

const std::vector<TemplatePointer>& UIManager::PanelTemplates() {
    if (!panelTemplatesLoaded) {
        // The flag, not the emptiness of the list, marks the load as done, so an empty result is
        // logged once and not loaded again.
        panelTemplatesLoaded = true;
        panelTemplates = ResourceManager::Instance()->GetResourcesByLabel<PellPanel>("_Panel");
        if (panelTemplates.empty()) engine::log::Error("找不到任何Panel");
    }
    return panelTemplates;
}

// References to destroyed panels stay in the list until the next EachStep, hence the null test. Of
// several with one name the oldest is returned.
Ref<PellPanel> UIManager::getActivePanelByName(const std::string& name) const {
    const auto found =
        std::find_if(ActivePanels.begin(), ActivePanels.end(),
                     [&](const Ref<PellPanel>& panel) { return panel && panel->panelName == name; });
    return found == ActivePanels.end() ? nullptr : *found;
}

void UIManager::exitPanelBayName(const std::string& name) {
    // Walks a copy, because panelExit erases from ActivePanels during the loop.
    const std::vector<Ref<PellPanel>> open = ActivePanels;
    for (auto panel = open.rbegin(); panel != open.rend(); ++panel) {
        if (!*panel || (*panel)->panelName != name) continue;
        panelExit(panel->Get());
        // Tested again, as a listener of PanelExitEvent may have destroyed the panel.
        if (*panel) (*panel)->uiAnimator->FadeOutAndDestroy();
    }
}

void UIManager::DestroyPanel(const std::string& name) {
    if (const Ref<PellPanel> panel = GetExistPanel<PellPanel>(name)) panel->DestroySelf();
}

void UIManager::panelEnter(PellPanel* panel) {
    ActivePanels.emplace_back(panel);
    PanelEnterEvent(panel);
}

// Erases first, so listeners of PanelExitEvent see the list without this panel.
void UIManager::panelExit(PellPanel* panel) {
    std::erase_if(ActivePanels, [&](const Ref<PellPanel>& each) { return each == panel; });
    PanelExitEvent(panel);
}

void UIManager::FirstStep() {
    SaverManager::Instance()->SaveFailed.Add(
        this, [this] { ShowWarning("这次没能存上，磁盘可能满了。上一次的存档还在。"); });
    // Must come before the test below, because it may add to startNews.
    TellOfSaves();
    if (startNews.empty()) return;
    auto tips = std::make_shared<TipsWindowContext>();
    tips->Content = startNews;
    ShowAbovePanel("TipsWindow", tips);
}

// FirstStep alone shows this text, so news has to be told before it runs. Telling A and then B
// gives two lines, A above B.
void UIManager::TellAtStart(const std::string& news) {
    startNews += (startNews.empty() ? "" : "\n") + news;
}

void UIManager::TellOfSaves() {
    auto& settings = GetWorld().Get<engine::Settings>();
    if (!settings.CanKeep())
        TellAtStart(
            "现在存不了档：磁盘满了，或者存档的地方写不进去。可以先玩，但关上游戏以后，这次玩的不会留下。");
    const std::vector<std::string> files = settings.TakeSetAside();
    if (files.empty()) return;
    TellAtStart("有一份记录读不出来了。它没有被删掉，单独留在了这里：");
    for (const std::string& file : files) TellAtStart(file);
    if (!SaverManager::Instance()->CurrentGameSaveFile.IsEmpty())
        TellAtStart("不要紧，可以从再上一次的存档继续。");
}

void UIManager::EachStep() {
    // A panel destroyed without panelExit leaves the list here, and PanelExitEvent is not raised
    // for it.
    std::erase_if(ActivePanels, [](const Ref<PellPanel>& panel) { return !panel; });
    ShowNextMessage();
}

void UIManager::ShowWarning(const std::string& message) {
    SoundManager::Instance()->PlaySound("失败", 0.5f);
    ShowAbovePanel("WarningMessagePanel", std::make_shared<WarningMessageContext>(message));
}

void UIManager::ShowNews(const std::string& message) {
    SoundManager::Instance()->PlayMessageSound();
    ShowAbovePanel("WarningMessagePanel", std::make_shared<WarningMessageContext>(message));
}

void UIManager::AddMessageQuene(const std::string& message) {
    // With nothing queued the counter starts full, so this message appears at the next
    // ShowNextMessage.
    if (meesageQueue.empty()) stepsSinceMessage = engine::StepsOf(meesageQueueTime);
    meesageQueue.push_back(message);
}

// The counter runs only while messages wait. If the gap were 30 steps, 30 calls would count after
// a message and the 31st would show the next.
void UIManager::ShowNextMessage() {
    if (meesageQueue.empty()) return;
    if (stepsSinceMessage < engine::StepsOf(meesageQueueTime)) {
        ++stepsSinceMessage;
        return;
    }
    stepsSinceMessage = 0;
    const std::string message = std::move(meesageQueue.front());
    // Removed before the panel opens, so whatever is queued during the opening finds the queue in
    // order.
    meesageQueue.pop_front();
    ShowPanel("WarningMessagePanel", std::make_shared<WarningMessageContext>(message));
}

void UIManager::Wait(float seconds, PellFramworkEvent<> callback) {
    Start(DoWait(seconds, std::move(callback)));
}

// Takes the callback by value: a reference to the caller's object could dangle once the routine
// has been suspended.
Routine UIManager::DoWait(float seconds, PellFramworkEvent<> callback) {
    co_await Seconds(seconds);
    callback();
}

void UIManager::ShowBlackCoverEvent(PellFramworkEvent<> BeforeBlackCoverShow,
                                    PellFramworkEvent<> WhenBlackCoverShow,
                                    PellFramworkEvent<> AfterBlackCoverFade, BlackCoverShowType type) {
    Start(DoBlackCover(std::move(BeforeBlackCoverShow), std::move(WhenBlackCoverShow),
                       std::move(AfterBlackCoverFade), type));
}

// Without a cover the callbacks still run, only the fades are left out. With type None, before
// runs at 0 seconds, covered at about 0.5, and after at about 1.5.
Routine UIManager::DoBlackCover(PellFramworkEvent<> before, PellFramworkEvent<> covered,
                                PellFramworkEvent<> after, BlackCoverShowType type) {
    before();
    const Ref<SceneObject> cover = getBlackCover();
    if (cover) co_await cover->GetOrAdd<UIAnimation>().FadeIn(0.5f);
    covered();
    if (type == BlackCoverShowType::None) {
        co_await Seconds(0.5f);
    } else {
        engine::log::Warning("还没做");
    }
    // The cover may have been destroyed during the waits or by covered, so it is tested again.
    if (cover) co_await cover->GetOrAdd<UIAnimation>().FadeOutAndSetFalse(0.5f);
    after();
}

// The original image stays where it is and a copy flies. Without a canvas nothing flies and
// onArrival is not called.
void UIManager::GenerateImgToPos(const engine::Image& image, const SceneObject& start,
                                 const SceneObject& target, PellFramworkEvent<> onArrival, float seconds) {
    const Ref<SceneObject> canvas = getGameSceneCanvas();
    if (!canvas) return;
    SceneObject& copy = image.Object().Copy(*canvas);
    copy.SetCanvasPosition(start.CanvasPosition());
    GetWorld().Get<engine::Tweens>().MoveOnCanvas(copy, target.CanvasPosition(), seconds,
                                                  [copy = Ref<SceneObject>(&copy), onArrival] {
                                                      onArrival();
                                                      if (copy) copy->Destroy();
                                                  });
}

// The argument known is the member that keeps the result. It turns null when its object is
// destroyed, so the next call searches again; a failed search is repeated and logged each time.
Ref<SceneObject> UIManager::FindOnce(Ref<SceneObject>& known, const char* name) {
    if (!known) known = GetWorld().Find(name);
    if (!known) engine::log::Error(std::string("找不到") + name);
    return known;
}

// If the canvas is missing too, two errors are logged, first for the canvas and then for this
// name.
Ref<SceneObject> UIManager::FindOnCanvasOnce(Ref<SceneObject>& known, const char* name) {
    if (known) return known;
    if (const Ref<SceneObject> canvas = getGameSceneCanvas()) known = canvas->Find(name);
    if (!known) engine::log::Error(std::string("找不到") + name);
    return known;
}

Ref<SceneObject> UIManager::getCurrentPanelRoot() {
    return FindOnce(currentPanelRoot, "CurrentPanelRoot");
}
Ref<SceneObject> UIManager::getAbovePanelRoot() {
    return FindOnce(abovePanelRoot, "AllAbovePanel");
}
Ref<SceneObject> UIManager::getGameSceneCanvas() {
    return FindOnce(gameSceneCanvas, "GameSceneCanvas");
}
Ref<SceneObject> UIManager::getBlackCover() {
    return FindOnCanvasOnce(blackCover, "BlackCover");
}
Ref<SceneObject> UIManager::GetCover() {
    return FindOnCanvasOnce(cover, "Cover");
}
Ref<SceneObject> UIManager::getRootCover() {
    return FindOnce(rootCover, "RootCover");
}
Ref<SceneObject> UIManager::GetLoadScene() {
    return FindOnce(loadScene, "LoadSceneCanvas");
}
