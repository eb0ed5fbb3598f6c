// The way from the controls on the screen to the server.
#pragma once

namespace Game {

class PlayerInputs;

/// Whatever the controls of the open scenes ask for becomes a command. There are attack buttons; any other may lack.
void ConnectControls(PlayerInputs& inputs);

}  // namespace Game
