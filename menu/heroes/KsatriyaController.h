// `KsatriyaController`: all heroes of the game as cards. Tabs leave out those of some roles; a card opens its hero.
#pragma once

#include <vector>

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/heroes/KsatriyaListItem.h"
#include "menu/heroes/KsatriyaToggleButton.h"

namespace Menu::Heroes {

// Keeps one card per hero in `items` and leaves out those whose role is in `unselectedRoles`. The
// tabs, the scroll view and the card's template are bound in Fields.
class KsatriyaController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Reads the heroes again on the way back, as the player may have got one on another screen
    // meanwhile. Nothing here waits for the task.
    void OnUnhidden(const std::string& path) override { Forget(Reload()); }
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<void> Reload();
    void TabSelected(const std::string& path);
    void UpdateList();
    void ShowArrows();

    std::vector<Engine::Ref<KsatriyaToggleButton>> tabButtons;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;
    Engine::Ref<Foundation::Busy> loading;
    Engine::Ref<KsatriyaListItem> ksatriyaListItem;

    // Found by hero id, so that a later Reload can fill the same card again.
    Foundation::KeyedRows<Game::KsatriyaId, KsatriyaListItem> items;
    // Empty leaves all heroes in.
    std::vector<std::string> unselectedRoles;
    // Lets a Reload notice that a later one has begun.
    Engine::RequestNumber loads;
};

}  // namespace Menu::Heroes
