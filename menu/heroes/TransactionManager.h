// `TransactionManager`: decides what a screen's buy button buys: the hero that is shown if he can be bought, or else
// the skin, or else the parts that are tried on. Only artists' templates use it; the client's own screens buy through
// `HeroPurchases`.
//
//     co_await transactions->KsatriyaChanged(hero);             // whenever the player looks at something else
//     co_await transactions->SkinChanged(skin);
#pragma once

#include "engine/core/RequestNumber.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "game/ids/KsatriyaId.h"
#include "menu/heroes/HeroPurchases.h"

namespace Menu::Heroes {

enum class KsatriyaItemType : std::uint8_t { NONE, Ksatriya, Skin, SkinPart };

class TransactionManager : public Engine::Component {
public:
    Engine::Task<void> KsatriyaChanged(Game::KsatriyaId newKsatriya);
    /// Changes nothing while a hero can be bought.
    Engine::Task<void> SkinChanged(Game::KsatriyaSkinId newSkin);
    /// Changes nothing while a hero or a skin can be bought.
    Engine::Task<void> SkinPartChanged(int skinPart);

    /// Whether the shop offers the hero, and the player doesn't own him for good.
    static Engine::Task<bool> CheckKsatriyaBuyable(Game::KsatriyaId id);
    static Engine::Task<bool> CheckKsatriyaSkinBuyable(Game::KsatriyaSkinId id);
    static Engine::Task<bool> CheckSkinPartBuyable(int id);

    KsatriyaItemType GetBuyable() const { return currentBuyable; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("buyButton", buyButton); }

private:
    Engine::Task<void> PurchaseItem();
    Engine::Task<void> PurchaseSkinPart();
    void SetBuyable(KsatriyaItemType type);
    void OnBoughtItem();

    Engine::Ref<Foundation::Button> buyButton;
    KsatriyaItemType currentBuyable = KsatriyaItemType::NONE;
    Game::KsatriyaId ksatriya = Game::KsatriyaId::NONE;
    Game::KsatriyaSkinId skin = Game::KsatriyaSkinId::NONE;
    SkinParts skinParts{};
    Engine::RequestNumber looks;  // which hero and skin are shown
};

}  // namespace Menu::Heroes
