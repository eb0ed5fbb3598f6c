// The license that is needed to found a guild: the question whether to use one, and the offer to buy one.
#pragma once

#include <string>

#include "client/ids/ItemId.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu::Guilds {

inline constexpr Client::ItemId GuildLicense = Client::ItemId::CONS104_01;
/// The shop's number for it.
inline constexpr int LicenseOffer = 475;
/// The attribution service's token for the purchase. A setting of the build.
inline std::string licenseToken;

/// Puts its name into a text, in a colour.
std::string FillInLicense(const std::string& text, const char* color);

/// Asks whether to use the license now.
Engine::Task<bool> AskToCreate();

enum class LicensePurchase : std::int8_t { None = -1, Bought = 0, TooExpensive = 1 };
Engine::Task<LicensePurchase> OfferLicense(int citrine);

class CreateConfirmationPopupController : public Foundation::Popup<int> {
public:
    CreateConfirmationPopupController() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Image> licenseIcon;
    Engine::Ref<Engine::Text> descriptionText;
    Engine::Ref<Foundation::Button> createButton, closeButton;
};

class NoCreateGuildReqItemPopup : public Foundation::Popup<int> {
public:
    NoCreateGuildReqItemPopup() : Popup(int(LicensePurchase::None)) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// Buys a license. The window stays until that is decided.
    Engine::Task<void> Buy();

    int itemCost = 0;
    Engine::Ref<Engine::Image> licenseIcon;
    Engine::Ref<Engine::Text> noLicenseText, offerText;
    Engine::Ref<Foundation::Button> createButton, noButton, closeButton;
};

}  // namespace Menu::Guilds
