/*
 * Runs two popups around the license: one asks whether to use it, the other sells it. A free
 * function opens each and turns its number into an answer: AskToCreate into a bool, OfferLicense
 * into a LicensePurchase. In the second popup, OnShow keeps the price, and Buy checks the balance,
 * pays and closes with the outcome.
 */
#include "menu/guild/GuildLicense.h"

#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::MenuManager;

FOUNDATION_POPUP("createconfirmation", CreateConfirmationPopupController);
ENGINE_SHEET(
    CreateConfirmationPopupController,
    "(#'@guild_createtitle' _ closeButton) / licenseIcon:140 / descriptionText / createButton'@guild_create'!");
FOUNDATION_POPUP("nocreateguildreqitem", NoCreateGuildReqItemPopup);
FOUNDATION_EXAMPLE(NoCreateGuildReqItemPopup, 300);
ENGINE_SHEET(NoCreateGuildReqItemPopup,
             "(#'@guild_createtitle' _ closeButton) / licenseIcon:140 / noLicenseText / offerText / "
             "(noButton'@common_cancel' createButton'@guild_buylicense'!)");

namespace {

Engine::SpriteRef LoadLicenseSprite() {
    return Client::ClientResourceManager::LoadItemSprite(int(GuildLicense), Client::ItemType::Item);
}

}  // namespace

// The text must hold the item's id between bars as its placeholder. The name that replaces it is
// wrapped in a colour tag, so whatever shows the result has to read markup.
std::string FillInLicense(const std::string& text, const char* color) {
    const std::string name =
        Client::LocalizedData::GetInventoryItemString(GuildLicense, Client::LocalizedParameter::Name);
    return Engine::Fill(text, {{"|CONS104_01|", fmt::format("<color={}>{}</color>", color, name)}});
}

// ---- To use it ----

Task<bool> AskToCreate() {
    const int answer = co_await MenuManager::ShowPopup<int>("createconfirmation");
    // Just the create button finishes with 0; closing leaves the popup's initial -1, which counts
    // as no.
    co_return answer == 0;
}

void CreateConfirmationPopupController::OnShow(const Foundation::ScreenData&) {
    licenseIcon->SetSprite(LoadLicenseSprite());
    descriptionText->SetText(FillInLicense(GetLocalizedValue("guild_createquestion"), "#F4FF7F"));
    createButton->ButtonUp.Add(this, [this] { Finish(0); });
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
}

void CreateConfirmationPopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("licenseIcon", licenseIcon)("descriptionText", descriptionText);
    f("createButton", createButton)("closeButton", closeButton);
}

// ---- To buy it ----

Task<LicensePurchase> OfferLicense(int citrine) {
    // The price travels as the first datum, and the answer comes back as a number, so the popup
    // has to finish with values of LicensePurchase.
    const int answer = co_await MenuManager::ShowPopup<int>("nocreateguildreqitem", {citrine});
    co_return LicensePurchase(answer);
}

void NoCreateGuildReqItemPopup::OnShow(const Foundation::ScreenData& data) {
    itemCost = data.Get<int>(0);
    licenseIcon->SetSprite(LoadLicenseSprite());
    noLicenseText->SetText(FillInLicense(GetLocalizedValue("guild_donthavelicense"), "#F4FF7F"));
    offerText->SetText(Engine::Fill(
        GetLocalizedValue("guild_buyitemwithcurrency"),
        {{"|spriteIndex|", "<sprite index=1>"}, {"|amount|", fmt::format("<color=#FFEA86>{}</color>", itemCost)}}));
    // Finish without a value leaves None, which the constructor set.
    for (const auto& button : {noButton, closeButton}) button->ButtonUp.Add(this, [this] { Finish(); });
    Foundation::ActionSlot::Bind(*this, createButton, &NoCreateGuildReqItemPopup::Buy);
}

// Each way out ends in Finish, so the buttons need not be enabled again.
Task<void> NoCreateGuildReqItemPopup::Buy() {
    // Nobody leaves while it is being paid: he would hold a license and be told that nothing was bought.
    for (const auto& button : {createButton, noButton, closeButton}) button->DisableInput();
    // Lives in the coroutine's frame until Buy ends, whichever way it leaves; it has to begin
    // before the first wait.
    const auto held = MenuManager::DisableBackEscape();
    const auto balances = co_await Client::SessionData::GetCurrencyData(false, "");
    if (!balances) co_return Finish(int(LicensePurchase::None));
    // With a price of 300, a balance of 299 ends here and 300 goes on. The price serves for the
    // label and this check; BuyItem is told the offer's number instead.
    if (balances->citrine() < itemCost) co_return Finish(int(LicensePurchase::TooExpensive));
    const auto bought = co_await Client::SessionData::BuyItem(LicenseOffer, Services::CurrencyType::Citrine,
                                                              Client::DataCollection::ItemShop);
    // A failed purchase gives the same answer as cancelling. The sound and the tracking below
    // stand for a purchase that went through.
    if (!bought) co_return Finish(int(LicensePurchase::None));
    Engine::Sound::Post(Client::AudioEvent::Common::BuyItem, GetObject());
    if (!licenseToken.empty()) Engine::Device::Current().analytics.Track(licenseToken);
    Finish(int(LicensePurchase::Bought));
}

void NoCreateGuildReqItemPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("licenseIcon", licenseIcon)("noLicenseText", noLicenseText)("offerText", offerText);
    f("createButton", createButton)("noButton", noButton)("closeButton", closeButton);
}

}  // namespace Menu::Guilds
