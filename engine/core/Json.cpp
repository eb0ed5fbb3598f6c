/*
 * Keeps JSON as a tree of values, reads it from text, converts its leaves and writes it back.
 * `Parse` lets rapidjson's reader call a `Builder`, which puts each value into the innermost list
 * or object still open; `Write` walks the finished tree and hands it to rapidjson's writer.
 * Numbers stay texts on the whole way, so they are written digit for digit as they came, and only
 * the numeric conversions parse them. Lookups go through `Find`, which searches small objects one
 * by one and larger ones by an index that `Add` maintains.
 */
#include "engine/core/Json.h"

#include <fmt/format.h>

// The library adds offsets to null pointers while its buffers are still empty.
#pragma clang attribute push(__attribute__((no_sanitize("pointer-overflow"))), apply_to = function)
#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#include <rapidjson/writer.h>
#pragma clang attribute pop

#include <algorithm>
#include <bit>
#include <charconv>
#include <cmath>
#include <cstdlib>
#include <functional>
#include <limits>

#include "engine/core/LowerCase.h"
#include "engine/core/Round.h"
#include "engine/core/Trim.h"

namespace Engine {

// ---- Objects ----

namespace {

// Up to this many members are searched one by one; the 17th makes `Add` build the index.
constexpr std::size_t MostWithoutSlots = 16;

std::size_t Hash(std::string_view name) { return std::hash<std::string_view>()(name); }

}  // namespace

// Slots hold places, not addresses, so a copied index fits the copied members.
Json::Object::Object(const Object& other) : members(other.members) {
    if (other.slots) slots = std::make_unique<std::vector<std::uint32_t>>(*other.slots);
}

// `Member` is complete only below the class in the header, so whatever copies, moves or destroys
// the vector of them is defined here.
Json::Object::Object() = default;
Json::Object::Object(Object&&) noexcept = default;
// The copy is finished before anything here is replaced, so an object can be assigned to itself or
// from one inside it.
Json::Object& Json::Object::operator=(const Object& other) { return *this = Object(other); }
Json::Object& Json::Object::operator=(Object&&) noexcept = default;
Json::Object::~Object() = default;

// The address that it gives holds until the next `Add`, which may move the members.
const Json* Json::Object::Find(std::string_view name) const {
    if (slots) {
        const std::size_t mask = slots->size() - 1;
        // The size is a power of two, so the mask does the work of a division: with 128 slots, a
        // hash of 300 starts at 300 & 127 = 44. A 0 marks a free slot and ends the search; at
        // least half of the slots are free, so one is reached.
        for (std::size_t i = Hash(name) & mask; (*slots)[i]; i = (i + 1) & mask) {
            const Member& member = members[(*slots)[i] - 1];
            if (member.name == name) return &member.value;
        }
        return nullptr;
    }
    // From the end, so that the last of several equal names wins, as it does in the index.
    for (std::size_t i = members.size(); i > 0; --i) {
        if (members[i - 1].name == name) return &members[i - 1].value;
    }
    return nullptr;
}

// Appends even when the name is taken: `Set` looks first, while the reader keeps duplicates, which
// `Members` then shows.
Json& Json::Object::Add(std::string_view name) {
    members.push_back({std::string(name), {}});
    // The index stays at most half full. The 17th member makes bit_ceil(68) = 128 slots, enough
    // for 64 members; the 65th asks for 260, gets 512, and all places are entered anew.
    if (slots && members.size() * 2 <= slots->size()) {
        AddSlot(std::uint32_t(members.size()));
    } else if (members.size() > MostWithoutSlots) {
        slots = std::make_unique<std::vector<std::uint32_t>>(std::bit_ceil(members.size() * 4));
        for (std::uint32_t place = 1; place <= members.size(); ++place) AddSlot(place);
    }
    return members.back().value;
}

// Takes the first free slot, or the one that already has this name, so a later duplicate hides the
// earlier one. That needs places to be added in ascending order.
void Json::Object::AddSlot(std::uint32_t place) {
    const std::string& name = members[place - 1].name;
    const std::size_t mask = slots->size() - 1;
    std::size_t i = Hash(name) & mask;
    while ((*slots)[i] && members[(*slots)[i] - 1].name != name) i = (i + 1) & mask;
    (*slots)[i] = place;
}

// ---- Values ----

namespace {

template <std::floating_point T>
std::string NumberText(T number) {
    // JSON can't express infinities or NaN.
    return std::isfinite(number) ? fmt::format("{}", number) : "null";
}

}  // namespace

Json::Json() = default;
Json::Json(std::nullptr_t) : value(nullptr) {}
Json::Json(float number) : value(Number{NumberText(number)}) {}
Json::Json(double number) : value(Number{NumberText(number)}) {}
Json::Json(std::string text) : value(std::move(text)) {}
Json::Json(std::string_view text) : value(std::string(text)) {}
Json::Json(const char* text) : value(std::string(text)) {}
Json::Json(const Json& other) = default;
Json::Json(Json&& other) noexcept = default;
Json& Json::operator=(const Json& other) = default;
Json& Json::operator=(Json&& other) noexcept = default;
Json::~Json() = default;

const Json& Json::operator[](std::string_view name) const& {
    static const Json absent;
    const auto* object = std::get_if<Object>(&value);
    const Json* found = object ? object->Find(name) : nullptr;
    return found ? *found : absent;
}

// A negative index turns into a huge one on its way to `std::size_t`, and so gives the absent
// value too.
const Json& Json::operator[](std::size_t index) const& {
    static const Json absent;
    const auto items = Items();
    return index < items.size() ? items[index] : absent;
}

std::span<const Json::Member> Json::Members() const& {
    const auto* object = std::get_if<Object>(&value);
    return object ? std::span<const Member>(object->members) : std::span<const Member>();
}

std::span<const Json> Json::Items() const& {
    const auto* list = std::get_if<std::vector<Json>>(&value);
    return list ? std::span<const Json>(*list) : std::span<const Json>();
}

// `newValue` is a separate copy, so one of this object's own members can be passed: `Add` may move
// them all before the assignment.
Json& Json::Set(std::string_view name, Json newValue) {
    if (!IsObject()) value.emplace<Object>();
    auto& object = std::get<Object>(value);
    const Json* found = object.Find(name);
    (found ? const_cast<Json&>(*found) : object.Add(name)) = std::move(newValue);
    return *this;
}

Json& Json::Add(Json item) {
    if (!IsList()) value.emplace<std::vector<Json>>();
    std::get<std::vector<Json>>(value).push_back(std::move(item));
    return *this;
}

// ---- Conversions ----

namespace {

/// 0 when the text isn't one number from end to end.
template <std::floating_point T>
T ParseReal(std::string_view text) {
    text = Trim(text);
    // `from_chars` accepts a minus but no plus.
    if (text.starts_with('+')) text.remove_prefix(1);
    // Words like "inf" are no numbers here.
    if (text.find_first_not_of("0123456789+-.eE") != text.npos) return 0;
    T number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (end != text.data() + text.size()) return 0;
    // Empty text leaves here as well: nothing was read, and `number` is still 0.
    if (error != std::errc::result_out_of_range) return number;
    // `from_chars` leaves `number` alone when out of range, so `strtod` has to tell too large from
    // too small: as a `float`, "1e50" becomes the largest one and "1e-50" becomes 0.
    constexpr double Most = std::numeric_limits<T>::max();
    return T(std::clamp(std::strtod(std::string(text).c_str(), nullptr), -Most, Most));
}

}  // namespace

// A view into this value, not a copy. Other kinds, `true` among them, have no digits and so
// convert to 0.
std::string_view Json::Digits() const {
    if (const auto* number = std::get_if<Number>(&value)) return number->text;
    if (const auto* text = std::get_if<std::string>(&value)) return *text;
    return {};
}

std::int64_t Json::ToInt64() const {
    const std::string_view digits = Digits();
    std::int64_t number = 0;
    // Whole numbers are read directly because a `double` would round those beyond 2^53:
    // 9007199254740993 would end in 2. What isn't read to its end here, like "25.7" or "1e3", goes
    // through `ParseReal`.
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    if (error == std::errc() && end == digits.data() + digits.size()) return number;
    return Truncate<std::int64_t>(ParseReal<double>(digits));
}

int Json::ToInt() const {
    using Limits = std::numeric_limits<int>;
    // 3000000000 gives 2147483647 instead of wrapping to a negative number.
    return int(std::clamp<std::int64_t>(ToInt64(), Limits::min(), Limits::max()));
}

float Json::ToFloat() const { return ParseReal<float>(Digits()); }

bool Json::ToBool() const {
    if (const auto* truth = std::get_if<bool>(&value)) return *truth;
    if (const auto* text = std::get_if<std::string>(&value)) return !text->empty() && !IsSameWord(*text, "false");
    return IsNumber();
}

std::string Json::ToText() const {
    if (IsNone()) return {};
    const auto* text = std::get_if<std::string>(&value);
    return text ? *text : Write();
}

// ---- Reading and writing documents ----

struct Json::Builder {
    // The reader recurses for each level, so this also bounds its use of the stack. The 101st
    // level makes `Open` return false, which stops the reader.
    static constexpr std::size_t MostNested = 100;

    Json root;
    // These addresses stay valid because a list or object gets nothing new while another one
    // inside it is open.
    std::vector<Json*> open;  // the lists and objects that are being read, the innermost last

    // Makes a `T` at the next place: the root, a new item of the innermost list, or the value of
    // the member that `Key` has just added.
    template <class T, class... Args>
    T& Put(Args&&... args) {
        Json* place = &root;
        if (!open.empty()) {
            auto* list = std::get_if<std::vector<Json>>(&open.back()->value);
            place = list ? &list->emplace_back() : &std::get<Object>(open.back()->value).members.back().value;
        }
        // `StartArray` and `StartObject` call `Open` right after `Put`, and it takes the address
        // from here.
        last = place;
        return place->value.emplace<T>(std::forward<Args>(args)...);
    }
    bool Open() {
        open.push_back(last);
        return open.size() <= MostNested;
    }
    bool Close() {
        open.pop_back();
        return true;
    }

    bool Null() { return Put<std::nullptr_t>(), true; }
    bool Bool(bool truth) { return Put<bool>(truth), true; }
    bool RawNumber(const char* text, unsigned size, bool) { return Put<Number>(std::string(text, size)), true; }
    bool String(const char* text, unsigned size, bool) { return Put<std::string>(text, size), true; }
    bool StartArray() { return Put<std::vector<Json>>(), Open(); }
    bool EndArray(unsigned) { return Close(); }
    bool StartObject() { return Put<Object>(), Open(); }
    bool EndObject(unsigned) { return Close(); }
    bool Key(const char* text, unsigned size, bool) {
        std::get<Object>(open.back()->value).Add({text, size});
        return true;
    }
    // All numbers come as texts.
    bool Int(int) { return false; }
    bool Uint(unsigned) { return false; }
    bool Int64(std::int64_t) { return false; }
    bool Uint64(std::uint64_t) { return false; }
    bool Double(double) { return false; }

private:
    Json* last = nullptr;
};

Json Json::Parse(std::string_view text, std::string* error) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);  // some editors begin their files so
    // The reader decodes escapes in place, so it gets a copy to overwrite; the builder copies each
    // text out of it.
    std::string scratch(text);
    rapidjson::InsituStringStream stream(scratch.data());
    rapidjson::Reader reader;
    Builder builder;
    constexpr unsigned Flags = rapidjson::kParseInsituFlag | rapidjson::kParseNumbersAsStringsFlag;
    const auto result = reader.Parse<Flags>(stream, builder);
    if (!result) {
        if (error) {
            // The reader reports this code when a callback returns false, as `Open` does beyond
            // the limit.
            const bool isDeep = result.Code() == rapidjson::kParseErrorTermination;
            *error =
                fmt::format("{} At byte {}.", isDeep ? "Too many levels." : rapidjson::GetParseError_En(result.Code()),
                            result.Offset());
        }
        return {};
    }
    // A member of a local variable isn't moved by itself; without `std::move` the whole tree would
    // be copied.
    return std::move(builder.root);
}

namespace {

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

void WriteText(Writer& writer, std::string_view text) { writer.String(text.data(), rapidjson::SizeType(text.size())); }

}  // namespace

std::string Json::Write() const {
    rapidjson::StringBuffer buffer;
    Writer writer(buffer);
    // A lambda can't name itself, so it is handed to itself as `self` for the nested values.
    const auto write = [&writer](const auto& self, const Json& json) -> void {
        if (const auto* truth = std::get_if<bool>(&json.value)) {
            writer.Bool(*truth);
        } else if (const auto* number = std::get_if<Number>(&json.value)) {
            // Without quotes and unchanged: 1.50 stays 1.50.
            writer.RawValue(number->text.data(), number->text.size(), rapidjson::kNumberType);
        } else if (const auto* text = std::get_if<std::string>(&json.value)) {
            WriteText(writer, *text);
        } else if (json.IsList()) {
            writer.StartArray();
            for (const Json& item : json.Items()) self(self, item);
            writer.EndArray();
        } else if (json.IsObject()) {
            writer.StartObject();
            for (const auto& [name, member] : json.Members()) {
                WriteText(writer, name);
                self(self, member);
            }
            writer.EndObject();
        } else {
            writer.Null();
        }
    };
    write(write, *this);
    return {buffer.GetString(), buffer.GetSize()};
}

// ---- Fields ----

bool ReadField(bool& to, const Json& from) {
    // Unlike the conversions, the `ReadField` functions take only the matching kind: the text "5"
    // fills no `int`. On a mismatch `to` keeps what it had, and the result is false.
    if (from.IsBool()) to = from.ToBool();
    return from.IsBool();
}
bool ReadField(int& to, const Json& from) {
    if (from.IsNumber()) to = from.ToInt();
    return from.IsNumber();
}
bool ReadField(float& to, const Json& from) {
    if (from.IsNumber()) to = from.ToFloat();
    return from.IsNumber();
}
bool ReadField(std::string& to, const Json& from) {
    if (from.IsText()) to = from.ToText();
    return from.IsText();
}

}  // namespace Engine
