// `KsatriyaSkills`: a hero's skills as buttons. Tapping one tells all about it, above a darkened screen; a second tap,
// or one beside it, ends that.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Tappable.h"
#include "menu/widgets/heroes/KsatriyaDetails.h"
#include "menu/widgets/heroes/KsatriyaSkillDetail.h"

namespace Menu {

/// Turns slowly around a chosen skill.
class SkillButtonIndicator : public Engine::Component {
public:
    void OnEnabled() override { Turn(); }
    void OnFrame(float) override { Turn(); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>(); }

private:
    void Turn();
};

class KsatriyaSkillButton : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::SkillId> SkillTapped;

    /// Without a skill the button does nothing.
    void SetData(Game::SkillId skill, Game::KsatriyaSkinId skin);
    void ChangeButtonState(bool on);
    Game::SkillId GetCurrentSkillId() const { return currentSkillId; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> skillIcon;
    Engine::Ref<SkillButtonIndicator> selectedIndicator;
    Engine::SpriteRef noSkillSprite;
    Game::SkillId currentSkillId = Game::SkillId::NONE;
};

class KsatriyaSkills : public KsatriyaSubDetail, public Engine::IPlainTemplate {
public:
    void Show(Game::KsatriyaSkinId skin) override;
    void ShowSkillDescription(Game::SkillId skill);
    void HideSkillDescription();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    KsatriyaSkillDetail* DetailOf(Game::SkillId skill) const;

    std::vector<Engine::Ref<KsatriyaSkillButton>> skillButtons;
    Engine::Ref<Engine::SceneObject> blackout;
    Engine::Ref<KsatriyaUsableSkillDetail> normalSkill, ultimateSkill;
    Engine::Ref<KsatriyaSkillDetail> passiveSkill;
    Game::SkillId currentSelectedSkill = Game::SkillId::NONE;
};

/// Catches touches beside an open description, and ends it.
class HideSkillDetail : public Engine::Component {
public:
    void OnPointerUp(const Engine::PointerEvent&) override {
        if (skillDetail) skillDetail->HideSkillDescription();
    }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>().Link("skillDetail", skillDetail); }

private:
    Engine::Ref<KsatriyaSkills> skillDetail;
};

}  // namespace Menu
