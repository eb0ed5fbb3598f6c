#include "peers/stage/Weather.h"

#include <array>
#include <map>
#include <regex>
#include <set>

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "peers/stage/Stage.h"

namespace Peers {

using namespace Engine;

const Weather Weather::Late{"late", {.delay = 5}, 1.5};
const Weather Weather::Failed{"failed", {.status = 500, .times = 1, .isForEach = true}, 8};

const Weather* Weather::Find(const std::string& name) {
    for (const Weather* weather : {&Late, &Failed}) {
        if (weather->name == name) return weather;
    }
    return nullptr;
}

namespace {

struct Seen {
    std::string words;
    const void* picture = nullptr;
    auto operator<=>(const Seen&) const = default;
};
/// All that is seen at each place. Things of a list share their places.
using Sight = std::map<std::string, std::set<Seen>>;

Seen Describe(const Graphic& graphic) {
    if (const auto* text = As<const Text>(&graphic)) return {text->GetText().empty() ? "" : "says " + text->GetText()};
    const auto* image = As<const Image>(&graphic);
    if (!image || !image->GetSprite() || image->GetFillAmount() == 0) return {};
    return {fmt::format("shows {:.0f} % of a picture", 100 * image->GetFillAmount()), image->GetSprite().get()};
}

std::string PathOf(const SceneObject& object) {
    static const std::regex Bundle("^.*: ");
    return std::regex_replace(object.GetPath(), Bundle, "");
}

Sight Look() {
    static const std::regex Number("[0-9]+(?=/|$)");
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    Sight sight;
    for (const SeenWidget& widget : widgets) {
        if (!widget.graphic || widget.appearance.alpha <= 0 || widget.object->GetName() == "loadingIcon") continue;
        const Seen seen = Describe(*widget.graphic);
        if (seen.words.empty()) continue;
        sight[std::regex_replace(PathOf(*widget.object), Number, "")].insert(seen);
    }
    return sight;
}

/// The lower left corner, the middle and the upper right corner of each text.
using Places = std::map<std::string, std::array<Vec2, 3>>;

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
        places.emplace(PathOf(*widget.object) + " says " + text->GetText(), corners);
    }
    return places;
}

/// A text may get more room on one side or on both: its words stay then.
bool HasMoved(const std::array<Vec2, 3>& before, const std::array<Vec2, 3>& now) {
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
    Sight early;
    Places before;
    {
        // Errors would cover what there is to see.
        auto* errors = Scenes::FindFirst<Client::ErrorHandler>();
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
        early = Look();
        before = FindPlaces();
        look();
        stage.backEnd.Recover();
        stage.Run(6);
        stage.Clear();
    }
    stage.Visit(route);
    stage.Run(1);
    const Sight whole = Look();
    const Places now = FindPlaces();
    stage.Clear();

    std::vector<std::string> untrue;
    for (const auto& [place, seen] : early) {
        const auto known = whole.find(place);
        for (const Seen& each : seen) {
            if (known == whole.end() || !known->second.contains(each)) untrue.push_back(place + " " + each.words);
        }
    }
    for (const auto& [text, place] : before) {
        const auto later = now.find(text);
        if (later != now.end() && HasMoved(place, later->second)) untrue.push_back(text + ", and moves");
    }
    return untrue;
}

}  // namespace Peers
