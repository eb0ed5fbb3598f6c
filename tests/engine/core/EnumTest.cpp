/*
 * Declares two enums through the macros, a plain one with an alias and gaps and one of flags, and
 * checks the way from value to text and back. Undeclared values are covered as well, since they
 * turn into numbers in both directions.
 */
#include "engine/core/Enum.h"

#include <gtest/gtest.h>

namespace Trophies {

// Silver follows Gold as 4. Twin shares the 3 of Gold, so it can be read, but the value is written
// with the name declared first.
ENGINE_ENUM(Prize, std::uint8_t, Gold = 3, Silver, Twin = 3, Diamond = 1 ENGINE_DESCRIPTION("Diamond, the best"),
            Shame = 200);
ENGINE_ENUM(Mark, std::int32_t, None = 0, Aura = 1, Hidden = 2, Stack = 8, Both = 3);
ENGINE_ENUM_FLAGS(Mark);

}  // namespace Trophies

namespace {

using Trophies::Mark, Trophies::Prize;

TEST(Enum, ValuesHaveNamesTextsAndDescriptions) {
    struct {
        int value;
        std::string name, text, description;
    } const cases[] = {
        {1, "Diamond", "Diamond", "Diamond, the best"},
        {3, "Gold", "Gold", "Gold"},
        {4, "Silver", "Silver", "Silver"},
        {5, "", "5", "5"},
    };
    for (const auto& [value, name, text, description] : cases) {
        SCOPED_TRACE(value);
        EXPECT_EQ(NameOf(Prize(value)), name);
        EXPECT_EQ(TextOf(Prize(value)), text);
        EXPECT_EQ(DescriptionOf(Prize(value)), description);
        EXPECT_EQ(IsDeclared(Prize(value)), !name.empty());
    }
    // The values come in ascending order, not as declared, and the shared 3 appears once.
    EXPECT_EQ(Engine::ValuesOf<Prize>(), (std::vector{Prize::Diamond, Prize::Gold, Prize::Silver, Prize::Shame}));
}

TEST(Enum, TextsGiveValues) {
    // Case and outer spaces don't matter. Numbers need not be declared but must fit the underlying
    // eight bits: 255 does, 256 and -1 don't. A list is refused, as Prize is no set of flags.
    const std::pair<std::string_view, std::optional<Prize>> prizes[] = {
        {"Gold", Prize::Gold},
        {"sILVER", Prize::Silver},
        {"Twin", Prize::Gold},
        {" shame ", Prize::Shame},
        {"7", Prize(7)},
        {"255", Prize(255)},
        {"256", {}},
        {"-1", {}},
        {"4x", {}},
        {"", {}},
        {"Gol", {}},
        {"Golden", {}},
        {"Gold, Silver", {}},
    };
    for (const auto& [text, value] : prizes) EXPECT_EQ(Engine::ParseEnum<Prize>(text), value) << text;
}

TEST(Enum, FlagSetsListTheirNames) {
    // 11 is 3 + 8 and becomes "Both, Stack", as the wider name replaces Aura and Hidden. 17
    // contains the undeclared 16, so the whole value is written as a number.
    const std::pair<std::string_view, int> texts[] = {{"None", 0}, {"Aura, Stack", 9}, {"Both, Stack", 11},
                                                      {"Both", 3}, {"16", 16},         {"17", 17}};
    for (const auto& [text, value] : texts) {
        EXPECT_EQ(TextOf(Mark(value)), text);
        EXPECT_EQ(Engine::ParseEnum<Mark>(text), Mark(value));
    }
    EXPECT_EQ(Engine::ParseEnum<Mark>("stack,AURA"), Mark(9));
    EXPECT_FALSE(Engine::ParseEnum<Mark>("Aura, Aurora"));

    Mark set = Mark::Aura | Mark::Stack;
    set &= ~Mark::Aura;
    // Both needs bits 1 and 2. The set holds 8 + 2 here, and having just one of them is not
    // enough.
    EXPECT_TRUE(HasFlag(set, Mark::Stack) && !HasFlag(set | Mark::Hidden, Mark::Both));
}

}  // namespace
