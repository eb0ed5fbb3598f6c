/*
 * Registers the view of combos and ties the combo model to its templates, which are found by combo
 * id and, for the view, the skin suffix of the owner's model.
 */
#include "battle/views/abilities/ComboView.h"

#include "battle/ObjectFactories.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/heroes/HeroSound.h"

namespace Game {

ENGINE_COMPONENT(ComboView);

BATTLE_OBJECT(
    Combo, ComboModel, .controller = "combo/{id}:{id}_Controller", .view = "combo/{id}:{id}_View{skin}",
    .id = [](const ComboModel& combo) { return TextOf(combo.comboId); },
    .skin = [](const ComboModel& combo) { return GetSkinSuffix(Application::Current()->GetModel(combo.ownerId)); },
    .lack = Lack::Fine);

IKsatriyaView* ComboView::BeginHeroSound() const {
    auto* hero = Engine::As<IKsatriyaView>(GetOwner());
    // The relation is set before the hero is returned, so callers can post their sound right away.
    // For other owners it stays as it was.
    if (hero) HeroSound::SetRelation(*hero);
    return hero;
}

}  // namespace Game
