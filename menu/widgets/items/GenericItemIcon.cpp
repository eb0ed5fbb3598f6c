/*
 * Draws one owned thing, given by type and id, with the picture that fits its kind: a currency, an
 * item, energy, a rune or one of three trials. SetData hides whatever was there, stores the new
 * type and id, loads the sprite and then turns on the matching picture, so one icon can be reused
 * for different things. Around it sits an optional frame, which takes a rune's colour and goes
 * back to plain on each reset.
 */
#include "menu/widgets/items/GenericItemIcon.h"

#include "client/ClientResourceManager.h"
#include "client/tables/ItemData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Log.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/SheetLayout.h"
#include "game/tables/YantraData.h"

namespace Menu {

using Client::ItemType;
using namespace Engine;

ENGINE_COMPONENT(GenericItemIcon);
ENGINE_SHEET(
    GenericItemIcon,
    "(currencyIcon+itemIcon+energyIcon+runeIcon+ksatriyaTrialIcon+ksatriyaSkinTrialIcon+vahanaSkinTrialIcon):1");

namespace {

/// Sets the size for its kind, unless a sheet has set one.
void Resize(const Ref<Image>& image, const Vec2& size) {
    if (!image->GetObject().GetParent()->Get<SheetLayout>()) image->GetObject().GetRect()->SetSize(size);
}

void SetShown(const Ref<SceneObject>& container, const Ref<Image>& icon, const SpriteRef& sprite) {
    icon->SetSprite(sprite);
    icon->GetObject().SetActive(sprite != nullptr);
    container->SetActive(sprite != nullptr);
}

}  // namespace

void GenericItemIcon::Fields(FieldList& f) {
    f("currencyIcon", currencyIcon)("itemIcon", itemIcon)("energyIcon", energyIcon)("runeIcon", runeIcon);
    f("ksatriyaTrial", ksatriyaTrial)("ksatriyaTrialIcon", ksatriyaTrialIcon);
    f("ksatriyaSkinTrial", ksatriyaSkinTrial)("ksatriyaSkinTrialIcon", ksatriyaSkinTrialIcon);
    f("vahanaSkinTrial", vahanaSkinTrial)("vahanaSkinTrialIcon", vahanaSkinTrialIcon);
    f.Optional("itemBox", itemBox).Optional("itemBoxList", itemBoxList);
}

// The first frame stays: one from the template, or from an earlier call, isn't replaced.
void GenericItemIcon::SetFrame(Ref<Image> frame) {
    if (!itemBox) itemBox = std::move(frame);
}

// Picks the frame's sprite from itemBoxList, where the colours start at index 2: green is 2 and so
// takes index 4, while -1 takes index 0. A list without that entry falls back to a built-in look,
// tinted with the colour from the table, or with a default Color for -1.
void GenericItemIcon::ShowRuneColor(int color) {
    constexpr Color Colors[] = {Palette::FromHex(0xF0545A), Palette::FromHex(0x4F8CFF), Palette::FromHex(0x4FD07A),
                                Palette::FromHex(0xF7BE3A)};
    if (!itemBox) return;
    const Color* own = AtOrNone(Colors, color);
    if (const SpriteRef* sprite = AtOrNone(itemBoxList, own ? color + 2 : 0)) {
        itemBox->SetSprite(*sprite);
    } else {
        itemBox->SetSprite(FindLook(own ? "tier" : "tile"));
        itemBox->SetColor(own ? *own : Color());
    }
}

// Leaves type and itemId as they are, so GetType and GetItemId still tell of the last SetData.
void GenericItemIcon::ResetIcon() {
    ShowRuneColor(-1);
    for (const Picture& picture : {currencyIcon, itemIcon, energyIcon}) picture->GetObject().SetActive(false);
    SetShown(ksatriyaTrial, ksatriyaTrialIcon, nullptr);
    SetShown(ksatriyaSkinTrial, ksatriyaSkinTrialIcon, nullptr);
    SetShown(vahanaSkinTrial, vahanaSkinTrialIcon, nullptr);
    runeIcon->SetData(Game::RuneId::NONE);
}

void GenericItemIcon::SetData(ItemType newType, int newId) {
    constexpr Vec2 Portrait{300, 150}, Square{150, 150};
    ResetIcon();
    type = newType;
    itemId = newId;
    const SpriteRef sprite = Client::ClientResourceManager::LoadItemSprite(itemId, type);
    switch (type) {
        case ItemType::Currency:
            currencyIcon->SetSprite(sprite);
            currencyIcon->GetObject().SetActive(true);
            break;
        case ItemType::Ksatriya:
        case ItemType::Skin:
            ShowItem(sprite, Portrait);
            break;
        case ItemType::Yantra: {
            const auto rune = Game::RuneId(itemId);
            runeIcon->SetData(rune);
            // Empty and undeclared ids keep the plain frame from ResetIcon.
            if (IsDeclared(rune) && rune != Game::RuneId::NONE) ShowRuneColor(Game::YantraData::GetRuneColor(itemId));
            break;
        }
        case ItemType::Item:
            ShowConsumable();
            break;
        case ItemType::Energy:
            // The picture is the same for all energy and ResetIcon only hides it, so it's loaded
            // once.
            if (!energyIcon->GetSprite()) {
                energyIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/currencyicon", "Energy"));
            }
            energyIcon->GetObject().SetActive(true);
            break;
        case ItemType::Box:
        case ItemType::Frame:
        case ItemType::Avatar:
        case ItemType::Vahana:
        case ItemType::KsaFragment:
        case ItemType::SkinFragment:
            ShowItem(sprite, Square);
            break;
        default:
            Log::Info("Unexpected item type {} detected.", TextOf(type));
    }
}

void GenericItemIcon::ShowItem(const SpriteRef& sprite, const Vec2& size) {
    itemIcon->SetSprite(sprite);
    itemIcon->GetObject().SetActive(sprite != nullptr);
    Resize(itemIcon, size);
}

// Reads type and itemId, so SetData stores them before it calls this. An id that fits none of the
// tests leaves the icon blank.
void GenericItemIcon::ShowConsumable() {
    using namespace Client::ItemData;
    const SpriteRef sprite = Client::ClientResourceManager::LoadItemSprite(itemId, type);
    if (IsKsatriyaTrial(itemId)) {
        SetShown(ksatriyaTrial, ksatriyaTrialIcon, sprite);
    } else if (IsKsatriyaSkinTrial(itemId)) {
        SetShown(ksatriyaSkinTrial, ksatriyaSkinTrialIcon, sprite);
    } else if (IsVahanaTrial(itemId)) {
        SetShown(vahanaSkinTrial, vahanaSkinTrialIcon, sprite);
    } else if (IsConsumableItem(itemId) || IsEventItem(itemId)) {
        ShowItem(sprite, {150, 150});
    }
}

// For items, call it after SetData: ShowItem sets their size anew each time, while currencies and
// energy keep the size given here.
void GenericItemIcon::SetIconSize(float size) {
    for (const Picture& picture : {currencyIcon, itemIcon, energyIcon}) Resize(picture, {size, size});
}

}  // namespace Menu
