// `GuildMissionListItem`: a row with a mission of the guild, its progress and its reward.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

using Rewards = std::vector<Client::QuantitativeItem>;

/// A small tile, as rows have room for.
class MissionRewardBox : public GenericItemBox {};

class GuildMissionListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The mission's id, and what it gives.
    Engine::Event<int, const Rewards&> ClaimEvent;

    /// `ownGuild`: the player's guild.
    void UpdateMissionData(const trivanta::services::guild::model::GuildMissionItem& mission, Rewards rewards,
                           int ownGuild);

    void OnCreated() override;
    void OnDestroyed() override { ClaimEvent.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowTask(const trivanta::services::guild::model::GuildMissionItem& mission);
    void ShowState(const trivanta::services::guild::model::GuildMissionItem& mission, int ownGuild);

    Engine::Ref<Engine::Image> typeIcon, background, line;
    Engine::SpriteRef teamSprite, individualSprite, ongoingSprite, ongoingLineSprite, claimedSprite, claimedLineSprite;
    Engine::Ref<Engine::Text> title, description, progressText, claimedText;
    std::vector<Engine::Ref<MissionRewardBox>> rewardObjects;
    Engine::Ref<Foundation::Button> claimButton;

    int missionId = 0;
    Rewards currRewardItems;
};

/// Only what can be claimed takes touches, and shines.
void ShowClaimable(Foundation::Button& button, bool isClaimable, const char* words);

}  // namespace Menu::Guilds
