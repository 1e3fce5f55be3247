#pragma once

namespace game {

class AdRewardMaster;
class AgentMaster;
class BannerMaster;
class BaseMaster;
class BgmMaster;
class CarMaster;
class ConfigMaster;
class EventMaster;
class ExchangeRewardMaster;
class ExteriorPartsMaster;
class FlickGameMaster;
class PartsMaster;
class PerformancePartsMaster;
class PointRewardMaster;
class PvAIMaster;
class RankingRewardMaster;
class RivalCarMaster;
class SkillMaster;
class StageMaster;
class StageParentMaster;
class TipsMaster;
class TutorialUserMaster;

} // namespace game
