// `DailyMissionItemBox`: the reward of a daily chest: a single thing, or a chest with several. `DailyMissionItemDetail`
// describes it while a finger is held on it.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/LateText.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "menu/widgets/items/GenericItemIcon.h"

namespace Menu::Rewards {

class DailyMissionItemBox : public Engine::Component, public Engine::IPlainTemplate {
public:
    void SetData(int energyId, const Client::QuantitativeItem& item);
    /// Keeps the template's picture; plain templates show a chest.
    void SetChest(int energyId, std::vector<Client::QuantitativeItem> items);

    int GetEnergyId() const { return energyId; }
    const std::vector<Client::QuantitativeItem>& GetItems() const { return items; }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<GenericItemIcon> itemIcon;
    Foundation::LateText nameText;
    Engine::Ref<Engine::Text> amountText;
    Engine::Ref<Engine::SceneObject> amountBG;
    int energyId = 0;
    std::vector<Client::QuantitativeItem> items;
};

class DailyMissionItemDetail : public GenericItemDetail {
public:
    void OnCreated() override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<Told> Tell(Client::QuantitativeItem item) override;

private:
    Engine::Ref<DailyMissionItemBox> rewardBox;
};

}  // namespace Menu::Rewards
