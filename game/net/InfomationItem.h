#pragma once
#include "engine/values/DateTime.h"
#include "game/foundation/Game.h"
#include "game/gamedata/Assortement.h"

namespace game {

/// A notice of the game's makers, as it is kept on the device.
class InfomationItem {
public:
    InfomationItem() : InfomationItem({}, {}, {}, InfomationType::Update, {}) {}
    InfomationItem(std::string id, std::string title, DateTime date, InfomationType type, std::string message);

    std::string id, title;
    InfomationType type = InfomationType::Update;
    std::string message;                                      // pictures in it are written as <img="name">
    bool isNew = true;                                        // the player has not opened it yet

    /// The earliest date there is when the stored text is none.
    DateTime date() const { return DateTime::TryParse(m_date).value_or(DateTime()); }
    void date(DateTime date) { m_date = date.Text(); }
    void OnReaded() { isNew = false; }

    void fields(Fields& f);

private:
    std::string m_date;
};

} // namespace game
