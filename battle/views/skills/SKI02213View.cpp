// Also shows how the hero becomes a child again.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Shows the ByView effect at the owner's place when the form changes to 0. Other forms, or an
// owner without a place, show nothing, and an owner that cannot change form is not listened to.
class SKI02213View : public SkillView {
protected:
    void OnInitialize() override {
        SkillView::OnInitialize();
        auto* changing = Engine::As<IChangeableFormView>(GetOwner());
        if (changing) changing->ChangeFormEvent.Add(this, &SKI02213View::OnOwnerFormChanged);
    }

private:
    void OnOwnerFormChanged(int formId) {
        const auto place = formId == 0 ? GetOwnerPlace() : std::nullopt;
        if (place) effects.Show(EffectRow::Cue::ByView, place->position, place->rotation);
    }
};
OWN_ABILITY_VIEW(SKI02213View, Activation("cast").WhileDashing(), Damage("hit"), ByView("revert"));

}  // namespace Game
