// `DraftingCustomizationController`: the pages beside the chosen hero: his preparation and his looks.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/TabGroup.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"

namespace Menu::Match {

// Shows one panel at a time for the current skin, chosen by tab. OnCreated has to find the panels
// before a tab can show one.
class DraftingCustomizationController : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(Game::KsatriyaSkinId skin);
    void Hide();
    void UpdateSkinSelected(Game::KsatriyaSkinId skin);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void TabSelected(const std::string& path);

    std::map<std::string, Engine::Ref<KsatriyaSubPanel>> panels;
    // Empty until a tab with a panel was selected; it stays set after Hide.
    Engine::Ref<KsatriyaSubPanel> currentPanel;
    Engine::Ref<Foundation::TabGroup> tabbing;
    Game::KsatriyaSkinId currentSkin{};
};

}  // namespace Menu::Match
