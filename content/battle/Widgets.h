// Makes the widgets of the battle's screen that have fixed places instead of a sheet: the controls, where thumbs reach
// them, and the icons on the map.
//
//     const Json icon = Pictured(Widget("Icon", Middle, {0, 0}, {56, 56}), "Tower", Palette::Text);
//     Json button = Holding(With(Pictured(Widget("pingButton", LowerRight, {-70, 90}, {112, 112}), "Disc", {}, true),
//                                "Foundation::Button"), {icon});
//     Connect(button);                                   // fields that are called like widgets take them
#pragma once

#include <initializer_list>

#include "engine/core/Json.h"
#include "engine/core/Maths.h"

namespace Content {

inline constexpr Engine::Vec2 LowerLeft{0, 0}, LowerRight{1, 0}, UpperLeft{0, 1}, Middle{0.5f, 0.5f};

Engine::Json ToJson(const Engine::Color& color);
Engine::Json ToJson(const Engine::Vec2& vector);

/// `place`: the way from that corner of the parent to the widget's middle.
Engine::Json Widget(const char* name, Engine::Vec2 corner, Engine::Vec2 place, Engine::Vec2 size);
/// Sets the point around which the widget turns and grows.
Engine::Json About(Engine::Json widget, Engine::Vec2 pivot);
Engine::Json With(Engine::Json widget, const char* type, const Engine::Json& fields = Engine::Json::Parse("{}"));
Engine::Json Holding(Engine::Json widget, std::initializer_list<Engine::Json> children);

/// The name of a picture that Controls.cpp packs, for a field.
std::string PictureOf(const char* asset);
Engine::Json Pictured(const Engine::Json& widget, const char* asset, const Engine::Color& color = {},
                      bool takesTouches = false);
/// A picture that can be filled in part: "Horizontal", "Vertical" or "Radial".
Engine::Json Filled(const Engine::Json& widget, const char* asset, const Engine::Color& color, const char* method,
                    float amount);
/// The widget takes touches and shows nothing.
Engine::Json Area(const Engine::Json& widget);
Engine::Json Words(const Engine::Json& widget, float size, const char* alignment = "MiddleCenter", bool isBold = true);
/// Starts with the widget's components switched off.
Engine::Json Hidden(Engine::Json widget);

/// Sets the fields of all components of battle and menus to the widgets with the fields' names, on and below the
/// component's object. A list gets the widgets with its name and a number, from 0.
void Connect(Engine::Json& widget);

}  // namespace Content
