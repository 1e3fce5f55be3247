/*
 * Gives siblings the order of the pattern that an animator's integer selects. It checks on
 * enabling and on each late update, but moves objects only when the selection differs from
 * m_Applied, which disabling resets.
 */
#include "game/ui/widgets/placing/AutoChangeSibilingIndex.h"
#include "engine/animation/Animator.h"

namespace game {

void AutoChangeSibilingIndex::Apply() {
    if (!m_Animator || m_Patterns.empty()) return;
    const int state = m_SibilingStatePatameter.empty() ? 0 : m_Animator->GetInteger(m_SibilingStatePatameter);
    // With 3 patterns, state 4 selects 1; state -1 leaves the remainder -1, which is raised to 0.
    const int pattern = std::max(0, state % int(m_Patterns.size()));
    if (pattern == m_Applied) return;
    m_Applied = pattern;
    const auto& order = m_Patterns[size_t(pattern)].m_Transforms;
    for (size_t i = 0; i < order.size(); ++i)
        if (order[i]) order[i]->siblingIndex(int(i));
}

void AutoChangeSibilingIndex::SibilingIndexPattern::fields(Fields& f) { f("m_Transforms", m_Transforms); }

void AutoChangeSibilingIndex::fields(Fields& f) {
    Component::fields(f);
    f("m_Animator", m_Animator)("m_SibilingStatePatameter", m_SibilingStatePatameter)("m_Patterns", m_Patterns);
}

} // namespace game
