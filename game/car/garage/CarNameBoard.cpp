/*
 * Draws a car's English name into a texture with a separate camera and shows that texture on a
 * wall. OnCreated ties camera and wall to the one texture and hides both; Show then switches the
 * camera on briefly for each changed name. An empty name just hides the wall.
 */
#include "game/car/garage/CarNameBoard.h"
#include "engine/device/Device.h"
#include "game/car/surfaces/MaterialConstValue.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"

namespace game {

static constexpr int pictureWidth = 1024, pictureHeight = 560;

static std::string LatinNameOf(const std::string& carId) {
    // An unknown car and one without an English text both end in an empty name.
    const auto car = MasterDataManager::cars()[carId];
    if (!car) return {};
    for (const MultiString& text : *car->name)
        if (text.language() == SystemLanguage::English) return text.value();
    return {};
}

void CarNameBoard::ShowCar(const std::string& carId) {
    for (const auto& board : FindAll<CarNameBoard>()) board->Show(LatinNameOf(carId));
}

void CarNameBoard::OnCreated() {
    m_Picture = NewAsset<RenderTexture>(pictureWidth, pictureHeight, RenderTexture::Setup{.mips = true});
    m_Eye->target = m_Picture;
    m_Eye->enabled(false);
    m_Wall->ownMaterial()->Set(MaterialConstValue::MainTex, Ref<Texture>(m_Picture));
    m_Wall->enabled(false);
}

void CarNameBoard::Show(const std::string& name) {
    if (m_Label->text() == name) return;
    m_Label->text(name);
    // A drawing still under way could otherwise turn the wall on again after an empty name has
    // hidden it.
    m_Drawing.Stop();
    if (name.empty()) m_Wall->enabled(false);
    else m_Drawing = Start(DrawLetters());
}

FrameTask CarNameBoard::DrawLetters() {
    m_Eye->enabled(true);
    co_await NextFrame();                                     // the letters have their places
    // The camera must stay on until the frame is drawn, and the wall appears only once the texture
    // holds the letters.
    co_await EndOfFrame();
    m_Eye->enabled(false);
    m_Wall->enabled(true);
}

void CarNameBoard::OnDestroyed() { Destroy(m_Picture); }

void CarNameBoard::fields(Fields& f) {
    Component::fields(f);
    f("m_Eye", m_Eye)("m_Label", m_Label)("m_Wall", m_Wall);
}

} // namespace game
