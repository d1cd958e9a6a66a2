#pragma once

#include "framework/Names.h"

#include <string>

struct Achivement;
class ShowAchivementDisplay;

// The director of the game's own screens. Each is a template that it opens as its own child, so that all of
// them can be cleared away at once; what must outlast that goes to a layer above.
class UIPanelManager : public Component {
public:
    // The director of the running scene.
    static inline Ref<UIPanelManager> Instantce;

    // The screens
    TemplatePointer SkillPanelPrefabs;
    TemplatePointer inductionPanel;
    TemplatePointer AchivementPanelPrefabs;
    TemplatePointer ShowAchivementDispalyPrefabs;

    // The layers above the day's screens and above the cover
    Ref<SceneObject> AbovePanel;
    Ref<SceneObject> AboveCover;

    void Created() override;

    void DestroyAllPanel();
    // The common way to say that something is not possible.
    void ShowGlobalMessage(const std::string& Message);

    // Explains something, page by page; the action follows the last one.
    void ShowInductionPanel(const std::string& Word, PellFramworkEvent<> action = {});
    void ShowSkillPanel();
    void ShowAchivePanel();
    // Several at once are shown one after another.
    void ShowAchiveSuccece(const Achivement& achivement);

    DESCRIBE(UIPanelManager, void, SkillPanelPrefabs, inductionPanel, AchivementPanelPrefabs,
             ShowAchivementDispalyPrefabs, AbovePanel, AboveCover, DestroyAllPanel, ShowGlobalMessage,
             ShowInductionPanel, ShowSkillPanel, ShowAchivePanel)

private:
    Ref<ShowAchivementDisplay> achivementDisplay;
};
