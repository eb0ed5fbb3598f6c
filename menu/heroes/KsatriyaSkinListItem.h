// `KsatriyaSkinListItem`: the card of a skin: whether the player has it and wears it, and how he can get it.
#pragma once

#include "client/session/Heroes.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "foundation/Tappable.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/LoanCountdown.h"

namespace Menu::Heroes {

class KsatriyaSkinListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::KsatriyaSkinId> SkinPressed, EquipPressed, BuyPressed, ExchangePressed;

    Game::KsatriyaSkinId GetKsatriyaSkinId() const { return skin; }
    void SetData(Game::KsatriyaSkinId newSkin);
    /// `duration`: for how many seconds the skin is still lent to the player. How he can get it is read as long as the
    /// card is shown.
    void SetOwned(bool newIsKsatriyaOwned, Client::SessionData::SkinOwnage ownage, int duration,
                  const Engine::CancelToken& showing);
    void SetEquipped(bool isEquipped);
    void SetSelected(bool isSelected) { selectedIndicator->SetActive(isSelected); }
    /// Those that cost something. They raise `BuyPressed` and `ExchangePressed`.
    std::array<Engine::Ref<Foundation::Button>, 2> GetTradeButtons() const { return {buyButton, exchangeButton}; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    enum class Offer : std::uint8_t { None, Buy, Exchange, Limited };
    void ShowOffer(Offer offer);
    /// False while nobody knows.
    Engine::Task<bool> FindOffer();

    Engine::Ref<Engine::Text> skinName, durationText;
    Engine::Ref<Engine::SceneObject> selectedIndicator, equippedIndicator, equippedText, limitedText,
        ksatriyaNotOwnedText;
    Engine::Ref<Foundation::Button> equipButton, buyButton, exchangeButton;
    Engine::Ref<Engine::Image> ksatriyaSkinIcon, skinTypeSprite, glowOverlay, ownageStatusBanner;
    Engine::SpriteRef ownedSprite, notOwnedSprite, trialSprite, rentalSprite, noSkinSprite;

    Game::KsatriyaSkinId skin = Game::KsatriyaSkinId::NONE;
    bool isKsatriyaOwned = false, isSkinOwned = false;
    LoanCountdown loan;
    Engine::RequestNumber offers;
    Reading reading;
};

}  // namespace Menu::Heroes
