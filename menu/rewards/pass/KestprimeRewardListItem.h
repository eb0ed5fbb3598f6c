// `KestprimeRewardListItem`: the rewards for a level of the premium pass: one for everybody, and one for players who
// have the pass.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/rewards/pass/KestprimeTrack.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Rewards {

class KestprimeRewardListItem : public Engine::Component {
public:
    void SetData(const KestprimeDummyRewardItem& item);
    void SetActive(int currentLevel, bool isPremium);

    void Fields(Engine::FieldList& f) override;

private:
    /// One of the two rewards.
    struct Half {
        Engine::Ref<GenericItemBox> itemIcon;
        Engine::Ref<Foundation::Button> claimButton;
        Engine::Ref<Engine::Text> claimedText;
        Engine::Ref<Engine::SceneObject> lockObject;

        void Show(bool isOpen, bool isClaimed);
    };

    Engine::Ref<Engine::Text> levelText;
    Half standard, premium;
    KestprimeDummyRewardItem currentDummyData{};
};

/// Adds a shine to the reward for players with the pass.
void ShowPremium(GenericItemBox& tile, const Client::QuantitativeItem& reward);

}  // namespace Menu::Rewards
