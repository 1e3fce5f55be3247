#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/core/Operations.h"
#include <algorithm>

namespace engine {

/// A call that a template wires to a signal: `<onClick call="@Screen.ShowTab" with="2"/>`.
struct WiredCall {
    Ref<Object> target;                                       // a component
    std::string operation;
    Argument with;                                            // none: what the signal itself tells, if anything
};

class SignalBase {
public:
    std::vector<WiredCall> wired;

protected:
    ~SignalBase() = default;
    static void CallWired(std::vector<WiredCall> calls, const Argument& told);
};

/// Names one listener of a signal.
struct ListenerToken {
    uint32_t id = 0;
};

/// Every event of engine and game. Calls wired in the template come first, then listeners in the order they were added.
/// One that is added meanwhile hears the next time, one removed meanwhile or whose owner is destroyed is not called any more;
/// a failing one does not keep the others from hearing. The signal itself may be destroyed by a listener.
template <class... Args>
class Signal : public SignalBase {
public:
    using Listener = std::function<void(Args...)>;

    Signal() = default;
    Signal(const Signal& other) : SignalBase(other) {}        // listeners are not copied
    Signal& operator=(const Signal& other) {
        wired = other.wired;
        return *this;
    }

    /// The listener goes with its owner, an engine object.
    template <class Owner> ListenerToken Add(Owner* owner, Listener listener) {
        return AddEntry(true, Ref<Object>(owner), std::move(listener));
    }
    template <class Owner> ListenerToken Add(const Ref<Owner>& owner, Listener listener) {
        return AddEntry(true, Ref<Object>(owner.object()), std::move(listener));
    }
    /// Stays until it is removed.
    ListenerToken Add(Listener listener) { return AddEntry(false, {}, std::move(listener)); }

    void Remove(ListenerToken token) {
        if (!m_Entries) return;
        auto kept = std::make_shared<Entries>();
        for (auto& entry : *m_Entries) {
            if (entry->id == token.id) entry->removed = true;
            else kept->push_back(entry);
        }
        m_Entries = kept;
    }
    /// Spares the wired calls.
    void RemoveAll() {
        if (m_Entries)
            for (auto& entry : *m_Entries) entry->removed = true;
        m_Entries = nullptr;
    }
    bool empty() const { return wired.empty() && (!m_Entries || m_Entries->empty()); }

    void Raise(Args... args) {
        const auto entries = m_Entries;
        if (!wired.empty()) {
            if constexpr (sizeof...(Args) == 1 && (std::is_constructible_v<Argument, Args> && ...)) CallWired(wired, Argument(args...));
            else CallWired(wired, {});
        }
        if (!entries) return;
        for (const auto& entry : *entries) {
            if (entry->removed || (entry->owned && !entry->owner)) continue;
            Guard([&] { entry->call(args...); });
        }
    }

private:
    struct Entry {
        uint32_t id;
        bool owned;
        Ref<Object> owner;
        Listener call;
        bool removed = false;
    };
    using Entries = std::vector<std::shared_ptr<Entry>>;      // replaced, never changed, so that a running Raise keeps its list

    ListenerToken AddEntry(bool owned, Ref<Object> owner, Listener listener) {
        auto entries = std::make_shared<Entries>();
        if (m_Entries)
            std::copy_if(m_Entries->begin(), m_Entries->end(), std::back_inserter(*entries),
                         [](const auto& e) { return !e->owned || e->owner; });
        entries->push_back(std::make_shared<Entry>(++m_LastId, owned, std::move(owner), std::move(listener)));
        m_Entries = entries;
        return {m_LastId};
    }
    std::shared_ptr<Entries> m_Entries;
    uint32_t m_LastId = 0;
};

} // namespace engine
