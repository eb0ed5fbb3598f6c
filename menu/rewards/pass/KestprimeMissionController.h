// `KestprimeMissionController`: the missions of the premium pass, for the day and for the week.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/pass/KestprimeTrack.h"

namespace Menu::Rewards {

// Shows one mission in the controller's list.
class KestprimeMissionListItem : public Engine::Component {
public:
    // `mission` has its own `primeMission` flag, so `isPrime` is separate information and must not
    // be mixed up with it.
    void SetData(const KestprimeMissionItemDummyData& mission, bool isPrime);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> missionText, progressText, claimedText, onProgressText;
    Engine::Ref<Engine::SceneObject> primeLock;
    Engine::Ref<Foundation::Button> claimButton;
};

// There is one scroll area and one set of rows for the tabs of `tabbing`, so missions of different
// tabs share them.
class KestprimeMissionController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void OnTabSelected(const std::string& tab);

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<KestprimeMissionListItem> listItemPrefab;
    // The key is a plain int, because the mission data has no id of its own that could tell two
    // rows apart.
    Foundation::KeyedRows<int, KestprimeMissionListItem> listItems;
};

}  // namespace Menu::Rewards
