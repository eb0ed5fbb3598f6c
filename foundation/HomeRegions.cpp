// Where the widgets of the home screen stand, and the header above all menus.
#include "engine/ui/Region.h"

namespace Foundation {

namespace {

using Engine::Alignment;

const Engine::Region Regions[] = {
    {"behind", Alignment::MiddleCenter, {0, 0}, {0, 0}},      {"header", Alignment::UpperCenter, {-64, 88}, {0, 16}},
    {"bar", Alignment::LowerLeft, {1400, 167}, {32, 24}},     {"aside", Alignment::LowerLeft, {680, 740}, {32, 206}},
    {"mode", Alignment::LowerRight, {440, 520}, {32, 24}},    {"offers", Alignment::UpperRight, {470, 400}, {32, 120}},
    {"search", Alignment::UpperCenter, {820, 136}, {0, 120}}, {"friends", Alignment::UpperRight, {944, 944}, {0, 112}},
    {"chat", Alignment::UpperLeft, {700, 640}, {32, 120}},    {"mascot", Alignment::MiddleCenter, {0, 0}, {0, 0}},
};
ENGINE_REGIONS(Regions, false);

}  // namespace
}  // namespace Foundation
