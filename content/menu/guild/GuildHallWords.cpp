// What members of a guild read on its pages, and in its log.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words of the guild's pages in English and Indonesian, and then the sentences of its
// log. The words carry their keys with them, while the log's sentences get theirs by counting
// through a small table, so there the order matters and here it doesn't. Both kinds hold marks for
// names and numbers, written between bars in most of the words and in braces in the log. A
// translation has to keep those marks.
void PackGuildHallWords(Packer& out) {
    // Marks such as |PlayerName| or |day| are spelled alike in both languages, and so is the tag
    // <sprite index=1>. The names of the tiers in guild_infotier are the exception: they stand
    // between bars too, but are translated, |Rookie| as |Pemula|, and should agree with
    // guild_tierrookie, guild_tierelite and guild_tierveteran. The ORI and days of each tier, such
    // as 3000 and 30, are written out in both texts, so a change has to be made twice.
    // guild_lastcheckin takes {0} instead of bars. Texts that end in a space, such as "Win rate:
    // ", need to keep it.
    out.AddWords({
        {"guild_accept", "Accept", "Terima"},
        {"guild_alreadyinguild", "In a guild already", "Sudah punya serikat"},
        {"guild_change", "Change", "Ubah"},
        {"guild_changedescription", "Another motto", "Semboyan baru"},
        {"guild_changeinitial", "Other initials", "Inisial baru"},
        {"guild_changename", "Another name", "Nama baru"},
        {"guild_changingnamerequirement", "Changing the guild's name uses one |CONS103_01|.",
         "Mengganti nama serikat memakai satu |CONS103_01|."},
        {"guild_checkin", "Check in", "Absen"},
        {"guild_checkindetail", "Your reward for today's check-in", "Hadiah absenmu hari ini"},
        {"guild_checkinsuccesful", "You have checked in. See you tomorrow!", "Kamu sudah absen. Sampai jumpa besok!"},
        {"guild_copyguildname", "The name |GuildName| was copied.", "Nama |GuildName| sudah disalin."},
        {"guild_daysago", "|day|d ago", "|day| hari lalu"},
        {"guild_declineall", "Decline all", "Tolak semua"},
        {"guild_detail", "Details", "Rincian"},
        {"guild_donate", "Donate", "Donasi"},
        {"guild_donatebalance", "You have <sprite index=1> |amount|. How much do you give?",
         "Kamu punya <sprite index=1> |amount|. Berapa yang kamu beri?"},
        {"guild_donatesuccessnotification", "Thank you! Your donation is in the guild's treasury.",
         "Terima kasih! Donasimu sudah masuk kas serikat."},
        {"guild_donatetimer", "You can donate in |day|d |hour|h |minute|m.",
         "Kamu bisa berdonasi dalam |day| hari |hour| jam |minute| mnt."},
        {"guild_donatetitle", "For the treasury", "Untuk kas serikat"},
        {"guild_donthavechangelicense", "You don't have any |CONS103_01|.", "Kamu tidak punya |CONS103_01|."},
        {"guild_edit", "Edit", "Ubah"},
        {"guild_exp", "EXP", "EXP"},
        {"guild_filter_highestrank", "Highest rank", "Peringkat tertinggi"},
        {"guild_filter_lowestrank", "Lowest rank", "Peringkat terendah"},
        {"guild_hoursago", "|hour|h ago", "|hour| jam lalu"},
        {"guild_infotier",
         "Your matches bring the guild ORI. The more you bring and the longer you stay, the higher your tier.\n"
         "|Rookie|: 3000 ORI, 30 days\n"
         "|Elite|: 6000 ORI, 60 days\n|Veteran|: 12000 ORI, 120 days",
         "Pertandinganmu memberi serikat ORI. Makin banyak yang kamu bawa dan makin lama kamu bergabung, makin "
         "tinggi tingkatmu.\n"
         "|Pemula|: 3000 ORI, 30 hari\n|Elit|: 6000 ORI, 60 hari\n|Veteran|: 12000 ORI, 120 hari"},
        {"guild_infotiertitle", "Member tiers", "Tingkat anggota"},
        {"guild_invite", "Invite", "Undang"},
        {"guild_kick", "Remove |PlayerName| from the guild?", "Keluarkan |PlayerName| dari serikat?"},
        {"guild_kickmessage", "|PlayerName| is no longer in the guild.", "|PlayerName| sudah tidak ada di serikat."},
        {"guild_logother", "Something has changed in the guild.", "Ada yang berubah di serikat."},
        {"guild_membersince", "Member since ", "Anggota sejak "},
        {"guild_minutesago", "|minute|m ago", "|minute| menit lalu"},
        {"guild_momentago", "Just now", "Baru saja"},
        {"guild_morethanonemonth", "Over a month ago", "Lebih dari sebulan lalu"},
        {"guild_morethanoneyear", "Over a year ago", "Lebih dari setahun lalu"},
        {"guild_news", "News", "Kabar"},
        {"guild_noapplicant", "Nobody is asking to join right now.", "Belum ada yang ingin bergabung."},
        {"guild_nopendingrequest", "No invitations are waiting for an answer.",
         "Tidak ada undangan yang menunggu jawaban."},
        {"guild_noplayer", "No player found. Try another name.", "Pemain tidak ditemukan. Coba nama lain."},
        {"guild_lastcheckin", "Check-in: {0}", "Absen: {0}"},
        {"guild_notcheckinyet", "No check-in yet", "Belum pernah absen"},
        {"guild_playerinput", "Name of a player", "Nama pemain"},
        {"guild_positionmessage", "|PlayerName| has a new role: |Position|.",
         "|PlayerName| punya peran baru: |Position|."},
        {"guild_profile", "Profile", "Profil"},
        {"guild_quit", "Do you want to leave your guild?", "Kamu mau keluar dari serikatmu?"},
        {"guild_quittitle", "Leave the guild", "Keluar dari serikat"},
        {"guild_quitwarning", "What you have donated stays in its treasury.", "Donasimu tetap di kas serikat."},
        {"guild_remove", "Remove", "Keluarkan"},
        {"guild_rules", "Rules", "Aturan"},
        {"guild_save", "Save", "Simpan"},
        {"guild_setrole", "Change role", "Ubah peran"},
        {"guild_settingquota", "Changes left: |quota| (resets in |day|d |hour|h |minute|m)",
         "Sisa perubahan: |quota| (diperbarui dalam |day| hari |hour| jam |minute| mnt)"},
        {"guild_successaccept", "|PlayerName| is now in your guild. Say hello!",
         "|PlayerName| kini anggota serikatmu. Ayo sapa!"},
        {"guild_successdecline", "You declined |PlayerName|'s request.", "Kamu menolak lamaran |PlayerName|."},
        {"guild_successinvite", "You have invited |PlayerName|.", "Kamu sudah mengundang |PlayerName|."},
        {"guild_taballplayer", "Players", "Pemain"},
        {"guild_tabapplicant", "Requests", "Lamaran"},
        {"guild_tabmanage", "Recruit", "Rekrut"},
        {"guild_tabmember", "Members", "Anggota"},
        {"guild_tabpending", "Invited", "Diundang"},
        {"guild_tabsetting", "Settings", "Pengaturan"},
        {"guild_tabshop", "Shop", "Toko"},
        {"guild_tierelite", "Elite", "Elit"},
        {"guild_tiermember", "No tier yet", "Belum ada tingkat"},
        {"guild_tierrookie", "Rookie", "Pemula"},
        {"guild_tierveteran", "Veteran", "Veteran"},
        {"guild_treasury", "Treasury", "Kas"},
        {"guild_vice", "Vice leader", "Wakil ketua"},
        {"guild_viceleader", "Vice leader", "Wakil ketua"},
        // These windows stand above the guild, whose title stays.
        {"header_changeguilddescription", "Guild", "Serikat"},
        {"header_changeguildemblem", "Guild", "Serikat"},
        {"header_changeguildname", "Guild", "Serikat"},
        {"header_infotier", "Guild", "Serikat"},
        {"guild_winrate", "Win rate: ", "Rasio menang: "},
        {"guild_withdraw", "Withdraw", "Tarik"},
    });

    // Pairs of English and Indonesian, whose place gives the number: joining is 1, leaving 2, a
    // new rank 3 and a gift to the treasury 4. Add new sentences at the end, since one put in
    // between would give the later numbers another meaning. The names in braces, {user_id} and
    // {after_rank}, must be the same in both languages.
    constexpr const char* Log[][2] = {
        {"{user_id} has joined.", "{user_id} bergabung."},
        {"{user_id} has left.", "{user_id} keluar."},
        {"{user_id} is now {after_rank} here.", "{user_id} kini {after_rank} di sini."},
        {"{user_id} gave to the treasury.", "{user_id} mengisi kas serikat."},
    };
    // Starts at 0 because it is raised before each use, which makes the first key GLOG001.
    int number = 0;
    // Each row is an array of two, so the binding takes it apart by position: the first string is
    // the English one, and a swapped row would compile without a word.
    for (const auto& [english, indonesian] : Log) {
        // Only the key goes through fmt::format. The sentences are passed beside it as they are,
        // so their braces reach the pack untouched; inside the format string, {user_id} would be
        // taken for an argument. The number is padded to three digits, so 4 becomes GLOG004.
        out.AddTexts("guildlogcontent", fmt::format("GLOG{:03}", ++number), {{"Content", english, indonesian}});
    }
}
CONTENT(PackGuildHallWords);

}  // namespace
}  // namespace Content
