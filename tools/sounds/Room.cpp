#include "tools/sounds/Room.h"
#include <array>
#include <cmath>

namespace sounds {

namespace {

class Delay {
public:
    explicit Delay(size_t frames) : m_Line(frames) {}
    float Read() const { return m_Line[m_Place]; }
    void Write(float sample) {
        m_Line[m_Place] = sample;
        m_Place = (m_Place + 1) % m_Line.size();
    }

private:
    std::vector<float> m_Line;
    size_t m_Place = 0;
};

/// One wall to another and back, a little duller each time.
class Echo {
public:
    Echo(size_t frames, float seconds) : m_Delay(frames), m_Return(std::exp(-6.9f * float(frames) / (seconds * Wave::rate))) {}
    float Step(float sample) {
        const float back = m_Delay.Read();
        m_Dull += 0.55f * (back - m_Dull);
        m_Delay.Write(sample + m_Dull * m_Return);
        return back;
    }

private:
    Delay m_Delay;
    float m_Return;
    float m_Dull = 0;
};

/// Spreads echoes in time without colouring them.
class Scatter {
public:
    explicit Scatter(size_t frames) : m_Delay(frames) {}
    float Step(float sample) {
        const float back = m_Delay.Read(), in = sample + back * 0.5f;
        m_Delay.Write(in);
        return back - in * 0.5f;
    }

private:
    Delay m_Delay;
};

// Lengths without common factors, so that no two echoes fall together.
constexpr std::array echoFrames{1117, 1187, 1277, 1361, 1423, 1493, 1559, 1619};
constexpr std::array scatterFrames{557, 443, 337, 223};

std::vector<float> Answer(const std::vector<float>& sound, float seconds, float size, size_t spread) {
    std::vector<Echo> echoes;
    for (int frames : echoFrames) echoes.emplace_back(size_t(float(frames) * size) + spread, seconds);
    std::vector<Scatter> scatters;
    for (int frames : scatterFrames) scatters.emplace_back(size_t(float(frames) * size) + spread);
    std::vector<float> answer(sound.size());
    for (size_t i = 0; i < sound.size(); ++i) {
        float sum = 0;
        for (Echo& echo : echoes) sum += echo.Step(sound[i]);
        for (Scatter& scatter : scatters) sum = scatter.Step(sum);
        answer[i] = sum * 0.25f;
    }
    return answer;
}

} // namespace

Wave RoomOf(const Wave& sound, float seconds, float size) {
    Wave answer;
    answer.left = Answer(sound.left, seconds, size, 0);
    answer.right = Answer(sound.right, seconds, size, 23);
    return answer;
}

} // namespace sounds
