// What has become of a mission's reward, and what its claim button says of it.
//
//     ShowClaimState(*claimButton, StateOf(mission));
#pragma once

#include "foundation/Button.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu {

enum class ClaimState : std::uint8_t { InProgress, Claimable, Claimed };

ClaimState StateOf(const trivanta::services::mission::model::MissionItem& mission);
/// Only what can be claimed takes touches, and shines.
void ShowClaimState(Foundation::Button& claimButton, ClaimState state);
/// Shows the state with words of one's own.
void ShowClaimState(Foundation::Button& claimButton, ClaimState state, const std::string& words);

/// For plain templates: lies over what has been claimed, with a check of that size.
void DressClaimed(Engine::SceneObject& overlay, float checkSide);

}  // namespace Menu
