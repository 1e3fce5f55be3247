#pragma once
#include "game/foundation/Game.h"
#include "game/ui/widgets/motion/Tweener.h"
#include <optional>

namespace engine {
class Label;
}

/// The colour of whatever an object shows: a sprite or mesh in the scene, a graphic, or a light.
namespace game::ShownColour {

std::optional<Colour> Of(const SceneObject& object);          // none when it shows nothing
void Set(const SceneObject& object, Colour colour);           // black switches a light off

} // namespace game::ShownColour

namespace game {

/// Fades what is on its object: a canvas group if there is one, else whatever it shows.
class TweenAlpha : public TweenerTo<float> {
public:
    TweenAlpha() : TweenerTo(1) {}
    float value() const override;                             // 1 when there is nothing to fade
    void value(const float& alpha) override;

    static Ref<TweenAlpha> Begin(const Ref<SceneObject>& target, float duration, float alpha) {
        return BeginTo<TweenAlpha>(target, duration, alpha);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

/// Colours whatever its object shows.
class TweenColor : public TweenerTo<Colour> {
public:
    TweenColor() : TweenerTo(Colour(1, 1, 1, 1)) {}
    Colour value() const override;                            // black when it shows nothing
    void value(const Colour& colour) override;

    static Ref<TweenColor> Begin(const Ref<SceneObject>& target, float duration, Colour colour) {
        return BeginTo<TweenColor>(target, duration, colour);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

/// The field of view of the camera on its object, in degrees.
class TweenFOV : public TweenerTo<float> {
public:
    TweenFOV() : TweenerTo(45) {}
    float value() const override;
    void value(const float& degrees) override;

    static Ref<TweenFOV> Begin(const Ref<SceneObject>& target, float duration, float to) { return BeginTo<TweenFOV>(target, duration, to); }
};

/// The orthographic size of the camera on its object.
class TweenOrthoSize : public TweenerTo<float> {
public:
    TweenOrthoSize() : TweenerTo(1) {}
    float value() const override;
    void value(const float& size) override;

    static Ref<TweenOrthoSize> Begin(const Ref<SceneObject>& target, float duration, float to) {
        return BeginTo<TweenOrthoSize>(target, duration, to);
    }
};

/// The volume of the sound source on its object, which sleeps while it can't be heard.
class TweenVolume : public TweenerTo<float> {
public:
    TweenVolume() : TweenerTo(1) {}
    float value() const override;                             // 0 without a source
    void value(const float& volume) override;

    static Ref<TweenVolume> Begin(const Ref<SceneObject>& target, float duration, float targetVolume) {
        return BeginTo<TweenVolume>(target, duration, targetVolume);
    }

protected:
    void OnTween(float factor, bool isFinished) override;
};

/// Counts a number up or down in a label.
class TweenValueIncrement : public Tweener {
public:
    enum class RoundingMode { Round, Floor, Ceil };

    double from = 0, to = 0;                                  // money has more digits than a float
    bool isInteger = false;
    RoundingMode roundingMode = RoundingMode::Round;          // halves to the even neighbour
    std::string format;                                       // of {0}; empty: plain digits

    double value() const { return currentValue; }
    int64_t intValue() const { return GetValuePerfect(currentValue); }

    void SetStartToCurrentValue() override { from = currentValue; }
    void SetEndToCurrentValue() override { to = currentValue; }
    void fields(Fields& f) override;

protected:
    void OnTween(float factor, bool isFinished) override;

private:
    int64_t GetValuePerfect(double value) const;

    Ref<Label> m_Text;                                        // none: the one on its object
    double currentValue = 0;
};
constexpr std::array<std::string_view, 3> EnumWords(TweenValueIncrement::RoundingMode) { return {"round", "floor", "ceil"}; }

/// Lets a time run up or down in a label.
class TweenTimeIncrement : public Tweener {
public:
    enum class TimeMode { Days, Hours, Minutes, Seconds, Milliseconds };

    TimeMode timeMode = TimeMode::Seconds;                    // the unit of `from` and `to`
    double from = 0, to = 0;
    std::string format = "mm:ss:ff";                          // a pattern for times of day

    void fields(Fields& f) override;

protected:
    void OnTween(float factor, bool isFinished) override;

private:
    Ref<Label> m_Text;                                        // none: the one on its object
};
constexpr std::array<std::string_view, 5> EnumWords(TweenTimeIncrement::TimeMode) {
    return {"days", "hours", "minutes", "seconds", "milliseconds"};
}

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
};

/// Takes its object to the pose of another one, which may move meanwhile.
class TweenTransform : public Tweener {
public:
    Ref<SceneObject> from;                                    // none: its own pose when it began
    Ref<SceneObject> to;
    bool parentWhenFinished = false;                          // it hangs below `to` in the end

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
