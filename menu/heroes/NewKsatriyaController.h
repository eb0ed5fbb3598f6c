// `NewKsatriyaController`: celebrates what the player has just got: a hero, a skin, parts of one; for good or for a
// while. It can be kept as a picture, or shown to friends. Opened by `ShowNewKsatriya` and its like (Rewards.h).
#pragma once

#include "client/ids/KsatriyaViewState.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/widgets/ShareButtons.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/players/PlayerCard.h"

namespace Menu::Heroes {

class NewKsatriyaController : public Foundation::MenuController, public Foundation::IAwaitable {
public:
    /// Ends when the screen closes.
    Engine::Task<void> GetTask() override { return closed.GetTask(); }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnShown(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string&) override { ksatriyaDisplay->Hide(); }
    void OnUnhidden(const std::string&) override { ksatriyaDisplay->Unhide(); }
    void OnClosing(const std::string&) override { ksatriyaDisplay->Close(); }
    void OnClosed(const std::string& path) override;

private:
    void ShowTexts();
    /// With the player's card, and without buttons.
    Engine::Task<void> Screenshot();
    void SetPosing(bool isPosing);

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<ShareButtons> shareButtons;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    Engine::Ref<Engine::Text> ksatriyaTextTop, ksatriyaTextMiddle, ksatriyaTextBottom, newKsatriyaText;
    Engine::Ref<Engine::Image> getKsatriyaRoleIcon;
    Engine::Ref<PlayerCard> playerInfo;

    Client::KsatriyaViewState currentState{};
    Game::KsatriyaSkinId skin{};
    Engine::TaskSource<> closed;
};

}  // namespace Menu::Heroes
