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

namespace Menu {

class RedDotNotification : public Engine::Component {
public:
    void OnEnabled() override;
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override {
        f.Optional("notificationObject", notificationObject).Optional("countText", countText);
    }

protected:
    virtual void OnStart() {}
    /// Counts anew, also when the badge is seen again; not while the last question is being answered.
    virtual void OnActionTriggered();
    virtual Engine::Task<> RefreshDataAtHome() { co_return; }
    virtual Engine::Task<> RefreshDataAuto();
    virtual Engine::Task<> RefreshDataByAction() { co_return; }

    void SetShown(bool isShown) { notificationObject->SetActive(isShown); }
    /// Shown with the number, unless that is 0.
    void SetCount(int count);

private:
    /// The dot; a plain one at the corner of the badge's object where the template has none.
    Engine::Ref<Engine::SceneObject> notificationObject;
    /// On the dot; made when it is needed.
    Engine::Ref<Engine::Text> countText;
    Engine::Task<> refreshingTask, refreshDataByActionTask;
    bool hasStarted = false;
};

class RedDotWidgetNotification : public RedDotNotification, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override {
        if (path.empty()) OnActionTriggered();
    }

protected:
    // One in a list that opens on the home screen isn't told of it: it looks when it is seen.
    void OnStart() override { OnActionTriggered(); }
    Engine::Task<> RefreshDataByAction() override { return RefreshDataAtHome(); }
};

}  // namespace Menu
