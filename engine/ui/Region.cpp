/*
 * Keeps the registered regions by name and the active panels of each, and works out where a panel
 * stands. Regions are registered first; Add and Remove then keep a region's panels sorted. Find
 * measures a panel and its neighbours afresh, and has the neighbours laid out again when the
 * panel's length has changed. The maps hold views and pointers, so regions must stay where they
 * were registered, and panels must be removed before they go.
 */
#include "engine/ui/Region.h"

#include <map>
#include <stdexcept>

#include "engine/ui/Canvas.h"
#include "engine/ui/SheetLayout.h"

namespace Engine {

namespace {

constexpr float Gap = 12;

struct Entry {
    const Region* region;
    bool isSeeThrough;
};
// Registrations are static objects of other source files, whose order of construction is open; a
// static inside a function exists from its first use on.
std::map<std::string_view, Entry>& Regions() {
    static std::map<std::string_view, Entry> regions;
    return regions;
}

struct Panel {
    SheetLayout* layout;
    std::size_t order;
    /// The length that it wanted when the others were placed.
    std::array<float, 2> known{-1, -1};
};
std::map<const Region*, std::vector<Panel>> panels;  // all active panels

const Region& RegionOf(const SheetLayout& panel) { return FindRegion(panel.GetPlan()->region); }

// The first word of the order that occurs in the class name of one of the panel's components gives
// its rank. Without a match the rank is the number of words, behind those that match.
std::size_t FindOrder(const SheetLayout& panel) {
    const std::vector<std::string_view>& order = RegionOf(panel).order;
    for (std::size_t i = 0; i < order.size(); ++i) {
        for (const Component* component : panel.GetObject().GetComponents()) {
            if (component->GetClassInfo().name.find(order[i]) != std::string_view::npos) return i;
        }
    }
    return order.size();
}

/// Lays out the panels of a region again, all but the one that changed.
void PlaceOthers(const Region& region, const SheetLayout* changed) {
    for (const Panel& panel : panels[&region]) {
        if (panel.layout != changed) panel.layout->GetObject().GetRect()->Unsettle();
    }
}

/// The length that a panel gets of its region, at most all of it. Widgets of the menus fill its width, if they can
/// grow.
float GetLength(const SheetLayout& panel, int axis, float room) {
    const auto* canvas = panel.Get<Canvas>();
    if (canvas && !canvas->IsEnabled()) return 0;
    Cell cell;
    Wish& wish = cell.wishes[static_cast<std::size_t>(axis)] = panel.GetWish(axis);
    const bool takesAll = wish.share >= Wish::AllOfIt;
    // Heights, and the widths of Panel sheets, stay at the wished length, unless the wish is for
    // all the room.
    const bool isFitted = axis == 1 || panel.GetPlan()->kind == SheetKind::Panel;
    if (isFitted && !takesAll) wish = Wish::Exactly(wish.length);
    PutAcross(cell, axis, 0, room);
    return cell.length[static_cast<std::size_t>(axis)];
}

}  // namespace

Detail::RegionRegistration::RegionRegistration(std::span<const Region> regions, bool areSeeThrough) {
    for (const Region& region : regions) {
        const bool isNew = Regions().emplace(region.name, Entry{&region, areSeeThrough}).second;
        if (!isNew) throw std::logic_error(fmt::format("There are two regions \"{}\"", region.name));
    }
}

const Region& FindRegion(std::string_view name) {
    const auto found = Regions().find(name);
    if (found == Regions().end()) throw std::invalid_argument(fmt::format("There is no region \"{}\"", name));
    return *found->second.region;
}

bool IsSeeThrough(const Region& region) { return Regions().at(region.name).isSeeThrough; }

// A screen 400 units wider than the reference leaves 60 free on each side; a narrower one leaves
// 0.
float GetFreeSide(float screenWidth) { return 0.15f * std::max(0.0f, screenWidth - Canvas::ReferenceSize.x); }

void RegionPanels::Add(SheetLayout& panel) {
    std::vector<Panel>& all = panels[&RegionOf(panel)];
    const std::size_t order = FindOrder(panel);
    // The upper bound puts a panel behind those of equal rank, so these stand in the order in
    // which they were added.
    all.insert(std::ranges::upper_bound(all, order, {}, &Panel::order), {&panel, order});
    PlaceOthers(RegionOf(panel), nullptr);
}

void RegionPanels::Remove(SheetLayout& panel) {
    if (std::erase_if(panels[&RegionOf(panel)], [&](const Panel& each) { return each.layout == &panel; }) > 0) {
        PlaceOthers(RegionOf(panel), &panel);
    }
}

RegionPanels::Place RegionPanels::Find(const SheetLayout& panel, int axis) {
    const Region& region = RegionOf(panel);
    const float screen = Along(panel.GetObject().GetRect()->GetSize(), axis);
    const float free = axis == 0 ? GetFreeSide(screen) : 0, size = Along(region.size, axis);
    // A size of -40 on a screen of 1000 without free sides leaves 960.
    const float room = size > 0 ? size : screen - 2 * free + size;
    const float before = Along(RoomBefore(region.keepsTo), axis), inwards = Along(region.from, axis);
    const float own = GetLength(panel, axis, room);

    float all = own, passed = 0;
    // True for the axis on which panels follow each other: x for Beside, y for Below. On the other
    // axis a panel is placed by its own length alone.
    if ((region.stand == Stand::Beside) == (axis == 0)) {
        all = 0;
        for (Panel& each : panels[&region]) {
            if (each.layout == &panel) passed = all;
            const float length = each.layout == &panel ? own : GetLength(*each.layout, axis, room);
            // Hidden panels have length 0 and get no gap: 100, 0 and 50 make 100 + 12 + 50 = 162,
            // and the last one starts at 112.
            if (length > 0) all += length + Gap;
        }
        all = std::max(0.0f, all - Gap);
    }
    for (Panel& each : panels[&region]) {
        if (each.layout != &panel) continue;
        // Only a new length disturbs the others; without the comparison each call would unsettle
        // them again.
        if (std::exchange(each.known[static_cast<std::size_t>(axis)], own) != own) PlaceOthers(region, &panel);
    }
    const float start = before == 0   ? free + inwards
                        : before == 1 ? screen - free - inwards - all
                                      : (screen - all) / 2 + inwards;
    return {start + passed, own};
}

float RegionPanels::FindEnd(std::string_view region) {
    float end = 0;
    for (const Panel& panel : panels[&FindRegion(region)]) {
        const auto [from, length] = Find(*panel.layout, 1);
        if (length > 0) end = std::max(end, from + length);
    }
    return end;
}

}  // namespace Engine
