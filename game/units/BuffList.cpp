/*
 * Keeps a unit's buffs in order of arrival, beside two tallies, by type and by id, so that `Has`
 * needs no search. Adding, removing and replacing bring list and tallies up to date first and call
 * `Announce` last, so a handler that asks the list finds the finished change.
 */
#include "game/units/BuffList.h"

#include <algorithm>

#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/protocol/ProtoTool.h"

namespace Game {

BuffList::Item BuffList::Find(const Condition& condition) const {
    const auto found = std::find_if(begin(), end(), [&](const Item& buff) { return condition(*buff); });
    return found == end() ? nullptr : *found;
}
BuffList::Item BuffList::Find(BuffType type) const {
    return Find([type](const Buff& buff) { return buff.buffType == type; });
}
BuffList::Item BuffList::Find(BuffId id) const {
    return Find([id](const Buff& buff) { return buff.buffId == id; });
}

void BuffList::Add(Item buff) {
    // Read before the move below, which leaves `buff` empty.
    const BuffType type = buff->buffType;
    Count(*buff, 1);
    buffs.push_back(std::move(buff));
    Announce({type});
}

bool BuffList::Remove(const Item& buff) {
    const auto found = std::find(buffs.begin(), buffs.end(), buff);
    if (found == buffs.end()) return false;
    // This copy keeps the buff alive for the two calls after the erase. `buff` itself may refer to
    // the very element that is erased.
    const Item removed = *found;
    buffs.erase(found);
    Count(*removed, -1);
    Announce({removed->buffType});
    return true;
}

int BuffList::RemoveAll(const Condition& condition) {
    std::vector<BuffType> types;
    // The predicate also counts and collects, which works because it runs exactly once for each
    // buff. `condition` must not touch the list, which is half rearranged meanwhile.
    std::erase_if(buffs, [&](const Item& buff) {
        if (!condition(*buff)) return false;
        types.push_back(buff->buffType);
        Count(*buff, -1);
        return true;
    });
    const int removed = static_cast<int>(types.size());
    if (removed > 0) Announce(std::move(types));
    return removed;
}

void BuffList::Replace(std::vector<Item> newBuffs) {
    std::vector<BuffType> types;
    types.reserve(buffs.size() + newBuffs.size());
    buffTypeCount.Clear();
    buffIdCount.Clear();
    // Old types are told on as well as new ones, so followers of a type that vanished hear of it.
    // Clearing a list that is empty already still raises `Changed`.
    for (const Item& buff : buffs) types.push_back(buff->buffType);
    for (const Item& buff : newBuffs) {
        types.push_back(buff->buffType);
        Count(*buff, 1);
    }
    buffs = std::move(newBuffs);
    Announce(std::move(types));
}

void BuffList::SetStates(const States& states) {
    std::vector<Item> newBuffs;
    newBuffs.reserve(static_cast<std::size_t>(states.size()));
    for (const auto& state : states) newBuffs.push_back(std::make_shared<Buff>(state));
    Replace(std::move(newBuffs));
}

void BuffList::FillStates(States* states) const { ProtoTool::Fill(states, buffs, &Buff::ToState); }

void BuffList::Dispose() {
    buffs.clear();
    buffTypeCount.Clear();
    buffIdCount.Clear();
    observables.clear();
    IObservable<>::Dispose();
}

void BuffList::Count(const Buff& buff, int change) {
    buffTypeCount.Add(buff.buffType, change);
    buffIdCount.Add(buff.buffId, change);
}

void BuffList::Announce(std::vector<BuffType> types) {
    // `unique` drops only neighbours that are equal, hence the sort: Stun, Root, Stun ends as two
    // types, each raised once.
    std::sort(types.begin(), types.end());
    types.erase(std::unique(types.begin(), types.end()), types.end());
    Changed.Raise();
    for (const BuffType type : types) {
        // Looks the type up without creating an entry for types that nobody has asked for.
        if (const auto found = observables.find(type); found != observables.end()) found->second.Changed.Raise();
    }
}

}  // namespace Game
