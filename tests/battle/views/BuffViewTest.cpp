/*
 * Checks which effect a buff is given and when and where it is seen. The first test asks the
 * naming function alone. The others tell a scripted battle, in text messages, that buffs come and
 * go, run a frame, and look for the effect by a part of its name. Steps within a test build on
 * each other, since buffs stay until they are ended or the battle is shown anew.
 */
#include "battle/views/BuffView.h"

#include <gmock/gmock.h>

#include "battle/views/BuffEffectName.h"
#include "engine/render/LineRenderer.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using namespace Engine;

TEST(BuffEffectNameTest, EachKindOfBuffHasABundleOfItsOwn) {
    const struct {
        BuffId id;
        const char *bundle, *asset;
    } cases[] = {
        {BuffId::INVULNERABLE, "ingame/vfx/common", "VFX_BUFF_INVULNERABLE"},
        {BuffId::SKI00303_Stun, "ingame/object/skill/ski00303", "VFX_BUFF_SKI00303_Stun"},
        {BuffId::SKI02001_Mark, "ingame/object/skill/ski02001", "VFX_BUFF_SKI02001_Mark3"},
        {BuffId::CMB001_Slow, "ingame/object/combo/cmb001", "VFX_BUFF_CMB001_Slow"},
        {BuffId::MAN010_TrueVision, "ingame/object/mantra/man010", "VFX_BUFF_MAN010_TrueVision"},
        {BuffId::MAN101_Stun, "ingame/object/mantra/man101", "VFX_BUFF_MAN101_Stun"},
        {BuffId::MAN101_Mount, "ingame/object/mantra/man101var/007", "VFX_BUFF_MAN101_Mount_007"},
        {BuffId::RUN9000, "ingame/vfx/common", "VFX_BUFF_RUN9000"},
    };
    for (const auto& [id, bundle, asset] : cases) {
        // The same 3 and 7 go to every case, but they show in just two: 3 ends the name of the
        // mark, and 7 becomes the 007 in the mount's bundle and asset.
        const auto name = BuffEffectName::Of(id, 3, 7);
        EXPECT_EQ(name->bundle, bundle) << id;
        EXPECT_EQ(name->asset, asset) << id;
    }
    // An unknown id must give an empty result rather than a made-up name.
    EXPECT_FALSE(BuffEffectName::Of(BuffId(999))) << "the server may know more of them";
}

class BuffViewTest : public testing::Test {
protected:
    // Hero 1 is the player's own. Hero 2 is of the other faction and has no vision entry, so he
    // stays unseen until a vision_changed message. Both stand at the origin.
    static constexpr const char* Heroes = R"(
        synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
        object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 2 position {} }
        object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 position {} })";

    BuffViewTest() { battle.Show(Heroes); }

    // The unit is both the bearer and the target. Further fields of the buff can be given as text
    // in `more`. The frame lets the view take up the message before the test looks.
    void Apply(int unit, BuffId id, const std::string& more = {}) {
        battle.Tell(fmt::format("buff_applied {{ buffable: {0} buff {{ buff_id: {1} target_id: {0} {2} }} }}", unit,
                                int(id), more));
        battle.app.RunFrames(1);
    }
    void End(int unit, BuffId id) {
        battle.Tell(
            fmt::format("buff_removed {{ buffable: {0} buff {{ buff_id: {1} target_id: {0} }} }}", unit, int(id)));
        battle.app.RunFrames(1);
    }
    /// The effect, or none.
    static const SceneObject* Find(std::string_view name) {
        // Gives the first match, so a test should have just one effect of that name on screen.
        const auto shown = FindShown(name);
        return shown.empty() ? nullptr : shown.front();
    }

    ScriptedBattle battle;
};

TEST_F(BuffViewTest, ABuffIsSeenWhileItLastsAndItsUnitIsSeen) {
    Apply(1, BuffId::SKI00303_Stun);
    const SceneObject* stun = Find("_Stun");
    ASSERT_TRUE(stun);
    EXPECT_EQ(stun->GetTransform().GetPosition().y, 3.25f) << "above the head";
    End(1, BuffId::SKI00303_Stun);
    EXPECT_FALSE(Find("_Stun"));

    Apply(2, BuffId::SKI00302_Slow);
    EXPECT_FALSE(Find("_Slow")) << "nobody sees that hero";
    // The buff isn't told again: it came while the hero was unseen and must appear once he is
    // seen.
    battle.Tell("vision_changed { object_id: 2 faction: 1 seen: 1 }");
    battle.app.RunFrames(1);
    const SceneObject* slow = Find("_Slow");
    ASSERT_TRUE(slow);
    battle.Tell("vision_changed { object_id: 2 faction: 1 seen: -1 }");
    // No frame is run after the message, so the renderer has to be off at once. The effect is
    // asked through the pointer taken before.
    EXPECT_FALSE(slow->Get<Renderer>()->IsEnabled());
}

TEST_F(BuffViewTest, AMountLiftsWhatElseIsShownAndHidesSlowness) {
    Apply(1, BuffId::SKI00302_Slow);
    Apply(1, BuffId::SKI00103_Immortality);
    Apply(1, BuffId::MAN101_Mount);
    // No variant was given with the buff, so the name ends in 000.
    ASSERT_TRUE(Find("_Mount_000"));
    EXPECT_EQ(Find("_Mount_000")->GetTransform().GetPosition().y, 0);
    EXPECT_FALSE(Find("_Slow"));
    EXPECT_EQ(Find("_Immortality")->GetTransform().GetPosition().y, 0) << "on the ground, though its hero is higher";
    End(1, BuffId::MAN101_Mount);
    EXPECT_EQ(Find("_Immortality")->GetTransform().GetPosition().y, 0);
    // Slowness comes back without a new message, so the mount may hide it but must not drop it.
    EXPECT_TRUE(Find("_Slow"));
}

TEST_F(BuffViewTest, AChainLeadsToItsAnchor) {
    Apply(2, BuffId::SKI00401_Leash);
    battle.Tell("vision_changed { object_id: 2 faction: 1 seen: 1 }");
    battle.app.RunFrames(1);
    ASSERT_TRUE(Find("_Leash"));
    EXPECT_TRUE(Find("_Leash")->Get<LineRenderer>()->GetPoints().empty()) << "without one it leads nowhere";
    // Ended first, so that the next search finds the chain of hero 1 and not this one.
    End(2, BuffId::SKI00401_Leash);
    Apply(1, BuffId::SKI00401_Leash, "floats: 3 floats: 4 floats: 400");
    const auto* chain = Find("_Leash")->Get<LineRenderer>();
    // The first two floats are the anchor's x and z on the ground, 3 and 4. The other end is at
    // the hero, one above the origin; the third float shows in neither point.
    EXPECT_EQ(chain->GetPoints()[0], (Vec3{3, 0, 4}));
    EXPECT_EQ(chain->GetPoints()[1], (Vec3{0, 1, 0}));
    // An empty battle takes the heroes away without a buff_removed message, and the effect must go
    // all the same.
    battle.Show("");
    battle.app.RunFrames(2);
    EXPECT_FALSE(Find("_Leash")) << "it goes with its hero";
}

}  // namespace
}  // namespace Game
