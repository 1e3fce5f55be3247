#include "game/net/InfomationItem.h"

namespace game {

InfomationItem::InfomationItem(std::string id, std::string title, DateTime date, InfomationType type, std::string message)
    : id(std::move(id)), title(std::move(title)), type(type), message(std::move(message)), m_date(date.Text()) {}

void InfomationItem::fields(Fields& f) { f("id", id)("title", title)("m_date", m_date)("type", type)("message", message)("isNew", isNew); }

} // namespace game
