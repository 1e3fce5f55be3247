/*
 * Declares race interface classes by name, so headers can refer to them without their definitions.
 */
#pragma once

namespace game {

class ActionBox;
class ActionManager;
class DriftActionMain;
class LevelUIManager;
class QTESlider;
class TotalJudgmentManager;
class UI_Agent;
class UI_DriftAction;
class UI_HUD;
class UI_RaceEnd;
class UIElement_HitZone;

} // namespace game
