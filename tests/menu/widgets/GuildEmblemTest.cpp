/*
 * Checks the three pictures that make up a guild's emblem, changing parts and colours and
 * comparing what is really drawn.
 */
#include "menu/widgets/players/GuildEmblem.h"

#include <gmock/gmock.h>

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "peers/stage/Stage.h"
#include "tests/support/PutAlone.h"

namespace Menu {
namespace {

using testing::ElementsAre;

// The stage is declared first so that it exists when the emblem is put on it.
struct GuildEmblemTest : testing::Test {
    /// Each layer's picture with its amount of red.
    std::vector<std::string> Look() const {
        std::vector<std::string> layers;
        // The order of the names is the order of the layers. Red is kept from 0 to 1, so it is
        // scaled to 255 and rounded.
        for (const char* name : {"imagePart1", "imagePart2", "imagePart3"}) {
            const auto& image = *emblem->GetObject().Find(name)->Get<Engine::Image>();
            layers.push_back(fmt::format("{} {:.0f}", image.GetSprite() ? image.GetSprite()->name : "none",
                                         image.GetColor().r * 255));
        }
        return layers;
    }
    Peers::Stage stage;
    Engine::Ref<GuildEmblem> emblem = PutAlone<GuildEmblem>();
};

TEST_F(GuildEmblemTest, ItsFigureIsCutToItsBase) {
    EXPECT_THAT(Look(), ElementsAre("EMB101 201", "EMB201_1 41", "EMB301 234"));
    emblem->SetEmblemData(202);
    emblem->SetEmblemData(105);
    // The base's last digit picks the cut of the figure: on base 105, figure 202 becomes EMB202_5.
    // Choosing the base afterwards has to cut the figure again.
    EXPECT_THAT(Look(), ElementsAre("EMB105 201", "EMB202_5 41", "EMB301 234"));
    emblem->SetEmblem({{{101, 1}, {203, 10}, {307, 19}}});
    EXPECT_THAT(Look(), ElementsAre("EMB101 201", "EMB203_1 116", "EMB307 44"));
}

TEST_F(GuildEmblemTest, WhatIsUnknownChangesNothing) {
    emblem->SetEmblemData(150);
    // The first number is the colour and the second the layer, counted from 0, so there is no
    // layer 5. The later call with 25 and 0 recolours the first layer only.
    emblem->SetEmblemColor(3, 5);
    emblem->SetEmblem({});  // a guild that never chose one
    EXPECT_THAT(Look(), ElementsAre("EMB101 201", "EMB201_1 41", "EMB301 234"));
    emblem->SetEmblemColor(25, 0);
    EXPECT_THAT(Look(), ElementsAre("EMB101 255", "EMB201_1 41", "EMB301 234"));
}

}  // namespace
}  // namespace Menu
