// Takes a picture of every registered menu, page and popup, with a back end behind it, and logs what would look wrong
// to a player. A screen that needs data has an example (`FOUNDATION_EXAMPLE`) or a `Situation`.
#include "app/pictures/Gallery.h"

#include <set>

#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/render/Sample.h"
#include "foundation/MenuManager.h"
#include "foundation/ScreenRegistry.h"
#include "peers/stage/LookCheck.h"
#include "peers/stage/Stage.h"

using namespace Engine;

namespace {

/// What looks wrong while this screen is open.
std::vector<std::string> FindFaults(const Foundation::ScreenEntry& screen) {
    // The part before the first slash: "generalshop/gacha" gives "generalshop", and a path without
    // a slash stays whole.
    const auto menuOf = [](const std::string& path) { return path.substr(0, path.find('/')); };
    std::vector<std::string> faults;
    const bool isPopup = screen.kind == Foundation::ScreenKind::Popup;
    const std::string path = Foundation::MenuManager::GetCurrentPath();
    // With a popup open the current path is expected to be empty. A page only has to be in the
    // right menu, since a menu may lead on to another of its pages.
    if (isPopup ? !path.empty() : menuOf(path) != menuOf(screen.route)) {
        faults.push_back(path.empty() ? "it has closed itself" : path + " is open in its place");
    }
    // A popup counts itself, so one is allowed for it and none for a page.
    if (Foundation::MenuManager::GetPopupCount() > (isPopup ? 1 : 0)) {
        faults.push_back("something lies over it: " + Peers::Player::GetTexts().back());
    }
    if (Peers::Stage::IsLoading()) faults.emplace_back("it goes on loading");
    // If the menu has led on to another registered page, the content is looked for there and not
    // under the route that was asked for.
    const bool hasLedOn = !isPopup && Foundation::ScreenRegistry::Find(path);
    if (!Peers::HasContent(hasLedOn ? path : screen.route)) faults.emplace_back("there is nothing on it");
    std::ranges::move(Peers::FindLookFaults(), std::back_inserter(faults));
    if (Client::LocalizedData::GetLanguage() == Client::LanguageId::Indonesia) {
        // A copy, so that adding the example's texts leaves the back end's own set alone. Both
        // kinds may be in English; what is still found after that should have been translated.
        auto others = Peers::Stage::Get().backEnd.answered;
        const Foundation::ScreenData example = Foundation::ScreenRegistry::ExampleOf(*screen.type);
        for (int i = 0; i < example.Count(); ++i) others.insert(example.GetOr<std::string>(i, ""));
        const auto english = Peers::FindEnglishTexts(others);
        if (!english.empty()) faults.push_back(fmt::format("it says in English {}", fmt::join(english, ", ")));
    }
    return faults;
}

}  // namespace

// Visits each screen once and gathers faults from three sources: what `FindFaults` sees, what is
// logged meanwhile, and exceptions on opening or leaving. One broken screen therefore doesn't end
// the round.
void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens) {
    App::Current().SetFrameLength(0.05);  // there are many
    Peers::Stage& stage = Peers::Stage::GetAfterAYear();
    std::set<std::string> told;  // faults around the menus are reported only once
    for (const Foundation::ScreenEntry& screen : screens) {
        std::vector<std::string> faults;
        {
            // Turns messages above `Info` into faults while it exists. The block around it must
            // end before the faults are logged, or those warnings would be added to the list that
            // is just being read.
            const Log::Sink log([&faults](Log::Level level, std::string_view text) {
                if (level != Log::Level::Info) faults.emplace_back(text);
            });
            const auto attempt = [&faults](const char* failure, auto act) {
                try {
                    act();
                } catch (const std::exception& error) {
                    faults.push_back(std::string(failure) + error.what());
                }
            };
            attempt("it can't be opened: ", [&] {
                stage.Visit(screen.route);
                std::ranges::move(FindFaults(screen), std::back_inserter(faults));
                std::string name = screen.route;
                std::ranges::replace(name, '/', ' ');
                stage.TakePicture("gallery, " + name);
            });
            // An attempt of its own, so that the screen is cleared away even when opening it has
            // failed, and the next one starts without it.
            attempt("it can't be left: ", [&] { stage.Clear(); });
        }
        for (const std::string& fault : faults) {
            // `insert` reports whether the text is new, so a fault that shows on many screens is
            // logged only for the first of them.
            if (told.insert(fault).second) Log::Warning("{}: {}", screen.route, fault);
        }
    }
}

// Here `VisitIn` leads the visit under the given weather and calls `look` for the picture. What it
// returns is logged as shown too early; an exception is logged as well, and the stage cleared for
// the next screen.
void ShowScreens(const std::vector<Foundation::ScreenEntry>& screens, const Peers::Weather& weather) {
    App::Current().SetFrameLength(0.05);
    Peers::Stage& stage = Peers::Stage::GetAfterAYear();
    for (const Foundation::ScreenEntry& screen : screens) {
        std::string name = screen.route;
        std::ranges::replace(name, '/', ' ');
        const auto look = [&] { stage.TakePicture(fmt::format("{}, {}", weather.name, name)); };
        try {
            for (const std::string& untrue : Peers::VisitIn(weather, screen.route, stage, look)) {
                Log::Warning("{}: too early, {}", screen.route, untrue);
            }
        } catch (const std::exception& error) {
            Log::Exception(error);
            stage.Clear();
        }
    }
}

namespace {

/// A quarter of all screens: the four parts run side by side.
void ShowPart(std::size_t part) {
    constexpr std::size_t Parts = 4;
    const auto all = Foundation::ScreenRegistry::All();
    std::vector<Foundation::ScreenEntry> screens;
    // Takes every fourth screen: part 1 gets 1, 5, 9 and so on. The four parts together cover each
    // screen once, provided `All` lists them in the same order for each part.
    for (std::size_t i = part; i < all.size(); i += Parts) screens.push_back(all[i]);
    ShowScreens(screens);
}

/// The same in Indonesian. Only names, news and texts of examples may be in English.
void ShowIndonesian(std::size_t part) {
    // The data is cleared first, because clearing it afterwards would also drop the language that
    // is set here.
    Client::PersistentLocalData::ClearData();
    Client::PersistentLocalData::SetLanguage(static_cast<int>(Client::LanguageId::Indonesia));
    ShowPart(part);
}

// Each picture is registered as a function without arguments, so every part needs its own. Their
// number has to match `Parts`, here and for the gallery below.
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
