// `PrizeListController`: all that can be won in a game of chance, over its page.
//
//     MenuManager::Show("gachaprizelist", {groups});             // std::vector<PrizeGroup>
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/shop/draws/PrizeBox.h"

namespace Menu::Shop {

// Shows a single group. SetData can be called again with another group, since it sets both texts
// and places the tiles anew.
class PrizeGroupRow : public Engine::Component {
public:
    void SetData(const PrizeGroup& group);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> titleText, noteText;
    Engine::Ref<Engine::SceneObject> lottoBoxParent;
    Engine::Ref<PrizeBox> itemTemplate;
    // The key is Prize::id.
    Foundation::KeyedRows<int, PrizeBox> boxes;
};

// Shared base of the list menus: it takes the groups from the screen data in OnShow and makes a
// row for each.
class PrizeListController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // The rows last only while the menu is open; OnShow builds them again from new data.
    void OnClosed(const std::string& path) override { rows.Clear(); }

private:
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Foundation::Button> exitButton;
    Engine::Ref<PrizeGroupRow> groupTemplate;
    Foundation::KeyedRows<int, PrizeGroupRow> rows;
};

}  // namespace Menu::Shop
