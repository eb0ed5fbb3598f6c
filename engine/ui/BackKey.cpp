/*
 * Keeps weak listeners sorted by place and offers the Back key from the last one down until one
 * takes it.
 */
#include "engine/ui/BackKey.h"

namespace Engine {

std::vector<std::weak_ptr<const BackKey::Listener>> BackKey::listeners;

BackKey::BackKey(Place place, std::function<bool()> take)
    : listener(std::make_shared<Listener>(Listener{place, std::move(take)})) {
    // The search below uses each lock unchecked, so ended listeners must go first.
    std::erase_if(listeners, [](const auto& other) { return other.expired(); });
    const auto above = std::ranges::find_if(listeners, [&](const auto& other) { return other.lock()->place > place; });
    listeners.insert(above, listener);
}

void BackKey::Press() {
    const auto asked = listeners;  // others come and go meanwhile
    for (auto each = asked.rbegin(); each != asked.rend(); ++each) {
        const auto listener = each->lock();
        if (listener && listener->take()) return;
    }
}

}  // namespace Engine
