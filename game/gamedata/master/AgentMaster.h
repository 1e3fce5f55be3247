#pragma once
#include "game/foundation/Assortement.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/PowerUpMaster.h"

namespace game {

class AgentMaster : public BaseMaster, public PowerUpMaster, public IThumbnail, public IGacha {
public:
    static constexpr int DescriptionLength = 2;
    static constexpr int MaxSkillLength = 3;

    Property<AttributeType> attribute;
    int rarity() const override { return _rarity; }
    Property<std::vector<std::string>> skillIds;

    const std::string& thumbnailId() const override { return _thumbnailId; }
    Property<std::string> overrallImageId;                    // the whole figure
    RowText standardFlavorText;
    RowText maxLevelFlavorText;                               // for the highest level
    float gachaDropRate() const override { return _gachaDropRate; }

    void fields(Fields& f) override;

private:
    int _rarity = 1;
    std::string _thumbnailId;
    float _gachaDropRate = 1;
};

} // namespace game
