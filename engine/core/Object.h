#pragma once
#include "engine/core/Forward.h"
#include <concepts>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct TaskState;

/// Anything that can be destroyed while others still refer to it: scene objects, components, assets.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    std::string name;

    /// Lists what is stored, copied, shown and animated. A class calls its base first.
    virtual void fields(Fields&) {}

    /// True from the beginning of its destruction; references still read during the hooks that follow.
    bool isBeingDestroyed() const { return m_BeingDestroyed; }
    /// An asset without any may be swept.
    uint32_t references() const { return m_Slot->references; }

    /// Shared by an object and all references to it; outlives the object until the last reference is gone.
    struct Slot {
        Object* object = nullptr;
        uint32_t references = 0;
    };
    Slot* slot() const { return m_Slot; }
    static void Free(Slot* slot);

protected:
    /// Part of `Destroy`: tells whoever must know, then calls `Vanish` for all that goes.
    virtual void Dissolve() { Vanish(); }
    /// From here on every reference reads as none and its tasks take no further step. The memory goes at the end of the frame.
    void Vanish();
    bool m_BeingDestroyed = false;

private:
    friend void Destroy(Object* object);
    friend bool FreeDestroyed();
    friend void BindTask(Object& subject, const std::shared_ptr<TaskState>& state);
    void EndTasks();
    Slot* m_Slot;
    std::vector<std::weak_ptr<TaskState>> m_Tasks;            // that work on this object
};

/// Ends an object with all below it, a component or an asset. None, and what is already going, is fine.
void Destroy(Object* object);
template <class T> void Destroy(const Ref<T>& object) { Destroy(object.object()); }

/// Frees the memory of what was destroyed since the last call. True when destructors have destroyed more meanwhile.
bool FreeDestroyed();

/// A reference that reads as none was used.
struct NoneUsed : std::logic_error {
    using logic_error::logic_error;
};
[[noreturn]] void ThrowNoneUsed(std::string_view signature);

/// Reads as none once its object is destroyed. T may be only declared, and may be an interface that the object implements.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) {
        if (object) Hold(object, SlotOf(object));
    }
    Ref(const Ref& other) { Hold(other.m_Object, other.m_Slot); }
    Ref(Ref&& other) noexcept : m_Object(std::exchange(other.m_Object, nullptr)), m_Slot(std::exchange(other.m_Slot, nullptr)) {}
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.get())) {}
    ~Ref() {
        if (m_Slot && !--m_Slot->references && !m_Slot->object) Object::Free(m_Slot);
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(m_Object, other.m_Object);
        std::swap(m_Slot, other.m_Slot);
        return *this;
    }

    T* get() const { return object() ? m_Object : nullptr; }
    Object* object() const { return m_Slot ? m_Slot->object : nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!object()) ThrowNoneUsed(__PRETTY_FUNCTION__);
        return *m_Object;
    }
    explicit operator bool() const { return object() != nullptr; }
    template <class U> bool operator==(const Ref<U>& other) const { return object() == other.object(); }
    bool operator==(std::nullptr_t) const { return !object(); }

private:
    static Object::Slot* SlotOf(T* object) {
        if constexpr (std::derived_from<T, Object>) return object->slot();
        else return dynamic_cast<const Object&>(*object).slot();
    }
    void Hold(T* object, Object::Slot* slot) {
        m_Object = object;
        m_Slot = slot;
        if (slot) ++slot->references;
    }
    T* m_Object = nullptr;
    Object::Slot* m_Slot = nullptr;
};

} // namespace engine

template <class T> struct std::hash<engine::Ref<T>> {
    size_t operator()(const engine::Ref<T>& ref) const { return std::hash<const void*>()(ref.object()); }
};
