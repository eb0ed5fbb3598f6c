// How models write themselves into the messages that they keep: each list is filled anew, in the memory it has.
//
//     ProtoTool::Fill(data.mutable_equipments(), equipmentList);              // values, or observable ones
//     ProtoTool::Fill(data.mutable_buffs(), buffList, &Buff::ToState);
//     ProtoTool::FillFlags(data.mutable_seen_by(), seenBy);
//     data.set_vision(ProtoTool::CalculateVision(seenBy));
#pragma once

#include <functional>
#include <type_traits>

#include "engine/core/Maths.h"
#include "game/Faction.h"

namespace trivanta::game {
class Position;
class V2;
}  // namespace trivanta::game

namespace Game::ProtoTool {

/// `write` says what an element becomes, as a function or a method of the element.
template <class Field, class Source, class Write = std::identity>
void Fill(Field* field, const Source& source, Write write = {}) {
    using Written = std::remove_pointer_t<decltype(field->Add())>;
    field->Clear();
    for (const auto& each : source) *field->Add() = static_cast<Written>(std::invoke(write, each));
}

/// From a table of flags by faction.
template <class Field, class Flags>
void FillFlags(Field* field, const Flags& flags) {
    field->Clear();
    for (const auto& [faction, flag] : flags) {
        auto* entry = field->Add();
        entry->set_key(int(faction));
        entry->set_value(flag);
    }
}

void Fill(trivanta::game::V2* message, Engine::Vec2 value);
void Fill(trivanta::game::Position* message, Engine::Vec2 value, float rotation, float height);

/// The factions whose flag is set, as bits.
template <class Flags>
int CalculateVision(const Flags& seenBy) {
    int vision = 0;
    for (const auto& [faction, isSeen] : seenBy) {
        if (isSeen) vision |= 1 << (int(faction) & 31);
    }
    return vision;
}

}  // namespace Game::ProtoTool
