#pragma once
#include "game/ui/widgets/TweenerTo.h"
#include <optional>

namespace game {

class TweenPosition : public TweenerTo<Vector3> {
public:
    /// Anchored: seen from the anchors of its rectangle, if it has one.
    enum class PositionType { Local, World, Anchored };
    PositionType positionType = PositionType::Local;

    Vector3 value() const override;
    void value(const Vector3& position) override;
    void fields(Fields& f) override;

    static Ref<TweenPosition> Begin(const Ref<SceneObject>& target, float duration, Vector3 position);
    static Ref<TweenPosition> Begin(const Ref<SceneObject>& target, float duration, Vector3 position, PositionType positionType);

protected:
    void OnTween(float factor, bool isFinished) override;
};
constexpr std::array<std::string_view, 3> EnumWords(TweenPosition::PositionType) { return {"local", "world", "anchored"}; }

/// In degrees.
class TweenRotation : public TweenerTo<Vector3> {
public:
    bool quaternionLerp = false;                              // the short way; else each angle by itself, so that it can turn further

    Vector3 value() const override;
    void value(const Vector3& angles) override;
    void fields(Fields& f) override;

    static Ref<TweenRotation> Begin(const Ref<SceneObject>& target, float duration, const Quaternion& rotation);

protected:
    void OnTween(float factor, bool isFinished) override;
};

class TweenScale : public TweenerTo<Vector3> {
public:
    TweenScale() : TweenerTo(Vector3(1)) {}
    Vector3 value() const override;
    void value(const Vector3& scale) override;

    static Ref<TweenScale> Begin(const Ref<SceneObject>& target, float duration, Vector3 scale) {
        return BeginTo<TweenScale>(target, duration, scale);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

/// Takes its object to the pose of another one, which may move meanwhile.
class TweenTransform : public Tweener {
public:
    Ref<SceneObject> from;                                    // none: its own pose when it began
    Ref<SceneObject> to;
    bool parentWhenFinished = false;                          // it hangs below `to` in the end

    void SetCurrentValueToStart() override { OnTween(0, false); }
    void SetCurrentValueToEnd() override { OnTween(1, false); }
    void ApplyTweenFromValue() override { OnTween(0, false); }
    void fields(Fields& f) override;

    static Ref<TweenTransform> Begin(const Ref<SceneObject>& target, float duration, const Ref<SceneObject>& to) {
        return Begin(target, duration, nullptr, to);
    }
    static Ref<TweenTransform> Begin(const Ref<SceneObject>& target, float duration, const Ref<SceneObject>& from,
                                     const Ref<SceneObject>& to);

protected:
    void OnTween(float factor, bool isFinished) override;

private:
    struct Pose {
        Vector3 position;
        Quaternion rotation;
        Vector3 scale;
    };
    static Pose PoseOf(const SceneObject& object);
    std::optional<Pose> m_OwnPose;
};

} // namespace game
