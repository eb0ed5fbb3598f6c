/*
 * Shows a number on a red dot and hides the dot when the number isn't positive. The text may come
 * from a template; otherwise it is built at the first positive count and reused afterwards.
 */
#include "menu/widgets/CountNotification.h"

#include "engine/ui/Palette.h"

namespace Menu {

using namespace Engine;

void CountNotification::Fields(FieldList& f) {
    RedDotNotification::Fields(f);
    f.Optional("countText", countText);
}

void CountNotification::ShowCount(int count) {
    SetShown(count > 0);
    if (count <= 0) return;
    if (!countText) {
        constexpr Vec2 Size{48, 48};
        constexpr float Letters = 27;
        // The dot is resized to make room for digits, but only when the template brought no text
        // of its own.
        GetDot().GetRect()->SetSizeDelta(Size);
        SceneObject& object = SceneObject::Create("countText", &GetDot());
        object.GetRect()->Stretch();
        countText = &object.Add<Text>();
        countText->SetFontSize(Letters);
        countText->SetBold(true);
        countText->SetWraps(false);
        countText->SetAlignment(Alignment::MiddleCenter);
        countText->SetColor(Palette::Text);
        // Touches must go through to the button below.
        countText->SetTakesTouches(false);
    }
    countText->SetText(std::to_string(count));
}

}  // namespace Menu
