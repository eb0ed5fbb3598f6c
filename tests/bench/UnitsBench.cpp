/*
 * Times how a hero's model takes in a state from the network, once with a state that differs each
 * time and once with the same one. `Fight` prepares the content, sets up a battle with a game mode
 * and builds the hero from version 1. A `Fight` has to exist before a benchmark calls `MakeState`,
 * which reads the buff table.
 */
#include "content/Packer.h"
#include "engine/core/App.h"
#include "game/BuffType.h"
#include "game/mode/Classic.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/tables/BuffData.h"
#include "game/units/KsatriyaModel.h"
#include "tests/bench/Goal.h"
#include "tests/game/TestBattle.h"

namespace Game {

namespace {

using trivanta::game::ObjectNetworkData;

/// A hero in the middle of a match, all of whose figures somebody follows.
class Fight {
public:
    Fight() {
        Content::Prepare();
        TestBattle::Make().SetGameMode(Engine::Make<Classic>());
        hero = MakeModel<KsatriyaModel>(MakeState(1));
        // Asks for each figure once, from 1 on, and drops the results: the asking is what counts.
        for (int i = 1; i < int(Statistic::Count); ++i) hero->Get(Statistic(i));
    }

    /// With 20 buffs of the kinds that figures count, and 6 items. `version` makes all of it different.
    static ObjectNetworkData MakeState(int version) {
        ObjectNetworkData state;
        state.mutable_position()->set_position_x(static_cast<float>(version));
        state.set_ksatriya_id(int(KsatriyaId::KSA007));
        state.set_level(10 + version);
        state.set_current_hp(1000.0f + static_cast<float>(version));
        state.set_vision(7);
        for (int i = 0; i < 4; ++i) state.add_skill_list(100 + i);
        const auto items = Engine::ValuesOf<EquipmentId>();
        // Version 1 takes items 26 to 31 and version 2 takes 32 to 37, so the two share none.
        for (int i = 0; i < 6; ++i) state.add_equipments(int(items[std::size_t(20 + 6 * version + i)]));
        int skipped = 20 * version;
        for (const BuffId id : Engine::ValuesOf<BuffId>()) {
            if (state.buffs_size() == 20) break;
            if (NameOf(id).find("BUFF_") != std::string::npos) continue;  // marks a range
            // A buff without a value does not use up the count, as the test for zero comes first.
            // Version 1 passes over 20 buffs and takes the 21st to 40th, version 2 the 41st to
            // 60th.
            if (BuffData::GetFloat(id, BuffParameter::Value) == 0 || skipped-- > 0) continue;
            auto* buff = state.add_buffs();
            buff->set_buff_id(int(id));
            buff->set_buff_level(1);
            buff->set_start_time(1000 * version);
            buff->set_stack_count(1);
        }
        return state;
    }

    Engine::App app;
    std::shared_ptr<KsatriyaModel> hero;
};

void AHeroTakesANewState(benchmark::State& state) {
    Fight fight;
    const ObjectNetworkData states[] = {Fight::MakeState(1), Fight::MakeState(2)};
    // Starts with index 1, which is version 2, as the hero was built from version 1. So the first
    // pass is a change too.
    for (int i = 0; auto _ : state) fight.hero->SynchronizeModel(states[++i % 2]);
}
GOAL(AHeroTakesANewState, 20us);

void AHeroTakesTheSameStateAgain(benchmark::State& state) {
    Fight fight;
    const ObjectNetworkData same = Fight::MakeState(1);
    for (auto _ : state) fight.hero->SynchronizeModel(same);
}
GOAL(AHeroTakesTheSameStateAgain, 20us);

}  // namespace
}  // namespace Game
