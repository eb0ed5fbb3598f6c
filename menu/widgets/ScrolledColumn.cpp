/*
 * Turns a list's content into a vertical column, moves the given widgets there in their order, and
 * gives texts among them one size and colour.
 */
#include "menu/widgets/ScrolledColumn.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"

namespace Menu {

using namespace Engine;

void PutIntoColumn(ScrollRect& list, std::initializer_list<SceneObject*> widgets) {
    constexpr float Letters = 32, Gap = 16;
    SceneObject& content = list.GetContent()->GetObject();
    // Each call adds a layout to the content, so give all widgets of a list in one call.
    auto& column = content.Add<VerticalLayout>();
    column.SetFitsChildren(false, true);
    column.SetFillsRoom(true, false);
    column.SetSpacing(Gap);
    for (SceneObject* widget : widgets) {
        widget->SetParent(&content, false);
        if (auto* text = widget->Get<Text>()) {
            text->SetFontSize(Letters);
            text->SetColor(Palette::Text);
        }
    }
}

}  // namespace Menu
