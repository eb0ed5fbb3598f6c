// `CachedValue<T>`: the result of a formula over observables, computed anew when one of them announces a change, and
// announced itself only when it differs.
//
//     CachedValue<float> totalArmor{[this] { return baseArmor * (1 + armorPercentage * 0.01f); },
//                                   {&baseArmor, &armorPercentage}};
//
// It is an input like any other, so formulas build on each other. Reading it computes nothing.
#pragma once

#include <functional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/Owner.h"
#include "game/mvc/Observable.h"

namespace Game {

template <class T>
using CachedValueFormula = std::function<T()>;

template <class T>
class CachedValue final : public IObservable<T>, public Engine::Owner {
public:
    /// The inputs may end before this does, and this before them.
    explicit CachedValue(CachedValueFormula<T> formula, const std::vector<IObservable<>*>& inputs = {})
        : formula(std::move(formula)) {
        for (IObservable<>* input : inputs) input->Changed.Add(this, &CachedValue::Recalculate);
        Recalculate();
    }

    const T& GetValue() const override { return value; }

private:
    void Recalculate() {
        T newValue = formula();
        if (IsSame(newValue, value)) return;
        value = std::move(newValue);
        this->Announce(value);
    }
    static bool IsSame(const T& a, const T& b) {
        if constexpr (std::is_floating_point_v<T>) {
            if (a != a && b != b) return true;  // a result that stays undefined is no news
        }
        return a == b;
    }

    CachedValueFormula<T> formula;
    T value{};
};

}  // namespace Game
