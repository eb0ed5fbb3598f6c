/*
 * Creates the model, controller and view of each missile. The look is worked out as a template
 * name from the unit that fired it: its type, and depending on that its side, id, skin or marks.
 * That name is also the key under which views are kept for reuse, so a view only ever serves
 * missiles of the same look. An unknown owner yields no model, and an empty name yields no view.
 */
#include "battle/views/ProjectileFactory.h"

#include "battle/TemplateName.h"
#include "battle/views/ProjectileView.h"
#include "engine/core/Log.h"
#include "game/abilities/Combo.h"
#include "game/abilities/Skill.h"
#include "game/mvc/Controller.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/units/Creep.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

using Engine::As;

namespace {

/// The unit that has fired the missile. None, and a line in the log, when it isn't known.
const Model* FindOwner(const ProjectileModel& missile) {
    const Model* owner = Application::Current()->GetModel(missile.ownerId);
    if (!owner) Engine::Log::Error("Owner not found. ID : {}", missile.ownerId);
    return owner;
}

/// The template with that ending if the content has it, else the usual one.
std::string Choose(const std::string& usual, const std::string& ending) {
    // An empty ending skips the lookup. Otherwise the longer name must exist, so a skin without a
    // missile of its own falls back to the usual one.
    return !ending.empty() && TemplateName(usual + ending).Exists() ? usual + ending : usual;
}

/// The missile of this skill grows with the number of marks on its target.
std::string GetMarkEnding(const SkillModel& skill) {
    const auto* target = As<const IBuffable>(skill.GetTargetUnit());
    const auto mark = target ? target->GetBuff(BuffId::SKI02001_Mark) : nullptr;
    // With a stack count of 2 this gives "_2"; without a target or a mark it gives nothing.
    return mark ? fmt::format("_{}", mark->stackCount) : std::string();
}

/// The template of a unit's missile. Empty for units whose missiles aren't seen.
std::string FindTemplate(const Model& owner) {
    const auto forTeam = [&owner](const char* name) {
        // Neutral buildings have no missile template, so theirs get a controller but no view.
        return owner.GetFaction() == Faction::Neutral ? std::string()
                                                      : fmt::format("{}_{}", name, NameOf(owner.GetFaction()));
    };
    switch (owner.GetObjectType()) {
        case ObjectType::Tower:
            return forTeam("tower:Tower_Projectile_View");
        case ObjectType::Ancient:
            return forTeam("ancient:Ancient_Projectile_View");
        case ObjectType::Fountain:
            return forTeam("fountain:Fountain_Projectile_View");
        case ObjectType::MegaAncient:
            return forTeam("megaancient:VFX_MANC_AttackTrail");
        case ObjectType::Minion:
            return "minion:Minion_Projectile_View";
        case ObjectType::Creep: {
            const CreepId id = As<const CreepModel>(&owner)->creepId;
            // Only these three creeps have a visible missile; the others give an empty name.
            const bool shoots = id == CreepId::CRE002 || id == CreepId::CRE003 || id == CreepId::CRE005;
            return shoots ? fmt::format("creep:{}_Projectile_View", NameOf(id)) : std::string();
        }
        case ObjectType::Ksatriya: {
            const std::string_view id = NameOf(As<const KsatriyaModel>(&owner)->ksatriyaId.GetValue());
            return Choose(fmt::format("ksatriya/{0}:{0}_Projectile_View", id), GetSkinSuffix(&owner));
        }
        case ObjectType::Combo:
            return fmt::format("combo/{}:Projectile_View", NameOf(As<const ComboModel>(&owner)->comboId));
        case ObjectType::Skill: {
            const auto& skill = *As<const SkillModel>(&owner);
            const std::string usual = fmt::format("skill/{}:Projectile_View", NameOf(skill.skillId));
            // A skill carries no skin itself, so the suffix comes from the unit that owns the
            // skill.
            const std::string name = Choose(usual, GetSkinSuffix(Application::Current()->GetModel(skill.ownerId)));
            // The mark ending follows any skin suffix and isn't checked by Choose, so a template
            // has to exist for each stack count that can occur.
            return skill.skillId == SkillId::SKI02001 ? name + GetMarkEnding(skill) : name;
        }
        default:
            return {};
    }
}

}  // namespace

BATTLE_FACTORY(Projectile, ProjectileFactory);

std::shared_ptr<Model> ProjectileFactory::CreateModel(const trivanta::game::ObjectNetworkData& data) {
    const auto missile = MakeModel<ProjectileModel>(data);
    return FindOwner(*missile) ? missile : nullptr;
}

IController* ProjectileFactory::CreateController(const std::shared_ptr<Model>& model) {
    const TemplateName name("common:Projectile_Controller");
    // Loaded for the first missile and then shared by all, whatever their look.
    if (!controllerTemplate) controllerTemplate = name.LoadNeeded();
    return &Bind<Controller<ProjectileModel>>(name, controllerTemplate,
                                              std::static_pointer_cast<ProjectileModel>(model));
}

IView* ProjectileFactory::CreateView(const std::shared_ptr<Model>& model) {
    const auto missile = std::static_pointer_cast<ProjectileModel>(model);
    const Model* owner = FindOwner(*missile);
    const std::string text = owner ? FindTemplate(*owner) : std::string();
    if (text.empty()) return nullptr;

    const TemplateName name(text);
    // Makes an empty stock the first time a look is needed.
    Stock& stock = stocks[text];
    for (const auto& view : stock.pool) {
        // The pool lists views in flight as well as free ones, so busy ones are passed over. If
        // three are listed and all three are flying, a fourth is made below and joins them.
        if (!view || view->IsActive()) continue;
        view->Initialize(missile);
        return view.Get();
    }
    if (!stock.source) stock.source = name.LoadNeeded();
    auto& made = Bind<ProjectileView>(name, stock.source, missile);
    // Only views of the pooled kind are remembered; any other kind is made anew for each missile,
    // though from the same loaded template.
    if (auto* pooled = As<PooledProjectileView>(&made)) stock.pool.emplace_back(pooled);
    return &made;
}

}  // namespace Game
