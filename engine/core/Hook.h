// `SetHook`: gives a lower layer the function that it calls up to, before the program starts.
//
//     inline void (*giveWords)(Text& text, const std::string& key) = nullptr;           // in the lower layer's header
//     const Engine::SetHook words(Engine::giveWords, GiveWords);                        // in a source of the upper one
#pragma once

namespace Engine {

struct SetHook {
    template <class F>
    SetHook(F*& hook, F* function) {
        hook = function;
    }
};

}  // namespace Engine
