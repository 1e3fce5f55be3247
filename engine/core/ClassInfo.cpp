/*
 * Holds two registries: every class in the order it was met, and a list sorted by name of those
 * that data may name. ClassOf fills the first through Register, Classes::Add the second.
 */
#include "engine/core/ClassInfo.h"
#include <algorithm>

namespace engine {

static std::vector<const ClassInfo*>& AllClasses() {
    // Made at first use, so that classes registered during static initialisation find it ready.
    static std::vector<const ClassInfo*> all;
    return all;
}
const std::vector<const ClassInfo*>& KnownClasses() { return AllClasses(); }

void Register(ClassInfo& info) {
    info.index = AllClasses().size();
    AllClasses().push_back(&info);
}

static bool NameBefore(const ClassInfo* info, std::string_view name) { return info->name < name; }

void Classes::Add(const ClassInfo& info) {
    const auto place = std::lower_bound(m_Sorted.begin(), m_Sorted.end(), info.name, NameBefore);
    if (place != m_Sorted.end() && (*place)->name == info.name) {
        // Adding a class twice is harmless. Names carry no namespace, so two classes called Button
        // in different namespaces clash.
        if (*place == &info) return;
        throw std::logic_error("two classes are called " + std::string(info.name));
    }
    m_Sorted.insert(place, &info);
}

const ClassInfo* Classes::Find(std::string_view name) const {
    const auto place = std::lower_bound(m_Sorted.begin(), m_Sorted.end(), name, NameBefore);
    return place != m_Sorted.end() && (*place)->name == name ? *place : nullptr;
}

Classes& NamedClasses() {
    static Classes classes;
    return classes;
}

} // namespace engine
