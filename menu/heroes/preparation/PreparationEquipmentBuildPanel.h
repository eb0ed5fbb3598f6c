// `PreparationEquipmentBuildPanel`: edits one of a hero's three builds: adds, swaps and removes items, and names the
// build. Every change is saved at once.
//
//     buildPanel->UpdateKsatriya(hero);
//     buildPanel->EquipmentSelectedFromList(item);                  // each place gets a button to put it there
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/TabGroup.h"
#include "game/ids/KsatriyaId.h"
#include "menu/heroes/preparation/EquipmentPageItem.h"

namespace Menu::Heroes::Preparation {

class PreparationEquipmentBuildPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The player has selected one of the build's items.
    Engine::Event<Game::EquipmentId> EquipmentSelected;
    /// No item is selected any more, in the build or in the list.
    Engine::Event<> SelectionEnded;

    void UpdateKsatriya(Game::KsatriyaId hero);
    void EquipmentSelectedFromList(Game::EquipmentId item) { Select({None, item}); }

    void OnCreated() override;
    void OnDestroyed() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    static constexpr int None = -1;
    /// The selected item, with its place in the build if it has one.
    struct Selection {
        int slot = None;
        Game::EquipmentId item = Game::EquipmentId::NONE;
    };

    void ChangeEquipmentPage(const std::string& tab);
    void UpdateEquipmentBuildList();
    void Select(const Selection& newSelection);
    PageItemState GetStateOf(int slot) const;
    void EquipmentSlotSelected(int slot);
    void Take(int slot);
    void Remove(int slot);
    void SaveEquipmentBuild();
    /// The build's name in the player's language.
    std::string GetName() const;
    void ShowName();
    void SaveName(const std::string& name);
    Engine::Task<void> SuggestBuild();
    Engine::Task<void> ResetBuild();
    void ApplyRecommendationBuild(int index);

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Engine::InputField> equipmentPageName;
    Engine::Ref<Foundation::Button> editPageNameButton, suggestionButton, resetBuildButton;
    std::vector<Engine::Ref<EquipmentPageItem>> equipmentList;

    Game::KsatriyaId currentKsatriya = Game::KsatriyaId::NONE;
    int currentEquipmentBuildIndex = 0;
    std::vector<Game::EquipmentId> build;
    Selection selection;
    Foundation::ActionSlot questions;
};

}  // namespace Menu::Heroes::Preparation
