// `PreparationController`: what the player takes into the battle besides the hero: items to buy there, a mantra, a page
// of runes. A tab beside the model in a draft.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "game/ids/MantraId.h"
#include "menu/match/drafting/YantraStatusSlot.h"
#include "menu/widgets/EquipmentDetail.h"
#include "menu/widgets/KsatriyaSubPanel.h"
#include "menu/widgets/WhiteRuneIcon.h"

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
    void ShowYantra(int index) override { Forget(LoadYantra(index)); }
    void ShowEquipment(Game::KsatriyaId ksatriya, int index) override;
    void ShowMantra(Game::MantraId mantra) override;

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    Engine::Task<void> LoadYantra(int index);

    Engine::Ref<Engine::Text> buildName, mantraName, mantraEffect, yantraName, whiteRuneName;
    std::vector<Engine::Ref<EquipmentButton>> equipments;
    Engine::Ref<EquipmentDetail> equipmentDetail;
    Engine::Ref<Engine::Image> mantraIcon;
    Engine::SpriteRef noMantraIcon;
    Engine::Ref<WhiteRuneIcon> whiteRuneIcon;
    Engine::Ref<Engine::SceneObject> statusLayout;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<YantraStatusSlot> statusSlotPrefab;
    Foundation::KeyedRows<int, YantraStatusSlot> statusList;
    Engine::RequestNumber pages;
};

}  // namespace Menu::Match
