// `WhiteRuneListController`: the page with the player's white runes and their descriptions.
#pragma once

#include "foundation/MenuController.h"
#include "menu/runes/WhiteRuneChoice.h"
#include "menu/runes/YantraDetail.h"

namespace Menu::Runes {

// A page without data of its own. Being shown or unhidden starts the list anew, which clears the
// choice, and the listener from OnAwake then puts the hint back into the detail.
class WhiteRuneListController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string&, const Foundation::ScreenData&) override { whiteRuneList->Show(GetShowing()); }
    void OnUnhidden(const std::string&) override { whiteRuneList->Show(GetShowing()); }

private:
    Engine::Ref<WhiteRuneChoice> whiteRuneList;
    Engine::Ref<YantraDetail> detail;
};

}  // namespace Menu::Runes
