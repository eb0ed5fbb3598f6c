// `InvitationPopup`: asks the player whether he accepts an invitation to play together.
//
//     if (co_await AskInvitation(avatar, username, userId, gameMode) == 1) ...
#pragma once

#include <optional>

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace Menu::Match {

/// 1 when the player agrees, else -1. Without a mode it is about a custom room.
Engine::Task<int> AskInvitation(int avatarIcon, std::string username, int userId, std::optional<int> gameMode = {});

class InvitationPopup : public Foundation::Popup<int> {
public:
    InvitationPopup() : Popup(-1, 50) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override;

private:
    Engine::Ref<AvatarIcon> avatar;
    Engine::Ref<Engine::Text> playerName, message;
    Engine::Ref<Foundation::Button> acceptButton, declineButton;
};

}  // namespace Menu::Match
