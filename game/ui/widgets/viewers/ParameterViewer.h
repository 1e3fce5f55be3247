#pragma once
#include "game/gamedata/DriveParameters.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"

namespace engine {
class Label;
}

namespace game {

class AgentDeckState;
class AgentState;
class CarState;
class IMasterDriveParameters;
class IStatePlusValueDriveParameters;
class PerformanceCustomState;
class PerformancePartsState;

/// Four rows, one for each value that decides how a car drives.
class ParameterViewerBase : public Component {
public:
    /// Without plus value.
    static DriveParameters AtLevel(const IMasterDriveParameters& master, int level);

    void fields(Fields& f) override;

protected:
    struct ViewChild {
        Ref<Label> m_Value;
        Ref<ComponentSkinner> m_MaxHighlightSkinner;          // 1: the value stands out

        void SetView(const std::string& value, bool isHighlight) const;
        void fields(Fields& f);
    };
    template <class F> void EachRow(F&& show) const {
        show(m_TopSpeed, &DriveParameters::topSpeed);
        show(m_Acceleration, &DriveParameters::acceleration);
        show(m_Grip, &DriveParameters::grip);
        show(m_Recovery, &DriveParameters::recovery);
    }

private:
    ViewChild m_TopSpeed, m_Acceleration, m_Grip, m_Recovery;
};

/// What something brings to the race now. Values of what has reached its highest level stand out.
class ParameterViewer : public ParameterViewerBase {
public:
    void SetView(const AgentState& state);
    void SetView(const PerformancePartsState& state);
    /// With its selected parts.
    void SetView(const CarState& car);
    /// With the agents that ride along.
    void SetView(const CarState& car, const AgentDeckState& deck);
    /// What it will bring; values that change stand out.
    void SetView(const IStatePlusValueDriveParameters& before, const IStatePlusValueDriveParameters& after);

private:
    void SetView(const DriveParameters& shown, bool isHighlight);
};

/// What something brings to the race now, plus values included, and by how much that changes.
class FluctuationParameterViewer : public ParameterViewerBase {
public:
    void SetView(const IStatePlusValueDriveParameters& before, const IStatePlusValueDriveParameters& after);
    void SetView(const CarState& car, const PerformanceCustomState& before, const PerformanceCustomState& after);
    void SetView(const PerformanceCustomState& before, const PerformanceCustomState& after);

private:
    void SetView(const DriveParameters& before, const DriveParameters& after);
};

} // namespace game
