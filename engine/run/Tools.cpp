/*
 * Draws boxes, texts and buttons from a pool of canvas objects that lives on from frame to frame.
 * Each call takes the next item of the pool through Next and sets it up anew. The clock phase puts
 * the count back to zero and the late phase hides what was not asked for since, so calls belong
 * between the two.
 */
#include "engine/run/Tools.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/Pictures.h"

namespace engine {

ToolsOverlay& Tools() { return Engine::Get<ToolsOverlay>(); }

void ToolsOverlay::OnRestart() {
    m_Items.clear();
    m_Used = 0;
}

ToolsOverlay::Item& ToolsOverlay::Next(Rect place) {
    if (!m_Canvas) {
        m_Canvas = NewObject("Tools");
        KeepAcrossScenes(m_Canvas);
        const auto canvas = m_Canvas->Add<Canvas>();
        canvas->referenceSize({1, 1});                        // a unit is a pixel
        canvas->sortingOrder(10000);
        // The old boxes hung below the canvas that is gone, so the list starts over with it.
        m_Items.clear();
    }
    if (m_Used == m_Items.size()) {
        const auto box = NewObject("box", m_Canvas)->Add<Image>();
        const auto label = NewObject("label", Ref<SceneObject>(&box->object()))->Add<Label>();
        AreaOf(label->object()).Fill();
        m_Items.push_back({box, label});
    }
    Item& item = m_Items[m_Used++];
    item.box->object().SetActive(true);
    Area& area = AreaOf(item.box->object());
    area.anchorMin({0, 1});
    area.anchorMax({0, 1});
    area.pivot({0, 1});
    const float scale = m_Canvas->Get<Canvas>()->scale();
    // Places count y downwards, the anchored position upwards from the upper edge: at scale 2,
    // (20, 40) becomes (10, -20).
    area.anchoredPosition(Vector2(place.x, -place.y) / scale);
    area.sizeDelta(place.size() / scale);
    item.label->text("");
    item.box->colour({0, 0, 0, 0});
    return item;
}

void ToolsOverlay::Box(Rect place, Colour colour) {
    if (m_On) Next(place).box->colour(colour);
}

void ToolsOverlay::Text(Rect place, const std::string& text, float size) {
    if (!m_On) return;
    const Item& item = Next(place);
    item.label->size(size / m_Canvas->Get<Canvas>()->scale());
    item.label->align(Alignment::Left);
    item.label->text(text);
}

bool ToolsOverlay::Button(Rect place, const std::string& text) {
    if (!m_On) return false;
    // The pointer counts from the bottom: in a picture 1080 high, a pointer at 1000 is 80 from the
    // top.
    const Vector2 finger(Input().pointer().x, ThePictures().size().y - Input().pointer().y);
    const bool over = place.Contains(finger);
    Box(place, over && Input().pointerHeld() ? Colour{0.84f, 1, 0.18f, 0.9f} : Colour{0.1f, 0.11f, 0.15f, 0.9f});
    Text(place, text);
    // Text aligns to the left, so the item it has just taken is centred afterwards.
    m_Items[m_Used - 1].label->align(Alignment::Center);
    return over && Input().pointerUp();
}

void ToolsOverlay::OnPhase(Phase phase) {
    if (phase == Phase::Clocks) m_Used = 0;
    if (phase != Phase::Late) return;
    for (size_t i = m_Used; i < m_Items.size(); ++i)
        if (m_Items[i].box) m_Items[i].box->object().SetActive(false);
}

} // namespace engine
