// `CustomizationController`: the page with a hero's skins, and with the parts of the selected skin. The player can
// choose other looks for each part. Looks that he owns are worn at once; others are only tried on, and can be bought
// together.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "game/ids/SkinNumbers.h"
#include "menu/heroes/HeroPurchases.h"
#include "menu/heroes/KsatriyaSkinListItem.h"
#include "menu/heroes/SkinPartItem.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"
#include "menu/widgets/heroes/SkinTextureListItem.h"

namespace Menu::Heroes {

class CustomizationController : public KsatriyaSubPanel,
                                public ISkinCustomizationController,
                                public Engine::IPlainTemplate {
public:
    std::string GetPath() const override { return "customization"; }
    void Show(Game::KsatriyaSkinId skin) override;
    /// Closes the list of looks.
    void OnPartDeselected();

    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;

private:
    // These return whether they know what they show.
    Engine::Task<bool> Load();
    Engine::Task<bool> ReadAll();

    // ---- Skins ----
    Engine::Task<bool> UpdateSkinList(Engine::RequestNumber::Request load);
    void OnSkinEquipped(Game::KsatriyaSkinId skin);
    Engine::Task<void> OnSkinBuy(Game::KsatriyaSkinId skin);
    Engine::Task<void> OnSkinExchange(Game::KsatriyaSkinId skin);

    // ---- Parts ----
    /// The skin that the hero wears, with its parts; it is set only when all of it is known.
    struct WornSkin {
        Game::KsatriyaSkinId id = Game::KsatriyaSkinId::NONE;
        std::vector<Game::SkinPart> parts;  // by slot; some slots have nothing to choose from
        SkinParts buyable{};                // looks that are tried on and can be bought

        bool HasLooks(std::size_t slot) const { return slot < parts.size() && !parts[slot].textures.empty(); }
        bool Has(int textureId) const {
            return Game::SkinOf(textureId) == id && HasLooks(std::size_t(Game::SlotOf(textureId)));
        }
    };
    Engine::Task<bool> UpdateSkinPartList(Engine::RequestNumber::Request load);
    /// What is tried on stays so, and may have been bought.
    Engine::Task<bool> UpdateLooks(Engine::RequestNumber::Request load);
    void ShowParts(WornSkin skin, const std::vector<int>& wornTextures);
    void SetPartDisplay(int textureId, bool isOwned);
    Engine::Task<void> OnPartSelected(int slot);
    void OnTextureSelected(int textureId);
    Engine::Task<void> ReceiveTextureChange(int textureId);
    static Engine::Task<bool> WearIfOwned(Engine::Task<bool> before, int textureId);
    void OnResetButtonClicked();
    void HidePrice();
    Engine::Task<void> UpdatePrice();
    void ShowPrice(int price);
    Engine::Task<void> OnBuyPressed();

    Engine::Ref<Engine::ScrollRect> skinList;
    Engine::Ref<KsatriyaSkinListItem> skinPrefab;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, KsatriyaSkinListItem> skinButtons;

    std::vector<Engine::Ref<SkinPartItem>> skinParts;
    Engine::Ref<Foundation::Button> resetButton, buyButton;
    Engine::Ref<SkinTextureListItem> texturePrefab;
    Engine::Ref<Engine::SceneObject> textureParent, skinNotOwnedText;
    Engine::Ref<Engine::Text> totalPrice;
    Foundation::KeyedRows<int, SkinTextureListItem> textureList;

    Game::KsatriyaSkinId currentSkinId = Game::KsatriyaSkinId::NONE;
    WornSkin worn;
    /// Whether the looks are those that the player has chosen since the page came.
    bool isTryingOn = false;
    int currentPartIndex = -1;
    /// For each slot: whether the look that was chosen last is worn now. They are put on in the order of the taps.
    std::array<Engine::Task<bool>, SkinParts().size()> changes;
    Foundation::ActionSlot buying;
    Reading reading;
    Engine::RequestNumber loads, textureLoads, priceWalks;
    std::array<Engine::RequestNumber, SkinParts().size()> choices;
};

/// Catches touches beside the list of looks, and closes it.
class HideSkinPartList : public Engine::Component {
public:
    void OnPointerUp(const Engine::PointerEvent&) override {
        if (skinPartPanel) skinPartPanel->OnPartDeselected();
    }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Link("skinPartPanel", skinPartPanel); }

private:
    Engine::Ref<CustomizationController> skinPartPanel;
};

}  // namespace Menu::Heroes
