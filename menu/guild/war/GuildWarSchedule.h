// `GuildWarSchedule`: when teams register for today's guild war and when it is fought, and the ways into a team.
#pragma once

#include "client/session/GuildWar.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/ToggleButton.h"

namespace Menu::Guilds {

/// In local time, without the first and the last second.
struct WarPeriod {
    Engine::DateTime start, end;
    bool HasBegun() const;
    bool IsNow() const;
};
WarPeriod GetRegistration(const Client::SessionData::GuildWarInfoDummy& info);
WarPeriod GetWarTime(const Client::SessionData::GuildWarInfoDummy& info);

class GuildWarSchedule : public Engine::Component {
public:
    /// The player wants to see the teams.
    Engine::Event<> JoinPressed;

    void Show(const Client::SessionData::GuildWarInfoDummy& info);

    /// Testers can see their team as one of its members does.
    bool IsMemberView() const { return partyMemberToggle->GetValue(); }
    void EndMemberView() { partyMemberToggle->SetValue(false); }

    void OnCreated() override;
    void OnDestroyed() override { JoinPressed.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> CreateTeam();

    Engine::Ref<Engine::Text> regisTime, playTime;
    Engine::Ref<Foundation::Button> createButton, joinButton;
    Engine::Ref<Engine::SceneObject> memberView;
    Engine::Ref<Foundation::ToggleButton> partyMemberToggle;
    Engine::Ref<Foundation::Busy> loadingIcon;
};

}  // namespace Menu::Guilds
