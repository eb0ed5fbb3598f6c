// The words for the times at which players and guilds play.
#include "content/Packer.h"

namespace Content {

namespace {

void PackPlayingTimeWords(Packer& out) {
    out.AddWords({
        {"playingtime_allday", "Every day", "Setiap hari"},
        {"playingtime_alltime", "Any time", "Kapan saja"},
        {"playingtime_evening", "Evening", "Malam"},
        {"playingtime_morning", "Morning", "Pagi"},
        {"playingtime_noon", "Afternoon", "Siang"},
        {"playingtime_weekday", "Weekdays", "Hari kerja"},
        {"playingtime_weekend", "Weekends", "Akhir pekan"},
    });
}
CONTENT(PackPlayingTimeWords);

}  // namespace
}  // namespace Content
