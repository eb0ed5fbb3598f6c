// `GuildMemberListItem`: a member of the player's guild. A tap shows buttons for him, which depend on his role and on
// the player's.
#pragma once

#include "engine/core/DateTime.h"
#include "foundation/Button.h"
#include "menu/guild/GuildPlayerRow.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/clients/ids/Guild.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace GuildModel = trivanta::services::guild::model;

/// The player who looks at the list.
struct GuildViewer {
    int userId = 0;
    bool leads = false, isVice = false, isTester = false;
};

/// Depends on the time since he joined, and on his donations since then.
Services::MemberTier GetMemberTier(Engine::TimeSpan membership, int oriContribution);

class GuildMemberListItem : public GuildPlayerRow {
public:
    Engine::Event<> ViewProfileClicked, KickClicked, DetailClicked;
    Engine::Event<Services::MemberRank> SetRoleClicked;

    void SetData(const GuildModel::GuildMember& info, const GuildViewer& newViewer);
    int GetMemberId() const { return memberId; }
    const std::string& GetMemberName() const { return memberName; }
    int GetContribution(Services::CurrencyType currency) const;

    bool IsOpen() const { return isOpen; }
    void ShowOptionBox();
    void HideOptionBox();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowOptions();
    void ShowRoles(bool areShown);

    Engine::Ref<Engine::Text> roleText, memberSince, status, memberTier, contributionText;
    Engine::Ref<Foundation::Button> profileButton, setRoleButton, kickButton, detailButton;
    /// The buttons of the role box, by `MemberRank`.
    Engine::Ref<Foundation::Button> setLeaderButton, setViceLeaderButton, setMemberButton;

    GuildViewer viewer;
    int memberId = 0, oriContribution = 0, citrineContribution = 0;
    std::string memberName;
    Services::MemberRank currRole = Services::MemberRank::Member;
    bool isOpen = false;
};

}  // namespace Menu::Guilds
