// `PreparationController`: the tab of a draft for what the player takes into the battle besides the hero: a build of
// items, a mantra, and a rune page.
#pragma once

#include "game/ids/KsatriyaId.h"
#include "game/ids/MantraId.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"
#include "menu/widgets/items/EquipmentDetail.h"
#include "menu/widgets/items/YantraTotals.h"

namespace Menu::Match {

class IPreparationController {
public:
    virtual ~IPreparationController() = default;
    /// A rune page, from 0.
    virtual void ShowYantra(int index) = 0;
    /// A build of the hero's, or -1 for none.
    virtual void ShowEquipment(Game::KsatriyaId ksatriya, int index) = 0;
    virtual void ShowMantra(Game::MantraId mantra) = 0;
};

class PreparationController : public KsatriyaSubPanel, public IPreparationController, public Engine::IPlainTemplate {
public:
    std::string GetPath() const override { return "preparation"; }
    void ShowYantra(int index) override { yantra->Show(index); }
    void ShowEquipment(Game::KsatriyaId ksatriya, int index) override;
    void ShowMantra(Game::MantraId mantra) override;

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    Engine::Ref<Engine::Text> buildName, mantraName, mantraEffect;
    std::vector<Engine::Ref<EquipmentButton>> equipments;
    Engine::Ref<EquipmentDetail> equipmentDetail;
    Engine::Ref<Engine::Image> mantraIcon;
    Engine::SpriteRef noMantraIcon;
    Engine::Ref<YantraTotals> yantra;
};

}  // namespace Menu::Match
