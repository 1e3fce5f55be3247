#include "game/ui/dialogs/DialogShade.h"
#include "engine/assets/Resources.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/values/Numbers.h"
#include "game/ui/dialogs/MenuGUIDialog.h"

namespace game {

static PerRun<Ref<DialogShade>> presentShade;

void DialogShade::Stay(const SceneObject& dark) {
    GiveWay();
    const auto image = dark.Get<Image>();
    const auto source = PackagedResources().Get<SceneObject>("DialogShade");
    if (!image || !source) return;
    *presentShade = Instantiate(source)->Get<DialogShade>();
    (*presentShade)->ForceInitialize();
    (*presentShade)->canvasOrderInLayer(MenuGUIDialog::dialogSortingOrderBase - 1);
    (*presentShade)->m_Dark->colour(image->colour());
}

bool DialogShade::isSeen() { return bool(*presentShade); }

bool DialogShade::GiveWay() {
    if (!isSeen()) return false;
    Destroy(&(*presentShade)->object());
    return true;
}

void DialogShade::UpdateAfter() {
    constexpr float whole = 0.08f, gone = 0.2f;               // seconds
    constexpr float longestFrame = 1 / 30.f;                  // what follows may take a long frame to come
    m_Age += std::min(Time().realFrame(), longestFrame);
    m_Group->alpha = Clamp01((gone - m_Age) / (gone - whole));
    if (m_Age >= gone) Destroy(&object());
}

void DialogShade::fields(Fields& f) {
    MenuGUIBehaviour::fields(f);
    f("m_Dark", m_Dark)("m_Group", m_Group);
}

} // namespace game
