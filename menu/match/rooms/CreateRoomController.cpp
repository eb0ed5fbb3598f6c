// `CreateRoomController`: a window over the list of rooms in which the player makes one of his own.
#include "client/session/Login.h"
#include "client/session/Rooms.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Utf8.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/ToggleButton.h"
#include "game/ids/GameModeId.h"
#include "menu/match/lobby/LobbyAndRoomManager.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Engine::Task;
using Game::ServerGameMode;

// Validate keeps the create button in step with the two inputs, and CreateRoom relies on that: it
// doesn't check them again.
class CreateRoomController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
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

FOUNDATION_MENU("createroom", CreateRoomController);
ENGINE_SHEET(CreateRoomController,
             "900x0 (#'@room_createtitle' _ closeButton) / roomNameInput'@room_nameinput' / "
             "roomPassInput'@room_passwordinput' / ('@room_banpick' _ banPickToggle) / "
             "(testerOption'@room_testserver' _ testServerToggle) / messageError / createButton'@room_create'!");

namespace {

/// Whether the text is empty, or has an accepted length.
bool IsAccepted(std::string_view text, int longest) {
    constexpr int Shortest = 3;
    const int length = Engine::CountCharacters(text);
    return length == 0 || (length >= Shortest && length <= longest);
}

}  // namespace

void CreateRoomController::OnAwake() {
    Foundation::ActionSlot::Bind(*this, createButton, &CreateRoomController::CreateRoom);
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    for (const auto& input : {roomNameInput, roomPassInput}) {
        // The new text is ignored because Validate reads both inputs anyway; either one can keep
        // the button off.
        input->ValueChanged.Add(this, [this](const std::string&) { Validate(); });
    }
    messageError->SetColor(Engine::Palette::Bad);
    // Asked once when the screen is made, not at each showing. It runs on beside the rest.
    Forget(OfferTestServer());
}

void CreateRoomController::OnShow(const std::string&, const Foundation::ScreenData&) {
    banPickToggle->SetValue(false);
    // Reset even when it is hidden, since CreateRoom reads it in any case.
    testServerToggle->SetValue(false);
    roomNameInput->SetText("");
    roomPassInput->SetText("");
    // Two empty inputs are accepted, so this clears an old message and enables the button.
    Validate();
}

Task<void> CreateRoomController::OfferTestServer() {
    // Hidden before the wait, so the option doesn't show while the tester status is still unknown.
    // The label and the toggle are separate objects and have to be switched as a pair.
    testerOption->SetActive(false);
    testServerToggle->GetObject().SetActive(false);
    const bool isTester = co_await GetTesterStatus();
    testerOption->SetActive(isTester);
    testServerToggle->GetObject().SetActive(isTester);
}

void CreateRoomController::Validate() {
    constexpr int LongestName = 30, LongestPassword = 50;
    // The name is checked first, so when both inputs are wrong only its message shows. The
    // password's message follows once the name is right. A null pointer stands for no fault and is
    // what the tests below rely on.
    const char* const fault = !IsAccepted(roomNameInput->GetText(), LongestName) ? "common_createroomerrorlength"
                              : !IsAccepted(roomPassInput->GetText(), LongestPassword)
                                  ? "common_createroomerrorpassword"
                                  : nullptr;
    messageError->GetObject().SetActive(fault);
    if (fault) {
        messageError->SetText(Client::LocalizedData::GetLocalizedValue(fault));
        createButton->DisableInput();
    } else {
        createButton->EnableInput();
    }
}

Task<void> CreateRoomController::CreateRoom() {
    // Held to the end of the function, so it covers both requests, and it is let go on the early
    // return too.
    const auto busy = loading->Begin();
    const auto mode = banPickToggle->GetValue() ? ServerGameMode::TOURNAMENT_DRAFTING : ServerGameMode::CLASSIC_CUSTOM;
    // The full name is needed, because inside the class plain CreateRoom means this method and not
    // the request.
    const auto created = co_await Client::SessionData::CreateRoom(roomNameInput->GetText(), roomPassInput->GetText(),
                                                                  int(mode), testServerToggle->GetValue());
    // No room was made. The window stays open with the inputs as they are, so the player can try
    // again.
    if (!created) co_return;
    // Only the id is taken from the first answer; joining needs the room's data, which takes a
    // second request.
    const auto room = co_await GetRoomData(created->room_id());
    // Without the data nobody is joined and the window stays.
    if (room) LobbyAndRoomManager::JoinRoom(room);
}

void CreateRoomController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("closeButton", closeButton)("createButton", createButton)("messageError", messageError)("loading", loading);
    f("roomNameInput", roomNameInput)("roomPassInput", roomPassInput)("banPickToggle", banPickToggle);
    f("testerOption", testerOption)("testServerToggle", testServerToggle);
}

}  // namespace Menu::Match
