/*
 * Shows a minion's attacks with a sound and hands the view back for reuse when the minion ends.
 */
#include "battle/views/MinionView.h"

#include "engine/audio/Sound.h"

namespace Game {

ENGINE_COMPONENT(MinionView);

void MinionView::OnModelSet(MinionModel& model) {
    UnitView::OnModelSet(model);
    ModelChanged.Raise(model);
}

void MinionView::OnNewState(ObjectState state) {
    UnitView::OnNewState(state);
    if (state != ObjectState::Attack || !visible) return;
    constexpr std::size_t Kind = 6;  // the beginning of "MNI001"
    // The event uses only the first six characters of the name, so kinds that differ after them
    // share a sound.
    Engine::Sound::Post(fmt::format("Play_{}_Attack", NameOf(GetModel().minionId).substr(0, Kind)), GetObject());
}

// Leaves the object alive: listeners to the event decide what becomes of it.
void MinionView::Destroy() {
    if (const auto application = Application::Current()) application->Remove(*this);
    DestroyedEvent.Raise(*this);
}

}  // namespace Game
