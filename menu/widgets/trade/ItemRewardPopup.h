// `ItemRewardPopup`: what the player has got. Opened by `ShowRewards` (Rewards.h).
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu {

class ItemRewardPopup : public Foundation::Popup<int>, public Engine::IPlainTemplate {
public:
    ItemRewardPopup() : Popup(-1, 50) {}
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void FitRow(int count);
    void ShowArrows(Engine::Vec2 position);

    Engine::Ref<Foundation::Button> okButton;
    Engine::Ref<GenericItemBox> itemPrefab;
    Engine::Ref<Engine::SceneObject> itemsParent;
    Engine::Ref<Engine::Text> descriptionText, noticeText;
    // Templates in which the tiles stand in one row, however many there are.
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::RectTransform> scrollTransform;
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;
    bool isScrollable = false;
};

}  // namespace Menu
