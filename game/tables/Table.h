// Tables of the game's rules: documents in the content, one for each id and named after it.
//
//     const float seconds = BuffData::GetFloat(buff, BuffParameter::Duration, level);
//     const auto shape = SkillData::GetEnum<SkillTargetingShape>(skill, SkillParameter::TargetingShape);
//
// A value holds for all levels, or is a list with one element for each, from level 1 on. Levels outside the list read
// its nearest end, and without a level the first element is meant. What a document doesn't say reads as 0, false, no
// text or an empty list.
//
// The battle server may know ids that this client has no document for. Reading a value never fails for them: it reads
// as if the document were empty, and the log tells it once. Whoever asks for the document itself gets an error that
// names bundle and asset, unless the client doesn't know the id at all.
//
// A table is declared by its bundle, its ids and its keys:
//
//     struct BuffData : Table<"data/buff", BuffId, BuffParameter> {};
//
// Documents are read at the first question and stay until the program ends. For the main thread only.
#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Json.h"
#include "game/Parameters.h"

namespace Game {

/// Whether the log tells of a key that is missing in a document.
enum class MissingKeys : std::uint8_t { Silent, Logged };
/// How ids are read that are newer than this program. Most tables know nothing of them, others read the document that
/// is named after the number.
enum class NewIds : std::uint8_t { Unknown, Documented };

/// The elements of a list; any other value stands for a list of one, and none for an empty list.
std::span<const Engine::Json> ElementsOf(const Engine::Json& value);
/// The element for a level; levels outside the list read its nearest end.
const Engine::Json& AtLevel(const Engine::Json& value, std::int64_t level);
/// The document that all tiers or levels of something share: "MIS001--" for "MIS00102". Empty for an empty name.
std::string GetBulkId(std::string_view name);

namespace Detail {

/// A document's value under a key at one level, converted once.
struct TableValue {
    explicit TableValue(const Engine::Json& json) : json(json), whole(json.ToInt()), real(json.ToFloat()) {}

    const Engine::Json& json;
    int whole;
    float real;
    /// The enumeration in which the text was looked up last, and the value found there.
    const Engine::EnumInfo* enumeration = nullptr;
    std::int64_t number = 0;
};

class TableReader {
public:
    /// `nameOf` gives the asset of an id, and nothing for an id that isn't known.
    TableReader(const char* bundle, std::string (*nameOf)(std::int64_t id), const Engine::EnumInfo& keys,
                MissingKeys missingKeys);
    TableReader(const TableReader&) = delete;
    TableReader& operator=(const TableReader&) = delete;
    ~TableReader();

    /// Reads the document anew.
    Engine::Json Load(std::int64_t id) const;
    const Engine::Json& GetDocument(std::int64_t id) { return GetRecord(id).document; }
    /// Absent when there is none.
    const Engine::Json& FindDocument(std::int64_t id);

    TableValue& Find(std::int64_t id, std::int64_t key, int level);
    /// The value with all its levels.
    const Engine::Json& Find(std::int64_t id, std::string_view key);
    std::int64_t FindEnum(std::int64_t id, std::int64_t key, int level, const Engine::EnumInfo& enumeration);
    std::int64_t ParseEnum(const Engine::Json& value, const Engine::EnumInfo& enumeration) const;

    void Clear();
    /// Empties all tables.
    static void ClearAll();

private:
    struct Levels {
        enum { Unread, Missing, Read } state = Unread;
        std::vector<TableValue> values;
    };
    struct Record {
        Engine::Json document;
        std::vector<Levels> levels;  // by key
    };

    Record& GetRecord(std::int64_t id);
    /// None when there should be a document but isn't.
    Record* FindRecord(std::int64_t id);
    void TellMissingKey(std::string_view key) const;

    const char* bundle;
    std::string (*nameOf)(std::int64_t id);
    const Engine::EnumInfo& keys;
    MissingKeys missingKeys;
    std::unordered_map<std::int64_t, Record> records;
    std::unordered_set<std::int64_t> told;
};

/// A text as an argument of a template.
template <std::size_t Size>
struct Literal {
    constexpr Literal(const char (&from)[Size]) {
        for (std::size_t i = 0; i < Size; ++i) text[i] = from[i];
    }
    char text[Size];
};

}  // namespace Detail

template <Detail::Literal bundle, Engine::NamedEnum Id, Engine::NamedEnum Key = Status,
          MissingKeys missingKeys = MissingKeys::Silent, NewIds newIds = NewIds::Unknown>
class Table {
public:
    /// The document, read anew.
    static Engine::Json LoadData(Id id) { return Reader().Load(Number(id)); }
    static const Engine::Json& GetData(Id id) { return Reader().GetDocument(Number(id)); }

    static const Engine::Json& Get(Id id, Key key, int level = 0) {
        return Reader().Find(Number(id), Number(key), level).json;
    }
    static const Engine::Json& Get(Id id, std::string_view key, std::int64_t level = 0) {
        return AtLevel(Reader().Find(Number(id), key), level);
    }

    static int GetInt(Id id, Key key, int level = 0) { return Reader().Find(Number(id), Number(key), level).whole; }
    static float GetFloat(Id id, Key key, int level = 0) { return Reader().Find(Number(id), Number(key), level).real; }
    static bool GetBool(Id id, Key key, int level = 0) { return Get(id, key, level).ToBool(); }
    static std::string GetString(Id id, Key key, int level = 0) { return Get(id, key, level).ToText(); }
    /// A text that names no value of `T` reads as 0, and the log tells it.
    template <Engine::NamedEnum T>
    static T GetEnum(Id id, Key key, int level = 0) {
        return T(Reader().FindEnum(Number(id), Number(key), level, Engine::InfoOf<T>()));
    }

    // Whole lists, for all levels.
    static std::vector<int> GetIntArray(Id id, Key key) { return GetArray(id, NameOf(key), &Engine::Json::ToInt); }
    static std::vector<float> GetFloatArray(Id id, Key key) {
        return GetArray(id, NameOf(key), &Engine::Json::ToFloat);
    }
    static std::vector<std::string> GetStringArray(Id id, std::string_view key) {
        return GetArray(id, key, &Engine::Json::ToText);
    }

protected:
    static Detail::TableReader& Reader() {
        constexpr auto Name = [](std::int64_t id) {
            return newIds == NewIds::Documented ? TextOf(Id(id)) : std::string(NameOf(Id(id)));
        };
        static Detail::TableReader reader(bundle.text, Name, Engine::InfoOf<Key>(), missingKeys);
        return reader;
    }

    static constexpr std::int64_t Number(auto value) { return static_cast<std::int64_t>(value); }

private:
    template <class T>
    static std::vector<T> GetArray(Id id, std::string_view key, T (Engine::Json::*convert)() const) {
        std::vector<T> values;
        for (const Engine::Json& value : ElementsOf(Reader().Find(Number(id), key)))
            values.push_back((value.*convert)());
        return values;
    }
};

}  // namespace Game
