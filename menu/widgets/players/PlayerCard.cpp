/*
 * Fills the card from the account's data, one awaited value after the other, and then waits for
 * the picture that `avatarIcon` may still be loading. Without account info it ends at once and
 * leaves the card as it was.
 */
#include "menu/widgets/players/PlayerCard.h"

#include "client/session/Account.h"
#include "client/texts/Translation.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Wait.h"
#include "engine/ui/Sheet.h"
#include "services/clients/Credential.h"
#include "services/clients/ids/RegionId.h"

namespace Menu {

using namespace Engine;
using namespace Client::SessionData;

ENGINE_COMPONENT(PlayerCard);
ENGINE_SHEET(PlayerCard, "[avatarIcon+avatarFrame:112 (playerName / userId / region):1]");

Task<void> PlayerCard::ShowPlayer() {
    constexpr double LongestWait = 3;  // for an uploaded picture
    if (!co_await GetAccountInfo()) co_return;
    const int user = Services::Credential::Current().UserId();
    avatarIcon->SetIconData(co_await GetAvatarIcon(), user);
    avatarFrame->SetIconData(co_await GetFrameIcon());
    region->SetText(Client::WordOf(Services::RegionId(co_await GetCountry())));
    playerName->SetText(Text::Plain(co_await GetUserName()));
    userId->SetText(Format("<color=#FFDD81>ID</color> {0}", user));
    // The limit counts from here, after the texts are set, and in real time. A picture that takes
    // longer than 3 seconds no longer holds up the caller.
    const double end = Clock::Real() + LongestWait;
    while (avatarIcon->IsLoading() && Clock::Real() < end) co_await NextFrame();
}

}  // namespace Menu
