// `EventType5ShareController`: a picture of the event's hero, for the player's friends elsewhere.
#pragma once

#include "client/device/ShareSocialMedia.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Events {

// Declares a screen that draws the hero with `ShowHero` and sends its picture with `Share`,
// holding the event's number between the two.
class EventType5ShareController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> ShowHero();
    // Takes the service as a function without arguments, so another one needs a button and a
    // function of this form.
    Engine::Task<> Share(Client::ShareSocialMedia::Result (*share)());
    void ShowControls(bool areShown);

    Engine::Ref<Foundation::Button> closeButton, shareFacebookButton, shareLineButton, shareWhatsAppButton;
    Engine::Ref<Engine::Text> shareToText, heroNameText, storyText;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    // Shared by the buttons, as a share hides them all for the picture.
    Foundation::ActionSlot sharing;
    int currentEventId = 0;
};

}  // namespace Menu::Events
