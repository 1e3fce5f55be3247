#pragma once
#include "engine/interface/controls/Selectable.h"
#include "engine/interface/text/Label.h"

namespace engine {

enum class InputKind : uint8_t { Standard, Mail, Password };
constexpr std::array<std::string_view, 3> EnumWords(InputKind) { return {"standard", "mail", "password"}; }

/// A line of text that the player writes. What an input method is still putting together is seen in it, in a colour of its own.
class InputField : public Selectable {
public:
    Ref<Label> label, placeholder;                            // the placeholder is seen while the text is empty
    Ref<Graphic> cursor;
    InputKind kind = InputKind::Standard;
    int limit = 0;                                            // in characters; 0: none
    bool isProposal = false;                                  // what stands there goes with the first key that writes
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
    void MoveCursor(size_t place);
    void Show();
    /// Input methods open their list of words beside it.
    void TellPlace() const;

    std::string m_Text;
    std::string m_Composing;
    size_t m_Cursor = 0;                                      // characters before it
    bool m_Focused = false;
    bool m_IsProposed = false;                                // the player has not written yet
};

} // namespace engine
