// Choices for the player's esport card. They return the present value when he changes nothing.
#pragma once

#include "engine/core/Enum.h"
#include "engine/core/Task.h"
#include "game/Role.h"

namespace Menu::Community {

ENGINE_ENUM(IDNumberType, std::int32_t, ResidenceID = 0 ENGINE_DESCRIPTION("Residence ID"), Passport = 1,
            DriverLicense = 2 ENGINE_DESCRIPTION("Driver License"),
            CollegeStudentID = 3 ENGINE_DESCRIPTION("College Student ID"),
            StudentID = 4 ENGINE_DESCRIPTION("Student ID"));

Engine::Task<IDNumberType> ChooseIDNumberType(IDNumberType current);
/// Roles for the card's two places. The role of the other place can't be chosen.
Engine::Task<Game::FaveRole> ChooseEsportRole(Game::FaveRole ofOtherPlace, Game::FaveRole current);

}  // namespace Menu::Community
