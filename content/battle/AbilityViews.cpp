// The views of skills, combos, mantras and item passives, with the effects that each of them lists. What an effect
// looks like follows from its name: "castEffect", "projectileEffectAlly".
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "engine/scene/Component.h"
#include "game/ids/ComboId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// The fields of a view that take an effect.
class EffectFields final : public Engine::FieldList {
public:
    static std::vector<std::string> Of(const Engine::ClassInfo& view) {
        const std::unique_ptr<Engine::Component> component(view.create());
        EffectFields fields;
        component->Fields(fields);
        return fields.names;
    }

private:
    void Visit(const Engine::Field& field) override {
        const bool isObject = field.type->target && *field.type->target == typeid(Engine::SceneObject);
        if (field.need == Engine::Need::Template && isObject) names.emplace_back(field.name);
    }
    std::vector<std::string> names;
};

constexpr struct {
    std::string_view word;
    const char *color, *otherColor, *fields;
} Looks[] = {
    {"projectile", "#fff3b8", "#ff9a2e",
     R"({"rate": 40, "loops": true, "lifetime": 0.3, "size": 0.45, "startSpeed": 0.4,
      "spread": 90})"},
    {"hit", "#ffffff", "#ffd166", R"({"rate": 0, "burst": 9, "lifetime": 0.3, "size": 0.3, "startSpeed": 4,
      "spread": 85})"},
    {"cast", "#ffe27a", "#ffffff", R"({"rate": 30, "duration": 0.5, "lifetime": 0.5, "size": 0.25, "startSpeed": 2.5,
      "spread": 40})"},
    {"area", "#62cbff", "#1f6fd8", R"({"rate": 30, "loops": true, "lifetime": 0.8, "size": 0.3, "startSpeed": 3,
      "spread": 88})"},
    {"wait", "#ffd166", "#d93a1a", R"({"rate": 24, "loops": true, "lifetime": 0.6, "size": 0.25, "startSpeed": 2.5,
      "spread": 88})"},
    // Everything else bursts.
    {"", "#fff3b8", "#ff9a2e", R"({"rate": 0, "burst": 24, "lifetime": 0.6, "size": 0.4, "startSpeed": 4.5,
      "spread": 80})"},
};

Json MakeEffect(std::string_view name) {
    const auto* look = std::ranges::find_if(Looks, [&](const auto& each) { return name.starts_with(each.word); });
    const Json sparks =
        Json::Parse(look->fields).Set("startColor", look->color).Set("otherStartColor", look->otherColor);
    return Json()
        .Set("world", true)
        .Set("components", Json()
                               .Add(Json().Set("class", "Game::EffectVision"))
                               .Add(Json().Set("class", "ParticleEffect").Set("fields", sparks)));
}

template <Engine::NamedEnum Id>
void PackViewsOf(Packer& out, const std::string& kind, const std::string& usualView) {
    for (const Id id : Engine::ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        if (name == "NONE") continue;
        const std::string bundle = BundleOf(kind, name), ownView = "Game::" + name + "View";
        const Engine::ClassInfo* own = Engine::FindClass(ownView);
        Json fields;
        for (const std::string& field : own ? EffectFields::Of(*own) : std::vector<std::string>()) {
            const std::string effect = field.substr(0, field.find_last_of("TP"));  // "castEffectTemplate", "...Prefab"
            out.AddTemplate(bundle, effect, MakeEffect(effect));
            fields.Set(field, bundle + ":" + effect);
        }
        out.AddTemplate(
            bundle, name + "_View",
            Json().Set("world", true).Set("plain", true).Set("class", own ? ownView : usualView).Set("fields", fields));
    }
}

void PackAbilityViews(Packer& out) {
    PackViewsOf<SkillId>(out, "skill", "Game::SkillView");
    PackViewsOf<ComboId>(out, "combo", "Game::ComboView");
    PackViewsOf<MantraId>(out, "mantra", "Game::MantraView");
    PackViewsOf<EquipmentPassiveId>(out, "equipment", "Game::PassiveEquipmentView");
}
CONTENT(PackAbilityViews);

}  // namespace
}  // namespace Content
