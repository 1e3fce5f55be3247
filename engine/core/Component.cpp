/*
 * Connects a component to the world and the task runner: switching it, starting and stopping its
 * tasks, and taking it apart.
 */
#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/core/TaskRunner.h"
#include "engine/core/World.h"

namespace engine {

void Component::fields(Fields& f) { f("enabled", m_Enabled); }

void Component::enabled(bool on) {
    if (m_Enabled == on) return;
    m_Enabled = on;
    // Outside a scene only the flag changes.
    if (!m_Object || !m_Object->scene()) return;
    if (on) TheWorld().Enable(*this);
    else TheWorld().Disable(*this);
}

TaskHandle Component::Start(FrameTask task) { return Tasks().Start(*this, std::move(task)); }

void Component::StopTasks() {
    m_HasTasks = false;
    Tasks().StopAll(*this);
}

void Component::Dissolve() {
    if (m_Object && m_Object->scene()) {
        // The order matters: the component is disabled and its tasks end before OnDestroyed runs,
        // while it still has its object. Only then do world and object let go of it.
        TheWorld().Disable(*this);
        if (m_HasTasks) StopTasks();
        if (m_Created && (m_Class->hooks & HookDestroyed)) Guard([&] { OnDestroyed(); }, m_Class->name);
        TheWorld().ComponentVanished(*this);
    }
    if (m_Object) std::erase(m_Object->m_Components, this);
    Vanish();
}

bool CanBeFound(const Component& component) { return component.slot()->object && component.object().isActive(); }

} // namespace engine
