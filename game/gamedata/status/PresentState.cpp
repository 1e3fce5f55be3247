#include "game/gamedata/status/PresentState.h"
#include "engine/values/Random.h"
#include "game/gamedata/RewardUtility.h"
#include <climits>

namespace game {

PresentState::PresentState(FixedRewardData reward, RewardDescriptionType descriptionType, const std::vector<std::string>& descriptionTexts)
    : reward(std::move(reward)), descriptionType(descriptionType), m_Id(GetInternalHash()) {
    std::string joined;
    for (const std::string& text : descriptionTexts) {
        if (&text != &descriptionTexts.front()) joined += Assortement::RewardDescriptionSeparater;
        joined += text;
    }
    descriptionExtend(std::move(joined));
}

std::string PresentState::GetInternalHash() {
    const std::string text = DateTimeUtility::ToSerializedString(DateTimeUtility::Now()) + std::to_string(Dice().Range(INT_MIN, INT_MAX));
    return std::to_string(int32_t(std::hash<std::string>()(text)));
}

std::string PresentState::title() const { return RewardUtility::GetRewardName(reward(), true); }

void PresentState::Reset() { *this = PresentState(m_Id); }

void PresentState::DeSerializedReflesh() {
    receiptDate.Mend();
    deadlineDate.Mend();
}

void PresentState::fields(Fields& f) {
    f("m_Id", m_Id)("m_Reward", *reward)("m_ReceiptDate", *receiptDate)("m_DeadlineDate", *deadlineDate);
    f("m_DescriptionType", *descriptionType)("m_DescriptionExtend", *descriptionExtend);
}

} // namespace game
