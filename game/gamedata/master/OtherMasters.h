#pragma once
#include "game/gamedata/master/BaseMaster.h"

namespace game {

class ServerSaveData;

class BgmMaster : public BaseMaster {
public:
    Property<std::string> artistName;
    Property<std::string> audioClipId;
    Property<std::string> artworkImageId;

    void fields(Fields& f) override;
};

/// A hint to read while the game loads.
class TipsMaster : public BaseMaster, public IDescription {
public:
    std::string description() const override { return _descriptionMulti(); }

    void fields(Fields& f) override;

private:
    std::string _description;                                 // of older content with a single language; not shown
    RowText _descriptionMulti;
};

class ConfigMaster : public BaseMaster {
public:
    Property<std::string> license;                            // notices of all that the game is made with

    void fields(Fields& f) override;
};

/// The player as whom the tutorial is played.
class TutorialUserMaster : public BaseMaster {
public:
    TutorialUserMaster();

    Property<std::shared_ptr<ServerSaveData>> userState;

    void fields(Fields& f) override;
};

} // namespace game
