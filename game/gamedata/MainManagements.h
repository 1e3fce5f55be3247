#pragma once
#include "game/foundation/Game.h"

namespace engine {
class EventSystem;
}

namespace game {

/// Sits on the one object that lives for the whole run, beside the save data, the current data, the car assembler and the
/// event system, and leads everyone to them. Each getter answers none while there is no such object.
class MainManagements : public Component {
public:
    static constexpr int order = -1000;                       // before all who ask for the shared data when they are created

    static Ref<MainManagements> GetMainManagements();
    /// False in a scene that runs on its own.
    static bool isFindMainManagements();

    static Ref<CurrentDatas> GetCurrentDatas();
    static Ref<StatusDataBase> GetStatusDataBase();
    static Ref<SetParts> GetSetParts();
    static Ref<EventSystem> GetEventSystem();

    /// Touches on the interface. Only the counter of touch blocks writes it.
    static bool isEnabledUIRaycast();
    static void isEnabledUIRaycast(bool enabled);

    void OnCreated() override;

private:
    /// Found once, and again when it has gone.
    template <class T> static Ref<T> Shared() {
        static PerRun<Ref<T>> shared;
        if (!*shared)
            if (const auto main = GetMainManagements()) *shared = main->Get<T>();
        return *shared;
    }
};

} // namespace game
