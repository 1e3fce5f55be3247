#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace engine {
class CanvasGroup;
class Image;
}

namespace game {

/// The dark behind the last open dialog stays a moment longer than the dialog. So what follows, another dialog or a dark screen, say,
/// comes before the picture is bright again.
class DialogShade : public MenuGUIBehaviour {
public:
    /// Takes the place of a closed dialog's dark.
    static void Stay(const SceneObject& dark);
    /// Makes room for the dark of the next dialog. False when it has gone already.
    static bool GiveWay();
    static bool isSeen();

    void fields(Fields& f) override;

protected:
    bool isScreenActiveCompleted() const override { return true; }
    bool hearsBackKey() const override { return false; }
    void UpdateAfter() override;

private:
    Ref<Image> m_Dark;
    Ref<CanvasGroup> m_Group;
    float m_Age = 0;                                          // seconds
};

} // namespace game
