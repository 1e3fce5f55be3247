#pragma once
#include "engine/interface/controls/Selectable.h"
#include "engine/interface/text/Label.h"

namespace engine {

enum class InputKind : uint8_t { Standard, Mail, Password };
constexpr std::array<std::string_view, 3> EnumWords(InputKind) { return {"standard", "mail", "password"}; }

/// A line of text that the player writes.
class InputField : public Selectable {
public:
    Ref<Label> label, placeholder;                            // the placeholder is seen while the text is empty
    Ref<Graphic> cursor;
    InputKind kind = InputKind::Standard;
    int limit = 0;                                            // in characters; 0: none
    Signal<std::string> onChanged;                            // on every change
    Signal<std::string> onEndEdit;                            // only by the player

    const std::string& text() const { return m_Text; }
    /// Cut to the limit.
    void text(std::string text);
    /// Opens the keyboard.
    void Focus();
    bool isFocused() const { return m_Focused; }

    void OnClick(const TouchEvent& event) override;
    bool OnArrow(Direction direction) override;
    void OnSelected() override;
    void OnDeselected() override;
    void OnCreated() override { Show(); }
    void OnDisabled() override;
    void OnUpdate() override;
    void fields(Fields& f) override;

private:
    void Insert(std::string_view letters);
    void Erase(size_t from, size_t count);
    void Show();

    std::string m_Text;
    size_t m_Cursor = 0;                                      // characters before it
    bool m_Focused = false;
};

} // namespace engine
