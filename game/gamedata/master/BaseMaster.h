#pragma once
#include "engine/assets/Asset.h"
#include "game/foundation/Property.h"
#include "game/gamedata/master/RowInterfaces.h"
#include "game/gamedata/master/RowText.h"

namespace game {

/// A row of the master data. It is found by its identifier, which is the name of the asset.
class BaseMaster : public Asset, public virtual IMasterStateID {
public:
    const std::string& id() const override { return Asset::name; }
    void id(std::string id) override { Asset::name = std::move(id); }
    /// First word of the identifier.
    std::string GetIDHeader() const;

    /// As the player reads it.
    RowText name;

    void fields(Fields& f) override;

protected:
    BaseMaster() = default;
};

} // namespace game
