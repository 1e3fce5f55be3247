/*
 * Edits one line of text from the letters and keys of each frame while it has the focus. The focus
 * follows the selection of the TouchService: OnSelected starts text input, OnDeselected keeps what
 * was being composed and raises onEndEdit, OnDisabled drops it silently. Insert and Erase work on
 * code points, move the cursor and hand the result to text(), which cuts it, shows it and raises
 * onChanged. Show then puts together the visible string and places the cursor in it.
 */
#include "engine/interface/controls/InputField.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/controls/TouchService.h"
#include "engine/values/Text.h"
#include <cmath>
#include <SDL.h>

namespace engine {

void InputField::fields(Fields& f) {
    Selectable::fields(f);
    f("text", m_Text)("label", label)("placeholder", placeholder)("cursor", cursor)("kind", kind)("limit", limit)("isProposal", isProposal);
    f("onChanged", onChanged)("onEndEdit", onEndEdit);
}

void InputField::text(std::string text) {
    std::erase(text, '\n');
    if (limit > 0) text = Left(text, size_t(limit));
    // An equal text ends here without Show, so callers that change only the focus or the composed
    // part call Show themselves.
    if (text == m_Text) return;
    m_Text = std::move(text);
    // The cursor must never stand behind the end, since Insert uses it as an index: going from
    // "abc" to "a" takes it from 3 to 1.
    m_Cursor = std::min(m_Cursor, Length(m_Text));
    Show();
    onChanged.Raise(m_Text);
}

// ------------------------------------------------------------------------------------------------------------- focus

static void ShowKeyboard(bool on) {
    if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
    if (on) SDL_StartTextInput();
    else SDL_StopTextInput();
}

void InputField::Focus() { Engine::Get<TouchService>().Select(this); }
void InputField::OnClick(const TouchEvent&) { Focus(); }

void InputField::OnSelected() {
    m_Focused = true;
    m_IsProposed = isProposal && !m_Text.empty();
    m_Cursor = Length(m_Text);
    ShowKeyboard(true);
    Show();
}

/// What an input method was still putting together was to be seen in the text: it stays there.
void InputField::OnDeselected() {
    if (!std::exchange(m_Focused, false)) return;
    m_IsProposed = false;
    Insert(std::exchange(m_Composing, {}));
    Input().Compose("");
    ShowKeyboard(false);
    Show();
    onEndEdit.Raise(m_Text);
}

/// Hidden while it was written in: the player has not ended it, so nobody is told.
void InputField::OnDisabled() {
    Selectable::OnDisabled();
    // The focus is given up before the selection is cleared below, so an OnDeselected that follows
    // from it returns at its first line and raises no onEndEdit.
    if (!std::exchange(m_Focused, false)) return;
    m_Composing.clear();
    ShowKeyboard(false);
    Show();
    if (auto* touches = Engine::Try<TouchService>()) touches->Select(nullptr);
}

// ------------------------------------------------------------------------------------------------------------ writing

void InputField::Insert(std::string_view letters) {
    auto all = ToCodePoints(m_Text), added = ToCodePoints(letters);
    std::erase_if(added, [](char32_t letter) { return letter < 32; });
    // Mail and password take only the visible ASCII characters 33 to 126, so a space is dropped
    // too.
    if (kind != InputKind::Standard) std::erase_if(added, [](char32_t letter) { return letter <= 32 || letter > 126; });
    // With a limit of 10 and 8 characters present, 2 of 5 new ones are kept. The inner min stops
    // the unsigned subtraction from wrapping when the text is already longer than the limit.
    if (limit > 0) added.resize(std::min(added.size(), size_t(limit) - std::min(size_t(limit), all.size())));
    all.insert(m_Cursor, added);
    m_Cursor += added.size();
    text(FromCodePoints(all));
}

void InputField::Erase(size_t from, size_t count) {
    auto all = ToCodePoints(m_Text);
    // Delete at the end of the text arrives here and changes nothing.
    if (from >= all.size()) return;
    all.erase(from, count);
    m_Cursor = from;
    text(FromCodePoints(all));
}

void InputField::MoveCursor(size_t place) {
    m_IsProposed = false;
    m_Cursor = std::min(place, Length(m_Text));
    Show();
}

bool InputField::OnArrow(Direction direction) {
    // False leaves the arrow to the caller, as for up and down, which have no meaning in a single
    // line.
    if (!m_Focused || direction >= Direction::Up) return false;
    // At place 0 the min gives 0, so the unsigned cursor does not wrap.
    MoveCursor(direction == Direction::Right ? m_Cursor + 1 : m_Cursor - std::min<size_t>(m_Cursor, 1));
    return true;
}

void InputField::OnUpdate() {
    if (!m_Focused) return;
    const bool isErasing = Input().keyDown(Key::Backspace) || Input().keyDown(Key::Delete);
    // The proposal goes as a whole before the new letters are inserted below. Backspace or Delete
    // then finds an empty text and erases nothing further.
    if (m_IsProposed && (isErasing || !Input().composing().empty() || !Input().typed().empty())) {
        m_IsProposed = false;
        Erase(0, Length(m_Text));
    }
    // Letters being composed for a password are never taken over, so they cannot be seen in the
    // label.
    if (kind != InputKind::Password && Input().composing() != m_Composing) {
        m_Composing = Input().composing();
        Show();
    }
    if (reacts() && !Input().typed().empty()) Insert(Input().typed());
    if (!Input().composing().empty()) return;                 // keys belong to the input method
    // Letters typed in the same frame are already inserted at this point, so leaving does not lose
    // them.
    if (!reacts() || Input().keyDown(Key::Enter) || Input().keyDown(Key::Tab)) return Engine::Get<TouchService>().Select(nullptr);
    if (Input().keyDown(Key::Backspace) && m_Cursor > 0) Erase(m_Cursor - 1, 1);
    if (Input().keyDown(Key::Delete)) Erase(m_Cursor, 1);
    if (Input().keyDown(Key::Home)) MoveCursor(0);
    if (Input().keyDown(Key::End)) MoveCursor(Length(m_Text));
    // Seen during the first half of each real second.
    if (cursor) cursor->FadeTo(std::fmod(RealNow(), 1.0) < 0.5 ? 1.f : 0.f, 0);
}

void InputField::Show() {
    std::string shown = m_Text;
    if (kind == InputKind::Password) {
        shown.clear();
        // One dot for each character, not each byte, so that m_Cursor fits the dots as well.
        for (size_t i = 0; i < Length(m_Text); ++i) shown += "●";
    }
    // Left counts characters, while size() and substr below count bytes; cutting at before.size()
    // therefore never splits a character.
    const std::string before = Left(shown, m_Cursor);
    const auto inColour = [](const std::string& part) { return "<color=#5972BF>" + part + "</color>"; };
    const std::string all = m_IsProposed          ? inColour(shown)
                            : m_Composing.empty() ? shown
                                                  : before + inColour(m_Composing) + shown.substr(before.size());
    if (label) label->text(all);
    if (placeholder) placeholder->enabled(m_Text.empty() && !m_Focused);
    if (!cursor) return;
    cursor->enabled(m_Focused);
    if (!m_Focused || !label) return;
    // Measured by a label of the same style, so that it stands between the letters.
    label->text(before + m_Composing);
    const float width = label->preferredWidth();
    label->text(all);                                         // a long line shrinks to its room, or ends in …
    // A measured width of 400 shown at a scale of 0.5 puts the cursor at 200, or at 150 if the
    // label is only that wide.
    AreaOf(cursor->object()).anchoredPosition({std::min(width * label->shownScale(), label->area().width()), 0});
    TellPlace();
}

void InputField::TellPlace() const {
    const auto canvas = AreaOf(object()).canvas();
    SDL_Window* const window = SDL_WasInit(SDL_INIT_VIDEO) ? SDL_GetKeyboardFocus() : nullptr;
    if (!canvas || !window) return;
    const auto corners = AreaOf(cursor->object()).WorldCorners();
    const Vector2 low = WorldToScreen(corners[0], canvas->camera()), high = WorldToScreen(corners[2], canvas->camera());
    int height = 0;
    SDL_GetWindowSize(window, nullptr, &height);
    // SDL counts from the top of the window, screen points from the bottom: in a window 600 high,
    // an upper edge at 500 becomes y = 100.
    const SDL_Rect place{int(low.x), height - int(high.y), int(high.x - low.x), int(high.y - low.y)};
    SDL_SetTextInputRect(&place);
}

} // namespace engine
