/*
 * Shows the mantra of one button: its icon, name, cooldown and the layers for a stunned or
 * silenced caster. SetMantra fills in what stays fixed for a mantra, and OnFrame reads the rest
 * anew from the model and the caster, so no event is needed to keep it current.
 */
#include "battle/input/buttons/MantraButtonUI.h"

#include "battle/input/SkillState.h"
#include "battle/views/abilities/MantraView.h"
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/SkillData.h"

namespace Game {

ENGINE_COMPONENT(MantraButtonUI);

void MantraButtonUI::Fields(Engine::FieldList& f) {
    f("mantraIcon", mantraIcon)("mantraName", mantraName)("stunLayer", stunLayer)("silenceLayer", silenceLayer);
    cooldown.Fields(f);
}

void MantraButtonUI::SetMantra(MantraView* view) {
    mantraView = view;
    if (!view) return;
    const MantraId id = view->GetModel().mantraId;
    mantraIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/mantraicon", TextOf(id)));
    mantraName->SetText(Client::LocalizedData::GetMantraString(id, Client::LocalizedParameter::Name));
}

void MantraButtonUI::OnFrame(float) {
    if (!mantraView) return;
    const MantraModel& mantra = mantraView->GetModel();
    const int wait = GameApplication::Current()->GetTimeUntil(mantra.cooldownFinishedTimestamp);
    // The cast comes before the division, so fractions survive: a wait of 2500 is shown as 2.5,
    // not 2.
    cooldown.Show(static_cast<float>(wait) / 1000, MantraData::GetFloat(mantra.mantraId, MantraParameter::Cooldown));
    IView* caster = Application::Current()->GetView(mantra.ownerId);
    mantraIcon->SetColor(GetIconColor(caster));
    auto* owner = Engine::As<IBuffableView>(caster);
    if (!owner) return;
    const bool isStunned = owner->GetBuffList().Has(BuffType::Stun);
    stunLayer->SetEnabled(isStunned);
    // Stun takes precedence: a caster who is both stunned and silenced gets only the stun layer.
    silenceLayer->SetEnabled(!isStunned && owner->GetBuffList().Has(BuffType::Silence));
}

}  // namespace Game
