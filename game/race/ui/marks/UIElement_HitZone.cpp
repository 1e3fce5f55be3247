/*
 * Answers each graded action with score, sound, picture and border colour. The grade passed in
 * decides the points, and the combo raises the factor that later answers are multiplied by. A
 * frame task started on enabling undoes the visual part: it draws the borders back to white and
 * hides the grade picture. The two sides meet only in the materials, the picture's colour and
 * perfTextStartTime.
 */
#include "game/race/ui/marks/UIElement_HitZone.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/picture/things/Material.h"
#include "engine/sound/SoundSource.h"
#include "engine/values/Format.h"
#include "game/race/driver/LevelGameManager.h"
#include "game/race/ui/marks/ActionBox.h"
#include <cmath>

namespace game {

static constexpr Colour white{1, 1, 1, 1};

void UIElement_HitZone::OnCreated() {
    if (perfTextImage) perfTextImage->colour(perfTextImage->colour().WithAlpha(0));
}

void UIElement_HitZone::OnStart() {
    if (const auto race = LevelGameManager::instance()) race->HitZone = &object();
}

void UIElement_HitZone::ShowPerfText(ActionPerformance perf) {
    struct Grade {
        size_t sprite;
        float points;
        int* count;
    };
    // Taken before BaseMagnification grows below, so an answer is paid with the bonus of those
    // before it and its own step counts from the next one.
    ScoreMagnification = BaseMagnification + 1;
    Ref<Sprite> sprite;
    Colour colour = white;
    if (perf != ActionPerformance::Miss && perf != ActionPerformance::None) {
        const Grade grade = perf == ActionPerformance::Perfect ? Grade{2, 500, &perfectNumber}
                            : perf == ActionPerformance::Great ? Grade{1, 250, &greatNumber}
                                                               : Grade{0, 100, &goodNumber};
        colour = ColourOf(perf);
        if (grade.sprite < perfTextSprites.size()) sprite = perfTextSprites[grade.sprite];
        ++*grade.count;
        ScoreNumber += ScoreMagnification * grade.points;
        // The first answer after a reset finds ComboNumber at -1 and adds no bonus. Three Perfects
        // in a row therefore bring 500, 500 and 625 points, with factors 1, 1 and 1.25.
        if (ComboNumber >= 0) BaseMagnification += 0.25f;
        ComboNumber += 1;
    }
    if (TextScore) TextScore->text(Format("{0:N0}", std::ceil(ScoreNumber)));
    if (Hit_SE) Hit_SE->Play();
    if (perfTextImage) {
        perfTextImage->sprite(sprite);
        // Miss and None leave the sprite empty, as does a grade beyond the end of perfTextSprites;
        // the picture is then switched off instead of drawn blank.
        perfTextImage->enabled(bool(sprite));
        perfTextImage->colour(colour);
    }
    perfTextStartTime = Time().sinceScene();
}

void UIElement_HitZone::UIEvent_ColorBorders(ActionPerformance perf) {
    for (const auto& border : borders)
        if (border) border->ownMaterial()->Set("_Color", ColourOf(perf).WithAlpha(0.4f));
}

void UIElement_HitZone::UIEvent_OnUntap() {
    if (const auto own = Get<MeshDrawer>()) own->ownMaterial()->Set("_Color", Colour::Clear);
}

void UIElement_HitZone::ResetCombo() {
    // The score and the grade counts stay; only the factor starts over.
    ComboNumber = -1;
    ScoreMagnification = BaseMagnification = 0;
}

void UIElement_HitZone::SetComboView(bool comboOn) {
    for (const auto& text : {LabelCombo, TextCombo})
        if (text) text->object().SetActive(comboOn);
}

/// Borders turn white again, and the grade goes after a second.
FrameTask UIElement_HitZone::Fade() {
    for (;;) {
        for (const auto& border : borders) {
            if (!border) continue;
            const auto material = border->ownMaterial();
            // The step is a share of what is left, so the fade is quick at first and slows near
            // white. At 60 frames a second about a third of the tint remains after one second.
            material->Set("_Color", Lerp(material->Get<Colour>("_Color"), white, Time().frame()));
        }
        if (perfTextImage && Time().sinceScene() - perfTextStartTime > 1) perfTextImage->colour(perfTextImage->colour().WithAlpha(0));
        co_await NextFrame();
    }
}

void UIElement_HitZone::fields(Fields& f) {
    SingletonBehaviour::fields(f);
    f("borders", borders)("perfTextSprites", perfTextSprites)("perfTextImage", perfTextImage)("Hit_SE", Hit_SE);
    f("TextScore", TextScore)("TextCombo", TextCombo)("LabelCombo", LabelCombo);
}

} // namespace game
