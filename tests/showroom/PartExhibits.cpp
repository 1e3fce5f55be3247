#include "engine/assets/Resources.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/cameras/VirtualCamera.h"
#include "engine/values/Format.h"
#include "game/car/body/CarManager.h"
#include "game/car/body/ExteriorKey.h"
#include "game/gamedata/ConfigIds.h"
#include "game/gamedata/master/CarMasters.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/menus/customize/LookCameraTransitionManager.h"
#include "tests/showroom/CarSheet.h"
#include "tests/showroom/Showroom.h"

using namespace game;

namespace {

using Key = ExteriorKey::Key;

/// A car as the exterior editor looks at one of its parts.
struct View {
    Key target;
    ExteriorCustomState look;
};

/// Cars side by side, each seen from its own place.
class ViewSheet : public Component {
public:
    static Ref<ViewSheet> Show(const std::string& carId, std::vector<View> views, int columns) {
        for (const auto& canvas : FindAll<Canvas>()) Destroy(&canvas->object());
        const auto sheet = NewObject("ViewSheet")->Add<ViewSheet>();
        sheet->Start(sheet->Build(carId, std::move(views), columns));
        return sheet;
    }
    bool isDone = false;

private:
    FrameTask Build(std::string carId, std::vector<View> views, int columns) {
        LightStudio(Ref<SceneObject>(&object()));
        const int rows = (int(views.size()) + columns - 1) / columns;
        std::vector<Ref<LookCameraTransitionManager>> rigs;
        for (size_t i = 0; i < views.size(); ++i) {
            const auto stand = AddStand(Ref<SceneObject>(&object()), int(i));
            const auto parts = NewObject("SetParts", stand)->Add<SetParts>();
            co_await parts->ApplyCustomizeData(carId, views[i].look);
            parts->Target(stand);
            co_await parts->CarSetup(true);
            const auto car = parts->Result()->Get<CarManager>();
            car->worldYPosition(0);
            car->OnNight = true;
            rigs.push_back(Instantiate(PackagedResources().Get<SceneObject>("garages/LookRigs"))
                               ->GetBelow<LookCameraTransitionManager>(Inactive::Too));
            rigs.back()->object().SetParent(stand);
            rigs.back()->object().ResetPose();
            rigs.back()->SetTargetCar(*car);
        }
        co_await Seconds(1);                                  // they glide to their parts
        isDone = true;                                        // the picture is taken a second later: until then nothing need be drawn
        co_await Seconds(0.9);
        for (size_t i = 0; i < views.size(); ++i) {
            rigs[i]->SetActiveTarget(views[i].target);
            const auto& target = *rigs[i]->GetTarget(views[i].target);
            const auto eye = NewObject("Eye", Ref<SceneObject>(&object()))->Add<Camera>();
            eye->fieldOfView = target.m_TargetCamera->fieldOfView;
            eye->near = 0.05f;
            eye->far = 20;
            const int x = int(i) % columns, y = rows - 1 - int(i) / columns;
            eye->viewport = {float(x) / float(columns), float(y) / float(rows), 1 / float(columns), 1 / float(rows)};
            eye->object().worldPosition(target.m_TargetCamera->object().worldPosition());
            eye->object().LookAt(target.m_TargetTransform->worldPosition());
        }
    }
};

/// Where the editor looks when it offers such a part, and the part on the car.
View ViewOf(const std::string& id) {
    using Look = ExteriorCustomState;
    using namespace ExteriorKey;
    struct Place {
        PartsType type;
        Key target;
        std::vector<std::string Look::*> worn;
    };
    static const Place places[] = {
        {PartsType::BodyKit, Camera_BodyKit, {&Look::bodyKit}},
        {PartsType::Hood, Camera_Hood, {&Look::hood}},
        {PartsType::HeadLight, Camera_HeadLight, {&Look::headLight}},
        {PartsType::TailLight, Camera_TailLight, {&Look::tailLight}},
        {PartsType::RearHatch, Camera_RearHatch, {&Look::rearHatch}},
        {PartsType::RearSpoiler, Camera_RearSpoiler, {&Look::rearSpoiler}},
        {PartsType::Roofscoup, Camera_Roofscoop, {&Look::roofscoup}},
        {PartsType::Exhaust, Camera_Exhaust, {&Look::exhaust}},
        {PartsType::Wheel, Camera_WheelF, {&Look::wheel_F, &Look::wheel_R}},
        {PartsType::BodyPaint, Camera_BodyKit, {&Look::body_Paint_Material, &Look::hood_Paint_Material, &Look::rearHatch_Paint_Material}},
        {PartsType::WheelPaint, Camera_WheelF, {&Look::wheel_F_Rim_Paint_Material, &Look::wheel_F_Spork_Paint_Material}},
        {PartsType::BodyMaterial, Camera_Hood, {&Look::hood_Material}},
        {PartsType::WheelRimDecal, Camera_WheelF, {&Look::wheel_F_Rim_Decal}},
        {PartsType::TirePattern, Camera_WheelF, {&Look::tirePattern_F}},
        {PartsType::Decal, Camera_FWindow, {&Look::windowDecal_F, &Look::windowDecal_R}},
        {PartsType::Vinyls, Camera_BodyKit, {&Look::vinyls}},
        {PartsType::NumberPlate, Camera_NumberPlate, {&Look::numberPlate}},
        {PartsType::Neon, Camera_Default, {&Look::neon}},
        {PartsType::LightColor, Camera_HeadLight, {&Look::lightColor}},
        {PartsType::Emblem, Camera_EmblemReplaceOnly, {&Look::emblem}},
        {PartsType::Stance, Camera_Default, {&Look::stance}},
    };
    const auto place = std::ranges::find(places, ConfigDatas::PartsIdToPartsType(id), &Place::type);
    View view{place->target, {}};
    for (const auto field : place->worn) view.look.*field = id;
    return view;
}

std::vector<View> Parts(const std::string& carId, size_t first, size_t count) {
    std::vector<View> views;
    for (const auto& row : MasterDataManager::exteriors())
        if (ConfigDatas::IsCommonId(row->id()) || ConfigDatas::IsMatchCarFromPartsId(row->id(), carId)) views.push_back(ViewOf(row->id()));
    views.erase(views.begin(), views.begin() + std::ptrdiff_t(std::min(first, views.size())));
    views.resize(std::min(count, views.size()));
    return views;
}

std::vector<View> AllViews() {
    using namespace ExteriorKey;
    std::vector<View> views;
    for (const Key target : {Camera_Default,
                             Camera_BodyKit,
                             Camera_RearSpoiler,
                             Camera_Hood,
                             Camera_RearHatch,
                             Camera_SideMirror,
                             Camera_Roofscoop,
                             Camera_HeadLight,
                             Camera_TailLight,
                             Camera_Exhaust,
                             Camera_NumberPlate,
                             Camera_Emblem,
                             Camera_EmblemReplaceOnly,
                             Camera_EmblemWithoutReplaceOnly,
                             Camera_FWindow,
                             Camera_RWindow,
                             Camera_AllWindow,
                             Camera_WheelAll,
                             Camera_WheelF,
                             Camera_WheelR})
        views.push_back({target, {}});
    return views;
}

} // namespace

/// Of each car: all that the editor's camera looks at, and all parts, 24 on a page. Best at --size 2160x1000.
void AddPartExhibits(std::vector<Showroom::Exhibit>& exhibits) {
    static Ref<ViewSheet> sheet;
    const auto add = [&](const std::string& name, std::function<void()> open) {
        exhibits.push_back({name, std::move(open), 0, [] { return !sheet || sheet->isDone; }});
    };
    for (int car = 1; car <= 8; ++car) {
        const std::string id = Format("CAR_{0:00000000}", car);
        add(Format("views-{0}", car), [=] { sheet = ViewSheet::Show(id, AllViews(), 5); });
        for (int page = 0; page < 3; ++page)
            add(Format("parts-{0}-{1}", car, page + 1), [=] { sheet = ViewSheet::Show(id, Parts(id, size_t(page) * 24, 24), 6); });
    }
}
