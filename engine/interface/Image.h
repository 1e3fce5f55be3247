#pragma once
#include "engine/interface/Graphic.h"
#include "engine/picture/Sprite.h"

namespace engine {

enum class ImageType { Simple, Sliced, Tiled, Filled };
constexpr std::array<std::string_view, 4> EnumWords(ImageType) { return {"simple", "sliced", "tiled", "filled"}; }
enum class FillMethod { Horizontal, Vertical, Radial };
constexpr std::array<std::string_view, 3> EnumWords(FillMethod) { return {"horizontal", "vertical", "radial"}; }

/// Shows a sprite, or a plain rectangle without one.
class Image : public Graphic {
public:
    Ref<Sprite> sprite() const { return m_Sprite; }
    void sprite(const Ref<Sprite>& value);
    /// What is shown: the override if there is one, else the sprite.
    Ref<Sprite> overrideSprite() const { return m_Override ? m_Override : m_Sprite; }
    void overrideSprite(const Ref<Sprite>& value);            // none clears it
    bool hasOverrideSprite() const { return bool(m_Override); }

    ImageType type() const { return m_Type; }
    void type(ImageType value);
    /// Of a filled image: how much of it is seen, 0..1.
    float fillAmount() const { return m_FillAmount; }
    void fillAmount(float value);
    FillMethod fillMethod() const { return m_FillMethod; }
    void fillMethod(FillMethod value);
    /// Where filling begins: bottom, right, top, left = 0..3.
    int fillOrigin() const { return m_FillOrigin; }
    void fillOrigin(int value);
    bool fillClockwise() const { return m_FillClockwise; }
    void fillClockwise(bool value);
    /// A simple or filled image keeps its sprite's proportions inside the rectangle.
    bool keepAspect() const { return m_KeepAspect; }
    void keepAspect(bool value);
    /// Makes the rectangle as large as the sprite.
    void TakeSpriteSize();

    Ref<Texture> texture() const override;
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

private:
    Rect PlaceOf(const Sprite& sprite) const;
    void BuildSimple(const Sprite& sprite, std::vector<CanvasVertex>& vertices) const;
    void BuildSliced(const Sprite& sprite, std::vector<CanvasVertex>& vertices) const;
    void BuildTiled(const Sprite& sprite, std::vector<CanvasVertex>& vertices) const;
    void BuildFilled(const Sprite* sprite, std::vector<CanvasVertex>& vertices) const;

    Ref<Sprite> m_Sprite, m_Override;
    ImageType m_Type = ImageType::Simple;
    FillMethod m_FillMethod = FillMethod::Horizontal;
    float m_FillAmount = 1;
    int m_FillOrigin = 0;
    bool m_FillClockwise = true;
    bool m_KeepAspect = false;
};

} // namespace engine
