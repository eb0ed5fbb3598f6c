// `Hands`: a player in a battle, by whose side the test notes what the controls tell.
//
//     Hands player;                                             // a hero of team A stands at the map's middle
//     player.Hear(stick.JoystickMoved, "moved");
//     player.touch.Press({400, 200});
//     EXPECT_EQ(player.Heard(), "moved 20 0");
#pragma once

#include "engine/scene/Scene.h"
#include "engine/ui/TouchDriver.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {

struct Hands : ScriptedBattle {
    /// With skills of these ids, which it has learned, and with these mantras.
    explicit Hands(int faction = 1, const std::vector<int>& skills = {}, const std::vector<int>& mantras = {}) {
        std::string slots, objects;
        int lastId = 9;
        const auto add = [&](const char* kind, int type, int id) {
            slots += fmt::format(" {0}_slot: {1} {0}_list: {1}", kind, ++lastId);
            objects += fmt::format(
                "object_network_data {{ object_id: {} object_type: {} {}_id: {} owner_id: 1 faction: {} level: 1 }}",
                lastId, type, kind, id, faction);
        };
        for (const int id : skills) add("skill", int(ObjectType::Skill), id);
        for (const int id : mantras) add("mantra", int(ObjectType::Mantra), id);
        state = fmt::format(R"(
            synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: {0} }} }}
            object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: {0} position {{}}
                                   current_hp: 500 current_mana: 500 level: 1 {1} }} {2})",
                            faction, slots, objects);
        Snapshot();
    }
    /// The server sends the beginning's state, once more.
    void Snapshot() { Show(state); }

    template <class T>
    static T& Get() {
        return *Engine::Scenes::FindFirst<T>(true);
    }

    /// Notes from now on each time that the event is raised, with its name and its arguments.
    template <class... Args>
    void Hear(Engine::Event<Args...>& event, std::string name) {
        event.Add(&listener, [this, name](const Args&... args) {
            heard += (heard.empty() ? "" : ", ") + name;
            ((heard += " " + Write(args)), ...);
        });
    }
    std::string Heard() { return std::exchange(heard, {}); }

    Engine::TouchDriver touch;

private:
    template <class T>
    static std::string Write(const T& value) {
        if constexpr (Engine::NamedEnum<T>) {
            return Engine::TextOf(value);
        } else if constexpr (std::is_floating_point_v<T>) {
            return fmt::format("{:.4g}", value + 0.0f);
        } else if constexpr (std::is_same_v<T, Engine::Vec2>) {
            return fmt::format("({}, {})", Write(value.x), Write(value.y));
        } else {
            return fmt::to_string(value);
        }
    }

    std::string state;
    Engine::Owner listener;
    std::string heard;
};

}  // namespace Game
