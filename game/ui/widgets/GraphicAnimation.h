#pragma once
#include "game/ui/widgets/AnimationGUI.h"

namespace game {

/// Blends the colour of the graphic on its object.
class GraphicAnimation : public AnimationGUIReceiver {
public:
    void UpdateAnimation(float value) override;
    void fields(Fields& f) override;

private:
    Colour m_FromColor{1, 1, 1, 1}, m_ToColor{0, 0, 0, 1};
};

/// Blends its opacity only: badges that flash.
class GraphicAlphaAnimation : public AnimationGUIReceiver {
public:
    float fromAlpha() const { return m_FromAlpha; }
    float toAlpha() const { return m_ToAlpha; }

    void UpdateAnimation(float value) override;
    void fields(Fields& f) override;

private:
    float m_FromAlpha = 1, m_ToAlpha = 0;
};

} // namespace game
