// The chapters of a hero's book, and which of them the player has read as they are now.
//
//     for (const ChapterId chapter : GetChaptersOf(hero)) isNew |= IsNew(chapter);
//     MarkRead(chapter);                                        // its page was shown
#pragma once

#include <vector>

#include "client/ids/BibliothecaToCKsatriyaChapterId.h"

namespace Menu::Bibliotheca {

using ChapterId = Client::BibliothecaToCKsatriyaChapterId;

/// From the first to the last.
std::vector<ChapterId> GetChaptersOf(int hero);
/// The chapter's revision, which grows whenever it is written anew; 0 for one that isn't finished.
int GetRevision(ChapterId chapter);
/// Was it written, or written anew, since the player read it?
bool IsNew(ChapterId chapter);
void MarkRead(ChapterId chapter);

}  // namespace Menu::Bibliotheca
