// `KsatriyaDetailController`: one hero, in one of its skins: what it can do, what it looks like, what it costs.
//
//     MenuManager::Show("ksatriyadetail", {hero});              // in the skin that the player used last
//     MenuManager::Show("ksatriyadetail", {skin, true});        // in that skin, though it may not be the player's
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/TabGroup.h"
#include "menu/heroes/FragmentCounter.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"

namespace Menu::Heroes {

class KsatriyaDetailController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnShown(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string& path) override { displayModel->Hide(); }
    void OnHidden(const std::string& path) override { HideAll(); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override { displayModel->Close(); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> UpdateKsatriya(Game::KsatriyaSkinId skin, bool forceShow);
    Engine::Task<void> UpdateKsatriyaSkin(Game::KsatriyaSkinId skin);
    void OnTabSelected(const std::string& path);
    void OnSkinTextureSelected(int texture);
    void HideAll();

    Engine::Task<void> UpdatePrice();
    void HidePrice();
    Engine::Task<void> OnBuyPressed();
    Engine::Task<void> OnExchangePressed();
    /// To the hero that comes so many after this one, in the order in which they came out.
    Engine::Task<void> Step(int way);

    Engine::Ref<KsatriyaDisplay> displayModel;
    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<FragmentCounter> fragmentParent;
    Engine::Ref<Foundation::Button> previousButton, nextButton, masteryButton, buyButton, exchangeButton;
    Engine::Ref<Engine::Text> priceText;
    Engine::Ref<KsatriyaDetails> details;

    std::map<std::string, Engine::Ref<KsatriyaSubPanel>> panels;
    Engine::Ref<KsatriyaSubPanel> currentPanel;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    Game::KsatriyaSkinId currentSkinId = Game::KsatriyaSkinId::NONE;
    Foundation::ActionSlot buying;
    Engine::RequestNumber shows, prices;
};

}  // namespace Menu::Heroes
