#include "battle/views/MinionView.h"

namespace Game {

ENGINE_COMPONENT(MinionView);

void MinionView::OnModelSet(MinionModel& model) {
    UnitView::OnModelSet(model);
    ModelChanged.Raise(model);
}

void MinionView::Destroy() {
    if (const auto application = Application::Current()) application->Remove(*this);
    DestroyedEvent.Raise(*this);
}

}  // namespace Game
