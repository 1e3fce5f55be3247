#pragma once

namespace engine {

class Object;
class SceneObject;
class Component;
class Scene;
class Fields;
class Operations;
class FrameTask;
class TaskHandle;
struct ClassInfo;
template <class T> class Ref;

// Named by the hooks of components; `space/` and `picture/` define them.
class BoxShape;
class Camera;

} // namespace engine
