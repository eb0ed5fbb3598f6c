/*
 * Turns a line of words into timed pieces and draws those whose time it is. OnCreated settles
 * zone, delay and looks from the ability and the buff, then Read parses the looks and derives from
 * them how long the effect lasts. SetLooks goes through Read too, so the pieces follow the looks.
 * Draw stores nothing: it works out the progress of each piece anew from the effect's time.
 */
#include "client/figures/Effect.h"

#include <charconv>

#include "client/figures/AbilityZone.h"
#include "client/figures/BuffLooks.h"
#include "engine/core/Log.h"
#include "engine/scene/Transform.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(Effect);

// "burst 2.5 1 > area" gives a burst of size 2.5 from 0 to 1 s and an area that begins at 1 s;
// with `+` both begin at 0.
std::vector<PieceLooks> ReadLooks(std::string_view text) {
    std::vector<PieceLooks> pieces;
    bool isNext = true;
    float begin = 0;
    for (std::string_view rest = text; !rest.empty();) {
        const std::string_view word = rest.substr(0, rest.find(' '));
        rest.remove_prefix(std::min(word.size() + 1, rest.size()));
        if (word.empty()) continue;
        if (word == "+" || word == ">") {
            isNext = true;
            begin = word == ">" && !pieces.empty() ? pieces.back().GetEnd() : 0;
            continue;
        }
        float number = 0;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
        const auto piece = ParseEnum<Piece>(word);
        // A name is taken only at the start or behind `+` or `>`, numbers and elements only behind
        // a name. So pieces.back() exists in the branches below.
        if (isNext && piece && error != std::errc()) {
            pieces.push_back({*piece, begin});
        } else if (!isNext && error == std::errc() && end == word.data() + word.size()) {
            (pieces.back().size ? pieces.back().seconds : pieces.back().size) = number;
        } else if (const auto colors = FindElement(word); !isNext && colors) {
            pieces.back().colors = colors;
        } else {
            Log::Error("The looks of an effect can't be read, at \"{}\": {}", word, text);
            return pieces;
        }
        isNext = false;
    }
    return pieces;
}

void Effect::Fields(FieldList& f) {
    ParticleEffect::Fields(f);
    f.Optional("looks", looks).Optional("ability", ability).Optional("buff", buff).Optional("hero", hero);
    f.Optional("zone", zone.kind).Optional("zoneLength", zone.length).Optional("zoneWidth", zone.width);
}

// Delay and repetition stay as OnCreated has set them.
void Effect::SetLooks(std::string newLooks, const Zone& newZone, int newHero) {
    looks = std::move(newLooks);
    zone = newZone;
    hero = newHero;
    Read();
}

void Effect::OnCreated() {
    if (!ability.empty()) zone = FindZone(ability).value_or(zone);
    if (!ability.empty()) delay = FindDelay(ability);
    if (!buff.empty()) looks = FindBuffLooks(buff);
    repeats = !buff.empty();
    Read();
}

void Effect::Read() {
    pieces = ReadLooks(looks);
    // The effect is over when its last piece is. Pieces that go on fade when it is stopped.
    loops = repeats;
    duration = 0;
    for (const PieceLooks& each : pieces) {
        // A piece that goes on and has no seconds of its own has no end, so the whole effect
        // loops.
        loops = loops || (GoesOn(each.piece) && !each.seconds);
        duration = std::max(duration, each.GetEnd());
    }
    lifetime = loops ? 0.25f : 0.01f;
    rate = 0;
}

void Effect::Draw(Brush& brush) const {
    if (!IsAlive(false)) return;
    const auto now = static_cast<float>(GetTime());
    const auto end = static_cast<float>(GetEmissionEnd());
    for (const PieceLooks& each : pieces) {
        const float seconds = now - each.begin, length = each.GetEnd() - each.begin;
        // Seconds given in the looks end a piece even in an effect that repeats.
        const bool isOver = seconds > length && (each.seconds || (!GoesOn(each.piece) && !repeats));
        if (seconds < 0 || isOver) continue;
        // In an effect that repeats, 2.5 s of a piece that takes 1 s are 2.5 rounds, which makes
        // its part 0.5, unless the piece goes on. Otherwise the part stays at 1 from the end of
        // the first round.
        const float rounds = seconds / length;
        PieceMoment moment{
            .place = GetTransform().GetPosition(),
            .yaw = GetTransform().GetEuler().y,
            .seconds = seconds,
            .part = repeats && !GoesOn(each.piece) ? rounds - std::floor(rounds) : std::min(rounds, 1.0f),
            .alpha = now > end ? std::clamp(1 - (now - end) / lifetime, 0.0f, 1.0f) : 1,
            .side = side,
            .colors = each.colors ? *each.colors : GetHeroColors(hero),
            .size = GetTransform().GetWorldScale().y,
            .zone = zone};
        if (each.size) {
            moment.size *= *each.size;
            moment.zone = {.length = *each.size};
        } else if (each.piece == Piece::Burst && zone.kind == ZoneKind::Line) {
            moment.zone = {.length = std::max(zone.width, 1.2f)};  // where something that flew along the line has hit
        }
        if (delay > 0 && !each.seconds && each.piece == Piece::Wait) moment.part = std::min(seconds / delay, 1.0f);
        const bool isDelayed = delay > 0 && !each.seconds && each.piece == Piece::Area;
        isDelayed ? DrawDelayed(brush, moment) : DrawPiece(each.piece, brush, moment);
    }
}

// With a delay of 2 s, the waiting piece is at part 0.5 after 1 s. From 2 s on the area is drawn
// with the part that Draw gave it, and over it a burst that starts at 0 and is left out once it
// reaches 1.
void Effect::DrawDelayed(Brush& brush, PieceMoment moment) const {
    const bool isWaiting = moment.seconds < delay;
    if (!isWaiting) DrawPiece(Piece::Area, brush, moment);
    const float burst = (moment.seconds - delay) / GetSeconds(Piece::Burst);
    moment.part = isWaiting ? moment.seconds / delay : burst;
    if (moment.part < 1) DrawPiece(isWaiting ? Piece::Wait : Piece::Burst, brush, moment);
}

}  // namespace Client
