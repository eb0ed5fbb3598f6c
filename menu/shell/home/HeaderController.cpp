/*
 * Fits the header to the open menu. OnMenuChanged turns the path into a preset, Apply shows and
 * places the strips for it and starts or stops the readings of player and balances, and ShowTitle
 * fills in the title, which may need answers from the session. Menus can change while such an
 * answer is on its way, so BlockInput and ShowTitle each take a number and act after waiting only
 * if it is still the latest.
 */
#include "menu/shell/home/HeaderController.h"

#include <algorithm>

#include "client/session/OtherProfiles.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Wait.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "foundation/MenuManager.h"
#include "foundation/RetryPause.h"
#include "menu/shell/home/Fit.h"
#include "menu/shell/home/HomeBadges.h"
#include "menu/shell/home/MenuEntry.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Ref;
using Engine::Vec2;
using LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(PhoneStatusSubHeader);
ENGINE_SHEET(PhoneStatusSubHeader, "signal:40 battery:40");
ENGINE_COMPONENT(MenuRow);
ENGINE_SHEET(MenuRow, "inboxButton'' settingsButton");
ENGINE_COMPONENT(TitleSubHeader);
ENGINE_SHEET(TitleSubHeader, "backButton subMenuTitle:1");
ENGINE_COMPONENT(HeaderStrips);
ENGINE_SHEET(HeaderStrips, "background:88");
ENGINE_COMPONENT(HeaderController);
ENGINE_SHEET(HeaderController, "@header strips:88");

// ---- Presets ----

namespace {

// Ties a kind of menu path to a preset. The order matters where paths begin alike:
// "ksatriyadetail" has to stand above "ksatriya", or the detail page would get B instead of F.
struct PresetRow {
    Fit fit;
    std::string_view path;
    HeaderPreset preset;
};

using enum HeaderPreset;

/// The first row that fits a menu's path counts.
constexpr PresetRow Presets[] = {
    {Fit::Exact, "", A},
    {Fit::Exact, "happyhourguide", A},
    {Fit::Prefix, "ksatriyadetail", F},
    {Fit::Prefix, "vahanadetail", F},
    {Fit::Prefix, "mapdetail", F},
    {Fit::Prefix, "citrineshop", B},
    {Fit::Prefix, "inbox", B},
    {Fit::Prefix, "generalshop", B},
    {Fit::Prefix, "ksatriya", B},
    {Fit::Prefix, "dailymission", B},
    {Fit::Prefix, "inventory", B},
    {Fit::Exact, "achievement", B},
    {Fit::Exact, "yantra/forge", B},
    {Fit::Exact, "yantra/merge", B},
    {Fit::Prefix, "lobbyclassic", C},
    {Fit::Prefix, "lobbyranked", C},
    {Fit::Prefix, "room", C},
    {Fit::Prefix, "event", E},
    {Fit::Exact, "scanqr", E},
    {Fit::Prefix, "dailylogin", E},
    {Fit::Exact, "achievementclaim", E},
    {Fit::Exact, "newksatriya", E},
    {Fit::Exact, "guildblessingminigame", E},
    {Fit::Exact, "news", E},
    {Fit::Prefix, "imagecropping", E},
    {Fit::Contains, "kestprime", E},
    {Fit::Exact, "mvp", E},
    {Fit::Exact, "rankchange", E},
    {Fit::Exact, "sharebattleresult", E},
    {Fit::Prefix, "battlehistory", G},
    {Fit::Prefix, "bibliothecatocksatriyachapter", G},
    {Fit::Exact, "bibliotheca", G},
    {Fit::Prefix, "", D},
};

// Which strips a preset shows. B and F have the same values here, and so do D and G; Apply and
// ShowTitle tell them apart by place, background and title.
struct Shown {
    bool home, resources, phoneStatus, menus, misc;
};
// Apply uses the preset's number as the index, so the rows must keep the order of HeaderPreset,
// and a new preset needs a row here.
constexpr Shown ShownIn[] = {
    {true, true, true, true, false},      // A
    {false, true, false, false, true},    // B
    {false, false, true, false, true},    // C
    {false, false, false, false, true},   // D
    {false, false, false, false, false},  // E
    {false, true, false, false, true},    // F
    {false, false, false, false, true},   // G
};

// One table serves to list the buttons as fields and to give them their routes, so the two can't
// drift apart.
constexpr MenuEntryRow HeaderEntries[] = {{"inboxButton", "inbox", &Engine::GetClass<InboxNotification>},
                                          {"settingsButton", "settings"}};

void SetSeen(Engine::Component& strip, bool seen) {
    strip.GetObject().SetActive(seen);
    // Not every strip has to have a canvas of its own; where there is one, it is switched along
    // with the object.
    if (auto* canvas = strip.Get<Engine::Canvas>()) canvas->SetEnabled(seen);
}

/// Ties a strip to a corner or the middle of the header's upper edge.
void Place(Engine::Component& strip, const Vec2& corner, float x) {
    Engine::RectTransform& rect = *strip.GetObject().GetRect();
    // Anchors and pivot are the same point, so x is the distance from that corner: with {1, 1} and
    // -30 the strip's right edge ends 30 short of the header's.
    rect.SetAnchors(corner, corner);
    rect.SetPivot(corner);
    rect.SetAnchoredPosition({x, 0});
}

}  // namespace

HeaderPreset FindHeaderPreset(std::string_view path) {
    // Used without a check for the end of the table, so its last row must fit every path.
    return std::ranges::find_if(Presets, [path](const PresetRow& row) { return Fits(row.fit, row.path, path); })
        ->preset;
}

// ---- Strips ----

void PhoneStatusSubHeader::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("battery", battery)("signal", signal);
}

void MenuRow::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>();
    ListMenuEntries(f, HeaderEntries);
}
void MenuRow::CompletePlainly() { GiveRoutes(GetObject(), HeaderEntries); }

void TitleSubHeader::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("backButton", backButton)("subMenuTitle", subMenuTitle);
}

void HeaderStrips::Fields(Engine::FieldList& f) {
    f("background", background)("homeSubHeader", homeSubHeader)("resourceSubHeader", resourceSubHeader);
    f("phoneStatus", phoneStatus)("menus", menus)("misc", misc);
}

void HeaderStrips::CompletePlainly() {
    constexpr float Height = 88;
    // Gives a strip its width and the common height, ties it to its corner and then arranges its
    // children. Phone status and menus get the same corner here; Apply moves the phone status
    // aside when both are shown.
    const auto place = [](Engine::Component& strip, const Vec2& corner, float width) {
        strip.GetObject().GetRect()->SetSizeDelta({width, Height});
        Place(strip, corner, 0);
        Engine::ArrangePlainly(strip.GetObject(), false);
    };
    homeSubHeader->CompletePlainly();  // what it places itself is no part of its sheet
    place(*homeSubHeader, {0, 1}, 626);
    place(*resourceSubHeader, {0.5f, 1}, 680);
    place(*phoneStatus, {1, 1}, 96);
    place(*menus, {1, 1}, 192);
    place(*misc, {0, 1}, 1000);
    background->SetColor({0, 0, 0, 0});  // menus have a background of their own
    background->SetTakesTouches(false);
}

// ---- The header ----

void HeaderController::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>()("strips", strips);
}

void HeaderController::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvas->SetSortingOrder(Foundation::CanvasOrder::Header);
    const auto open = [this](const Ref<Foundation::Button>& button, const char* route) {
        // Only the pointer is captured, so routes must outlive the button, as the literals below
        // do.
        button->ButtonUp.Add(this, [route] { OpenMenu(route); });
    };
    open(strips->homeSubHeader->playerProfileButton, "profile/overview");
    open(strips->homeSubHeader->playerRankButton, "rankprofile");
    open(strips->resourceSubHeader->addCitrineButton, "citrineshop");
    strips->resourceSubHeader->addCitrineButton->Show();
    strips->misc->backButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Back(); });
    BindMenuEntries(*this);
}

void HeaderController::OnMenuChanged(const std::string& path) {
    Forget(BlockInput());
    // Must come before ShowTitle, which reads the preset that Apply stores.
    Apply(FindHeaderPreset(path));
    Forget(ShowTitle(path));
}

Engine::Task<> HeaderController::BlockInput() {
    constexpr float Length = 0.5f;
    const auto block = blocks.Next();
    Get<Engine::CanvasGroup>()->SetBlocksTouches(false);
    co_await Engine::GameSeconds(Length);
    // With menus opened at 0 and 0.3 seconds, the first call wakes at 0.5, finds a later one and
    // does nothing; the second turns touches back on at 0.8. Without the test the first would cut
    // the second's pause short.
    if (block.IsLatest()) Get<Engine::CanvasGroup>()->SetBlocksTouches(true);
}

// Moves the header from any preset to the given one. The strips shared by several presets keep
// their last place, so each preset that shows one of them sets its place anew.
void HeaderController::Apply(HeaderPreset preset) {
    shownPreset = preset;
    const Shown& shown = ShownIn[static_cast<std::size_t>(preset)];
    SetSeen(*strips->homeSubHeader, shown.home);
    SetSeen(*strips->resourceSubHeader, shown.resources);
    SetSeen(*strips->phoneStatus, shown.phoneStatus);
    SetSeen(*strips->menus, shown.menus);
    SetSeen(*strips->misc, shown.misc);
    constexpr Vec2 Middle{0.5f, 1}, Right{1, 1};
    if (preset == A) {
        whoPlays.Begin([this] { return strips->homeSubHeader->UpdateHome(); });
        Place(*strips->resourceSubHeader, Middle, 0);
        // Keeps clear of the menus at the same corner: in the plain layout these are 192 wide, and
        // the phone status ends 285 from the edge.
        strips->phoneStatus->GetObject().GetRect()->SetAnchoredPosition({-285, 0});
    } else {
        whoPlays.Stop();
        strips->background->GetObject().SetActive(preset != F && preset != G);
    }
    if (preset == B) Place(*strips->resourceSubHeader, Right, -30);
    if (preset == C) strips->phoneStatus->GetObject().GetRect()->SetAnchoredPosition({0, 0});
    if (preset == F) Place(*strips->resourceSubHeader, Right, -750);
    // A and B start the reading of balances. F shows them too but neither starts nor stops it, so
    // a reading begun in B goes on when a detail page opens. The other presets stop it.
    if (preset == A || preset == B) {
        balances.Begin(Engine::CancelToken(), [this] { return strips->resourceSubHeader->UpdateResources(); });
    } else if (!shown.resources) {
        balances.Stop();
    }
}

// Takes the path by value, because the caller's string may be gone when the coroutine goes on
// after an await.
Engine::Task<> HeaderController::ShowTitle(std::string path) {
    // Taken before any return, so that opening a menu without a title also makes an older, still
    // waiting title give up.
    const auto request = titles.Next();
    if (shownPreset == A || shownPreset == E) co_return;
    const Ref<Engine::Text> title = strips->misc->subMenuTitle;
    // Removes the last menu's title at once; a name that is slow to come would otherwise leave it
    // standing.
    title->SetText("");
    if (shownPreset == F || shownPreset == G) co_return;
    // Only the part before the first slash counts: "generalshop/gacha" reads "header_generalshop".
    // Without a slash the whole path is used.
    std::string words = GetLocalizedValue("header_" + path.substr(0, path.find('/')));
    if (shownPreset == D && path.find("otherprofile") != path.npos) {
        // The open screen reads the same account, again and again if that fails.
        const auto ask = [] { return SessionData::GetOtherUserName(SessionData::GetViewedPlayer()); };
        std::string name = co_await ask();
        // An empty name counts as a failure and is asked for again after a pause, until it comes
        // or another menu opens.
        while (name.empty() && request.IsLatest()) {
            co_await Foundation::RetryPause(5);
            name = co_await ask();
        }
        if (!request.IsLatest()) co_return;
        words = Engine::Fill(words, {{"|username|", Engine::Text::Plain(name)}});
    }
    // In preset C the title is shown without its number first, so it doesn't have to wait for the
    // answer.
    title->SetText(words);
    if (shownPreset != C) co_return;
    const std::string id = co_await FindId(std::move(path));
    if (request.IsLatest()) title->SetText(words + id);
}

Engine::Task<std::string> HeaderController::FindId(std::string path) {
    const bool isRoom = path == "room";
    // Only these three paths in full have a number; pages below them, such as "room/" with
    // something after it, get none.
    if (!isRoom && path != "lobbyclassic" && path != "lobbyranked") co_return "";
    const auto where = co_await SessionData::Whereabouts::Ask();
    const int id = isRoom ? where.room : where.party;
    // Numbers below 1 mean there is no room or party, and nothing is added. For 37 the title gets
    // a space and, in brackets, the localized label followed directly by 37.
    co_return id < 1 ? "" : Engine::Format(" ({0}{1})", GetLocalizedValue("header_lobbyid"), id);
}

}  // namespace Menu::Shell
