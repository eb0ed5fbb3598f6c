// The news: a few of each type, with their texts on the content server.
#include "content/Drawing.h"
#include "content/Portrait.h"
#include "engine/core/Clock.h"
#include "engine/render/PictureFile.h"
#include "services/clients/ids/NewsType.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "tests/peers/world/Answers.h"
#include "tests/peers/world/Calendar.h"
#include "tests/peers/world/Files.h"

namespace Peers {

namespace Model = trivanta::services::event::model;
using Request = BackEnd::Request;

namespace {

using enum Services::NewsType;

// Holds the stories and turns them, when the news is first read, into files and headers that the
// back end serves. WriteNews puts each story's text and drawn banner among the Files and keeps
// their names and digests in a header, so a client learns from the header what to fetch. ServeNews
// answers three requests from one shared list of these headers, whose ids follow the order of the
// table. ServeTournaments draws its banners at once, while it sets up its fixed answer.
constexpr struct {
    Services::NewsType type;
    const char *title, *text;
} Stories[] = {
    {Events, "The anniversary has begun",
     "For two weeks every match brings tokens. Trade them in the anniversary shop."},
    {Whatsnew, "A new hero enters the forest", "Quiet feet, a long spear. Try the hero for free until Sunday."},
    {Update, "Maintenance on Tuesday",
     "The servers rest from 03:00 to 04:00. Matches that have begun are played to the end."},
    {Esport, "Weekend cup: sign up now",
     "Five players, one evening, one cup. Your guild's master can sign your team up."},
    {Update, "Balance notes",
     "Tanks hold a little less, marksmen reach a little less far. Mages are happy as they are."},
    {Whatsnew, "How to lose well", "A good word after a match costs nothing. Likes now count for the season's reward."},
    {Events, "Night Market opens", "Follow the lanterns. Each chapter has four stories, and each story a reward."},
    {Whatsnew, "Thank you for a million matches",
     "You have played more than we can count. Here is to the next million."}};

/// A hero before a dark sky, and what it is about.
Engine::Picture DrawBanner(int number, const char* title) {
    // The title fills columns 60 to 840 and the hero 912 to 1140, so they don't overlap; a wider
    // title or margin eats into the 72 columns between them.
    constexpr int Width = 1200, Height = 228, Margin = 60, TitleWidth = 780, TitleHeight = 110;
    const Engine::Color color = Content::ColorOf(number);
    Engine::Picture banner{title, Width, Height, {}};
    banner.pixels.reserve(std::size_t(Width) * Height * 4);
    for (int i = 0; i < Width * Height; ++i) {
        // The remainder is the column, so each row has the same gradient: 0.18 at the left edge,
        // 0.49 at column 600 and just under 0.8 at the right.
        const float light = 0.18f + 0.62f * float(i % Width) / Width;
        for (const float part : {color.r, color.g, color.b}) {
            // The limit keeps the product within a byte even for a colour part well above 1.
            banner.pixels.push_back(std::uint8_t(255 * std::min(1.0f, part * light)));
        }
        banner.pixels.push_back(255);
    }
    const auto hero = Content::DrawHero(number * 3 + 1, Height, Height);
    Content::Place(banner, hero, Width - Height - Margin, 0);
    const auto words = Content::Draw({{Content::Shape::None, {}, title, {}}}, TitleWidth, TitleHeight);
    Content::Place(banner, words, Margin, (Height - TitleHeight) / 2);
    return banner;
}

std::vector<Model::NewsHeader> WriteNews(Files& files) {
    std::vector<Model::NewsHeader> all;
    for (const auto& [type, title, text] : Stories) {
        // Counted before the header is added, so ids start at 1.
        const int id = int(all.size()) + 1;
        const File& file = files.Put(fmt::format("NewsInfo/{}.txt", id), text);
        const File& banner = files.Put(fmt::format("NewsInfo/{}.png", id), Engine::EncodePng(DrawBanner(id, title)));
        Model::NewsHeader& news = all.emplace_back();
        news.set_news_id(id);
        news.set_news_title(title);
        news.set_news_type(int(type));
        // Story 1 is three days old and story 8 is 24, counted from the first read, so the list
        // runs from newest to oldest.
        news.set_release_date(Engine::Clock::UtcTicks() - id * 3 * OneDay);
        news.set_content_url(file.name);
        news.set_content_checksum(file.digest);
        news.set_banner_url(banner.name);
        news.set_banner_checksum(banner.digest);
    }
    return all;
}

void ServeNews(BackEnd& backEnd) {
    // Written when somebody reads them: banners take a while.
    const auto get = [&files = backEnd.Know<Files>(), all = std::vector<Model::NewsHeader>()]() mutable {
        // An empty list means that nothing has been written yet. The copy returned lets a caller
        // drop stories without touching the kept list.
        if (all.empty()) all = WriteNews(files);
        return all;
    };
    // Copying the function itself would give each handler its own list and write the files again.
    // The shared pointer lets the three use one.
    const auto read = std::make_shared<std::function<std::vector<Model::NewsHeader>()>>(get);
    backEnd.Answer("GET api/news/v2", [read](const Request& request) {
        std::vector<Model::NewsHeader> chosen = (*read)();
        const int type = Number(request, "type");
        // Type 0 keeps all stories. Others are dropped before paging, so that a page is filled
        // with matching ones.
        if (type != 0) std::erase_if(chosen, [=](const auto& each) { return each.news_type() != type; });
        Model::NewsResult2 result;
        for (const auto& news : PageOf(chosen, request)) *result.add_news() = news;
        return result;
    });
    backEnd.Answer("GET api/news", [read](const Request& request) {
        Model::NewsResult result;
        for (const Model::NewsHeader& header : PageOf((*read)(), request)) {
            Model::NewsDetail& news = *result.add_news();
            news.set_news_id(header.news_id());
            news.set_news_name(header.news_title());
            news.set_release_date(header.release_date());
        }
        return result;
    });
    backEnd.Answer("GET api/news/Featured", [read](const Request&) {
        Model::NewsResult2 result;
        for (const auto& news : PageOf((*read)(), 1, 3)) *result.add_news() = news;
        return result;
    });
}
PEERS_SERVE(ServeNews);

/// Serves tournaments, whose banners lie on the content server, too.
void ServeTournaments(BackEnd& backEnd) {
    constexpr const char* Names[] = {"Weekend Cup", "Guild League", "Night of Ones", "Open Finals", "Rookie Cup"};
    Model::TournamentResult all;
    for (int id = 1; const char* name : Names) {
        Model::TournamentInfo& tournament = *all.add_tournaments();
        const std::string file = fmt::format("{}.png", id);
        // Its corners aren't round: the client keeps it as JPEG, where see-through is black.
        constexpr int Width = 480, Height = 270, Round = 40;
        Engine::Picture banner = Content::Draw({}, Width, Height);
        // The box is 560 by 350 and starts 40 outside the picture on each side, so its round
        // corners fall beyond the edge.
        Content::Place(
            banner, Content::Draw({{Content::Shape::Box, Content::ColorOf(id)}}, Width + 2 * Round, Height + 2 * Round),
            -Round, -Round);
        Content::Place(banner, Content::Draw({{Content::Shape::None, {}, name}}, Width, Height), 0, 0);
        backEnd.Know<Files>().Put("TournamentNews/" + file, Engine::EncodePng(banner));
        tournament.set_tournament_id(id);
        // The bare name, such as 1.png, without the folder under which the file was put.
        tournament.set_image_name(file);
        // The id moves on here, so whatever needs this tournament's id has to come before.
        tournament.set_url(fmt::format("https://example.com/cup/{}", id++));
    }
    backEnd.Answer("GET api/tournament", all);
}
PEERS_SERVE(ServeTournaments);

}  // namespace
}  // namespace Peers
