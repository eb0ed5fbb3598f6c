/*
 * Puts the panel with a hero's details alone on a stage and reads its fields by name, with a hero,
 * with nobody, and while its skills are opened and closed.
 */
#include <gmock/gmock.h>

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "peers/stage/Stage.h"
#include "tests/support/PutAlone.h"

namespace Menu {
namespace {

using Game::KsatriyaId, Game::KsatriyaSkinId;
using testing::HasSubstr;
using testing::IsEmpty;

TEST(HeroWidgets, TellAllAboutAHeroAndNothingOfNobody) {
    Peers::Stage stage;
    const auto details = PutAlone<KsatriyaDetails>();
    details->Show(KsatriyaId::KSA003);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("nameText"), "Heron");
    EXPECT_EQ(stage.Read("epithetText"), "Still Water");
    EXPECT_EQ(stage.Read("roleText"), "Marksman");
    EXPECT_THAT(stage.Read("winRateText"), HasSubstr("%"));

    // The same panel is used again after a real hero, so whatever Heron left behind has to go: the
    // win rate disappears, and the skill buttons no longer open anything.
    details->Show(KsatriyaId::NONE);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("nameText"), "???");
    EXPECT_THAT(stage.Find("winRateText"), IsEmpty());
    stage.Tap("skillButtons");
    EXPECT_THAT(stage.Find("skillName"), IsEmpty());
}

// Skill buttons are told apart by their index. A second tap on the same button closes the
// description, and so does a tap anywhere else.
TEST(HeroWidgets, DescribeOneSkillAtATime) {
    Peers::Stage stage;
    PutAlone<KsatriyaDetails>()->Show(KsatriyaSkinId::KSA003_01);
    stage.Run(0.5);
    stage.Tap("skillButtons", 0);
    EXPECT_EQ(stage.Find("skillName").size(), 1u);
    EXPECT_THAT(stage.Read("skillCooldown"), HasSubstr(" / ")) << "one for each level";
    EXPECT_THAT(stage.Read("figureRows"), testing::Not(HasSubstr("Cooldown"))) << "it stands above already";
    stage.Tap("skillButtons", 0);
    EXPECT_THAT(stage.Find("skillName"), IsEmpty());
    // The fourth skill works by itself, so its description has no rows of figures.
    stage.Tap("skillButtons", 3);
    EXPECT_THAT(stage.Find("figureRows"), IsEmpty()) << "it works by itself";
    stage.touch.Tap({20, 20});  // somewhere else
    stage.Run(0.1);
    EXPECT_THAT(stage.Find("skillName"), IsEmpty());
}

}  // namespace
}  // namespace Menu
