#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Canvas;
class Graphic;
}

namespace game {

/// A gauge made of pieces: stars, notches. The value decides how many of them show their filled look.
class ObjectSlider : public Component {
public:
    enum class Direction { ForwardToBack, BackToForward };    // which piece is filled first

    Signal<float> onValueChanged;

    float value() const;                                      // a whole number, halves to even, if `wholeNumbers`
    void value(float value) { Set(value); }
    /// Clamps it first; nothing happens when it is the present one.
    void Set(float input, bool sendCallback = true);
    float normalizedValue() const;                            // 0..1; 0 when both ends are equal
    void normalizedValue(float part);

    float minValue() const { return m_MinValue; }
    void minValue(float value) { Write(m_MinValue, value); }
    float maxValue() const { return m_MaxValue; }
    void maxValue(float value) { Write(m_MaxValue, value); }
    bool wholeNumbers() const { return m_WholeNumbers; }
    void wholeNumbers(bool on) { Write(m_WholeNumbers, on); }
    Direction direction() const { return m_Direction; }
    void direction(Direction direction) { Write(m_Direction, direction); }
    /// Filled pieces look empty and the other way round.
    bool inverseEnabledVisible() const { return m_InverseEnabledVisible; }
    void inverseEnabledVisible(bool on) { Write(m_InverseEnabledVisible, on); }

    void OnEnabled() override { UpdateVisuals(); }
    void OnAnimationApplied() override;
    void fields(Fields& f) override;

protected:
    virtual size_t PieceCount() const = 0;
    virtual void ShowPiece(size_t piece, bool filled) = 0;

private:
    template <class T> void Write(T& field, T value) {
        if (field == value) return;
        field = value;
        UpdateVisuals();
    }
    void UpdateVisuals();
    float Fitted(float value) const;

    float m_MaxValue = 1;
    Direction m_Direction = Direction::ForwardToBack;
    bool m_InverseEnabledVisible = false;
    float m_MinValue = 0;
    bool m_WholeNumbers = false;
    float m_Value = 0;
};
constexpr std::array<std::string_view, 2> EnumWords(ObjectSlider::Direction) { return {"forward-to-back", "back-to-forward"}; }

/// Each place has an object for its filled look and one for its empty look; either may be missing.
class SceneObjectSlider : public ObjectSlider {
public:
    void fields(Fields& f) override;

protected:
    size_t PieceCount() const override { return std::max(m_EnabledObjects.size(), m_DisabledObjects.size()); }
    void ShowPiece(size_t piece, bool filled) override;

private:
    std::vector<Ref<SceneObject>> m_EnabledObjects, m_DisabledObjects;
};

/// The same with canvases, which are switched without rebuilding anything.
class CanvasSlider : public ObjectSlider {
public:
    void fields(Fields& f) override;

protected:
    size_t PieceCount() const override { return std::max(m_EnabledObjects.size(), m_DisabledObjects.size()); }
    void ShowPiece(size_t piece, bool filled) override;

private:
    std::vector<Ref<Canvas>> m_EnabledObjects, m_DisabledObjects;
};

/// Pieces that change their colour.
class GraphicSlider : public ObjectSlider {
public:
    void fields(Fields& f) override;

protected:
    size_t PieceCount() const override { return m_Objects.size(); }
    void ShowPiece(size_t piece, bool filled) override;

private:
    std::vector<Ref<Graphic>> m_Objects;
    Colour m_EnabledColor{1, 1, 1, 1}, m_DisabledColor{1, 1, 1, 0};
};

} // namespace game
