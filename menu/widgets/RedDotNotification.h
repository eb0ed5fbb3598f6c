// `RedDotNotification`: the red dot on a button behind which something waits for the player. A badge derives from it:
//
//     void OnStart() override { SessionData::ClaimDailyChanged.Add(this, &MissionNotification::OnActionTriggered); }
//     Task<> RefreshDataByAction() override { return Refresh(); }        // the player did something about it
//     Task<> RefreshDataAuto() override {                                // again and again
//         co_await Refresh();
//         co_await RedDotNotification::RefreshDataAuto();                // half a minute
//     }
//
// `SetCount(3)` in place of `SetShown(true)` makes it say how many wait. A `RedDotWidgetNotification` refreshes each
// time the home screen comes up, too, and each time that it is seen again.
#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"
#include "foundation/MenuInterfaces.h"
#include "menu/widgets/Reading.h"

namespace Menu {

/// A plain dot at the corner of a button.
Engine::SceneObject& AddRedDot(Engine::SceneObject& button);

class RedDotNotification : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override {
        f.Optional("notificationObject", notificationObject).Optional("countText", countText);
    }

protected:
    virtual void OnStart() {}
    /// Refreshes the badge until nothing that it reads is missing. One that isn't seen is refreshed when it is seen again.
    void OnActionTriggered();
    virtual Engine::Task<> RefreshDataAtHome() { co_return; }
    virtual Engine::Task<> RefreshDataAuto();
    virtual Engine::Task<> RefreshDataByAction() { co_return; }

    /// For an answer that isn't there and that no cell keeps: the badge asks again in some seconds.
    static void AskAgain();

    void SetShown(bool isShown) { notificationObject->SetActive(isShown); }
    /// Shows the dot with a number; 0 hides it.
    void SetCount(int count);

private:
    Engine::Task<> Refresh();

    /// The dot. When the template has none, a plain one is added at the object's corner.
    Engine::Ref<Engine::SceneObject> notificationObject;
    /// The number on the dot, created when it is needed.
    Engine::Ref<Engine::Text> countText;
    Engine::Task<> refreshingTask;
    Reading reading;
    /// When the read that is under way has begun; 0 when there is none.
    double readingSince = 0;
    /// Whether something has changed since then: so it is read once more.
    bool isOutdated = false;
    bool hasStarted = false;
};

class RedDotWidgetNotification : public RedDotNotification, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override {
        if (path.empty()) OnActionTriggered();
    }

protected:
    // A badge in a list that opens on the home screen isn't told when the home screen is shown. So it refreshes when it
    // becomes visible.
    void OnStart() override { OnActionTriggered(); }
    Engine::Task<> RefreshDataByAction() override { return RefreshDataAtHome(); }
};

}  // namespace Menu
