// `ObservableList<T>`: a list that tells when it changes.
//
//     equipments.Replace({EquipmentId::EQU0001, EquipmentId::NONE});   // one change, however much is new
#pragma once

#include <algorithm>
#include <functional>
#include <stdexcept>
#include <vector>

#include "game/mvc/Observable.h"

namespace Game {

// Changing methods alter the items first and then raise `Changed` once, so handlers already read
// the new list, though they aren't told what differs. `Remove` and `RemoveAll` stay silent when
// nothing matches; `Replace` announces even equal contents.
template <class T>
class ObservableList final : public IObservable<> {
public:
    int Count() const { return static_cast<int>(items.size()); }
    auto begin() const { return items.begin(); }
    auto end() const { return items.end(); }
    const T& operator[](int index) const { return items[Checked(index, Count())]; }
    /// An element that is changed so is announced by `TriggerChange`.
    T& operator[](int index) { return items[Checked(index, Count())]; }
    // The live list, not a copy: later changes show through it, and may invalidate iterators taken
    // from it.
    const std::vector<T>& GetItems() const { return items; }
    bool Contains(const T& item) const { return std::find(begin(), end(), item) != end(); }

    void Add(T item) {
        items.push_back(std::move(item));
        Changed.Raise();
    }
    void AddRange(std::vector<T> range) { InsertRange(Count(), std::move(range)); }
    void Replace(std::vector<T> range) {
        items = std::move(range);
        Changed.Raise();
    }
    void Clear() { Replace({}); }
    void Insert(int index, T item) { InsertRange(index, {std::move(item)}); }
    void InsertRange(int index, std::vector<T> range) {
        // The end counts as a place: with 3 items, index 3 appends and 4 throws before anything is
        // inserted.
        items.insert(items.begin() + Checked(index, Count() + 1), range.begin(), range.end());
        Changed.Raise();
    }
    // Takes out the first equal element only; further duplicates stay.
    bool Remove(const T& item) {
        const auto found = std::find(items.begin(), items.end(), item);
        if (found == items.end()) return false;
        items.erase(found);
        Changed.Raise();
        return true;
    }
    /// Answers how many elements were removed.
    int RemoveAll(const std::function<bool(const T&)>& condition) {
        const int removed = static_cast<int>(std::erase_if(items, condition));
        if (removed > 0) Changed.Raise();
        return removed;
    }
    // With 3 items, index 3 passes the first check in `Part` but leaves room for 0 elements, so
    // the count of 1 throws.
    void RemoveAt(int index) { RemoveRange(index, 1); }
    void RemoveRange(int index, int count) {
        const auto [first, last] = Part(index, count);
        items.erase(first, last);
        Changed.Raise();
    }
    void Reverse() { Reverse(0, Count()); }
    void Reverse(int index, int count) {
        const auto [first, last] = Part(index, count);
        std::reverse(first, last);
        Changed.Raise();
    }
    void Sort() { Sort(std::less<T>()); }
    template <class Less>
    void Sort(Less less) {
        Sort(0, Count(), less);
    }
    template <class Less>
    void Sort(int index, int count, Less less) {
        const auto [first, last] = Part(index, count);
        // Stable, so elements that `less` ranks equal keep their order.
        std::stable_sort(first, last, less);
        Changed.Raise();
    }
    void TriggerChange() { Changed.Raise(); }

private:
    static int Checked(int index, int end) {
        if (index < 0 || index >= end) throw std::out_of_range("no place " + std::to_string(index) + " in the list");
        return index;
    }
    // Checks the index first, as the room for `count` is reckoned from it: with 5 items and index
    // 2, counts 0 to 3 pass. Comparing `count` with what is left also avoids adding two unchecked
    // numbers, which could overflow.
    auto Part(int index, int count) {
        Checked(index, Count() + 1);
        Checked(count, Count() - index + 1);
        return std::pair(items.begin() + index, items.begin() + index + count);
    }

    std::vector<T> items;
};

}  // namespace Game
