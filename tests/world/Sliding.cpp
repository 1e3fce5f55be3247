#include "tests/world/Sliding.h"
#include "engine/interface/canvas/Canvas.h"
#include "game/sound/SoundManager.h"

using namespace game;

bool HumsWithoutItsScreen(Pilot& player, std::string_view knob, const std::function<void()>& leave) {
    const Area& area = AreaOf(*player.Find(knob));
    const auto corners = area.WorldCorners();
    Vector2 finger = WorldToScreen((corners[0] + corners[2]) * 0.5f, area.canvas()->camera());
    const auto slide = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            Input().Move(0, finger += Vector2(i % 60 < 30 ? -2 : 2, 0));
            player.Frames(1);
        }
    };
    Input().Press(0, finger);
    slide(10);
    if (!SoundManager::IsPlayingAnySE()) throw PilotLost("the slider is silent");
    leave();
    slide(90);
    player.Wait(3);
    const bool hums = SoundManager::IsPlayingAnySE();
    Input().Release(0, finger);
    return hums;
}
