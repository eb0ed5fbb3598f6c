// `KarmaHistoryController`: how the player's karma changed, and why.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/profile/karma/KarmaHistoryObject.h"

namespace Menu::Profile {

// A window over the previous menu that lists the changes of the player's karma. Showing it starts
// `GetKarmaHistory`, which turns the entries of the log into rows made from `rowTemplate`.
class KarmaHistoryController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // `OnShow` can't wait, so the load runs on by itself and may end after the menu has closed.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(GetKarmaHistory()); }

private:
    Engine::Task<void> GetKarmaHistory();

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::ScrollRect> karmaHistoryList;
    Engine::Ref<KarmaHistoryObject> rowTemplate;
    Engine::Ref<Engine::Text> emptyText;
    // Keyed by an entry's position in the log.
    Foundation::KeyedRows<int, KarmaHistoryObject> rows;
};

}  // namespace Menu::Profile
