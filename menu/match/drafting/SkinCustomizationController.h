// `SkinCustomizationController`: the tab of a draft for the hero's skin and the looks of its parts.
#pragma once

#include "engine/core/RequestNumber.h"
#include "foundation/Button.h"
#include "menu/match/drafting/DraftingSkinPart.h"
#include "menu/match/drafting/SkinListController.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"

namespace Menu::Match {

class SkinCustomizationController : public KsatriyaSubPanel,
                                    public ISkinCustomizationController,
                                    public Engine::IPlainTemplate {
public:
    std::string GetPath() const override { return "customization"; }
    void Show(Game::KsatriyaSkinId skin) override;
    void SetGameMode(int gameMode);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    Engine::Task<void> Update(Game::KsatriyaSkinId skin);
    void SetParts(std::vector<Game::SkinPart> newParts);
    Engine::Task<void> OpenPart(int index);
    void OnPartSelected(int index);
    void OnPartDeselected();
    void OnTextureSelected(int textureId);
    void OnResetButtonClicked();
    void SetPartDisplay(std::size_t slot, int textureId);

    Engine::Ref<SkinListController> skinList;
    std::vector<Engine::Ref<DraftingSkinPart>> skinParts;
    Engine::Ref<Foundation::Button> resetButton;
    Engine::Ref<Engine::SceneObject> textureParent;
    Engine::Ref<SkinTextureListItem> texturePrefab;
    /// The area behind the list of looks; a tap on it closes the list.
    Engine::Ref<Foundation::Tappable> hideSkinTextureList;
    /// Shown for heroes that the player doesn't own.
    Engine::Ref<Engine::Text> notOwnedText;

    Foundation::KeyedRows<int, SkinTextureListItem> textureList;
    Game::KsatriyaSkinId currentSkinId{};
    std::vector<Game::SkinPart> parts;
    int currentPartIndex = -1;
    Engine::RequestNumber requests, openings;
};

}  // namespace Menu::Match
