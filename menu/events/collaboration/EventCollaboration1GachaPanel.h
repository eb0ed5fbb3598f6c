// `EventCollaboration1GachaPanel`: shows one of the guests' machines, when it is open, and the buttons to draw. The
// screen around it makes the draw.
#pragma once

#include "engine/core/DateTime.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "menu/events/collaboration/EventCollaboration1GachaMachine.h"
#include "services/schemas/EventServiceModel.fwd.h"

namespace Menu::Events {

class EventCollaboration1GachaPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The gacha's id, and the number of draws.
    Engine::Event<int, int> RollGacha;
    Engine::Event<int> ShowPrizeList;

    void SetData(const trivanta::services::event::model::EventGachaItem& gacha, int ownedResources);
    void ClosePanel() { countdown.Stop(); }
    Engine::Task<> RunAnimation(Engine::CancelToken showing);
    void SetPlainLook(int number) { gachaMachine->SetPlainLook(number); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Shows whether the machine isn't open yet, is open, or is closed.
    void ShowTime();

    Engine::Ref<EventCollaboration1GachaMachine> gachaMachine;
    Engine::Ref<Engine::Text> eventTimer, eventOpenDuration;
    Engine::Ref<Engine::SceneObject> eventLockedIndicator;
    Engine::Ref<Foundation::Button> prizeListButton, rollOnceButton, rollMultipleButton;

    int gachaShopId = 0;
    Engine::DateTime startDate, endDate;
    Foundation::Countdown countdown;
};

}  // namespace Menu::Events
