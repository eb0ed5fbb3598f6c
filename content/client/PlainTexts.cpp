// Plain texts for every mission, mail, log line and chapter that nobody has written any for.
#include "client/ids/AchievementId.h"
#include "client/ids/BibliothecaToCKsatriyaChapterId.h"
#include "client/ids/EventIds.h"
#include "client/ids/GuildIds.h"
#include "client/ids/MailId.h"
#include "client/ids/MissionIds.h"
#include "content/Packer.h"
#include "services/clients/ids/GuildMissionId.h"

namespace Content {

namespace {

using namespace Client;

/// A document for each id. Tiers of a mission, the last two digits of its id, share one.
struct Kind {
    // Names the place of the documents both when looking for a text and when adding one.
    const char* folder;
    const Engine::EnumInfo& ids;
    bool isTiered;
    // The beginning of each text; the id's number is put after it, as in "Chapter 3".
    const char* english;
    const char* indonesian;
};

// Goes through every id of every kind and fills the gaps. A document that has an English text is
// left alone as a whole, even if some of its fields are missing.
void PackPlainTexts(Packer& out) {
    using Engine::InfoOf;
    const Kind kinds[] = {
        {"achievement", InfoOf<AchievementId>(), false, "Achievement", "Pencapaian"},
        {"beginnermilestone", InfoOf<BeginnerMilestoneId>(), false, "First steps", "Langkah pertama"},
        {"bibliothecaksatriya", InfoOf<BibliothecaToCKsatriyaChapterId>(), false, "Chapter", "Bab"},
        {"dailymission", InfoOf<DailyMissionId>(), true, "Daily mission", "Misi harian"},
        {"eventanniversarymission", InfoOf<EventAnniversaryMissionId>(), false, "Anniversary mission",
         "Misi ulang tahun"},
        {"eventcollaboration1mission", InfoOf<EventCollaboration1MissionId>(), false, "Festival mission",
         "Misi festival"},
        {"eventcombinationlogcontent", InfoOf<EventCombinationLogId>(), false, "Event news", "Kabar acara"},
        {"eventmission", InfoOf<EventMissionId>(), true, "Event mission", "Misi acara"},
        {"eventmissiontype", InfoOf<EventMissionType>(), false, "Reach |TARGET| in task", "Capai |TARGET| dalam tugas"},
        {"eventtype4map", InfoOf<EventType4MapId>(), false, "Land", "Negeri"},
        {"eventtype4milestone", InfoOf<EventType4MilestoneId>(), false, "Tale", "Kisah"},
        {"guildlogcontent", InfoOf<GuildLogId>(), false, "Guild news", "Kabar serikat"},
        {"guildmission", InfoOf<Services::GuildMissionId>(), true, "Guild mission", "Misi serikat"},
        {"ksatriyamasterymission", InfoOf<KsatriyaMasteryMissionId>(), true, "Mastery mission", "Misi keahlian"},
        {"mailcontent", InfoOf<MailId>(), false, "Letter", "Surat"},
        {"newplayermission", InfoOf<NewPlayerMissionId>(), false, "Newcomer's mission", "Misi pemain baru"},
    };
    for (const auto& [folder, ids, isTiered, english, indonesian] : kinds) {
        for (const Engine::EnumValue& id : ids.Values()) {
            std::string name(id.name);
            // Makes the tiers meet in one name: an id ending in "0103" ends in "01--" afterwards.
            // The name needs at least two characters, or the position wraps round and replace
            // throws.
            if (isTiered) name.replace(name.size() - 2, 2, "--");
            // Only the English text is looked for, and it decides for the Indonesian one too.
            if (out.Has(std::string("localizeddata/en/") + folder, name)) continue;
            // Drops the tier from the number as well, so 10203 is shown as 102 whichever tier
            // comes first.
            const std::int64_t number = isTiered ? id.number / 100 : id.number;
            std::vector<Text> fields;
            // All six fields are written for every kind with the same words, so no kind needs a
            // list of the fields it uses. The words go in as arguments of the format, which leaves
            // marks such as |TARGET| untouched.
            for (const char* field : {"Name", "Title", "Description", "Content", "FeaturesUnlock", "AlbumStory"}) {
                fields.push_back(
                    {field, fmt::format("{} {}", english, number), fmt::format("{} {}", indonesian, number)});
            }
            out.AddTexts(folder, name, fields);
        }
    }
}
// Comes last because a text packed after this one could no longer keep the plain one out.
CONTENT_LAST(PackPlainTexts);

}  // namespace
}  // namespace Content
