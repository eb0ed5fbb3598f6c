// How a chapter of the library is written:
//
//     AddChapter(out, {.id = BKB00302, .layouts = {2}, .pictures = {"lake"}},
//                {"A Bet on the Moon", R"(
//     A travelling prince bet Heron his horse
//     that she couldn't hit the moon.
//
//     She asked for a night to think about it.)"},
//                {"Taruhan tentang Bulan", R"(...)"});
//
// An empty line ends a paragraph; other line breaks count as blanks.
#pragma once

#include "client/ids/BibliothecaToCKsatriyaChapterId.h"
#include "content/Packer.h"

namespace Content {

struct ChapterForm {
    Client::BibliothecaToCKsatriyaChapterId id;
    /// Increase this when the chapter is rewritten: players who have read it are told. 0 until it is finished.
    int revision = 1;
    /// The layouts of its first pages, as `BibliothecaToCKsatriyaLayoutId` numbers them. The others have text alone.
    std::vector<int> layouts = {};
    /// A picture for each page from the first one on; an empty name for none.
    std::vector<std::string> pictures = {};
};
struct Story {
    const char *title, *text;
};
void AddChapter(Packer& out, const ChapterForm& form, const Story& english, const Story& indonesian);

}  // namespace Content
