/*
 * Keeps a row of icons in step with the buffs of one hero. `SetKsatriya` moves the subscription to
 * the new hero and draws at once, and later changes redraw the whole row.
 */
#include "battle/hud/spectate/BuffList.h"

#include "battle/views/KsatriyaView.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

ENGINE_COMPONENT(BuffList);
ENGINE_SHEET(BuffList,
             "buffIcons0:52 buffIcons1:52 buffIcons2:52 buffIcons3:52 buffIcons4:52 buffIcons5:52 buffIcons6:52 "
             "buffIcons7:52 _");

void BuffList::OnCreated() {
    for (int i = 0; const auto& icon : buffIcons) icon->InitializeIcon(i++);
}

void BuffList::SetKsatriya(KsatriyaView* view) {
    // Drops the subscription to the hero before, whose changes would otherwise still be drawn
    // here.
    hero.Clear();
    if (!view) return;
    Game::BuffList& buffs = view->GetBuffList();
    buffs.Changed.Add(&hero, [this, &buffs] { RefreshBuffIcon(buffs); });
    // `Changed` tells of later changes only, so the present buffs are drawn here.
    RefreshBuffIcon(buffs);
}

void BuffList::RefreshBuffIcon(const Game::BuffList& buffs) {
    const std::vector<BuffIconClass> shown = ListShownBuffs(buffs);
    for (std::size_t i = 0; i < buffIcons.size(); ++i) {
        // Icons without a buff are switched off. With 10 buffs and 8 icons, the last two are left
        // out.
        i < shown.size() ? buffIcons[i]->SetData(shown[i]) : buffIcons[i]->DeactivateIcon();
    }
}

}  // namespace Game::Spectate
