// The owner of the room that a screen shows: the player whose id the screen is given, or else the local player.
//
//     owner.Take(data);                                         // a field of the screen
//     titleText.Fill(owner.GetName(), [](const std::string& name) { return Text::Plain(name) + "'s Base"; });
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
