// Which steps of the tutorial the player has completed. The back end keeps them as the bits of `TutorialState`.
#pragma once

#include "client/ids/TutorialState.h"
#include "client/session/Found.h"

namespace Client::SessionData {

/// All completed steps together; -1 when they can't be had.
Task<int> GetTutorialState(bool forceUpdate);
/// Adds steps to the completed ones, or puts `value` in their place.
Task<bool> UpdateTutorial(TutorialState value, bool isUpdateFlag);
/// Steps that the player has been through though the back end hasn't confirmed it: they need not be done again.
TutorialState GetUnheardTutorial();
/// 1 when the step is completed, 0 when not, -1 when that can't be had.
Task<int> CheckCompletedState(TutorialState targetState);
/// The bits of the step and of all steps before it.
int GetTotalValueByState(TutorialState targetState);

}  // namespace Client::SessionData
