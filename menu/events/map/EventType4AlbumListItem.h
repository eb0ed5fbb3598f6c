// `EventType4AlbumListItem`: a milestone in the album. One that the player has reached leads to its story.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventType4AlbumListItem : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<int> ShowDetail;

    void SetData(int mapId, const trivanta::services::event::model::EventMapMilestone& milestone);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> image;
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Foundation::Button> detailButton;
    Engine::SpriteRef normalSprite, passiveSprite;
    int milestoneId = 0;
};

}  // namespace Menu::Events
