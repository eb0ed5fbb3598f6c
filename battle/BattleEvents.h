// What happened in the battle since its last snapshot, event by event.
#pragma once

namespace trivanta::game {
class Event;
}

namespace Game {

class ClientGameManager;

/// Tells whom it concerns. Nothing happens when that object isn't there, or can't do what the event is about.
void ApplyEvent(ClientGameManager& battle, const trivanta::game::Event& event);

}  // namespace Game
