#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// What all parts share. The word in its identifier tells the kind of part.
class PartsMaster : public BaseMaster, public virtual IMasterRarity, public IThumbnail, public IGacha {
public:
    int rarity() const override { return _rarity; }
    const std::string& thumbnailId() const override { return _thumbnailId; }
    float gachaDropRate() const override { return _gachaDropRate; }

    void fields(Fields& f) override;

protected:
    PartsMaster() = default;

private:
    int _rarity = 1;
    std::string _thumbnailId;
    float _gachaDropRate = 1;
};

} // namespace game
