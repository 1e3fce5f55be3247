#pragma once
#include "engine/interface/controls/Selectable.h"
#include "engine/interface/text/Label.h"

namespace engine {

/// One of several texts, chosen from a list that opens over everything.
class DropDown : public Selectable {
public:
    Signal<int> onChanged;                                    // only on a change
    Ref<Label> caption;                                       // shows the present choice
    Ref<SceneObject> list;                                    // shown while open
    Ref<Selectable> row;                                      // inside the list; copied for each option, its label shows the text

    int value() const { return m_Value; }
    void value(int value);                                    // clamped
    const std::vector<std::string>& options() const { return m_Options; }
    void options(std::vector<std::string> options);
    bool isOpen() const { return list && list->activeSelf(); }
    void Open();
    void Close();

    void OnClick(const TouchEvent&) override;
    void OnDeselected() override { Close(); }                 // a press elsewhere
    void OnCreated() override;
    void OnDisabled() override;
    void fields(Fields& f) override;

private:
    void ShowValue();
    int m_Value = 0;
    std::vector<std::string> m_Options;
    std::vector<Ref<SceneObject>> m_Rows;
};

} // namespace engine
