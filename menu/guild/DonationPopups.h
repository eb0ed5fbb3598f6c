// Popups for donations to the guild's treasury, and for new members who can't donate yet.
#pragma once

#include "engine/core/DateTime.h"
#include "engine/ui/Text.h"
#include "foundation/Popup.h"
#include "foundation/QuantityStepper.h"

namespace Menu::Guilds {

/// Below 1 when the player gives nothing.
Engine::Task<int> AskDonation(int balance);
Engine::Task<bool> ShowDonationWait(Engine::TimeSpan left);

class DonationPopupController : public Foundation::Popup<int> {
public:
    DonationPopupController() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Foundation::RepeaterButton> addButton, substractButton;
    Engine::Ref<Engine::InputField> quantityText;
    Engine::Ref<Engine::Text> balanceText;
    Engine::Ref<Foundation::Button> donateButton, closeButton;
    Foundation::QuantityStepper quantity;
};

class DonationUnavailablePopupController : public Foundation::Popup<bool> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> timerText;
    Engine::Ref<Foundation::Button> okButton, closeButton;
};

}  // namespace Menu::Guilds
