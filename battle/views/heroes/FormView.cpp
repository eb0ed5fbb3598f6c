/*
 * Keeps the hero's visible body in step with the form id in the model. A change there raises an
 * event, swaps the body and plays its change animation, and attack effects are chosen by the same
 * id.
 */
#include "battle/views/heroes/FormView.h"

namespace Game {

using namespace Engine;

void FormView::Fields(FieldList& f) {
    KsatriyaView::Fields(f);
    f.Optional("animatorAltForm", animatorAltForm);
    f.Optional("normalAlternateAttackComboFX", normalAlternateAttackComboFX);
}

void FormView::OnInitialize() {
    pooledNormalAlternateAttackVFX = PrepareAttackEffects(normalAlternateAttackComboFX);
    if (animatorAltForm) {
        for (Renderer* renderer : animatorAltForm->FindAllBelow<Renderer>()) renderer->SetEnabled(false);
    }
    KsatriyaView::OnInitialize();
    GetModel().formId.Changed.Add(this, &FormView::ChangeForm);
    // Applies the form that the model already has. Form 0 equals the initial formId and returns at
    // once.
    ChangeForm(GetModel().formId);
}

void FormView::ChangeForm(int newFormId) {
    if (!animatorAltForm || newFormId == formId) return;
    // Must come before SetBody, because GetOwnBody chooses by formId.
    formId = newFormId;
    ChangeFormEvent.Raise(formId);
    if (IsRaksatriya()) return;  // the new form is shown after that has ended
    SetBody(GetOwnBody());
    if (GetAnimator() && !IsDead()) GetAnimator()->Play(GetChange());
}

void FormView::PlayAttackVFX(int index) {
    if (formId == 0) return KsatriyaView::PlayAttackVFX(index);
    PlayAttackEffect(pooledNormalAlternateAttackVFX, index, GetModel().Get(Statistic::TotalAttackSpeed) + 1);
}

}  // namespace Game
