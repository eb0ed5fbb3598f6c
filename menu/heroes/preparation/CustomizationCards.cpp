/*
 * Cards that show a locally stored choice and let the player change or reset it. The base class
 * drives the whole course through virtual methods; the mount and the map only say where their
 * choice is stored, who may keep it and what the standard is. Nothing is cached: `Show` reads the
 * stored choice afresh, so it has to follow every change made here.
 */
#include "menu/heroes/preparation/CustomizationCards.h"

#include "client/ClientResourceManager.h"
#include "client/session/MapsAndMounts.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;
using Game::GameModeId, Game::VahanaSkinId;

ENGINE_COMPONENT(VahanaCustomization);
ENGINE_SHEET(
    VahanaCustomization,
    "[#title / icon:1 / (_ itemName _) / (resetButton'@preparation_reset' changeButton'@preparation_change')]");
ENGINE_COMPONENT(MapCustomization);
ENGINE_SHEET(
    MapCustomization,
    "[#title / icon:1 / (_ itemName _) / (resetButton'@preparation_reset' changeButton'@preparation_change')]");

void CustomizationCard::Fields(FieldList& f) {
    f("icon", icon)("title", title)("itemName", itemName)("changeButton", changeButton)("resetButton", resetButton);
}

void CustomizationCard::OnCreated() {
    changeButton->ButtonUp.Add(this, &CustomizationCard::OnChangePressed);
    resetButton->ButtonUp.Add(this, [this] {
        StoreStandard();
        Show();
    });
}

// Shows the stored choice at once, without waiting for the back end, and redraws only if the
// choice has to be replaced.
Task<void> CustomizationCard::UpdateData() {
    Show();
    if (co_await MayKeep()) co_return;
    // Overwrites the stored setting itself, so the standard one also holds the next time.
    StoreStandard();
    Show();
}

void CustomizationCard::Show() {
    const Choice stored = GetStored();
    title->SetText(LocalizedData::GetLocalizedValue(GetTitle()));
    icon->SetSprite(stored.picture);
    itemName->SetText(stored.name);
}

// ---- The mount ----

CustomizationCard::Choice VahanaCustomization::GetStored() const {
    const VahanaSkinId mount = PersistentLocalData::GetLastUsedVahana();
    return {LocalizedData::GetVahanaSkinString(mount, LocalizedParameter::Name),
            ClientResourceManager::LoadVahanaSprite(mount)};
}

Task<bool> VahanaCustomization::MayKeep() {
    const auto canRide = co_await SessionData::CanRide(int(PersistentLocalData::GetLastUsedVahana()));
    // Only a clear no takes the mount away, so a failed request doesn't cost the player his
    // setting.
    co_return canRide != SessionData::Answer::No;
}

void VahanaCustomization::OnChangePressed() {
    // `true` tells the screen that this mount is the one in use.
    MenuManager::Show("vahanadetail", {true, PersistentLocalData::GetLastUsedVahana()});
}

void VahanaCustomization::StoreStandard() { PersistentLocalData::SetLastUsedVahana(VahanaSkinId::VHN000); }

// ---- The map ----

void MapCustomization::Fields(FieldList& f) {
    CustomizationCard::Fields(f);
    f.Optional("currentGamemodeId", currentGamemodeId);
}

CustomizationCard::Choice MapCustomization::GetStored() const {
    // Map skins are stored per game mode, so the card looks up the one for its own mode.
    const MapSkinId skin = PersistentLocalData::GetUsedMapSkin(int(currentGamemodeId));
    return {LocalizedData::GetMapSkinString(skin, LocalizedParameter::Name),
            ClientResourceManager::LoadMapSkinSprite(skin)};
}

Task<bool> MapCustomization::MayKeep() {
    const MapSkinId skin = PersistentLocalData::GetUsedMapSkin(int(currentGamemodeId));
    // `co_await` binds tighter than `!=`: the answer is compared, not the task. As with the mount,
    // anything but a no keeps the skin.
    co_return co_await SessionData::IsMapOwned(int(skin)) != SessionData::Answer::No;
}

void MapCustomization::OnChangePressed() { MenuManager::Show("mapdetail", {GameModeId::MOD001, MapSkinId::NONE}); }

// A mode's standard skin has the mode's number times 100 as its id: mode 1 gives 100, mode 2 gives
// 200.
void MapCustomization::StoreStandard() { PersistentLocalData::SetUsedMap(MapSkinId(int(currentGamemodeId) * 100)); }

}  // namespace Menu::Heroes::Preparation
