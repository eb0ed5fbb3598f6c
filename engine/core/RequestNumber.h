// "Is this still what the player looks at?": numbers the requests of a tile, page or panel, so that late answers drop.
//
//     const auto request = requests.Next();
//     const auto name = co_await LoadName(id);
//     if (!request.IsLatest()) co_return;
#pragma once

#include <cstdint>

namespace Engine {

class RequestNumber {
public:
    class Request {
    public:
        bool IsLatest() const { return *latest == number; }

    private:
        friend RequestNumber;
        Request(const std::uint32_t* latest, std::uint32_t number) : latest(latest), number(number) {}
        const std::uint32_t* latest;
        std::uint32_t number;
    };

    /// Makes all earlier requests late ones. For members of the coroutine's own object.
    Request Next() { return {&latest, ++latest}; }
    void Drop() { ++latest; }

private:
    std::uint32_t latest = 0;
};

}  // namespace Engine
