/*
 * Builds clips and machines from XML. ReadClip collects tracks and sorted events; ReadMachine
 * takes the parameters first and then the layers, because conditions, speeds and times are stored
 * as indexes into the parameter list. Mistakes are thrown as XmlMistake inside xml.At, which is
 * given the node being read. The loaders offer both readers to the packaged resources, and a
 * machine gets its clips from there too.
 */
#include "engine/animation/AnimationFiles.h"
#include "engine/assets/Resources.h"
#include "engine/values/Text.h"

namespace engine {

namespace {

// An attribute that is there but empty passes; only a missing one throws.
std::string Attribute(pugi::xml_node node, const char* name) {
    const auto attribute = node.attribute(name);
    if (!attribute) throw XmlMistake{"<" + std::string(node.name()) + "> needs a " + name};
    return attribute.value();
}

float Number(const std::string& text) {
    float value = 0;
    if (!ParseNumber(text, value)) throw XmlMistake{text + " is no number"};
    return value;
}
// The fallback covers a missing attribute only; one that is there but is no number still throws.
float NumberOr(pugi::xml_node node, const char* name, float otherwise) {
    return node.attribute(name) ? Number(node.attribute(name).value()) : otherwise;
}

AnimationClip::Track ReadTrack(pugi::xml_node node) {
    const auto curve = Curve::Parse(Trim(node.text().get()));
    // A curve without keys is refused like an unreadable one, so no track is read without a key.
    if (!curve || curve->keys.empty()) throw XmlMistake{"a curve is written as `time value, time value`"};
    return {node.attribute("object").value(), Attribute(node, "field"), *curve};
}

AnimationClip::Event ReadEvent(pugi::xml_node node) {
    AnimationClip::Event event{Number(Attribute(node, "at")), Attribute(node, "call"), {}};
    if (const auto with = node.attribute("with")) event.with = std::string(with.value());
    return event;
}

/// `Show`, `!Show`, `Count>2`
AnimationMachine::Condition ReadCondition(const AnimationMachine& machine, std::string_view text) {
    using Condition = AnimationMachine::Condition;
    Condition condition;
    std::string_view name = text;
    // `Count>2` is split at the sign into the name Count, the test Greater and the value 2.
    // Without a sign or a leading `!` the test stays On.
    if (const auto sign = text.find_first_of("><="); sign != text.npos) {
        name = text.substr(0, sign);
        condition.test = text[sign] == '>' ? Condition::Greater : text[sign] == '<' ? Condition::Less : Condition::Equal;
        condition.value = Number(std::string(text.substr(sign + 1)));
    } else if (text.starts_with('!')) {
        name = text.substr(1);
        condition.test = Condition::Off;
    }
    const int parameter = machine.ParameterIndex(name);
    if (parameter < 0) throw XmlMistake{"there is no parameter " + std::string(name)};
    condition.parameter = size_t(parameter);
    return condition;
}

// The target is looked up among the states the layer has by now, so all of them must be read
// before this is called. It is kept as an index: the third state gives 2.
AnimationMachine::Transition ReadTransition(const AnimationMachine& machine, const AnimationMachine::Layer& layer, pugi::xml_node node) {
    AnimationMachine::Transition transition;
    const std::string to = Attribute(node, "to");
    const auto state = std::find_if(layer.states.begin(), layer.states.end(), [&](const auto& other) { return other.name == to; });
    if (state == layer.states.end()) throw XmlMistake{"there is no state " + to};
    transition.to = size_t(state - layer.states.begin());
    transition.finished = node.attribute("finished").as_bool();
    for (const auto condition : Words(node.attribute("when").value())) transition.when.push_back(ReadCondition(machine, condition));
    // A transition with neither would apply in every step, as an empty list of conditions counts
    // as fulfilled.
    if (!transition.finished && transition.when.empty()) throw XmlMistake{"<go> needs `when` or `finished`"};
    return transition;
}

AnimationMachine::State ReadState(const AnimationMachine& machine, pugi::xml_node node, const ClipFinder& findClip) {
    AnimationMachine::State state;
    state.name = Attribute(node, "name");
    if (const std::string clip = node.attribute("clip").value(); !clip.empty()) {
        state.clip = findClip(clip);
        if (!state.clip) throw XmlMistake{"there is no clip " + clip};
    }
    const auto parameter = [&](const char* name) {
        const int index = machine.ParameterIndex(name);
        if (index < 0) throw XmlMistake{"there is no parameter " + std::string(name)};
        return index;
    };
    // `speed` is either a number or the name of a parameter: `1.5` sets the speed itself, `Speed`
    // sets speedParameter and leaves 1 as the factor it is multiplied with.
    if (const auto speed = node.attribute("speed"); speed && !ParseNumber(speed.value(), state.speed)) {
        state.speed = 1;
        state.speedParameter = parameter(speed.value());
    }
    // Taken as the name of a parameter even if it looks like a number.
    if (const auto time = node.attribute("time")) state.timeParameter = parameter(time.value());
    return state;
}

void ReadLayer(AnimationMachine& machine, pugi::xml_node node, const XmlText& xml, const ClipFinder& findClip) {
    // The reference holds only until another layer is added, as that may move the vector's
    // elements.
    AnimationMachine::Layer& layer = machine.layers.emplace_back();
    // All states come first, so that a `go` can name a state further down.
    for (const auto state : node.children("state")) xml.At(state, [&] { layer.states.push_back(ReadState(machine, state, findClip)); });
    // Counts along with the `state` nodes. The states were added in the same order, so it finds
    // the one that a `go` belongs to.
    size_t index = 0;
    for (const auto state : node.children("state")) {
        for (const auto go : state.children("go"))
            xml.At(go, [&] { layer.states.at(index).transitions.push_back(ReadTransition(machine, layer, go)); });
        ++index;
    }
    for (const auto any : node.children("any"))
        for (const auto go : any.children("go")) xml.At(go, [&] { layer.any.push_back(ReadTransition(machine, layer, go)); });
}

} // namespace

Ref<AnimationClip> ReadClip(const XmlText::Source& source) {
    const XmlText xml(source);
    const auto clip = NewAsset<AnimationClip>();
    xml.At(xml.root(), [&] {
        clip->name = xml.root().attribute("name").value();
        clip->length = Number(Attribute(xml.root(), "length"));
        clip->loop = xml.root().attribute("loop").as_bool();
    });
    for (const auto node : xml.root().children("curve")) xml.At(node, [&] { clip->tracks.push_back(ReadTrack(node)); });
    for (const auto node : xml.root().children("event")) xml.At(node, [&] { clip->events.push_back(ReadEvent(node)); });
    // EventsBetween gives the events of a pass in this order; those at the same second keep the
    // order of the file.
    std::stable_sort(clip->events.begin(), clip->events.end(), [](const auto& a, const auto& b) { return a.at < b.at; });
    return clip;
}

Ref<AnimationMachine> ReadMachine(const XmlText::Source& source, const ClipFinder& findClip) {
    static constexpr std::pair<std::string_view, ParameterKind> kinds[] = {
        {"bool", ParameterKind::Bool}, {"trigger", ParameterKind::Trigger}, {"int", ParameterKind::Int}, {"float", ParameterKind::Float}};
    const XmlText xml(source);
    const auto machine = NewAsset<AnimationMachine>();
    machine->name = xml.root().attribute("name").value();
    // Parameters are gathered before any layer is read, wherever they stand in the file, and their
    // order sets their index. Elements with other names are passed over here.
    for (const auto node : xml.root().children())
        for (const auto& [name, kind] : kinds)
            if (name == node.name())
                xml.At(node, [&] { machine->parameters.push_back({Attribute(node, "name"), kind, NumberOr(node, "value", 0)}); });
    for (const auto node : xml.root().children("layer")) ReadLayer(*machine, node, xml, findClip);
    return machine;
}

void AddAnimationLoaders() {
    PackagedResources().AddLoader({"clips", ".xml", &ClassOf<AnimationClip>(), [](const std::string& name, const std::string& bytes) {
        const auto clip = ReadClip({bytes, "clips/" + name + ".xml"});
        // The name the clip was asked for by replaces the one written in the file.
        clip->name = name;
        return clip;
    }});
    PackagedResources().AddLoader({"machines", ".xml", &ClassOf<AnimationMachine>(), [](const std::string& name, const std::string& bytes) {
        const auto machine = ReadMachine({bytes, "machines/" + name + ".xml"},
                                         [](const std::string& clip) { return PackagedResources().Get<AnimationClip>(clip); });
        machine->name = name;
        return machine;
    }});
}

} // namespace engine
