// `EventType5LogListItem`: a line of the event's log: what the player won, and when.
#pragma once

#include "foundation/LateText.h"
#include "game/ids/KsatriyaId.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

namespace EventModel = trivanta::services::event::model;

class EventType5LogListItem : public Engine::Component {
public:
    void SetData(const EventModel::EventLogItem& info, Game::KsatriyaId currentKsatriyaId);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("contentText", contentText)("timestampText", timestampText); }

private:
    Foundation::LateText contentText;
    Engine::Ref<Engine::Text> timestampText;
};

}  // namespace Menu::Events
