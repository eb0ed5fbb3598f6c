// What players read where they choose mounts, map skins and heroes, and where they are told what they have got.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words for choosing mounts, maps and heroes, then five mission texts. The two parts
// take different calls: the words go in as one table of keys, while each mission gets a numbered
// key of its own through a small helper. Both write to the same packer and neither reads what the
// other has put there, so their order doesn't matter.
void PackCatalogueWords(Packer& out) {
    // A row is the key, the English text and the Indonesian text. All three are plain strings, so
    // languages put in the wrong order would still compile. Rows with equal texts, such as
    // ksatriya_inuse and preparation_currentuse, have keys of their own, so rewording one leaves
    // the other as it is.
    out.AddWords({
        {"changeksatriya_title", "Choose a hero", "Pilih pahlawan"},
        {"common_buy", "Buy", "Beli"},
        {"common_claim", "Claim", "Ambil"},
        {"common_close", "Close", "Tutup"},
        {"equipmentbuild_title", "Items for the next match", "Barang untuk pertandingan"},
        {"header_ksatriyamastery", "Mastery", "Keahlian"},
        {"header_mapdetail", "Maps", "Peta"},
        {"header_newksatriya", "Yours now", "Kini milikmu"},
        {"header_vahanadetail", "Mounts", "Tunggangan"},
        {"ksatriya_imagesaved", "The picture is in your gallery.", "Gambar tersimpan di galerimu."},
        {"ksatriya_inuse", "In use", "Dipakai"},
        {"ksatriya_obtainnewksatriya", "New hero!", "Pahlawan baru!"},
        {"ksatriya_obtainnewskin", "New skin!", "Kostum baru!"},
        {"ksatriya_obtainnewskinpart", "New skin part!", "Bagian kostum baru!"},
        {"ksatriya_obtainrentalskin", "Skin rented!", "Kostum disewa!"},
        {"ksatriya_obtaintrialksatriya", "A hero to try out!", "Pahlawan uji coba!"},
        {"ksatriya_obtaintrialskin", "A skin to try out!", "Kostum uji coba!"},
        {"ksatriya_obtaintrialskinpart", "A skin part to try out!", "Bagian kostum uji coba!"},
        {"ksatriya_use", "Use", "Pakai"},
        {"preparation_change", "Change", "Ganti"},
        {"preparation_changerider", "Change rider", "Ganti penunggang"},
        {"preparation_currentuse", "In use", "Dipakai"},
        {"preparation_customtrialend", "Trial ends in", "Uji coba berakhir dalam"},
        {"preparation_customtypemap", "Map", "Peta"},
        {"preparation_eventexpired", "This event has ended.", "Acara ini sudah berakhir."},
        {"preparation_eventobtained", "You got it in this event.", "Kamu mendapatkannya di acara ini."},
        {"preparation_eventunobtained", "Win it in this event!", "Dapatkan di acara ini!"},
        {"preparation_fornow", "For now", "Sementara"},
        {"preparation_obtained", "Owned", "Dimiliki"},
        {"preparation_reset", "Reset", "Atur ulang"},
        {"preparation_ride", "Ride it", "Tunggangi"},
        {"preparation_toevent", "To the event", "Ke acara"},
        {"preparation_toinventory", "Use trial card", "Pakai kartu uji"},
        {"preparation_trialavailable", "You have a trial card for it.", "Kamu punya kartu uji cobanya."},
        {"preparation_trialcard", "Trial card", "Kartu uji"},
        {"preparation_unavailable", "No longer available", "Sudah tidak tersedia"},
        {"preparation_unobtained", "Not owned", "Belum dimiliki"},
        {"preparation_usemap", "Use it", "Pakai"},
        {"mastery_claimed", "Claimed", "Diambil"},
        {"mastery_missions", "Missions", "Misi"},
        {"mastery_onprogress", "Under way", "Berjalan"},
    });

    // The goal's number is put between the bars.
    const auto addMission = [&out](int number, const char* english, const char* indonesian) {
        // The number is padded with zeros to three digits: 1 gives KSMM001-- and 5 gives
        // KSMM005--. The two dashes at the end belong to the key. Each key gets a single entry,
        // Description, in both languages.
        out.AddTexts("ksatriyamasterymission", fmt::format("KSMM{:03}--", number),
                     {{"Description", english, indonesian}});
    };
    // The numbers are written out, not counted, so moving a line doesn't change its key, but using
    // a number twice would build the same key again. Formatting touches the key alone, so |0| is
    // packed as it stands and must be kept in both languages.
    addMission(1, "Win |0| matches with this hero", "Menangkan |0| pertandingan dengan pahlawan ini");
    addMission(2, "Destroy |0| towers with this hero", "Hancurkan |0| menara dengan pahlawan ini");
    addMission(3, "Defeat |0| heroes in one match", "Kalahkan |0| pahlawan dalam satu pertandingan");
    addMission(4, "Get |0| assists in one match", "Raih |0| bantuan dalam satu pertandingan");
    addMission(5, "Play |0| matches with this hero", "Mainkan |0| pertandingan dengan pahlawan ini");
}
CONTENT(PackCatalogueWords);

}  // namespace

}  // namespace Content
