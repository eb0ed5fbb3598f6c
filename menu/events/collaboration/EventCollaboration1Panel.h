// `EventCollaboration1Panel`: the base of the panels that open in the guests' shop, in place of its main buttons.
#pragma once

#include "engine/core/Cancel.h"
#include "engine/core/Enum.h"
#include "engine/scene/Component.h"
#include "foundation/ScreenData.h"

namespace Menu::Events {

ENGINE_ENUM(PanelType, std::int32_t, ExchangeToken = 0, Leaderboard = 1);

class EventCollaboration1Panel : public Engine::Component {
public:
    virtual PanelType GetPanelType() const = 0;
    /// Called each time that the shop's screen is shown.
    void Initialize(int newEventId) {
        eventId = newEventId;
        OnInitialize();
    }
    void Show(const Foundation::ScreenData& data) {
        GetObject().SetActive(true);
        showing.Renew();
        OnShow(data);
    }
    void Hide() {
        showing.Cancel();
        if (GetObject().IsSelfActive()) OnHide();
        GetObject().SetActive(false);
    }

protected:
    virtual void OnInitialize() {}
    virtual void OnShow(const Foundation::ScreenData& data) {}
    virtual void OnHide() {}
    /// Canceled when the panel is hidden.
    Engine::CancelToken GetShowing() const { return showing.GetToken(); }

    int eventId = 0;

private:
    Engine::CancelSource showing;
};

}  // namespace Menu::Events
