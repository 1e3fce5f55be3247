#pragma once
#include "engine/values/DateTime.h"
#include "game/foundation/Assortement.h"
#include "game/gamedata/master/BaseMaster.h"

namespace game {

/// A picture that slides by on the home screen and leads somewhere.
class BannerMaster : public BaseMaster {
public:
    static constexpr const char* NoTransitionLogic = "";

    Property<std::string> imageId;
    Property<BannerTransitionType> transitionType;
    Property<std::vector<std::string>> transitionParameters;

    // Reading throws `std::invalid_argument` when the content holds no date.
    DateTime showStartDate() const { return DateTime::Parse(_showStartDate); }
    void showStartDate(DateTime date) { _showStartDate = date.Text(); }
    DateTime showFinishDate() const { return DateTime::Parse(_showFinishDate); }
    void showFinishDate(DateTime date) { _showFinishDate = date.Text(); }
    /// The dates do not hide a banner: what the content brings is shown.
    bool isActiveDate() const { return true; }

    void fields(Fields& f) override;

private:
    std::string _showStartDate;
    std::string _showFinishDate;
};

} // namespace game
