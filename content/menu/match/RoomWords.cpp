// What players read in custom rooms.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words of custom rooms: making one, finding and entering one, taking a seat, and what
// keeps a match from starting.
void PackRoomWords(Packer& out) {
    // Rules are written into these texts as plain numbers: 3 to 30 characters for a name, 3 to 50
    // for a password, and 10 places for a draft with bans. Nothing here takes them from the code
    // that checks them, so a new limit must be written into both languages. The Indonesian text
    // spells the 10 as Kesepuluh, so a search for the digits misses it. header_createroom and
    // header_joinroom read the same, while room_createtitle and room_jointitle tell a new room
    // from a locked one.
    out.AddWords({
        {"common_createroomerrorlength", "The room's name needs 3 to 30 characters.",
         "Nama ruangan harus 3 sampai 30 karakter."},
        {"common_createroomerrorpassword", "The password needs 3 to 50 characters.",
         "Kata sandi harus 3 sampai 50 karakter."},
        {"common_roomid", "Room ID", "ID ruangan"},
        {"common_roomname", "Room name", "Nama ruangan"},
        {"header_createroom", "Rooms", "Ruangan"},
        {"header_joinroom", "Rooms", "Ruangan"},
        {"room_addbot", "Add bot", "Tambah bot"},
        {"room_banpick", "Draft with bans", "Draft dengan larangan"},
        {"room_create", "Create a room", "Buat ruangan"},
        {"room_createtitle", "New room", "Ruangan baru"},
        {"room_custombanpicked_emptyslot", "All 10 places must be taken. Invite players or add bots, then start.",
         "Kesepuluh tempat harus terisi. Undang pemain atau tambah bot, lalu mulai."},
        {"room_custombanpicked_invalidslot", "A bot can't take a team's last place. Invite a player instead.",
         "Bot tidak bisa mengisi tempat terakhir tim. Undang pemain saja."},
        {"room_join", "Join", "Masuk"},
        {"room_jointitle", "Locked room", "Ruangan terkunci"},
        {"room_leftteam", "Left team", "Tim kiri"},
        {"room_nameinput", "Name of the room", "Nama ruangan"},
        {"room_none", "No room is open. Create one!", "Belum ada ruangan. Buat satu!"},
        {"room_passwordinput", "Password", "Kata sandi"},
        {"room_rightteam", "Right team", "Tim kanan"},
        {"room_sithere", "Sit here", "Duduk di sini"},
        {"room_start", "Start the match", "Mulai pertandingan"},
        {"room_testserver", "Test server", "Server uji"},
        {"room_wrongpassword", "Wrong password", "Kata sandi salah"},
    });
}
CONTENT(PackRoomWords);

}  // namespace

}  // namespace Content
