// `GuildManageListItem`: a player to invite, an open invitation or an application, with its buttons.
#pragma once

#include <optional>

#include "foundation/Button.h"
#include "menu/guild/GuildPlayerRow.h"

namespace Menu::Guilds {

enum class Candidates : std::uint8_t { AllPlayers, Pending, Applicants };

struct Candidate {
    /// The id of the player, the invitation or the request.
    int id = 0;
    GuildPlayer player;
    bool isInGuild = false;
    /// From 0 to 1.
    float winRate = 0;
    std::int64_t expireDate = 0;
};

class GuildManageListItem : public GuildPlayerRow {
public:
    Engine::Event<> InvitePressed, CancelPressed, AcceptPressed, DeclinePressed;

    void SetData(const Candidate& newCandidate, Candidates kind);
    const Candidate& GetCandidate() const { return candidate; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> winRate, status;
    Engine::Ref<Foundation::Button> inviteButton, cancelButton, acceptButton, declineButton;
    Candidate candidate;
};

}  // namespace Menu::Guilds
