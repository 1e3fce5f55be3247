#pragma once
#include "game/gamedata/master/Forward.h"
#include "game/gamedata/master/RowInterfaces.h"
#include "game/gamedata/status/StatePrimitive.h"

namespace game {

/// An entry that belongs to a row of the master data. Only the row's identifier is stored.
template <class T> class StateBase : public StatePrimitive, public IMasterStateID {
public:
    const std::string& id() const override { return _id; }
    void id(std::string id) override { _id = std::move(id); }

    /// None when the content has no such row. Once found, the row stays until the save data is read again, even if the
    /// identifier changes.
    Ref<T> GetMaster() const;
    Ref<BaseMaster> GetMasterBase() const;

    void DeSerializedReflesh() override { _cachedMaster = nullptr; }
    void fields(Fields& f);

protected:
    explicit StateBase(std::string id) : _id(std::move(id)) {}

private:
    std::string _id;
    mutable Ref<T> _cachedMaster;
};

} // namespace game
