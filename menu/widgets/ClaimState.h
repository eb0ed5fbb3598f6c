// The state of a mission's reward, and the claim button that shows it.
//
//     ShowClaimState(*claimButton, StateOf(mission));
#pragma once

#include "foundation/Button.h"
#include "services/schemas/MissionServiceModel.fwd.h"

namespace Menu {

enum class ClaimState : std::uint8_t { InProgress, Claimable, Claimed };

ClaimState StateOf(const trivanta::services::mission::model::MissionItem& mission);
/// Only a reward that can be claimed makes the button shine and take touches.
void ShowClaimState(Foundation::Button& claimButton, ClaimState state);
/// The same with other words than the usual ones.
void ShowClaimState(Foundation::Button& claimButton, ClaimState state, const std::string& words);

/// For plain templates: makes a layer that covers claimed rewards, with a check mark of that size.
void DressClaimed(Engine::SceneObject& overlay, float checkSide);

}  // namespace Menu
