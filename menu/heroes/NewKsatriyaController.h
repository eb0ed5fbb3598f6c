// `NewKsatriyaController`: celebrates what the player has just got: a hero, a skin, parts of one; for good or for a
// while. It can be kept as a picture, or shown to friends. Opened by `ShowNewKsatriya` and its like (Rewards.h).
#pragma once

#include "client/ShareSocialMedia.h"
#include "client/ids/KsatriyaViewState.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/widgets/KsatriyaDisplay.h"
#include "menu/widgets/PlayerCard.h"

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
    using Shared = Client::ShareSocialMedia::Result;

    void ShowTexts();
    Engine::Task<void> SaveToPhone();
    Engine::Task<void> ShareFacebook() { return Share(&Client::ShareSocialMedia::ShareToFacebook); }
    Engine::Task<void> ShareLine() { return Share(&Client::ShareSocialMedia::ShareToLine); }
    Engine::Task<void> ShareWhatsapp() { return Share(&Client::ShareSocialMedia::ShareToWhatsApp); }
    Engine::Task<void> Share(Shared (*share)());
    /// With the player's card, and without buttons.
    Engine::Task<void> Screenshot();
    void SetPosing(bool isPosing);

    Engine::Ref<Foundation::Button> closeButton, saveToPhone, fbShare, igShare, lineShare, waShare;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    Engine::Ref<Engine::Text> ksatriyaTextTop, ksatriyaTextMiddle, ksatriyaTextBottom, newKsatriyaText;
    Engine::Ref<Engine::Image> getKsatriyaRoleIcon;
    Engine::Ref<PlayerCard> playerInfo;

    Client::KsatriyaViewState currentState{};
    Game::KsatriyaSkinId skin{};
    Engine::TaskSource<> closed;
    /// One picture at a time.
    Foundation::ActionSlot picture;
};

}  // namespace Menu::Heroes
