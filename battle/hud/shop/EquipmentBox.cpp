/*
 * Shows an item's picture and remembers the item, so that setting the same one again costs no
 * loading.
 */
#include "battle/hud/shop/EquipmentBox.h"

#include "client/ClientResourceManager.h"

namespace Game {

void EquipmentBox::SetData(EquipmentId item) {
    const bool isEmpty = item == EquipmentId::NONE;
    // NONE isn't skipped: a new box already holds NONE, yet its picture must still be cleared.
    if (!isEmpty && item == equipmentId) return;
    equipmentId = item;
    equipmentIcon->SetSprite(isEmpty ? nullptr
                                     : Client::ClientResourceManager::LoadSprite("common/equipmenticon", NameOf(item)));
}

void EquipmentPlace::SetData(EquipmentId item) {
    EquipmentBox::SetData(item);
    const bool isEmpty = item == EquipmentId::NONE;
    if (frame) frame->SetEnabled(!isEmpty);
    if (emptyIcon) emptyIcon->SetEnabled(isEmpty);
}

void EquipmentPlace::CompletePlainly() {
    constexpr float Edge = 4;
    Engine::RectTransform& rect = *equipmentIcon->GetObject().GetRect();
    rect.Stretch();
    // Leaves a margin of 4 on each side: a place 96 wide gets a picture 88 wide.
    rect.SetOffsets({Edge, Edge}, {-Edge, -Edge});
    equipmentIcon->SetTakesTouches(false);
}

void EquipmentPlace::Fields(Engine::FieldList& f) {
    EquipmentBox::Fields(f);
    f.Optional("frame", frame).Optional("emptyIcon", emptyIcon);
}

}  // namespace Game
