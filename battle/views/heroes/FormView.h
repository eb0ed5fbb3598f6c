// `FormView`: a hero with two forms, each with a body of its own in the same template.
#pragma once

#include "battle/views/KsatriyaView.h"

namespace Game {

class FormView : public KsatriyaView, public virtual IChangeableFormView {
public:
    int GetFormId() const override { return formId; }
    /// 0 for the first form.
    void ChangeForm(int newFormId) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnInitialize() override;
    const Engine::Ref<Engine::Animator>& GetOwnBody() const override {
        return formId == 0 ? KsatriyaView::GetOwnBody() : animatorAltForm;
    }
    void PlayAttackVFX(int index) override;
    /// The animation that the new body plays first, if the hero lives.
    virtual Engine::NameHash GetChange() const = 0;

private:
    Engine::Ref<Engine::Animator> animatorAltForm;
    Effects normalAlternateAttackComboFX, pooledNormalAlternateAttackVFX;
    int formId = 0;
};

}  // namespace Game
