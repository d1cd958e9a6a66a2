#pragma once

#include "base/MonoSingleton.h"
#include "ui/PellPanel.h"

#include <deque>
#include <string>
#include <vector>

namespace engine {
class Image;
}

// Opens and closes panels by name, and offers the small services every screen needs: a warning, a queue of
// messages, something to happen later, a picture that flies from one place to another.
class UIManager : public MonoSingleton<UIManager> {
public:
    enum class BlackCoverShowType { None = 0, Text = 1 };

    // Every open panel, the oldest first.
    std::vector<Ref<PellPanel>> ActivePanels;
    Callback<PellPanel*> PanelEnterEvent;
    Callback<PellPanel*> PanelExitEvent;

    // Panels. With isOnlyPanel nothing opens while one of that name is open.
    void ShowPanel(const std::string& name, ContextPtr context = nullptr, bool isOnlyPanel = false);
    void ShowAbovePanel(const std::string& name, ContextPtr context = nullptr, bool isOnlyPanel = false);
    Ref<PellPanel> GetPanel(const std::string& name, ContextPtr context);
    TemplatePointer GetPanel(const std::string& name);
    bool CheckExistPanel(const std::string& name) const { return getActivePanelByName(name) != nullptr; }
    Ref<PellPanel> getActivePanelByName(const std::string& name) const;
    template<class T>
    Ref<T> GetExistPanel(const std::string& name) const {
        const Ref<PellPanel> panel = getActivePanelByName(name);
        if (!panel) engine::log::Warning("PanelNotFind:" + name);
        return dynamic_cast<T*>(panel.Get());
    }
    void DestroyPanel(const std::string& name);
    void panelEnter(PellPanel* panel);
    void panelExit(PellPanel* panel);
    Ref<SceneObject> getCurrentPanelRoot();
    Ref<SceneObject> getAbovePanelRoot();
    const std::vector<TemplatePointer>& PanelTemplates();

    // Services
    // Something is not possible, or went wrong.
    void ShowWarning(const std::string& message);
    // Something has come about. It looks the same and sounds better.
    void ShowNews(const std::string& message);
    void AddMessageQuene(const std::string& message);
    // What the player should know before the game begins: it stands above the title.
    void TellAtStart(const std::string& news);
    // Runs the callback after the given time, whatever becomes of the caller.
    void Wait(float seconds, PellFramworkEvent<> callback);
    void GenerateImgToPos(const engine::Image& image, const SceneObject& start, const SceneObject& target,
                          PellFramworkEvent<> onArrival = {}, float seconds = 0.5f);

    // The fixed places of the scene, looked up once.
    Ref<SceneObject> getGameSceneCanvas();
    Ref<SceneObject> getBlackCover();

    void FirstStep() override;
    void EachStep() override;

    // For whoever builds on it
    bool containPanel(const std::string& name) const { return CheckExistPanel(name); }
    // Fades out every open panel of that name, the newest first.
    void exitPanelBayName(const std::string& name);
    void ShowBlackCoverEvent(PellFramworkEvent<> BeforeBlackCoverShow, PellFramworkEvent<> WhenBlackCoverShow,
                             PellFramworkEvent<> AfterBlackCoverFade, BlackCoverShowType type);
    Ref<SceneObject> GetCover();
    Ref<SceneObject> getRootCover();
    Ref<SceneObject> GetLoadScene();
    SceneObject& GetCanvas() const { return Object(); }

    DESCRIBE(UIManager, void, (ShowWarning, const std::string&))

private:
    Ref<PellPanel> Open(const std::string& name, ContextPtr context, const Ref<SceneObject>& root);
    void OpenUnlessOnly(const std::string& name, ContextPtr context, bool isOnlyPanel,
                        const Ref<SceneObject>& root);
    void ShowNextMessage();
    void TellOfSaves();
    Routine DoWait(float seconds, PellFramworkEvent<> callback);
    Routine DoBlackCover(PellFramworkEvent<> before, PellFramworkEvent<> covered, PellFramworkEvent<> after,
                         BlackCoverShowType type);
    Ref<SceneObject> FindOnce(Ref<SceneObject>& known, const char* name);
    // The same below the game-scene canvas, where things may be switched off.
    Ref<SceneObject> FindOnCanvasOnce(Ref<SceneObject>& known, const char* name);

    Ref<SceneObject> currentPanelRoot;
    Ref<SceneObject> abovePanelRoot;
    Ref<SceneObject> gameSceneCanvas;
    Ref<SceneObject> blackCover;
    Ref<SceneObject> cover;
    Ref<SceneObject> rootCover;
    Ref<SceneObject> loadScene;
    std::vector<TemplatePointer> panelTemplates;
    bool panelTemplatesLoaded = false;

    std::deque<std::string> meesageQueue;
    std::string startNews;
    // Steps since the last message of the queue was shown.
    std::uint64_t stepsSinceMessage = 0;
};
