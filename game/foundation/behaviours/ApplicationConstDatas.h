#pragma once
#include "game/foundation/Singleton.h"

namespace game {

/// What the program tells the server about itself.
class ApplicationConstDatas : public InternalSingletonDataAsset<ApplicationConstDatas> {
public:
    static constexpr const char* deviceType = "Android";

    static std::string buildVersion();
    static std::string GetDeviceManufacturer();

    void fields(Fields& f) override { f("m_BuildVersion", m_BuildVersion); }

private:
    std::string m_BuildVersion;
};

} // namespace game
