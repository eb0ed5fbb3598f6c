// The routes of all menus and popups, registered where the classes are defined:
//
//     FOUNDATION_MENU("profile", ProfileController);                // "profileCanvas" in bundle "menu/profile"
//     FOUNDATION_PAGE("profile/overview", OverviewPage);            // a page inside it
//     FOUNDATION_POPUP("confirmation", ConfirmationPopup);          // template "confirmationPopup"
//
// Each also registers the component class. A class knows its route by this, and the sample content gets a plain
// template for every one of them. Screens that need data name some with which they can be looked at:
//
//     FOUNDATION_EXAMPLE(ConfirmationPopup, "Do you really want to go?");
#pragma once

#include <string>
#include <vector>

#include "engine/scene/ClassRegistry.h"
#include "foundation/ScreenData.h"

namespace Foundation {

enum class ScreenKind : std::uint8_t { Menu, Page, Popup };

struct ScreenEntry {
    ScreenKind kind;
    std::string route;
    const Engine::ClassInfo* type;
};

namespace ScreenRegistry {
/// The route that a class was registered with; empty for a class that wasn't.
const std::string& RouteOf(const Engine::ClassInfo& type);
/// All menus, pages and popups, by route.
std::vector<ScreenEntry> All();
/// The menu, page or popup of that route, or none.
const ScreenEntry* Find(std::string_view route);
/// The data with which a screen can be looked at; none for one that needs none.
ScreenData ExampleOf(const Engine::ClassInfo& type);
}  // namespace ScreenRegistry

namespace Detail {
struct ScreenRegistration {
    ScreenRegistration(ScreenKind kind, const char* route, const Engine::ClassInfo& type);
};
struct ExampleRegistration {
    ExampleRegistration(const Engine::ClassInfo& type, ScreenData (*make)());
};
}  // namespace Detail

#define FOUNDATION_SCREEN(kind, route, Class)                                                     \
    ENGINE_COMPONENT(Class);                                                                      \
    static const ::Foundation::Detail::ScreenRegistration screenRegistration_##Class(kind, route, \
                                                                                     ::Engine::GetClass<Class>())
#define FOUNDATION_MENU(route, Class) FOUNDATION_SCREEN(::Foundation::ScreenKind::Menu, route, Class)
#define FOUNDATION_PAGE(route, Class) FOUNDATION_SCREEN(::Foundation::ScreenKind::Page, route, Class)
#define FOUNDATION_POPUP(route, Class) FOUNDATION_SCREEN(::Foundation::ScreenKind::Popup, route, Class)
#define FOUNDATION_EXAMPLE(Class, ...)                                         \
    static const ::Foundation::Detail::ExampleRegistration exampleFor_##Class( \
        ::Engine::GetClass<Class>(), [] { return ::Foundation::ScreenData{__VA_ARGS__}; })

}  // namespace Foundation
