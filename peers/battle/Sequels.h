// The skills that come by themselves after another one.
#pragma once

#include "game/ids/SkillId.h"

namespace Peers {

/// So often, and so many milliseconds apart.
struct Sequel {
    Game::SkillId first, next;
    int times, pause;
};

inline constexpr Sequel Sequels[] = {
    {Game::SkillId::SKI01601, Game::SkillId::SKI01611, 1, 400},
    {Game::SkillId::SKI01701, Game::SkillId::SKI01711, 1, 1500},
    {Game::SkillId::SKI01901, Game::SkillId::SKI01911, 1, 700},
    {Game::SkillId::SKI01911, Game::SkillId::SKI01921, 1, 700},
    {Game::SkillId::SKI02303, Game::SkillId::SKI02313, 4, 700},
    {Game::SkillId::SKI02501, Game::SkillId::SKI02511, 1, 700},
    {Game::SkillId::SKI02602, Game::SkillId::SKI02612, 1, 700},
    {Game::SkillId::SKI02802, Game::SkillId::SKI02812, 1, 700},
    {Game::SkillId::SKI02902, Game::SkillId::SKI02912, 1, 1500},
    {Game::SkillId::SKI90103, Game::SkillId::SKI90113, 1, 1000},
    {Game::SkillId::SKI90113, Game::SkillId::SKI90123, 1, 700},
};

}  // namespace Peers
