// Samples: parts of the client that can be opened alone. And scenes of which a headless run takes pictures.
//
// Both register themselves where they are defined, with a function or with a task:
//
//     void OpenItemShop() { Menus().Open("itemshop"); }
//     ENGINE_SAMPLE("item shop", OpenItemShop);                  // ./run "item shop"
//
//     Task<> ShowItemShop() {
//         OpenItemShop();
//         co_await GameSeconds(1);
//         co_await TakePicture("item shop");                     // build/pictures/40 ShowItemShop/01 item shop.png
//     }
//     ENGINE_PICTURES(40, ShowItemShop);                         // ./run --headless; lower numbers come first
//
// Each runs in an `App` of its own.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Task.h"

namespace Engine {

struct Sample {
    std::string_view name;
    int order;
    Task<> (*open)();
};

/// All samples, by name.
const std::vector<Sample>& GetSamples();
/// All picture scripts, in their order, and by name within it.
const std::vector<Sample>& GetPictureScripts();

/// Goes on when this frame has been laid out and its picture is written. Pictures are numbered in their order.
Task<> TakePicture(std::string name);
/// Writes a picture between two frames, for scripts that are no coroutines.
void WritePicture(const std::string& name);
/// Sets the folder for pictures, and deletes older ones in it.
void SetPictureFolder(const std::string& folder);

namespace Detail {

enum class SampleKind : std::uint8_t { Sample, Pictures };
struct SampleRegistration {
    SampleRegistration(SampleKind kind, Sample sample);
};

template <auto Function>
Task<> OpenSample() {
    if constexpr (std::is_void_v<decltype(Function())>) {
        Function();
    } else {
        co_await Function();
    }
    co_return;
}

}  // namespace Detail

#define ENGINE_REGISTER_SAMPLE(kind, name, order, function)                          \
    static const ::Engine::Detail::SampleRegistration registered##kind##_##function( \
        ::Engine::Detail::SampleKind::kind, {name, order, ::Engine::Detail::OpenSample<&function>})

#define ENGINE_SAMPLE(name, function) ENGINE_REGISTER_SAMPLE(Sample, name, 0, function)
#define ENGINE_PICTURES(order, function) ENGINE_REGISTER_SAMPLE(Pictures, #function, order, function)

}  // namespace Engine
