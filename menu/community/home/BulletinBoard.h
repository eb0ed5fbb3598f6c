// `BulletinBoard`: the messages on a player's board. They last as long as somebody looks at it.
#pragma once

#include <map>
#include <string>

namespace Menu::Community {

class BulletinBoard {
public:
    void AddMessage(std::string message) { messages[++messageCounter] = std::move(message); }
    void DeleteMessage(int id) { messages.erase(id); }
    /// By their ids, the oldest first. No id is used again.
    const std::map<int, std::string>& GetMessages() const { return messages; }

private:
    std::map<int, std::string> messages{{1, "Halooo"}, {2, "Hai"}, {3, "Apa Kabar"}};
    int messageCounter = 3;
};

}  // namespace Menu::Community
