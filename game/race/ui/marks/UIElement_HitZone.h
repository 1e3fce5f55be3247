#pragma once
#include "game/foundation/Singleton.h"
#include "game/race/driver/Actions.h"

namespace engine {
class Image;
class Label;
class MeshDrawer;
class SoundSource;
class Sprite;
}

namespace game {

/// Where the actions of the marks on the road are answered: grade, score and combo.
class UIElement_HitZone : public SingletonBehaviour<UIElement_HitZone> {
public:
    void ShowPerfText(ActionPerformance perf);
    void UIEvent_ColorBorders(ActionPerformance perf);
    void UIEvent_OnUntap();
    void ResetCombo();
    void SetComboView(bool comboOn);

    float currentScore() const { return ScoreNumber; }
    // Answers of each grade.
    int perfectNumber = 0, greatNumber = 0, goodNumber = 0;

    void OnCreated() override;
    void OnEnabled() override { Start(Fade()); }
    void OnStart() override;
    void fields(Fields& f) override;

private:
    FrameTask Fade();

    std::vector<Ref<MeshDrawer>> borders;
    std::vector<Ref<Sprite>> perfTextSprites;                 // good, great, perfect
    Ref<Image> perfTextImage;
    Ref<SoundSource> Hit_SE;
    Ref<Label> TextScore, TextCombo, LabelCombo;
    float ScoreNumber = 0;
    float BaseMagnification = 0, ScoreMagnification = 0;
    float ComboNumber = -1;                                   // -1: none
    double perfTextStartTime = 0;
};

} // namespace game
