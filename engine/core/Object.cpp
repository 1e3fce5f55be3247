/*
 * Gives each object a slot that its references share and count, which is how a reference notices
 * that its object is gone. Destruction takes two steps: Destroy marks the object and has it
 * dissolved, where Vanish clears the slot and queues the memory; FreeDestroyed later kills the
 * tasks and deletes. A slot returns to the free list once neither an object nor a reference holds
 * it.
 */
#include "engine/core/Object.h"
#include "engine/core/FrameTask.h"
#include <algorithm>
#include <deque>

namespace engine {

// Never freed: statics may hold references to the very end of the program.
static std::deque<Object::Slot>& Slots() {
    // A deque that grows at its end leaves its elements where they are; objects and references
    // keep plain pointers to them.
    static auto& slots = *new std::deque<Object::Slot>;
    return slots;
}
static std::vector<Object::Slot*>& FreeSlots() {
    static auto& slots = *new std::vector<Object::Slot*>;
    return slots;
}
static std::vector<Object*>& Destroyed() {
    static auto& objects = *new std::vector<Object*>;
    return objects;
}

Object::Object() {
    if (FreeSlots().empty()) {
        m_Slot = &Slots().emplace_back();
    } else {
        m_Slot = FreeSlots().back();
        FreeSlots().pop_back();
    }
    m_Slot->object = this;
}

void Object::EndTasks() {
    // The list is taken out first, because killing a task runs the destructors of its locals, and
    // these may reach this object again.
    for (auto& task : std::exchange(m_Tasks, {}))
        if (auto state = task.lock()) state->Kill();
}

Object::~Object() {
    EndTasks();                                               // no task outlives the memory it uses
    if (m_Slot->object) m_Slot->object = nullptr;
    else --m_Slot->references;                                // held since `Vanish`
    // If references remain, the last of them to go frees the slot.
    if (!m_Slot->references) Free(m_Slot);
}

void Object::Free(Slot* slot) { FreeSlots().push_back(slot); }

void Object::Vanish() {
    // A second call would queue the same memory twice.
    if (!m_Slot->object) return;
    m_BeingDestroyed = true;
    m_Slot->object = nullptr;
    ++m_Slot->references;                                     // nobody else may get it while this memory lasts
    for (auto& task : m_Tasks)
        if (auto state = task.lock()) state->subjectDead = true;
    Destroyed().push_back(this);
}

void BindTask(Object& subject, const std::shared_ptr<TaskState>& state) {
    state->subject = subject.slot()->object ? Ref<Object>(&subject) : Ref<Object>();
    state->hasSubject = true;
    state->subjectDead = !subject.slot()->object;
    std::erase_if(subject.m_Tasks, [](const auto& task) { return task.expired(); });
    subject.m_Tasks.push_back(state);
}

void Destroy(Object* object) {
    if (!object || object->m_BeingDestroyed) return;
    object->m_BeingDestroyed = true;
    object->Dissolve();
}

bool FreeDestroyed() {
    // Whatever the destructors destroy lands in a fresh list, so both loops walk a fixed one.
    const auto all = std::exchange(Destroyed(), {});
    for (Object* object : all) object->EndTasks();            // their locals undo what they did while the objects are whole
    for (Object* object : all) delete object;
    return !Destroyed().empty();
}

void ThrowNoneUsed(std::string_view signature) {              // "… [T = engine::Button]"
    // Skips the four characters of "T = ", so the example above yields engine::Button.
    const auto begin = signature.rfind("T = ") + 4;
    throw NoneUsed("none used as " + std::string(signature.substr(begin, signature.rfind(']') - begin)));
}

} // namespace engine
