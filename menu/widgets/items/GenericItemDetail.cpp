/*
 * Describes a tile's item in a panel while the tile is held. A press leads to `Show`, which waits
 * for the texts, writes them and calls `Place`; `Hide` cancels a wait that is still running. The
 * panel comes from the prefab's fields or is built by `AddTo`, which is why the fields are
 * optional.
 */
#include "menu/widgets/items/GenericItemDetail.h"

#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "foundation/CanvasOrder.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(GenericItemDetail);

void GenericItemDetail::Fields(FieldList& f) {
    f.Optional("canvas", canvas).Optional("detailObject", detailObject).Optional("itemName", itemName);
    f.Optional("itemCategory", itemCategory).Optional("itemDescription", itemDescription).Optional("itemBox", itemBox);
}

// ---- The panel ----

void GenericItemDetail::AddTo(GenericItemBox& tile) {
    auto& detail = tile.GetObject().Add<GenericItemDetail>();
    // A press does nothing without the tile, since the item is read from it at that moment.
    detail.itemBox = &tile;
    detail.AddPanel();
}

void GenericItemDetail::AddPanel() {
    constexpr Vec2 Size{480, 200};
    constexpr float Margin = 28;
    // A child of the tile, so `Place` can position it by the tile's corners.
    SceneObject& panel = SceneObject::Create("detailObject", &GetObject());
    panel.GetRect()->SetSizeDelta(Size);
    detailObject = &panel;
    canvas = &panel.Add<Canvas>();
    canvas->SetOverridesSorting(true);
    canvas->SetTakesTouches(false);
    panel.Add<Image>().SetSprite(FindLook("window"));
    const auto add = [&panel](const char* name, float top, float letters, const Color& color) {
        SceneObject& line = SceneObject::Create(name, &panel);
        line.GetRect()->SetAnchors({0, 1}, {1, 1});
        line.GetRect()->SetPivot({0.5f, 1});
        // The name, from 24 with letters of 32, ends at 62.4, just above the category at 64; that
        // one ends at 96.4, above the description at 102.
        line.GetRect()->SetOffsets({Margin, -top - letters * 1.2f}, {-Margin, -top});
        auto& text = line.Add<Text>();
        text.SetFontSize(letters);
        text.SetColor(color);
        return &text;
    };
    itemName = add("itemName", 24, 32, Palette::Text);
    itemName->SetBold(true);
    itemCategory = add("itemCategory", 64, 27, Palette::Dim);
    itemDescription = add("itemDescription", 102, 27, Palette::Text);
}

void GenericItemDetail::OnPointerDown(const PointerEvent&) {
    // A pointer handler can't wait for the texts, so the task runs on by itself. Tiles that open a
    // screen are left out.
    if (itemBox && !itemBox->OpensScreen()) Forget(Show(itemBox->GetItem()));
}

// Takes the item by value, as the tile may get other data while the texts are awaited.
Task<GenericItemDetail::Told> GenericItemDetail::Tell(Client::QuantitativeItem item) {
    const std::string name = co_await GetItemName(item), description = co_await GetItemDescription(item);
    co_return Told{.name = name, .category = GetItemCategory(item.itemType), .description = description};
}

Task<void> GenericItemDetail::Show(Client::QuantitativeItem item) {
    // An id of 0 means that there is nothing to describe, except for energy, which is shown even
    // with that id.
    if (!detailObject || (item.itemId == 0 && item.itemType != Client::ItemType::Energy)) co_return;
    // Taken before the wait: a later press or `Hide` makes this request outdated, and its texts
    // are then dropped instead of replacing newer ones.
    const auto request = requests.Next();
    const Told told = co_await Tell(item);
    if (!request.IsLatest()) co_return;  // the finger was released
    itemName->SetText(told.name);
    itemCategory->SetText(told.category);
    itemDescription->SetText(told.description);
    Place();
}

/// Places the panel towards the middle of the screen. Its size doesn't depend on the tile's.
void GenericItemDetail::Place() {
    constexpr float BackgroundSize = 130;
    constexpr Vec2 Way{170, 165};
    const Transform& box = (itemBox ? itemBox->GetObject() : GetObject()).GetTransform();
    const Vec3 tile = box.GetPosition(), scale = box.GetLocalScale();
    // A tile right of the centre gives 1, so the panel hangs from the tile's right edge, shifted
    // 170 to the left. On the left side it is mirrored, and the same goes for up and down.
    const Vec2 corner{tile.x >= 0 ? 1.0f : 0.0f, tile.y >= 0 ? 1.0f : 0.0f};
    RectTransform& panel = *detailObject->GetRect();
    // Cancels the tile's own scale: in a tile at 0.5 the panel gets 2.
    panel.SetLocalScale(Vec3{1 / scale.x, 1 / scale.y, 1});
    panel.SetAnchors(corner, corner);
    panel.SetPivot(corner);
    panel.SetAnchoredPosition({corner.x == 1 ? -Way.x : Way.x, corner.y == 1 ? -Way.y : Way.y});

    detailObject->SetActive(true);
    const Canvas* screen = Canvas::FindOutermost(GetObject());
    canvas->SetSortingOrder(screen->GetSortingOrder() + Foundation::CanvasOrder::InsideMenu);
    canvas->SetEnabled(true);
    // Needs the new text, so `Show` writes it before calling `Place`. A description 60 high gives
    // 190; in the built panel the extra 130 covers the 102 above the text and a margin of 28
    // below.
    panel.SetHeight(itemDescription->GetPreferredHeight() + BackgroundSize);
}

void GenericItemDetail::Hide() {
    // Comes first and without a condition, because the panel may not be visible yet while its
    // texts are still on the way.
    requests.Drop();
    if (canvas) canvas->SetEnabled(false);
    if (detailObject) detailObject->SetActive(false);
}

}  // namespace Menu
