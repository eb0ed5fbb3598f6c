// The chapters of a hero's book, and whether the player has read their latest version.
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
/// Whether the chapter has been written or rewritten since the player read it.
bool IsNew(ChapterId chapter);
void MarkRead(ChapterId chapter);

}  // namespace Menu::Bibliotheca
