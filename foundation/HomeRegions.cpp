// Where the widgets of the home screen stand, and the header above all menus.
#include "engine/ui/Region.h"

namespace Foundation {

namespace {

using Engine::Alignment;

const Engine::Region Regions[] = {
    {"header", Alignment::UpperCenter, {-64, 88}, {0, 16}, false, false},
    {"bar", Alignment::LowerLeft, {1060, 164}, {32, 24}, false, false},
    {"aside", Alignment::LowerLeft, {400, 300}, {32, 206}, false, false},
    {"mode", Alignment::LowerRight, {440, 300}, {32, 24}, false, false},
    {"offers", Alignment::UpperRight, {440, 280}, {32, 120}, false, false},
    {"search", Alignment::UpperCenter, {820, 88}, {0, 120}, false, false},
};
ENGINE_REGIONS(Regions);

}  // namespace
}  // namespace Foundation
