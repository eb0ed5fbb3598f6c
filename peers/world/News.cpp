// The news: a few of each type, with their texts on the content server.
#include <map>

#include "client/ids/LanguageId.h"
#include "content/Drawing.h"
#include "content/client/Portrait.h"
#include "engine/core/Clock.h"
#include "engine/render/PictureFile.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Events.h"
#include "peers/world/Files.h"
#include "services/clients/ids/NewsType.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Peers {

namespace EventModel = trivanta::services::event::model;
using Request = BackEnd::Request;

namespace {

using Services::NewsType;

// One language's wording of a story; the title is also drawn onto the banner.
struct Story {
    const char *title, *text;
};
// The place in this table becomes the news id, counted from 1, and the id goes into file names,
// banner colors and the weekly turns. A story put in the middle therefore renumbers those after
// it. At least one story must not be about events, as ServeNews divides by the number of such
// stories.
constexpr struct {
    NewsType type;
    Story english, indonesian;
} Stories[] = {
    {NewsType::Events,
     {"Our birthday has begun", "Its missions bring tokens for two weeks. Trade them in the birthday shop."},
     {"Ulang tahun dimulai", "Selama dua minggu misinya memberi token. Tukarkan di toko ulang tahun."}},
    {NewsType::Events,
     {"The night road opens", "Follow the lanterns. Each chapter has four stories, and each story a reward."},
     {"Jalan malam dibuka", "Ikuti lentera. Setiap bab punya empat kisah, dan setiap kisah ada hadiahnya."}},
    {NewsType::Whatsnew,
     {"Eight heroes to try", "Each Monday others are free for everybody, until the week is over."},
     {"Delapan pahlawan untuk dicoba", "Setiap Senin ada yang lain, gratis untuk semua sampai minggu berakhir."}},
    {NewsType::Update,
     {"New prices on Mondays", "Other heroes and items are cheaper then, and the Lotus shop has everything again."},
     {"Harga baru setiap Senin", "Pahlawan dan barang lain jadi lebih murah, dan toko Lotus lengkap lagi."}},
    {NewsType::Esport,
     {"Five players, one evening, one cup", "All tournaments stand under Activities, Esports."},
     {"Lima pemain, satu malam, satu piala", "Semua turnamen ada di Aktivitas, Esport."}},
    {NewsType::Update,
     {"How a star is saved", "After three victories in ranked matches the next defeat takes no star."},
     {"Cara menyelamatkan bintang",
      "Setelah tiga kemenangan peringkat, kekalahan berikutnya tidak mengambil bintang."}},
    {NewsType::Whatsnew,
     {"How to lose well",
      "A good word after a match costs nothing. Likes that you give and get count in your achievements."},
     {"Cara kalah dengan baik",
      "Kata yang baik setelah pertandingan tidak memakan biaya. Suka yang kamu beri dan dapat dihitung dalam "
      "pencapaianmu."}},
    {NewsType::Whatsnew,
     {"Thank you for a million matches", "You have played more than we can count. Here is to the next million."},
     {"Terima kasih untuk sejuta pertandingan",
      "Kalian bermain lebih banyak daripada yang bisa kami hitung. Sampai jumpa di sejuta berikutnya."}}};

// Compared with the request's "lang"; a language other than this one gets the English texts.
const std::string Indonesian(DescriptionOf(Client::LanguageId::Indonesia));

/// Draws a hero before a dark sky, with the title beside it.
Engine::Picture DrawBanner(int number, const char* title) {
    // The title takes the columns 60 to 840 and the hero, a square as high as the banner, 912 to
    // 1140, so they don't overlap.
    constexpr int Width = 1200, Height = 228, Margin = 60, TitleWidth = 780, TitleHeight = 110;
    const Engine::Color color = Content::ColorOf(number);
    Engine::Picture banner{title, Width, Height, {}};
    banner.pixels.reserve(std::size_t(Width) * Height * 4);
    for (int i = 0; i < Width * Height; ++i) {
        // The column alone decides the light, which grows from 0.18 at the left edge to just under
        // 0.8 at the right. In column 600 it is 0.49, so a color part of 0.5 becomes 62 of 255.
        const float light = 0.18f + 0.62f * float(i % Width) / Width;
        for (const float part : {color.r, color.g, color.b}) {
            // A part above 1 could push the product past 1, and a number over 255 doesn't fit into
            // the byte.
            banner.pixels.push_back(std::uint8_t(255 * std::min(1.0f, part * light)));
        }
        banner.pixels.push_back(255);
    }
    // Steps of three give each story another hero: 4 for the first, 7 for the second, 25 for the
    // eighth.
    const auto hero = Content::DrawHero(number * 3 + 1, Height, Height);
    Content::Place(banner, hero, Width - Height - Margin, 0);
    const auto words = Content::Draw({{Content::Shape::None, {}, title, {}}}, TitleWidth, TitleHeight);
    Content::Place(banner, words, Margin, (Height - TitleHeight) / 2);
    return banner;
}

// Puts a text and a banner for each story onto the content server and returns headers that point
// to them. Release dates are left out here, because they change with the week and ServeNews sets
// them at each reading.
std::vector<EventModel::NewsHeader> WriteNews(Files& files, const std::string& language) {
    std::vector<EventModel::NewsHeader> all;
    for (const auto& [type, english, indonesian] : Stories) {
        // Taken before the header is added below, so the first story gets 1.
        const int id = int(all.size()) + 1;
        const auto& [title, text] = language == Indonesian ? indonesian : english;
        // The language is part of the name, so the same story in two languages makes separate
        // files.
        const std::string name = fmt::format("NewsInfo/{}{}", id, language);
        // This reference is still read after the banner has been put, so Put must leave earlier
        // files where they are.
        const File& file = files.Put(name + ".txt", text);
        const File& banner = files.Put(name + ".png", Engine::EncodePng(DrawBanner(id, title)));
        EventModel::NewsHeader& news = all.emplace_back();
        news.set_news_id(id);
        news.set_news_title(title);
        news.set_news_type(int(type));
        news.set_content_url(file.name);
        news.set_content_checksum(file.digest);
        news.set_banner_url(banner.name);
        news.set_banner_checksum(banner.digest);
    }
    return all;
}

void ServeNews(BackEnd& backEnd) {
    // Written when somebody reads them: banners take a while.
    const auto written = std::make_shared<std::map<std::string, std::vector<EventModel::NewsHeader>>>();
    // The three answers below hold copies of this lambda, but the shared pointer gives them one
    // store, so each language is drawn once.
    const auto read = [&files = backEnd.Know<Files>(), &events = backEnd.Know<Events>(),
                       written](const Request& request) {
        // A language asked for the first time gets an empty list here, and empty means that
        // nothing is written yet.
        std::vector<EventModel::NewsHeader>& all = (*written)[request["lang"]];
        if (all.empty()) all = WriteNews(files, request["lang"]);
        // Those about events come with them; of the others one comes each Monday, in turns.
        const auto isOfEvent = [](const EventModel::NewsHeader& news) {
            return news.news_type() == int(NewsType::Events);
        };
        const Period week = Period::Now(7);
        const std::int64_t others = std::int64_t(all.size()) - std::ranges::count_if(all, isOfEvent);
        // Dates are set anew at each reading, since the stored headers outlive the week in which
        // they were written.
        for (EventModel::NewsHeader& news : all) {
            // The six other stories have the ids 3 to 8, and six ids in a row leave six different
            // remainders. If the week's number divides by 6, story 6 has age 0 and is this week's,
            // story 7 came a week ago and story 5 five weeks ago. When the number grows by one,
            // story 5 is the new one.
            const std::int64_t age = (week.number + news.news_id()) % others;
            news.set_release_date(isOfEvent(news) ? events.GetTime().begin : week.begin - age * 7 * OneDay);
        }
        // Newest first. This reorders the stored list itself, which does no harm to the turns
        // because they go by id and not by place.
        std::ranges::stable_sort(all, std::ranges::greater(), &EventModel::NewsHeader::release_date);
        return all;
    };
    backEnd.Answer("GET api/news/v2", [read](const Request& request) {
        // A copy of the stored list, so the filter below takes nothing away from later requests.
        std::vector<EventModel::NewsHeader> chosen = read(request);
        const int type = Number(request, "type");
        // Type 0 keeps all of them. Filtering comes before paging, so that a page isn't thinned
        // out afterwards.
        if (type != 0) std::erase_if(chosen, [=](const auto& each) { return each.news_type() != type; });
        EventModel::NewsResult2 result;
        for (const auto& news : PageOf(chosen, request)) *result.add_news() = news;
        return result;
    });
    backEnd.Answer("GET api/news", [read](const Request& request) {
        EventModel::NewsResult result;
        for (const EventModel::NewsHeader& header : PageOf(read(request), request)) {
            EventModel::NewsDetail& news = *result.add_news();
            news.set_news_id(header.news_id());
            news.set_news_name(header.news_title());
            news.set_release_date(header.release_date());
        }
        return result;
    });
    backEnd.Answer("GET api/news/Featured", [read](const Request& request) {
        EventModel::NewsResult2 result;
        // The page is fixed here instead of read from the request, and the order from above puts
        // the newest in front.
        for (const auto& news : PageOf(read(request), 1, 3)) *result.add_news() = news;
        return result;
    });
}
PEERS_SERVE(ServeNews);

/// Lists tournaments, and puts their banners onto the content server.
EventModel::TournamentResult WriteTournaments(Files& files) {
    constexpr const char* Names[] = {"Weekend Cup", "Guild League", "Night of Ones", "Open Finals", "Rookie Cup"};
    EventModel::TournamentResult all;
    // The id grows in the last statement of the loop, so whatever uses it must stand above that
    // one.
    for (int id = 1; const char* name : Names) {
        EventModel::TournamentInfo& tournament = *all.add_tournaments();
        const std::string file = fmt::format("{}.png", id);
        // Its corners aren't round: the client keeps it as JPEG, where see-through is black.
        constexpr int Width = 660, Height = 255, Round = 40;
        Engine::Picture banner = Content::Draw({}, Width, Height);
        // The box is 40 larger on each side, 740 by 335, and starts at -40, so its round corners
        // fall outside the picture.
        Content::Place(
            banner, Content::Draw({{Content::Shape::Box, Content::ColorOf(id)}}, Width + 2 * Round, Height + 2 * Round),
            -Round, -Round);
        Content::Place(banner, Content::Draw({{Content::Shape::None, {}, name}}, Width, Height), 0, 0);
        files.Put("TournamentNews/" + file, Engine::EncodePng(banner));
        tournament.set_tournament_id(id);
        // The bare name, such as "1.png", without the folder under which the file was put.
        tournament.set_image_name(file);
        tournament.set_url(fmt::format("https://example.com/cup/{}", id++));
    }
    return all;
}

void ServeTournaments(BackEnd& backEnd) {
    // Written when somebody reads them, as news are.
    const auto written = std::make_shared<EventModel::TournamentResult>();
    backEnd.Answer("GET api/tournament", [&files = backEnd.Know<Files>(), written](const Request&) {
        // An empty list means not yet written. Nothing in it depends on the date, so it stays as
        // it is afterwards.
        if (written->tournaments().empty()) *written = WriteTournaments(files);
        return *written;
    });
}
PEERS_SERVE(ServeTournaments);

}  // namespace
}  // namespace Peers
