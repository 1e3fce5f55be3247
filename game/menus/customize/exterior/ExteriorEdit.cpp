/*
 * Carries out changes to a car's exterior and keeps its looks in step with them. Open comes first,
 * since it sets the car state and fitted look that the other methods dereference. LoadParts runs a
 * coroutine on the screen that awaits the loads, calls the caller's `exit` and raises
 * onCarChanged; a total reset waits for such a run before it changes the car. Both hold a Work, so
 * isWorking() stays true until the last of them has ended.
 */
#include "game/menus/customize/exterior/ExteriorEdit.h"
#include "game/car/body/BodyManager.h"
#include "game/car/wheels/StancePresetProperty.h"
#include "game/car/wheels/WheelManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/customize/MenuGUI_IncludeCar.h"
#include "game/ui/base/InputBlock.h"

namespace game {

/// Holds touches back while the car changes, however that ends.
struct ExteriorEdit::Work {
    // A count and not a flag, because runs overlap: while a reset waits for a load the count is 2,
    // and it drops to 1 when the load ends.
    explicit Work(ExteriorEdit& edit) : edit(edit) { edit.m_Working++; }
    ~Work() { edit.m_Working--; }
    ExteriorEdit& edit;
    InputBlock block;
};

// --- the car ----------------------------------------------------------------------------------------------------------

SetParts& ExteriorEdit::parts() const { return *MenuGUI_IncludeCar::setParts(); }
CarManager& ExteriorEdit::car() const { return *MenuGUI_IncludeCar::instancedCar(); }
const std::string& ExteriorEdit::carId() const { return m_CarState->id(); }

const Status::PartsResources& ExteriorEdit::defaultResources() const {
    // Static, so that the returned reference stays valid when there are no resources to point to.
    static const Status::PartsResources none;
    const auto* const found = parts().GetPartsResourcesAsync();
    return found ? *found : none;
}

const CustomizeRestruction& ExteriorEdit::customizeRestruction() const {
    static const CustomizeRestruction all;
    const Ref<CarData>& data = parts().GetCarDataAsync();
    return data ? data->customizeRestruction : all;
}

const StancePresetProperty& ExteriorEdit::stanceProperty() const { return *car().WheelManager->stanceProperty(); }

/// Pieces of the body are shaped for one car or for all; wheels, stickers and lamps go on any.
static bool IsShaped(PartsType type) {
    using enum PartsType;
    static constexpr std::array shaped{BodyKit, Hood, HeadLight, TailLight, RearSpoiler, Roofscoup, RearHatch, Exhaust, Vinyls};
    return std::ranges::find(shaped, type) != shaped.end();
}

std::vector<std::string> ExteriorEdit::ExtractAndConvertID(PartsType type) const {
    std::vector<std::string> found;
    for (const auto& part : StatusDataBase::current()->exteriorState) {
        const std::string& id = part->id();
        // ExteriorItem::OfPart counts on a row in the master data, so identifiers without one must
        // not get through.
        if (ConfigDatas::PartsIdToPartsType(id) != type || !MasterDataManager::exteriors().Exist(id)) continue;
        if (!IsShaped(type) || ConfigDatas::IsCommonId(id) || ConfigDatas::IsMatchCarFromPartsId(id, carId())) found.push_back(id);
    }
    return found;
}

// --- changing it ------------------------------------------------------------------------------------------------------

FrameTask ExteriorEdit::Open(std::shared_ptr<CarState> car, std::shared_ptr<Look> look) {
    m_CarState = std::move(car);
    // Shared with the caller, not copied: SetDirtyExteriorState and AllReset write into this very
    // object. The chosen look below is a copy.
    m_BackupExteriorPattern = std::move(look);
    m_DirtiedExteriorPattern = *m_BackupExteriorPattern;
    return parts().ApplyCustomizeData(m_CarState->id(), m_DirtiedExteriorPattern);
}

void ExteriorEdit::LoadParts(std::vector<FrameTask> loads, std::function<void()> exit) {
    // Stopped before its successor starts, so two runs never change the car at once. A run given
    // up halfway doesn't reach its `exit` or onCarChanged.
    m_CurrentLoadPartsInternal.Stop();
    m_CurrentLoadPartsInternal = screen.Start(LoadPartsInternal(std::move(loads), std::move(exit)));
}

FrameTask ExteriorEdit::LoadPartsInternal(std::vector<FrameTask> loads, std::function<void()> exit) {
    const Work work(*this);
    for (const FrameTask& load : loads) co_await load;
    // Comes after the last load, so `exit` can set up whatever they all brought; listeners hear of
    // it once that is done.
    exit();
    onCarChanged.Raise();
}

// Say red is fitted, blue chosen and green worn: without `isAll` the worn look becomes blue, with
// it both the chosen and the worn one become red. `undo` runs last and so finds the restored look.
void ExteriorEdit::ResetFunction(const std::function<void()>& undo, bool isAll) {
    if (isAll) m_DirtiedExteriorPattern = *m_BackupExteriorPattern;
    exteriorPattern() = m_DirtiedExteriorPattern;
    if (undo) undo();
}

/// Earlier changes end first: the car must not wear what its look doesn't say.
FrameTask ExteriorEdit::TotalResetInternal() {
    const Work work(*this);
    co_await Until([this] { return !m_IsResetting && !m_CurrentLoadPartsInternal.running(); });
    // Clears the flag even if the coroutine is destroyed halfway; otherwise each later reset would
    // wait forever.
    struct Resetting {
        explicit Resetting(bool& flag) : flag(flag) { flag = true; }
        ~Resetting() { flag = false; }
        bool& flag;
    } const resetting(m_IsResetting);

    m_DirtiedExteriorPattern = *m_BackupExteriorPattern;
    co_await parts().DifferenceApplyCar(*m_BackupExteriorPattern);
    exteriorPattern() = *m_BackupExteriorPattern;
    // Asked for anew and checked, because the car may have gone during the wait; car() would
    // dereference it regardless.
    if (const auto car = MenuGUI_IncludeCar::instancedCar()) car->BodyManager->SetupExhaustEffects();
    onCarChanged.Raise();
}

FrameTask ExteriorEdit::AllReset(bool isBody, bool isVisual, bool isSetting) {
    // Changes the fitted look at once, before the returned task dresses the car, so ResetFunction
    // can't bring the former one back.
    m_BackupExteriorPattern->Reset(isBody, isVisual, isSetting);
    return TotalResetInternal();
}

} // namespace game
