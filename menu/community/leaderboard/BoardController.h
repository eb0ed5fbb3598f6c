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
#include "menu/widgets/Reading.h"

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
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;

    Engine::Ref<Foundation::ExtendedScrollRect> scrollView;

private:
    void Choose(const std::string& category);
    /// From the top of the list on, with nobody selected.
    void Restart();
    void Read() {
        reading.Begin(GetShowing(), [this] { return Load(); });
    }
    Engine::Task<> Load();
    Engine::Task<Board> Fetch(std::string category);
    /// From that place on.
    void HideRows(int first);
    void Select(BoardRow& row);
    void Unselect();

    Engine::Ref<Foundation::TabGroup> categoryTabGroup;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Text> emptyText;

    Foundation::KeyedRows<int, BoardRow> rows;  // by their places in the list
    std::string currSelectedCategory;
    /// Whether the list of that category has been read.
    bool isKnown = false;
    /// The player whom the panel describes; 0 for none.
    int selectedId = 0;
    Engine::RequestNumber loads;
    Reading reading;
};

}  // namespace Menu::Community
