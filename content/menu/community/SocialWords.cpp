// What players read about their friends and other players.
#include "content/Packer.h"

namespace Content {

namespace {

// Supplies the texts about friends, guild members, followers and blocked players, in English and
// Indonesian, as one list of keyed rows. Many of them are not whole sentences but pieces, meant to
// stand around a name or a number. The function only passes the list on; joining the pieces is
// left to whoever reads them. The rows don't depend on each other's order, but pieces that belong
// to one sentence have to be reworded together.
void PackSocialWords(Packer& out) {
    // The pieces carry no spaces at their ends, so whoever joins them must add these.
    // friendlist_invite and friendlist_inviteSuccess leave room for a name: "Your invitation to",
    // the name, "is on its way." Keys ending in _one hold the singular: "You have", 1 and
    // social_friend_one make "You have 1 friend", while 3 needs social_friend. Indonesian has the
    // same noun for both, yet both rows must be filled. The five states, from lobby to searching
    // for a match, stand under friendlist_ and again under social_ with equal texts, so change
    // them in pairs.
    out.AddWords({
        {"friendlist_donthaveguild", "You aren't in a guild yet.", "Kamu belum punya serikat."},
        {"friendlist_invite", "Your invitation to", "Undanganmu untuk"},
        {"friendlist_inviteSuccess", "is on its way.", "sudah dikirim."},
        {"friendlist_invitebutton", "Invite", "Undang"},
        {"friendlist_nofriend", "There is nobody here yet.", "Belum ada siapa pun di sini."},
        {"friendlist_noguildmember", "There are no guild members here yet.", "Belum ada anggota serikat di sini."},
        {"friendlist_spectatebutton", "Watch", "Tonton"},
        {"friendlist_statusinlobby", "In the lobby", "Di lobi"},
        {"friendlist_statusoffline", "Offline", "Tidak aktif"},
        {"friendlist_statusonline", "Online", "Aktif"},
        {"friendlist_statusplaying", "In a match", "Bertanding"},
        {"friendlist_statussearchingmatch", "Finding a match", "Mencari pertandingan"},
        {"friendlist_tabfriend", "Friends", "Teman"},
        {"friendlist_tabguild", "Guild", "Serikat"},
        {"friendlist_tabnearby", "Nearby", "Sekitar"},
        {"player_filter_highestwinrate", "Highest win rate", "Rasio menang tertinggi"},
        {"player_filter_lowestwinrate", "Lowest win rate", "Rasio menang terendah"},
        {"player_filter_nameaz", "Name A to Z", "Nama A - Z"},
        {"player_filter_nameza", "Name Z to A", "Nama Z - A"},
        {"social_areyousureyouwantto", "Are you sure you want to", "Kamu yakin mau"},
        {"social_blacklist", "Blocked players", "Daftar blokir"},
        {"social_blacklisted", "You blocked", "Kamu memblokir"},
        {"social_blacklistedplayers", "blocked players", "pemain di daftar blokir"},
        {"social_blacklistedplayers_one", "blocked player", "pemain di daftar blokir"},
        {"social_block", "Block", "Blokir"},
        {"social_coinsto", "ORI to", "ORI kepada"},
        {"social_delete", "unfollow", "berhenti mengikuti"},
        {"social_doyouwantto", "Do you want to", "Kamu mau"},
        {"social_filter_newest", "Newest", "Terbaru"},
        {"social_filter_oldest", "Oldest", "Terlama"},
        {"social_followbutton", "Follow", "Ikuti"},
        {"social_followers", "followers", "pengikut"},
        {"social_followers_one", "follower", "pengikut"},
        {"social_friend", "friends", "teman"},
        {"social_friend_one", "friend", "teman"},
        {"social_from", "from your", "dari"},
        {"social_gift", "Send ORI", "Kirim ORI"},
        {"social_giftsent", "Sent today", "Terkirim"},
        {"social_noblacklist", "You haven't blocked anybody.", "Kamu belum memblokir siapa pun."},
        {"social_nobodyfound", "Nobody has a name like that.", "Tidak ada pemain dengan nama itu."},
        {"social_nofollowers", "Nobody follows you yet.", "Belum ada yang mengikutimu."},
        {"social_nofollowing", "You don't follow anybody yet.", "Kamu belum mengikuti siapa pun."},
        {"social_nofriend", "You have no friends yet. Follow players who follow you!",
         "Kamu belum punya teman. Ikuti pemain yang mengikutimu!"},
        {"social_players", "players", "pemain"},
        {"social_players_one", "player", "pemain"},
        {"social_remove", "remove", "menghapus"},
        {"social_send", "You sent", "Kamu mengirim"},
        {"social_statusinlobby", "In the lobby", "Di lobi"},
        {"social_statusoffline", "Offline", "Tidak aktif"},
        {"social_statusonline", "Online", "Aktif"},
        {"social_statusplaying", "In a match", "Bertanding"},
        {"social_statussearchingmatch", "Finding a match", "Mencari pertandingan"},
        {"social_tabblacklist", "Blocked", "Diblokir"},
        {"social_tabfindfriend", "Find", "Cari"},
        {"social_tabfollower", "Followers", "Pengikut"},
        {"social_tabfollowing", "Following", "Mengikuti"},
        {"social_tabfriendlist", "Friends", "Teman"},
        {"social_unblacklist", "You unblocked", "Kamu membuka blokir"},
        {"social_unblock", "Unblock", "Buka blokir"},
        {"social_unfollow", "Unfollow", "Berhenti ikuti"},
        {"social_winratio", "Win rate", "Rasio menang"},
        {"social_youarefollowing", "You follow", "Kamu mengikuti"},
        {"social_youhave", "You have", "Kamu punya"},
    });
}
// Nothing else in the file refers to the function, and being in an unnamed namespace it can't be
// named from outside. Dropping this line would drop the friends' and followers' texts together.
CONTENT(PackSocialWords);

}  // namespace
}  // namespace Content
