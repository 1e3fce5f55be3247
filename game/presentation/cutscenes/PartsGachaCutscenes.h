#pragma once
#include "game/gamedata/master/CarMasters.h"
#include "game/presentation/cutscenes/GachaCutsceneBase.h"
#include "game/presentation/cutscenes/HeavyTruckController.h"

namespace engine {
class Label;
}

namespace game {

/// A drawn part.
template <class Master> struct PartsGachaParameter {
    Ref<Master> partsMaster;
    int rarity() const { return partsMaster ? partsMaster->rarity() : 1; }
};

/// A heavy truck comes out of the night, painted by the rarity of what it brings.
template <class Master> class DeliveryCutscene : public GachaCutsceneBase<PartsGachaParameter<Master>> {
public:
    using PartsParameter = PartsGachaParameter<Master>;
    void CutsceneEnd() override;
    void fields(Fields& f) override;

protected:
    /// The large pictures arrive while the phone rings.
    FrameTask CutsceneInitializeInternal() override;
    void InitializeOneItem(int index) override;

private:
    Ref<SceneObject> m_PerformancePartsIcon;
    Ref<Label> _partsNameSlot;
    Ref<HeavyTruckController> _truck;
    std::array<HeavyTruckDesign, GachaPresentation::maxRarity> _rarityTruckDesign;
    int m_PaintedFor = 0;                                     // rarity
};

class PerformanceGachaCutscene : public DeliveryCutscene<PerformancePartsMaster> {};
class ExteriorGachaCutscene : public DeliveryCutscene<ExteriorPartsMaster> {};

} // namespace game
