#pragma once

namespace engine {

class Engine;

/// Puts the interface into an engine that has pictures already.
void AddInterfaceServices(Engine& engine);

} // namespace engine
