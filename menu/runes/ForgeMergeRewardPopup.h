// `ForgeMergeRewardPopup`: the new rune that two others have become. It answers 1 when the player has seen it.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu::Runes {

class ForgeMergeRewardPopup : public Foundation::Popup<int> {
public:
    ForgeMergeRewardPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<SunRays> rays;
    /// In the rune's colour.
    Engine::Ref<Engine::Image> runeBackground;
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeDescription;
    Engine::Ref<Foundation::Button> okButton;
};

}  // namespace Menu::Runes
