// `BuffList`: the buffs of one unit, in the order in which they came.
//
//     if (unit.buffList.Has(BuffType::Stun)) ...
//     unit.buffList.Changed.Add(this, &BuffIcons::Rebuild);                             // anything
//     unit.buffList.Observable(BuffType::Root).Changed.Add(this, &Trail::OnRooted);     // one type
//
// A change tells those who follow the list first, then those who follow a type that came, went or stayed in it.
#pragma once

#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

#include "game/mvc/Observable.h"
#include "game/units/Buff.h"

namespace google::protobuf {
template <class Element>
class RepeatedPtrField;
}

namespace Game {

class BuffList final : public IObservable<> {
public:
    using Item = std::shared_ptr<Buff>;
    using Condition = std::function<bool(const Buff&)>;
    using States = google::protobuf::RepeatedPtrField<trivanta::game::BuffState>;

    int Count() const { return static_cast<int>(buffs.size()); }
    const std::vector<Item>& GetItems() const { return buffs; }
    auto begin() const { return buffs.begin(); }
    auto end() const { return buffs.end(); }
    /// Throws for a place that the list doesn't have.
    const Item& operator[](int index) const { return buffs.at(static_cast<std::size_t>(index)); }

    bool Has(BuffType type) const { return buffTypeCount.Has(type); }
    bool Has(BuffId id) const { return buffIdCount.Has(id); }
    bool Exists(const Condition& condition) const { return Find(condition) != nullptr; }
    // The first buff that meets the condition, or none.
    Item Find(const Condition& condition) const;
    Item Find(BuffType type) const;
    Item Find(BuffId id) const;

    void Add(Item buff);
    /// False when it isn't in the list.
    bool Remove(const Item& buff);
    /// Answers how many buffs were removed.
    int RemoveAll(const Condition& condition);
    void Replace(std::vector<Item> newBuffs);
    void Clear() { Replace({}); }
    void TriggerChange() { Changed.Raise(); }

    /// Tells when buffs of a type change. The same one each time, for as long as the unit stands.
    IObservable<>& Observable(BuffType type) { return observables[type]; }

    void SetStates(const States& states);
    void FillStates(States* states) const;

    /// Empties the list and lets go of all handlers.
    void Dispose() override;

private:
    template <class Key>
    class Tally {
    public:
        bool Has(Key key) const {
            const auto found = counts.find(key);
            return found != counts.end() && found->second > 0;
        }
        void Add(Key key, int change) { counts[key] += change; }
        void Clear() { counts.clear(); }

    private:
        std::unordered_map<Key, int> counts;
    };

    void Count(const Buff& buff, int change);
    /// `types`: of the buffs that changed, in any order.
    void Announce(std::vector<BuffType> types);

    std::vector<Item> buffs;
    Tally<BuffType> buffTypeCount;
    Tally<BuffId> buffIdCount;
    std::unordered_map<BuffType, IObservable<>> observables;
};

}  // namespace Game
