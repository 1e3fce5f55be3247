#include "game/sound/SELoader.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Random.h"
#include "game/gamedata/AssetListManager.h"

namespace game {

void SELoader::OnCreated() {
    GameUIBehaviour::OnCreated();
    if (const auto source = Get<SoundSource>()) source->clip = AssetListManager::seClipData->GetData(m_SeClipId);
}

void SELoader::OnStart() {
    const auto source = Get<SoundSource>();
    if (m_IsRandomSampling && source && source->clip) source->position(source->clip->length() * Dice().Range(0.f, 1.f));
}

void SELoader::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    f("m_SeClipId", m_SeClipId)("m_IsRandomSampling", m_IsRandomSampling);
}

} // namespace game
