// `BackKey`: a place in the list of those who take the phone's Back key. They are asked from the top: the first who has
// something to close takes the key, and nobody below him hears of it.
//
//     BackKey backKey;                                                                       // a field
//     backKey = BackKey(BackKey::Panels, [this] { return isOpen && std::exchange(isOpen, false); });
//
// It ends with its owner, or by `backKey = {}`.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace Engine {

class [[nodiscard]] BackKey {
public:
    /// From the lowest to the highest. Of two in one place, the later one stands above.
    enum Place : std::uint8_t {
        Screens,
        Panels,  // that lie open beside the screens
        Popups,
        Lists,  // that a widget has opened
        All,
    };

    BackKey() = default;
    /// `take` answers whether it had something to close.
    BackKey(Place place, std::function<bool()> take);

    /// Input calls this when the key goes down.
    static void Press();

private:
    struct Listener {
        Place place;
        std::function<bool()> take;
    };
    static std::vector<std::weak_ptr<const Listener>> listeners;  // the highest last

    std::shared_ptr<const Listener> listener;
};

}  // namespace Engine
