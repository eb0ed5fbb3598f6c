// `ShareButtons`: a row of buttons to save a picture of the screen, or to share it.
//
//     shareButtons->takePicture = [this]() -> Task<> { ... co_await ShareSocialMedia::TakeScreenshot(state); };
//     shareButtons->maySend = [roomId] { return TellBackEnd(roomId); };        // false: don't share it
//
// Code that hides the row for the picture must show it again.
#pragma once

#include <functional>

#include "client/device/ShareSocialMedia.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"

namespace Menu {

class ShareButtons : public Engine::Component {
public:
    /// Called before each use. Without it the latest picture is used.
    std::function<Engine::Task<>()> takePicture;
    std::function<Engine::Task<bool>()> maySend;
    /// The key of the message that the picture was saved, if it isn't the usual one.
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
