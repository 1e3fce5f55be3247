#pragma once
#include "game/foundation/Limited.h"
#include "game/foundation/Property.h"
#include "game/gamedata/Assortement.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/status/ListStates.h"
#include "game/gamedata/status/StateInterfaces.h"
#include "game/gamedata/status/StoredDate.h"

namespace engine {
class JsonNode;
}

namespace game {

class ServerWords;

/// How many the player can have of one item or one kind of ticket.
using ItemCount = Limited<0, ConfigDatas::maxHavePowerUpItemCount>;

/// Tickets for one of the lotteries.
class GachaTicketState : public StatePrimitive {
public:
    ItemCount normal;
    ItemCount rarity4Confirm;                                 // gives at least four stars
    ItemCount rarity5Confirm;

    bool isAllEmpty() const { return normal() + rarity4Confirm() + rarity5Confirm() == 0; }
    int GetGachaTicketCount(TicketType type) const;

    void serverWords(ServerWords& w);

    void Reset() override { *this = GachaTicketState(); }
    void fields(Fields& f);
};

/// What the player uses up: fuel, power-up items, lottery tickets, exchange points.
class ItemState : public StatePrimitive {
public:
    ItemCount staminaRecoveryTicket;
    ItemCount powerUpItemS, powerUpItemM, powerUpItemL;

    GachaTicketState agentGachaTickets, performanceGachaTickets, exteriorGachaTickets, limitedGachaTickets;
    GachaTicketState& GetGachaTicketState(GachaType type);

    /// Stay when the items are reset.
    Limited<0, ConfigDatas::maxHaveGeneralicCountmaxHaveCacheCount> exchangePoints;

    /// Exchange points are no items.
    bool IsEmpty() const;

    /// What the server is told: all, or what differs from an earlier state. None when nothing does.
    JsonNode GetJson(const ItemState* earlier = nullptr) const;
    void SetJson(const JsonNode& node);
    void serverWords(ServerWords& w);

    void Reset() override;
    void fields(Fields& f);
};

/// A reward that waits in the present box until the player takes it.
class PresentState : public StatePrimitive, public IMasterStateID {
public:
    explicit PresentState(std::string id = GetInternalHash()) : m_Id(std::move(id)) {}
    PresentState(FixedRewardData reward, RewardDescriptionType descriptionType, const std::vector<std::string>& descriptionTexts);

    /// Its own, found by chance. Whoever adds the present to a box makes sure that the box has none like it.
    const std::string& id() const override { return m_Id; }
    void id(std::string id) override { m_Id = std::move(id); }
    static std::string GetInternalHash();

    Property<FixedRewardData> reward;
    std::string title() const;                                // name and amount

    StoredDate receiptDate;
    StoredDate deadlineDate{DateTimeUtility::UnlimitedDeadlineDate};
    bool isUnlimited() const { return DateTimeUtility::IsUnlimitedDeadline(deadlineDate()); }

    // Where it comes from; `RewardUtility` makes a text of it.
    Property<RewardDescriptionType> descriptionType;
    Property<std::string> descriptionExtend;                  // texts for it, with `#` between them

    void Reset() override;
    void DeSerializedReflesh() override;
    void fields(Fields& f);

private:
    std::string m_Id;
};
using PresentListState = ListStateBase<PresentState>;

/// How often the player took something from the exchange shop this month.
class ExchangedItemState : public StateBase<ExchangeRewardMaster> {
public:
    explicit ExchangedItemState(std::string id = {}) : StateBase(std::move(id)) {}

    Property<int> exchangedCount;

    void Reset() override { exchangedCount(0); }
    void fields(Fields& f);
};
using ExchangedItemListState = ListStateBase<ExchangedItemState>;

/// A garage that the player owns.
class GarageState : public StatePrimitive, public IMasterStateID {
public:
    explicit GarageState(std::string id = {}) : _id(std::move(id)) {}

    const std::string& id() const override { return _id; }
    void id(std::string id) override { _id = std::move(id); }

    void Reset() override {}
    void fields(Fields& f) { f("_id", _id); }

private:
    std::string _id;
};

class GarageListState : public ListStateBase<GarageState> {
public:
    /// Stays when the garages are reset.
    const std::string& currentSelectGarageId() const { return m_CurrentSelectGarageId; }
    void currentSelectGarageId(std::string id) { m_CurrentSelectGarageId = std::move(id); }

    /// The first one when none is chosen; -1 when the chosen one is not the player's, or without garages.
    int currentSelectGarageIndex() const;
    Element currentSelectGarage() const { return (*this)[currentSelectGarageIndex()]; }

    void fields(Fields& f);

private:
    std::string m_CurrentSelectGarageId;
};

/// An agent's page in the picture book.
class PictureBookState : public StateBase<AgentMaster>, public IStateNew {
public:
    explicit PictureBookState(std::string id = {}, bool isUnlock = false) : StateBase(std::move(id)), isUnlock(isUnlock) {}

    Property<bool> isUnlock;                                  // the player has had the agent
    Property<bool> isUnlockDescription;
    bool isNew() const override { return m_IsNew; }
    void isNew(bool isNew) override { m_IsNew = isNew; }

    void Reset() override;
    void fields(Fields& f);

private:
    bool m_IsNew = true;
};
using PictureBookListState = ListStateBase<PictureBookState>;

} // namespace game
