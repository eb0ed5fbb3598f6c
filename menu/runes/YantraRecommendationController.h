// `YantraRecommendationController`: the page with the rune pages that are recommended for a hero. The player can copy
// one into a page of his own, as far as he has the runes.
#pragma once

#include "client/settings/NonPersistentLocalData.h"
#include "engine/ui/Dropdown.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "game/ids/KsatriyaId.h"
#include "game/tables/YantraData.h"
#include "menu/runes/YantraCircle.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/LoadYantraPage.h"
#include "menu/widgets/items/YantraTotals.h"

namespace Menu::Runes {

class YantraRecommendationController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    template <class T = void>
    using Task = Engine::Task<T>;

    Task<> Load();
    /// Lists the player's own pages.
    Task<> FillDropdown();
    /// Shows the button that copies the page, if the player has a page to copy it to.
    void ShowUse();
    Task<> ChangeKsatriya();
    void ShowKsatriya(Game::KsatriyaId hero);
    void SelectTab(const std::string& path);
    void ShowRecommendation(int index);
    Task<> Apply();
    /// The recommended page with the runes that the player has.
    static Task<Game::YantraPage> FillFromInventory(Game::YantraPage recommended, OwnedYantraPage filled);

    Engine::Ref<Engine::Image> ksatriyaIcon, roleIcon;
    Engine::Ref<Engine::Text> ksatriyaName, ksatriyaRole, emptyText, applyToText;
    Engine::Ref<Foundation::Button> changeKsatriyaButton, prevButton, nextButton, useButton;
    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<YantraCircle> yantraCircle;
    Engine::Ref<YantraTotals> totals;
    Engine::Ref<Engine::Dropdown> dropdown;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    struct Recommendation {
        int key;
        Game::YantraPage page;
    };
    std::vector<Recommendation> recommendations;
    int currentIndex = 0;
    Reading reading;
    Game::KsatriyaId currentKsatriya = Game::KsatriyaId::NONE;
};

}  // namespace Menu::Runes
