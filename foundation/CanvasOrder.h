// What is drawn above what, once for all. The menu manager gives menus and popups theirs; what stands around them (the
// header, the mascot) sets its own:
//
//     canvas->SetSortingOrder(CanvasOrder::Header);
//     partCanvas->SetOverridesSorting(true);                    // something that lifts itself out of its menu
//     partCanvas->SetSortingOrder(CanvasOrder::InsideMenu);
#pragma once

namespace Foundation::CanvasOrder {

inline constexpr int Background = -10;
inline constexpr int Menu = 0;
inline constexpr int InsideMenu = 5;
inline constexpr int Models = 10;
/// For a widget that stands out of its menu, above the models there: the detail of something that a finger holds.
inline constexpr int AboveModels = 15;
inline constexpr int Header = 20;
inline constexpr int Mascot = 40;
/// The lowest of the menus that lie over others without hiding them. Those above it follow.
inline constexpr int MenuOverOthers = 45;
inline constexpr int Popups = 60;
inline constexpr int MascotInFront = 120;
inline constexpr int Tutorial = 130;
inline constexpr int Notices = 140;

}  // namespace Foundation::CanvasOrder
