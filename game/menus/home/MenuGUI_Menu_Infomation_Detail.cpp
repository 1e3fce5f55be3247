#include "game/menus/home/MenuGUI_Menu_Infomation_Detail.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/ScrollView.h"
#include "engine/interface/text/Label.h"
#include "engine/values/Text.h"
#include "game/gamedata/AssetListManager.h"
#include "game/ui/widgets/images/AspectRatioImage.h"
#include "game/ui/widgets/viewers/InfomationViewer.h"

namespace game {

FrameTask MenuGUI_Menu_Infomation_Detail::Initialize(bool, bool) {
    m_InfomationHeader->SetView(item.type, item.date(), item.title, item.isNew);
    co_await TextAnalysis();
    m_ScrollRect->content->anchoredPosition(Vector2(0));
}

std::vector<MenuGUI_Menu_Infomation_Detail::TextInfo> MenuGUI_Menu_Infomation_Detail::Cut(const std::string& message) {
    static constexpr std::string_view opening = "<img=\"", closing = "\">";
    const std::string text = Replace(message, "\\n", "\n");
    std::vector<TextInfo> pieces;
    const auto add = [&](size_t from, size_t to, bool isImage) {
        if (from < to) pieces.push_back({text.substr(from, to - from), isImage});
    };
    size_t place = 0;
    while (true) {
        const size_t tag = text.find(opening, place);
        const size_t end = tag == std::string::npos ? tag : text.find(closing, tag + opening.size());
        if (end == std::string::npos) break;
        add(place, tag, false);
        add(tag + opening.size(), end, true);
        place = end + closing.size();
    }
    add(place, text.size(), false);
    return pieces;
}

FrameTask MenuGUI_Menu_Infomation_Detail::TextAnalysis() {
    for (const auto& block : m_Blocks) Destroy(block);
    m_Blocks.clear();
    for (const TextInfo& piece : Cut(item.message)) {
        if (!piece.isImage) {
            AddText(piece.value);
            continue;
        }
        const auto requiest = AssetListManager::infomationImage->GetDataAsync(piece.value);
        co_await Finished(requiest);
        if (requiest && requiest->asset()) AddImage(requiest->asset());
    }
}

void MenuGUI_Menu_Infomation_Detail::AddText(const std::string& text) {
    const auto label = Instantiate(m_TextTemplate, m_TextTemplate->object().parent());
    // The column itself already separates what only a line break stands between.
    const bool isBlank = text.find_first_not_of(" \n") == std::string::npos;
    label->text(isBlank ? text.substr(1) : text);
    label->object().SetActive(true);
    m_Blocks.emplace_back(&label->object());
}

void MenuGUI_Menu_Infomation_Detail::AddImage(const Ref<Sprite>& picture) {
    const auto block = Instantiate(m_ImageTemplate, m_ImageTemplate->object().parent());
    block->image()->sprite(picture);
    block->object().SetActive(true);
    block->UpdateDirty();
    m_Blocks.emplace_back(&block->object());
}

void MenuGUI_Menu_Infomation_Detail::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_InfomationHeader", m_InfomationHeader)("m_ScrollRect", m_ScrollRect)("m_TextTemplate", m_TextTemplate);
    f("m_ImageTemplate", m_ImageTemplate);
}

} // namespace game
