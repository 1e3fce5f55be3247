#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
class DropDown;
class InputField;
class ScrollView;
class Slider;
class Toggle;
}

namespace game {

class ComponentSkinner;

/// Ties the skinner on its object to controls: their touches step through the skins, or their values choose one.
class SkinnerSwitcher : public Component {
public:
    enum class LoopPattern { TopToBottom, BottomToTop, Value, Random };

    // What the controls tell.
    void SetSkin() { Step(-1); }
    void SetSkin(bool on) { SetSkin(on ? 1.f : 0.f); }
    void SetSkin(float part);                                 // 0..1
    void SetSkin(int position) { Step(position); }

    void OnStart() override;
    void fields(Fields& f) override;

private:
    void Step(int position);
    void OnNext(int position);
    void ApplySkin() const;

    LoopPattern m_LoopPattern = LoopPattern::TopToBottom;
    int m_LoopPatternValues = 2;                              // positions to step through
    int m_CurrentLoopPattern = 0;
    float m_Value = 0;
    // Any of them.
    Ref<Button> m_Button;
    Ref<Toggle> m_Toggle;
    Ref<Slider> m_Slider;
    Ref<ScrollView> m_ScrollRect;
    Ref<DropDown> m_DropDown;
    Ref<InputField> m_InputField;
};
constexpr std::array<std::string_view, 4> EnumWords(SkinnerSwitcher::LoopPattern) {
    return {"top-to-bottom", "bottom-to-top", "value", "random"};
}

} // namespace game
