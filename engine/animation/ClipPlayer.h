#pragma once
#include "engine/animation/TrackBinding.h"
#include "engine/core/Component.h"

namespace engine {

/// Plays clips by name, one at a time, without a machine. Game time.
class ClipPlayer : public Component {
public:
    std::vector<Ref<AnimationClip>> clips;
    bool playOnStart = false;                                 // the first clip

    /// Goes on if that clip is playing already. An unknown name does nothing.
    void Play(const std::string& clip);
    void PlayNow(const std::string& clip);                    // from its beginning
    bool playing() const { return m_Playing >= 0; }
    bool playing(const std::string& clip) const { return playing() && clips[size_t(m_Playing)]->name == clip; }
    void speed(const std::string& clip, float speed);

    void OnStart() override;
    void OnEnabled() override;
    void fields(Fields& f) override;

private:
    friend class AnimationService;
    int IndexOf(const std::string& clip) const;
    void Begin(int index);
    void Step(std::vector<Ref<Object>>& changed);
    void TellEvents();

    std::vector<float> m_Speeds;
    std::unique_ptr<TrackBinding> m_Binding;
    int m_Playing = -1;
    double m_Time = 0, m_Told = -1;                           // seconds since it began, maybe weeks ago; up to where events were due
    std::vector<const AnimationClip::Event*> m_Due;           // told once all have written
};

} // namespace engine
