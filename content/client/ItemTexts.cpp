// What players read about things: the battle's items and spells, runes, mounts, maps, frames, and the inventory.
#include "client/ids/AvatarId.h"
#include "client/ids/ItemId.h"
#include "client/ids/MapSkinId.h"
#include "content/Packer.h"
#include "content/client/Goods.h"
#include "content/game/Skills.h"
#include "engine/core/Format.h"
#include "game/BuffType.h"
#include "game/ids/BuffId.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/MantraId.h"
#include "game/ids/RuneId.h"
#include "game/ids/VahanaSkinId.h"
#include "game/tables/BuffData.h"

namespace Content {

namespace {

using namespace Client;
using namespace Game;

/// English, Indonesian
using Pair = std::array<const char*, 2>;

// Packs names and descriptions of equipment, buffs, mantras, runes, mounts, maps, frames and
// inventory items. Constant tables hold the words, and the packing functions match ids to rows: by
// the id itself, by its beginning, by the digits of its number or by its place in the enumeration.
// Row is the shape that mantras, mounts, maps, frames and inventory items share, and PackRow
// writes it. Texts of buffs and white runes also read MakeBuff, so they follow the buffs' data.
template <class Id>
struct Row {
    Id id;
    // Plain pointers that own nothing. The strings have to live until PackRow returns.
    const char *name, *indonesianName;
    const char *description, *indonesianDescription;
};

// Writes the description twice, as Description and as Info, so the two always agree. When the row
// is given as a braced list, the compiler can't deduce Id, so the calls for frames and inventory
// items name it.
template <class Id>
void PackRow(Packer& out, const char* kind, const Row<Id>& row) {
    out.AddTexts(kind, TextOf(row.id),
                 {{"Name", row.name, row.indonesianName},
                  {"Description", row.description, row.indonesianDescription},
                  {"Info", row.description, row.indonesianDescription}});
}

// Of the equipment, only NONE gets a name in this function. The active effects share one name and
// one description, so a new one needs no row but says the same as the others.
void PackEquipmentTexts(Packer& out) {
    out.AddTexts("equipmentflavor", TextOf(EquipmentId::NONE), {{"Name", "Nothing", "Kosong"}});
    for (const EquipmentActiveId id : Engine::ValuesOf<EquipmentActiveId>()) {
        out.AddTexts(
            "equipmentactive", TextOf(id),
            {{"Name", "Call", "Seruan"}, {"Description", "Strengthens friends nearby.", "Menguatkan kawan di dekat."}});
    }
}
CONTENT(PackEquipmentTexts);

/// What buffs do, by their types. The second text is for those that take something away.
constexpr struct {
    // The search stops at the first row with the type. A type without a row may belong only to
    // hidden buffs, otherwise PackBuffTexts throws.
    BuffType type;
    Pair more;
    // Left out, it holds two null pointers. A type needs it as soon as one of its buffs has a
    // value below zero at level 1 or, for Marked, a negative disposition.
    Pair less{};
} BuffEffects[] = {
    {BuffType::CooldownIndicator, {"Not ready yet", "Belum siap"}},
    {BuffType::Marked, {"Collected so far", "Terkumpul sejauh ini"}, {"Marked", "Ditandai"}},
    {BuffType::Track, {"Seen by the enemy", "Terlihat lawan"}},
    {BuffType::TrueVision, {"Sees who hides", "Melihat yang bersembunyi"}},
    {BuffType::Invisible, {"Can't be seen", "Tak terlihat"}},
    {BuffType::PhysicalImmunity, {"Attacks can't hurt it", "Kebal terhadap serangan"}},
    {BuffType::MagicImmunity, {"Magic can't hurt it", "Kebal terhadap sihir"}},
    {BuffType::BuffImmunity, {"Can't be stopped", "Tak dapat ditahan"}},
    {BuffType::ControlImmunity, {"Can't be stopped", "Tak dapat ditahan"}},
    {BuffType::DeathPrevention, {"Can't die", "Tak dapat mati"}},
    {BuffType::Invulnerable, {"Can't be hurt", "Tak dapat terluka"}},
    {BuffType::Untargetable, {"Can't be aimed at", "Tak dapat dibidik"}},
    {BuffType::Banish, {"Out of the fight for a while", "Keluar dari pertarungan sesaat"}},
    {BuffType::Knockup, {"Thrown into the air", "Terlempar ke udara"}},
    {BuffType::Stun, {"Can't do anything", "Tak dapat berbuat apa pun"}},
    {BuffType::OrderedMovement, {"Follows the enemy", "Mengikuti lawan"}},
    {BuffType::Silence, {"Can't use skills", "Tak dapat memakai jurus"}},
    {BuffType::Disarm, {"Can't attack", "Tak dapat menyerang"}},
    {BuffType::Root, {"Can't walk", "Tak dapat berjalan"}},
    {BuffType::Leash, {"Can't go far", "Tak dapat pergi jauh"}},
    {BuffType::MoveSpeedModifier, {"Faster", "Lebih cepat"}, {"Slower", "Lebih lambat"}},
    {BuffType::MoveSpeedModifierPercentage, {"Faster", "Lebih cepat"}, {"Slower", "Lebih lambat"}},
    {BuffType::AttackSpeedModifierPercentage,
     {"Attacks faster", "Menyerang lebih cepat"},
     {"Attacks more slowly", "Menyerang lebih lambat"}},
    {BuffType::AttackDamageModifier, {"Attacks harder", "Menyerang lebih keras"}},
    {BuffType::AttackDamageModifierPercentage, {"Attacks harder", "Menyerang lebih keras"}},
    {BuffType::AttackDamageModifierStack, {"Attacks harder", "Menyerang lebih keras"}},
    {BuffType::AttackRangeModifier, {"Longer reach", "Jangkauan lebih jauh"}},
    {BuffType::NormalAttackAoEModifier, {"Attacks hit all around", "Serangan mengenai sekitar"}},
    {BuffType::CriticalChanceModifier, {"More critical hits", "Lebih banyak serangan kritis"}},
    {BuffType::CriticalDamageModifier, {"Critical hits hurt more", "Serangan kritis lebih melukai"}},
    {BuffType::AbilityPowerModifier, {"Stronger magic", "Sihir lebih kuat"}},
    {BuffType::AbilityPowerModifierStack, {"Stronger magic", "Sihir lebih kuat"}},
    {BuffType::CooldownReductionModifier, {"Skills are ready sooner", "Jurus lebih cepat siap"}},
    {BuffType::LifestealModifier, {"Attacks restore HP", "Serangan memulihkan HP"}},
    {BuffType::SpellVamp, {"Skills restore HP", "Jurus memulihkan HP"}},
    {BuffType::HealOverTime, {"Restores HP", "Memulihkan HP"}},
    {BuffType::HpRegen, {"Restores HP", "Memulihkan HP"}},
    {BuffType::HpRegenPercentage, {"Restores HP", "Memulihkan HP"}},
    {BuffType::RegenModifierPercentage, {"Recovers sooner", "Lebih cepat pulih"}},
    {BuffType::MpRegen, {"Restores prana", "Memulihkan prana"}},
    {BuffType::MpRegenPercentage, {"Restores prana", "Memulihkan prana"}},
    {BuffType::HealingModifier, {"Heals more", "Lebih mudah pulih"}, {"Heals less", "Pulih lebih sedikit"}},
    {BuffType::DamageOverTime, {"Loses HP", "Kehilangan HP"}},
    {BuffType::Shield, {"A shield takes the damage", "Perisai menahan luka"}},
    {BuffType::DamageReductionPercentage, {"Takes less damage", "Luka lebih ringan"}},
    {BuffType::AllDamageReductionPercentage, {"Takes less damage", "Luka lebih ringan"}},
    {BuffType::ArmorModifier, {"Stronger defense", "Pertahanan lebih kuat"}},
    {BuffType::ArmorModifierStack,
     {"Stronger defense", "Pertahanan lebih kuat"},
     {"Weaker defense", "Pertahanan lebih lemah"}},
    {BuffType::MagicDefenseModifier, {"Stronger defense", "Pertahanan lebih kuat"}},
    {BuffType::MagicDefenseModifierStack,
     {"Stronger defense", "Pertahanan lebih kuat"},
     {"Weaker defense", "Pertahanan lebih lemah"}},
    {BuffType::MaxHpModifier, {"More HP", "HP lebih banyak"}},
    {BuffType::MaxHpModifierPercentage, {"More HP", "HP lebih banyak"}},
    {BuffType::MaxHpModifierStack, {"More HP", "HP lebih banyak"}},
    {BuffType::AllStatusModifier, {"Stronger", "Lebih kuat"}},
    {BuffType::BonusGoldFromKsatriya, {"More gold from heroes", "Lebih banyak emas dari pahlawan"}},
    {BuffType::BonusGoldFromMinion, {"More gold from minions", "Lebih banyak emas dari prajurit"}},
    {BuffType::BonusGoldFromCreep, {"More gold from beasts", "Lebih banyak emas dari monster hutan"}},
};

// Describes a buff by its type and by whether it gives or takes, not by its id, so two buffs of
// the same type and direction read the same. A buff that isn't hidden and that no row explains
// stops the packing with an exception.
void PackBuffTexts(Packer& out) {
    for (const BuffId id : BuffData::GetAll()) {
        const Engine::Json buff = MakeBuff(id);
        // An optional. When it is empty it matches no row, because the search wraps the rows'
        // types into optionals that hold a value.
        const auto type = Engine::ParseEnum<BuffType>(buff["Type"].ToText());
        const auto effect =
            std::ranges::find(BuffEffects, type, [](const auto& row) { return std::optional(row.type); });
        // Level 1 stands for all levels. A MoveSpeedModifier of -30 reads "Slower", one of 30
        // reads "Faster". For Marked the disposition counts too: a Negative one reads "Marked"
        // even when its value is above zero.
        const bool isLess = AtLevel(buff["Value"], 1).ToFloat() < 0 ||
                            (type == BuffType::Marked && buff["Disposition"].ToText() == "Negative");
        const bool isHidden = buff["Flag"].ToText().find("Hidden") != std::string::npos;
        // Has to stand before the row is read. A hidden buff may pass without a row, as it gets
        // empty texts.
        if (effect == std::end(BuffEffects) && !isHidden) {
            throw std::logic_error("Nothing tells players what this buff does: " + TextOf(id));
        }
        // isHidden has to be tested first: for a hidden buff, effect may be the end of the table
        // and must not be read.
        const auto [english, indonesian] = isHidden ? Pair{"", ""} : isLess ? effect->less : effect->more;
        out.AddTexts("buff", TextOf(id), {{"Description", english, indonesian}});
    }
}
CONTENT(PackBuffTexts);

// Packs the rows as they are written and doesn't go through MantraId, so a new mantra needs its
// row here to get a text from this function.
void PackMantraTexts(Packer& out) {
    using enum MantraId;
    // Amounts are plain words that nothing fills in. "Four times as much" for MAN202 has to be
    // changed by hand, in both languages, when the effect changes.
    constexpr Row<MantraId> Mantras[] = {
        {NONE, "None", "Tidak Ada", "", ""},
        {MAN001, "Journey", "Perjalanan", "Takes you to a minion or a tower of your team.",
         "Membawamu ke prajurit atau menara timmu."},
        {MAN002, "Hunter's Strike", "Hantaman Pemburu", "Deals heavy damage to a beast.",
         "Melukai monster hutan dengan telak."},
        {MAN003, "Rage", "Amarah", "You attack harder and faster for a while.",
         "Seranganmu lebih keras dan cepat sesaat."},
        {MAN004, "Cleansing", "Penyucian", "Heals friends around you.", "Memulihkan kawan di sekitarmu."},
        {MAN005, "Shelter", "Naungan", "Shields friends around you.", "Melindungi kawan di sekitarmu."},
        {MAN006, "Petrify", "Membatu", "Turns enemies around you to stone.", "Membatukan lawan di sekitarmu."},
        {MAN007, "Leap", "Lompatan", "Takes you a short way at once.", "Memindahkanmu sejauh beberapa langkah."},
        {MAN008, "Hush", "Bungkam", "One enemy can't use skills.", "Satu lawan tak dapat memakai jurus."},
        {MAN009, "Hunter's Eye", "Mata Pemburu", "Shows who hides in an area.", "Menampakkan yang bersembunyi."},
        {MAN010, "Lantern", "Lentera", "Lights an area for a long time.", "Menerangi suatu tempat cukup lama."},
        {MAN101, "Mount", "Tunggangan", "Call your mount to travel faster.", "Panggil tungganganmu agar lebih cepat."},
        {MAN102, "Rest", "Istirahat", "Heals you while you stand still.", "Memulihkanmu selama kamu diam."},
        {MAN201, "Swift Journey", "Perjalanan Cepat", "A journey that begins sooner.",
         "Perjalanan yang lebih cepat dimulai."},
        {MAN202, "Frozen Strike", "Hantaman Beku",
         "Hurts heroes, too, and slows them; beasts suffer four times as much.",
         "Juga melukai dan memperlambat pahlawan; monster hutan terluka empat kali lipat."},
    };
    for (const auto& row : Mantras) PackRow(out, "mantra", row);
}
CONTENT(PackMantraTexts);

// Names runes in two ways. Colored ones are put together from the digits of their number and share
// one description. White ones take name and description from the White table, and the seconds from
// the buff that has the rune's own name.
void PackRuneTexts(Packer& out) {
    // The index is the rune's number divided by 1000, so it has to be 0 to 3, and the order of the
    // rows must stay. Kinds is indexed by the hundreds digit in the same way, with ten rows for 0
    // to 9.
    constexpr Pair Colors[] = {{"Red", "Merah"}, {"Blue", "Biru"}, {"Green", "Hijau"}, {"Yellow", "Kuning"}};
    // The names of the signs in the runes' pictures.
    constexpr Pair Kinds[] = {
        {"Spark", "Percik"},  {"Sun", "Surya"},       {"Moon", "Bulan"},     {"Bolt", "Petir"},     {"Frost", "Beku"},
        {"Blossom", "Bunga"}, {"Clover", "Semanggi"}, {"Anchor", "Jangkar"}, {"Balance", "Imbang"}, {"Ember", "Bara"}};
    constexpr Pair Strengthens{"Strengthens every hero who bears it.", "Menguatkan setiap pahlawan yang membawanya."};
    /// {0} stands for the seconds that the rune's buff lasts.
    constexpr struct {
        // A row belongs to its rune by its place alone. One put in between would move the later
        // names and texts to other runes, so new rows go to the end. Times without {0}, such as
        // "once a minute", are fixed words and don't follow the data.
        Pair kind, description;
    } White[] = {
        {{"Sword", "Pedang"},
         {"Hits make you attack faster for {0} seconds.",
          "Serangan yang kena mempercepat seranganmu selama {0} detik."}},
        {{"Tower", "Menara"},
         {"Badly hurt, you get a shield, once a minute.",
          "Saat terluka parah, kamu mendapat perisai, sekali semenit."}},
        {{"Nova", "Nova"},
         {"A victory strengthens your attacks and skills.", "Kemenangan menguatkan serangan dan jurusmu."}},
        {{"Arrow", "Panah"},
         {"Skills that hit make you run faster for {0} seconds.",
          "Jurus yang kena mempercepat larimu selama {0} detik."}},
        {{"Skull", "Tengkorak"}, {"More gold from heroes.", "Lebih banyak emas dari pahlawan."}},
        {{"Cross", "Palang"}, {"More gold from minions.", "Lebih banyak emas dari prajurit."}},
        {{"Star", "Bintang"}, {"More gold from beasts.", "Lebih banyak emas dari monster hutan."}},
        {{"Heart", "Hati"}, {"Away from the fight you heal.", "Di luar pertarungan kamu pulih."}},
        {{"Sun", "Surya"},
         {"Away from the fight your prana comes back sooner.", "Di luar pertarungan pranamu lebih cepat pulih."}},
        {{"Moon", "Bulan"}, {"Skills are ready sooner.", "Jurus lebih cepat siap."}},
        {{"Crown", "Mahkota"}, {"Attacks heal you.", "Serangan memulihkanmu."}},
        {{"Bolt", "Petir"}, {"Skills that hurt heal you.", "Jurus yang melukai memulihkanmu."}},
        {{"Frost", "Beku"},
         {"Once hurt, you take less damage for {0} seconds.",
          "Setelah terluka, lukamu lebih ringan selama {0} detik."}},
        {{"Clover", "Semanggi"}, {"Critical hits hurt more.", "Serangan kritis lebih melukai."}},
        {{"Anchor", "Jangkar"},
         {"Saves you from death for a moment, once in 3 minutes.", "Menahanmu dari maut sesaat, sekali tiap 3 menit."}},
    };
    // Turns the order of the words around: Red and Spark become "Red Spark" in English, but
    // "Percik Merah" in Indonesian, where the color comes last. The description arrives ready, as
    // only white runes have seconds to fill in.
    const auto pack = [&out](const std::string& document, const Pair& color, const Pair& kind,
                             const std::array<std::string, 2>& does) {
        out.AddTexts("yantra", document,
                     {{"Name", fmt::format("{} {}", color[0], kind[0]), fmt::format("{} {}", kind[1], color[1])},
                      {"Description", does[0], does[1]}});
    };
    for (const RuneId id : Engine::ValuesOf<RuneId>()) {
        const int number = static_cast<int>(id);
        // Only numbers that end in 01 go on, so runes that differ in nothing but the last two
        // digits share one document.
        if (number % 100 != 1) continue;
        // The number 2301 has the color 2301 / 1000 = 2, Green, and the kind 2301 / 100 % 10 = 3,
        // Bolt, which makes "Green Bolt" and "Petir Hijau". The document's name is the first five
        // characters of the id, followed by "--".
        pack(TextOf(id).substr(0, 5) + "--", Colors[number / 1000], Kinds[number / 100 % 10],
             {Strengthens[0], Strengthens[1]});
    }
    for (const WhiteRuneId id : Engine::ValuesOf<WhiteRuneId>()) {
        // NONE has no row in White, so it has to be left out before the index is computed.
        if (id == WhiteRuneId::NONE) continue;
        // The last digit is dropped; the two before it count from 1, the index from 0. A number
        // that ends in 041 gives 4 - 1 = 3, the row for Arrow. With 15 rows, the two digits have
        // to be 01 to 15.
        const auto& [kind, description] = White[static_cast<int>(id) / 10 % 100 - 1];
        // Each white rune needs a BuffId with exactly its own name, because the optional is read
        // without a test. Taking the duration from the buff keeps the text in step with it.
        const float seconds = MakeBuff(*Engine::ParseEnum<BuffId>(NameOf(id)))["Duration"].ToFloat();
        pack(TextOf(id), {"White", "Putih"}, kind,
             {Engine::Format(description[0], seconds), Engine::Format(description[1], seconds)});
    }
}
CONTENT(PackRuneTexts);

// Mounts and maps come from written rows, so a new one needs its row. Frames go through the whole
// of FrameId and borrow their names from Patterns, so a new one needs none.
void PackMountsMapsAndFrames(Packer& out) {
    using enum VahanaSkinId;
    using enum MapSkinId;
    // Names of heroes are spelled out here: Tiger, Jasmine and Comet have to be changed along with
    // the Names table in HeroTexts.cpp.
    constexpr Row<VahanaSkinId> Mounts[] = {
        {VHN000, "Pony", "Kuda Poni", "Small, and never tired.", "Kecil, dan tak pernah lelah."},
        {VHN001, "River Ox", "Lembu Sungai", "Knows every ford.", "Kenal setiap arungan."},
        {VHN002, "Cloud Deer", "Rusa Awan", "Leaves no tracks.", "Tak meninggalkan jejak."},
        {VHNK024_01, "Ash Tiger", "Harimau Abu", "Carries Tiger alone.", "Hanya mau membawa Tiger."},
        {VHNK029_01, "White Peacock", "Merak Putih", "Carries Jasmine alone.", "Hanya mau membawa Jasmine."},
        {VHNK901_01, "Falling Star", "Bintang Jatuh", "Carries Comet alone.", "Hanya mau membawa Comet."},
    };
    for (const auto& row : Mounts) PackRow(out, "vahanaskinflavor", row);

    // The using enum lines put both enumerations into one scope, so plain NONE is the one of
    // MapSkinId. A value of that name in VahanaSkinId, too, would keep this from compiling.
    constexpr Row<MapSkinId> Maps[] = {
        {NONE, "None", "Tidak Ada", "", ""},
        {MAP001_00, "Three Rivers", "Tiga Sungai", "Where every war began.", "Awal dari segala perang."},
        {MAP001_01, "Three Rivers by Night", "Tiga Sungai Malam", "With lanterns on the water.",
         "Dengan lentera di atas air."},
        {MAP002_00, "The Long Bridge", "Jembatan Panjang", "One road, and no way around.",
         "Satu jalan, tanpa jalan lain."},
    };
    for (const auto& row : Maps) PackRow(out, "mapskinflavor", row);

    // Given out by place and not by id. A frame that enters the enumeration before others moves
    // their names on by one; a frame at the end leaves them alone.
    constexpr Pair Patterns[] = {{"Wave", "Ombak"}, {"Flame", "Api"},     {"Wind", "Angin"},  {"Leaf", "Daun"},
                                 {"Rain", "Hujan"}, {"Petal", "Kelopak"}, {"Root", "Akar"},   {"Pearl", "Mutiara"},
                                 {"Cloud", "Awan"}, {"Reef", "Karang"},   {"Dawn", "Fajar"},  {"Dusk", "Senja"},
                                 {"Thorn", "Duri"}, {"Snow", "Salju"},    {"River", "Sungai"}};
    // Stands apart, because NONE has its own words and must not use up a pattern. It is written
    // with its enumeration, since plain NONE means the one of MapSkinId here.
    PackRow<FrameId>(out, "avatarframe",
                     {FrameId::NONE, "No frame", "Tanpa bingkai", "Your picture alone.", "Gambarmu saja."});
    std::size_t place = 0;
    for (const FrameId id : Engine::ValuesOf<FrameId>()) {
        if (id == FrameId::NONE) continue;
        // The remainder starts the list again: there are 15 patterns, so the sixteenth frame, with
        // place 15, gets 15 % 15 = 0 and is a Wave like the first.
        const auto& [name, indonesianName] = Patterns[place++ % std::size(Patterns)];
        PackRow<FrameId>(out, "avatarframe",
                         {id, name, indonesianName, "Around your picture.", "Mengelilingi gambarmu."});
    }
}
CONTENT(PackMountsMapsAndFrames);

// Takes an item's name from the first fitting row of Items, and its description from that row's
// purpose, so a change in Purposes reaches all items that share the sentence.
void PackInventoryTexts(Packer& out) {
    // The values are indices into Purposes, so both have to keep the same order: Opened is 0 and
    // the first sentence, Founds is 8 and the last. Being a plain enum and not an enum class, it
    // can serve as an index without a cast.
    enum Purpose { Opened, Trial, Cheaper, Collected, Renames, RenamesGuild, Boosts, Draws, Founds };
    constexpr Pair Purposes[] = {
        {"Open it to see what is inside.", "Buka untuk melihat isinya."},
        {"Yours for a while.", "Milikmu untuk sementara."},
        {"Makes one purchase cheaper.", "Membuat satu pembelian lebih murah."},
        {"Collect them while the event lasts.", "Kumpulkan selama acara berlangsung."},
        {"For a name of your choice.", "Untuk nama pilihanmu."},
        {"Gives your guild a new name.", "Memberi serikatmu nama baru."},
        {"Matches bring you more for a while.", "Pertandingan memberimu lebih untuk sementara."},
        {"Try your luck with it in the shop.", "Adu keberuntunganmu di toko."},
        {"Founds a guild of your own.", "Mendirikan serikatmu sendiri."},
    };
    /// By the beginning of the item's id. The first row that fits counts.
    constexpr struct {
        // A longer beginning has to stand above the shorter one: with CONS001 first, an item with
        // CONS001_1 would be called an ORI Booster instead of a Lotus Booster, and with EVT first,
        // the drum and the bell would be Event Tokens. The empty beginning fits every id and has
        // to stay last, as the search isn't checked.
        std::string_view beginning;
        // The mark for days is filled in while packing. Marks in brackets, such as [Skin_Name],
        // aren't filled here and stay in the packed text.
        const char *name, *indonesianName;
        Purpose purpose;
    } Items[] = {
        {"CONS001_1", "|days|-Day Lotus Booster", "Penguat Lotus |days| Hari", Boosts},
        {"CONS001", "|days|-Day ORI Booster", "Penguat ORI |days| Hari", Boosts},
        {"CONS002", "|days|-Day Energy Booster", "Penguat Energi |days| Hari", Boosts},
        {"CONS101", "Fortune Ticket", "Tiket Hoki", Draws},
        {"CONS020", "Feast Token", "Token Pesta", Collected},
        {"CONS102", "Name Change", "Ganti Nama", Renames},
        {"CONS103", "Parinama Vrata", "Parinama Vrata", RenamesGuild},
        {"CONS104", "Restu Vrata", "Restu Vrata", Founds},
        {"CONS901", "Lotto Ticket", "Tiket Lotre", Draws},
        {"CONS902", "Hero Ticket", "Tiket Pahlawan", Cheaper},
        {"CONS903", "Skin Ticket", "Tiket Kostum", Cheaper},
        {"CONS905", "Top-up Bonus", "Bonus Isi Ulang", Cheaper},
        {"CONS", "Gift", "Hadiah", Opened},
        {"TRKS", "Trial: [Skin_Name]", "Uji Coba: [Skin_Name]", Trial},
        {"TRK", "Trial: [Ksatriya_Name]", "Uji Coba: [Ksatriya_Name]", Trial},
        {"TRVHN", "Trial: [Vahana_Name]", "Uji Coba: [Vahana_Name]", Trial},
        {"VCR", "Voucher", "Kupon", Cheaper},
        {"EVT39_01", "Thunder Drum", "Gendang Guntur", Collected},
        {"EVT39_02", "Rain Bell", "Genta Hujan", Collected},
        {"EVT39_03", "Storm Fan", "Kipas Badai", Collected},
        {"EVT39_04", "Tide Conch", "Sangkakala Pasang", Collected},
        {"EVT39_05", "Thunder Shard", "Serpihan Guntur", Collected},
        {"EVT39_06", "Rain Shard", "Serpihan Hujan", Collected},
        {"EVT39_07", "Storm Shard", "Serpihan Badai", Collected},
        {"EVT39_08", "Tide Shard", "Serpihan Pasang", Collected},
        {"EVT39_09", "Silver Thread", "Benang Perak", Collected},
        {"EVT39_10", "Cloud Ticket", "Tiket Awan", Collected},
        {"EVT35_01", "Capsule Token", "Token Kapsul", Collected},
        {"EVT35_02", "Guest Token", "Token Tamu", Collected},
        {"EVT", "Event Token", "Token Acara", Collected},
        {"", "None", "Tidak Ada", Opened},
    };
    for (const ItemId id : Engine::ValuesOf<ItemId>()) {
        const auto fits = [id](const auto& item) { return NameOf(id).starts_with(item.beginning); };
        const auto& item = *std::ranges::find_if(Items, fits);
        const auto& [description, indonesianDescription] = Purposes[item.purpose];
        // With 7 days, "|days|-Day ORI Booster" becomes "7-Day ORI Booster". DaysOf is asked for
        // each item, even when the pattern has no such mark, so it has to cope with every ItemId.
        const auto name = [id](const char* pattern) { return Engine::Fill(pattern, {{"|days|", DaysOf(int(id))}}); };
        // The strings that name returns live until the end of this statement, so their c_str
        // pointers last through the call. A Row stored in a variable first would be left with
        // dangling pointers.
        PackRow<ItemId>(
            out, "inventoryitem",
            {id, name(item.name).c_str(), name(item.indonesianName).c_str(), description, indonesianDescription});
    }
}
CONTENT(PackInventoryTexts);

}  // namespace
}  // namespace Content
