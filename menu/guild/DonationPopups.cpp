/*
 * Holds two popups about donations: one asks how much of a balance to give, the other tells how
 * long the player has to wait until he can give again. Each is opened by a function that passes
 * one value in and returns a task for the result. OnShow fills in the texts and connects the
 * buttons, each of which ends the popup through Finish.
 */
#include "menu/guild/DonationPopups.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

FOUNDATION_POPUP("donation", DonationPopupController);
FOUNDATION_EXAMPLE(DonationPopupController, 380);
ENGINE_SHEET(DonationPopupController,
             "(#'@guild_donatetitle' _ closeButton) / balanceText / "
             "(_ substractButton quantityText:200 addButton _) / donateButton'@guild_donate'!");
FOUNDATION_POPUP("donationunavailable", DonationUnavailablePopupController);
FOUNDATION_EXAMPLE(DonationUnavailablePopupController, Engine::TimeSpan::FromHours(77.5));
ENGINE_SHEET(DonationUnavailablePopupController,
             "(#'@guild_donatetitle' _ closeButton) / timerText / okButton'@common_ok'!");

Engine::Task<int> AskDonation(int balance) { return MenuManager::ShowPopup<int>("donation", {balance}); }
Engine::Task<bool> ShowDonationWait(Engine::TimeSpan left) {
    return MenuManager::ShowPopup<bool>("donationunavailable", {left});
}

void DonationPopupController::OnShow(const Foundation::ScreenData& data) {
    const int balance = data.Get<int>(0);
    balanceText->SetText(Engine::Fill(GetLocalizedValue("guild_donatebalance"), {{"|amount|", balance}}));
    // The buttons and the text are handed over before Start, which gets the balance to begin with.
    quantity.SetUp(addButton, substractButton, quantityText);
    quantity.Start(balance);
    // With a balance of 0 there is nothing to give, so only the close button is left to end the
    // popup.
    if (balance < 1) donateButton->DisableInput();
    // The quantity is read at the press, not when the listener is added, so it is the one the
    // player chose last.
    donateButton->ButtonUp.Add(this, [this] { Finish(quantity.GetQuantity()); });
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
}

void DonationPopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("addButton", addButton)("substractButton", substractButton)("quantityText", quantityText);
    f("balanceText", balanceText)("donateButton", donateButton)("closeButton", closeButton);
}

void DonationUnavailablePopupController::OnShow(const Foundation::ScreenData& data) {
    const auto left = data.Get<Engine::TimeSpan>(0);
    // The time is split into three parts for the text: 77.5 hours are 3 days, 5 hours and 30
    // minutes. It is written once and doesn't count down while the popup is open.
    timerText->SetText(Engine::Fill(GetLocalizedValue("guild_donatetimer"),
                                    {{"|day|", left.Days()}, {"|hour|", left.Hours()}, {"|minute|", left.Minutes()}}));
    // Both buttons end the popup in the same way, without a value, so the caller can't tell which
    // one was pressed.
    for (const auto& button : {okButton, closeButton}) button->ButtonUp.Add(this, [this] { Finish(); });
}

void DonationUnavailablePopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("timerText", timerText)("okButton", okButton)("closeButton", closeButton);
}

}  // namespace Menu::Guilds
