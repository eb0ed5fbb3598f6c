// The owner of the room that a screen shows: the player whose id the screen is given, or else the local player.
//
//     owner.Take(data);                                         // a field of the screen
//     const std::string name = co_await owner.GetName();        // empty when it can't be had
//     MenuManager::Show("receptionroom", owner.GetData());      // the next room of the same owner
#pragma once

#include "client/session/Account.h"
#include "client/session/OtherProfiles.h"
#include "foundation/ScreenData.h"

namespace Menu::Community {

class RoomOwner {
public:
    void Take(const Foundation::ScreenData& data) { userId = data.GetOr(0, Own); }
    bool IsPlayer() const { return userId == Own; }
    Foundation::ScreenData GetData() const {
        return IsPlayer() ? Foundation::ScreenData() : Foundation::ScreenData{userId};
    }
    Engine::Task<std::string> GetName() const {
        return IsPlayer() ? Client::SessionData::GetUserName() : Client::SessionData::GetOtherUserName(userId);
    }

private:
    static constexpr int Own = -1;
    int userId = Own;
};

}  // namespace Menu::Community
