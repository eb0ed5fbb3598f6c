// `ErrorPopup`: one message and one button, for everything that went wrong.
//
//     co_await ShowErrorPopup(LocalizedData::GetLocalizedValue("mainmenu_inactive"));      // 1 for the button, else -1
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu {

class ErrorPopup : public Foundation::Popup<int> {
public:
    ErrorPopup() : Popup(-1, 50) {}
    void Fields(Engine::FieldList& f) override;
    /// Closes those that show this message.
    static void Withdraw(const std::string& message);

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void OnOkPressed();
    Engine::Task<> Vanish();

    Engine::Ref<Engine::Text> messageText;
    Engine::Ref<Foundation::Button> okButton;
};

Engine::Task<int> ShowErrorPopup(std::string message);

}  // namespace Menu
