/*
 * Keeps the enabled listeners in the order they were enabled, so disabling the newest makes the
 * one before current again.
 */
#include "engine/audio/SoundListener.h"

namespace Engine {

ENGINE_COMPONENT(SoundListener);

namespace {
std::vector<SoundListener*> listeners;
}

SoundListener* SoundListener::GetCurrent() { return listeners.empty() ? nullptr : listeners.back(); }

void SoundListener::OnEnabled() { listeners.push_back(this); }
void SoundListener::OnDisabled() { std::erase(listeners, this); }

}  // namespace Engine
