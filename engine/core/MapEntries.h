// Maps in messages: lists of entries with a `key` and a `value`, whose order of arrival players see on their screens.
//
//     for (const auto& [energy, reward] : InArrivalOrder(reply.energy_rewards())) AddReward(energy, reward);
//     const bool following = Find(reply.followingstatus(), slot).value_or(false);
//
// Both hand out copies, so the message may go.
#pragma once

#include <optional>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

namespace Engine {

template <class List>
using MapKey = std::decay_t<decltype(std::declval<const List&>().begin()->key())>;
template <class List>
using MapValue = std::decay_t<decltype(std::declval<const List&>().begin()->value())>;

/// Lists each key once, where it came first, with the value that came last.
template <class List>
std::vector<std::pair<MapKey<List>, MapValue<List>>> InArrivalOrder(const List& entries) {
    std::vector<std::pair<MapKey<List>, MapValue<List>>> ordered;
    std::unordered_map<MapKey<List>, std::size_t> places;
    for (const auto& entry : entries) {
        const auto [place, isNew] = places.try_emplace(entry.key(), ordered.size());
        if (isNew) {
            ordered.emplace_back(entry.key(), entry.value());
        } else {
            ordered[place->second].second = entry.value();
        }
    }
    return ordered;
}

template <class List>
std::optional<MapValue<List>> Find(const List& entries, const MapKey<List>& key) {
    std::optional<MapValue<List>> found;
    for (const auto& entry : entries) {
        if (entry.key() == key) found = entry.value();
    }
    return found;
}

}  // namespace Engine
