// Takes a picture of every registered menu and popup, with a back end behind it, and tells what is wrong with its
// looks. Those that want data and have no example (`FOUNDATION_EXAMPLE`) can't be opened: the log names them.
#include "app/pictures/Gallery.h"

#include <set>

#include "client/device/ShareSocialMedia.h"
#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/render/Sample.h"
#include "foundation/MenuManager.h"
#include "foundation/ScreenRegistry.h"
#include "tests/peers/world/Party.h"
#include "tests/peers/world/People.h"
#include "tests/peers/world/Rooms.h"
#include "tests/stage/LookCheck.h"
#include "tests/stage/Stage.h"

using namespace Engine;

namespace {

/// What must have happened before some screens have something to show. It lasts while this lives.
class Past {
public:
    explicit Past(const std::string& route) {
        if (route.starts_with("lobby") || route == "confirmmatch") GatherParty(route == "lobbyclassic" ? 1 : 2);
        if (route == "confirmmatch") FindMatch();
        if (route == "room") GatherRoom();
        if (route == "sharebattleresult") TakeSnapshot();
    }
    ~Past() {
        party.Leave();
        rooms.Leave(Peers::Stage::UserId);
    }

private:
    /// In seconds. Then the screens of parties and rooms open by themselves.
    static constexpr double TillKnown = 4;

    std::vector<Peers::Person*> PickOthers() { return stage.backEnd.Know<Peers::People>().PickStrangers(4, 7); }
    void GatherParty(int mode) {
        party.Create(mode, Peers::Stage::UserId);
        for (const auto* person : PickOthers()) party.members.push_back(person->id);
        stage.Run(TillKnown);
    }
    void FindMatch() {
        party.timeToFind = 0;
        party.Queue();
        stage.Run(TillKnown);
    }
    void GatherRoom() {
        Peers::Room& room = rooms.Open({.name = "Teman-teman", .master = Peers::Stage::UserId});
        Peers::Rooms::Sit(room, Peers::Stage::UserId);
        for (const auto* person : PickOthers()) Peers::Rooms::Sit(room, person->id);
        stage.Run(TillKnown);
    }
    void TakeSnapshot() {
        stage.Open("battlehistory");
        App::Current().Await(Client::ShareSocialMedia::TakeScreenshot(Client::ScreenshotState::BattleResult));
        stage.Clear();
    }

    Peers::Stage& stage = Peers::Stage::Get();
    Peers::Party& party = stage.backEnd.Know<Peers::Party>();
    Peers::Rooms& rooms = stage.backEnd.Know<Peers::Rooms>();
};

}  // namespace

void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens) {
    App::Current().SetFrameLength(0.05);  // there are many
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    const bool isIndonesian = Client::PersistentLocalData::Settings().language != 0;
    std::set<std::string> told;  // what stands around all menus is wrong only once
    for (const Foundation::ScreenEntry& screen : screens) {
        const Past past(screen.route);
        std::vector<std::string> faults;
        bool isOpen = false;
        const auto hear = [&faults](Log::Level level, std::string_view text) {
            if (level != Log::Level::Info) faults.emplace_back(text);
        };
        {
            const Log::Sink log(hear);
            try {
                if (!Foundation::MenuManager::IsOpen(screen.route)) stage.Open(screen.route);
                isOpen = true;
                const int own = screen.kind == Foundation::ScreenKind::Popup ? 1 : 0;
                while (Foundation::MenuManager::GetPopupCount() > own) {  // each has its own picture
                    faults.push_back("something lies over it: " + Peers::Player::GetTexts().back());
                    Foundation::MenuManager::Pop();
                    stage.Run(0.5);
                }
                std::ranges::move(Peers::FindLookFaults(), std::back_inserter(faults));
                const auto english = isIndonesian ? Peers::FindEnglishTexts() : std::vector<std::string>();
                if (!english.empty()) faults.push_back(fmt::format("it says in English {}", fmt::join(english, ", ")));
            } catch (const std::exception& error) {
                faults.push_back(std::string("it can't be opened: ") + error.what());
            }
        }
        std::string name = screen.route;
        std::ranges::replace(name, '/', ' ');
        if (isOpen) stage.TakePicture("gallery, " + name);
        for (const std::string& fault : faults) {
            if (told.insert(fault).second) fmt::print(stderr, "{}: {}\n", screen.route, fault);
        }
        stage.Clear();
    }
}

namespace {

/// Every fourth of them: the parts are played beside each other.
void ShowPart(std::size_t part) {
    constexpr std::size_t Parts = 4;
    const auto all = Foundation::ScreenRegistry::All();
    std::vector<Foundation::ScreenEntry> screens;
    for (std::size_t i = part; i < all.size(); i += Parts) screens.push_back(all[i]);
    ShowScreens(screens);
}

/// The same for a player who reads Indonesian. The log also names what is still English: words that players and news
/// bring, and examples, may be.
void ShowIndonesian(std::size_t part) {
    Client::PersistentLocalData::ClearData();
    Client::PersistentLocalData::SetLanguage(static_cast<int>(Client::LanguageId::Indonesia));
    ShowPart(part);
}

void ShowIndonesian1() { ShowIndonesian(0); }
void ShowIndonesian2() { ShowIndonesian(1); }
void ShowIndonesian3() { ShowIndonesian(2); }
void ShowIndonesian4() { ShowIndonesian(3); }
ENGINE_PICTURES(91, ShowIndonesian1);
ENGINE_PICTURES(91, ShowIndonesian2);
ENGINE_PICTURES(91, ShowIndonesian3);
ENGINE_PICTURES(91, ShowIndonesian4);

void ShowGallery1() { ShowPart(0); }
void ShowGallery2() { ShowPart(1); }
void ShowGallery3() { ShowPart(2); }
void ShowGallery4() { ShowPart(3); }
ENGINE_PICTURES(90, ShowGallery1);
ENGINE_PICTURES(90, ShowGallery2);
ENGINE_PICTURES(90, ShowGallery3);
ENGINE_PICTURES(90, ShowGallery4);

}  // namespace
