// `KestprimeRewardController`: the rewards of the premium pass, level by level. The next great one is always seen.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/rewards/pass/KestprimeRewardListItem.h"

namespace Menu::Rewards {

/// The two rewards of a great level.
class KestprimeRewardMilestone : public Engine::Component {
public:
    void SetData(const KestprimeDummyRewardItem& item);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> levelText;
    Engine::Ref<GenericItemBox> standardItemIcon, premiumItemIcon;
};

class KestprimeRewardController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Empties the rows on closing; `OnShow` places them again from fresh data.
    void OnClosed(const std::string&) override { listItems.Clear(); }

private:
    // Runs on each scroll change and at the end of `OnShow`. It looks up a card for each key in
    // `listItems` and the reward in `currentDummy`, so both have to be filled and belong together.
    void UpdateMilestone();

    Engine::Ref<Engine::Text> levelText, expText;
    Engine::Ref<Engine::Image> expBar;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<KestprimeRewardListItem> listItemPrefab;
    Engine::Ref<KestprimeRewardMilestone> rewardMilestone;
    Engine::Ref<Foundation::Button> claimAllButton;
    Foundation::KeyedRows<int, KestprimeRewardListItem> listItems;
    // Kept after `OnShow`, because the scroll handler still needs its milestones and rewards.
    KestprimeDummyReward currentDummy;
    // The level that `rewardMilestone` shows at present. 0 stands for none, which is free because
    // levels start at 1.
    int currentMilestone = 0;
};

}  // namespace Menu::Rewards
