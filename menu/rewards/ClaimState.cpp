/*
 * Works out whether a mission can be claimed and makes a button show it. StateOf gives the state;
 * the shorter ShowClaimState chooses the words for it and passes them to the longer one, which
 * sets label, looks and input.
 */
#include "menu/rewards/ClaimState.h"

#include "client/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"
#include "foundation/PlainView.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Rewards {

using Client::LocalizedData::GetLocalizedValue;

ClaimState StateOf(const trivanta::services::mission::model::MissionItem& mission) {
    // Asked first, so the claim status counts only for a mission that is done.
    if (!mission.done()) return ClaimState::InProgress;
    return mission.claim_status() ? ClaimState::Claimed : ClaimState::Claimable;
}

void ShowClaimState(Foundation::Button& claimButton, ClaimState state) {
    // A mission in progress has the same words as a claimable one; the button's looks and input
    // tell them apart.
    ShowClaimState(claimButton, state,
                   GetLocalizedValue(state == ClaimState::Claimed ? "mission_claimed" : "mission_claim"));
}

void ShowClaimState(Foundation::Button& claimButton, ClaimState state, const std::string& words) {
    const bool isClaimable = state == ClaimState::Claimable;
    // May find no label; the button's input is still set then.
    auto* label = claimButton.FindBelow<Engine::Text>(true);
    if (label) label->SetText(words);
    if (claimButton.Get<Foundation::PlainView>()) {  // an artist's button has looks of its own
        claimButton.Get<Engine::Image>()->SetSprite(Engine::FindLook(isClaimable ? "main" : "button"));
        if (label) label->SetColor(isClaimable ? Engine::Palette::OnAccent : Engine::Palette::Text);
    }
    if (isClaimable) {
        claimButton.EnableInput();
    } else {
        claimButton.DisableInput();
    }
}

}  // namespace Menu::Rewards
