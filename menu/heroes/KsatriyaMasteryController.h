// `KsatriyaMasteryController`: how well the player masters a hero, and the missions that lead further. The back end
// keeps no mastery yet: every hero shows the same.
//
//     MenuManager::Show("ksatriyamastery", {KsatriyaSkinId::KSA001_01});
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/heroes/MasteryMissionListItem.h"
#include "menu/widgets/heroes/KsatriyaNameRole.h"

namespace Menu::Heroes {

class KsatriyaMasteryController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string&) override { rows.Clear(); }

private:
    Engine::Ref<KsatriyaNameRoleTitle> ksatriyaDetail;
    Engine::Ref<Engine::Text> currentLevel, exp;
    Engine::Ref<Engine::Image> expBar, portrait;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<MasteryMissionListItem> missionItemPrefab;
    Foundation::KeyedRows<int, MasteryMissionListItem> rows;
};

}  // namespace Menu::Heroes
