/*
 * Loads, stores and converts the documents behind the tables. A question goes from id to record,
 * loading the document the first time, then from key to its list of levels, converted once, and
 * last to the element for the level. Lookups named Find swallow load errors and answer with a
 * shared absent value, while GetDocument and Load let them through. Stored values refer into their
 * record's document, so references handed out last until the tables are cleared.
 */
#include "game/tables/Table.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"

namespace Game {

using Engine::EnumInfo;
using Engine::Json;

namespace {

const Json Absent;

// Needs a size of at least 1, since clamp has no valid range otherwise. With 3 elements, level 0
// gives index 0, level 2 gives 1 and level 9 gives 2.
std::size_t IndexOf(std::int64_t level, std::size_t size) {
    return static_cast<std::size_t>(std::clamp<std::int64_t>(level, 1, static_cast<std::int64_t>(size)) - 1);
}

}  // namespace

// The span points into the value, or at the value itself when it is no list, so the value must
// outlive it.
std::span<const Json> ElementsOf(const Json& value) {
    if (value.IsList()) return value.Items();
    return value.IsNone() ? std::span<const Json>() : std::span(&value, 1);
}

const Json& AtLevel(const Json& value, std::int64_t level) {
    const auto elements = ElementsOf(value);
    return elements.empty() ? Absent : elements[IndexOf(level, elements.size())];
}

std::string GetBulkId(std::string_view name) {
    return name.empty() ? "" : fmt::format("{}--", name.substr(0, name.size() - 2));
}

namespace Detail {

namespace {

// Each reader's constructor calls this, so the list is complete before the reader is and, as
// statics die in reverse order, still exists when the reader's destructor takes itself off it.
std::vector<TableReader*>& Readers() {
    static std::vector<TableReader*> readers;
    return readers;
}

// Drops the documents at engine teardown; the readers themselves stay registered until they are
// destroyed.
void ClearTables() { TableReader::ClearAll(); }
ENGINE_PHASE(Engine::Phase::Teardown, ClearTables);

}  // namespace

TableReader::TableReader(const char* bundle, std::string (*nameOf)(std::int64_t id), const EnumInfo& keys,
                         MissingKeys missingKeys)
    : bundle(bundle), nameOf(nameOf), keys(keys), missingKeys(missingKeys) {
    Readers().push_back(this);
}

TableReader::~TableReader() { std::erase(Readers(), this); }

// Invalidates references from earlier lookups. Forgetting the told ids lets a failed load be
// logged once more.
void TableReader::Clear() {
    records.clear();
    told.clear();
}

void TableReader::ClearAll() {
    for (TableReader* reader : Readers()) reader->Clear();
}

// An id without a name yields an empty value quietly. For a named id, a missing asset or
// unreadable text throws, with bundle and asset in the message.
Json TableReader::Load(std::int64_t id) const {
    using namespace Foundation;
    const std::string asset = nameOf(id);
    if (asset.empty()) return {};
    const auto text = ResourceManager::Load<Engine::TextAsset>(AssetSource::AssetBundle, bundle, asset);
    if (!text) throw std::runtime_error(fmt::format("There is no text \"{}\" in bundle \"{}\"", asset, bundle));
    std::string error;
    Json document = Json::Parse(text->text, &error);
    if (!error.empty()) {
        throw std::runtime_error(fmt::format("\"{}\" in bundle \"{}\" can't be read: {}", asset, bundle, error));
    }
    return document;
}

TableReader::Record& TableReader::GetRecord(std::int64_t id) {
    if (const auto found = records.find(id); found != records.end()) return found->second;
    // Loading comes before the insertion, so an exception leaves no half-made record and the next
    // question tries again. An id without a name does get an empty record, so the error below
    // appears once.
    Json document = Load(id);
    if (!document.Exists()) Engine::Log::Error("{} is no id of \"{}\"", id, bundle);
    // Sized by the last key's number, which therefore has to be the highest: if it is 41, there
    // are 42 slots, indexed by number.
    const auto keyCount = static_cast<std::size_t>(keys.Values().back().number + 1);
    // Elements of an unordered_map stay in place when it grows, so references to a record survive
    // later insertions.
    return records.emplace(id, Record{std::move(document), std::vector<Levels>(keyCount)}).first->second;
}

TableReader::Record* TableReader::FindRecord(std::int64_t id) {
    try {
        return &GetRecord(id);
    } catch (const std::exception& error) {
        // The insertion succeeds for the first failure of an id only, which keeps repeated
        // questions from flooding the log.
        if (told.insert(id).second) Engine::Log::Exception(error);
        return nullptr;
    }
}

const Json& TableReader::FindDocument(std::int64_t id) {
    const Record* record = FindRecord(id);
    return record ? record->document : Absent;
}

// Level 0 means the first element. An unloadable document, an unknown key and an empty list all
// end at the same absent value.
TableValue& TableReader::Find(std::int64_t id, std::int64_t key, int level) {
    static TableValue absent(Absent);
    Record* record = FindRecord(id);
    // A negative key turns into a huge number in the cast, so this one comparison rejects it too.
    if (!record || static_cast<std::size_t>(key) >= record->levels.size()) return absent;
    auto& [state, values] = record->levels[static_cast<std::size_t>(key)];
    // The state is kept apart from the values because an empty vector alone can't tell an unread
    // key from one with nothing in it. Filling happens once, so later calls never move the
    // elements that callers hold.
    if (state == Levels::Unread) {
        const Json& value = record->document[keys.Text(key)];
        for (const Json& element : ElementsOf(value)) values.emplace_back(element);
        state = value.IsNone() ? Levels::Missing : Levels::Read;
    }
    if (values.empty()) {
        // Missing keys are told at each question, in tables that log them; an empty list isn't
        // reported.
        if (state == Levels::Missing && record->document.Exists()) TellMissingKey(keys.Find(key)->name);
        return absent;
    }
    return values[IndexOf(level, values.size())];
}

// Gives the raw value, without the level handling and the stored conversions of the lookup by
// number.
const Json& TableReader::Find(std::int64_t id, std::string_view key) {
    const Json& document = FindDocument(id);
    const Json& value = document[key];
    if (value.IsNone() && document.Exists()) TellMissingKey(key);
    return value;
}

void TableReader::TellMissingKey(std::string_view key) const {
    if (missingKeys == MissingKeys::Logged) Engine::Log::Error("JSON Key {} is not found.", key);
}

std::int64_t TableReader::FindEnum(std::int64_t id, std::int64_t key, int level, const EnumInfo& enumeration) {
    TableValue& value = Find(id, key, level);
    // Remembers the result for one enumeration, recognised by its address; asking with another
    // parses again and replaces it. The shared absent value can pass through here as well, since
    // it parses to 0 for each enumeration.
    if (value.enumeration != &enumeration) {
        value.number = ParseEnum(value.json, enumeration);
        value.enumeration = &enumeration;
    }
    return value.number;
}

std::int64_t TableReader::ParseEnum(const Json& value, const EnumInfo& enumeration) const {
    // No value is a quiet 0; only text that names nothing in the enumeration is logged.
    if (value.IsNone()) return 0;
    const std::string text = value.ToText();
    const auto number = enumeration.Parse(text);
    if (!number) Engine::Log::Error("\"{}\" in bundle \"{}\" is no {}", text, bundle, enumeration.Name());
    return number.value_or(0);
}

}  // namespace Detail
}  // namespace Game
