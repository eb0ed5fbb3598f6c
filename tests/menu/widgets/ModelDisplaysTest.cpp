/*
 * Puts the displays of heroes and mounts on a stage and looks at the figures below them: their
 * designs, their tints, how far they are turned, and which sounds were asked for. Figures that
 * were replaced or closed are counted after a short run of the stage. One test is about the camera
 * that makes room for a side panel.
 */
#include <gmock/gmock.h>

#include "client/figures/Figure.h"
#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/heroes/VahanaDisplay.h"
#include "peers/stage/Stage.h"
#include "tests/support/PutAlone.h"

namespace Menu {
namespace {

using namespace Game;
using Engine::Vec2;
using testing::ElementsAre;
using testing::IsEmpty;

/// Alone on the screen, which it fills.
template <class T>
Engine::Ref<T> Put() {
    const Engine::Ref<T> display = PutAlone<T>();
    // Stretched over the whole screen so that a finger put down at a fixed point, as in the drag
    // below, lands on it.
    display->GetObject().GetRect()->Stretch();
    return display;
}

std::vector<Client::Design> DesignsOn(const Engine::Component& display) {
    std::vector<Client::Design> designs;
    for (const auto* figure : display.FindAllBelow<Client::Figure>()) designs.push_back(figure->GetDesign());
    return designs;
}

float YawOf(const Engine::Component& model) { return model.GetTransform().GetEuler().y; }

TEST(KsatriyaDisplay, LetsEachHeroMakeOneEntrance) {
    Peers::Stage stage;
    const Engine::Sound::Capture sounds;
    const auto display = Put<KsatriyaDisplay>();
    display->Show(KsatriyaId::KSA005);
    // Showing the same hero again is no new entrance, so the two sounds of the first call stay the
    // only ones.
    display->Show(KsatriyaId::KSA005);
    EXPECT_THAT(sounds.Events(), ElementsAre("Play_Display_KSA_005", "Play_VK_KSA005_Display"));
    display->Show(KsatriyaSkinId::KSA001_01);
    EXPECT_THAT(sounds.Events(), testing::IsSupersetOf({"Play_Display_KSA_001", "Play_VK_KSA001_Display"}))
        << "a skin without sounds has its hero's";
    // Gives the figure of the hero before time to go; after that exactly one is left.
    stage.Run(0.1);
    ASSERT_EQ(DesignsOn(*display).size(), 1u);
    EXPECT_EQ(DesignsOn(*display)[0].number, 1);

    display->Hide();
    for (const auto& sound : sounds.Entries()) EXPECT_FALSE(Engine::Sound::IsPlaying(sound.id)) << sound.event;
    display->Show(KsatriyaSkinId::KSA001_01);
    // Two sounds for each of three entrances. Hiding the display ends the entrance, so the same
    // skin makes a new one afterwards.
    EXPECT_EQ(sounds.Events().size(), 6u) << "who was away comes in again";
    display->Show(KsatriyaId::NONE);
    stage.Run(0.1);
    EXPECT_THAT(DesignsOn(*display), IsEmpty());
}

TEST(CustomizationCamera, MakesRoomForAPanelOnAnyScreen) {
    Peers::Stage stage;
    const Engine::Ref page = &Engine::SceneObject::Create("canvas");
    page->Add<Engine::Canvas>();
    // The adjuster is found by the name of its class, then built as a template and copied below
    // the canvas.
    const Engine::Ref source =
        &Engine::BuildPlainTemplate("adjuster", *Engine::FindClass("Menu::CustomizationCameraAdjuster"));
    const auto adjuster = Engine::Instantiate(source, page.Get());
    for (Engine::SceneObject* object : {adjuster.Get(), adjuster->Find("parentRect")}) object->GetRect()->Stretch();
    adjuster->Find("rightPanelRect")->GetRect()->SetWidth(480);
    stage.Run(0.1);
    // The lens moves by half the panel's share of the width: 480 of 1920 is 0.25, and half of that
    // is 0.125.
    EXPECT_FLOAT_EQ(adjuster->Find("displayCamera")->Get<Engine::Camera>()->GetLensShift().x, 0.125f);
}

TEST(KsatriyaDisplay, TurnsUnderAFingerAfterTheEntrance) {
    Peers::Stage stage;
    const auto display = Put<KsatriyaDisplay>();
    display->Show(KsatriyaId::KSA001);
    stage.Run(0.1);
    const auto* figure = display->FindBelow<Client::Figure>();
    const float before = YawOf(*figure);
    const auto drag = [&stage](float way) {
        const Vec2 start{600, 300};
        stage.touch.Press(start);
        // Moves in two parts, to half the way and then to its end, so that the display sees a drag
        // and not a jump.
        for (const float part : {0.5f, 1.0f}) stage.touch.Move(start + Vec2{way * part, 0});
        stage.touch.Release();
    };
    drag(-100);
    EXPECT_FLOAT_EQ(YawOf(*figure), before) << "it is busy";
    stage.Run(1.5);
    drag(-100);
    // The figure turns half a degree for each unit and against the sign of the movement: -100
    // gives +50. The same drag did nothing during the entrance.
    EXPECT_NEAR(YawOf(*figure), before + 50, 0.01);
}

// Three numbers stand for the three parts, and 0 leaves a part as it is. That is why the second
// call keeps the tint 0x5A3C78 from the first. In 101202 the hundreds digit names the second part
// and the last two digits the variant; 00 takes the tint away again.
TEST(KsatriyaDisplay, ChangesThePartsOfASkin) {
    Peers::Stage stage;
    const auto display = Put<KsatriyaDisplay>();
    const auto tints = [&] { return DesignsOn(*display).at(0).tints; };
    display->Show(KsatriyaSkinId::KSA001_01, 0, 101202, 0);
    EXPECT_THAT(tints(), ElementsAre(0, 0x5A3C78, 0));
    display->Show(KsatriyaSkinId::KSA001_01, 101101, 0, 101301);
    EXPECT_THAT(tints(), ElementsAre(0x2E5E8C, 0x5A3C78, 0x40404C));
    display->Show(KsatriyaSkinId::KSA001_01, 0, 101200, 0);
    EXPECT_THAT(tints(), ElementsAre(0x2E5E8C, 0, 0x40404C)) << "as it came";
    // Variant 99 doesn't exist, so the part stays without a tint and the others are untouched.
    display->Show(KsatriyaSkinId::KSA001_01, 0, 101299, 0);
    EXPECT_THAT(tints(), ElementsAre(0x2E5E8C, 0, 0x40404C)) << "there is no such variant";
}

TEST(VahanaDisplay, CarriesAnyHeroOnAnyMount) {
    Peers::Stage stage;
    const Engine::Sound::Capture sounds;
    const auto display = Put<VahanaDisplay>();
    const auto bodies = [&] {
        std::vector<std::string> names;
        // Lets a frame or more pass first, so that a figure just replaced isn't listed beside its
        // successor.
        stage.Run(0.1);
        for (const auto& design : DesignsOn(*display)) names.push_back(design.body + std::to_string(design.number));
        return names;
    };
    display->Show(VahanaSkinId::VHN001);
    display->UpdateKsatriyaPreview(KsatriyaId::KSA005);
    EXPECT_THAT(bodies(), ElementsAre("river ox0", "hero5"));
    // Only the mount is changed, and the hero chosen earlier has to be carried over to the new
    // one. Below, the hero changes and the mount stays.
    display->Show(VahanaSkinId::VHN002);
    EXPECT_THAT(bodies(), ElementsAre("cloud deer0", "hero5")) << "the hero stands before the mount";
    display->UpdateKsatriyaPreview(KsatriyaId::KSA001);
    EXPECT_THAT(bodies(), ElementsAre("cloud deer0", "hero1"));
    display->Close();
    EXPECT_THAT(bodies(), IsEmpty());
    // Unlike the hero's own display, this one makes no sound at any point.
    EXPECT_THAT(sounds.Events(), IsEmpty());
}

}  // namespace
}  // namespace Menu
