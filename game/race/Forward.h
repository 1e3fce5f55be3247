/*
 * Names the race classes without defining them, so that headers which only refer to them need not
 * include their full headers.
 */
#pragma once

namespace game {

// cars
class AbstractCarManager;
class AcceleratorManager;
class PlayerCarManager;
class RivalCarManager;
class RPMMeter;

// driver
class FlickGameManager;
class IAgentSkills;
class ICountDownView;
class ICurveView;
class IRaceHUD;
class IRaceUI;
class LevelGameManager;
class Load_Stage;
class SendRaceData;
class StageParameters;
class StageSceneLoader;

} // namespace game
