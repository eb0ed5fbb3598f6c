// `KeyedRows`: the rows of a list, found again by their key, so that a refreshed list keeps the rows it has.
//
//     KeyedRows<int, FriendRow> rows;                                      // a field, set up once:
//     rows.SetUp(rowTemplate, list, [this](FriendRow& row) { row.Tapped.Add(this, ...); });  // once for each new row
//     for (int i = 0; i < friends.size(); ++i) rows.Place(friends[i].id, i)->SetData(friends[i]);
//     rows.Trim(friends.size());                                           // what stands behind goes
//
// Where a list's entries have no key of their own, their place serves as one: `rows.Place(i, i)`.
#pragma once

#include <functional>
#include <map>

#include "engine/scene/Component.h"

namespace Foundation {

template <class Key, class Row>
class KeyedRows {
public:
    using Prepare = std::function<void(Row& row)>;

    /// `prepareRow` is called for each new row, to subscribe to its events.
    void SetUp(const Engine::Ref<Row>& rowTemplate, const Engine::Ref<Engine::SceneObject>& rowParent,
               Prepare prepareRow = {}) {
        source = rowTemplate;
        parent = rowParent;
        prepare = std::move(prepareRow);
    }

    /// The row of that key, made when there is none, at that place in the list.
    Engine::Ref<Row> Place(const Key& key, int index) {
        Engine::Ref<Row>& row = rows[key];
        if (!row) {
            row = Engine::Instantiate(source, parent.Get());
            row->GetObject().SetActive(true);
            if (prepare) prepare(*row);
        }
        std::erase(order, key);
        const auto place = order.insert(order.begin() + std::min(index, static_cast<int>(order.size())), key);
        Stand(row->GetObject(), place == order.begin() ? nullptr : Find(place[-1]));
        return row;
    }
    Engine::Ref<Row> Find(const Key& key) const {
        const auto row = rows.find(key);
        return row == rows.end() ? nullptr : row->second;
    }
    void Remove(const Key& key) {
        const auto row = rows.find(key);
        if (row == rows.end()) return;
        Engine::Destroy(row->second);
        rows.erase(row);
        std::erase(order, key);
    }
    /// Lets go of all rows from the place `count` on.
    void Trim(std::size_t count) {
        while (order.size() > count) Remove(Key(order.back()));
    }
    void Clear() { Trim(0); }
    /// Shows one row as the chosen one, the others not. `Row` has `SetSelected(bool)`.
    void Select(const Key& chosen) {
        for (const auto& [key, row] : rows) row->SetSelected(key == chosen);
    }

    std::size_t Count() const { return order.size(); }
    /// The keys, in the order of the rows.
    const std::vector<Key>& GetKeys() const { return order; }
    /// How many other children stand before the rows.
    void SetFirstSibling(int index) { first = index; }

private:
    /// Rows that were removed stand among the others until the end of the frame.
    void Stand(Engine::SceneObject& row, const Engine::Ref<Row>& previous) {
        const int now = row.GetSiblingIndex();
        int place = first;
        if (previous) {
            place = previous->GetObject().GetSiblingIndex();
            if (now > place) ++place;  // else the others would close up when the row leaves its place
        }
        if (now != place) row.SetSiblingIndex(place);
    }

    Engine::Ref<Row> source;
    Engine::Ref<Engine::SceneObject> parent;
    Prepare prepare;
    std::map<Key, Engine::Ref<Row>> rows;
    std::vector<Key> order;
    int first = 0;
};

}  // namespace Foundation
