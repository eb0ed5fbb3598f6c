/*
 * Lists the chapters of a hero and keeps, in the stored settings, the revision of each one that
 * the player has read. IsNew compares this number with the current revision and MarkRead writes
 * it, both under the key from KeyOf.
 */
#include "menu/bibliotheca/Chapters.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/ParseNumber.h"
#include "engine/device/StoredValues.h"

namespace Menu::Bibliotheca {

namespace {

std::string KeyOf(ChapterId chapter) { return Engine::Format("BibliothecaKsatriya{0}", NameOf(chapter)); }

}  // namespace

std::vector<ChapterId> GetChaptersOf(int hero) {
    std::vector<ChapterId> chapters;
    for (const ChapterId chapter : Engine::ValuesOf<ChapterId>()) {
        // The hundreds of an id are the hero: 1203 / 100 is 12, so chapter 1203 belongs to hero
        // 12.
        if (int(chapter) / 100 == hero) chapters.push_back(chapter);
    }
    return chapters;
}

int GetRevision(ChapterId chapter) {
    const std::string text =
        Client::LocalizedData::GetBibliothecaKsatriyaData(chapter, Client::LocalizedBibliothecaParameter::Rev);
    // Text that isn't a number counts as revision 0.
    return Engine::ParseNumber<int>(text).value_or(0);
}

bool IsNew(ChapterId chapter) { return Engine::StoredSettings().GetInt(KeyOf(chapter)) < GetRevision(chapter); }

void MarkRead(ChapterId chapter) {
    const std::string key = KeyOf(chapter);
    const int revision = GetRevision(chapter);
    // Spares a save when nothing changes.
    if (Engine::StoredSettings().GetInt(key) == revision) return;
    Engine::StoredSettings().SetInt(key, revision);
    Engine::StoredSettings().Save();
}

}  // namespace Menu::Bibliotheca
