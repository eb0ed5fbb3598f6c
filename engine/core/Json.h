// JSON documents as a tree that keeps the members' order and the numbers' text.
//
//     const Json data = Json::Parse(text);                       // absent when the text is no JSON
//     const int hp = data["MaxHp"][level - 1].ToInt();           // 0 when any of it is missing
//     for (const auto& [name, value] : data.Members()) ...       // in the document's order
//
//     Json().Set("PlayerId", id).Set("Timestamp", time).Write()  // {"PlayerId":"...","Timestamp":5}
//
// Reading never fails and never changes anything: what isn't there is an absent value, which has no members or items
// and converts to 0, false and no text. So does null; `Exists` tells the two apart. References into a document last as
// long as the document does, unchanged.
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

namespace Engine {

class Json {
public:
    struct Member;

    /// Makes an absent value.
    Json();
    Json(std::nullptr_t);
    template <std::integral T>
    Json(T number) {
        if constexpr (std::is_same_v<T, bool>) {
            value.emplace<bool>(number);
        } else {
            value.emplace<Number>(std::to_string(number));
        }
    }
    Json(float value);
    Json(double value);
    Json(std::string text);
    Json(std::string_view text);
    Json(const char* text);
    Json(const Json& other);
    Json(Json&& other) noexcept;
    Json& operator=(const Json& other);
    Json& operator=(Json&& other) noexcept;
    ~Json();

    /// Absent when the text is no JSON, or nested more than 100 times; `error` then tells what is wrong and where.
    static Json Parse(std::string_view text, std::string* error = nullptr);

    // ---- What it is ----
    /// Null exists, too.
    bool Exists() const { return !Is<std::monostate>(); }
    /// Absent or null.
    bool IsNone() const { return !Exists() || Is<std::nullptr_t>(); }
    bool IsBool() const { return Is<bool>(); }
    bool IsNumber() const { return Is<Number>(); }
    bool IsText() const { return Is<std::string>(); }
    bool IsList() const { return Is<std::vector<Json>>(); }
    bool IsObject() const { return Is<Object>(); }

    // ---- What it holds ----
    /// The member with that name; of several the last one counts.
    const Json& operator[](std::string_view name) const&;
    const Json& operator[](std::size_t index) const&;
    Json operator[](std::string_view name) && { return std::as_const(*this)[name]; }
    Json operator[](std::size_t index) && { return std::as_const(*this)[index]; }
    std::span<const Member> Members() const&;
    std::span<const Json> Items() const&;
    void Members() const&& = delete;  // forbidden for a temporary document, which would end before the loop begins
    void Items() const&& = delete;

    // ---- What it says ----
    /// Numbers, and texts that hold one: the fraction goes, and what is out of range gives the nearest end.
    int ToInt() const;
    std::int64_t ToInt64() const;
    float ToFloat() const;
    /// True for any number, and for any text but "false" (in whatever case) and the empty one.
    bool ToBool() const;
    /// A text as itself, anything else as it is written.
    std::string ToText() const;

    // ---- Writing ----
    /// Gives a member its value, in its place or as the last one. What was no object becomes one.
    Json& Set(std::string_view name, Json value);
    /// Adds to a list. What was no list becomes one.
    Json& Add(Json value);
    /// As JSON without blanks.
    std::string Write() const;

private:
    struct Number {
        std::string text;
    };
    class Object {
    public:
        Object();
        Object(const Object& other);
        Object(Object&&) noexcept;
        Object& operator=(const Object& other);
        Object& operator=(Object&&) noexcept;
        ~Object();

        const Json* Find(std::string_view name) const;
        Json& Add(std::string_view name);

        std::vector<Member> members;

    private:
        void AddSlot(std::uint32_t place);

        /// For objects with many members: an index from the hashes of their names to their places plus 1.
        std::unique_ptr<std::vector<std::uint32_t>> slots;
    };
    struct Builder;

    template <class T>
    bool Is() const {
        return std::holds_alternative<T>(value);
    }
    /// The text that may hold a number.
    std::string_view Digits() const;

    std::variant<std::monostate, std::nullptr_t, bool, Number, std::string, std::vector<Json>, Object> value;
};

struct Json::Member {
    std::string name;
    Json value;
};

// Fields of templates. More types join by an overload beside them.
bool ReadField(bool& to, const Json& from);
bool ReadField(int& to, const Json& from);
bool ReadField(float& to, const Json& from);
bool ReadField(std::string& to, const Json& from);

}  // namespace Engine
