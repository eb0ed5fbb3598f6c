// `NotifPopup`: a line that unfolds, stays for a moment and folds away. Opened by `ShowNotification` (Questions.h).
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Popup.h"

namespace Menu {

class NotifPopup : public Foundation::Popup<int> {
public:
    NotifPopup() : Popup(-1, 30) {}
    void Fields(Engine::FieldList& f) override;
    bool HasShade() const override { return false; }

protected:
    void OnShow(const Foundation::ScreenData& data) override;
    void OnClose() override { sequence.Kill(); }

private:
    /// What unfolds: the template's panel, or the plain window with its text.
    std::vector<Engine::Ref<Engine::RectTransform>> FindPanel() const;

    Engine::Ref<Engine::Text> messageText;
    Engine::Ref<Engine::RectTransform> bg;
    Engine::Ref<Engine::Image> popupBg;
    Engine::SpriteRef blueBg, redBg;
    Engine::Sequence sequence;
};

}  // namespace Menu
