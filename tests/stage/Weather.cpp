/*
 * Shows a route in bad conditions and then in good ones, and reports what the first screen claimed
 * that the second doesn't confirm. Both screens are reduced to a map from places to the texts and
 * pictures seen there. The first visit runs with a failure set in the back end and the error
 * handler hidden; afterwards the back end recovers and the stage is cleared, so that the second
 * visit can serve as the truth.
 */
#include "tests/stage/Weather.h"

#include <map>
#include <regex>
#include <set>

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "tests/stage/Stage.h"

namespace Peers {

using namespace Engine;

// Looks at 1.5, while the answers take 5, so the screen is seen still waiting for them.
const Weather Weather::Late{"late", {.delay = 5}, 1.5};
const Weather Weather::Failed{"failed", {.status = 500, .times = 1, .isForEach = true}, 8};

// Gives null for an unknown name. The result points to a static object, so nobody has to free it.
const Weather* Weather::Find(const std::string& name) {
    for (const Weather* weather : {&Late, &Failed}) {
        if (weather->name == name) return weather;
    }
    return nullptr;
}

namespace {

// The default comparison is what lets std::set order these. Pictures compare by address, so two
// are the same if they share one sprite.
struct Seen {
    std::string words;
    const void* picture = nullptr;
    auto operator<=>(const Seen&) const = default;
};
/// All that is seen at each place. Things of a list share their places.
using Sight = std::map<std::string, std::set<Seen>>;

// Empty words mean that there is nothing to see: an empty text, an image without sprite or with a
// fill of 0, or another kind of graphic. A bar filled by half reads "shows 50 % of a picture", so
// a different fill counts as a different sight.
Seen Describe(const Graphic& graphic) {
    if (const auto* text = As<const Text>(&graphic)) return {text->GetText().empty() ? "" : "says " + text->GetText()};
    const auto* image = As<const Image>(&graphic);
    if (!image || !image->GetSprite() || image->GetFillAmount() == 0) return {};
    return {fmt::format("shows {:.0f} % of a picture", 100 * image->GetFillAmount()), image->GetSprite().get()};
}

Sight Look() {
    // The first pattern cuts everything up to the last ": ", the second removes digits at the end
    // of each part of the path: "list/item12/icon3" becomes "list/item/icon". Entries of a list
    // thus match whatever their number.
    static const std::regex Bundle("^.*: "), Number("[0-9]+(?=/|$)");
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    Sight sight;
    for (const SeenWidget& widget : widgets) {
        if (!widget.graphic || widget.appearance.alpha <= 0 || widget.object->GetName() == "loadingIcon") continue;
        const Seen seen = Describe(*widget.graphic);
        if (seen.words.empty()) continue;
        const std::string place = std::regex_replace(widget.object->GetPath(), Bundle, "");
        sight[std::regex_replace(place, Number, "")].insert(seen);
    }
    return sight;
}

}  // namespace

std::vector<std::string> VisitIn(const Weather& weather, const std::string& route, Stage& stage,
                                 const std::function<void()>& look) {
    Sight early;
    {
        // Errors would cover what there is to see.
        auto* errors = Scenes::FindFirst<Client::ErrorHandler>();
        // Switches the handler on again even if a visit throws. The Ref is checked first, as the
        // handler may be missing or gone by then.
        const ScopeGuard restore([handler = Ref<Client::ErrorHandler>(errors)] {
            if (handler) handler->GetObject().SetActive(true);
        });
        if (errors) errors->GetObject().SetActive(false);
        const Log::Capture log;
        // Forgets what earlier visits have stored, which could otherwise fill the screen in place
        // of the late or failed answers.
        const auto begin = [&] {
            Client::SessionData::CellBase::ForgetAll();
            stage.backEnd.Fail("", weather.failure);
        };
        stage.Visit(route, begin, weather.looks);
        // Taken before the callback, which might change the screen.
        early = Look();
        look();
        stage.backEnd.Recover();
        // Longer than the delay of 5, so late answers arrive before the stage is cleared and don't
        // reach the second visit.
        stage.Run(6);
        stage.Clear();
    }
    stage.Visit(route);
    stage.Run(1);
    const Sight whole = Look();
    stage.Clear();

    std::vector<std::string> untrue;
    // The comparison goes one way: things missing early are fine, but an early "says 0" where the
    // whole screen says 250 is reported.
    for (const auto& [place, seen] : early) {
        const auto known = whole.find(place);
        for (const Seen& each : seen) {
            if (known == whole.end() || !known->second.contains(each)) untrue.push_back(place + " " + each.words);
        }
    }
    return untrue;
}

}  // namespace Peers
