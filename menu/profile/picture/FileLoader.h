// `FileLoader`: loads pictures from the player's phone, and keeps the part that he has cut out for his profile in a
// file until it is taken.
#pragma once

#include <optional>
#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::Profile::FileLoader {

/// Nothing when the player cancels. An empty picture when the file isn't a valid one.
Engine::Task<std::optional<Engine::PictureRef>> GetFile();
/// None when there is no such file, or no picture in it.
Engine::PictureRef LoadFile(const std::string& path);

/// The file for the part that was cut out.
std::string GetCutFile(int userId);
/// The part that was cut out, or none. It can be taken only once.
Engine::PictureRef TakeCut(int userId);
/// Cuts a square out and keeps it. Throws when the phone refuses.
Engine::Task<> SaveImage(Engine::PictureRef picture, Engine::Rect area, int userId);

/// A sprite with the given part of a picture.
Engine::SpriteRef MakeSprite(const Engine::PictureRef& picture, const Engine::Rect& area);

}  // namespace Menu::Profile::FileLoader
