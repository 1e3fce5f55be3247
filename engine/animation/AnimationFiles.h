#pragma once
#include "engine/animation/AnimationMachine.h"
#include "engine/data/XmlText.h"

namespace engine {

/// Clips by their name, for the states of a machine.
using ClipFinder = std::function<Ref<AnimationClip>(const std::string& name)>;

// Throw `TextError` with file and line for whatever makes no sense.
Ref<AnimationClip> ReadClip(const XmlText::Source& source);
Ref<AnimationMachine> ReadMachine(const XmlText::Source& source, const ClipFinder& findClip);

/// Makes packaged machines and clips loadable.
void AddAnimationLoaders();

} // namespace engine
