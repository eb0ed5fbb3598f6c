/*
 * Reads the live scene into a sorted map of strings and tells how two such maps differ. Look does
 * the reading; its keys are an aspect, a space and a place. LetChange adds marks under keys
 * without row numbers, IsChanging reads them, and Compare leaves out what they cover, so a first
 * look by LookForLong keeps what moves by itself out of later comparisons. The aspects in the keys
 * must agree with the table Aspects, from which Describe takes its sentence and Compare its order.
 */
#include "peers/stage/Shown.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <regex>
#include <set>
#include <unordered_map>

#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/MenuManager.h"
#include "foundation/TabGroup.h"

namespace Peers {

using namespace Engine;

namespace {

/// Stands at a kind of place.
constexpr const char* Changing = "~";

/// What is told of an aspect, in the order in which it is told.
constexpr std::pair<std::string_view, const char*> Aspects[] = {{"screen", "{}: {}"},
                                                                {"loading", "{} is loading{}"},
                                                                {"list", "{} is scrolled to {}"},
                                                                {"tab", "{}: {} is chosen"},
                                                                {"text", "{} says \"{}\""},
                                                                {"picture", "{} shows {}"},
                                                                {"colour", "{} has the colour {}"}};

/// Names objects by their way from the screen's top. The second of two brothers with one name is "row#1".
class PlaceNames {
public:
    // Extends the parent's path and remembers the result. `place` stays valid although Of calls
    // itself and adds entries, because an unordered_map doesn't move its elements.
    const std::string& Of(const SceneObject& object) {
        std::string& place = known[&object];
        if (!place.empty()) return place;
        const std::string& name = object.GetName();
        const SceneObject* parent = object.GetParent();
        if (!parent) return place = name.substr(name.rfind(' ') + 1);  // without its bundle
        int number = 0;
        for (const SceneObject* each : parent->GetChildren()) {
            if (each == &object) break;
            // Earlier brothers count only if alive and switched on, so hidden rows don't shift the
            // numbers: after a hidden "row" and a shown one, the next is "row#1".
            number += each->IsAlive() && each->IsSelfActive() && each->GetName() == name;
        }
        return place = fmt::format("{}/{}{}", Of(*parent), name, number > 0 ? fmt::format("#{}", number) : "");
    }

private:
    // Keyed by address, so good for one look only: later, an address may belong to another object.
    std::unordered_map<const SceneObject*, std::string> known;
};

std::string Line(std::string text) {
    for (char& sign : text) {
        if (sign == '\n' || sign == '\t' || sign == '\r') sign = ' ';
    }
    return text;
}

/// Countdowns tick at any moment.
std::string WithoutCountdown(const std::string& text) {
    // The word boundary spares longer words: "30s" and "5 min" go, "30 seconds" stays.
    static const std::regex Countdown("[0-9]+ ?(s|m|min)\\b");
    return std::regex_replace(text, Countdown, "");
}

// From 61 bytes on, the first 57 and three dots are left. Only Describe cuts; Compare looks at the
// whole text, so two lines may read alike and yet differ.
std::string Cut(const std::string& text) {
    constexpr std::size_t Most = 60;
    return text.size() > Most ? text.substr(0, Most - 3) + "..." : text;
}

/// What stands around the screens and has a life of its own isn't told.
void LookAtWidgets(Shown& shown, PlaceNames& places) {
    constexpr float Faintest = 0.02f;
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    for (const SeenWidget& widget : widgets) {
        if (!widget.graphic || widget.object->GetName() == "loadingIcon") continue;
        const Color& color = widget.graphic->GetColor();
        // A widget with alpha 0.1 that appears with 0.1 has 0.01, less than Faintest, and counts
        // as unseen.
        const float alpha = color.a * widget.appearance.alpha;
        if (alpha < Faintest) continue;
        const std::string& place = places.Of(*widget.object);
        if (place.starts_with("Background/") || place.starts_with("MascotController/")) continue;
        if (const auto* text = As<const Text>(widget.graphic)) {
            if (text->GetText().empty()) continue;
            shown["text " + place] = WithoutCountdown(Line(text->GetText()));
        } else if (const auto* image = As<const Image>(widget.graphic)) {
            const auto& sprite = image->GetSprite();
            if (image->GetFillAmount() == 0) continue;
            std::string& seen = shown["picture " + place] = sprite ? Line(sprite->name) : NoPicture;
            if (sprite && (sprite->area.x != 0 || sprite->area.y != 0)) {
                seen += fmt::format(" at {:.0f}, {:.0f}", sprite->area.x, sprite->area.y);
            }
            if (image->GetFillAmount() < 1) seen += fmt::format(", {:.0f} % of it", 100 * image->GetFillAmount());
        }
        // One decimal hides slight shades: 0.36 and 0.44 both read 0.4. LookAtLists relies on this
        // entry to know what is seen.
        shown["colour " + place] = fmt::format("{:.1f} {:.1f} {:.1f} {:.1f}", color.r, color.g, color.b, alpha);
    }
}

/// In steps of twenty units from the start: a list that gets longer stays where it is.
void LookAtLists(Shown& shown, PlaceNames& places) {
    constexpr float Step = 20;
    // Keys are sorted, so lower_bound gives the first one that begins like this, if there is one.
    // LookAtWidgets must have filled the map before.
    const auto isSeen = [&shown](const std::string& place) {
        const auto first = shown.lower_bound("colour " + place);
        return first != shown.end() && first->first.starts_with("colour " + place);
    };
    for (const auto* list : Scenes::FindAll<ScrollRect>()) {
        const std::string& place = places.Of(list->GetObject());
        if (!list->GetContent() || !list->GetViewport() || !isSeen(place)) continue;
        // How far the content can move. With 400 units hidden and a vertical position of 0.75, the
        // list is at 0.25 * 400 / 20 = 5. If 800 are hidden after it has grown, the same place is
        // position 0.875, and again 5.
        const Vec2 hidden = list->GetContent()->GetSize() - list->GetViewport()->GetSize();
        const bool isWide = list->IsHorizontal() && hidden.x > Step, isHigh = list->IsVertical() && hidden.y > Step;
        const float x = isWide ? list->GetHorizontalPosition() * hidden.x / Step : 0;
        const float y = isHigh ? (1 - list->GetVerticalPosition()) * hidden.y / Step : 0;
        if (isWide || isHigh) shown["list " + place] = fmt::format("{:.0f}", x + y);
    }
}

}  // namespace

// Widgets come before lists, which are told only where a widget was seen. One PlaceNames serves
// all, so an object has the same path under each aspect.
Shown Look() {
    RectTransform::Settle();
    Shown shown;
    PlaceNames places;
    LookAtWidgets(shown, places);
    LookAtLists(shown, places);
    for (const auto* tab : Scenes::FindAll<Foundation::TabButton>()) {
        if (tab->IsSelected()) shown["tab " + places.Of(tab->GetObject())] = tab->GetPath();
    }
    for (const auto* sign : Scenes::FindAll<Foundation::Busy>()) {
        if (sign->IsBusy()) shown["loading " + places.Of(sign->GetObject())] = "";
    }
    std::vector<std::string> popups;
    for (const auto* popup : Scenes::FindAll<Foundation::IPopupController>()) popups.push_back(popup->GetPath());
    shown["screen menu"] = Foundation::MenuManager::GetCurrentPath();
    shown["screen popups"] = fmt::format("{}", fmt::join(popups, " "));
    return shown;
}

// Marks each place that is new, gone or different: a change at "text shop/row#2/price" marks "text
// shop/row/price", which stands for all rows. A mark in `before` differs from a fresh look too,
// and so counts as a change again.
Shown LetChange(const Shown& before, Shown now) {
    std::vector<std::string> changed;
    for (const auto& [place, seen] : now) {
        const auto old = before.find(place);
        if (old == before.end() || old->second != seen) changed.push_back(place);
    }
    for (const auto& [place, old] : before) {
        if (!now.contains(place)) changed.push_back(place);
    }
    // Set only after both loops, which would otherwise take new marks for something seen. A first
    // row has no number, so the mark replaces its own entry.
    for (const std::string& place : changed) now[WithoutNumbers(place)] = Changing;
    return now;
}

Shown LookForLong() {
    Shown shown = Look();
    // Four looks within 2.5 seconds. As the pauses differ, something with a steady rhythm is less
    // likely to be met in the same state each time.
    for (const double pause : {0.35, 0.8, 1.35}) {
        App::Current().Run(pause);
        shown = LetChange(shown, Look());
    }
    return shown;
}

bool IsChanging(const Shown& shown, const std::string& place) {
    const auto kind = shown.find(WithoutNumbers(place));
    return kind != shown.end() && kind->second == Changing;
}

std::string WithoutNumbers(const std::string& place) {
    // Takes digits only from the end of a name: "row#2/tab3" becomes "row/tab", while "slot2Icon"
    // stays.
    static const std::regex Number("#?[0-9]+(?=/|$)");
    return std::regex_replace(place, Number, "");
}

// Splits at the first space, so a place may itself hold spaces. The aspect must stand in Aspects,
// since the entry found is used without a check.
std::string Describe(const std::string& place, const std::string& seen) {
    const std::size_t end = place.find(' ');
    const auto aspect = std::ranges::find(Aspects, place.substr(0, end), [](const auto& each) { return each.first; });
    return fmt::format(fmt::runtime(aspect->second), place.substr(end + 1), Cut(seen));
}

std::vector<std::string> Compare(const Shown& before, const Shown& now) {
    struct Change {
        int count = 0;
        std::string lines;
    };
    std::map<std::string, Change> changes;  // by kind of place, and what has happened there
    const auto find = [](const Shown& shown, const std::string& place) {
        const auto found = shown.find(place);
        return found == shown.end() ? nullptr : &found->second;
    };
    const auto add = [&](const std::string& place, const std::string* old, const std::string* seen) {
        // The signs keep what is gone ("-"), new ("+") and different ("-+") apart. The first of a
        // kind is described, the others are counted: five rows that go from 50 to 60 give one
        // element of two lines, ending in "(5 times)".
        Change& change = changes[WithoutNumbers(place) + (old ? "-" : "") + (seen ? "+" : "")];
        if (++change.count > 1) return;
        const std::string kind = WithoutNumbers(place);
        if (old) change.lines += "- " + Describe(kind, *old);
        if (seen) change.lines += (old ? "\n+ " : "+ ") + Describe(kind, *seen);
    };
    const auto isSame = [&](const std::string& place) {
        const auto *old = find(before, place), *seen = find(now, place);
        return old && seen && *old == *seen;
    };
    // The colour of what has come or gone, or says something else, tells nothing; nor does that of a button's label.
    const auto isTold = [&](const std::string& place) {
        constexpr std::string_view Colour = "colour ";
        if (!place.starts_with(Colour)) return true;
        // `above` keeps the prefix, so it is the parent's colour key: "colour shop/buy" for
        // "colour shop/buy/label". If both fade, the label's line is dropped.
        const std::string object = place.substr(Colour.size()), above = place.substr(0, place.rfind('/'));
        const bool isAboveSame = isSame(above) || (!find(before, above) && !find(now, above));
        return isAboveSame && (isSame("text " + object) || isSame("picture " + object));
    };
    const auto isChanging = [&](const std::string& place) {
        return IsChanging(before, place) || IsChanging(now, place);
    };
    for (const auto& [place, old] : before) {
        const std::string* seen = find(now, place);
        if ((!seen || *seen != old) && isTold(place) && !isChanging(place)) add(place, &old, seen);
    }
    for (const auto& [place, seen] : now) {
        if (!before.contains(place) && isTold(place) && !isChanging(place)) add(place, nullptr, &seen);
    }
    std::vector<std::string> lines;
    for (const auto& [aspect, pattern] : Aspects) {
        for (const auto& [kind, change] : changes) {
            if (!kind.starts_with(std::string(aspect) + " ")) continue;
            lines.push_back(change.lines + (change.count > 1 ? fmt::format(" ({} times)", change.count) : ""));
        }
    }
    return lines;
}

}  // namespace Peers
