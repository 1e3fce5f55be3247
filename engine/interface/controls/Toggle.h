#pragma once
#include "engine/interface/controls/Selectable.h"

namespace engine {

class ToggleGroup;

/// On or off. `onChanged` is raised exactly when the value changes, by touch or by code.
class Toggle : public Selectable {
public:
    Signal<bool> onChanged;
    Signal<> onKept;                                          // touched while its group keeps it on
    Ref<Graphic> mark, offMark;                               // seen while on, while off

    bool isOn() const { return m_IsOn; }
    void isOn(bool on);
    Ref<ToggleGroup> group() const { return m_Group; }
    void group(const Ref<ToggleGroup>& group);

    void OnClick(const TouchEvent& event) override;
    void OnCreated() override;
    void OnAnimationApplied() override;
    void fields(Fields& f) override;

private:
    friend class ToggleGroup;
    void Take(bool on);
    void ShowMark();
    /// Its group wants one to be on, and this is it.
    bool IsKeptOn() const;

    bool m_IsOn = false;
    Ref<ToggleGroup> m_Group;
};

/// Toggles of which at most one is on. Members are those whose `group` names it, in order of joining; one that begins hidden joins
/// when it is first shown or switched on.
class ToggleGroup : public Component {
public:
    bool allowSwitchOff = false;                              // else turning the last one off does nothing

    /// One that joins while on turns the others off.
    void Join(const Ref<Toggle>& toggle);
    std::vector<Ref<Toggle>> members() const;
    /// The first that is on, or none.
    Ref<Toggle> on() const;

    void fields(Fields& f) override;

private:
    friend class Toggle;
    void Enrol(const Ref<Toggle>& toggle);
    void Leave(const Toggle& toggle);
    void SwitchOthersOff(const Toggle& toggle);
    std::vector<Ref<Toggle>> m_Members;
};

} // namespace engine
