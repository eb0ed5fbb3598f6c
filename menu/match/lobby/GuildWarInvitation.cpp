// `GuildWarInvitation`: an invitation into a team of the guild war, made up for testers: the back end has no such war
// yet. A scene switches it on.
#include "client/session/GuildWar.h"
#include "client/session/OtherProfiles.h"
#include "engine/scene/Component.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/match/lobby/InvitationPopup.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Engine::Task;

class GuildWarInvitation : public Engine::Component {
public:
    void OnStarted() override {
        if (isGetTeamInvitation) Forget(Invite());
    }
    void Fields(Engine::FieldList& f) override { f.Optional("isGetTeamInvitation", isGetTeamInvitation); }

private:
    static Task<> Invite() {
        constexpr int Sender = 69, GuildWar = 5, Invitation = 1;
        const int avatar = co_await GetOtherAvatarIcon(Sender);
        const std::string name = co_await GetOtherUserName(Sender);
        if (co_await GetCurrentTeam(false) > 0) co_return;
        if (co_await AskInvitation(avatar, name, Sender, GuildWar) != 1) {
            co_await DeclineGuildWarTeamInvitation(Invitation);
            co_return;
        }
        co_await AcceptGuildWarTeamInvitation(Invitation);
        Foundation::MenuManager::Show("guild/empty", {"guild/guildwar"});
    }

    bool isGetTeamInvitation = false;
};

ENGINE_COMPONENT(GuildWarInvitation);
ENGINE_SHEET(GuildWarInvitation, "@none");

}  // namespace Menu::Match
