// `DraftingController`: the base of the scenes in which ten players choose their heroes. The server runs the draft: the
// scene polls its state, shows that, and sends the player's choices. When the server reports a battle, the scene opens
// it.
//
// With a hero the scene also selects the skin, the mantra and the rune page that the player last used with him.
#pragma once

#include "client/communication/TextChat.h"
#include "client/session/Found.h"
#include "engine/core/Clock.h"
#include "engine/core/RequestNumber.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/MantraId.h"
#include "game/ids/VahanaSkinId.h"
#include "menu/match/Places.h"
#include "menu/match/drafting/DraftingTimer.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

namespace RoomModel = trivanta::services::room::model;

class DraftingController : public Foundation::MenuManager {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

protected:
    using Status = Client::SessionData::Found<RoomModel::LobbyRefresh>;
    using Slot = RoomModel::SingleSlotStatus;

    /// Opens the draft of a room in a scene.
    static void Open(int roomId, const char* scene);
    static int GetRoomId() { return roomId; }

    void OnUpdate() override;
    /// Offers a way out of a draft that has been silent for a while.
    void BackOnRoot() override;

    // ---- What the two kinds of drafts do differently ----
    /// The state of the draft; nothing when it couldn't be read.
    virtual Engine::Task<Status> Ask();
    /// Called with the first answer, when the player's place is known.
    virtual void Begin(const RoomModel::LobbyRefresh& status) = 0;
    virtual void Apply(const RoomModel::LobbyRefresh& status) = 0;
    /// True when the server has accepted the hero. His skin, mantra and runes are sent afterwards.
    virtual Engine::Task<bool> SendKsatriya(Game::KsatriyaId hero) = 0;
    /// The player has another build of items for the hero.
    virtual void OnEquipmentChosen(int index) {}

    // ---- What the player chooses ----
    Engine::Task<void> SelectKsatriya(Game::KsatriyaId hero);
    Engine::Task<void> SelectSkin(Game::KsatriyaSkinId skin);
    /// Ends when the server has heard of the hero whom the player has tapped last: he is the one to lock or ban.
    Engine::Task<void> HeroSent();
    /// Reads the state again in the next frame, to show what the last choice has changed.
    void AskSoon() { nextUpdate = 0; }

    /// The player's own place, 0 to 9; -1 until it is known.
    int playerIndex = -1;

    // The choices that the server has stored for the player.
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    int currentYantra = -1;
    Game::MantraId currentMantra = Game::MantraId::MAN202;  // no mantra that can be chosen
    /// What has changed in the player's rune page and mantra; the hero's mantra is remembered.
    struct Changes {
        bool hasNewYantra, hasNewMantra;
    };
    Changes Follow(const Slot& slot);

    Engine::Ref<DraftingTimer> timer;
    Engine::Ref<Foundation::Button> lockButton, equipmentButton, yantraButton, mantraButton;

private:
    Engine::Task<void> UpdateDrafting();
    void Enter(const RoomModel::LobbyRefresh& status, int place);
    bool IsSilentFor(double seconds) const { return Engine::Clock::Real() > heardAt + seconds; }
    Engine::Task<void> OfferToLeave();
    Engine::Task<void> SendMount();
    Engine::Task<void> JoinCommunication();
    Engine::Task<Game::KsatriyaSkinId> FindSkin(Game::KsatriyaId hero);
    Engine::Task<int> FindYantraPage(Game::KsatriyaId hero);

    Engine::Task<void> ShowYantraPopup();
    Engine::Task<void> ShowMantraPopup();
    Engine::Task<void> ShowEquipmentPopup();

    inline static int roomId = 0;

    Engine::Ref<Client::TextChat> textChat;
    Foundation::ActionSlot polling, leaving;
    double nextUpdate = 0, heardAt = 0;
    bool hasOffered = false;  // whether leaving was offered since the last answer
    Engine::RequestNumber picks;
    Engine::Task<bool> sending;
};

}  // namespace Menu::Match
