#pragma once
#include "game/foundation/Property.h"
#include "game/gamedata/FixedRewardData.h"
#include "game/gamedata/master/RowInterfaces.h"
#include "game/gamedata/status/ListStateBase.h"
#include "game/gamedata/status/StoredDate.h"

namespace game {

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

} // namespace game
