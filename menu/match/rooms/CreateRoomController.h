// `CreateRoomController`: a window over the list of rooms in which the player makes one of his own.
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"

namespace Menu::Match {

// Unlike the password window, which is handed a room, this one keeps no room or id of its own: all
// its fields are widgets, and what the player enters lives in them.
class CreateRoomController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    // False leaves the menu underneath on view, so the list can still be seen.
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // A coroutine, like CreateRoom: the window may have been closed before it resumes.
    Engine::Task<void> OfferTestServer();
    void Validate();
    Engine::Task<void> CreateRoom();

    Engine::Ref<Foundation::Button> closeButton, createButton;
    Engine::Ref<Engine::InputField> roomNameInput, roomPassInput;
    Engine::Ref<Engine::Text> messageError;
    Engine::Ref<Foundation::ToggleButton> banPickToggle, testServerToggle;
    Engine::Ref<Engine::SceneObject> testerOption;
    Engine::Ref<Foundation::Busy> loading;
};

}  // namespace Menu::Match
