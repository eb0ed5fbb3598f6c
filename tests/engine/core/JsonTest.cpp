/*
 * Follows Json values from text to numbers, truth and vectors, and back to text. Conversions never
 * fail: what doesn't fit becomes zero, false or the nearest limit. Lookups don't fail either,
 * since an absent value can be asked further. Only parsing reports an error, through an optional
 * string, and returns a value that doesn't exist.
 */
#include "engine/core/Json.h"

#include <gtest/gtest.h>

#include "engine/core/Maths.h"

namespace Engine {
namespace {

TEST(Json, ConvertsValues) {
    constexpr int Most = std::numeric_limits<int>::max();
    // Numbers and texts holding numbers convert alike, and ToText keeps the spelling, as in 2.90.
    // Truth doesn't follow the number: 0 is true, while False in any of its spellings here, null,
    // empty text and lists are false.
    const struct {
        const char* json;
        int whole;
        float real;
        bool truth;
        const char* text;
    } cases[] = {
        {"7", 7, 7, true, "7"},
        {"0", 0, 0, true, "0"},
        {"2.90", 2, 2.9f, true, "2.90"},
        {"-2.9", -2, -2.9f, true, "-2.9"},
        {"1.5e3", 1500, 1500, true, "1.5e3"},
        {"3000000000", Most, 3e9f, true, "3000000000"},
        {"-1e30", -Most - 1, -1e30f, true, "-1e30"},
        {R"("1e999")", Most, std::numeric_limits<float>::max(), true, "1e999"},
        {R"("1e-999")", 0, 0, true, "1e-999"},
        {R"("15")", 15, 15, true, "15"},
        {R"(" +2.5 ")", 2, 2.5f, true, " +2.5 "},
        {R"("15x")", 0, 0, true, "15x"},
        {R"("inf")", 0, 0, true, "inf"},
        {R"("TRUE")", 0, 0, true, "TRUE"},
        {R"("False")", 0, 0, false, "False"},
        {R"("")", 0, 0, false, ""},
        {"true", 0, 0, true, "true"},
        {"false", 0, 0, false, "false"},
        {"null", 0, 0, false, ""},
        {R"([1, "a"])", 0, 0, false, R"([1,"a"])"},
    };
    for (const auto& [json, whole, real, truth, text] : cases) {
        const Json value = Json::Parse(json);
        EXPECT_EQ(value.ToInt(), whole) << json;
        EXPECT_EQ(value.ToFloat(), real) << json;
        EXPECT_EQ(value.ToBool(), truth) << json;
        EXPECT_EQ(value.ToText(), text) << json;
    }
    // A detour through double would round this up to 2^63, which no longer fits.
    EXPECT_EQ(Json::Parse("9223372036854775807").ToInt64(), std::numeric_limits<std::int64_t>::max());
}

TEST(Json, KeepsOrderAndTellsAbsentFromNull) {
    // Written without spaces, as Write does it, so that both can be compared letter by letter;
    // 1.50 must keep its zero.
    constexpr std::string_view Text = R"({"z":1.50,"a":null,"list":[10,{"k":"\"é\n"}],"b":{}})";
    const Json data = Json::Parse(Text);
    EXPECT_EQ(data.Write(), Text);
    EXPECT_EQ(data.Members()[0].name, "z");
    EXPECT_TRUE(data["a"].Exists() && data["a"].IsNone());
    EXPECT_FALSE(data["none"].Exists());
    EXPECT_EQ(data["list"][1]["k"].ToText(), "\"é\n");
    // A wrong index gives an absent value, and each further step on it stays absent.
    EXPECT_FALSE(data["list"][-1]["k"]["deeper"][5].Exists());
}

TEST(Json, FindsMembersOfLargeObjects) {
    Json data;
    for (int i = 0; i < 1000; ++i) data.Set(std::to_string(i), i);
    // Replaces the member in its place, so the count below is still 1000.
    data.Set("500", "changed");
    const Json copy = Json::Parse(data.Write());
    EXPECT_EQ(copy.Members().size(), 1000u);
    EXPECT_EQ(copy["999"].ToInt(), 999);
    EXPECT_EQ(copy["500"].ToText(), "changed");
    EXPECT_FALSE(copy["1000"].Exists());
}

TEST(Json, IsBuiltInOrder) {
    // 2^63 is one more than the largest int64, so it must be written as unsigned.
    const Json data = Json().Set("PlayerId", "G:1").Set("Timestamp", std::uint64_t(1) << 63).Set("on", true);
    // Setting a name again changes its value but keeps its position. The float is written as 0.1,
    // without the stray digits it would show as a double.
    EXPECT_EQ(Json(data).Set("PlayerId", Json().Add(0.1f).Add(2.0).Add(nullptr)).Write(),
              R"({"PlayerId":[0.1,2,null],"Timestamp":9223372036854775808,"on":true})");
}

TEST(Json, TellsWhatIsWrongWithAText) {
    // A parser that calls itself for each bracket without a limit would run out of stack here.
    std::string deep(100000, '[');
    for (const std::string& text :
         {std::string(), std::string("{\"a\":}"), std::string("{} x"), std::string("[1,]"), deep}) {
        std::string error;
        EXPECT_FALSE(Json::Parse(text, &error).Exists());
        EXPECT_NE(error, "") << text.substr(0, 10);
    }
}

TEST(Json, FillsVectorsAndColors) {
    Vec3 place;
    EXPECT_TRUE(ReadField(place, Json::Parse("[1, 2.5, -3]")));
    EXPECT_EQ(place, (Vec3{1, 2.5f, -3}));
    // Too few numbers: the reading is refused and place keeps all its old values.
    EXPECT_FALSE(ReadField(place, Json::Parse("[4, 5]")));
    EXPECT_EQ(place, (Vec3{1, 2.5f, -3}));
    Vec2 point;
    EXPECT_TRUE(ReadField(point, Json::Parse(R"({"x": 3, "y": 4})")));
    EXPECT_EQ(point, (Vec2{3, 4}));
    Color color;
    EXPECT_TRUE(ReadField(color, "#ff0000"));
    EXPECT_EQ(color, Color::FromBytes(255, 0, 0));
}

}  // namespace
}  // namespace Engine
