// Every hero's skills in a match with a server: each is seen, and nothing of it stays behind.
#include <gmock/gmock.h>

#include <set>

#include "battle/ClientGameManager.h"
#include "client/AudioEvent.h"
#include "content/battle/EffectTemplates.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/core/LowerCase.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/SkillTrait.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "peers/battle/BattleServer.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using namespace Engine;
using testing::IsEmpty;

/// The effects of skills and combos that are seen now, by their names.
std::set<std::string> FindSkillsShown() {
    // Collects bare names, without path or suffix, so that they can be compared with the names a
    // test wants.
    std::set<std::string> skills;
    const auto isSeen = [](const SceneObject& effect) {
        const auto renderers = effect.FindAllBelow<Renderer>();
        return std::ranges::any_of(renderers, [](const Renderer* each) { return each->IsEnabled(); });
    };
    for (const SceneObject* effect : FindShown("")) {
        const std::string& name = effect->GetName();
        const bool isAbility = name.find("/skill/") != name.npos || name.find("/combo/") != name.npos;
        // Views and controllers carry an ability's path too, but they aren't effects, so they are
        // left out by their endings.
        if (!isAbility || name.ends_with("_View") || name.ends_with("_Controller")) continue;
        if (name.find("VFX_BUFF") == name.npos && isSeen(*effect)) {
            // Takes what lies between the last slash before the colon and the colon: "a/skill/b:c"
            // gives "b". Without a colon, end is npos and the name runs to its end.
            const std::size_t end = name.find(':'), begin = name.rfind('/', end) + 1;
            skills.insert(name.substr(begin, end - begin));
        }
    }
    return skills;
}

/// A third of the heroes.
class SkillsTest : public testing::TestWithParam<int> {
protected:
    // Slots 0 to 2 are cast; this one is tried by attacking instead.
    static constexpr int Passive = 3;

    SkillsTest() {
        std::vector<KsatriyaId> ids;
        for (const KsatriyaId id : ValuesOf<KsatriyaId>()) {
            const int number = int(id);
            if (number > 0 && (number < 50 || number == 901)) ids.push_back(id);
        }
        auto setup = Peers::MakeBotSetup();
        for (int i = 0; i < 10; ++i) {
            setup.mutable_players(i)->set_ksatriya_id(int(ids.at(std::size_t(GetParam() * 10 + i))));
        }
        Client::AudioEvent::Load();
        // Made here rather than with the members, because it needs the setup and the audio events
        // are to be loaded first.
        server.emplace(NetAddress{"10.0.0.1", 7000}, setup);
        for (int i = 0; i < 10; ++i) GetHero(i).SetUser(i + 1);  // so that none acts by itself
        using namespace Foundation;
        // The scene has to be loaded before the current game manager is asked for below.
        app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
        const auto battle = ClientGameManager::Current();
        // Address and port must match those the server was made with. The credentials are those of
        // user 1, which is the hero at index 0.
        battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
        battle->SetCredential(1, 1);
        app.Run(3);
        for (int i = 0; i < 10; ++i) {
            GetHero(i).GainExperience(1e5f);
            // Goes round the slots three times rather than finishing one skill first. The passive
            // slot isn't raised.
            for (int times = 0; times < 3; ++times) {
                for (int slot = 0; slot < Passive; ++slot) GetHero(i).RaiseSkill(slot);
            }
        }
    }
    // Gives the server's hero, not the client's view of him, so changes reach the screen by way of
    // the network.
    Peers::Hero& GetHero(int index) { return *server->match->GetHeroes()[std::size_t(index)]; }

    /// Two by two, each before an enemy.
    void Gather() {
        for (int i = 0; i < 10; ++i) {
            // Away from camps, temples and tall grass.
            constexpr Vec2 Places[] = {{-26, 26}, {3, 17}, {0, 0}, {-3, -17}, {26, -26}};
            // Heroes i and i + 5 share a place and are shifted to opposite sides of it. At the
            // third place, hero 2 stands at (-0.8, -0.8) and hero 7 at (0.8, 0.8), about 2.3
            // apart.
            const Vec2 aside = Vec2{0.8f, 0.8f} * (i < 5 ? -1.0f : 1.0f);
            Peers::Hero& hero = GetHero(i);
            hero.Blink(Places[i % 5] + aside);
            hero.Heal(1e6f, hero);
            hero.RestoreMana(1e6f);
            // Attacks and movement left over from the round before would spoil the places just
            // taken.
            hero.SetAttacking(false);
            hero.Steer({});
        }
    }
    // Casts at the next hero of the same team if the ability helps, otherwise at the hero five
    // further on. A missing skill fails the test but leaves only this method, so the others still
    // cast.
    void Use(int index, int slot) {
        Peers::Hero& hero = GetHero(index);
        const auto skill = hero.FindSkill(slot);
        ASSERT_TRUE(skill) << index;
        const Peers::Ability ability(SkillData::GetData(skill->skillId), skill->level);
        const int enemy = (index + 5) % 10, team = index / 5 * 5, friendly = team + (index + 1) % 5;
        hero.CastSkill(slot, {}, GetHero(ability.IsHelp() ? friendly : enemy).GetId());
    }

    App app{{.frameLength = 0.05}};
    // Stands before the server, so that it is there when the server is made and still there when
    // it is destroyed.
    SimulatedNetwork network;
    std::optional<Peers::BattleServer> server;
};

TEST_P(SkillsTest, AreSeenAndEnd) {
    for (int slot = 0; slot <= Passive; ++slot) {
        Gather();
        app.Run(0.5);
        // Begins anew for every slot, so the sounds checked at the end belong to this round.
        const Sound::Capture sounds;
        std::set<std::string> wanted, shown;
        for (int i = 0; i < 10; ++i) {
            const auto want = [&wanted](const std::string& name) {
                // A skill without an effect for its view isn't expected to be seen. The name is
                // put in lower case to match the names FindSkillsShown returns.
                if (!Content::FindEffectNames("Game::" + name + "View").empty()) wanted.insert(Engine::LowerCase(name));
            };
            const int hero = int(GetHero(i).GetModel().originalId);
            // Further skills come by themselves after the first, but for heroes who have them in another body.
            const bool hasOtherBody = hero == 5 || hero == 22;
            for (const SkillId skill : ValuesOf<SkillId>()) {
                // The number holds the hero in its hundreds, a following skill in its tens and the
                // slot, counted from 1, in its last digit. So 213 is hero 2, a following skill,
                // slot 2.
                const bool isFollowing = int(skill) / 10 % 10 > 0;
                if (int(skill) / 100 != hero || int(skill) % 10 != slot + 1) continue;
                if (!isFollowing || !hasOtherBody) want(TextOf(skill));
            }
            if (slot == Passive) want(TextOf(ComboId(hero)));
            const auto skill = GetHero(i).FindSkill(slot);
            const bool charges =
                skill && SkillData::GetEnum<SkillActivationType>(skill->skillId, SkillParameter::ActivationType) ==
                             SkillActivationType::Charging;
            // Charging begins half a second before the cast, which comes in Use after the run
            // below.
            if (charges) GetHero(i).ChargeSkill(slot, true);
            if (slot == Passive) GetHero(i).SetAttacking(true, AttackButtonType::Ksatriya);
        }
        app.Run(0.5);
        for (const int team : {0, 5}) {  // one after the other, so that nobody is kept from it
            for (int i = team; i < team + 5 && slot < Passive; ++i) Use(i, slot);
            // Watches for five seconds in steps of 0.1, since a short effect would be missed by a
            // single look at the end. In the passive round nobody casts, but both spans are still
            // watched.
            for (int step = 0; step < 50; ++step) {
                app.Run(0.1);
                shown.merge(FindSkillsShown());
                // Keeps damage from adding up, as a dead hero couldn't show his skills.
                for (int i = 0; i < 10; ++i) GetHero(i).Heal(1e6f, GetHero(i));
            }
        }
        // Otherwise the attacks of the passive round would go on making effects during the wait.
        for (int i = 0; i < 10; ++i) GetHero(i).SetAttacking(false);
        app.Run(20);  // traps lie there for long

        std::set<std::string> unseen;
        // Needs both ranges sorted, which sets are. Effects that are shown but weren't wanted are
        // no failure here.
        std::ranges::set_difference(wanted, shown, std::inserter(unseen, unseen.end()));
        EXPECT_THAT(unseen, IsEmpty()) << "skill " << slot + 1;
        EXPECT_THAT(FindSkillsShown(), IsEmpty()) << "skill " << slot + 1;
        std::vector<std::string> endless;
        for (const auto& sound : sounds.Entries()) {
            // A sound without "Loop" in its name may still be ringing out; a loop that is still
            // playing was never stopped.
            if (sound.event.find("Loop") != sound.event.npos && Sound::IsPlaying(sound.id))
                endless.push_back(sound.event);
        }
        EXPECT_THAT(endless, IsEmpty()) << "skill " << slot + 1;
    }
}
INSTANTIATE_TEST_SUITE_P(Heroes, SkillsTest, testing::Values(0, 1, 2));

}  // namespace
}  // namespace Game
