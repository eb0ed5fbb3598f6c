// `ShopPreparationPanel`: a drawer with the builds that the player prepared for his hero. The shop then recommends the
// items of the build that he applies.
#pragma once

#include <vector>

#include "battle/hud/shop/EquipmentBox.h"
#include "client/settings/KsatriyaAdjustmentData.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Game {

class ClientShopAssistant;

class PreparationEquipmentBox : public EquipmentPlace {};

/// One build.
class ShopPreparationGuideSet : public Engine::Component {
public:
    Engine::Event<int> ApplyPressed;  // with its index

    void Initialize(int index);
    void SetData(const Client::EquipmentBuild& build);
    void SetInUse(bool isInUse);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> buildName;
    std::vector<Engine::Ref<PreparationEquipmentBox>> equipmentBoxes;
    Engine::Ref<Foundation::Button> applyButton;
    int setIndex = -1;
};

class ShopPreparationPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Initialize(ClientShopAssistant& assistant);
    void TogglePanel();

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnTargetChanged();
    void SetSelected();
    void SetOpen(bool on);

    /// The drawer, and the panels that move to make room for it.
    Engine::Ref<Engine::RectTransform> rect, ownedEquipmentRect, equipBuildRect;
    Engine::Ref<Foundation::Button> blackOverlay, equipBuildButton;
    Engine::Ref<Engine::Text> equipBuildText;
    std::vector<Engine::Ref<ShopPreparationGuideSet>> preparationGuideSet;

    Engine::Ref<ClientShopAssistant> shopAssistant;
    bool isOpen = false;
};

}  // namespace Game
