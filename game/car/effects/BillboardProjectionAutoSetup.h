#pragma once
#include "game/car/effects/BillboardProjection.h"

namespace game {

/// Makes the projection that a body kit wants and tells it its measures.
class BillboardProjectionAutoSetup : public Component {
public:
    enum class ProjectionType : int { Shadow, Light, UnderNeon };

    ProjectionType projectionType() const { return _projectionType; }
    /// One more of them.
    Ref<BillboardProjection> CreateBillboardProjection();
    /// The one there is, or a new one.
    Ref<BillboardProjection> GetBillbordProjection();

    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    void SetPropeties(BillboardProjection& projection) const;

    ProjectionType _projectionType = ProjectionType::Shadow;
    bool _awakeInstance = true;                               // makes it when enabled, not when it is first needed
    float _groundHeight = 0;
    Vector2 _deflectionWidth{0}, _deflectionPosition{0};
    UnderNeonBillboard::Shape m_Shape;                        // shadows take its first two
    Ref<BillboardProjection> _currentBillboardProjection;
};
constexpr std::array<std::string_view, 3> EnumWords(BillboardProjectionAutoSetup::ProjectionType) { return {"shadow", "light", "neon"}; }

} // namespace game
