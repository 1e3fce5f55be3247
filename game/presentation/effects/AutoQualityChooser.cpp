#include "game/presentation/effects/AutoQualityChooser.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/picture/device/Quality.h"
#include "engine/picture/Pictures.h"

namespace game {

void AutoQualityChooser::OnStart() {
    const int highest = int(Quality().levels().size()) - 1;
    Quality().level(forceBestQualityOnStart ? highest : EstimateLevel());
    Record("Quality on start: ");
    restartComponent();
    m_NextUpdate = Time().sinceStart() + 1 / double(updateRate);
}

/// Millions of pixels a second that the device can fill, compared with what each level needs.
int AutoQualityChooser::EstimateLevel() const {
    static constexpr float demand[] = {5, 30, 80, 130, 200, 320};
    const int cores = ThisDevice().cores();
    const float fillRate = ThePictures().isSoftware() ? float(cores) * 320 : 6000 * (cores >= 6 ? 3.f : cores >= 3 ? 2.f : 1.f);

    const Vector2 screen = TheDisplay().size();
    const float need = minAcceptableFramerate / 1e6f * (screen.x * screen.y + 120000);
    size_t level = 0;
    while (level + 1 < std::min(Quality().levels().size(), std::size(demand)) && fillRate > need * demand[level + 1]) ++level;
    return int(level);
}

void AutoQualityChooser::restartComponent() {
    m_Rests.clear();
    m_CurrQuality = Quality().level();
}

void AutoQualityChooser::OnUpdate() {
    if (ThePictures().isHidden()) return;                     // its frames tell nothing
    static constexpr size_t leastFrames = 10;                 // for a fair middle
    m_Work.push_back(TheDisplay().frameWork);
    if (Time().sinceStart() <= m_NextUpdate || m_Work.size() < leastFrames) return;
    m_NextUpdate = Time().sinceStart() + 1 / double(updateRate);
    // The display waits between frames. What counts is how many there could be. A few that load something are long at every level.
    const auto middle = m_Work.begin() + std::ptrdiff_t(m_Work.size() / 2);
    std::nth_element(m_Work.begin(), middle, m_Work.end());
    m_CurrentFramerate = *middle > 0 ? 1 / *middle : float(m_Work.size()) * updateRate;
    m_Work.clear();
    Measure();
}

void AutoQualityChooser::Measure() {
    if (Quality().level() != m_CurrQuality) {
        Record("Quality chosen by hand: ");
        m_Disabled = m_Disabled || disableAfterManualQualityChange;
    }
    m_CurrQuality = Quality().level();
    if (m_Disabled) m_IgnoreOneIteration = true;
    if (m_Disabled || std::exchange(m_IgnoreOneIteration, false)) return;
    // A screen that shows 30 pictures a second often shows 29.97, and every frame waits for it, however little there is to do.
    // On other screens that is what a graphics card shows which is a little too slow.
    const int screen = TheDisplay().refreshRate();
    const bool isHeldUp = screen > 0 && float(screen) <= minAcceptableFramerate;
    const bool isTooSlow = (isHeldUp ? std::round(m_CurrentFramerate) : m_CurrentFramerate) < minAcceptableFramerate;
    if (std::exchange(m_TestIteration, false) && isTooSlow) return decreaseQuality();
    if (isTooSlow) decreaseQuality();
    else if (m_CurrentFramerate > minAcceptableFramerate + threshold && Time().sinceStart() >= m_Rests[m_CurrQuality + 1].until)
        increaseQuality();
}

void AutoQualityChooser::ChangeQuality(int amount) {
    static constexpr double shortest = 20, soon = 300;        // seconds
    const int old = Quality().level(), level = old + amount;
    if (level < 0 || level >= int(Quality().levels().size())) return;
    const double now = Time().sinceStart();
    if (amount < 0 && m_PreviousQuality < old) {
        // To and fro: wait longer for the next try. What went well for minutes may have met a busy moment, or a race after the menus.
        Rest& rest = m_Rests[old];
        rest.seconds = std::max(rest.seconds * (now - m_ChangedAt < soon ? 4 : 0.5), shortest);
        rest.until = now + rest.seconds;
    }
    m_ChangedAt = now;
    m_PreviousQuality = old;
    Quality().level(level);
    m_CurrQuality = level;
    m_IgnoreOneIteration = true;
    m_TestIteration = amount > 0;
    Record(amount > 0 ? "Quality increased to " : "Quality decreased to ");
}

void AutoQualityChooser::Record(const char* what) {
    m_CurrentQuality = std::to_string(Quality().level()) + " (" + Quality().now().name + ")";
    if (verbose) Log(LogKind::Message, what + m_CurrentQuality + ", framerate: " + std::to_string(m_CurrentFramerate));
}

void AutoQualityChooser::fields(Fields& f) {
    Component::fields(f);
    f("minAcceptableFramerate", minAcceptableFramerate)("forceBestQualityOnStart", forceBestQualityOnStart);
    f("disableAfterManualQualityChange", disableAfterManualQualityChange)("verbose", verbose)("updateRate", updateRate);
    f("threshold", threshold);
}

} // namespace game
