/*
 * Edits a hero's stored builds by means of one selection: an item, with its slot if it comes from
 * the build. Select gives each slot the button that fits the selection. Pressing it runs Take or
 * Remove, which change the working copy in build, store it, and redraw the slots with nothing
 * selected. A tab loads another stored build into that copy. UpdateKsatriya has to come first,
 * since loading and saving use the hero kept here.
 */
#include "menu/heroes/preparation/PreparationEquipmentBuildPanel.h"

#include "client/settings/PersistentLocalData.h"
#include "client/tables/EquipmentBuildData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/ParseNumber.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Sheet.h"
#include "menu/heroes/preparation/EquipmentRecommendationPopup.h"
#include "menu/widgets/Questions.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::EquipmentBuildData, Client::EquipmentBuildParameter;
using Game::EquipmentId, Game::KsatriyaId;
namespace Stored = Client::PersistentLocalData;

ENGINE_COMPONENT(PreparationEquipmentBuildPanel);
ENGINE_SHEET(PreparationEquipmentBuildPanel,
             "(tabbing _ equipmentPageName:360 editPageNameButton'') / "
             "(equipmentList _ suggestionButton'@preparation_suggestions' resetBuildButton'@preparation_reset')");

namespace {

// Used only to declare the fields; the other methods go by the size of equipmentList.
constexpr int SlotsOfBuild = 6;

}  // namespace

void PreparationEquipmentBuildPanel::Fields(FieldList& f) {
    f("tabbing", tabbing)("equipmentPageName", equipmentPageName)("editPageNameButton", editPageNameButton);
    f("suggestionButton", suggestionButton)("resetBuildButton", resetBuildButton);
    f("equipmentList", equipmentList, SlotsOfBuild);
}

// The tab names are the indexes of the builds as text, which ChangeEquipmentPage parses back into
// numbers.
void PreparationEquipmentBuildPanel::CompletePlainly() { tabbing->AddPlainTabs({"0", "1", "2"}, "preparation_build"); }

void PreparationEquipmentBuildPanel::OnCreated() {
    tabbing->TabSelected.Add(this, &PreparationEquipmentBuildPanel::ChangeEquipmentPage);
    // Each handler keeps its own copy of i, since the slots' events don't tell which slot raised
    // them.
    for (int i = 0; i < static_cast<int>(equipmentList.size()); ++i) {
        EquipmentPageItem& slot = *equipmentList[static_cast<std::size_t>(i)];
        slot.Tapped.Add(this, [this, i] { EquipmentSlotSelected(i); });
        slot.SwapButtonPressed.Add(this, [this, i] { Take(i); });
        slot.AddButtonPressed.Add(this, [this, i] { Take(i); });
        slot.RemoveButtonPressed.Add(this, [this, i] { Remove(i); });
    }
    editPageNameButton->ButtonUp.Add(this, [this] { equipmentPageName->TakeFocus(); });
    equipmentPageName->EditEnded.Add(this, &PreparationEquipmentBuildPanel::SaveName);
    questions.Add(*this, suggestionButton, &PreparationEquipmentBuildPanel::SuggestBuild)
        .Add(*this, resetBuildButton, &PreparationEquipmentBuildPanel::ResetBuild);
}

void PreparationEquipmentBuildPanel::OnDestroyed() {
    EquipmentSelected.Clear();
    SelectionEnded.Clear();
}

void PreparationEquipmentBuildPanel::UpdateKsatriya(KsatriyaId hero) {
    // Set before the tab, because selecting a tab loads the build of currentKsatriya.
    currentKsatriya = hero;
    tabbing->SetTab("0");
}

void PreparationEquipmentBuildPanel::ChangeEquipmentPage(const std::string& tab) {
    const auto index = Engine::ParseNumber<int>(tab);
    if (!index) return;
    currentEquipmentBuildIndex = *index;
    const Client::EquipmentBuild& stored = Stored::GetEquipmentBuild(currentKsatriya, *index);
    build = stored.build;
    // Gives build one entry for each slot, whatever length was stored. The methods below index it
    // by slot without a check.
    build.resize(equipmentList.size());
    ShowName();
    UpdateEquipmentBuildList();
}

void PreparationEquipmentBuildPanel::UpdateEquipmentBuildList() {
    for (std::size_t i = 0; i < equipmentList.size(); ++i) equipmentList[i]->SetData(build[i]);
    Select({});
    // Select raises nothing for an empty selection, so listeners learn from this event that it has
    // ended.
    SelectionEnded.Raise();
}

// ---- Its items ----

void PreparationEquipmentBuildPanel::Select(const Selection& newSelection) {
    selection = newSelection;
    for (int i = 0; i < static_cast<int>(equipmentList.size()); ++i) {
        equipmentList[static_cast<std::size_t>(i)]->SetButtonState(GetStateOf(i));
    }
    if (selection.item != EquipmentId::NONE) EquipmentSelected.Raise(selection.item);
}

// An item from the list offers Add on empty slots and Swap on full ones. An item from slot 2
// offers Remove there and Swap on all others, even empty ones, because moving it there exchanges
// it with nothing.
PageItemState PreparationEquipmentBuildPanel::GetStateOf(int slot) const {
    if (selection.item == EquipmentId::NONE) return PageItemState::Normal;
    if (selection.slot == slot) return PageItemState::Remove;
    const bool isEmpty = build[static_cast<std::size_t>(slot)] == EquipmentId::NONE;
    return selection.slot == None && isEmpty ? PageItemState::Add : PageItemState::Swap;
}

void PreparationEquipmentBuildPanel::EquipmentSlotSelected(int slot) {
    const EquipmentId item = build[static_cast<std::size_t>(slot)];
    if (item == EquipmentId::NONE) return;  // only the signs change the build
    SelectionEnded.Raise();                 // of what the list had
    // Comes after SelectionEnded because it raises EquipmentSelected; the other way round,
    // listeners would take the new selection as ended.
    Select({slot, item});
}

void PreparationEquipmentBuildPanel::Take(int slot) {
    EquipmentId& taken = build[static_cast<std::size_t>(slot)];
    // Moves the old item out before the next line overwrites it. With A, B and an empty third
    // slot, taking slot 1 while A is selected gives B, A, empty. An item from the list has no
    // slot, so it simply replaces the old one.
    if (selection.slot != None) build[static_cast<std::size_t>(selection.slot)] = taken;
    taken = selection.item;
    SaveEquipmentBuild();
}

// Leaves a gap: the items after it keep their slots.
void PreparationEquipmentBuildPanel::Remove(int slot) {
    build[static_cast<std::size_t>(slot)] = EquipmentId::NONE;
    SaveEquipmentBuild();
}

// Take, Remove and recommended builds all end here. The redraw also drops the selection, so the
// buttons disappear after one use.
void PreparationEquipmentBuildPanel::SaveEquipmentBuild() {
    Stored::SetEquipmentBuild(currentKsatriya, build, currentEquipmentBuildIndex);
    UpdateEquipmentBuildList();
}

// ---- Its name ----

std::string PreparationEquipmentBuildPanel::GetName() const {
    return Client::Translate(Stored::GetEquipmentBuild(currentKsatriya, currentEquipmentBuildIndex).name);
}

void PreparationEquipmentBuildPanel::ShowName() { equipmentPageName->SetTextSilently(GetName()); }

void PreparationEquipmentBuildPanel::SaveName(const std::string& name) {
    constexpr int Shortest = 3, Longest = 16;
    const int length = CountUnits(name);
    // Names of 3 to 16 units are accepted; for others the stored name is put back into the field.
    if (length < Shortest || length > Longest) return ShowName();
    // Compares with the translated name that the field shows. Leaving the field without a change
    // thus doesn't replace a stored name that can still be translated.
    if (name != GetName()) Stored::SetEquipmentBuildName(currentKsatriya, name, currentEquipmentBuildIndex);
}

// ---- What the game suggests ----

Task<void> PreparationEquipmentBuildPanel::SuggestBuild() {
    const int chosen = co_await ChooseRecommendedBuild(currentKsatriya);
    // Closing the popup without a choice gives -1 and changes nothing.
    if (chosen >= 0) ApplyRecommendationBuild(chosen);
}

Task<void> PreparationEquipmentBuildPanel::ResetBuild() {
    if (co_await AskConfirmation(Client::LocalizedData::GetLocalizedValue("preparation_askreset")) != 1) co_return;
    ApplyRecommendationBuild(currentEquipmentBuildIndex);
}

// The index says which recommendation to copy, while the build that is overwritten is the one of
// the open tab: recommendation 2 chosen on tab 0 changes build 0. ResetBuild uses the tab's own
// number for both.
void PreparationEquipmentBuildPanel::ApplyRecommendationBuild(int index) {
    const auto items = EquipmentBuildData::GetIntArray(currentKsatriya, EquipmentBuildParameter::Equipments, index);
    // Stops at the shorter of the two, so a long list in the table can't write past the slots.
    for (std::size_t i = 0; i < std::min(items.size(), build.size()); ++i) build[i] = EquipmentId(items[i]);
    // Stored as the table has it; GetName translates it each time it is shown.
    Stored::SetEquipmentBuildName(currentKsatriya, EquipmentBuildData::GetName(currentKsatriya, index),
                                  currentEquipmentBuildIndex);
    ShowName();
    SaveEquipmentBuild();
}

}  // namespace Menu::Heroes::Preparation
