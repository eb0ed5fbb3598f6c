/*
 * Hands a stone to a killer and lets its holder turn one hero of his side. Give starts the time
 * limit and, for a bot, has Choose called a second later for the bot itself; a player's choice
 * goes through the same Choose. Describe copies the state into the data for clients.
 */
#include "peers/battle/Stone.h"

#include "game/mode/RaksatriyaManager.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "peers/battle/Hero.h"
#include "peers/battle/Match.h"

namespace Peers {

constexpr int Nobody = -1;  // a 0 would tell nothing

void Stone::Give(const Hero& killer) {
    constexpr int thinkTime = 1000;
    holderId = killer.GetId();
    endTime = match.field.now + Game::RaksatriyaManager::TransformationStoneDuration;
    match.field.After(Game::RaksatriyaManager::TransformationStoneDuration, [this, end = endTime] {
        // A later Give moves endTime on, so the timer of an earlier stone finds another end and
        // leaves the new holder alone.
        if (endTime == end) holderId = Nobody;
    });
    if (!killer.IsPlayed()) {
        match.field.After(thinkTime, [this, &killer] { Choose(killer, killer.GetId()); });
    }
}

void Stone::Choose(const Hero& holder, int targetId) {
    if (holder.GetId() != holderId) return;
    for (Hero* hero : match.GetHeroes()) {
        if (hero->GetId() != targetId || hero->IsEnemyOf(holder) || !hero->IsAlive()) continue;
        hero->Transform();
        chosenId = targetId;
        // The level is kept as it was at the change; later levels don't alter it.
        chosenLevel = hero->GetModel().level;
        holderId = Nobody;
    }
}

void Stone::Describe(trivanta::game::SynchronizedData& data) const {
    const auto* chosen = dynamic_cast<const Hero*>(match.field.Find(chosenId));
    data.set_raksasa_killer_id(holderId);
    data.set_raksasa_chooser_start_time(endTime);
    data.set_raksatriya_obj_id(chosen && chosen->GetModel().IsRaksatriya() ? chosenId : Nobody);
    data.set_raksatriya_level(chosenLevel);
}

}  // namespace Peers
