/*
 * Films the lost race through a texture while blur, grey, reverb and volume follow levels held in
 * fields. CutsceneInitialize makes the texture, notes the volumes and gathers the effects;
 * CutsceneMain starts the clip and turns the race's camera onto the texture.
 * m_IsGaussianBlurApply, set there, lets OnLateUpdate apply the levels. WaitRendering stops camera
 * and effects at the clip's call, and OnDestroyed gives back volumes, animator and camera.
 */
#include "game/presentation/cutscenes/RaceLoseCutscene.h"
#include "engine/animation/Animator.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/TextureImage.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "engine/sound/Listener.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Numbers.h"
#include "game/car/garage/WindAudioPlayer.h"
#include "game/presentation/effects/ImageFilters.h"

namespace game {

CutsceneControllerSetting RaceLoseCutscene::GetCutsceneSetting() const {
    return {.skipButtonEnabled = false, .tapToNextButtonEnabled = false, .fadeBackgroundColor = {0, 0, 0, 0}, .useIntroFadeInOut = false};
}

FrameTask RaceLoseCutscene::CutsceneInitialize() {
    const Vector2 pixels = targetCamera->pixelSize();
    const int share = pixels.x >= 1000 ? 2 : 1;               // half of them are enough on a fine screen only
    // A camera of 1920 x 1080 gets a texture of 960 x 540, while one of 960 x 540 keeps its size.
    // The lower bound of 1 avoids a texture without pixels.
    const int width = std::max(1, int(pixels.x) / share), height = std::max(1, int(pixels.y) / share);
    if (_renderTextureCanvas) _renderTextureCanvas->referenceSize({width, height});
    m_RenderTexture = NewAsset<RenderTexture>(width, height);
    if (_renderTextureRawImage) _renderTextureRawImage->texture(m_RenderTexture);

    m_WindPlayerVolume = windAudioPlayer ? windAudioPlayer->volume() : 0;
    // A missing source still gets an entry, so that both lists keep the same indices.
    for (const auto& source : volumeControlVirtualAudioSources) m_Volumes.push_back(source ? source->volume : 0);
    if (cameraAnimator) cameraAnimator->enabled(false);
    TakeImageEffects();
    for (const auto& object : _targetCameraParentObjects) {
        if (!object) continue;
        object->SetParent(targetCamera->object().parent(), Keep::Local);
        object->ResetPose();
    }
    co_return;
}

/// The camera gets as many layers of blur as there are sizes; what it has beyond them is switched off for good.
void RaceLoseCutscene::TakeImageEffects() {
    // Takes the first grey effect and every blur, in the order of the list.
    for (const auto& effect : imageEffects) {
        if (auto* grey = dynamic_cast<GreyEffect*>(effect.get()); grey && !m_GrayScaleInstanced) m_GrayScaleInstanced = grey;
        if (auto* blur = dynamic_cast<GaussianBlur*>(effect.get())) m_GaussianBlurInstanced.push_back(blur);
    }
    // With three blurs and two sizes the last blur goes. It leaves imageEffects as well, and must
    // do so before pop_back, while back() still names it.
    while (m_GaussianBlurInstanced.size() > _gaussianBlurSize.size()) {
        m_GaussianBlurInstanced.back()->enabled(false);
        std::erase(imageEffects, Ref<ImageEffect>(m_GaussianBlurInstanced.back()));
        m_GaussianBlurInstanced.pop_back();
    }
    while (m_GaussianBlurInstanced.size() < _gaussianBlurSize.size()) {
        m_GaussianBlurInstanced.push_back(targetCamera->object().Add<GaussianBlur>());
        // Added to the list too, so that WaitRendering switches off the new blurs with the others.
        imageEffects.push_back(m_GaussianBlurInstanced.back());
    }
    // OnLateUpdate does nothing before CutsceneMain, so the first levels are set here.
    ApplyLevels();
}

FrameTask RaceLoseCutscene::CutsceneMain() {
    m_IsGaussianBlurApply = true;
    _animator->SetTrigger("StartCutscene");
    _animator->SetFloat("CutsceneTimeScale", 1);
    co_await NextFrame();
    if (activeCanvasAction) activeCanvasAction();
    m_RenderTexture->samples(ThePictures().picture()->setup().samples);       // else its edges turn to stairs at the line
    // From here the camera no longer draws to the screen; the canvas switched on below shows the
    // texture in its place.
    targetCamera->target = m_RenderTexture;
    if (_renderTextureCanvasObject) _renderTextureCanvasObject->SetActive(true);
    for (;;) co_await NextFrame();
}

void RaceLoseCutscene::OnLateUpdate() {
    if (!m_IsGaussianBlurApply) return;
    ApplyLevels();
    for (const auto& zone : _reverbZones) {
        if (!zone) continue;
        // With _minReverb -10000, _maxReverb 0 and a level of 0.5 the zone gets -5000 and is on;
        // at a level of 0 it gets -10000 and is switched off.
        zone->level = float(Round(Lerp(float(_minReverb), float(_maxReverb), _reverbLevel)));
        zone->object().SetActive(zone->level > -10000);
    }
    SetVolumes(_volumeLevel);
}

void RaceLoseCutscene::ApplyLevels() {
    for (size_t i = 0; i < m_GaussianBlurInstanced.size(); ++i) {
        if (!m_GaussianBlurInstanced[i]) continue;
        // Each layer has its own full size: a level of 0.5 turns sizes 8 and 4 into 4 and 2. A
        // layer of size 0 is switched off.
        m_GaussianBlurInstanced[i]->size = _gaussianBlurLevel * _gaussianBlurSize[i];
        m_GaussianBlurInstanced[i]->enabled(m_GaussianBlurInstanced[i]->size > 0);
    }
    if (!m_GrayScaleInstanced || !_effectBaseGrayScale) return;
    // The strength is copied from _effectBaseGrayScale to the effect on the race's camera, so
    // changing the copy by hand lasts only until the next call.
    m_GrayScaleInstanced->strength = _effectBaseGrayScale->strength;
    m_GrayScaleInstanced->enabled(m_GrayScaleInstanced->strength > 0);
}

void RaceLoseCutscene::SetVolumes(float level) {
    for (size_t i = 0; i < std::min(m_Volumes.size(), volumeControlVirtualAudioSources.size()); ++i)
        if (const auto& source = volumeControlVirtualAudioSources[i]) source->volume = m_Volumes[i] * level;
    if (windAudioPlayer) windAudioPlayer->volume(m_WindPlayerVolume * level);
}

void RaceLoseCutscene::ShowLoseText() {
    if (startShowLoseText) startShowLoseText();
}
void RaceLoseCutscene::ShowWindow() {
    if (startShowResultWindow) startShowResultWindow();
}
void RaceLoseCutscene::EndImageEffectRendering() { Start(WaitRendering()); }

FrameTask RaceLoseCutscene::WaitRendering() {
    // The frame is finished first, so the texture holds a whole picture when the camera stops.
    co_await EndOfFrame();
    if (targetCamera) targetCamera->enabled(false);
    for (const auto& effect : imageEffects)
        if (effect) effect->enabled(false);
    if (screenFixedAction) screenFixedAction();
}

void RaceLoseCutscene::OnDestroyed() {
    // Before CutsceneMain no volume has been touched, so there is nothing to give back.
    if (m_IsGaussianBlurApply) SetVolumes(1);
    m_IsGaussianBlurApply = false;
    if (cameraAnimator) cameraAnimator->enabled(true);
    // The camera must let go of the texture before it is destroyed below. A camera that has
    // meanwhile been given another target is left alone.
    if (targetCamera && targetCamera->target == m_RenderTexture) {
        targetCamera->target = nullptr;
        targetCamera->enabled(true);
    }
    Destroy(m_RenderTexture);
}

void RaceLoseCutscene::operations(Operations& o) {
    AutoCloseCutsceneControllerBase::operations(o);
    // ShowTapToNext is inherited; it is listed here so that the clip can call it as well.
    o("ShowLoseText", [this] { ShowLoseText(); })("ShowWindow", [this] { ShowWindow(); })("ShowTapToNext", [this] { ShowTapToNext(); });
    o("EndImageEffectRendering", [this] { EndImageEffectRendering(); });
}

void RaceLoseCutscene::fields(Fields& f) {
    AutoCloseCutsceneControllerBase::fields(f);
    f("_animator", _animator)("_renderTextureCanvasObject", _renderTextureCanvasObject)("_renderTextureRawImage", _renderTextureRawImage);
    f("_renderTextureCanvas", _renderTextureCanvas)("_effectBaseGrayScale", _effectBaseGrayScale);
    f("_targetCameraParentObjects", _targetCameraParentObjects)("_reverbZones", _reverbZones)("_gaussianBlurSize", _gaussianBlurSize);
    f("_minReverb", _minReverb)("_maxReverb", _maxReverb)("_gaussianBlurLevel", _gaussianBlurLevel);
    f("_reverbLevel", _reverbLevel)("_volumeLevel", _volumeLevel);
}

} // namespace game
