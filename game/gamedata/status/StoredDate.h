#pragma once
#include "game/foundation/DateTimeUtility.h"

namespace game {

/// A date of the save data, stored as text to the second. New, it is now.
class StoredDate {
public:
    StoredDate() : StoredDate(DateTimeUtility::Now()) {}
    explicit StoredDate(DateTime date) { (*this)(date); }

    DateTime operator()() const { return DateTime::TryParse(m_Text).value_or(DateTime()); }
    void operator()(DateTime date) { m_Text = DateTimeUtility::ToSerializedString(date); }
    std::string& operator*() { return m_Text; }

    /// Follows each reading: a text that is no date becomes now.
    void Mend() {
        if (!DateTime::TryParse(m_Text)) (*this)(DateTimeUtility::Now());
    }

private:
    std::string m_Text;
};

} // namespace game
