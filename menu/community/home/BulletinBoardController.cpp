// The board in a player's reception room: others leave messages there, and the owner takes them off.
#include <memory>

#include "engine/ui/InputField.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuManager.h"
#include "menu/community/home/BulletinBoard.h"
#include "menu/community/home/RoomScreen.h"

namespace Menu::Community {

using Foundation::Button, Foundation::MenuManager, Foundation::ScreenData;
using BoardRef = std::shared_ptr<BulletinBoard>;

// Two screens work on one board through a shared pointer. The list screen makes the board in
// OnShow and passes it as the first item of screen data to the input screen, which adds the typed
// message to it. ReloadData rebuilds the list from the board when the screen is shown, enabled or
// unhidden, and after a deletion. The owner taken in RoomScreen::OnShow decides who may do what: a
// visitor gets the post button, the owner a delete button on each row.
class BulletinMessageListItem : public Engine::Component {
public:
    Engine::Ref<Engine::Text> messageText;
    Engine::Ref<Button> deleteButton;
    void Fields(Engine::FieldList& f) override { f("messageText", messageText)("deleteButton", deleteButton); }
};
ENGINE_COMPONENT(BulletinMessageListItem);
ENGINE_SHEET(BulletinMessageListItem, "messageText:1 deleteButton'@room_delete':220");

class BulletinBoardController : public RoomScreen {
public:
    BulletinBoardController() : RoomScreen("{0}'s Board") {}
    void Fields(Engine::FieldList& f) override {
        RoomScreen::Fields(f);
        f("postButton", postButton)("scrollRect", scrollRect).Template("messageTemplate", messageTemplate);
    }

protected:
    void OnAwake() override {
        rows.SetUp(messageTemplate, &scrollRect->GetContent()->GetObject());
        // The handler reads board when the button is released, so it passes on the board of the
        // current showing, not the null pointer from the time of OnAwake.
        postButton->ButtonUp.Add(this, [this] { MenuManager::Show("inputbulletinmessage", {board}); });
    }
    void OnShow(const std::string& path, const ScreenData& data) override {
        // This comes first because it sets owner, which the post button below and the delete
        // buttons in ReloadData depend on.
        RoomScreen::OnShow(path, data);
        board = std::make_shared<BulletinBoard>();
        postButton->GetObject().SetActive(!owner.IsPlayer());
        ReloadData();
    }
    void OnEnabled(const std::string&) override { ReloadData(); }
    void OnUnhidden(const std::string&) override { ReloadData(); }

private:
    void ReloadData() {
        // There is no board until the first OnShow, so an earlier OnEnabled or OnUnhidden does
        // nothing.
        if (!board) return;
        rows.Clear();
        int count = 0;
        for (const auto& [id, message] : board->GetMessages()) {
            // The message id is the row's key and count its position: messages with the ids 4 and
            // 9 stand at 0 and 1.
            const auto row = rows.Place(id, count++);
            row->messageText->SetText(Engine::Text::Plain(message));
            row->deleteButton->GetObject().SetActive(owner.IsPlayer());
            // The id is copied into the handler, which runs long after the loop variable is gone.
            row->deleteButton->ButtonUp.Add(this, [this, id = id] {
                board->DeleteMessage(id);
                ReloadData();
            });
        }
    }

    Engine::Ref<Button> postButton;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<BulletinMessageListItem> messageTemplate;
    Foundation::KeyedRows<int, BulletinMessageListItem> rows;
    BoardRef board;
};
FOUNDATION_MENU("bulletinboard", BulletinBoardController);
ENGINE_SHEET(BulletinBoardController, "#titleText:60 / scrollRect:1 / (_ postButton'@room_post'!)");

/// Opens over the board, which stays in sight.
class InputBulletinMessageController : public Foundation::MenuController {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override {
        MenuController::Fields(f);
        f("messageInput", messageInput)("cancelButton", cancelButton)("sendButton", sendButton);
    }

protected:
    void OnAwake() override {
        cancelButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
        sendButton->ButtonUp.Add(this, [this] {
            // Without a board the text is dropped, and the screen closes all the same.
            if (board) board->AddMessage(messageInput->GetText());
            MenuManager::Close(GetPath());
        });
    }
    void OnShow(const std::string&, const ScreenData& data) override {
        // Clears what was typed in an earlier showing, whether that was sent or cancelled.
        messageInput->SetTextSilently("");
        board = data.GetOr(0, BoardRef());
    }

private:
    Engine::Ref<Engine::InputField> messageInput;
    Engine::Ref<Button> cancelButton, sendButton;
    BoardRef board;
};
FOUNDATION_MENU("inputbulletinmessage", InputBulletinMessageController);
ENGINE_SHEET(InputBulletinMessageController,
             "_ / (_ [#'@room_write' / messageInput / (cancelButton sendButton'@room_send'!)]:1000 _) / _");

}  // namespace Menu::Community
