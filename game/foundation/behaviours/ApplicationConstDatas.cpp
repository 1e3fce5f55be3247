#include "game/foundation/behaviours/ApplicationConstDatas.h"
#include "engine/device/Device.h"

namespace game {

std::string ApplicationConstDatas::buildVersion() {
    const auto datas = instance();
    return datas ? datas->m_BuildVersion : std::string();
}
std::string ApplicationConstDatas::GetDeviceManufacturer() { return ThisDevice().maker(); }

} // namespace game
