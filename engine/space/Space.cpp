#include "engine/space/Space.h"
#include <cmath>

namespace engine {

static constexpr float LongestWay = 10;                       // of a step, in units; what is longer is a placement

Space& Rays() { return Engine::Get<Space>(); }

void AddSpaceServices(Engine& engine) {
    engine.Add<Space>();
    NamedClasses().Add<BoxShape>();
    NamedClasses().Add<MovingBody>();
}

void Space::OnRestart() {
    m_Boxes.clear();
    m_Movers.clear();
    m_Inside.clear();
}

void Space::Join(BoxShape& box) {
    m_Boxes.emplace_back(&box);
    if (const auto body = box.GetAbove<MovingBody>()) m_Movers.push_back({Ref<BoxShape>(&box), body, {}, false});
}

void Space::Leave(BoxShape& box) {
    const Ref<BoxShape> gone(&box);
    std::erase(m_Boxes, gone);
    std::erase_if(m_Movers, [&](const Mover& mover) { return mover.box == gone; });
    for (const auto& [mover, trigger] : std::vector(m_Inside))
        if (mover == gone || trigger == gone) Tell({1, false, mover, trigger});
}

bool Space::IsInside(const BoxShape& mover, const BoxShape& trigger) const {
    const auto same = [&](const auto& pair) { return pair.first.get() == &mover && pair.second.get() == &trigger; };
    return std::any_of(m_Inside.begin(), m_Inside.end(), same);
}

/// The part of the way from `from` to `to` during which the two boxes overlap, as fractions that may lie outside 0..1.
static std::pair<float, float> OverlapAlong(const BoxShape::Pose& mover, Vector3 from, Vector3 to, const BoxShape::Pose& trigger) {
    float begins = -INFINITY, ends = INFINITY;
    for (int i = 0; i < 3; ++i) {
        const Vector3 axis = trigger.axes[i];
        float reach = trigger.half[i];
        for (int j = 0; j < 3; ++j) reach += mover.half[j] * std::abs(glm::dot(axis, mover.axes[j]));
        const float place = glm::dot(from - trigger.centre, axis), way = glm::dot(to - from, axis);
        if (std::abs(way) < 1e-7f) {
            if (std::abs(place) >= reach) return {1, 0};
            continue;
        }
        const float first = (-reach - place) / way, second = (reach - place) / way;
        begins = std::max(begins, std::min(first, second));
        ends = std::min(ends, std::max(first, second));
    }
    return {begins, ends};
}

void Space::Test(Mover& mover, std::vector<Passage>& passages) {
    if (!mover.body) return;                                  // it was taken off its object
    const BoxShape::Pose pose = mover.box->pose();
    const Vector3 to = pose.centre;
    Vector3 from = mover.begun ? mover.last : to;
    if (glm::distance(from, to) > LongestWay) from = to;
    mover.last = to;
    mover.begun = true;
    for (const auto& trigger : m_Boxes) {
        if (!trigger->isTrigger || trigger == mover.box || trigger->object().IsBelow(mover.body->object())) continue;
        const auto [begins, ends] = OverlapAlong(pose, from, to, trigger->pose());
        const bool was = IsInside(*mover.box, *trigger);
        const bool met = begins < ends && begins <= 1 && ends > 0;
        const bool stays = met && ends > 1;
        if (!was && met) passages.push_back({std::max(begins, 0.f), true, mover.box, trigger});
        if ((was || met) && !stays) passages.push_back({met ? ends : 0.f, false, mover.box, trigger});
    }
}

void Space::OnFixedStep() {
    std::vector<Passage> passages;
    for (Mover& mover : m_Movers) Test(mover, passages);
    std::stable_sort(passages.begin(), passages.end(), [](const Passage& a, const Passage& b) { return a.when < b.when; });
    for (const Passage& passage : passages)
        if (passage.mover && passage.trigger) Tell(passage);
}

void Space::Tell(const Passage& passage) {
    const std::pair pair(passage.mover, passage.trigger);
    const bool inside = std::find(m_Inside.begin(), m_Inside.end(), pair) != m_Inside.end();
    if (inside == passage.entered) return;                    // a listener has ended it meanwhile
    if (passage.entered) m_Inside.push_back(pair);
    else std::erase(m_Inside, pair);

    const auto tell = [&](const Ref<SceneObject>& object, const Ref<BoxShape>& other) {
        if (!object) return;
        for (const auto& component : object->GetAll<Component>()) {
            if (!component || !other) continue;
            Guard([&] { passage.entered ? component->OnTriggerEntered(*other) : component->OnTriggerLeft(*other); },
                  component->classInfo().name);
        }
    };
    const Ref<SceneObject> mover(&passage.mover->object()), trigger(&passage.trigger->object());
    const Ref<MovingBody> body = passage.mover->object().GetAbove<MovingBody>(Inactive::Too);    // it may be going just now
    tell(mover, passage.trigger);
    if (body && &body->object() != mover.get()) tell(Ref<SceneObject>(&body->object()), passage.trigger);
    tell(trigger, passage.mover);
}

std::vector<RayHit> Space::All(Vector3 origin, Vector3 direction, float length, LayerMask layers) const {
    std::vector<RayHit> hits;
    const Vector3 way = Normalized(direction) * length;
    if (way == Vector3(0)) return hits;
    for (const auto& box : m_Boxes) {
        if (!box || !layers.Has(box->object().layer())) continue;
        const BoxShape::Pose pose = box->pose();
        const auto [begins, ends] = OverlapAlong({origin, Vector3(0), glm::mat3(1)}, origin, origin + way, pose);
        if (begins >= ends || begins < 0 || begins > 1) continue;
        RayHit hit{box, begins * length, origin + way * begins, Vector3(0), box->isTrigger};
        float nearest = INFINITY;
        for (int i = 0; i < 3; ++i) {
            const float place = glm::dot(hit.point - pose.centre, pose.axes[i]);
            const float gap = std::abs(std::abs(place) - pose.half[i]);
            if (gap >= nearest) continue;
            nearest = gap;
            hit.normal = pose.axes[i] * (place < 0 ? -1.f : 1.f);
        }
        hits.push_back(hit);
    }
    std::stable_sort(hits.begin(), hits.end(), [](const RayHit& a, const RayHit& b) { return a.distance < b.distance; });
    return hits;
}

} // namespace engine
