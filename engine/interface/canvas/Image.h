#pragma once
#include "engine/interface/canvas/Graphic.h"
#include "engine/picture/things/Sprite.h"

namespace engine {

enum class ImageType { Simple, Sliced, Tiled, Filled };
constexpr std::array<std::string_view, 4> EnumWords(ImageType) { return {"simple", "sliced", "tiled", "filled"}; }
enum class FillMethod { Horizontal, Vertical, Radial };
constexpr std::array<std::string_view, 3> EnumWords(FillMethod) { return {"horizontal", "vertical", "radial"}; }

/// Shows a sprite, or a plain rectangle without one; nothing when its sprite has been destroyed.
class Image : public Graphic {
public:
    Ref<Sprite> sprite() const { return m_Sprite; }
    void sprite(const Ref<Sprite>& value);
    /// What is shown: the override if there is one, else the sprite.
    Ref<Sprite> overrideSprite() const { return m_Override ? m_Override : m_Sprite; }
    void overrideSprite(const Ref<Sprite>& value);            // none clears it

    /// Of a filled image: how much of it is seen, 0..1.
    float fillAmount() const { return m_FillAmount; }
    void fillAmount(float value);
    /// Where filling begins: bottom, right, top, left = 0..3.
    int fillOrigin() const { return m_FillOrigin; }
    /// Makes the rectangle as large as the sprite.
    void TakeSpriteSize();

    Ref<Texture> texture() const override;
    float pixelSize() const override;
    void BuildMesh(std::vector<CanvasVertex>& vertices) override;
    void fields(Fields& f) override;

protected:
    bool NeedsMeshFor(float pixels) const override;

private:
    Rect PlaceOf(const Sprite* sprite) const;
    void BuildSliced(const Sprite& sprite, const Rect& place, std::vector<CanvasVertex>& vertices) const;
    void BuildTiled(const Sprite& sprite, std::vector<CanvasVertex>& vertices) const;
    void BuildFilled(const Sprite* sprite, std::vector<CanvasVertex>& vertices) const;
    void BuildRadial(const Rect& place, const Rect& uv, std::vector<CanvasVertex>& vertices) const;
    static void CutQuads(std::vector<CanvasVertex>& vertices, int axis, float low, float high);

    Ref<Sprite> m_Sprite, m_Override;
    Ref<Sprite> m_BuiltFor;                                   // the mesh's
    bool m_HadPicture = false;                                // it has shown one since a sprite was last set
    ImageType m_Type = ImageType::Simple;
    FillMethod m_FillMethod = FillMethod::Horizontal;
    float m_FillAmount = 1;
    int m_FillOrigin = 0;
    bool m_FillClockwise = true;
    bool m_KeepAspect = false;                                // a simple or filled one has its sprite's proportions inside the rectangle
};

} // namespace engine
