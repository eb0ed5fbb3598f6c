/*
 * Checks that stored settings reach the things they govern: the phone's graphics, the shader
 * number for outlines, the volumes of the sound engine, and cameras and lights in a scene. The
 * tests change settings through the setters, before and after the appliers start, and then read
 * the scripted phone, the engine or the components. Some also clear the loaded data, since the
 * appliers must follow whatever settings are read next.
 */
#include "client/settings/SettingsAppliers.h"

#include <gmock/gmock.h>

#include "client/settings/LocalSettings.pb.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/core/Deflate.h"
#include "engine/core/Files.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/render/Light.h"
#include "engine/render/Shaders.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using namespace PersistentLocalData;
using Engine::Sound::GetParameter;
using testing::ElementsAre;

// Stands in for the camera of a battle and keeps the last offset it was given, so that a test can
// read it.
struct BattleCamera : Engine::Component, IGameCamera {
    void SetOffset(const Engine::Vec3& newOffset) override { offset = newOffset; }
    Engine::Vec3 offset;
};
ENGINE_COMPONENT(BattleCamera);

struct SettingsAppliersTest : testing::Test {
    const DataFolder folder;
    Engine::ScriptedDevice phone;
};

TEST_F(SettingsAppliersTest, GraphicsAreThoseThatThePlayerWants) {
    Engine::App app({.width = 2340, .height = 1080});
    SetOutline(true);
    SetGraphic(2);
    SetHighFrameRate(true);
    phone.refreshRate = 90;
    GraphicsSetting::Initialize();
    ClearData();
    EXPECT_FALSE(Settings().outline) << "also after another account signed in";
    EXPECT_EQ(Engine::Shaders::GetNumber("Trivanta_Outline"), 0);
    // The height goes to 720 and the width keeps the shape of the screen: 2340 * 720 / 1080 =
    // 1560. A screen of 90 Hz still gets 60 frames.
    EXPECT_THAT(phone.TakeCalls(), ElementsAre("SetQuality 2", "SetResolution 1560 720", "SetTargetFrameRate 60"));
    EXPECT_EQ(app.GetOptions().height, 720);

    SetOutline(true);
    EXPECT_EQ(Engine::Shaders::GetNumber("Trivanta_Outline"), 1.5f);
    SetGraphic(0);
    phone.refreshRate = 50;
    SetHighFrameRate(true);
    // A rate of -1 tells nothing about the screen, so the high frame rate falls back to the usual
    // 30; at 50 Hz it was 50.
    phone.refreshRate = -1;
    SetHighFrameRate(true);
    SetHighFrameRate(false);
    EXPECT_THAT(phone.TakeCalls(),
                ElementsAre("SetQuality 0", "SetTargetFrameRate 50", "SetTargetFrameRate 30", "SetTargetFrameRate 30"));
}

TEST_F(SettingsAppliersTest, VolumesFollowTheirSwitches) {
    Engine::App app;
    SetSfx(false);
    SoundSetting::Initialize();
    EXPECT_EQ(GetParameter("BGM"), 100);
    EXPECT_EQ(GetParameter("VO"), 0);
    SetBgm(false);
    // A volume set while its switch is off must stay silent, yet be kept: 40 is heard once the
    // switch is on again.
    SetBgmVolume(40);
    EXPECT_EQ(GetParameter("BGM"), 0);
    SetBgm(true);
    SetSfxVolume(70);
    SetSfx(true);
    EXPECT_EQ(GetParameter("BGM"), 40);
    EXPECT_EQ(GetParameter("SFX"), 70);
    // Voices have no switch here; they follow the one for effects, and its volume.
    EXPECT_EQ(GetParameter("VO"), 70);

    // Other data come in the place of these, as when another account signs in.
    Trivanta::LocalData::ProtoSettingsData other = Settings().ToProto();
    other.set_bgmvolume(15);
    Engine::Files::Write(folder.path + "/" + SettingsFile, Engine::Deflate(other.SerializeAsString()));
    ClearData();
    // Called for its effect: after ClearData this reads the file written above, and the 15 in it
    // must reach the sound engine without a setter.
    Settings();
    EXPECT_EQ(GetParameter("BGM"), 15);
    SetBgmVolume(20);
    EXPECT_EQ(GetParameter("BGM"), 20);
}

TEST_F(SettingsAppliersTest, CamerasAndLightsFollow) {
    Engine::App app;
    SetShadow(false);
    SetCameraDistance(7);
    Engine::SceneObject& eye = Engine::SceneObject::Create("eye");
    auto& camera = eye.Add<BattleCamera>();
    eye.Add<CameraHeight>();
    // The distance of 7 was set before the camera existed, so this offset already follows from it;
    // the smaller distance of 1 below lifts the camera.
    const Engine::Vec3 low = camera.offset;
    auto& light = Engine::SceneObject::Create("sun").Add<Engine::Light>();
    light.GetObject().Add<Shadow>();
    EXPECT_FALSE(light.IsEnabled());
    SetShadow(true);
    SetCameraDistance(1);
    EXPECT_TRUE(light.IsEnabled());
    EXPECT_GT(camera.offset.y, low.y);
}

}  // namespace
}  // namespace Client
