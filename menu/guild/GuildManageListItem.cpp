/*
 * Fills one row of the guild's candidate list and passes on its button presses. SetData stores the
 * candidate and decides by its kind which texts and buttons are visible; the buttons then raise
 * events without arguments, so a listener reads the candidate back from the row.
 */
#include "menu/guild/GuildManageListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildTimes.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(GuildManageListItem);
ENGINE_SHEET(GuildManageListItem,
             "(avatar+frame):88 genderIcon:40 (playerName / winRate):3 playerRank:3 status:2 "
             "declineButton'@guild_decline':190 "
             "acceptButton'@guild_accept':190+inviteButton'@guild_invite':190+cancelButton'@guild_withdraw':190");

void GuildManageListItem::OnCreated() {
    inviteButton->ButtonUp.Add(this, [this] { InvitePressed.Raise(); });
    cancelButton->ButtonUp.Add(this, [this] { CancelPressed.Raise(); });
    acceptButton->ButtonUp.Add(this, [this] { AcceptPressed.Raise(); });
    declineButton->ButtonUp.Add(this, [this] { DeclinePressed.Raise(); });
}

void GuildManageListItem::SetData(const Candidate& newCandidate, Candidates kind) {
    candidate = newCandidate;
    ShowPlayer(candidate.player);
    const bool isListed = kind == Candidates::AllPlayers;
    // The rate is a fraction, so 0.125 is shown as 12.5% and 0.5 as 50%. Invitations and
    // applications get an empty text, which also wipes what the row showed before.
    winRate->SetText(
        isListed ? "" : Engine::Format("{0}{1:0.#}%", GetLocalizedValue("guild_winrate"), candidate.winRate * 100));
    status->SetText(!isListed             ? GetExpiry(Engine::DateTime(candidate.expireDate))
                    : candidate.isInGuild ? GetLocalizedValue("guild_alreadyinguild")
                                          : "");
    // Each button is switched on or off on every call, so a row can change its kind. A listed
    // player who is already in a guild has no button, only the status text.
    inviteButton->GetObject().SetActive(isListed && !candidate.isInGuild);
    cancelButton->GetObject().SetActive(kind == Candidates::Pending);
    acceptButton->GetObject().SetActive(kind == Candidates::Applicants);
    declineButton->GetObject().SetActive(kind == Candidates::Applicants);
}

void GuildManageListItem::Fields(Engine::FieldList& f) {
    GuildPlayerRow::Fields(f);
    f("winRate", winRate)("status", status)("inviteButton", inviteButton)("cancelButton", cancelButton);
    f("acceptButton", acceptButton)("declineButton", declineButton);
}

}  // namespace Menu::Guilds
