// `FileLoader`: pictures that the player chooses from his phone, and the part of one that he has cut out for his
// profile. That part waits in a file until somebody takes it.
#pragma once

#include <optional>
#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::Profile::FileLoader {

/// Nothing when he chooses no file, and an empty picture when his file can't be read as one.
Engine::Task<std::optional<Engine::PictureRef>> GetFile();
/// None when there is no such file, or no picture in it.
Engine::PictureRef LoadFile(const std::string& path);

/// Where the part is kept.
std::string GetCutFile(int userId);
/// What was cut out since it was taken last, or none.
Engine::PictureRef TakeCut(int userId);
/// Cuts a square out and keeps it. Throws when the phone refuses.
Engine::Task<> SaveImage(Engine::PictureRef picture, Engine::Rect area, int userId);

/// What an image shows of a picture, or all of it.
Engine::SpriteRef MakeSprite(const Engine::PictureRef& picture, const Engine::Rect& area);

}  // namespace Menu::Profile::FileLoader
