#pragma once
#include "engine/core/Component.h"
#include <typeinfo>

namespace engine {

/// The hooks that a class overrides. Those it leaves alone cost nothing.
enum Hook : uint32_t {
    HookCreated = 1 << 0,
    HookEnabled = 1 << 1,
    HookDisabled = 1 << 2,
    HookStart = 1 << 3,
    HookFixedStep = 1 << 4,
    HookUpdate = 1 << 5,
    HookLateUpdate = 1 << 6,
    HookAnimationApplied = 1 << 7,
    HookDestroyed = 1 << 8,
    HookParentChanged = 1 << 9,
    HookChildrenChanged = 1 << 10,
    HookAreaChanged = 1 << 11,
    HookCanvasChanged = 1 << 12,
    HookWillDraw = 1 << 13,
    HookTriggerEntered = 1 << 14,
    HookTriggerLeft = 1 << 15,
    HookPause = 1 << 16,
    HookQuit = 1 << 17,
};

/// What the engine knows of a class that sits on objects, or of a record that data may name.
struct ClassInfo {
    std::string_view name;                                    // without namespace
    const std::type_info* type;
    Object* (*make)();
    bool isComponent;
    uint32_t hooks;
    int order;                                                // components of lower order are called first
    size_t index;                                             // counts up from 0
    mutable std::vector<Component*> live;                     // those in scenes, in order of creation
};

/// All classes met so far.
const std::vector<const ClassInfo*>& KnownClasses();

/// Classes that templates and data may name. Each folder of the game adds its own.
class Classes {
public:
    template <class... T> void Add();
    /// None for an unknown name.
    const ClassInfo* Find(std::string_view name) const;

private:
    void Add(const ClassInfo& info);
    std::vector<const ClassInfo*> m_Sorted;
};
Classes& NamedClasses();

void Register(ClassInfo& info);

template <class T> constexpr std::string_view ClassName() {
    std::string_view name = __PRETTY_FUNCTION__;              // "… [T = game::Button]"
    name.remove_prefix(name.find("T = ") + 4);
    name.remove_suffix(1);
    const auto colons = name.substr(0, name.find('<')).rfind(':');
    return colons == name.npos ? name : name.substr(colons + 1);
}

template <class T> constexpr uint32_t HooksOf() {
    uint32_t hooks = 0;
    if constexpr (std::derived_from<T, Component>) {
        const auto add = [&]<class F, class B>(F, B, Hook hook) {
            if (!std::is_same_v<F, B>) hooks |= hook;
        };
        add(&T::OnCreated, &Component::OnCreated, HookCreated);
        add(&T::OnEnabled, &Component::OnEnabled, HookEnabled);
        add(&T::OnDisabled, &Component::OnDisabled, HookDisabled);
        add(&T::OnStart, &Component::OnStart, HookStart);
        add(&T::OnFixedStep, &Component::OnFixedStep, HookFixedStep);
        add(&T::OnUpdate, &Component::OnUpdate, HookUpdate);
        add(&T::OnLateUpdate, &Component::OnLateUpdate, HookLateUpdate);
        add(&T::OnAnimationApplied, &Component::OnAnimationApplied, HookAnimationApplied);
        add(&T::OnDestroyed, &Component::OnDestroyed, HookDestroyed);
        add(&T::OnParentChanged, &Component::OnParentChanged, HookParentChanged);
        add(&T::OnChildrenChanged, &Component::OnChildrenChanged, HookChildrenChanged);
        add(&T::OnAreaChanged, &Component::OnAreaChanged, HookAreaChanged);
        add(&T::OnCanvasChanged, &Component::OnCanvasChanged, HookCanvasChanged);
        add(&T::OnWillDraw, &Component::OnWillDraw, HookWillDraw);
        add(&T::OnTriggerEntered, &Component::OnTriggerEntered, HookTriggerEntered);
        add(&T::OnTriggerLeft, &Component::OnTriggerLeft, HookTriggerLeft);
        add(&T::OnPause, &Component::OnPause, HookPause);
        add(&T::OnQuit, &Component::OnQuit, HookQuit);
    }
    return hooks;
}

template <class T> const ClassInfo& ClassOf() {
    static const ClassInfo& info = []() -> const ClassInfo& {
        static ClassInfo made{};
        made.name = ClassName<T>();
        made.type = &typeid(T);
        made.isComponent = std::derived_from<T, Component>;
        if constexpr (!std::is_abstract_v<T> && std::default_initializable<T>) made.make = []() -> Object* { return new T; };
        made.hooks = HooksOf<T>();
        if constexpr (requires { T::order; }) made.order = T::order;
        Register(made);
        return made;
    }();
    return info;
}

template <class... T> void Classes::Add() { (Add(ClassOf<T>()), ...); }

} // namespace engine
