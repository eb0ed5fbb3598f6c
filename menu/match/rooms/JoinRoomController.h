// `JoinRoomController`: asks for the password of a room.
//
//     MenuManager::Show("joinroom", {roomInfo});
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Match {

// Needs the room as the first item of its screen data and keeps just the id and the mode.
class JoinRoomController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // Calls Close only if MayEnterRoom says no. After a wrong password or a missing answer the
    // window stays for another try.
    Engine::Task<void> JoinRoom();
    void Close();

    Engine::Ref<Foundation::Button> closeButton, joinButton;
    Engine::Ref<Engine::Text> roomIdText, roomNameText;
    Engine::Ref<Engine::InputField> roomPassInput;
    Engine::Ref<Foundation::Busy> loading;
    // Zero until OnShow has run, so JoinRoom depends on it.
    int roomId = 0, gameMode = 0;
};

}  // namespace Menu::Match
