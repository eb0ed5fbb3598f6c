/*
 * Packs a chapter under one name in two forms: a JSON document with its category, revision,
 * layouts and pictures, and its title and text in English and Indonesian, with the line breaks of
 * the source tidied first.
 */
#include "content/menu/bibliotheca/Book.h"

namespace Content {

static std::string JoinLines(std::string text) {
    // Drops the break that follows the opening of a raw string. A text of breaks alone becomes
    // empty.
    text.erase(0, text.find_first_not_of('\n'));
    for (std::size_t at = text.find('\n'); at != text.npos; at = text.find('\n', at + 1)) {
        // One of two breaks goes, and the search continues behind the one that stays: "a\nb\n\nc"
        // becomes "a b\nc".
        if (text.compare(at, 2, "\n\n") == 0) {
            text.erase(at, 1);
        } else {
            text[at] = ' ';
        }
    }
    return text;
}

void AddChapter(Packer& out, const ChapterForm& form, const Story& english, const Story& indonesian) {
    using Engine::Json;
    // Parsed from "[]" so that a chapter without layouts or pictures still has lists, if empty
    // ones.
    Json layouts = Json::Parse("[]"), pictures = layouts;
    for (const int layout : form.layouts) layouts.Add(layout);
    for (const std::string& picture : form.pictures) pictures.Add(picture);
    const std::string name(NameOf(form.id));
    out.AddJson("data/bibliothecaksatriya", name,
                Json()
                    .Set("Category", std::to_string(int(form.id) / 100))
                    .Set("Rev", std::to_string(form.revision))
                    .Set("LayoutsList", layouts)
                    .Set("ImageNamesList", pictures));
    out.AddTexts("bibliothecaksatriya", name,
                 {{"Title", english.title, indonesian.title},
                  {"Description", JoinLines(english.text), JoinLines(indonesian.text)}});
}

}  // namespace Content
