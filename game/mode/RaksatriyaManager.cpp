/*
 * Loads the raksatriya's body once, at construction, and afterwards only takes over the fields
 * that a message contains.
 */
#include "game/mode/RaksatriyaManager.h"

#include "engine/animation/Animator.h"
#include "foundation/ResourceManager.h"
#include "game/protocol/MatchStateFields.h"
#include "game/protocol/SynchronizedData.pb.h"

namespace Game {

RaksatriyaManager::RaksatriyaManager() {
    using namespace Foundation;
    const auto body = ResourceManager::Load<Engine::SceneObject>(AssetSource::AssetBundle,
                                                                 "ingame/object/ksatriya/raksatriya", "Raksatriya");
    // Without a body the animator stays empty, and the rest works on.
    if (body) animator = Instantiate(body)->FindBelow<Engine::Animator>(true);
}

void RaksatriyaManager::SetData(const trivanta::game::SynchronizedData& data) {
    // Set before the holder, so that whoever observes the holder already finds the new deadline.
    if (const auto sent = AsIs(data.raksasa_chooser_start_time())) transformationExpirationTime = *sent;
    const auto holder = AsIs(data.raksasa_killer_id());
    // A holder who is merely repeated is not assigned again.
    if (holder && *holder != transformationStoneHolderId) transformationStoneHolderId = *holder;
    if (const auto sent = AsIs(data.raksatriya_obj_id())) raksatriyaObjectId = *sent;
    if (const auto sent = AsIs(data.raksatriya_level())) raksatriyaLevel = *sent;
}

}  // namespace Game
