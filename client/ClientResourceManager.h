// The client's pictures and text materials, by the ids of what they show.
//
//     icon->SetSprite(ClientResourceManager::LoadItemSprite(reward.itemId, reward.itemType));
//     status->SetMaterial(PlayerResourceManager::GetStatusFontMaterial(friend.status()));
//
// An id that this client doesn't know, or that has no picture, gives the picture that its kind has for "none".
// Functions that say so answer none instead.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "client/ids/AchievementId.h"
#include "client/ids/AvatarId.h"
#include "client/ids/FontMaterialId.h"
#include "client/ids/ItemType.h"
#include "client/ids/MapSkinId.h"
#include "engine/assets/Picture.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/SkillId.h"
#include "game/ids/VahanaSkinId.h"
#include "services/clients/ids/Gender.h"

namespace Foundation {
enum class AssetSource : std::int32_t;
}

namespace Client {

namespace ClientResourceManager {

using Engine::MaterialRef;
using Engine::SpriteRef;

/// None when the content doesn't have it.
SpriteRef LoadSprite(const std::string& bundle, std::string_view name);

// ---- Heroes, mounts, maps ----
SpriteRef LoadKsatriyaSprite(Game::KsatriyaId hero);
SpriteRef LoadKsatriyaSprite(Game::KsatriyaSkinId skin);
/// Without a background.
SpriteRef LoadNoBGKsatriyaSprite(Game::KsatriyaId hero);
SpriteRef LoadNoBGKsatriyaSprite(Game::KsatriyaSkinId skin);
/// The large one.
SpriteRef LoadHighKsatriyaSprite(Game::KsatriyaId hero);
SpriteRef LoadKsatriyaSkinTypeSprite(Game::KsatriyaSkinType type);
/// None when the content doesn't have it.
SpriteRef LoadKsatriyaFragmentSprite(Game::KsatriyaId hero);
SpriteRef LoadSkinFragmentSprite(Game::KsatriyaSkinId skin);
/// The icon that belongs to the skin, or else the hero's usual one. None when the content has neither.
SpriteRef LoadSkillIcon(Game::SkillId skill, Game::KsatriyaSkinId skin);
SpriteRef LoadVahanaSprite(Game::VahanaSkinId mount);
SpriteRef LoadMapSkinSprite(MapSkinId skin);
/// `count` pictures of a map's skin, with none in the place of a missing one.
std::vector<SpriteRef> LoadMapSkinPreviews(MapSkinId skin, int count);
/// A picture of the library, by its file's name.
SpriteRef GetBibliothecaKsatriyaSprite(std::string_view name);

// ---- Players ----
SpriteRef LoadAvatarFrameSprite(FrameId frame);
SpriteRef LoadAvatarIconSprite(AvatarId avatar);
SpriteRef LoadAchievementIconSprite(AchievementId achievement);
SpriteRef LoadGenderSprite(Services::Gender gender);

// ---- Anything that can be owned ----
/// None for things without an icon. Trial cards show what can be tried.
SpriteRef LoadItemSprite(int id, ItemType type);

// ---- Materials ----
MaterialRef LoadMaterial(Foundation::AssetSource source, const std::string& path, const std::string& name);
/// A material for texts.
MaterialRef LoadTextMaterial(const std::string& name);
MaterialRef LoadTextMaterial(FontMaterialId id);

}  // namespace ClientResourceManager

namespace PlayerResourceManager {

/// `role` is a single `Game::FaveRole`.
Engine::MaterialRef GetRoleFontMaterial(int role);
/// `status` is a `Services::PlayerStatus`.
Engine::MaterialRef GetStatusFontMaterial(int status);

}  // namespace PlayerResourceManager

namespace RankResourceManager {

/// `rank` is a `RankId`.
Engine::MaterialRef GetRankFontMaterial(int rank);
/// "I" to "V"; empty for what is no tier.
std::string_view GetRankTier(int tier);

}  // namespace RankResourceManager
}  // namespace Client
