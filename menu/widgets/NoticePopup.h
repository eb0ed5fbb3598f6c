// `NoticePopup`: something to read. Opened by `ShowNotice` (Questions.h).
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu {

class NoticePopup : public Foundation::Popup<int> {
public:
    NoticePopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> headerText, descriptionText;
    Engine::Ref<Foundation::Button> okButton;
};

}  // namespace Menu
