// Lists of ids as messages hold them: plain numbers.
#pragma once

#include <cstdint>
#include <vector>

namespace Client {

template <class Id>
std::vector<Id> ReadIds(const auto& numbers) {
    std::vector<Id> ids;
    for (const std::int32_t number : numbers) ids.push_back(Id(number));
    return ids;
}

template <class Id>
void WriteIds(const std::vector<Id>& ids, auto& numbers) {
    for (const Id id : ids) numbers.Add(static_cast<std::int32_t>(id));
}

}  // namespace Client
