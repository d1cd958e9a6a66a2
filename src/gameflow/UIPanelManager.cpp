#include "gameflow/UIPanelManager.h"

COMPONENT(UIPanelManager)

void UIPanelManager::Created() {
    if (!Instantce) Instantce = this;
}

void UIPanelManager::DestroyAllPanel() {
    while (Object().ChildCount() > 0) Object().Child(Object().ChildCount() - 1).DestroyNow();
}
