/*
 * Shows one place of a team and passes the leader's presses on as events. SetPlayer can be called
 * with every update: it sets what is visible each time, but starts LoadPlayer only when the user
 * id changes. LoadPlayer clears the old name and rank, waits for the account and fills the slot
 * unless a later load has begun. The ready mark is independent of this and changes through
 * SetReady.
 */
#include "menu/guild/war/GuildWarTeamSlot.h"

#include "client/session/Cell.h"
#include "client/session/OtherProfiles.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/PlayerMarks.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Guilds {

using Client::SessionData::UserId;

ENGINE_COMPONENT(GuildWarTeamSlot);
ENGINE_SHEET(GuildWarTeamSlot,
             "340x412 (_ roomMasterIcon:40 username readyIcon:40 _):44 / "
             "(avatarIcon+frame+emptySlot'@lobby_free'):132 / _:20 / rank / _ / "
             "(changeLeaderButton'@lobby_makeleader' kickButton'@lobby_kick')");

void GuildWarTeamSlot::OnCreated() {
    // Reads the id at the press, so it names whoever is in the slot then.
    kickButton->ButtonUp.Add(this, [this] { KickEvent.Raise(lastUserId); });
    changeLeaderButton->ButtonUp.Add(this, [this] { ChangeLeaderEvent.Raise(); });
    SetReady(false);
    // The stored id is still 0, so this loads nothing and just gives the slot its free look.
    SetPlayer(0, 0, false);
}

void GuildWarTeamSlot::OnDestroyed() {
    KickEvent.Clear();
    ChangeLeaderEvent.Clear();
}

void GuildWarTeamSlot::SetPlayer(int userId, int leaderId, bool isGuildWarTime) {
    const bool isFilled = userId > 0, isSelf = isFilled && userId == UserId();
    // With leader 10 and member 69, user 10 gets the buttons on the slot of 69 before the war; 69
    // gets them nowhere, and in the war nobody does.
    const bool mayRule = isFilled && !isSelf && leaderId == UserId() && !isGuildWarTime;
    emptySlot->SetActive(!isFilled);
    avatarIcon->GetObject().SetActive(isFilled);
    frame->GetObject().SetActive(isFilled);
    roomMasterIcon->GetObject().SetActive(isFilled && userId == leaderId);
    selectedIcon->GetObject().SetActive(isSelf);
    // A filled slot has either the leader's mark or the ready mark, never both.
    readyIcon->GetObject().SetActive(isFilled && userId != leaderId);
    rank->GetObject().SetActive(isFilled);
    kickButton->GetObject().SetActive(mayRule);
    changeLeaderButton->GetObject().SetActive(mayRule);
    // Stores the new id first, because LoadPlayer reads it from the field.
    if (std::exchange(lastUserId, userId) != userId) Forget(LoadPlayer());
}

void GuildWarTeamSlot::SetReady(bool isReady) { readyIcon->SetSprite(isReady ? readyActive : readyInactive); }

Engine::Task<void> GuildWarTeamSlot::LoadPlayer() {
    // Taken even when the place is now free, so that a late answer about the former member is
    // dropped.
    const auto load = loads.Next();
    username->SetText("");
    rank->SetRank({});
    if (lastUserId == 0) co_return;
    const auto account = co_await Client::SessionData::GetOtherAccountInfo(lastUserId);
    if (!account || !load.IsLatest()) co_return;
    const auto& player = account->public_info();
    // The field still holds the id that was asked for, since a change of it would have begun a
    // newer load.
    avatarIcon->SetIconData(player.avatar_icon(), lastUserId);
    frame->SetIconData(player.frame());
    username->SetText(Engine::Text::Plain(player.user_name()));
    rank->SetRank({player.rank(), player.tier(), player.star_count()});
}

void GuildWarTeamSlot::CompletePlainly() {
    DressMarks(*selectedIcon, *roomMasterIcon);
    readyActive = Engine::FindIcon("check");
    readyInactive = Engine::FindIcon("clock");
}

void GuildWarTeamSlot::Fields(Engine::FieldList& f) {
    f("avatarIcon", avatarIcon)("frame", frame)("username", username)("roomMasterIcon", roomMasterIcon);
    f("selectedIcon", selectedIcon)("readyIcon", readyIcon)("readyInactive", readyInactive)("readyActive", readyActive);
    f("emptySlot", emptySlot)("kickButton", kickButton)("changeLeaderButton", changeLeaderButton)("rank", rank);
}

}  // namespace Menu::Guilds
