// The way from the controls on the screen to the server.
#pragma once

namespace Game {

class PlayerInputs;

/// Sends a command for whatever the player does with the controls of the open scenes. The attack buttons must exist;
/// other controls may be missing.
void ConnectControls(PlayerInputs& inputs);

}  // namespace Game
