// `GuildMemberDetailPopup`: what a member has done for the guild. For testers.
#pragma once

#include "client/session/GuildMembers.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu::Guilds {

using Client::SessionData::GuildMemberDetailDummy;

// Both arguments are taken by value, so the caller's row may change or go away while the popup is
// open.
Engine::Task<int> ShowMemberDetail(GuildMemberDetailDummy detail, std::string memberName);

class GuildMemberDetailPopup : public Foundation::Popup<int> {
public:
    // The close button calls Finish without a value, so no code in this class picks an answer
    // other than this -1.
    GuildMemberDetailPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> title, missionContri, expContri, oriContri, citrineContri, reputationContri,
        guildWarParticipation;
    Engine::Ref<Foundation::Button> closeButton;
};

}  // namespace Menu::Guilds
