// `NotificationController`: announces what happens in the match: a short line with the units that it is about, and the
// announcer's voice. Kills that others will remember have a banner of their own: see SpecialNotification.h.
//
// A new line replaces the one that is shown.
#pragma once

#include <array>
#include <set>

#include "battle/hud/announcements/NotificationIcon.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "game/Capabilities.h"
#include "game/GameState.h"
#include "game/LaneType.h"
#include "game/ids/QuickChatId.h"

namespace Game {

class BaseGameMode;
class ClientGameManager;
class KsatriyaView;
class SpecialNotification;

/// A unit beside an announcement, and whose frame it gets: as on the ground, what is the player's side is blue.
struct AnnouncedUnit {
    const IObject* unit = nullptr;
    bool isAlly = false;
};

class NotificationController : public Engine::Component {
public:
    /// Has no player killed a hero yet?
    static bool FirstBlood();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void Show(const std::string& text, AnnouncedUnit left = {}, AnnouncedUnit right = {}, std::string_view voice = {});
    void ShowMinions(const std::string& text, bool areOurs, std::string_view voice = {});
    void Say(std::string_view voice);
    Engine::Task<void> SayWelcome();

    void OnInitialized(ClientGameManager& manager);
    void OnGameStateChanged(GameState state);
    void OnFirstMinionSpawn(bool isAwaited);
    void OnSynchronized();
    void OnDeath(IDeath& death, IObject* source, int timeStamp);
    void OnKsatriyaKilled(int deadObjectId, int killerObjectId, const std::vector<int>& assistObjectIds);
    Engine::Task<void> AnnounceKill(int deadObjectId, int killerObjectId);
    Engine::Task<void> AnnounceStone(int newHolder);
    void OnQuickChat(int sender, QuickChatId chat, int target);
    void OnQuickChatPing(int source, int target, QuickChatId chat);

    Faction GetOwnFaction() const;

    Engine::Ref<Engine::Text> mainText;
    Engine::Ref<NotificationIcon> unit01Obj, unit02Obj;
    float welcomeSFXDelay = 2;

    Engine::Ref<KsatriyaView> playerKsatriya;
    double expireTime = 0;
    int raksashaKillerId = -1;
    /// The lanes of each team whose super minions are known.
    std::array<std::set<LaneType>, 2> minionSuperSpawnedNotif;
};

}  // namespace Game
