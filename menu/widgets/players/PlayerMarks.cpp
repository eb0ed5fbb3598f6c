/*
 * Stretches `self` over its whole parent and keeps it from taking touches, which would otherwise
 * end at the frame instead of what lies under it.
 */
#include "menu/widgets/players/PlayerMarks.h"

#include "engine/scene/RectTransform.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Menu {

void DressMarks(Engine::Image& self, Engine::Image& leader) {
    self.SetSprite(Engine::FindLook("chosen"));
    self.SetTakesTouches(false);
    self.GetObject().GetRect()->Stretch();
    leader.SetSprite(Engine::FindIcon("star"));
    leader.SetColor(Engine::Palette::Accent);
}

}  // namespace Menu
