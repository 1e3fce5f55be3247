#pragma once
#include "game/foundation/path/BezierPath.h"

namespace game {

class NodeBehaviour;

/// A path along point objects of the scene: straight from one to the next, or on curves shaped by the two children of each
/// point, the first on the incoming side.
class FollowPath : public Component {
public:
    std::vector<Ref<SceneObject>> points;
    std::vector<Ref<NodeBehaviour>> nodesBehaviour;
    int segmentsForCurve = 10;
    bool berzierPath = false;

    // One excludes the other.
    bool loop() const { return _loop; }
    void loop(bool on);
    bool pathReturn() const { return _pathReturn; }
    void pathReturn(bool on);

    std::vector<Vector3> GetBerzierPoints(int segments);
    Ref<NodeBehaviour> GetNodeBehaviour(int node) const;
    const BezierPath& path() const { return m_Path; }

    void fields(Fields& f) override;

private:
    void InitializeBerzierPath();
    bool _loop = true, _pathReturn = false;
    BezierPath m_Path;
};

/// What a walker does when it reaches a point of a path.
class NodeBehaviour : public Component {
public:
    Ref<FollowPath> path;
    int node = 0;                                             // the point's number
    float waitTime = 0;                                       // seconds
    float speed = 0;                                          // from here on
    void OnStart() override;
    void fields(Fields& f) override;
};

} // namespace game
