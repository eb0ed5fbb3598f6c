/*
 * Tints the stun and silence layers of a mantra's display; the rest is inherited from
 * MantraButtonUI.
 */
#include "battle/hud/spectate/MantraInfo.h"

#include "battle/hud/spectate/StateLayers.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game::Spectate {

using namespace Engine;

ENGINE_COMPONENT(MantraInfo);
ENGINE_SHEET(MantraInfo, "mantraIcon+stunLayer+silenceLayer+cooldownLayer+cooldownText");

void MantraInfo::CompletePlainly() {
    // DressStateLayer also turns both layers off, so a fresh display starts uncovered.
    DressStateLayer(*stunLayer, Palette::FromHex(0xF45F5F, 0.5f));
    DressStateLayer(*silenceLayer, Palette::FromHex(0x7A7C93, 0.7f));
}

}  // namespace Game::Spectate
