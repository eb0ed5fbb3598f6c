// Ids that look like mistakes but aren't: numbers travel in messages, names are those of documents.
#include <gtest/gtest.h>

#include "game/BuffType.h"
#include "game/ObjectFilterFlag.h"
#include "game/ids/BuffId.h"
#include "game/ids/SpecialEventId.h"

namespace {

using namespace Game;

// Names can't be worked out from numbers: 11033 belongs to SKI01104, and MAN_BUFF_START reads back
// as SKI_BUFF_END. Parsing also takes a name that differs from the enumerator's, Impact for DPS.
TEST(Ids, NumbersAndNamesBreakTheirRules) {
    const std::pair<BuffId, std::string_view> buffs[] = {
        {BuffId(11033), "SKI01104_Corruption"},
        {BuffId(19011), "SKI01921_Knockup"},
        {BuffId(2022102), "EPAS2210_HealingReduction"},
        {BuffId::MAN_BUFF_START, "SKI_BUFF_END"},
        {BuffId(11041), ""},
    };
    for (const auto& [buff, name] : buffs) EXPECT_EQ(BuffIdUtil::AsString(buff), name);
    EXPECT_EQ(Engine::ParseEnum<SpecialSkillEventId>("SKI01102_Impact"), SpecialSkillEventId::SKI01102_DPS);
}

// Names joined by commas are combined bit by bit, so Enemy and Ksatriya together equal the single
// value EnemyKsatriya.
TEST(Ids, DocumentsJoinFlags) {
    EXPECT_EQ(Engine::ParseEnum<BuffFlag>("Aura, Stack"), BuffFlag::Aura | BuffFlag::Stack);
    EXPECT_EQ(Engine::ParseEnum<ObjectFilterFlag>("Enemy, Ksatriya"), ObjectFilterFlag::EnemyKsatriya);
}

}  // namespace
