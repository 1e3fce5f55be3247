#pragma once
#include "game/car/assembler/SetParts.h"
#include "game/car/body/CarManager.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/status/ExteriorCustomState.h"

namespace game {

class CarState;
class MenuGUI_IncludeCar;
class StancePresetProperty;

/// A car whose look the player is changing. There are three looks: the one that the car wears, the one that the player has chosen so
/// far, and the one that is fitted, which is the save data's own. Changes go through the car's assembler:
///
///     edit.LoadParts({edit.parts().HoodApplyData(id)}, [&edit] { edit.parts().HoodSetup(); });
///     edit.parts().SmokePaintColorApplyData(colour), edit.parts().SmokeWindowSetup();
class ExteriorEdit {
public:
    using Look = ExteriorCustomState;

    explicit ExteriorEdit(MenuGUI_IncludeCar& screen) : screen(screen) {}
    ExteriorEdit(const ExteriorEdit&) = delete;

    MenuGUI_IncludeCar& screen;                               // switches lamps, burns tyres

    SetParts& parts() const;
    CarManager& car() const;
    const std::string& carId() const;
    // What the car came with, what may be changed, and how far.
    const Status::PartsResources& defaultResources() const;
    const CustomizeRestruction& customizeRestruction() const;
    const StancePresetProperty& stanceProperty() const;

    Look& exteriorPattern() const { return *parts().Res.customizeState; }            // worn
    const Look& dirtiedExteriorPattern() const { return m_DirtiedExteriorPattern; }  // chosen
    const Look& backupExteriorPattern() const { return *m_BackupExteriorPattern; }   // fitted

    /// The player's parts of that kind that fit the car, in the order in which they came.
    std::vector<std::string> ExtractAndConvertID(PartsType type) const;
    /// Loads them one after another, then calls `exit`; touches wait. A load that has not ended is given up.
    void LoadParts(std::vector<FrameTask> loads, std::function<void()> exit);

    const std::shared_ptr<CarState>& carState() const { return m_CarState; }
    const std::shared_ptr<Look>& savedPattern() const { return m_BackupExteriorPattern; }

    // --- for the editor's buttons -------------------------------------------------------------------------------------
    /// Finds and loads what the look needs. The car need not stand there yet.
    FrameTask Open(std::shared_ptr<CarState> car, std::shared_ptr<Look> look);
    void Confirm() { m_DirtiedExteriorPattern = exteriorPattern(); }
    /// What the car wears is fitted, and in the save.
    void SetDirtyExteriorState() { *m_BackupExteriorPattern = m_DirtiedExteriorPattern = exteriorPattern(); }
    /// `isAll`: nothing that was only chosen stays; else it does, and what came after it goes.
    void ResetFunction(const std::function<void()>& undo, bool isAll);
    /// The car wears what is fitted.
    FrameTask TotalResetInternal();
    /// Leaves these groups to the car, fitted ones too.
    FrameTask AllReset(bool isBody, bool isVisual, bool isSetting);

    bool isWorking() const { return m_Working > 0; }
    Signal<> onCarChanged;                                    // parts may be elsewhere than before

private:
    struct Work;

    FrameTask LoadPartsInternal(std::vector<FrameTask> loads, std::function<void()> exit);

    std::shared_ptr<CarState> m_CarState;
    std::shared_ptr<Look> m_BackupExteriorPattern;
    Look m_DirtiedExteriorPattern;
    TaskHandle m_CurrentLoadPartsInternal;
    bool m_IsResetting = false;
    int m_Working = 0;
};

} // namespace game
