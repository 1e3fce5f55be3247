#pragma once
#include "engine/core/Engine.h"
#include "engine/values/Colour.h"
#include "engine/values/Rect.h"

namespace engine {

class Image;
class Label;

/// Boxes, texts and buttons over everything, for whoever works on the game. They are asked for anew in every frame, in pixels
/// from the upper left:
///
///     if (Tools().Button({20, 20, 200, 60}, "勝つ")) Win();
///
/// Nothing is seen, and no button pressed, unless the program was started with its tools.
class ToolsOverlay : public Service {
public:
    explicit ToolsOverlay(bool on) : m_On(on) {}
    bool on() const { return m_On; }

    void Box(Rect place, Colour colour = {0, 0, 0, 0.6f});
    void Text(Rect place, const std::string& text, float size = 24);
    /// True in the frame in which it is released.
    bool Button(Rect place, const std::string& text);

    void OnPhase(Phase phase) override;
    void OnRestart() override;

private:
    /// What is shown in this frame; kept for the next one.
    struct Item {
        Ref<Image> box;
        Ref<Label> label;
    };
    Item& Next(Rect place);

    bool m_On;
    Ref<SceneObject> m_Canvas;
    std::vector<Item> m_Items;
    size_t m_Used = 0;
};
ToolsOverlay& Tools();

} // namespace engine
