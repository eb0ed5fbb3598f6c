// `YantraListItem`: a rune page in a list where the player chooses one. A tap shows its runes.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Tappable.h"

namespace Menu {

class YantraListItem : public Foundation::Tappable {
public:
    /// Pages count from 0.
    Engine::Event<int> OnPageUsed, OnPageSelected;

    void UpdateData(const std::string& yantraName, int newIndex);
    void UpdateUseState(bool isUsed);
    /// Marks the page whose runes are shown.
    void UpdateShownState(bool isShown) { selectedFrame->SetActive(isShown); }

    void OnCreated() override;
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> yantraNameText, inUseText;
    Engine::Ref<Foundation::Button> useButton;
    Engine::Ref<Engine::SceneObject> selectedFrame;
    int index = 0;
};

}  // namespace Menu
