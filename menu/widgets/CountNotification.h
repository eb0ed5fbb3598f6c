// `CountNotification`: a red dot that says how many things wait behind its button.
//
//     void OnStart() override { SessionData::ClaimDailyChanged.Add(this, &DailyMissionNotification::OnActionTriggered);
//     } Task<> RefreshDataByAction() override { ShowCount(co_await CountThem()); }
#pragma once

#include "engine/ui/Text.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu {

class CountNotification : public RedDotNotification {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    /// Nothing is seen of none.
    void ShowCount(int count);

private:
    Engine::Ref<Engine::Text> countText;
};

}  // namespace Menu
