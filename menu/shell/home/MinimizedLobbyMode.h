// `MinimizedLobbyMode`: stands on the home screen in place of the mode wheel while the player has a party that isn't
// searching, or a room: it leads back there, or leaves. It tells him when he isn't in it any more.
#pragma once

#include "engine/core/Cancel.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/PollLoop.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

class MinimizedLobbyMode : public HomeWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> UpdateStatus();
    Engine::Task<> UpdateParty(Engine::CancelToken token);
    Engine::Task<> UpdateRoom(Engine::CancelToken token);
    Engine::Task<> TellRemoved();
    void ShowMode(const char* icon);
    /// Until the home screen comes again.
    void Rest();

    Engine::Task<> BackToLobbyOrRoom();
    Engine::Task<> LeaveLobbyOrRoom();

    Engine::Ref<Foundation::Button> backButton, leaveButton;
    Engine::Ref<Engine::Image> modeIcon;
    Engine::Ref<Engine::Text> message;

    /// Those that were seen last; 0 for none.
    int currentLobbyId = 0, currentRoomId = 0;
    Foundation::PollLoop updateLobbyStatus;
    Foundation::ActionSlot backing, leaving;
};

}  // namespace Menu::Shell
