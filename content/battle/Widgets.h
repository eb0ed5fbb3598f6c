// Widgets of the battle's screen that no sheet places: controls stand where thumbs reach them, icons where the map has
// them.
//
//     const Json icon = Picture(Widget("Icon", Middle, {0, 0}, {56, 56}), "Tower", Palette::Text);
//     Json button = Holding(With(Picture(Widget("pingButton", LowerRight, {-70, 90}, {112, 112}), "Disc", {}, true),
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

/// `place` is the way from a point of what lies around it to its own middle.
Engine::Json Widget(const char* name, Engine::Vec2 corner, Engine::Vec2 place, Engine::Vec2 size);
/// Turns and moves about that part of itself.
Engine::Json About(Engine::Json widget, Engine::Vec2 pivot);
Engine::Json With(Engine::Json widget, const char* type, const Engine::Json& fields = Engine::Json::Parse("{}"));
Engine::Json Holding(Engine::Json widget, std::initializer_list<Engine::Json> children);

/// One of the pictures that Controls.cpp packs, as a field names it.
std::string PictureOf(const char* asset);
Engine::Json Picture(const Engine::Json& widget, const char* asset, const Engine::Color& color = {},
                     bool takesTouches = false);
/// As far as it is filled: "Horizontal", "Vertical", "Radial".
Engine::Json Filled(const Engine::Json& widget, const char* asset, const Engine::Color& color, const char* method,
                    float amount);
/// The widget takes touches and shows nothing.
Engine::Json Area(const Engine::Json& widget);
Engine::Json Words(const Engine::Json& widget, float size, const char* alignment = "MiddleCenter", bool isBold = true);
/// The widget's components are switched off at first.
Engine::Json Hidden(Engine::Json widget);

/// Lets each component of battle and menus know the widgets on and below its object that are called like its fields. A
/// list takes those that have its name and a number, from 0.
void Connect(Engine::Json& widget);

}  // namespace Content
