// `EffectRow`: one thing that is seen or heard of a skill, mantra or combo. Most abilities are a few of them:
//
//     ABILITY_VIEW(SKI00102View, SkillView, Casting("cast"), Entity(0, "projectile").Drifts(), Entity(1, "explosion"));
//     ABILITY_VIEW(SKI01001View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
//
// The words say when: the owner begins to cast, the ability is activated, it hurts a unit, or it has put an entity of
// that type into the world. The name is that of the effect: the template of the view has it as "castEffectTemplate".
// Names that hold "Effect" themselves are only followed by "Template".
//
// What isn't said: the effect stands where the owner, the victim or the entity is, for 3 seconds, or for as long as the
// entity lasts. See AbilityView.h for `ABILITY_VIEW`.
#pragma once

#include <optional>
#include <string_view>

#include "game/Parameters.h"
#include "game/ids/BuffId.h"
#include "game/ids/SpecialEventId.h"

namespace Game {

/// The usual life of an effect that ends by itself, in seconds.
inline constexpr float EffectLifeSpan = 3;

struct EffectRow {
    /// When the row is shown. `ByView`: when its view calls `Show`.
    enum class Cue : std::uint8_t { Casting, Activation, Damage, Entity, SpecialEvent, GivenBuff, GotBuff, ByView };
    /// What the effect of an entity does as long as the entity lasts.
    enum class Course : std::uint8_t {
        Stays,
        Drifts,        // flies on by itself, as fast as the skill's `ProjectileSpeed`, where the entity looks
        DriftsTurned,  // the same, and looks there too
        DriftsAsTold,  // the same as `Drifts`, as fast as the entity says
        Follows,       // is always where the server has the entity
    };
    enum class Place : std::uint8_t { Given, OwnerMoving, Target };
    enum class Heard : std::uint8_t {
        Here,        // where the cue is
        HereAsHero,  // the same, told as that of the player's own hero, a friend or a foe
        AtOwner,     // where the owner is at that moment
        FromOwner,   // from the owner, wherever it goes
        FromHero,    // the same, told as that of the player's own hero, a friend or a foe
        FromEffect,  // from the new effect
        FromUnit,    // from the unit that an event or a buff concerns
    };
    /// Some look different for friend and foe, or for the two teams.
    enum class Looks : std::uint8_t { Same, ForSides, ForTeams };

    static constexpr int AnyType = -1;

    Cue cue;
    std::string_view name{};
    int entityType = AnyType;
    SpecialSkillEventId event{};
    BuffId buff{};
    /// Only the first of the ability's entities is seen.
    bool isOnlyFirst = false;
    Course course = Course::Stays;
    Place place = Place::Given;
    Looks looks = Looks::Same;
    /// How many seconds it lasts, with the time from the skill's table added. None: as long as its entity.
    std::optional<float> seconds{};
    std::optional<SkillParameter> lasting{};
    /// For effects with `seconds`: whether they also end with their entity.
    bool endsWithEntity = false;
    bool isLeftWhenActivated = false, isLeftWhenInterrupted = false;
    std::string_view sound{};
    Heard heard = Heard::Here;

    // ---- Where ----
    /// The effect moves with the owner.
    constexpr EffectRow OnOwner() const { return With(&EffectRow::place, Place::OwnerMoving); }
    /// The effect stands at the unit that the ability is aimed at. Without one there is neither effect nor sound.
    constexpr EffectRow AtTarget() const { return With(&EffectRow::place, Place::Target); }
    /// The effect moves with the owner until the ability is activated, and then stays behind.
    constexpr EffectRow OnOwnerUntilActivated(bool orInterrupted = false) const {
        return OnOwner()
            .With(&EffectRow::isLeftWhenActivated, true)
            .With(&EffectRow::isLeftWhenInterrupted, orInterrupted);
    }

    // ---- How long ----
    constexpr EffectRow For(float newSeconds) const { return With(&EffectRow::seconds, std::optional(newSeconds)); }
    /// As long as the entity, but no longer than that.
    constexpr EffectRow AtMost(float newSeconds) const {
        return For(newSeconds).With(&EffectRow::endsWithEntity, true);
    }
    /// The effect moves with the owner while it dashes, and for `more` seconds afterwards.
    constexpr EffectRow WhileDashing(float more = 0) const {
        return OnOwner().For(more).With(&EffectRow::lasting, std::optional(SkillParameter::ForceMoveDuration));
    }
    /// For the skill's `Duration`.
    constexpr EffectRow WhileItLasts() const {
        return For(0).With(&EffectRow::lasting, std::optional(SkillParameter::Duration));
    }

    // ---- Entities ----
    constexpr EffectRow OnlyFirst() const { return With(&EffectRow::isOnlyFirst, true); }
    constexpr EffectRow Drifts() const { return With(&EffectRow::course, Course::Drifts); }
    constexpr EffectRow DriftsTurned() const { return With(&EffectRow::course, Course::DriftsTurned); }
    constexpr EffectRow DriftsAsTold() const { return With(&EffectRow::course, Course::DriftsAsTold); }
    constexpr EffectRow Follows() const { return With(&EffectRow::course, Course::Follows); }

    // ---- Looks and sound ----
    /// "areaAllyEffectTemplate" on the player's own side, "areaEnemyEffectTemplate" on the other.
    constexpr EffectRow BySide() const { return With(&EffectRow::looks, Looks::ForSides); }
    /// "areaEffectATemplate" for team A, "areaEffectBTemplate" for all others.
    constexpr EffectRow ByTeam() const { return With(&EffectRow::looks, Looks::ForTeams); }
    constexpr EffectRow Sound(std::string_view event, Heard from = Heard::Here) const {
        return With(&EffectRow::sound, event).With(&EffectRow::heard, from);
    }

private:
    template <class T>
    constexpr EffectRow With(T EffectRow::*member, T value) const {
        EffectRow changed = *this;
        changed.*member = value;
        return changed;
    }
};

namespace EffectWords {

using Heard = EffectRow::Heard;

constexpr EffectRow Casting(std::string_view name) { return {.cue = EffectRow::Cue::Casting, .name = name}; }
constexpr EffectRow Activation(std::string_view name) { return {.cue = EffectRow::Cue::Activation, .name = name}; }
constexpr EffectRow Damage(std::string_view name) { return {.cue = EffectRow::Cue::Damage, .name = name}; }
constexpr EffectRow Entity(int type, std::string_view name) {
    return {.cue = EffectRow::Cue::Entity, .name = name, .entityType = type};
}
constexpr EffectRow EachEntity(std::string_view name) { return Entity(EffectRow::AnyType, name); }

/// Shown when the view says so: `effects.Show(EffectRow::Cue::ByView, place, rotation)`.
constexpr EffectRow ByView(std::string_view name) { return {.cue = EffectRow::Cue::ByView, .name = name}; }

// Rows that only play a sound.
constexpr EffectRow Event(SpecialSkillEventId event, std::string_view sound, Heard from = Heard::AtOwner) {
    return EffectRow{.cue = EffectRow::Cue::SpecialEvent, .event = event}.Sound(sound, from);
}
/// The owner has given a buff to a unit.
constexpr EffectRow GivenBuff(BuffId buff, std::string_view sound, Heard from = Heard::FromHero) {
    return EffectRow{.cue = EffectRow::Cue::GivenBuff, .buff = buff}.Sound(sound, from);
}

/// The owner has got a buff, from whomever.
constexpr EffectRow GotBuff(BuffId buff, std::string_view sound, Heard from = Heard::FromHero) {
    return EffectRow{.cue = EffectRow::Cue::GotBuff, .buff = buff}.Sound(sound, from);
}

}  // namespace EffectWords
}  // namespace Game
