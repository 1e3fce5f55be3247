#pragma once
#include "game/foundation/path/FollowPath.h"

namespace game {

/// Walks its object along a path, leg by leg, and turns it towards the next point in the plane of the screen.
class TargetWalker : public Component {
public:
    float m_speed = 5;                                        // units a second
    Ref<FollowPath> m_pathController;
    bool m_running = false;
    bool m_keepRotation = false;
    bool m_runningOnlyWhenVisible = true;
    bool m_usePhysics = false;                                // in fixed steps instead of every frame
    bool m_constantGlobalSpeed = true;                        // else each leg takes as long as the first
    std::function<void(int node, Ref<SceneObject> point)> OnChangeNode;

    void Run() { m_running = true; }
    void Stop() { m_running = false; }
    /// The last path point reached.
    int CurrentNode() const { return m_ReportedNode; }
    /// Goes to that path point and stops there.
    void setNextNode(int node);

    void OnStart() override;
    void OnUpdate() override;
    void OnFixedStep() override;
    void fields(Fields& f) override;

private:
    void Step(float seconds);
    /// False when the walk is over.
    bool EndLeg();
    int NodeAt(int index) const;
    void Reach(int node);
    void Turn(Vector3 target);
    void BeginLeg();
    void MoveTo(Vector3 position);

    std::vector<Vector3> m_list;
    int m_currentNode = 0;                                    // index of the place the present leg leads to
    bool back = false;
    Vector3 m_lastStartPoint{0};
    Quaternion m_lastStartRotation = NoRotation;
    float m_currentDistance = 1;
    float m_time = 0;                                         // 0..1 of the leg
    int m_StopAt = -1;                                        // index of a requested stop
    bool m_LeavesLeg = false;                                 // the present leg ends before its end
    int m_Node = 0, m_ReportedNode = -1;
    double m_WaitUntil = 0;
};

} // namespace game
