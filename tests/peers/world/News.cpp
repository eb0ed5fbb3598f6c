// The news: a few of each type, with their texts on the content server.
#include "content/Drawing.h"
#include "engine/core/Clock.h"
#include "engine/render/PictureFile.h"
#include "services/clients/ids/NewsType.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "tests/peers/world/Answers.h"
#include "tests/peers/world/Files.h"

namespace Peers {

namespace Model = trivanta::services::event::model;
using Request = BackEnd::Request;

namespace {

constexpr struct {
    const char *title, *text;
} Stories[] = {
    {"The anniversary has begun", "For two weeks every match brings tokens. Trade them in the anniversary shop."},
    {"A new hero enters the forest", "Quiet feet, a long spear. Try the hero for free until Sunday."},
    {"Maintenance on Tuesday", "The servers rest from 03:00 to 04:00. Matches that have begun are played to the end."},
    {"Weekend cup: sign up now", "Five players, one evening, one cup. Your guild's master can sign your team up."},
    {"Balance notes", "Tanks hold a little less, marksmen reach a little less far. Mages are happy as they are."},
    {"How to lose well", "A good word after a match costs nothing. Likes now count for the season's reward."},
    {"Night Market opens", "Follow the lanterns. Each chapter has four stories, and each story a reward."},
    {"Thank you for a million matches", "You have played more than we can count. Here is to the next million."}};

void ServeNews(BackEnd& backEnd) {
    auto& files = backEnd.Know<Files>();
    std::vector<Model::NewsHeader> all;
    constexpr std::int64_t OneDay = 86400 * Engine::Clock::TicksPerSecond;
    const auto& types = Engine::ValuesOf<Services::NewsType>();
    for (const auto& [title, text] : Stories) {
        const int id = int(all.size()) + 1;
        const File& file = files.Put(fmt::format("NewsInfo/{}.txt", id), text);
        Model::NewsHeader& news = all.emplace_back();
        news.set_news_id(id);
        news.set_news_title(title);
        news.set_news_type(int(types.at(std::size_t(id) % types.size())));
        news.set_release_date(Engine::Clock::UtcTicks() - id * 3 * OneDay);
        news.set_content_url(file.name);
        news.set_content_checksum(file.digest);
    }
    backEnd.Answer("GET api/news/v2", [all](const Request& request) {
        std::vector<Model::NewsHeader> chosen = all;
        const int type = Number(request, "type");
        if (type != 0) std::erase_if(chosen, [=](const auto& each) { return each.news_type() != type; });
        Model::NewsResult2 result;
        for (const auto& news : PageOf(chosen, request)) *result.add_news() = news;
        return result;
    });
    backEnd.Answer("GET api/news", [all](const Request& request) {
        Model::NewsResult result;
        for (const Model::NewsHeader& header : PageOf(all, request)) {
            Model::NewsDetail& news = *result.add_news();
            news.set_news_id(header.news_id());
            news.set_news_name(header.news_title());
            news.set_release_date(header.release_date());
        }
        return result;
    });
    backEnd.Answer("GET api/news/Featured", [all](const Request&) {
        Model::NewsResult2 result;
        for (const auto& news : PageOf(all, 1, 3)) *result.add_news() = news;
        return result;
    });
}
PEERS_SERVE(ServeNews);

/// Their banners lie on the content server, too.
void ServeTournaments(BackEnd& backEnd) {
    constexpr const char* Names[] = {"Weekend Cup", "Guild League", "Night of Ones", "Open Finals", "Rookie Cup"};
    Model::TournamentResult all;
    for (int id = 1; const char* name : Names) {
        Model::TournamentInfo& tournament = *all.add_tournaments();
        const std::string file = fmt::format("{}.png", id);
        const auto banner = Content::Draw({{Content::Shape::Box, Content::ColorOf(id), name}}, 480, 270);
        backEnd.Know<Files>().Put("TournamentNews/" + file, Engine::EncodePng(banner));
        tournament.set_tournament_id(id);
        tournament.set_image_name(file);
        tournament.set_url(fmt::format("https://example.com/cup/{}", id++));
    }
    backEnd.Answer("GET api/tournament", all);
}
PEERS_SERVE(ServeTournaments);

}  // namespace
}  // namespace Peers
