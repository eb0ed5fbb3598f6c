/*
 * Lets one touch area serve a row of small pictures. The boxes are laid out from the left, and
 * `Select` turns a finger's position into the nearest box and reports its item. It runs on touch
 * and on each drag, so listeners may hear of the same item repeatedly.
 */
#include "menu/widgets/items/EquipmentRow.h"

#include "engine/core/AtOrNone.h"
#include "engine/ui/Canvas.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(EquipmentRow);

void EquipmentRow::Fields(FieldList& f) {
    constexpr int Places = 6;
    f("equipmentBoxList", equipmentBoxList, Places).Beside<Image>();
}

void EquipmentRow::PlaceParts() {
    constexpr float Side = 56, Gap = 16;
    Get<Image>()->SetColor({0, 0, 0, 0});  // invisible, only for touches
    float left = 0;
    for (const auto& box : equipmentBoxList) {
        RectTransform& rect = *box->GetObject().GetRect();
        rect.SetAnchors({0, 1}, {0, 1});
        rect.SetOffsets({left, -Side}, {left + Side, 0});
        for (SceneObject* part : box->GetObject().GetChildren()) part->GetRect()->Stretch();
        // Boxes begin at 0, 72, 144 and so on; the sixth ends at 416.
        left += Side + Gap;
    }
}

void EquipmentRow::SetData(std::span<const int> items) {
    for (std::size_t i = 0; i < equipmentBoxList.size(); ++i) {
        // Past the end of the items the id is 0, which clears boxes filled earlier.
        const int* item = AtOrNone(items, i);
        equipmentBoxList[i]->SetData(Game::EquipmentId(item ? *item : 0));
    }
}

void EquipmentRow::Select(const PointerEvent& event) {
    const EquipmentIcon* nearest = nullptr;
    float least = 0;
    for (const auto& box : equipmentBoxList) {
        const RectTransform& rect = *box->GetObject().GetRect();
        const auto place = ScreenToRect(rect, event.position);
        if (!place) continue;
        // Height is ignored, so a finger above or below a box still selects it.
        const float distance = std::abs(place->x - rect.GetRect().Center().x);
        // On a tie the earlier box stays: at 64, the centres 28 and 100 are both 36 away, and the
        // first wins.
        if (nearest && distance >= least) continue;
        nearest = box.Get();
        least = distance;
    }
    if (!nearest) return;
    ItemDeselected.Raise();  // an empty place has no description
    ItemSelected.Raise(nearest->GetEquipmentId(), nearest->GetObject());
}

}  // namespace Menu
