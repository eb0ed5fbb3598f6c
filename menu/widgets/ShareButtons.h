// `ShareButtons`: a row by which players keep a picture of their screen, or show it to friends elsewhere.
//
//     shareButtons->takePicture = [this]() -> Task<> { ... co_await ShareSocialMedia::TakeScreenshot(state); };
//     shareButtons->maySend = [roomId] { return TellBackEnd(roomId); };        // false keeps the picture here
//
// What hides the row for the picture shows it again.
#pragma once

#include <functional>

#include "client/device/ShareSocialMedia.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"

namespace Menu {

class ShareButtons : public Engine::Component {
public:
    /// Before each use. Without it, the latest picture is used.
    std::function<Engine::Task<>()> takePicture;
    std::function<Engine::Task<bool>()> maySend;
    /// The key of what the player reads when the picture is kept, where the usual words don't do.
    std::string savedWords;

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    using Result = Client::ShareSocialMedia::Result;

    Engine::Task<> SaveToPhone();
    Engine::Task<> ShareToFacebook() { return Send(&Client::ShareSocialMedia::ShareToFacebook); }
    Engine::Task<> ShareToWhatsApp() { return Send(&Client::ShareSocialMedia::ShareToWhatsApp); }
    Engine::Task<> ShareToLine() { return Send(&Client::ShareSocialMedia::ShareToLine); }
    Engine::Task<> Send(Result (*share)());

    Engine::Ref<Foundation::Button> saveToPhoneButton, shareFacebookButton, shareWhatsAppButton, shareLineButton;
    Foundation::ActionSlot sharing;
};

}  // namespace Menu
