#include "game/ui/dialogs/MenuGUIExchangeDialogBase.h"
#include "engine/interface/Label.h"
#include "game/foundation/sound/PresetAudio.h"
#include "game/ui/lists/GUIDataRelayUtility.h"
#include "game/ui/widgets/GenericIconViewer.h"
#include "game/ui/words/GUIWord.h"

namespace game {

void MenuGUIExchangeDialogBase::OnShowStarted() {
    m_Message->text(message());
    m_Icon->SetThumbnailAsync(GUIDataRelayUtility::ToAssetRequiest(icon));
    m_Icon->SetFrame(frameType);
    m_ItemName->text(itemName);
    m_ItemName->object().SetActive(!itemName.empty());
}

void MenuGUIExchangeDialogBase::AskWith(const TitleInButtonField& exchangeButton, const TitleInButtonField& cancelButton) {
    AnswerWith(exchangeButton, GUIWord.ExchangeCommon.onExchange, exchange, &PresetAudio::PlayPositiveSE);
    AnswerWith(cancelButton, GUIWord.Buttons.buttonCancel, cancel, &PresetAudio::PlayNegativeSE);
}

void MenuGUIExchangeDialogBase::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_Message", m_Message)("m_Icon", m_Icon)("m_ItemName", m_ItemName);
}

} // namespace game
