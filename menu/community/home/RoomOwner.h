// Whose room it is that a screen shows: another player's, whose id it is given, or the player's own.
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
