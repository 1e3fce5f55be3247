#include "tools/content_check/ClipCheck.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/assets/Resources.h"
#include "engine/data/XmlText.h"

namespace content {

using namespace engine;

void ClipCheck::Check(const SceneObject& tree, const std::string& user) {
    for (const auto& animator : tree.GetAllBelow<Animator>(Inactive::Too)) {
        if (!animator->machine) continue;
        for (const auto& layer : animator->machine->layers)
            for (const auto& state : layer.states) Check(state.clip, animator->object(), user);
    }
    for (const auto& player : tree.GetAllBelow<ClipPlayer>(Inactive::Too))
        for (const auto& clip : player->clips) Check(clip, player->object(), user);
}

static bool HasOperation(const SceneObject& object, std::string_view name) {
    Operations operations;
    for (Component* component : object.components()) component->operations(operations);
    return std::find(operations.names.begin(), operations.names.end(), name) != operations.names.end();
}

void ClipCheck::Check(const Ref<AnimationClip>& clip, SceneObject& root, const std::string& user) {
    if (!clip) return;
    const std::string place = root.name + " in " + user;
    const TrackBinding binding(clip, root);
    for (const size_t track : binding.unbound()) {
        const auto& [object, field, curve] = clip->tracks[track];
        const bool isThere = object.empty() || root.Child(object);
        const std::string missing = isThere ? field + " at " + (object.empty() ? "" : object + " below ") : object + " below ";
        Complain(*clip, "curve", track, "there is no " + missing + place);
    }
    for (size_t i = 0; i < clip->events.size(); ++i)
        if (!HasOperation(root, clip->events[i].call))
            Complain(*clip, "event", i, "there is no operation " + clip->events[i].call + " at " + place);
}

/// `number` counts curves in the order of the file, events in the order of time.
void ClipCheck::Complain(const AnimationClip& clip, const char* element, size_t number, const std::string& what) {
    const std::string path = "clips/" + clip.name + ".xml";
    const XmlText xml({PackagedResources().Bytes(path), path});
    std::vector<pugi::xml_node> nodes;
    for (const auto node : xml.root().children(element)) nodes.push_back(node);
    std::stable_sort(nodes.begin(), nodes.end(),
                     [](auto a, auto b) { return a.attribute("at").as_float() < b.attribute("at").as_float(); });
    const int line = xml.LineOf(nodes.at(number));
    if (m_Told.emplace(path, line).second) m_OnMistake(path, line, what);
}

} // namespace content
