/*
 * Loads one of three packaged templates, chosen by projection type, puts an instance below this
 * object and hands it the configured measures. OnEnabled goes through GetBillbordProjection, which
 * prefers the remembered projection, then one found below this object, and creates one as the last
 * resort. The measures are passed on at creation, so a projection that was merely found keeps its
 * own.
 */
#include "game/car/effects/BillboardProjectionAutoSetup.h"
#include "engine/assets/Resources.h"
#include "game/foundation/SceneObjectEx.h"

namespace game {

static std::string_view TemplateOf(BillboardProjectionAutoSetup::ProjectionType type) {
    using Type = BillboardProjectionAutoSetup::ProjectionType;
    switch (type) {
    case Type::Shadow: return "cars/projections/ShadowBillboardProjection";
    case Type::Light: return "cars/projections/LightBillboardProjection";
    // Takes UnderNeon and also a number outside the enum, so the path is never empty.
    default: return "cars/projections/UnderNeonBillboardProjection";
    }
}

void BillboardProjectionAutoSetup::OnEnabled() {
    if (_awakeInstance) GetBillbordProjection();
}

Ref<BillboardProjection> BillboardProjectionAutoSetup::CreateBillboardProjection() {
    const auto source = PackagedResources().Get<SceneObject>(TemplateOf(_projectionType));
    // Without the template the remembered projection stays as it was and the caller gets null.
    if (!source) return nullptr;
    // A second direct call adds another instance and remembers the newer one; nothing here removes
    // the former.
    _currentBillboardProjection = SceneObjectEx::InstanceAndSetParent<BillboardProjection>(source, &object());
    if (_currentBillboardProjection) SetPropeties(*_currentBillboardProjection);
    return _currentBillboardProjection;
}

Ref<BillboardProjection> BillboardProjectionAutoSetup::GetBillbordProjection() {
    if (!_currentBillboardProjection) _currentBillboardProjection = GetBelow<BillboardProjection>();
    return _currentBillboardProjection ? _currentBillboardProjection : CreateBillboardProjection();
}

void BillboardProjectionAutoSetup::SetPropeties(BillboardProjection& projection) const {
    projection.groundHeight(_groundHeight);
    projection.SetBaseBillboardPropeties(_deflectionWidth);
    // The class of the instance decides, not _projectionType. The three classes are siblings, so
    // at most one cast succeeds.
    if (auto* shadow = dynamic_cast<ShadowBillboard*>(&projection)) shadow->SetBillboardPropeties(m_Shape.maxSize, m_Shape.minSize);
    if (auto* light = dynamic_cast<LightBillboard*>(&projection)) light->SetBillboardPropeties(_deflectionPosition);
    if (auto* neon = dynamic_cast<UnderNeonBillboard*>(&projection)) neon->SetBillboardPropeties(m_Shape);
}

void BillboardProjectionAutoSetup::fields(Fields& f) {
    Component::fields(f);
    f("_projectionType", _projectionType)("_awakeInstance", _awakeInstance)("_groundHeight", _groundHeight);
    f("_deflectionWidth", _deflectionWidth)("_maxShadowBillboardSize", m_Shape.maxSize)("_minShadowBillboardSize", m_Shape.minSize);
    f("_deflectionPosition", _deflectionPosition)("_forwardBillboardPisition", m_Shape.forwardPosition);
    f("_leftRightBillboardPosition", m_Shape.leftRightPosition)("_backBillboardPosition", m_Shape.backPosition);
    f("_forwardBillboarWidth", m_Shape.forwardWidth)("_leftRightBillboardWidth", m_Shape.leftRightWidth);
    f("_backBillboardWidth", m_Shape.backWidth);
}

} // namespace game
