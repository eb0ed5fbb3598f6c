// `DraftingController`: the base of the scenes in which ten players choose their heroes. The server runs the draft: the
// scene polls its state, shows that, and sends the player's choices. When the server reports a battle, the scene opens
// it.
//
// With a hero the scene also selects the skin, the mantra and the rune page that the player last used with him.
#pragma once

#include <optional>

#include "client/communication/TextChat.h"
#include "client/session/Errors.h"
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
#include "menu/match/drafting/DraftingKsatriyaList.h"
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
    virtual DraftingKsatriyaList& GetKsatriyaList() = 0;
    /// True when the server has accepted the hero.
    virtual Engine::Task<bool> SendKsatriya(Game::KsatriyaId hero) = 0;
    /// Is the player's hero one whom he wants to ban?
    virtual bool IsBanning() const { return false; }
    /// The player has another build of items for the hero.
    virtual void OnEquipmentChosen(int index) {}

    // ---- What the player chooses ----
    Engine::Task<void> SelectSkin(Game::KsatriyaSkinId skin);
    /// May the server's hero be locked or banned? Not when the player has tapped another one since, who was refused or
    /// lost.
    bool MayLock() const { return sending.IsRunning() || !tapped || *tapped == currentKsatriyaId; }
    /// The same, as soon as the server has answered to the last tap.
    Engine::Task<bool> HeroSent();
    /// Reads the state again in the next frame, to show what the last choice has changed.
    void AskSoon() { nextUpdate = 0; }

    /// The player's own place, 0 to 9; -1 until it is known.
    int playerIndex = -1;

    // The choices that the server has stored for the player: the hero as soon as he is accepted, the others as the last
    // state told them.
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    int currentYantra = -1;
    Game::MantraId currentMantra = Game::MantraId::MAN202;  // no mantra that can be chosen
    /// What is new to be shown of the player's choices.
    struct Changes {
        bool hasNewKsatriya, hasNewYantra, hasNewMantra;
    };
    Changes Follow(const Slot& slot);
    /// Is it the player's own, and older than his present hero?
    bool IsOutdated(const Slot& slot) const;

    Engine::Ref<DraftingTimer> timer;
    Engine::Ref<Foundation::Button> lockButton, equipmentButton, yantraButton, mantraButton;

private:
    Engine::Task<void> UpdateDrafting();
    void Enter(const RoomModel::LobbyRefresh& status, int place);
    bool IsSilentFor(double seconds) const { return Engine::Clock::Real() > heardAt + seconds; }
    Engine::Task<void> OfferToLeave();
    Engine::Task<void> SendMount();
    Engine::Task<void> JoinCommunication();

    Engine::Task<void> SelectKsatriya(Game::KsatriyaId hero);
    Engine::Task<void> SendTapped();
    /// The server has this hero for the player: it hears what he last took with him.
    void Hold(Game::KsatriyaId hero);
    Engine::Task<void> Equip(Game::KsatriyaId hero);
    /// The same, and his mount: some of it was lost on its way.
    Engine::Task<void> EquipAgain(Game::KsatriyaId hero);
    Engine::Task<void> EquipSkin(Game::KsatriyaId hero);
    Engine::Task<void> EquipYantra(Game::KsatriyaId hero);
    Engine::Task<void> EquipMantra(Game::KsatriyaId hero);
    Engine::Task<void> ChangeSkin(Game::KsatriyaSkinId skin);
    /// Whether the server has all that the player takes with his hero.
    bool IsEquipped(const Slot& slot) const;

    Engine::Task<void> ShowYantraPopup();
    Engine::Task<void> ShowMantraPopup();
    Engine::Task<void> ShowEquipmentPopup();

    inline static int roomId = 0;

    Engine::Ref<Client::TextChat> textChat;
    Foundation::ActionSlot polling, leaving;
    std::optional<Client::SessionData::Undisturbed> choosing;
    double nextUpdate = 0, heardAt = 0;
    bool hasOffered = false;                 // whether leaving was offered since the last answer
    std::optional<Game::KsatriyaId> tapped;  // last, whatever the server said to it
    Engine::Task<void> sending, equipping;
    std::optional<Game::VahanaSkinId> sentMount;
    std::optional<Game::KsatriyaSkinId> sentSkin;  // with the present hero
    std::optional<int> sentYantra;                 // likewise, counted from 1
    int corrections = 0;  // how often the present hero's things were sent again, as the server had others
    Game::KsatriyaId shownKsatriyaId = Game::KsatriyaId::NONE;
    Engine::RequestNumber states;  // a hero's answer makes those that were asked for before out of date
    bool isOutdated = false;
};

}  // namespace Menu::Match
