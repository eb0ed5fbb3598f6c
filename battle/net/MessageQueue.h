// `MessageQueue`: what has arrived and waits for the main thread. Any thread adds, in order.
#pragma once

#include <deque>
#include <mutex>
#include <optional>

#include "battle/net/Message.h"

namespace Game {

class MessageQueue {
public:
    void Add(Message message) {
        const std::lock_guard lock(mutex);
        messages.push_back(std::move(message));
    }
    /// The oldest, or none.
    std::optional<Message> Take() {
        const std::lock_guard lock(mutex);
        if (messages.empty()) return {};
        std::optional<Message> first(std::move(messages.front()));
        messages.pop_front();
        return first;
    }
    void Clear() {
        const std::lock_guard lock(mutex);
        messages.clear();
    }
    std::size_t Count() const {
        const std::lock_guard lock(mutex);
        return messages.size();
    }

private:
    mutable std::mutex mutex;
    std::deque<Message> messages;
};

}  // namespace Game
