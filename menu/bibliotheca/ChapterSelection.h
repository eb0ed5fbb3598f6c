// Asks the player which chapter of a book to read.
#pragma once

#include "engine/core/Task.h"
#include "menu/bibliotheca/Chapters.h"

namespace Menu::Bibliotheca {

/// `pages` are those on which the chapters begin. Yields -1 when the player chooses none.
Engine::Task<int> SelectChapter(int hero, ChapterId current, std::vector<int> pages);

}  // namespace Menu::Bibliotheca
