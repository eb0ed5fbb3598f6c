// Passes on what the server reports of the battle, event by event.
#pragma once

namespace trivanta::game {
class Event;
}

namespace Game {

class ClientGameManager;

/// Hands the event to the object that it is about. Does nothing when that object is missing, or can't handle such
/// events.
void ApplyEvent(ClientGameManager& battle, const trivanta::game::Event& event);

}  // namespace Game
