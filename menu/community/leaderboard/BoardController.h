// `BoardController`: a page of the leaderboard screen: the best players of the player's country or of the world, and
// below them the player himself. Derived pages decide what the ranking is about.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/community/leaderboard/BoardDetailPanel.h"
#include "menu/community/leaderboard/BoardRow.h"

namespace Menu::Community {

class BoardController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    // ---- What differs ----
    virtual Engine::Task<Board> FetchWorld() = 0;
    virtual Engine::Task<Board> FetchCountry(int country) = 0;
    virtual Engine::Ref<BoardRow> GetRowTemplate() const = 0;
    virtual BoardRow& GetOwnRow() const = 0;
    virtual BoardDetailPanel& GetDetailPanel() const = 0;

    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { Unselect(); }
    void OnClosed(const std::string& path) override;

    Engine::Ref<Foundation::ExtendedScrollRect> scrollView;

private:
    void LoadData(const std::string& category);
    Engine::Task<> Load(std::string category);
    Engine::Task<Board> Fetch(std::string category);
    /// From that place on.
    void HideRows(int first);
    void Select(BoardRow& row);
    void Unselect();

    Engine::Ref<Foundation::TabGroup> categoryTabGroup;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Text> emptyText;

    Foundation::KeyedRows<int, BoardRow> rows;  // by their places in the list
    /// The one that was asked for last.
    std::string currSelectedCategory;
    /// Whether the list shows players of that category.
    bool isFilled = false;
    Engine::RequestNumber loads;
};

}  // namespace Menu::Community
