#include "tools/drive/SimulatedPlayer.h"
#include "game/race/cars/AcceleratorManager.h"
#include "game/race/cars/PlayerCarManager.h"
#include "game/race/driver/LevelGameManager.h"

namespace drive {

const std::vector<Skill>& AllSkills() {
    static const std::vector<Skill> skills{
        {.name = "clumsy", .reaction = 0.85f, .spread = 0.25f, .wrong = 0.15f, .letsGoAt = 97, .pressesAt = 35, .start = -1},
        {.name = "ordinary", .reaction = 0.52f, .spread = 0.12f, .wrong = 0.05f, .letsGoAt = 92, .pressesAt = 70, .start = 0.5f},
        {.name = "excellent",
         .reaction = 0.38f,
         .spread = 0.06f,
         .wrong = 0.01f,
         .letsGoAt = 97,
         .pressesAt = 88,
         .savesHeat = true,
         .start = 0.94f},
    };
    return skills;
}

void SimulatedPlayer::Play() {
    m_Race.pedal(WantsPedal());
    if (!m_Race.spectator().notes.empty()) Swipe();
}

bool SimulatedPlayer::WantsPedal() const {
    const PlayerCarManager& car = m_Race.player();
    const AcceleratorManager& pedal = *car.accelManager();
    if (pedal.isCountDown()) {
        const float width = float(pedal.sweetSpotHigh - pedal.sweetSpotLow);
        return m_Skill.start >= 0 && pedal.engineRPM() < float(pedal.sweetSpotLow) + m_Skill.start * width;
    }
    if (car.intoCurve || car.isNonHeated) return true;
    if (car.temperature >= (pedal.isOnPress() ? m_Skill.letsGoAt : m_Skill.pressesAt)) return false;
    return car.isRewardBoost() || !m_Skill.savesHeat || car.carSpeed() < car.MaxCarSpeed() * (pedal.isOnPress() ? 0.995f : 0.97f);
}

void SimulatedPlayer::Swipe() {
    const Spectator& view = m_Race.spectator();
    if (view.shownSince != m_Sign) {
        m_Sign = view.shownSince;
        const float lateness = (m_Random.Value() + m_Random.Value() + m_Random.Value()) * 2 - 3;      // -3..3, mostly near 0
        m_Reaction = std::max(0.15f, m_Skill.reaction + m_Skill.spread * lateness);
    }
    const double late = Time().realNow() - m_Sign - m_Reaction;
    if (late < 0) return;
    const RequiredActionType asked = view.notes.front();
    const bool isWrong = m_Random.Value() < m_Skill.wrong;
    const auto other = asked == RequiredActionType::SwipeLeft ? RequiredActionType::SwipeRight : RequiredActionType::SwipeLeft;
    m_Race.driver().CheckInputAction(isWrong ? other : asked, Time().now() - late * Time().scale());
}

std::array<float, 3> Drive(Engine& engine, const RaceRun& race, const Skill& skill, double frame, uint64_t seed) {
    constexpr double patience = 600;
    SimulatedPlayer player(race, skill, seed);
    std::array<float, 3> times{};
    for (double passed = 0; !race.isOver(); passed += frame) {
        if (passed > patience) throw std::runtime_error("a race without an end");
        player.Play();
        engine.Frame(frame);
        for (size_t third = 0; third < times.size(); ++third)
            if (race.player().lengthPassed < race.driver().racelength * float(third + 1) / 3) times[third] = race.time();
    }
    times.back() = race.time();
    return times;
}

} // namespace drive
