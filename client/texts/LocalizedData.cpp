/*
 * Answers questions for texts from two caches in one shared state: the dictionary of common words,
 * and folders of JSON documents for entities. Both are read when first asked for and kept until
 * Clear. Entity texts go through TextFolder::Find, which settles what an undeclared id shows
 * before it turns to a document. The functions further down choose a document or fill placeholders
 * with other entities' names. What can't be found is logged once and comes back as an empty text.
 */
#include "client/texts/LocalizedData.h"

#include <map>
#include <set>

#include "client/ids/ApplicationResponseCode.h"
#include "client/ids/BibliothecaToCKsatriyaChapterId.h"
#include "client/ids/ItemId.h"
#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "client/tables/ItemData.h"
#include "client/texts/DictionaryLoader.h"
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/RuneId.h"
#include "game/tables/Table.h"
#include "game/tables/YantraData.h"

namespace Client::LocalizedData {

using namespace Game;
using Engine::Json;

namespace {

struct Folder {
    /// The language of a folder is that in which it was first asked.
    std::string bundle;
    // Also holds an empty Json for a name that the bundle lacks, so that it isn't loaded again at
    // each question.
    std::map<std::string, Json, std::less<>> documents;
};

// Everything that was read, in one object, so that Clear can drop it by a single assignment.
struct State {
    LanguageId language = LanguageId::English;
    // Set only after the whole dictionary was read; until then each question for a word tries
    // again.
    bool isInitialized = false;
    std::string failure;  // why the dictionary couldn't be read
    DictionaryLoader::Dictionary localizedWords;
    // The keys are views and don't own their characters. Folder names must outlive the state, as
    // the string literals used here do.
    std::map<std::string_view, Folder> folders;
    std::set<std::string> told;
};
State state;

void TellOnce(const std::string& what) {
    if (state.told.insert(what).second) Engine::Log::Warning("{}", what);
}

// The search goes on behind the character just written, so a replacement is never searched again.
void ReplaceAll(std::string& text, std::string_view from, char to) {
    for (std::size_t at = 0; (at = text.find(from, at)) != text.npos; ++at) text.replace(at, from.size(), 1, to);
}

// When LoadFile throws, isInitialized stays false, and GetLanguage keeps following the settings
// rather than state.language.
void Initialize() {
    state.language = GetLanguage();
    state.localizedWords = DictionaryLoader::LoadFile(state.language);
    for (auto& [key, text] : state.localizedWords) {
        // The file has a backslash and a letter, two characters; both give way to one control
        // character.
        ReplaceAll(text, "\\n", '\n');
        ReplaceAll(text, "\\t", '\t');
    }
    state.isInitialized = true;
}

/// Absent when there is none.
const Json& GetDocument(std::string_view folder, const std::string& name) {
    static const Json none;
    auto& [bundle, documents] = state.folders[folder];
    // References into the map stay valid while other documents are added, so callers may hold one
    // until Clear.
    if (const auto known = documents.find(name); known != documents.end()) return known->second;
    if (bundle.empty()) bundle = fmt::format("localizeddata/{}/{}", DescriptionOf(GetLanguage()), folder);
    try {
        const auto open = Foundation::ResourceManager::LoadAssetBundle(bundle);
        if (!open) throw std::runtime_error("There is no bundle \"" + bundle + "\"");  // it may still be downloaded
        const auto text = open->Load<Engine::TextAsset>(name);
        // The right side is evaluated first: when parsing throws, no entry is made and the next
        // question tries again. A text that is merely missing is kept as an empty Json.
        const Json& document = documents[name] = text ? Json::Parse(text->text) : Json();
        if (!document.IsObject()) TellOnce(fmt::format("There are no texts \"{}\" in bundle \"{}\"", name, bundle));
        return document;
    } catch (const std::exception& error) {
        TellOnce(error.what());
        return none;
    }
}

}  // namespace

// Logs nothing itself, since a missing word may be expected here; GetLocalizedValue does the
// telling. The pointer is good until Clear.
const std::string* FindLocalizedValue(std::string_view key) {
    try {
        if (!state.isInitialized) Initialize();
    } catch (const std::exception& error) {  // the next question tries again
        state.failure = error.what();
        return nullptr;
    }
    const auto found = state.localizedWords.find(key);
    return found == state.localizedWords.end() ? nullptr : &found->second;
}

const std::string& GetLocalizedValue(std::string_view key) {
    static const std::string none;
    if (const std::string* word = FindLocalizedValue(key)) return *word;
    // Tells a missing key apart from a dictionary that couldn't be read. In the second case every
    // key gives the same message, so one warning covers them all.
    TellOnce(state.isInitialized ? fmt::format("There is no text \"{}\"", key) : state.failure);
    return none;
}

/// Before any word was read, this is the language that the player has chosen.
LanguageId GetLanguage() {
    if (state.isInitialized) return state.language;
    // The setting is a plain number and may name no declared language; English takes its place.
    const auto chosen = LanguageId(PersistentLocalData::Settings().language.GetValue());
    return IsDeclared(chosen) ? chosen : LanguageId::English;
}

// Ends the life of every reference and pointer handed out for words and documents. Bundle names go
// too, so folders take up the language anew.
void Clear() { state = {}; }
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

// ---- Entities ----

std::string TextFolder::Find(const std::string& document, std::string_view field) const {
    return GetDocument(name, document)[field].ToText();
}

std::string TextFolder::Find(const Engine::EnumInfo& ids, std::int64_t id, std::string_view field) const {
    // Only undeclared ids enter the switch. Each case either returns or falls out of it to the
    // document lookup at the end.
    if (!ids.Find(id)) {
        using enum UnknownId;
        switch (unknown) {
            case Documented:
                break;
            case Empty:
                return "";
            case InvalidItem:
                return GetLocalizedValue("inventory_invaliditem");
            case MadeUp:
                // Map skin 1203 with the pattern "MAP{1:D3}_{2:D2}" is called "MAP012_03": 1203 /
                // 100 is 12 and the rest is 3.
                if (field == NameOf(LocalizedParameter::Name))
                    return Engine::Format(madeUpName, id, id / 100, id % 100);
                id = standIn;
        }
    }
    return Find(ids.Text(id), field);
}

namespace {

constexpr Texts<FragmentItemId> FragmentTexts{"fragment"};
constexpr Texts<ItemId> ItemTexts{"inventoryitem"};
constexpr Texts<std::string> MailTexts{"mailcontent"}, ResponseTexts{"responsemessage"}, RuneTexts{"yantra"};

// Serves both kinds of runes. The document is passed in because they name theirs differently: one
// by its bulk id, the other by its own name.
template <class Rune>
std::string FindRune(Rune rune, const std::string& document, LocalizedParameter field) {
    if (!IsDeclared(rune)) return GetLocalizedValue("inventory_invaliditem");
    return rune == Rune::NONE ? "" : RuneTexts(document, field);
}

}  // namespace

// All heroes share one fragment text, with placeholders for the name and title; skins share
// another that has only a name.
std::string GetFragmentItemString(KsatriyaId hero, LocalizedParameter field) {
    return Engine::Fill(FragmentTexts(FragmentItemId::FRA000, field),
                        {{"[Name]", GetKsatriyaString(hero, LocalizedParameter::Name)},
                         {"[Title]", GetKsatriyaString(hero, LocalizedParameter::Title)}});
}
std::string GetFragmentItemString(KsatriyaSkinId skin, LocalizedParameter field) {
    return Engine::Fill(FragmentTexts(FragmentItemId::FRA000_01, field),
                        {{"[Name]", GetKsatriyaSkinString(skin, LocalizedParameter::Name)}});
}

std::string GetInventoryItemString(ItemId id, LocalizedParameter field) {
    using namespace ItemData;
    const int number = static_cast<int>(id);
    // Has to come before the lookup, which would otherwise seek a document for the undeclared
    // number.
    if (IsConsumableItem(number) && !IsDeclared(id)) return "";
    // Vouchers have as many texts as two digits tell.
    const std::string text =
        ItemTexts(IsVoucher(number) ? ItemId(200'000'000 + number % 100) : GetTemplate(number), field);
    // The owner's name is looked up only when a trial card asks for it. Other items never get here
    // and return their text unchanged.
    const auto fill = [&](std::string_view placeholder, const auto& names, auto owner) {
        return Engine::Fill(text, {{placeholder, names(owner, LocalizedParameter::Name)}});
    };
    if (IsKsatriyaTrial(number)) return fill("[Ksatriya_Name]", GetKsatriyaString, KsatriyaId(GetOwner(number)));
    if (IsKsatriyaSkinTrial(number))
        return fill("[Skin_Name]", GetKsatriyaSkinString, KsatriyaSkinId(GetOwner(number)));
    if (IsVahanaTrial(number)) return fill("[Vahana_Name]", GetVahanaSkinString, VahanaSkinId(GetOwner(number)));
    return text;
}

std::string GetMailString(int id, LocalizedParameter field) {
    // Mail 12 has the document "MAI012"; from 2900 on the prefix and width change, so 2900 has
    // "MAIE02900".
    return MailTexts(Engine::Format(id < 2900 ? "MAI{0:D3}" : "MAIE{0:D5}", id), field);
}

std::string GetResponseMessageString(ApplicationResponseCode code, LocalizedParameter field) {
    return ResponseTexts(NameOf(code), field);
}

std::string GetRuneString(RuneId rune, LocalizedParameter field) {
    return FindRune(rune, YantraData::GetBulkId(rune), field);
}
std::string GetRuneString(WhiteRuneId rune, LocalizedParameter field) { return FindRune(rune, TextOf(rune), field); }

// ---- Quick chat ----

QuickChatObjectData GetQCData(QuickChatId id) {
    const Json& data = GetDocument("quickchat", TextOf(id));
    // A line without a document keeps the type None, which leaves it out of the lists of all other
    // types.
    if (!data.Exists()) return {};
    return {QuickChatId(data["Id"].ToInt()), QuickChatType(data["Type"].ToInt()), data["ChatText"].ToText()};
}

std::vector<QuickChatId> GetQuickChatByType(QuickChatType type) {
    std::vector<QuickChatId> lines;
    for (const QuickChatId id : Engine::ValuesOf<QuickChatId>()) {
        if (id == QuickChatId::None) continue;
        // The first call reads the document of every declared line; later ones find them in the
        // cache.
        const QuickChatObjectData line = GetQCData(id);
        if (line.type == type) lines.push_back(line.id);
    }
    return lines;
}

// ---- Library ----

namespace {

// A game table instead of a language folder, so the layout of chapters doesn't depend on the
// player's language.
struct Chapters : Table<"data/bibliothecaksatriya", BibliothecaToCKsatriyaChapterId, LocalizedBibliothecaParameter> {};

}  // namespace

std::string GetBibliothecaKsatriyaData(BibliothecaToCKsatriyaChapterId chapter, LocalizedBibliothecaParameter field) {
    const std::string text = Chapters::GetString(chapter, field);
    return text.empty() ? "0" : text;
}
std::vector<int> GetBibliothecaKsatriyaLayouts(BibliothecaToCKsatriyaChapterId chapter) {
    return Chapters::GetIntArray(chapter, LocalizedBibliothecaParameter::LayoutsList);
}
std::vector<std::string> GetBibliothecaKsatriyaImageNames(BibliothecaToCKsatriyaChapterId chapter) {
    return Chapters::GetStringArray(chapter, NameOf(LocalizedBibliothecaParameter::ImageNamesList));
}

}  // namespace Client::LocalizedData
