// The players' rooms: their words, the room itself, and the things in it.
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words of the players' rooms, an emblem for each thing in a room, and the picture of
// the room itself. The words go out as one list; the pictures are made when PackRoomPictures runs,
// the emblems from a table and the room pixel by pixel. All of these pictures go into one bundle,
// where their names must differ.
void PackRoomWords(Packer& out) {
    out.AddWords({
        {"header_bookshelf", "Bookshelf", "Rak buku"},
        {"header_bulletinboard", "Bulletin board", "Papan pesan"},
        {"header_figurine", "Figurine", "Patung kecil"},
        {"header_giftbox", "Gift box", "Kotak hadiah"},
        {"header_inputbulletinmessage", "Message", "Pesan"},
        {"header_lift", "Lift", "Lift"},
        {"header_myroom", "Room", "Kamar"},
        {"header_partytable", "Party table", "Meja pesta"},
        {"header_poster", "Poster", "Poster"},
        {"header_profileachievement", "Achievements", "Pencapaian"},
        {"header_receptionroom", "Reception room", "Ruang tamu"},
        {"header_television", "Television", "Televisi"},
        {"header_trophy", "Trophy", "Piala"},
        {"header_wardrobe", "Wardrobe", "Lemari"},
        {"room_delete", "Delete", "Hapus"},
        {"room_empty", "There is nothing to see here yet.", "Belum ada apa-apa di sini."},
        {"room_post", "Leave a message", "Tinggalkan pesan"},
        {"room_reception", "Reception room", "Ruang tamu"},
        {"room_send", "Send", "Kirim"},
        {"room_write", "What do you want to say?", "Apa yang mau kamu katakan?"},
    });
}
CONTENT(PackRoomWords);

void PackRoomPictures(Packer& out) {
    // Each route here also has a word under header_ in the list above, so a new thing needs a row
    // in both places.
    constexpr struct {
        const char *route, *sign;
    } Things[] = {{"bulletinboard", "feather"},
                  {"giftbox", "gift"},
                  {"television", "eye"},
                  {"poster", "sun"},
                  {"partytable", "goblet"},
                  {"bookshelf", "book"},
                  {"profileachievement", "star"},
                  {"trophy", "crown"},
                  {"figurine", "horse"},
                  {"wardrobe", "cloak"},
                  {"lift", "gate"}};
    const std::string bundle = "asset/ui/room";
    for (int number = 1; const auto& [route, sign] : Things) {
        // The colour follows from the place in the table, counted from 1, so a row put in the
        // middle recolours all those after it.
        out.AddPicture(bundle, route, DrawEmblem({sign, ColorOf(number++), Plate::Box, Edge::Gold}));
    }

    // A wall with a window in it, and the floor.
    constexpr int Width = 928, Height = 340, Floor = 250;
    Engine::Picture room{"room", Width, Height, {}};
    for (int y = 0; y < Height; ++y) {
        for (int x = 0; x < Width; ++x) {
            const bool isFloor = y >= Floor;
            // The boards widen towards the player.
            const int board = 2000 + (x - Width / 2) * 100 / (100 + std::max(y - Floor, 0));
            // Every other board is lighter. A board is 40 pixels wide at the wall and about 75 at
            // the lower edge, where the divisor has grown from 100 to 189. The 2000 keeps the
            // value positive, as division rounding towards zero would make a double board in the
            // middle.
            const bool isBoard = isFloor && board / 40 % 2 == 0;
            const bool isWindow = std::abs(x - Width / 2) < 150 && y > 30 && y < 190;
            // True within 5 pixels of the middle, which gives the bar between the panes, and from
            // 145 to 149 pixels away, which gives the sides.
            const bool isFrame = isWindow && (std::abs(std::abs(x - Width / 2) - 75) > 69 || y < 37 || y > 183);
            const int light = isWindow ? 30 + y / 3 : 0;
            // The order counts: a frame is also window, and a board is also floor, so the narrower
            // case is asked first.
            const std::array<int, 3> color = isFrame    ? std::array{176, 128, 72}
                                             : isWindow ? std::array{40 + light, 60 + light, 130 + light}
                                             : isBoard  ? std::array{104, 70, 52}
                                             : isFloor  ? std::array{92, 61, 46}
                                                        : std::array{66 + y / 8, 58 + y / 10, 112 + y / 8};
            for (const int part : color) room.pixels.push_back(static_cast<std::uint8_t>(part));
            room.pixels.push_back(255);
        }
    }
    out.AddPicture(bundle, "room", room);
}
CONTENT(PackRoomPictures);

}  // namespace
}  // namespace Content
