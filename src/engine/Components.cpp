// The engine's own components that screen files may use.

#include "engine/Button.h"
#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/ComponentType.h"
#include "engine/FrameAnimator.h"
#include "engine/Image.h"
#include "engine/InputField.h"
#include "engine/LayoutGroup.h"
#include "engine/ScrollView.h"
#include "engine/Silhouette.h"
#include "engine/Text.h"
#include "engine/Toggle.h"

namespace engine {

// Each line runs its registration during static initialisation and brings its own semicolon. Their
// order has no effect on AllComponentTypes, since the table sorts by name. A described type brings
// its described bases' members along without those being registered.
COMPONENT(Button)
COMPONENT(CanvasGroup)
COMPONENT(Clip)
COMPONENT(FrameAnimator)
COMPONENT(GridLayout)
COMPONENT(HorizontalLayout)
COMPONENT(Image)
COMPONENT(InputField)
COMPONENT(ScrollView)
COMPONENT(Silhouette)
COMPONENT(Text)
COMPONENT(Toggle)
COMPONENT(VerticalLayout)

} // namespace engine
