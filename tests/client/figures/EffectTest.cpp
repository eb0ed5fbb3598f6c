// Effects: what their names and their looks bring, and how long they last.
#include "client/figures/Effect.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"

namespace Client {
namespace {

using testing::Contains;
using testing::HasSubstr;

TEST(EffectTest, ANameBringsItsPiece) {
    constexpr std::pair<const char*, Piece> Cases[] = {
        {"castEffect", Piece::Cast}, {"projectileEffectAlly", Piece::Bolt}, {"hitEnemyEffect", Piece::Hit},
        {"waitEffect", Piece::Wait}, {"explosionEffect", Piece::Burst},     {"wallEffect", Piece::Area},
        {"dashEffect", Piece::Dash}, {"tetherEffect", Piece::Beam},         {"somethingNewEffect", Piece::Burst},
    };
    // The last name holds none of the known words and falls back to the burst.
    for (const auto& [name, piece] : Cases) EXPECT_EQ(FindPiece(name), piece) << name;
}

TEST(EffectTest, LooksSayWhatDiffers) {
    Engine::Log::Capture log;
    // A + parts the pieces. The first number is a piece's size and the second its seconds, which
    // stay empty when there is but one number.
    const auto pieces = ReadLooks("burst 2.5 fire + cast 1 0.4");
    ASSERT_EQ(pieces.size(), 2u);
    EXPECT_EQ(pieces[0].piece, Piece::Burst);
    EXPECT_EQ(pieces[0].size, 2.5f);
    EXPECT_FALSE(pieces[0].seconds);
    EXPECT_EQ(pieces[0].colors->mid, FindElement("fire")->mid);
    EXPECT_EQ(pieces[1].seconds, 0.4f);
    EXPECT_TRUE(log.Lines().empty());
    for (const char* wrong : {"boom", "burst mauve", "3 burst", "burst 2x"}) {
        // Emptied first, so that each wrong text has to be found among the lines of its own call.
        // Bad looks are logged, not thrown.
        log.Clear();
        ReadLooks(wrong);
        EXPECT_THAT(log.Lines(), Contains(HasSubstr(wrong)));
    }
}

TEST(EffectTest, ABurstEndsByItselfAndAnAreaWhenItIsStopped) {
    Engine::App app;
    const auto show = [](const char* looks) -> Effect& {
        auto& effect = Engine::SceneObject::Create("effect").Add<Effect>();
        effect.SetLooks(looks, {}, 1);
        effect.Play();
        return effect;
    };
    const Effect& burst = show("burst");
    Effect& area = show("area");
    // The two runs of 0.3 put the burst's end between 0.3 and 0.6 seconds, while the area has no
    // end of its own.
    app.Run(0.3);
    EXPECT_TRUE(burst.IsAlive());
    app.Run(0.3);
    EXPECT_FALSE(burst.IsAlive());
    EXPECT_TRUE(area.IsAlive());
    area.Stop();
    // Stop() begins the fading: the area is still alive 0.1 seconds later and gone after 0.4.
    app.Run(0.1);
    EXPECT_TRUE(area.IsAlive()) << "it fades";
    app.Run(0.3);
    EXPECT_FALSE(area.IsAlive());
}

}  // namespace
}  // namespace Client
