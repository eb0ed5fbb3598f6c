// `LocalizedData`: the texts that players read, in their language.
//
//     title->SetText(LocalizedData::GetLocalizedValue("shop_title"));                     // common words, by key
//     name->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name));    // heroes, items, missions
//
// A text that the content lacks is empty, and the log tells it once. The language is the one that is set when the first
// common word is asked for; another one comes with the next start.
//
// Each kind of entity has a folder of documents, one for each id and named after it.
#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "client/ids/Parameters.h"
#include "game/ids/QuickChatId.h"

// Who asks for a text includes the list of its ids. Here they are only named: a new id compiles nobody else.
namespace Game {
enum class BuffId : std::int32_t;
enum class ComboId : std::int32_t;
enum class EquipmentActiveId : std::int32_t;
enum class EquipmentId : std::int32_t;
enum class EquipmentPassiveId : std::int32_t;
enum class KsatriyaId : std::int32_t;
enum class KsatriyaSkinId : std::int32_t;
enum class MantraId : std::int32_t;
enum class RuneId : std::int32_t;
enum class SkillId : std::int32_t;
enum class VahanaSkinId : std::int32_t;
enum class WhiteRuneId : std::int32_t;
}  // namespace Game

namespace Client {
enum class AchievementId : std::int32_t;
enum class ApplicationResponseCode : std::int32_t;
enum class BeginnerMilestoneId : std::int32_t;
enum class BibliothecaToCKsatriyaChapterId : std::int32_t;
enum class BoxItemId : std::int32_t;
enum class BundleItemId : std::int32_t;
enum class EventAnniversaryMissionId : std::int32_t;
enum class EventCollaboration1MissionId : std::int32_t;
enum class EventCombinationLogId : std::int32_t;
enum class EventMissionType : std::int32_t;
enum class EventType4MapId : std::int32_t;
enum class EventType4MilestoneId : std::int32_t;
enum class FrameId : std::int32_t;
enum class GuildLogId : std::int32_t;
enum class ItemId : std::int32_t;
enum class LanguageId : std::int32_t;
enum class MapSkinId : std::int32_t;
enum class NewPlayerMissionId : std::int32_t;
}  // namespace Client

namespace Client::LocalizedData {

/// Line breaks and tabs are in place.
const std::string& GetLocalizedValue(std::string_view key);
/// A word that need not be there: null without it.
const std::string* FindLocalizedValue(std::string_view key);
/// The language of all texts.
LanguageId GetLanguage();
/// Drops all that was read, for when other files have come. The next question reads them.
void Clear();

// ---- Entities ----

/// Which texts an id has that isn't declared.
enum class UnknownId : std::uint8_t {
    Documented,   // those of the document that its number names
    Empty,        // none
    InvalidItem,  // "invalid item"
    MadeUp,       // a name made from the number, and for all else the texts of a stand-in
};

struct TextFolder {
    std::string Find(const Engine::EnumInfo& ids, std::int64_t id, std::string_view field) const;
    std::string Find(const std::string& document, std::string_view field) const;

    const char* name;
    UnknownId unknown = UnknownId::Documented;
    /// {0} is the number, {1} and {2} are its hundreds and the rest.
    const char* madeUpName = "";
    int standIn = 0;
};

/// The texts of one kind of entity. A call with `(id, field)` gives one of them.
template <class Id, class... Parameters>
struct TextsOf : TextFolder {
    template <class Parameter>
        requires(std::same_as<Parameter, Parameters> || ...)
    std::string operator()(const Id& id, Parameter field) const {
        if constexpr (std::is_enum_v<Id>) {
            return Find(Engine::InfoOf<Id>(), static_cast<std::int64_t>(id), NameOf(field));
        } else {
            return Find(id, NameOf(field));
        }
    }
};

template <class Id>
using Texts = TextsOf<Id, LocalizedParameter>;
template <class Id>
using MissionTexts = TextsOf<Id, LocalizedMissionParameter>;
/// The tiers of a mission share their texts, which are found by what the tiers' names have in common: "MIS001--".
using TieredMissionTexts = MissionTexts<std::string>;

inline constexpr Texts<AchievementId> GetAchievementString{"achievement"};
inline constexpr Texts<FrameId> GetAvatarFrameString{"avatarframe", UnknownId::InvalidItem};
inline constexpr MissionTexts<BeginnerMilestoneId> GetBeginnerMilestoneString{"beginnermilestone"};
inline constexpr Texts<BibliothecaToCKsatriyaChapterId> GetBibliothecaKsatriyaString{"bibliothecaksatriya"};
inline constexpr Texts<BoxItemId> GetBoxItemString{"box", UnknownId::Empty};
inline constexpr Texts<Game::BuffId> GetBuffString{"buff"};
inline constexpr Texts<BundleItemId> GetBundleItemString{"bundle", UnknownId::InvalidItem};
inline constexpr Texts<Game::ComboId> GetComboString{"combo"};
inline constexpr TieredMissionTexts GetDailyMissionString{"dailymission"};
inline constexpr Texts<Game::EquipmentId> GetEquipmentString{"equipmentflavor"};
inline constexpr Texts<Game::EquipmentActiveId> GetEquipmentActiveString{"equipmentactive"};
inline constexpr Texts<Game::EquipmentPassiveId> GetEquipmentPassiveString{"equipmentpassive"};
inline constexpr MissionTexts<EventAnniversaryMissionId> GetEventAnniversaryMissionString{"eventanniversarymission"};
inline constexpr MissionTexts<EventCollaboration1MissionId> GetEventCollaboration1MissionString{
    "eventcollaboration1mission"};
inline constexpr Texts<EventCombinationLogId> GetEventCombinationLogString{"eventcombinationlogcontent",
                                                                           UnknownId::Empty};
inline constexpr TieredMissionTexts GetEventMissionString{"eventmission"};
inline constexpr MissionTexts<EventMissionType> GetEventMissionTypeString{"eventmissiontype"};
inline constexpr MissionTexts<EventType4MapId> GetEventType4MapString{"eventtype4map"};
inline constexpr TextsOf<EventType4MilestoneId, LocalizedMissionParameter, LocalizedET4MilestoneParameter>
    GetEventType4MilestoneString{"eventtype4milestone"};
inline constexpr Texts<GuildLogId> GetGuildLogString{"guildlogcontent", UnknownId::Empty};
inline constexpr TieredMissionTexts GetGuildMissionString{"guildmission"};
inline constexpr Texts<Game::KsatriyaId> GetKsatriyaString{"ksatriyaflavor", UnknownId::MadeUp, "KSA{0:D3}"};
inline constexpr TieredMissionTexts GetKsatriyaMasteryMissionString{"ksatriyamasterymission"};
inline constexpr Texts<Game::KsatriyaSkinId> GetKsatriyaSkinString{"ksatriyaskinflavor", UnknownId::MadeUp,
                                                                   "KSA{0:D3}"};
inline constexpr Texts<Game::MantraId> GetMantraString{"mantra"};
inline constexpr Texts<MapSkinId> GetMapSkinString{"mapskinflavor", UnknownId::MadeUp, "MAP{1:D3}_{2:D2}", 100};
inline constexpr MissionTexts<NewPlayerMissionId> GetNewPlayerMissionString{"newplayermission"};
inline constexpr Texts<Game::SkillId> GetSkillString{"skill"};
inline constexpr Texts<Game::VahanaSkinId> GetVahanaSkinString{"vahanaskinflavor", UnknownId::MadeUp, "VHN{0:D3}"};

// ---- Those that are made from others ----

/// The texts of the fragments that a hero, or a skin, is put together from.
std::string GetFragmentItemString(Game::KsatriyaId hero, LocalizedParameter field);
std::string GetFragmentItemString(Game::KsatriyaSkinId skin, LocalizedParameter field);
/// Trial cards name what they are for.
std::string GetInventoryItemString(ItemId id, LocalizedParameter field);
std::string GetMailString(int id, LocalizedParameter field);
std::string GetResponseMessageString(ApplicationResponseCode code, LocalizedParameter field);
/// All levels of a rune have the same.
std::string GetRuneString(Game::RuneId rune, LocalizedParameter field);
std::string GetRuneString(Game::WhiteRuneId rune, LocalizedParameter field);

// ---- Quick chat ----

struct QuickChatObjectData {
    Game::QuickChatId id = Game::QuickChatId::None;
    Game::QuickChatType type = Game::QuickChatType::None;
    std::string chatText;
};
QuickChatObjectData GetQCData(Game::QuickChatId id);
/// All lines of a type, ascending.
std::vector<Game::QuickChatId> GetQuickChatByType(Game::QuickChatType type);

// ---- Library: what its chapters look like, the same in every language ----

/// `Category` or `Rev`; "0" for a chapter without.
std::string GetBibliothecaKsatriyaData(BibliothecaToCKsatriyaChapterId chapter, LocalizedBibliothecaParameter field);
std::vector<int> GetBibliothecaKsatriyaLayouts(BibliothecaToCKsatriyaChapterId chapter);
std::vector<std::string> GetBibliothecaKsatriyaImageNames(BibliothecaToCKsatriyaChapterId chapter);

}  // namespace Client::LocalizedData
