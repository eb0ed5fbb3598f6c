/*
 * Asks for how many days a skin is to be rented, and returns the days, or -1 on cancel. OnShow
 * fills the dropdown and the list of terms side by side, and the dropdown's index then selects the
 * term for price, balance check and result. Each change of the selection locks the rent button and
 * starts a new check of the balance, which alone can unlock it.
 */
#include "menu/shop/RentalConfirmationPopup.h"

#include "client/ClientResourceManager.h"
#include "client/session/Currencies.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/trade/GoodsTexts.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using namespace Client::LocalizedData;
using Client::LocalizedParameter;
using Game::KsatriyaId, Game::KsatriyaSkinId;
using ShopModel::SkinRentItem;

namespace {

// Sample data for the popup: skin 301 for 7 days at 60 or 30 days at 200. Each round appends an
// entry, then sets the price on that same last entry.
SkinRentItem MakeExample() {
    SkinRentItem skin;
    skin.set_ksatriya_skin_id(301);
    for (const auto& [days, price] : {std::pair(7, 60), {30, 200}}) {
        skin.add_price_list()->set_day(days);
        skin.mutable_price_list()->rbegin()->set_price(price);
    }
    return skin;
}

}  // namespace

FOUNDATION_POPUP("rentalconfirmation", RentalConfirmationPopup);
FOUNDATION_EXAMPLE(RentalConfirmationPopup, MakeExample());
ENGINE_SHEET(RentalConfirmationPopup,
             "860x0 #itemName / (itemIcon:240 (itemType / dropdown):1) / warning:44 / "
             "cancelButton'@common_cancel' citrineButton'0'!:320");

Task<int> AskRental(const SkinRentItem& skin) {
    return Foundation::MenuManager::ShowPopup<int>("rentalconfirmation", {skin});
}

void RentalConfirmationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemType", itemType)("warning", warning)("dropdown", dropdown);
    f("citrineButton", citrineButton)("cancelButton", cancelButton);
}

// Expects the skin's rental entry as the first item of the screen data.
void RentalConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& item = data.Get<SkinRentItem>(0);
    const auto skin = KsatriyaSkinId(item.ksatriya_skin_id());
    itemIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(skin));
    itemName->SetText(GetKsatriyaSkinString(skin, LocalizedParameter::Name));
    // The hero's id is the skin's id divided by 100, without the rest: skin 301 belongs to hero 3.
    itemType->SetText(
        Client::Say("{0} Skin Rental", GetKsatriyaString(KsatriyaId(int(skin) / 100), LocalizedParameter::Name)));

    std::vector<std::string> options;
    for (const auto& price : item.price_list()) {
        // Terms and options must grow together, because GetTerm uses the dropdown's index for
        // terms. Skipping an entry in just one of them would charge for other days than those
        // shown.
        terms.push_back({price.day(), price.price()});
        options.push_back(Fill(GetLocalizedValue("generalshop_rentalday"), {{"|DAY|", price.day()}}));
    }
    dropdown->AddOptions(options);
    dropdown->ValueChanged.Add(this, &RentalConfirmationPopup::ShowPrice);
    // The term is looked up at the press, so the result is the selection of that moment.
    citrineButton->ButtonUp.Add(this, [this] { Finish(GetTerm().days); });
    cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
    // With an empty price list there is no term to look up: ShowPrice is skipped, the button stays
    // locked, and the popup can still be cancelled.
    citrineButton->DisableInput();
    if (!terms.empty()) ShowPrice();
}

void RentalConfirmationPopup::ShowPrice() {
    citrineButton->FindBelow<Text>(true)->SetText(WriteMoney(Services::CurrencyType::Citrine, GetTerm().price));
    // The last check was for another price, so its result must not keep the button open while the
    // new one runs.
    citrineButton->DisableInput();
    reading.Begin([this] { return CheckBalance(); });
}

Task<void> RentalConfirmationPopup::CheckBalance() {
    const auto balances = co_await Client::SessionData::GetCurrencyData(false, "");
    // Without balances the reading isn't ended and the button stays locked.
    if (!balances) co_return;
    reading.End();
    // The term is read after the wait, so the check fits the current selection. An exact balance
    // is enough: 60 Citrine pays for a price of 60.
    const bool isAffordable = balances->citrine() >= GetTerm().price;
    citrineButton->SetTakesInput(isAffordable);
    warning->SetText(isAffordable ? "" : GetLocalizedValue("generalshop_notenoughcitrine"));
}

}  // namespace Menu::Shop
