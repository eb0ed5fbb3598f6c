// Shows a picture of the match's result, which the player can save or share.
#include "client/session/Account.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/ShareButtons.h"

namespace Menu::Match {

using namespace Engine;

// Shows the picture held by ShareSocialMedia and lets ShareButtons ask, through maySend, whether
// it may go out.
class ShareBattleResultController : public Foundation::MenuController, public IPlainScreen {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("picResult", picResult)("shareButtons", shareButtons)("closeButton", closeButton);
    }

protected:
    void OnAwake() override {
        // Set once, but roomId is read anew at each call, so it is the room of the latest showing.
        shareButtons->maySend = [this] { return Record(roomId); };
        closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        picResult->SetSprite(Client::ShareSocialMedia::GetPictureResult());
        // Without a room in the data the last one is kept; at first that is 0.
        roomId = data.GetOr<int>(0, roomId);
    }
    // The pictures last only as long as the screen is open, so whoever opens it again needs a new
    // one.
    void OnClosed(const std::string&) override { Client::ShareSocialMedia::DeleteAllPicture(); }

private:
    // Static with the id by value, so it needs nothing of the screen after the wait.
    static Task<bool> Record(int roomId) {
        const auto answer = co_await Client::SessionData::ShareSocialMedia(roomId);
        // Any answer at all counts as permission; its content isn't looked at.
        co_return bool(answer);
    }

    Ref<Image> picResult;
    Ref<ShareButtons> shareButtons;
    Ref<Foundation::Button> closeButton;
    int roomId = 0;
};
FOUNDATION_MENU("sharebattleresult", ShareBattleResultController);
ENGINE_SHEET(ShareBattleResultController, "(_ #'@battleresult_share' _ closeButton) / picResult:1 / shareButtons");

}  // namespace Menu::Match
