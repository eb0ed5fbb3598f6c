// The scenes of the drafts, what players read there, and their signs.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

using Engine::Json;
namespace Palette = Engine::Palette;

// Packs what the two drafts need: a scene for each, the words players read there, and signs for
// the phases, the banners and the countdown. One helper builds both scenes, which differ in name
// and controller alone. Scenes and words go in without a look at what is already packed, while the
// pictures only fill gaps, which is why the last function is registered in another way than the
// first two.
void PackDraftingScenes(Packer& out) {
    const auto add = [&out](const char* scene, const char* controller) {
        Json roots;
        // The two roots differ in their class alone, the controller first and the error handler
        // second. Neither gets any fields.
        for (const char* type : {controller, "Menu::Shell::MenuErrorHandler"}) {
            roots.Add(Json().Set("class", type).Set("plain", true));
        }
        roots.Add(Json()
                      .Set("name", "music")
                      .Set("world", true)
                      .Set("class", "Client::BGM")
                      .Set("fields", Json().Set("bgm", "Play_BGM_Ksatriya_Selection")));
        out.AddScene(scene, Json().Set("roots", roots));
    };
    add("scene/blindpick", "Menu::Match::BlindPickDraftingController");
    add("scene/banpick", "Menu::Match::BanPickDraftingController");
}
CONTENT(PackDraftingScenes);

void PackDraftingWords(Packer& out) {
    // battledrafting_lackofrole and battledrafting_toomuchrole stop where a role's name would
    // stand and hold no mark for it, so in both languages the text has to work with the role at
    // its end. Turns have three texts for banning and three for picking: the Datta team, the Khara
    // team and the player.
    out.AddWords({
        {"battledrafting_all", "All", "Semua"},
        {"battledrafting_ban", "Ban", "Larang"},
        {"battledrafting_banned", "Bans", "Larangan"},
        {"battledrafting_choose", "Choose your hero", "Pilih pahlawanmu"},
        {"battledrafting_customization", "Looks", "Penampilan"},
        {"battledrafting_customize", "Prepare", "Persiapan"},
        {"battledrafting_dattaturntoban", "Datta Team's turn to ban", "Giliran Tim Datta melarang"},
        {"battledrafting_dattaturntopick", "Datta Team's turn to pick", "Giliran Tim Datta memilih"},
        {"battledrafting_heroes", "Heroes", "Pahlawan"},
        {"battledrafting_items", "Items", "Barang"},
        {"battledrafting_kharaturntoban", "Khara Team's turn to ban", "Giliran Tim Khara melarang"},
        {"battledrafting_kharaturntopick", "Khara Team's turn to pick", "Giliran Tim Khara memilih"},
        {"battledrafting_lackofrole", "Your team needs a", "Timmu butuh"},
        {"battledrafting_leave", "The draft isn't responding. Do you want to go back to the menus?",
         "Draft tidak merespons. Mau kembali ke menu?"},
        {"battledrafting_lessofteam", "Less", "Ringkas"},
        {"battledrafting_lock", "Lock in", "Kunci"},
        {"battledrafting_mantra", "Mantra", "Mantra"},
        {"battledrafting_moreofteam", "Details", "Rincian"},
        {"battledrafting_nohero", "Nobody", "Kosong"},
        {"battledrafting_preparation", "Preparation", "Persiapan"},
        {"battledrafting_runes", "Runes", "Rune"},
        {"battledrafting_skinsofowned", "Skins are for heroes that are yours for good.",
         "Kostum hanya untuk pahlawan yang kamu miliki selamanya."},
        {"battledrafting_strategytime", "Strategy time", "Waktu strategi"},
        {"battledrafting_take", "Take it", "Pakai"},
        {"battledrafting_toomuchrole", "Your team doesn't need another", "Timmu tidak butuh tambahan"},
        {"battledrafting_unlock", "Unlock", "Buka kunci"},
        {"battledrafting_waiting", "Waiting", "Menunggu"},
        {"battledrafting_worn", "Worn", "Dipakai"},
        {"battledrafting_yourturntoban", "Your turn to ban", "Giliranmu melarang"},
        {"battledrafting_yourturntopick", "Your turn to pick", "Giliranmu memilih"},
    });
}
CONTENT(PackDraftingWords);

// Goes through three sets: four phase signs, three banners made from icons, and eleven countdown
// numbers. A name that the bundle already holds is left alone, so a picture packed earlier wins
// over the one drawn here.
void PackDraftingPictures(Packer& out) {
    // A layer lists its shape, the shape's color, the sign and the sign's color. Each phase has
    // two rows with the same sign; the active one has _active at the end of its name and takes the
    // accent colors.
    const struct {
        const char* name;
        Layer layer;
    } rows[] = {
        {"phase.pick", {Shape::Disc, Palette::Raised, "♞", Palette::Dim}},
        {"phase.pick_active", {Shape::Disc, Palette::Accent, "♞", Palette::OnAccent}},
        {"phase.strategy", {Shape::Disc, Palette::Raised, "⚑", Palette::Dim}},
        {"phase.strategy_active", {Shape::Disc, Palette::Accent, "⚑", Palette::OnAccent}},
    };
    constexpr const char* Bundle = "asset/ui/drafting";
    for (const auto& [name, layer] : rows) {
        if (!out.Has(Bundle, name)) out.AddPicture(Bundle, name, Draw({layer}));
    }
    const struct {
        const char *name, *icon;
        Engine::Color color;
    } banners[] = {{"hero.free", "gift", Palette::Good},
                   {"hero.trial", "clock", Palette::Accent},
                   {"skin.rental", "clock", Palette::OwnTeam}};
    for (const auto& [name, icon, color] : banners) {
        // The icon must be one the engine knows, since its picture gives both the sign and the
        // size of the disc below it.
        const Engine::Picture& sign = *Engine::FindIcon(icon)->picture;
        if (out.Has(Bundle, name)) continue;
        // The disc is drawn as wide and as high as the icon, so that the two match when they are
        // laid together.
        out.AddPicture(Bundle, name, Cover(Draw({{Shape::Disc, color}}, sign.width, sign.height), sign));
    }
    constexpr int Side = 140;
    // Both ends count, so the names run from countdown.0 to countdown.10. The digits aren't
    // padded: 7 gives countdown.7.
    for (int number = 0; number <= 10; ++number) {
        const std::string digits = std::to_string(number), name = "countdown." + digits;
        // There is no shape behind the number, so the shape's color is left empty. The numbers 10
        // down to 4 get Accent, and 3, 2, 1 and 0 get Bad, since 3 > 3 is already false.
        const Layer layer{Shape::None, {}, digits, number > 3 ? Palette::Accent : Palette::Bad};
        if (!out.Has(Bundle, name)) out.AddPicture(Bundle, name, Draw({layer}, Side, Side));
    }
}
// The checks with Has see only what is packed by then, so this function has to run after others
// that may add drafting pictures. Run earlier, it would find the gaps still open and fill them
// itself.
CONTENT_LAST(PackDraftingPictures);

}  // namespace

}  // namespace Content
