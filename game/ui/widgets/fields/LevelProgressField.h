#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Slider;
}

namespace game {

class TextAutoFormat;

/// A level with its experience. A gain is told once and then shown part by part, so that it climbs through the levels:
///
///     _progress->Initialize(agent->level(), agent->exp(), gained, agent->GetMaster()->maxLevel());
///     for (float part = 0; part < 1; part += Time().frame()) { _progress->SetProgress(part); co_await NextFrame(); }
///     _progress->SetProgress(1);
class LevelProgressField : public Component {
public:
    std::string levelFormat() const;                          // "{0}" without a text
    void levelFormat(const std::string& format);
    std::string remainExpFormat() const;
    void remainExpFormat(const std::string& format);

    using NeedExp = std::function<int(int level)>;            // from that level to the next
    /// `basedExp` within `basedLevel`. Without a function the game's own formula counts.
    void Initialize(int basedLevel, int basedExp, int totalGetExp, int maxLevel, const NeedExp& getRemainExp = {});
    /// 0..1 of the gain.
    void SetProgress(float progress);

    void fields(Fields& f) override;

private:
    Ref<TextAutoFormat> m_Level, m_RemainExp;
    Ref<Slider> m_ExpFromGauge, m_ExpToGauge;                 // what is reached, and up to where it will go in this level

    int fromLevel = 0;
    std::vector<int> remainExps;                              // that each level needs, from `fromLevel` on
    int basedExp = 0, getTotalExp = 0;
    int surplusExp = 0;                                       // left in the last level
};

} // namespace game
