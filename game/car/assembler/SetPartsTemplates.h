#pragma once
#include "game/car/assembler/SetParts.h"
#include "game/car/surfaces/SetPartsResources.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/exterior/ExteriorUtility.h"

namespace game {

/// Where the template of a part may come from and where it goes.
struct SetParts::TemplatePlace {
    Ref<SceneObject> Status::PartsResources::* own;           // the car's
    SceneObjectResources SetPartsResources::DefaultParts::* shared;
    Ref<SceneObject> PartsResources::* live;
    std::string Look::* stored;
};

/// `part`, or the one that every car can wear.
inline Ref<SceneObject> OrShared(const Ref<SceneObject>& part, SceneObjectResources SetPartsResources::DefaultParts::* shared) {
    return part ? part : (SetPartsResources::instance()->defaultParts.*shared).Get();
}

/// Parts for all cars are in one list, those for a single car in another.
template <class T> auto SetParts::Request(AssetList<T>& common, AssetChildList<T>& own, const std::string& id) const {
    return ConfigDatas::IsCommonId(id) ? common.GetDataAsync(id) : own.GetDataAsync(id, Res.carId);
}

/// A part that a car always has.
template <class T> FrameTask SetParts::ApplyTemplate(AssetChildList<T>& list, TemplatePlace place, std::string id) {
    Ref<SceneObject> found = defaults().*place.own;
    if (!ExteriorUtility::IsDefaultOrNone(id)) {
        const auto requiest = list.GetDataAsync(id, Res.carId);
        co_await Finished(requiest);
        found = requiest->asset() ? requiest->asset()->sceneObject() : nullptr;
    }
    Res.*place.live = OrShared(found, place.shared);
    (*Res.customizeState).*place.stored = id;
}

/// A part that can be left off.
template <class T>
FrameTask SetParts::ApplyTemplate(AssetList<T>& common, AssetChildList<T>& own, TemplatePlace place, std::string id) {
    Ref<SceneObject> found;
    if (ExteriorUtility::IsDefault(id)) {
        found = defaults().*place.own;
    } else if (!ExteriorUtility::IsNone(id)) {
        const auto requiest = Request(common, own, id);
        co_await Finished(requiest);
        found = requiest->asset() ? requiest->asset()->sceneObject() : nullptr;
    }
    Res.*place.live = OrShared(found, place.shared);
    (*Res.customizeState).*place.stored = id;
}

} // namespace game
