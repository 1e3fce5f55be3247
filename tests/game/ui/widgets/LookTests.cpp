#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Toggle.h"
#include "engine/picture/cameras/Camera.h"
#include "engine/picture/Pictures.h"
#include "engine/values/Numbers.h"
#include "game/ui/widgets/images/RadialSlicer.h"
#include "game/ui/widgets/images/RenderTextureImage.h"
#include "game/ui/widgets/sliders/ObjectSlider.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/ComponentsPackage.h"
#include "game/ui/widgets/viewers/IconViewers.h"
#include "game/ui/widgets/viewers/SkinnerSwitcher.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "tests/game/ui/widgets/WidgetTest.h"

class LookTest : public WidgetTest {};

TEST_F(LookTest, PiecesAreFilledFromEitherEnd) {
    const auto stars = Show(R"(<object name="Stars"> 
        <SceneObjectSlider m_MinValue="1" m_MaxValue="5" m_WholeNumbers="true" m_EnabledObjects="@1 @2 @3 @4 @5" m_DisabledObjects="@a @b"/>
        <object name="1"/> <object name="2"/> <object name="3"/> <object name="4"/> <object name="5"/>
        <object name="a"/> <object name="b"/> </object>)");
    const auto gauge = stars->Get<SceneObjectSlider>();
    const auto seen = [&] {
        std::string names;
        for (const auto& piece : stars->children())
            if (piece->activeSelf()) names += piece->name;
        return names;
    };
    std::vector<float> told;
    gauge->onValueChanged.Add([&](float value) { told.push_back(value); });
    gauge->value(3);
    gauge->value(3.2f);
    EXPECT_EQ(seen(), "123");
    gauge->direction(ObjectSlider::Direction::BackToForward);
    EXPECT_EQ(seen(), "345ab");
    gauge->value(99);
    EXPECT_EQ(told, (std::vector<float>{3, 5}));
    gauge->minValue(5);
    EXPECT_EQ(gauge->normalizedValue(), 0);
}

TEST_F(LookTest, AControlStepsThroughTheSkins) {
    const std::string skins =
        R"(<ComponentSkinner> <m_SkinnerObjects> <parts objects="@A"/> <parts objects="@B" on="false"/> </m_SkinnerObjects>
                                   <m_SkinnerObjects> <parts objects="@A" on="false"/> <parts objects="@B"/> </m_SkinnerObjects> </ComponentSkinner>
                                 <object name="A"/> <object name="B"/>)";
    const auto tab =
        Show(R"(<object name="Tab"> <Toggle isOn="true"/> <SkinnerSwitcher m_LoopPattern="value" m_Toggle="@Tab"/>)" + skins + "</object>");
    Settle();
    EXPECT_TRUE(tab->Child("B")->activeSelf() && !tab->Child("A")->activeSelf());         // also without a change
    tab->Get<Toggle>()->isOn(false);
    EXPECT_TRUE(tab->Child("A")->activeSelf());
    const auto skinner = tab->Get<ComponentSkinner>();
    skinner->SetSkins(5);
    EXPECT_EQ(skinner->currentSkin(), 1);
    skinner->isLock(true);
    skinner->SetSkins(0);
    EXPECT_EQ(skinner->currentSkin(), 1);
}

TEST_F(LookTest, SlicesOfARingLieOneAfterTheOther) {
    const auto ring = Show(R"(<object name="Ring"> 
        <RadialSlicer m_Amounts="0 0"> <m_RadialSets m_RadialMaskImage="@A"/> <m_RadialSets m_RadialMaskImage="@B"/> </RadialSlicer>
                                <object name="A"> <Image type="filled" fillMethod="radial" fillOrigin="2"/> </object>
        <object name="B"> <Image type="filled" fillMethod="radial" fillOrigin="2"/> </object> </object>)");
    const auto slicer = ring->Get<RadialSlicer>();
    slicer->SetAmounts({0.25f, 0.5f});
    for (const auto& [name, middle] : {std::pair("A", 45.f), std::pair("B", 135.f)}) {
        const auto mask = ring->Child(name)->Get<Image>();
        EXPECT_NEAR(mask->fillAmount(), 0.25, 1e-5) << name;
        // It begins at the top and runs with the clock, so its middle lies an eighth further on.
        EXPECT_NEAR(DeltaAngle(mask->object().angles().z - 45, middle), 0, 0.01) << name;
    }
    slicer->SetAmounts({0.8f, 0.3f});
    EXPECT_EQ(slicer->GetOneAmount(0), 0.3f);
    EXPECT_EQ(slicer->GetOneAmount(1), 0);
}

TEST_F(LookTest, AnOutlineLeavesOutTheCorners) {
    const auto page = Show(R"(<object> <Canvas/> <object name="Slant" rect="bottom-left 0 0 100 40">
        <Image/> <PolygonImage m_Outline="0 0 0.5 0 1 1"/> </object> </object>)");
    const auto image = page->Child("Slant")->Get<Image>();
    Settle();
    EXPECT_EQ(image->mesh().size(), 6u);
    image->sprite(NewAsset<Sprite>());
    Settle();
    const auto& mesh = image->mesh();
    ASSERT_EQ(mesh.size(), 6u);
    EXPECT_EQ(mesh[1].position - mesh[0].position, Vector3(50, 0, 0));
    EXPECT_EQ(mesh[2].position - mesh[0].position, Vector3(100, 40, 0));
    EXPECT_EQ(mesh[2].uv, Vector2(1, 1));
}

TEST_F(LookTest, APackageNamesWhatIsMissing) {
    const auto row = Show(R"(<object name="Row"> <ComponentsPackage _textAutoFormatKeys="Price" _textAutoFormatValues="@Price"/>
                               <object name="Price"> <TextAutoFormat/> </object> </object>)");
    const auto package = row->Get<ComponentsPackage>();
    EXPECT_EQ(package->GetTextAutoFormat("Price"), row->Child("Price")->Get<TextAutoFormat>());
    MuteLog(true);
    TakeLog();
    EXPECT_FALSE(package->GetText("Price"));
    const auto log = TakeLog();
    MuteLog(false);
    ASSERT_EQ(log.size(), 1u);
    EXPECT_NE(log[0].text.find("存在しないキーです. (Price) : Row"), std::string::npos) << log[0].text;
}

TEST_F(LookTest, ACameraDrawsAsLargeAsItIsShown) {
    const auto page = Show(R"(<object> <Canvas/>
        <object name="Window" rect="top 0 0 540 960"> <TextureImage/> <RenderTextureImage m_TextureQuality="0.5"/> </object>
                                <object name="Half" anchors="0.5 0 1 1" at="0 0" extent="0 0"> <FitCameraSizeRectTransform _camera="@Camera"/> </object>
        <object name="Camera"> <Camera/> </object> </object>)");
    const auto image = page->Child("Window")->Get<RenderTextureImage>();
    const auto camera = NewObject("camera")->Add<Camera>();
    image->camera(camera);
    ASSERT_TRUE(image->texture());
    EXPECT_EQ(camera->target, image->texture());
    EXPECT_EQ(image->texture()->size(), Vector2(270, 480));
    image->textureQuality(1);
    EXPECT_EQ(image->texture()->size(), Vector2(540, 960));
    page->Child("Window")->SetActive(false);
    EXPECT_FALSE(camera->target) << "it goes on drawing";

    Settle();
    const Rect part = page->Child("Camera")->Get<Camera>()->viewport;
    EXPECT_TRUE(Near(part.x, 0.5f) && part.y == 0 && Near(part.width, 0.5f) && Near(part.height, 1));
}

TEST_F(LookTest, ACameraStaysInItsColumnWhenTheWindowIsAnother) {
    const auto page = Show(R"(<object> <Canvas/>
        <object name="Screen" rect="fill"> <Canvas/>
            <object name="Column" rect="tall-center 0 1080"> <FitCameraSizeRectTransform _camera="@Camera"/> </object>
        </object>
        <object name="Camera"> <Camera/> </object> </object>)");
    const Rect& shown = page->Child("Camera")->Get<Camera>()->viewport;
    for (const auto& [width, height, share] : {std::tuple(540, 960, 1.f), {1920, 960, 0.28125f}, {540, 960, 1.f}}) {
        ThePictures().Resize(width, height);
        Settle();
        EXPECT_NEAR(shown.width, share, 1e-4f) << width;
    }
    AreaOf(*page->Child("Screen")).anchoredPosition({80, 0});
    Settle();
    EXPECT_NEAR(shown.width, 1, 1e-4f) << "a screen that slides in would show an empty edge";
}

/// A picture that arrives when the test says so.
class SlowPicture : public AssetRequiest<Sprite> {
public:
    SlowPicture() : AssetRequiest("slow") {}
    bool keepWaiting() const override { return !loadedObj; }
    void Arrive(const Ref<Sprite>& sprite) { loadedObj = sprite; }
};

TEST_F(LookTest, ASlowPictureNeverReplacesANewerOne) {
    const auto icon =
        Show(R"(<object name="Icon"> <GenericIconViewer m_Thumbnail="@Picture"/> <object name="Picture"> <Image/> </object> </object>)");
    const auto viewer = icon->Get<GenericIconViewer>();
    const auto image = icon->Child("Picture")->Get<Image>();
    const Ref<Sprite> first = NewAsset<Sprite>(), second = NewAsset<Sprite>();
    const auto slow = std::make_shared<SlowPicture>(), slower = std::make_shared<SlowPicture>();

    viewer->SetThumbnailAsync(slow);
    EXPECT_FALSE(image->enabled());                           // instead of a white board
    viewer->SetThumbnailAsync(slower);
    slow->Arrive(first);
    Frames(2);
    EXPECT_FALSE(image->enabled());
    icon->SetActive(false);                                   // loading goes on while the icon is hidden
    slower->Arrive(second);
    Frames(2);
    EXPECT_EQ(image->sprite(), second);
    EXPECT_TRUE(image->enabled());
}
