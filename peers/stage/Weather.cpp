/*
 * Finds out whether a screen says anything untrue while its data is late or has failed to come.
 * VisitIn opens a route under the given failure and records words, pictures and text positions,
 * then opens it twice more after recovery and compares. Places are reduced to kinds without
 * numbers, so a list is judged as a whole and not line by line. What differs between the two later
 * visits counts as changing and is left out of the verdict.
 */
#include "peers/stage/Weather.h"

#include <array>
#include <map>
#include <regex>
#include <set>

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "peers/stage/Shown.h"
#include "peers/stage/Stage.h"

namespace Peers {

using namespace Engine;

const Weather Weather::Late{"late", {.delay = 5}, 1.5};
const Weather Weather::Failed{"failed", {.status = 500, .times = 1, .isForEach = true}, 12};

const Weather* Weather::Find(const std::string& name) {
    for (const Weather* weather : {&Late, &Failed}) {
        if (weather->name == name) return weather;
    }
    return nullptr;
}

namespace {

/// The words and pictures of each kind of place. Things of a list share theirs.
using Kinds = std::map<std::string, std::set<std::string>>;

// Takes only places whose names begin with picture or text, and drops pictures that are NoPicture.
// Equal words in several lines of a list become one entry of the set.
Kinds SortByKind(const Shown& shown) {
    Kinds kinds;
    for (const auto& [place, seen] : shown) {
        const bool isPicture = place.starts_with("picture") && seen != NoPicture;
        if (isPicture || place.starts_with("text")) kinds[WithoutNumbers(place)].insert(seen);
    }
    return kinds;
}

/// Sentences that are true as long as something couldn't be read.
bool TellsOfFailure(const std::string& text) {
    // These are keys; the comparison is with their localized values, since that is what a screen
    // shows.
    constexpr const char* Words[] = {"list_failed", "battlehistory_failed", "yantra_unknownrunes"};
    return std::ranges::any_of(
        Words, [&](const char* word) { return Client::LocalizedData::GetLocalizedValue(word) == text; });
}

std::string PathOf(const SceneObject& object) {
    // The match is greedy, so everything up to the last colon with a space goes: "a: b: c" becomes
    // "c".
    static const std::regex Bundle("^.*: ");
    return std::regex_replace(object.GetPath(), Bundle, "");
}

/// By what a text belongs to and what it says: its lower left corner, its middle and its upper right corner.
using Places = std::map<std::pair<std::string, std::string>, std::array<Vec2, 3>>;

Places FindPlaces() {
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    Places places;
    for (const SeenWidget& widget : widgets) {
        const auto* text = As<const Text>(widget.graphic);
        if (!text || text->GetText().empty() || widget.appearance.alpha <= 0) continue;
        const RectTransform& rect = *widget.object->GetRect();
        const Rect area = rect.GetRect();
        const std::array corners{RectToScreen(rect, area.Min()), RectToScreen(rect, area.Center()),
                                 RectToScreen(rect, area.Max())};
        // Of two texts with the same path and the same words, emplace keeps the first. The key
        // begins with "text " because VisitIn passes it on to IsChanging and Describe as a place.
        places.emplace(std::pair("text " + PathOf(*widget.object), text->GetText()), corners);
    }
    return places;
}

/// A text may get more room on one side or on both: its words stay then.
bool HasMoved(const std::array<Vec2, 3>& before, const std::array<Vec2, 3>& now) {
    // Takes the smallest shift of the three points on each axis. A text that grows by 100 to the
    // right shifts by 0, 50 and 100, so x ends at 0 and it hasn't moved. One that shifts by 30 as
    // a whole leaves x at the cap of 20, and has.
    constexpr float Noticed = 20;
    float x = Noticed, y = Noticed;
    for (std::size_t i = 0; i < now.size(); ++i) {
        x = std::min(x, std::abs(now[i].x - before[i].x));
        y = std::min(y, std::abs(now[i].y - before[i].y));
    }
    return x >= Noticed || y >= Noticed;
}

}  // namespace

std::vector<std::string> VisitIn(const Weather& weather, const std::string& route, Stage& stage,
                                 const std::function<void()>& look) {
    Kinds early;
    Places before;
    {
        // Errors would cover what there is to see.
        auto* errors = Scenes::FindFirst<Client::ErrorHandler>();
        // The handler has to be back before the later visits, however this block is left. The test
        // inside covers a scene that has none.
        const ScopeGuard restore([handler = Ref<Client::ErrorHandler>(errors)] {
            if (handler) handler->GetObject().SetActive(true);
        });
        if (errors) errors->GetObject().SetActive(false);
        const Log::Capture log;
        const auto begin = [&] {
            Client::SessionData::CellBase::ForgetAll();
            stage.backEnd.Fail("", weather.failure);
        };
        stage.Visit(route, begin, weather.looks);
        // Both records are made before look runs, so nothing the caller does to the screen can get
        // into them.
        early = SortByKind(Look());
        before = FindPlaces();
        look();
        stage.backEnd.Recover();
        // Six is more than the delay of 5 in Late, which gives answers still under way time to
        // arrive before the stage is cleared.
        stage.Run(6);
        stage.Clear();
    }
    const auto lookAgain = [&] {
        stage.Visit(route);
        stage.Run(1);
        const Shown shown = LookForLong();
        const Places places = FindPlaces();
        stage.Clear();
        return std::pair(shown, places);
    };
    const Shown first = lookAgain().first;
    const auto [second, now] = lookAgain();
    const Shown whole = LetChange(first, second);  // some things move by themselves, or are drawn by lot each time
    const Kinds known = SortByKind(whole);

    std::vector<std::string> untrue;
    for (const auto& [place, seen] : early) {
        if (IsChanging(whole, place)) continue;
        // Looks up the kind, not the single place: words seen early in one line of a list are true
        // if any line shows them later. If the kind is gone altogether, each of its words counts
        // as unknown.
        const auto later = known.find(place);
        for (const std::string& each : seen) {
            const bool isKnown = later != known.end() && later->second.contains(each);
            if (!isKnown && !TellsOfFailure(each)) untrue.push_back(Describe(place, each));
        }
    }
    for (const auto& [text, corners] : before) {
        const auto later = now.find(text);
        // Words that are gone later are the business of the loop above; here the same words at the
        // same path are compared by position.
        if (later == now.end() || IsChanging(whole, text.first) || !HasMoved(corners, later->second)) continue;
        untrue.push_back(Describe(text.first, text.second) + ", and moves");
    }
    return untrue;
}

}  // namespace Peers
