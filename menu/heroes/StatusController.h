// `StatusController`: the page with a hero's statistics, and with the items that the player means to buy for it.
#pragma once

#include "foundation/Button.h"
#include "menu/heroes/StatusTable.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"
#include "menu/widgets/items/EquipmentDetail.h"

namespace Menu::Heroes {

class StatusController : public KsatriyaSubPanel {
public:
    std::string GetPath() const override { return "status"; }
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    void UpdateEquipment();
    Engine::Task<void> ShowEquipmentPopup();

    Engine::Ref<StatusTable> statusTable;
    std::vector<Engine::Ref<EquipmentButton>> equipments;
    Engine::Ref<EquipmentDetail> equipmentDetail;
    Engine::Ref<Foundation::Button> changeButton;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
};

}  // namespace Menu::Heroes
