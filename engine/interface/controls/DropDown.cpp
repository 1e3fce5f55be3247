/*
 * Builds a row of buttons from a template each time it opens and destroys the copies when it
 * closes, so the rows belong to the options of that moment. A click on a row closes the list and
 * passes its index to value(), which clamps it, renews the caption and raises onChanged. Whether
 * it is open is read from the list object, not from a flag of its own.
 */
#include "engine/interface/controls/DropDown.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/TouchService.h"

namespace engine {

void DropDown::fields(Fields& f) {
    Selectable::fields(f);
    f("value", m_Value)("options", m_Options)("caption", caption)("list", list)("row", row)("onChanged", onChanged);
}

void DropDown::OnCreated() {
    if (list) list->SetActive(false);
    if (row) row->object().SetActive(false);
    ShowValue();
}

void DropDown::OnDisabled() {
    Selectable::OnDisabled();
    Close();
}

void DropDown::ShowValue() {
    if (caption) caption->text(size_t(m_Value) < m_Options.size() ? m_Options[size_t(m_Value)] : std::string());
}

void DropDown::value(int value) {
    // With three options, 7 becomes 2. Without options the upper bound is max(0, -1) = 0, so the
    // value is 0 and the caption gets an empty text.
    const int fitting = std::clamp(value, 0, std::max(0, int(m_Options.size()) - 1));
    const bool changes = fitting != m_Value;
    m_Value = fitting;
    ShowValue();
    if (changes) onChanged.Raise(m_Value);
}

void DropDown::options(std::vector<std::string> options) {
    Close();
    m_Options = std::move(options);
    // Clamps the old index to the new options: 4 becomes 1 when two are left, and that is raised
    // as a change.
    value(m_Value);
}

void DropDown::OnClick(const TouchEvent&) {
    if (isOpen()) Close();
    else Open();
}

void DropDown::Open() {
    if (!list || !row || isOpen()) return;
    for (size_t i = 0; i < m_Options.size(); ++i) {
        const auto copy = Instantiate(Ref<SceneObject>(&row->object()), row->object().parent());
        if (const auto label = copy->GetBelow<Label>(Inactive::Too)) label->text(m_Options[i]);
        if (const auto button = copy->Get<Button>())
            button->onClick.Add(this, [this, i] {
                Close();
                value(int(i));
            });
        copy->SetActive(true);
        m_Rows.push_back(copy);
    }
    list->SetActive(true);
    if (list->IsBelow(object())) Engine::Get<TouchService>().Select(this);
}

void DropDown::Close() {
    for (const auto& copy : std::exchange(m_Rows, {})) Destroy(copy);
    if (list) list->SetActive(false);
}

} // namespace engine
