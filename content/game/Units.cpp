// The units that no player controls: minions, the jungle and its camps, buildings, temples, what skills summon.
//
// Ranges are in centimetres, speeds in centimetres a second. An attack speed of 50 is half as fast again as one of 0.
#include "content/Packer.h"
#include "content/game/Notation.h"
#include "game/Parameters.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

// Goes to `Document` with each unit's statuses and is the MaxLevel of the camps. `temper` in
// `PackJungle` writes its own MaxLevel of 15 out by hand, so change the two together.
constexpr int HighestUnitLevel = 15;

// One row of a table below. The enum is a template parameter, so a table of towers can't take a
// minion's id, and `PackUnits` knows from the table alone which ids to walk.
template <Engine::NamedEnum Id>
struct Unit {
    Id id;
    // In the notation that `Document` reads: names from `Status`, each with a number, a range such
    // as 450..1100 or a list in brackets.
    const char* statuses;
};

/// The tutorials' copies of a unit have its name with something before or after it.
template <Engine::NamedEnum Id>
bool IsCopyOf(Id id, std::string_view name) {
    // Looks anywhere in the name, and a name contains itself, so the unit's own id passes too: RAK
    // matches both RAK and RAKTUT. A short name in a table therefore claims each id of its enum
    // that contains it.
    return NameOf(id).find(name) != std::string_view::npos;
}

/// Packs a document for each id of a table: that of the unit, or of the one that it is a copy of; else an empty one.
template <Engine::NamedEnum Id, std::size_t Count>
void PackUnits(Packer& out, const char* bundle, const Unit<Id> (&units)[Count], const Json& common = {}) {
    for (Id id : Engine::ValuesOf<Id>()) {
        // Stays an empty object if no row matches; `common` isn't added then either.
        Json document = Json::Parse("{}");
        for (const Unit<Id>& unit : units) {
            // The search doesn't stop at the first match. If the names of two rows are both part
            // of an id's name, the later row replaces the document of the earlier one, so the more
            // specific name belongs further down.
            if (!IsCopyOf(id, NameOf(unit.id))) continue;
            document = Document<Status>(unit.statuses, HighestUnitLevel);
            for (const auto& [key, value] : common.Members()) document.Set(key, value);
        }
        // Under the id's own name, not the row's: RAKTUT gets an entry of its own with the numbers
        // of RAK.
        out.AddJson(bundle, std::string(NameOf(id)), document);
    }
}

// Each table goes to `PackUnits` with the bundle of its kind. The fountain and the buildings'
// multipliers have no table of ids, so they are added directly under fixed names.
void PackLanes(Packer& out) {
    // Minions that fight hand to hand, that shoot, and rams; then the same again, stronger, for lanes whose buildings
    // have fallen.
    constexpr Unit<MinionId> Minions[] = {
        {MinionId::MNI001,
         "MaxHp 450..1100, AttackDamage 18..48, Armor 5..25, MagicDefense 5..20, AttackSpeed 10, "
         "MovementSpeed 300, AttackRange 150, VisionRange 900, GoldBounty 38..60, ExpBounty 55..80"},
        {MinionId::MNI002,
         "MaxHp 300..700, AttackDamage 24..62, Armor 0..10, MagicDefense 0..10, AttackSpeed 5, "
         "MovementSpeed 300, AttackRange 500, VisionRange 900, GoldBounty 30..50, ExpBounty 40..60"},
        {MinionId::MNI003,
         "MaxHp 900..2300, AttackDamage 45..110, Armor 20..45, MagicDefense 0..10, AttackSpeed 0, "
         "MovementSpeed 300, AttackRange 450, VisionRange 900, GoldBounty 70..110, ExpBounty 80..120"},
        {MinionId::MNI004,
         "MaxHp 1200..2600, AttackDamage 60..130, Armor 30..60, MagicDefense 20..40, AttackSpeed 20, "
         "MovementSpeed 320, AttackRange 150, VisionRange 900, GoldBounty 45..70, ExpBounty 60..90"},
        {MinionId::MNI005,
         "MaxHp 800..1700, AttackDamage 80..170, Armor 10..25, MagicDefense 10..25, AttackSpeed 15, "
         "MovementSpeed 320, AttackRange 500, VisionRange 900, GoldBounty 40..60, ExpBounty 50..70"},
        {MinionId::MNI006,
         "MaxHp 2200..4800, AttackDamage 130..260, Armor 40..70, MagicDefense 10..25, AttackSpeed 0, "
         "MovementSpeed 320, AttackRange 450, VisionRange 900, GoldBounty 90..140, ExpBounty 90..130"},
    };
    PackUnits(out, "data/minion", Minions);

    // Outer, middle and inner towers.
    constexpr Unit<TowerId> Towers[] = {
        {TowerId::TWR001,
         "MaxHp 3200, AttackDamage 150, Armor 60, MagicDefense 60, AttackSpeed 0, AttackRange 750, "
         "VisionRange 1100, GoldBounty 600, ExpBounty 250"},
        {TowerId::TWR002,
         "MaxHp 3800, AttackDamage 180, Armor 70, MagicDefense 70, AttackSpeed 0, AttackRange 750, "
         "VisionRange 1100, GoldBounty 700, ExpBounty 300"},
        {TowerId::TWR003,
         "MaxHp 4400, AttackDamage 210, Armor 80, MagicDefense 80, AttackSpeed 0, AttackRange 750, "
         "VisionRange 1100, GoldBounty 800, ExpBounty 350"},
    };
    // Each tower further in has 600 MaxHp, 30 AttackDamage and 10 of both defences more than the
    // one before, and pays 100 gold and 50 experience more. The ranges stay the same.
    PackUnits(out, "data/building/tower", Towers);
    constexpr Unit<AncientId> Ancients[] = {
        {AncientId::ANC001,
         "MaxHp 12000, AttackDamage 240, Armor 90, MagicDefense 90, AttackSpeed 0, AttackRange 850, "
         "VisionRange 1300"},
    };
    PackUnits(out, "data/building/ancient", Ancients);
    constexpr Unit<MegaAncientId> MegaAncients[] = {
        {MegaAncientId::MEGA001,
         "MaxHp 12000, AttackDamage 350, AbilityPower 150, Armor 100, MagicDefense 100, AttackSpeed 0, "
         "AttackRange 1000, VisionRange 1500, Skill [10 11 12]"},
    };
    // Radius comes in through `common`, so each id that matches MEGA001 gets it.
    PackUnits(out, "data/building/megaancient", MegaAncients, Json().Set("Radius", 300));
    // The damage in percent, by how often the building has hit the same hero.
    out.AddJson("data/building/common", "BuildingDamageMultiplier",
                Json().Set("AttackMultiplier", Json::Parse("[100, 130, 160, 190, 220]")));
    // No level is passed, as the text has no ranges. The same goes for the camps and temples
    // below.
    out.AddJson("data/fountain", "Fountain",
                Document<Status>("AttackDamage 1500, Armor 100, MagicDefense 100, AttackRange 900, VisionRange 1500"));

    constexpr Unit<SummonedUnitId> Summoned[] = {
        {SummonedUnitId::SU_SKI02902_1,
         "MaxHp 400..900, AttackDamage 30..80, AttackSpeed 20..40, MovementSpeed 340, "
         "AttackRange 150, VisionRange 700"},
        {SummonedUnitId::SU_SKI02912_1,
         "MaxHp 600..1200, AttackDamage 50..110, AttackSpeed 30..60, MovementSpeed 360, "
         "AttackRange 150, VisionRange 700"},
    };
    // By the scale at the top, the AttackSpeed of 60 at the end of the second range means 1.6
    // times the speed of 0. Neither row has a bounty.
    PackUnits(out, "data/summonedunit", Summoned);
}
// `PackLanes` is local to this file and nothing else here names it: without this line its
// documents wouldn't be packed.
CONTENT(PackLanes);

// Packs the units first, then the camps, then the temples. A camp knows its creeps only by the
// number of their id and by how many there are, so their strength is changed in the table of
// creeps alone.
void PackJungle(Packer& out) {
    // Goes to creeps, raksasas and yaksas alike as `common`, so a change here reaches all three
    // tables.
    const Json temper = Json::Parse(R"({"MaxLevel": 15, "OutsideCampTime": 2, "HitterRememberTime": 5,
        "HitterAssistTime": 10, "HealInterval": 0.5, "HealPercentage": 10})");
    constexpr Unit<CreepId> Creeps[] = {
        {CreepId::CRE001,
         "MaxHp 900..2600, AttackDamage 40..110, Armor 10..40, MagicDefense 10..40, AttackSpeed 0, "
         "MovementSpeed 330, AttackRange 150, GoldBounty 70..110, ExpBounty 90..150"},
        {CreepId::CRE002,
         "MaxHp 700..2000, AttackDamage 50..130, Armor 5..25, MagicDefense 15..50, AttackSpeed 10, "
         "MovementSpeed 330, AttackRange 450, GoldBounty 70..110, ExpBounty 90..150"},
        {CreepId::CRE003,
         "MaxHp 450..1300, AttackDamage 28..75, Armor 5..20, MagicDefense 5..20, AttackSpeed 20, "
         "MovementSpeed 350, AttackRange 400, GoldBounty 38..60, ExpBounty 45..80"},
        {CreepId::CRE004,
         "MaxHp 1500..4200, AttackDamage 70..180, Armor 20..60, MagicDefense 20..60, AttackSpeed 0, "
         "MovementSpeed 320, AttackRange 175, GoldBounty 100..150, ExpBounty 140..230"},
        {CreepId::CRE005,
         "MaxHp 1400..4000, AttackDamage 75..190, Armor 15..50, MagicDefense 30..70, AttackSpeed 0, "
         "MovementSpeed 320, AttackRange 450, GoldBounty 100..150, ExpBounty 140..230"},
    };
    PackUnits(out, "data/creep", Creeps, temper);
    constexpr Unit<RaksasaId> Raksasas[] = {
        {RaksasaId::RAK,
         "MaxHp 5000..14000, AttackDamage 160..380, AbilityPower 60..180, Armor 40..90, MagicDefense 40..90, "
         "AttackSpeed 0, "
         "MovementSpeed 300, AttackRange 250, GoldBounty 200, ExpBounty 400, Skill [1 2]"},
    };
    PackUnits(out, "data/rakshasa", Raksasas, temper);
    constexpr Unit<YaksaId> Yaksas[] = {
        {YaksaId::YAK,
         "MaxHp 6000..16000, AttackDamage 180..420, AbilityPower 60..180, Armor 50..100, MagicDefense 50..100, "
         "AttackSpeed 0, "
         "MovementSpeed 300, AttackRange 300, GoldBounty 250, ExpBounty 500, Skill [3]"},
    };
    PackUnits(out, "data/yaksha", Yaksas, temper);

    // The loop below takes the fields apart by position, so their order matters. Each count is at
    // least 1, which gives every camp a place and a turn.
    constexpr struct {
        CreepCampId id;
        CreepId creep;
        int count;
    } Camps[] = {{CreepCampId::Camp01, CreepId::CRE001, 2},
                 {CreepCampId::Camp02, CreepId::CRE004, 1},
                 {CreepCampId::Camp03, CreepId::CRE003, 3},
                 {CreepCampId::Camp04, CreepId::CRE002, 2},
                 {CreepCampId::Camp05, CreepId::CRE005, 1}};
    const Json none = Json::Parse("{}"), turn = Json().Set("y", 45);
    out.AddJson("data/creepcamp", "None", none);
    // Unlike `PackUnits`, this walks the table and not the enum: a new `CreepCampId` gets a
    // document only once it has a row.
    for (const auto& [id, creep, count] : Camps) {
        Json camp = Document<Status>("AttackRange 700");
        camp.Set("MaxLevel", HighestUnitLevel).Set("CreepID", static_cast<int>(creep)).Set("CreepCount", count);
        Json places, turns;
        for (int i = 0; i < count; ++i) {
            // Creeps stand 1.5 apart in a row centred on the camp, every second one moved by 1.
            // Three stand at -1.5, 0 and 1.5, two at -0.75 and 0.75, a single one at 0. The 0.75
            // has to stay half of the 1.5, or the row is off centre.
            places.Add(Point(i * 1.5 - (count - 1) * 0.75, i % 2 ? 1 : 0));
            // One turn for each place keeps the two lists the same length.
            turns.Add(turn);
        }
        camp.Set("CreepSpawnPositionOffset", places).Set("CreepSpawnRotation", turns);
        out.AddJson("data/creepcamp", std::string(NameOf(id)), camp);
    }
    // The caller gives the keys because the two kinds of camp don't spell them alike: RaksasaID,
    // but YakshaID. `boss` is `auto` so that ids of both enums fit. The turn is set as it is,
    // where a creep camp has a list of them.
    const auto bossCamp = [&turn](const char* bossKey, auto boss, const char* turnKey) {
        return Document<Status>("AttackRange 800")
            .Set("MaxLevel", HighestUnitLevel)
            .Set(bossKey, static_cast<int>(boss))
            .Set(turnKey, turn);
    };
    out.AddJson("data/rakshasacamp", "None", none);
    out.AddJson("data/rakshasacamp", "RAKCamp", bossCamp("RaksasaID", RaksasaId::RAK, "RaksasaSpawnRotation"));
    // Points to the tutorial's own id, whose document `PackUnits` has filled from the row of RAK.
    out.AddJson("data/rakshasacamp", "RAKCampTut", bossCamp("RaksasaID", RaksasaId::RAKTUT, "RaksasaSpawnRotation"));
    out.AddJson("data/yakshacamp", "None", none);
    out.AddJson("data/yakshacamp", "YAKCamp", bossCamp("YakshaID", YaksaId::YAK, "YakshaSpawnRotation"));
    out.AddJson("data/yakshacamp", "YAKCampTut", bossCamp("YakshaID", YaksaId::YAKTUT, "YakshaSpawnRotation"));

    out.AddJson("data/temple", "None", none);
    // The names in this text are those of `TempleParameter`, not of `Status`. A CaptureRadius of
    // 300 is three metres.
    out.AddJson("data/temple", "BuffTemple",
                Document<TempleParameter>(
                    "CaptureRadius 300, CaptureDuration 6, Cooldown 120, ShieldBaseAmount 150, "
                    "ShieldMaxHPMultiplier 0.08, ShieldReturnTime 8, BurnBaseDamage 20, BurnMaxHPMultiplier 0.01, "
                    "BurnDamageType 1, BurnTickInterval 1, WindAuraRange 800"));
    out.AddJson("data/temple", "ArtifactTemple",
                Document<TempleParameter>(
                    "CaptureRadius 300, CaptureDuration 6, Cooldown 150, HealingBaseAmount 60, "
                    "HealingMaxHPMultiplier 0.03, HealingTickInterval 1, HealingDuration 5, VisionTickInterval 1, "
                    "VisionDuration 10, VisionArea 1500, TeleportationDelay 3"));
}
// Shares no state with `PackLanes`, so neither needs the other to have run first.
CONTENT(PackJungle);

}  // namespace
}  // namespace Content
