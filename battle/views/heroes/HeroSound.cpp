/*
 * Chooses a hero's sounds in two independent ways: a sound state for the hero's relation to the
 * player, and a skin suffix in the event's name. Post doesn't set the state, so callers use
 * SetRelation first.
 */
#include "battle/views/heroes/HeroSound.h"

#include "battle/ClientGameManager.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using namespace Engine;

void HeroSound::SetRelation(const IKsatriyaView& hero) {
    const Player* player = ClientGameManager::CurrentPlayer();
    const bool isAlly = player && player->GetFaction() == hero.GetFaction();
    const bool isOwn = ClientGameManager::IsPlayersHero(hero.GetObjectId());
    Sound::SetState(NameOf(hero.GetOriginalId()), isOwn ? "KSA_Player" : isAlly ? "KSA_Ally" : "KSA_Enemy");
}

std::string_view HeroSound::GetSkinCode(KsatriyaSkinId skin) {
    constexpr std::size_t Place = 7, Length = 2;  // in "KSA017_01"
    const std::string_view name = NameOf(skin);
    // "KSA017_01" has 9 characters and gives "01"; a name of 7 or fewer gives an empty code.
    return name.size() > Place ? name.substr(Place, Length) : std::string_view();
}

PlayingId HeroSound::Post(const IKsatriyaView& hero, std::string_view event, SceneObject& at) {
    const KsatriyaSkinId skin = hero.GetKsatriyaSkinId();
    if (int(skin) > 0) {
        const PlayingId id = Sound::Post(fmt::format("{}_Skin_{}", event, GetSkinCode(skin)), at);
        // 0 means that nothing was played.
        if (id != 0) return id;
    }
    return Sound::Post(event, at);
}

}  // namespace Game
