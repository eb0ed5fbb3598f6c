/*
 * Fills one row of the mission list: the words and the kind of task come from the local tables,
 * the progress and claim state from the mission message. UpdateMissionData is the way in; it
 * stores the id and the rewards, then lets ShowTask and ShowState dress the row. A press on the
 * button raises ClaimEvent with what was stored last, and the claiming itself is left to the
 * listener. ShowClaimable stands outside the class, so that other buttons can have the same look.
 */
#include "menu/guild/missions/GuildMissionListItem.h"

#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/PlainView.h"
#include "menu/widgets/ClaimState.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Color;
using trivanta::services::guild::model::GuildMissionItem;

ENGINE_COMPONENT(MissionRewardBox);
ENGINE_SHEET(MissionRewardBox, "132x132 itemIcon / quantity");
ENGINE_COMPONENT(GuildMissionListItem);
ENGINE_SHEET(GuildMissionListItem,
             "typeIcon:72 (title / description):1 progressText:150 (rewardObjects0 rewardObjects1):290 "
             "claimButton'@common_claim':220+claimedText:220");

void GuildMissionListItem::Fields(Engine::FieldList& f) {
    // Must agree with the sheet, which lays out rewardObjects0 and rewardObjects1.
    constexpr int Rewards = 2;
    f("typeIcon", typeIcon)("title", title)("description", description)("progressText", progressText);
    f("rewardObjects", rewardObjects, Rewards)("claimButton", claimButton)("claimedText", claimedText);
    // The sheet above has none of these, so code that uses background or line has to test them
    // first, as ShowState does.
    f.Optional("background", background).Optional("line", line);
    f.Optional("teamSprite", teamSprite).Optional("individualSprite", individualSprite);
    f.Optional("ongoingSprite", ongoingSprite).Optional("ongoingLineSprite", ongoingLineSprite);
    f.Optional("claimedSprite", claimedSprite).Optional("claimedLineSprite", claimedLineSprite);
}

void GuildMissionListItem::CompletePlainly() {
    // ShowTask chooses between these two for the type icon. The ongoing and claimed sprites stay
    // unset here, as they are used only where a background or line exists.
    teamSprite = Engine::FindIcon("friends");
    individualSprite = Engine::FindIcon("player");
    for (const auto& reward : rewardObjects) GenericItemDetail::AddTo(*reward);
}

void GuildMissionListItem::OnCreated() {
    // The members are read when the press comes, not when this is added, so one subscription
    // serves the row through later updates.
    claimButton->ButtonUp.Add(this, [this] { ClaimEvent.Raise(missionId, currRewardItems); });
}

void GuildMissionListItem::UpdateMissionData(const GuildMissionItem& mission, Rewards rewards, int ownGuild) {
    missionId = mission.mission_id();
    currRewardItems = std::move(rewards);
    ShowTask(mission);
    ShowState(mission, ownGuild);
    // Goes over the tiles, not the rewards: with one reward, tile 0 is shown and tile 1 hidden.
    // Switching both ways matters when a row is updated with a different number of rewards.
    for (std::size_t i = 0; i < rewardObjects.size(); ++i) {
        const bool isThere = i < currRewardItems.size();
        rewardObjects[i]->GetObject().SetActive(isThere);
        if (isThere) rewardObjects[i]->SetData(currRewardItems[i]);
    }
}

void GuildMissionListItem::ShowTask(const GuildMissionItem& mission) {
    const auto id = Services::GuildMissionId(mission.mission_id());
    const std::string texts = MissionData::GetBulkId(id);
    const bool isBool = MissionData::GetGuildMissionProgressType(id) == MissionProgressType::Bool;
    // A yes-or-no mission reads "( 0 / 1 )" or "( 1 / 1 )"; one that counts, with progress 3 and
    // target 10, reads "( 3 / 10 )". The colour follows done(), not a comparison of the two
    // numbers.
    progressText->SetText(Engine::Format("( <color={0}>{1}</color> / {2} )", mission.done() ? "#6CDEE3" : "#E96363",
                                         isBool ? int(mission.done()) : mission.progress(),
                                         isBool ? 1 : mission.target()));
    const bool isTeamwork = MissionData::GetCompletedMissionType(id) == CompletedMissionType::Teamwork;
    typeIcon->SetSprite(isTeamwork ? teamSprite : individualSprite);
    title->SetText(LocalizedData::GetGuildMissionString(texts, LocalizedMissionParameter::Name));
    description->SetText(
        MenuUtility::FillIn(LocalizedData::GetGuildMissionString(texts, LocalizedMissionParameter::Description),
                            std::to_string(mission.target())));
}

void GuildMissionListItem::ShowState(const GuildMissionItem& mission, int ownGuild) {
    constexpr Color Open = Engine::Palette::FromHex(0x9D92CE), Done = Engine::Palette::FromHex(0x96C8D4);
    // The id names the guild in which the reward was taken. A finished mission with id 0 is still
    // there to be claimed.
    const bool isClaimed = mission.done() && mission.claimed_guild_id() > 0;
    // An unfinished mission keeps its button, in the state for progress. The claimed text shares
    // the button's place in the sheet, so one of the two is shown at a time.
    claimButton->GetObject().SetActive(!isClaimed);
    ShowClaimable(*claimButton, mission.done(), "common_claim");
    claimedText->GetObject().SetActive(isClaimed);
    // With own guild 7, a claim in guild 7 takes the first text and a claim in guild 5 the second.
    // An unclaimed mission gets words too, but its text object is off.
    claimedText->SetText(GetLocalizedValue(
        mission.claimed_guild_id() == ownGuild ? "guild_claimedbutton" : "guild_claimedinanotherguildbutton"));
    description->SetColor(isClaimed ? Done : Open);
    if (!mission.done()) return;
    if (background) background->SetSprite(isClaimed ? claimedSprite : ongoingSprite);
    if (line) line->SetSprite(isClaimed ? claimedLineSprite : ongoingLineSprite);
}

// Knows two states, claimable and in progress; for a claimed reward the caller has to hide the
// button, as ShowState does. The label's colour is set after ShowClaimState, so the one chosen
// here stays.
void ShowClaimable(Foundation::Button& button, bool isClaimable, const char* words) {
    ShowClaimState(button, isClaimable ? ClaimState::Claimable : ClaimState::InProgress, GetLocalizedValue(words));
    auto* label = button.FindBelow<Engine::Text>(true);
    if (!label || button.Get<Foundation::PlainView>()) return;  // plain ones have their own colours
    label->SetColor(isClaimable ? Color{1, 1, 1, 1} : Engine::Palette::FromHex(0xD9D9D9));
}

}  // namespace Menu::Guilds
