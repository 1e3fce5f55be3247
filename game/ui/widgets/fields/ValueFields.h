#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Button;
class Image;
class Label;
class Sprite;
}

namespace game {

// Pairs that screens hold and templates fill: `<m_TotalWins m_Title="@Wins/Title" m_FromValue="@Wins/Value"/>`. What a template
// leaves out is not shown.

/// The number as large as its label has it, the unit behind it smaller.
void WriteAmount(Label& label, const std::string& amount);
/// The same for a value of `MenuGUIUtility::GetFluctuationText`: by how much it changes is smaller.
void WriteChange(Label& label, const std::string& fluctuation);

/// A number with its name.
struct TitleAndValueField {
    Ref<Label> m_Title, m_FromValue;
    std::string format;                                       // of {0}; empty: the number alone

    void SetValues(const std::string& title, int value);
    void SetValues(int value);
    void fields(Fields& f);
};

/// The same before and after.
struct FromToValueField : TitleAndValueField {
    Ref<Label> m_ToValue;

    void SetValues(const std::string& title, int fromValue, int toValue);
    void fields(Fields& f);
};

struct TitleInButtonField {
    Ref<Button> m_Button;
    Ref<Label> m_Title;

    /// Earlier callbacks stay.
    void SetField(const std::string& title, std::function<void()> callback) const;
    void fields(Fields& f);
};

struct IconInButtonField {
    Ref<Button> m_Button;
    Ref<Image> m_Icon;

    /// Earlier callbacks stay.
    void SetField(const Ref<Sprite>& icon, std::function<void()> callback) const;
    void SetIcon(const Ref<Sprite>& icon) const;
    void fields(Fields& f);
};

} // namespace game
