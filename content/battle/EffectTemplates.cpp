/*
 * Turns the name of an effect and the ability it belongs to into a template that the client can
 * draw. The look comes from a table of exceptions or else from the name itself, and the number for
 * the colours from the digits of the source. To learn which effects a view needs, the code creates
 * its component and has it list its fields. AddEffects joins these parts: it finds the fields,
 * packs what the bundle still lacks and fills in the references. FindEffectNames gives the same
 * names without packing.
 */
#include "content/battle/EffectTemplates.h"

#include <cctype>

#include "client/figures/Piece.h"
#include "content/Packer.h"
#include "engine/core/LowerCase.h"
#include "engine/scene/Component.h"

namespace Content {

using Engine::Json;

namespace {

/// Looks for effects whose name doesn't say enough. The first row counts whose `source` is the beginning of the
/// effect's source, and whose `name` is part of its name.
constexpr struct {
    // The order of the rows matters, as LooksOf stops at the first match. The "healingPool" of
    // "temple" has to stand before the general row "heal", which is part of its name too. An empty
    // `source` fits any source, and "SKI028" fits each one that begins so. Upper and lower case
    // count: "HitEffect" doesn't match "hitEffect".
    std::string_view source, name, looks;
} Looks[] = {
    // Five kinds of bullets
    {"SKI02001", "hitEffect1", "hit 0.7 light"},
    {"SKI02001", "hitEffect2", "burst 1.2 fire"},
    {"SKI02001", "hitEffect3", "hit 0.9 storm"},
    {"SKI02001", "hitEffect4", "hit 1.2 steel"},
    {"SKI02001", "hitEffect5", "burst 1.5 dark"},
    // Hits all around, with a burst as large as their reach
    {"SKI00701", "cast", "cast + burst 3.5"},
    {"SKI02903", "cast", "cast + burst 3.5"},
    {"RAK002", "activate", "burst 3.5"},
    {"SKI99902", "activate", "burst 5"},
    // Dashes
    {"SKI00703", "activate", "dash 1 0.5"},
    {"SKI01001", "cast", "dash 1 0.5"},
    {"SKI01302", "cast", "dash 1 0.5"},
    {"SKI01502", "cast", "dash 1 0.5"},
    {"SKI01601", "cast", "dash 1 0.5"},
    {"SKI01901", "cast", "dash 1 0.5"},
    {"SKI01902", "cast", "dash 1 0.5"},
    {"SKI01911", "cast", "dash 1 0.5"},
    {"SKI01921", "cast", "dash 1 0.5"},
    {"SKI02201", "cast", "dash 1 0.5"},
    {"SKI02211", "cast", "dash 1 0.5"},
    {"SKI02213", "cast", "dash 1 0.5"},
    {"SKI02501", "activate", "dash 1 0.5"},
    {"SKI02502", "activate", "dash 1 0.5"},
    {"SKI02511", "activate", "dash 1 0.5"},
    {"SKI02602", "cast", "dash 1 0.5"},
    {"", "backDoorProtection", "shield 2.2"},
    {"", "energyToMegaAncient", "bolt 4 light"},
    {"tower", "Destroyed", "burst 3.2 fire 0.9 + hit 3 light"},
    {"ancient", "Destroyed", "burst 7 light 1.6 + burst 4.5 fire 1.2"},
    {"megaancient", "arised", "burst 6 light 1.4 + burst 3 earth 1"},
    {"megaancient", "Launch", "hit 1.8 fire"},
    {"temple", "healingPool", "area 3 wild"},
    {"temple", "visionPulse", "aura 5 light 1"},
    {"temple", "mantraRefresh", "burst 1.6 water + better 1 2"},
    {"SKI00403", "area", "area 2"},
    {"SKI00802", "break", "burst 1.2 light"},
    {"SKI01504", "pierce", "bolt"},
    {"SKI01603", "target", "burst"},
    {"SKI02101", "energy", "area"},
    {"SKI02102", "delay", "wait 2.5 0.6 > burst 2.5"},
    {"SKI02401", "nectar", "area 1.2 wild"},
    {"SKI02402", "fireTrail", "area 1.3 fire"},
    {"SKI02403", "fire", "area 3.5 fire"},
    {"SKI02701", "wallBounce", "burst 1.2"},
    {"SKI028", "ground", "burst"},
    {"SKI90103", "node", "area 0.9"},
    {"SKI02903", "return", "burst 1.3 light"},
    {"SKI03002", "return", "bolt"},
    {"MAN002", "cast", "hit 1.8 fire + burst 1 fire"},
    {"MAN004", "cast", "heal + burst 2.5 wild"},
    {"MAN006", "cast", "burst 3 earth"},
    {"MAN007", "cast", "burst 0.9 storm"},
    {"MAN007", "arrive", "burst 1.2 storm"},
    {"MAN008", "cast", "silence 1 1"},
    {"MAN202", "cast", "hit 1.8 fire + burst 1 fire"},
    {"", "channel", "cast 1.2 3"},
    {"", "heal", "heal"},
    {"", "coil", "area"},
    {"", "HitEffect", "hit"},
};

/// The number that chooses an effect's colours: that of its hero, or a higher one for sources that aren't a hero's.
int NumberOf(std::string_view source) {
    // Reads the first three digits, wherever they stand, and skips the rest: "SKI02001" gives 20.
    // "MAN002" gives 2 + 40 = 42, and "tower", without digits, gives 40.
    int number = 0, digits = 0;
    for (const char c : source) {
        // `digits` goes up for digits alone, because the right side of && isn't reached for other
        // characters.
        if (std::isdigit(static_cast<unsigned char>(c)) && digits++ < 3) number = number * 10 + (c - '0');
    }
    constexpr int BehindHeroes = 40;
    return source.starts_with("SKI") || source.starts_with("CMB") || source.starts_with("KSA") ? number
                                                                                               : number + BehindHeroes;
}

// Asks the table first, then the piece that the name stands for. The last digit of a skill's
// source makes hits, and for '3' casts too, larger than usual. The test for "SKI" comes before
// back(), which must not be called on an empty source.
std::string LooksOf(const std::string& name, const std::string& source) {
    for (const auto& [from, part, looks] : Looks) {
        if (source.starts_with(from) && name.find(part) != name.npos) return std::string(looks);
    }
    const Client::Piece piece = Client::FindPiece(name);
    // A hero's third skill is its strongest.
    if (source.starts_with("SKI") && source.back() == '2' && piece == Client::Piece::Hit) return "hit 1.25";
    // A hit of "SKI00103", if no row names it, gets this look, while one of "SKI00101" falls
    // through to the plain "hit".
    if (source.starts_with("SKI") && source.back() == '3' && piece == Client::Piece::Hit) return "hit 1.5 + burst 0.8";
    if (source.starts_with("SKI") && source.back() == '3' && piece == Client::Piece::Cast) return "cast 1.3";
    // The names of the pieces, in lower case, are valid looks themselves.
    return Engine::LowerCase(NameOf(piece));
}

Json MakeLooks(const std::string& looks, const std::string& source) {
    // The source is passed on whole as `ability`, beside the number for the colours that is
    // derived from it.
    const Json fields = Json().Set("looks", looks).Set("ability", source).Set("hero", NumberOf(source));
    return Json().Set("class", "Client::Effect").Set("fields", fields);
}

/// An effect beside components without fields, one of which hides it from players who may not see it.
Json MakeSighted(const std::vector<std::string>& classes, const std::string& looks, const std::string& source) {
    // The classes keep the order in which they are given, and the effect itself comes last.
    Json components;
    for (const std::string& each : classes) components.Add(Json().Set("class", each));
    return Json().Set("world", true).Set("components", components.Add(MakeLooks(looks, source)));
}

/// Lists the fields of a view that take an effect.
class EffectFields final : public Engine::FieldList {
public:
    // Fields are listed by a component and not by its class, so one is created just for this and
    // destroyed on return. Fields() calls Visit for each field, and the names are copied, so they
    // outlive the component.
    static std::vector<std::string> Of(const Engine::ClassInfo& view) {
        const std::unique_ptr<Engine::Component> component(view.create());
        EffectFields fields;
        component->Fields(fields);
        return fields.names;
    }

private:
    void Visit(const Engine::Field& field) override {
        // Fields that refer to nothing have no `target`, so the pointer is tested before it is
        // read.
        const bool isObject = field.type->target && *field.type->target == typeid(Engine::SceneObject);
        // Both conditions are needed: a reference to an object in the scene isn't a template, and
        // a template of another type isn't an effect.
        if (field.need == Engine::Need::Template && isObject) names.emplace_back(field.name);
    }
    std::vector<std::string> names;
};

// Removes the first occurrence alone, and gives the text back unchanged if the word isn't in it.
std::string WithoutWord(std::string text, std::string_view word) {
    const std::size_t place = text.find(word);
    return place == text.npos ? text : text.erase(place, word.size());
}

// An unknown class gives an empty list and no error, so AddEffects then returns its fields as they
// came.
std::vector<std::string> FindEffectFields(const std::string& view) {
    const Engine::ClassInfo* info = Engine::FindClass(view);
    return info ? EffectFields::Of(*info) : std::vector<std::string>();
}

/// The name of the effect for the field "castEffectTemplate" or "castEffectPrefab".
std::string EffectOf(const std::string& field) { return WithoutWord(WithoutWord(field, "Template"), "Prefab"); }

}  // namespace

// Two fields such as "castEffectTemplate" and "castEffectPrefab" lead to the same name, which is
// then listed twice.
std::vector<std::string> FindEffectNames(const std::string& view) {
    std::vector<std::string> names;
    for (const std::string& field : FindEffectFields(view)) names.push_back(EffectOf(field));
    return names;
}

Json MakeEffect(const std::string& name, const std::string& source) {
    return MakeSighted({"Game::EffectVision"}, LooksOf(name, source), source);
}

// Takes the looks as given, without asking the table or the name.
Json MakeFlash(const std::string& looks) { return MakeSighted({"Game::EffectVision"}, looks, ""); }

// `view` is the full class name with its namespace. It goes first, before the components that
// every missile shares.
Json MakeMissile(const std::string& view, const std::string& looks, const std::string& source) {
    return MakeSighted({view, "Game::UnitLook", "Game::EffectVision"}, looks, source);
}

// Works on its own copy of the fields and returns that, so the caller has to use the result.
Json AddEffects(Packer& out, const std::string& bundle, const std::string& view, const std::string& source,
                Json fields) {
    for (const std::string& field : FindEffectFields(view)) {
        // A field that the caller has set keeps its value, and no effect is packed for it.
        if (fields[field].Exists()) continue;
        const std::string effect = EffectOf(field);
        // Views that share a bundle share effects of the same name. The first one packed stays,
        // with the colours and size of its source.
        if (!out.Has(bundle, effect)) out.AddTemplate(bundle, effect, MakeEffect(effect, source));
        // The reference has the form "bundle:effect", and is set even if the effect was there
        // before.
        fields.Set(field, bundle + ":" + effect);
    }
    return fields;
}

}  // namespace Content
