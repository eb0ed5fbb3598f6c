/*
 * Turns a written list into parts in one pass from front to back. For each stretch up to a
 * semicolon, a colour is read first, then a box, a ring or one or two balls, and signs and paired
 * limbs multiply the result. What is still unread, the joint and the look are shared by the
 * reading methods and carried over to the next part, so the order of the reads matters. A list
 * that doesn't fit ends in an exception instead of half a body.
 */
#include "client/figures/Body.h"

#include <cctype>
#include <charconv>
#include <stdexcept>
#include <string>

namespace Client {

using Engine::Vec3;

namespace {

// A string rather than a char, since the sign takes more than one byte in UTF-8.
constexpr std::string_view PlusMinus = "±";

/// A number, and whether it stands for both signs.
struct Value {
    float number;
    bool hasBothSigns;
};

/// One place of a list, as it is written: "H ±.2 0 1 .1".
struct Place {
    char joint;
    std::vector<Value> values;

    /// `signs` has one for each axis.
    Vec3 At(const std::array<float, 3>& signs) const {
        // A value without `±` ignores the signs: `H .2 0 1 .1` lies at x 0.2 in both hands.
        const auto at = [&](std::size_t i) { return values[i].number * (values[i].hasBothSigns ? signs[i] : 1); };
        return {at(0), at(1), at(2)};
    }
    bool IsPaired() const { return joint == 'H' || joint == 'F' || joint == 'G'; }
    Joint GetJoint(bool isRight) const {
        using enum Joint;
        switch (joint) {
            case 'B':
                return Body;
            case 'N':
                return Head;
            case 'R':
                return RightHand;
            case 'L':
                return LeftHand;
            case 'H':
                return isRight ? RightHand : LeftHand;
            case 'F':
                return isRight ? RightFoot : LeftFoot;
            case 'G':
                return isRight ? RightCross : LeftCross;
            default:
                return Ground;
        }
    }
};

class Reader {
public:
    explicit Reader(std::string_view list) : rest(list), whole(list) {}

    // Works once for a reader, as the body is moved out. A semicolon at the end is allowed, and an
    // empty list gives an empty body.
    Body ReadAll() {
        while (!IsAtEnd()) {
            ReadPart();
            if (!IsAtEnd()) Expect(';');
        }
        return std::move(body);
    }

private:
    void SkipBlanks() {
        while (!rest.empty() && std::isspace(static_cast<unsigned char>(rest.front()))) rest.remove_prefix(1);
    }
    bool IsAtEnd() {
        SkipBlanks();
        return rest.empty();
    }
    bool Take(std::string_view sign) {
        SkipBlanks();
        if (!rest.starts_with(sign)) return false;
        rest.remove_prefix(sign.size());
        return true;
    }
    void Expect(char sign) {
        if (!Take({&sign, 1})) Fail(fmt::format("'{}' is expected", sign));
    }
    // Quotes up to 30 characters from where reading stopped, or the whole list if nothing is left.
    [[noreturn]] void Fail(const std::string& what) const {
        throw std::invalid_argument(
            fmt::format("{} in a body's list, at \"{}\"", what, rest.empty() ? whole : rest.substr(0, 30)));
    }
    /// A letter of `letters` that stands alone.
    char TakeLetter(std::string_view letters) {
        SkipBlanks();
        // The blank behind the letter is required, so that the start of a longer word isn't taken
        // for a joint or a shape. Without a match nothing but blanks is consumed.
        if (rest.size() < 2 || rest[1] != ' ' || letters.find(rest[0]) == letters.npos) return 0;
        const char letter = rest[0];
        rest.remove_prefix(1);
        return letter;
    }

    std::vector<Value> ReadValues() {
        std::vector<Value> values;
        while (true) {
            Value value{0, Take(PlusMinus)};
            SkipBlanks();
            const auto [end, error] = std::from_chars(rest.data(), rest.data() + rest.size(), value.number);
            // The first thing that isn't a number ends the values without an error. Callers check
            // the count, and what is left over meets the next sign that is expected.
            if (error != std::errc()) return values;
            rest.remove_prefix(static_cast<std::size_t>(end - rest.data()));
            values.push_back(value);
        }
    }
    Place ReadPlace(std::size_t count) {
        // The letter is stored in the reader, so it holds for later places and parts, too. In `R 0
        // 0 0 .1, L 0 0 0 .1` the first ball is in the right hand, and whatever follows starts
        // with the left.
        if (const char named = TakeLetter("PBNRLHFG")) joint = named;
        Place place{joint, ReadValues()};
        if (place.values.size() < count) Fail("A number is missing");
        return place;
    }

    void ReadColor() {
        const bool shines = Take("*");
        SkipBlanks();
        std::size_t length = 0;
        while (length < rest.size() && std::islower(static_cast<unsigned char>(rest[length]))) ++length;
        if (length < 2) return;  // a single letter, like `o`, is no colour
        const auto paint = Engine::ParseEnum<Paint>(rest.substr(0, length));
        if (!paint) Fail("An unknown colour stands");
        rest.remove_prefix(length);
        look.paint = *paint;
        look.shines = shines;
        constexpr float Lighter = 1.25f, Darker = 0.72f;
        // The minus counts with a blank behind it, as it could otherwise belong to a number. A
        // colour without a sign sets the light back to 1.
        look.light = rest.starts_with('+') ? Lighter : rest.starts_with("- ") ? Darker : 1;
        if (look.light != 1) rest.remove_prefix(1);
    }

    void ReadPart() {
        ReadColor();
        if (TakeLetter("=")) {
            const Place box = ReadPlace(6);
            const float turn = box.values.size() > 6 ? box.values[6].number : 0;
            ForEachSign(box, box, [&](const std::array<float, 3>& signs, bool isRight) {
                Part part = look;
                part.isBox = true;
                part.turn = turn;
                part.first = {box.GetJoint(isRight), box.At(signs), 0};
                // The second place carries half the sizes here, which is why signs aren't applied
                // to it.
                part.second = {part.first.joint, {box.values[3].number, box.values[4].number, box.values[5].number}, 0};
                body.push_back(part);
            });
            return;
        }
        if (TakeLetter("o")) {
            const Place ring = ReadPlace(5);
            AddRing(ring);
            return;
        }
        const Place first = ReadPlace(4);
        // Without a comma both balls are the same, which makes a single ball of the part.
        const Place second = Take(",") ? ReadPlace(4) : first;
        Vec3 squeeze{1, 1, 1};
        if (Take("/")) {
            const std::vector<Value> values = ReadValues();
            if (values.size() != 3) Fail("Three numbers are expected");
            squeeze = {values[0].number, values[1].number, values[2].number};
        }
        ForEachSign(first, second, [&](const std::array<float, 3>& signs, bool isRight) {
            Part part = look;
            part.first = {first.GetJoint(isRight), first.At(signs), first.values[3].number};
            part.second = {second.GetJoint(isRight), second.At(signs), second.values[3].number};
            part.squeeze = squeeze;
            body.push_back(part);
        });
    }

    void AddRing(const Place& ring) {
        constexpr int Count = 10;
        const Vec3 middle = ring.At({1, 1, 1});
        // The ring stands upright in x and y of its joint. Neighbouring balls are 36 degrees
        // apart, and the tenth part ends at 360 degrees, where the first began.
        const auto at = [&](int i) {
            const Engine::Vec2 way = Engine::DirectionOf(360.0f / Count * static_cast<float>(i));
            return Part::Ball{ring.GetJoint(true), middle + Vec3{way.x, way.y, 0} * ring.values[3].number,
                              ring.values[4].number};
        };
        for (int i = 0; i < Count; ++i) {
            Part part = look;
            part.first = at(i);
            part.second = at(i + 1);
            body.push_back(part);
        }
    }

    /// Limbs are pairs, too: the right one belongs to the positive x.
    template <class F>
    static void ForEachSign(const Place& first, const Place& second, F&& add) {
        const auto hasBoth = [&](std::size_t axis) {
            return first.values[axis].hasBothSigns || second.values[axis].hasBothSigns;
        };
        // A sign on either place is enough, and a paired joint doubles the part even without one.
        // `H ±.2 0 1 .1` gives two parts, at x 0.2 in the right hand and at -0.2 in the left; `B
        // ±.2 ±.3 0 .1` gives four.
        const bool isPaired = hasBoth(0) || first.IsPaired() || second.IsPaired();
        for (const float x : {1.0f, -1.0f}) {
            if (x < 0 && !isPaired) continue;
            for (const float y : {1.0f, -1.0f}) {
                if (y < 0 && !hasBoth(1)) continue;
                for (const float z : {1.0f, -1.0f}) {
                    if (z < 0 && !hasBoth(2)) continue;
                    add({x, y, z}, x > 0);
                }
            }
        }
    }

    std::string_view rest;
    const std::string_view whole;
    char joint = 'P';
    Part look;  // the colour that holds until another is named
    Body body;
};

}  // namespace

Body ReadBody(std::string_view list) { return Reader(list).ReadAll(); }

}  // namespace Client
