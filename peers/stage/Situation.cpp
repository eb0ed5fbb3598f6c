#include "peers/stage/Situation.h"

#include "client/device/ShareSocialMedia.h"
#include "client/session/Cell.h"
#include "content/Emblem.h"
#include "engine/core/App.h"
#include "engine/device/ScriptedDevice.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"

namespace Peers {

namespace {

/// How long the client may go by what it knew before, in seconds: its answer holds for two, and it asks every second.
constexpr double UntilKnown = 3.5;

/// From the home screen. He may have been led back into his lobby since he went there.
std::function<void()> LeaveIn(Stage& stage) {
    return [&stage] {
        stage.Clear();
        stage.Tap("leaveButton");
    };
}

/// The player and two friends, who may look for a match.
Situation GatherParty(Stage& stage, int mode) {
    auto& party = stage.backEnd.Know<Party>();
    party.Create(mode, People::MyId);
    party.Gather(2);
    stage.Run(UntilKnown);
    return {.data = {0, party.id}, .moment = 2, .end = LeaveIn(stage)};
}

Situation GatherForClassic(Stage& stage) { return GatherParty(stage, 1); }
Situation GatherForRanked(Stage& stage) { return GatherParty(stage, 2); }

Situation FindMatch(Stage& stage) {
    const Situation situation = GatherParty(stage, 1);
    auto& party = stage.backEnd.Know<Party>();
    const double usual = std::exchange(party.timeToFind, 0);
    party.Queue();
    party.Continue();
    party.timeToFind = usual;
    return {.moment = 4, .end = [&party, &stage, leave = situation.end] {
                party.state = Party::State::InParty;
                stage.Run(UntilKnown);
                leave();
            }};
}

Situation OpenRoom(Stage& stage) {
    auto& rooms = stage.backEnd.Know<Rooms>();
    Room& room = rooms.Open({.name = "Teman-teman", .master = People::MyId});
    Rooms::Sit(room, People::MyId);
    const auto people = stage.backEnd.Know<People>().PickStrangers(4, 7);
    for (std::size_t i = 0; i < people.size(); ++i) Rooms::Sit(room, people[i]->id, 1 + int(i) / 2);
    Rooms::Sit(room, 0, 2, true);
    stage.Run(UntilKnown);
    return {.moment = 2, .end = LeaveIn(stage)};
}

/// For screens of players who are in no guild.
Situation LeaveGuild(Stage& stage) {
    auto& hall = stage.backEnd.Know<GuildHall>();
    const auto before = hall.guilds;
    hall.Leave(People::MyId);
    Client::SessionData::CellBase::ForgetAll();
    return {.end = [&hall, before] {
        hall.guilds = before;
        Client::SessionData::CellBase::ForgetAll();
    }};
}

Situation TakeCamera(Stage&) {
    auto phone = std::make_shared<Engine::ScriptedDevice>();
    phone->cameraList = {{"back", false}};
    phone->seen =
        std::make_shared<const Engine::Picture>(Content::DrawEmblem({"gift", {.9f, .5f, .2f}, Content::Plate::Box}));
    return {.end = [phone] {}};
}

Situation TakeScreenshot(Stage& stage) {
    stage.Open("battlehistory");
    Engine::App::Current().Await(Client::ShareSocialMedia::TakeScreenshot(Client::ScreenshotState::BattleResult));
    stage.Clear();
    return {};
}

/// For celebrations, which take their time.
Situation Wait(Stage&) { return {.moment = 3}; }
/// For screens that are soon over.
Situation Hurry(Stage&) { return {.moment = 0.3}; }

constexpr std::pair<const char*, Situation (*)(Stage&)> Situations[] = {
    {"achievementclaim", Wait},
    {"boxanimation", Hurry},
    {"confirmmatch", FindMatch},
    {"guild/create", LeaveGuild},
    {"guild/invitation", LeaveGuild},
    {"guild/search", LeaveGuild},
    {"lobbyclassic", GatherForClassic},
    {"lobbyranked", GatherForRanked},
    {"mvp", Wait},
    {"room", OpenRoom},
    {"scanqr", TakeCamera},
    {"sharebattleresult", TakeScreenshot},
};

}  // namespace

Situation BringAbout(const std::string& route, Stage& stage) {
    for (const auto& [screen, bringAbout] : Situations) {
        if (route == screen) return bringAbout(stage);
    }
    return {};
}

}  // namespace Peers
