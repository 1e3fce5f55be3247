/*
 * Fills the head of a notice in one call, skipping whatever its template leaves out.
 */
#include "game/ui/widgets/viewers/InfomationViewer.h"
#include "engine/interface/text/Label.h"
#include "engine/values/DateTime.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/words/CommonWords.h"

namespace game {

void InfomationViewer::SetView(InfomationType type, const DateTime& date, const std::string& title, bool isNew) {
    if (m_TypeBg) m_TypeBg->colour(MenuGUIConstDatas::GetInfomationColor(type));
    if (m_TypeTitle) m_TypeTitle->text(Assortement::ToWord(type));
    // The date pattern is itself a word and is read on each call, so a notice that is already
    // filled keeps its old form until SetView runs again.
    if (m_Date) m_Date->text(date.Text(CommonWord.InfomationViewer.infomationDate.text()));
    if (m_Title) m_Title->text(title);
    if (m_IsNewSkinner) m_IsNewSkinner->SetSkins(isNew ? 1 : 0);
}

void InfomationViewer::fields(Fields& f) {
    Component::fields(f);
    f("m_Date", m_Date)("m_Title", m_Title)("m_TypeBg", m_TypeBg)("m_TypeTitle", m_TypeTitle)("m_IsNewSkinner", m_IsNewSkinner);
}

} // namespace game
