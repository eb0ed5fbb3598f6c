#include "client/ClientResourceManager.h"

#include <bit>

#include "client/ids/RankId.h"
#include "client/tables/ItemData.h"
#include "engine/core/App.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Text.h"
#include "foundation/ResourceManager.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/clients/ids/PlayerStatus.h"

namespace Client {

using namespace Game;
using Foundation::AssetSource;

namespace {

constexpr std::string_view None = "NONE";

}  // namespace

namespace ClientResourceManager {

namespace {

SpriteRef LoadFromShared(const std::string& bundle, std::string_view name, std::string_view standIn = None) {
    const SpriteRef sprite = LoadSprite(bundle, name);
    return sprite ? sprite : LoadSprite(bundle, standIn);
}

/// Loads a picture from a bundle of its own, which has the picture's name: "common/mapicon/map001_00".
SpriteRef LoadFromOwn(const std::string& folder, const std::string& name) {
    // The bundle's path is in lower case while the sprite inside keeps the name as given:
    // KSA001_00 is looked up in "common/genericksatriyaicon/ksa001_00". An empty name, which
    // FirstSkinOf returns for an undeclared hero, skips this load, as the path would be the bare
    // folder.
    const SpriteRef sprite = name.empty() ? nullptr : LoadSprite(folder + Engine::LowerCase(name), name);
    return sprite ? sprite : LoadSprite(folder + "none", None);
}

/// The picture of a hero's first skin.
std::string FirstSkinOf(KsatriyaId hero) { return IsDeclared(hero) ? fmt::format("{}_00", NameOf(hero)) : ""; }

// These folders end in a slash because LoadFromOwn appends the bundle's name directly.
constexpr const char* Portraits = "common/genericksatriyaicon/";
constexpr const char* PlainPortraits = "common/nobgksatriyaicon/";
constexpr const char* LargePortraits = "common/highksatriyaicon/";

}  // namespace

SpriteRef LoadSprite(const std::string& bundle, std::string_view name) {
    return Foundation::ResourceManager::Load<Engine::Sprite>(AssetSource::AssetBundle, bundle, std::string(name));
}

// A hero has no portrait of his own here and is shown by his first skin, so KSA001 asks for
// KSA001_00.
SpriteRef LoadKsatriyaSprite(KsatriyaId hero) { return LoadFromOwn(Portraits, FirstSkinOf(hero)); }
SpriteRef LoadKsatriyaSprite(KsatriyaSkinId skin) { return LoadFromOwn(Portraits, std::string(NameOf(skin))); }
SpriteRef LoadNoBGKsatriyaSprite(KsatriyaId hero) { return LoadFromOwn(PlainPortraits, FirstSkinOf(hero)); }
SpriteRef LoadNoBGKsatriyaSprite(KsatriyaSkinId skin) { return LoadFromOwn(PlainPortraits, std::string(NameOf(skin))); }
// Unlike the other portraits, the large ones go by the hero's name without a skin's suffix.
SpriteRef LoadHighKsatriyaSprite(KsatriyaId hero) { return LoadFromOwn(LargePortraits, std::string(NameOf(hero))); }

SpriteRef LoadKsatriyaSkinTypeSprite(KsatriyaSkinType type) {
    return LoadFromShared("common/ksatriyaskintype", NameOf(type));
}

// "FRA001" is a fragment of the hero `KSA001`.
SpriteRef LoadKsatriyaFragmentSprite(KsatriyaId hero) {
    // Drops the first three letters of the name and puts FRA before the rest. The check for a
    // declared hero must come first, since substr throws when a name is shorter than three
    // letters.
    return IsDeclared(hero) ? LoadSprite("common/fragmenticon", fmt::format("FRA{}", NameOf(hero).substr(3))) : nullptr;
}
SpriteRef LoadSkinFragmentSprite(KsatriyaSkinId skin) {
    return IsDeclared(skin) ? LoadSprite("common/fragmenticon", fmt::format("FRA{}", NameOf(skin).substr(3))) : nullptr;
}

// Prefers the icon that a skin brings for the skill and falls back to the hero's own, so a skin
// needs to supply only the icons that it changes.
SpriteRef LoadSkillIcon(Game::SkillId skill, KsatriyaSkinId skin) {
    const auto load = [skill](const std::string& folder) {
        return LoadSprite("common/skillicon/" + Engine::LowerCase(folder), TextOf(skill));
    };
    // Skins whose number ends in 00 are the plain ones and have no icons of their own, so the
    // first lookup is skipped for them.
    const bool isPlain = int(skin) % 100 == 0;
    if (const auto own = isPlain ? nullptr : load(TextOf(skin))) return own;
    // A skill's number holds its hero in front of the last two digits: skill 102 belongs to hero
    // 1.
    return load(TextOf(KsatriyaId(int(skill) / 100)));
}

SpriteRef LoadVahanaSprite(VahanaSkinId mount) {
    // The name is lowered here although LoadFromOwn lowers the bundle's path anyway, because this
    // also lowers the sprite's name inside the bundle, which portraits keep as it is.
    return LoadFromOwn("common/vahanaicon/", Engine::LowerCase(std::string(NameOf(mount))));
}
SpriteRef LoadMapSkinSprite(MapSkinId skin) {
    return LoadFromOwn("common/mapicon/", Engine::LowerCase(std::string(NameOf(skin))));
}
std::vector<SpriteRef> LoadMapSkinPreviews(MapSkinId skin, int count) {
    std::vector<SpriteRef> previews;
    for (int i = 1; i <= count; ++i) {
        previews.push_back(LoadSprite("common/mapskinpreview",
                                      IsDeclared(skin) ? fmt::format("{}-{}", NameOf(skin), i) : std::string(None)));
    }
    return previews;
}

SpriteRef GetBibliothecaKsatriyaSprite(std::string_view name) {
    return LoadFromShared("asset/ui/bibliotheca", name, "transparent_base");
}

SpriteRef LoadAvatarFrameSprite(FrameId frame) { return LoadFromShared("common/avatarframe", NameOf(frame)); }
SpriteRef LoadAvatarIconSprite(AvatarId avatar) { return LoadFromShared("common/avataricon", NameOf(avatar)); }
SpriteRef LoadAchievementIconSprite(AchievementId achievement) {
    return LoadFromShared("common/achievementicon", AchievementIdUtil::AsSpriteString(achievement));
}
SpriteRef LoadGenderSprite(Services::Gender gender) { return LoadFromShared("common/gendericon", NameOf(gender)); }

namespace {

/// Every text shows prices as "<sprite index=0> 450".
SpriteRef FindCurrencySprite(int index) {
    using Services::CurrencyType;
    // The order is a contract with the texts: index 0 in a text's sprite tag means the first
    // currency here. Changing it would put wrong icons beside prices.
    constexpr CurrencyType Order[] = {CurrencyType::ORI, CurrencyType::Citrine, CurrencyType::Lotus};
    const CurrencyType* currency = Engine::AtOrNone(Order, index);
    return currency ? LoadSprite("common/currencyicon", NameOf(*currency)) : nullptr;
}

// Gives the engine's texts a function to call for their sprite tags, so the engine needs no
// knowledge of currencies.
void ShareCurrencySprites() { Engine::Text::findSharedSprite = FindCurrencySprite; }
// Registers the function for the setup phase. It is private to this source file and has no other
// caller here, so without this line the hook would stay unset.
ENGINE_PHASE(Engine::Phase::Setup, ShareCurrencySprites);

}  // namespace

SpriteRef LoadItemSprite(int id, ItemType type) {
    const auto ifKnown = [](auto known, auto load) { return IsDeclared(known) ? load(known) : nullptr; };
    // LoadKsatriyaSprite is overloaded, so it can't be passed as a generic argument by its name
    // alone; the lambda lets the type of the id choose the overload. LoadVahanaSprite has one form
    // and is passed directly.
    const auto portrait = [](auto hero) { return LoadKsatriyaSprite(hero); };
    switch (type) {
        case ItemType::Currency:
            return LoadSprite("common/currencyicon", NameOf(Services::CurrencyType(id)));
        case ItemType::Ksatriya:
            return ifKnown(KsatriyaId(id), portrait);
        case ItemType::Skin:
            return ifKnown(KsatriyaSkinId(id), portrait);
        case ItemType::Vahana:
            return ifKnown(VahanaSkinId(id), LoadVahanaSprite);
        case ItemType::Item:
            // Trial items have no icon of their own and show the hero, skin or mount that they
            // lend. These checks must come before the general icon lookup below.
            if (ItemData::IsKsatriyaTrial(id)) return LoadKsatriyaSprite(KsatriyaId(ItemData::GetOwner(id)));
            if (ItemData::IsKsatriyaSkinTrial(id)) return LoadKsatriyaSprite(KsatriyaSkinId(ItemData::GetOwner(id)));
            if (ItemData::IsVahanaTrial(id)) return LoadVahanaSprite(VahanaSkinId(ItemData::GetOwner(id)));
            // Vouchers give null on purpose, without a lookup.
            return ItemData::IsVoucher(id) ? nullptr : LoadSprite("common/itemicon", NameOf(ItemId(id)));
        case ItemType::Box:
            return LoadSprite("common/boxicon", NameOf(BoxItemId(id)));
        case ItemType::Frame:
            return LoadSprite("common/avatarframe", NameOf(FrameId(id)));
        case ItemType::Avatar:
            return LoadSprite("common/avataricon", NameOf(AvatarId(id)));
        case ItemType::KsaFragment:
            // Needs no ifKnown, as the fragment loaders check the id themselves.
            return LoadKsatriyaFragmentSprite(KsatriyaId(id));
        case ItemType::SkinFragment:
            return LoadSkinFragmentSprite(KsatriyaSkinId(id));
        default:
            return nullptr;
    }
}

MaterialRef LoadMaterial(AssetSource source, const std::string& path, const std::string& name) {
    return Foundation::ResourceManager::Load<Engine::Material>(source, path, name);
}
MaterialRef LoadTextMaterial(const std::string& name) {
    return LoadMaterial(AssetSource::Resource, "Fonts & Materials", name);
}
MaterialRef LoadTextMaterial(FontMaterialId id) { return LoadTextMaterial(FontMaterialIdUtil::AssetPath(id)); }

}  // namespace ClientResourceManager

using ClientResourceManager::LoadTextMaterial;
using enum FontMaterialId;

Engine::MaterialRef PlayerResourceManager::GetRoleFontMaterial(int role) {
    // Ordered by the position of the role's bit, not by the material's number: 1 gives ROL001, 2
    // gives ROL005, 4 gives ROL006 and 32 gives ROL003.
    constexpr FontMaterialId Roles[] = {ROL001, ROL005, ROL006, ROL002, ROL004, ROL003};
    const auto flag = static_cast<unsigned>(role);
    const auto place = static_cast<std::size_t>(std::countr_zero(flag));
    // Exactly one bit must be set. Role 0 and mixed roles such as 3 get the plain font, and so
    // does 64, whose place 6 lies past the table. The checks run before the table is read.
    return LoadTextMaterial(std::has_single_bit(flag) && place < std::size(Roles) ? Roles[place] : ExpresswayRegular);
}

Engine::MaterialRef PlayerResourceManager::GetStatusFontMaterial(int status) {
    using enum Services::PlayerStatus;
    // The status comes in as a plain number that may match no case; it then leaves the switch and
    // gets the plain font below.
    switch (Services::PlayerStatus(status)) {
        case Online:
            return LoadTextMaterial(STA001);
        case Lobby:
        case Finding:
        case CustomMatch:
            return LoadTextMaterial(STA002);
        case InGame:
            return LoadTextMaterial(STA003);
        case Offline:
        case Away:
            return LoadTextMaterial(STA004);
    }
    return LoadTextMaterial(ExpresswayRegular);
}

Engine::MaterialRef RankResourceManager::GetRankFontMaterial(int rank) {
    // The test for more than zero stands apart from the declared check, because rank 0 would
    // otherwise land one place before the first rank material.
    const bool isRank = rank > 0 && IsDeclared(RankId(rank));
    // Rank 1 gives RNK001 and rank 4 the third one after it, so the rank materials must stay
    // consecutive and in the order of the ranks.
    return LoadTextMaterial(isRank ? FontMaterialId(static_cast<int>(RNK001) + rank - 1) : ExpresswayRegular);
}

std::string_view RankResourceManager::GetRankTier(int tier) {
    constexpr std::string_view Tiers[] = {"", "I", "II", "III", "IV", "V"};
    // Tiers 1 to 5 give their numeral, so 4 gives "IV"; zero, negative and larger values give an
    // empty text. The returned view points to a literal and outlives the local table.
    return tier > 0 && tier < static_cast<int>(std::size(Tiers)) ? Tiers[tier] : "";
}

}  // namespace Client
