// `FileLoader`: pictures that the player chooses from his phone, and the part of one that he has cut out for his
// profile. That part waits in a file until he uploads it, or leaves.
#pragma once

#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::Profile::FileLoader {

/// None when he chooses none, or one that can't be read.
Engine::Task<Engine::PictureRef> GetFile();
/// None when there is no such file, or no picture in it.
Engine::PictureRef LoadFile(const std::string& path);

/// Where the part is kept.
std::string GetCutFile(int userId);
/// Cuts a square out and keeps it. Throws when the phone refuses.
Engine::Task<> SaveImage(Engine::PictureRef picture, Engine::Rect area, int userId);

/// What an image shows of a picture, or all of it.
Engine::SpriteRef MakeSprite(const Engine::PictureRef& picture, const Engine::Rect& area);

}  // namespace Menu::Profile::FileLoader
