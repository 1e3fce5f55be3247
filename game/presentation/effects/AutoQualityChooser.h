#pragma once
#include "game/presentation/Forward.h"
#include <map>

namespace game {

/// Finds the highest of the engine's quality levels at which the game runs smoothly, and goes on looking.
class AutoQualityChooser : public Component {
public:
    float minAcceptableFramerate = 30;                        // pictures a second
    bool forceBestQualityOnStart = false;
    bool disableAfterManualQualityChange = true;              // somebody else chose a level: leave it to them
    bool verbose = false;                                     // tells its changes in the log
    float updateRate = 1;                                     // measurements a second
    float threshold = 5;                                      // pictures a second above the least before it tries more

    const std::string& currentQuality() const { return m_CurrentQuality; }  // "1 (middle)"
    float currentFramerate() const { return m_CurrentFramerate; }
    bool disabled() const { return m_Disabled; }

    void decreaseQuality() { ChangeQuality(-1); }
    void increaseQuality() { ChangeQuality(1); }
    void restartComponent();

    void OnStart() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    int EstimateLevel() const;
    void Measure();
    void ChangeQuality(int amount);
    void Record(const char* what);

    /// For how long a level is left alone that was too much.
    struct Rest {
        double seconds = 0, until = 0;
    };

    std::string m_CurrentQuality;
    std::vector<float> m_Work;                                // seconds of each frame since the last measurement
    float m_CurrentFramerate = 0;
    bool m_Disabled = false;
    int m_CurrQuality = 0, m_PreviousQuality = -1;
    std::map<int, Rest> m_Rests;                              // by level
    double m_ChangedAt = 0, m_NextUpdate = 0;
    bool m_IgnoreOneIteration = true, m_TestIteration = false;
};

} // namespace game
