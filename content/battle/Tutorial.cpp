// The slides of a player's first battle, and where they come in.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

// Puts the controller into the scene, and the canvas, the pictures of its buttons and the words
// next to it. Vignette.cpp adds a root to "scene/ui" too, so this is not all that the scene holds.
void PackTutorial(Packer& out) {
    out.AddScene("scene/ui", Engine::Json::Parse(R"({"roots": [{
        "name": "Tutorial", "world": true,
        "class": "Game::InGameTutorialController", "fields": {"testTutorial": false}}]})"));
    out.AddTemplate("ingameui/battletutorial", "BattleTutorialCanvas",
                    Engine::Json::Parse(R"({"plain": true, "class": "Game::BattleTutorialController"})"));
    namespace Palette = Engine::Palette;
    constexpr int Side = 128;
    // Draws a sign on a coloured disc and packs it into the bundle that has the canvas.
    const auto add = [&out](const char* button, const Engine::Color& color, const char* sign,
                            const Engine::Color& ink) {
        out.AddPicture("ingameui/battletutorial", button, Draw({{Shape::Disc, color, sign, ink}}, Side, Side));
    };
    // The signs belong to the slides' words: "battletutorial_fight" speaks of a + and of a sword.
    // Whoever changes a sign has to change both languages there as well.
    add("Stick", Palette::Raised, "●", Palette::Text);
    add("Learn", Palette::Accent, "✚", Palette::OnAccent);
    add("Strike", Palette::Accent, "⚔", Palette::OnAccent);
    // The rows follow the alphabet, not the course of the battle: "fight" comes before "walk".
    // "rest" and "ride" both begin with a hurt hero and differ in the way back, by a tap on the
    // map or by a mount. Long texts are split into literals that the compiler joins without a gap,
    // so the space at the end of a piece, as after "whoever is", is needed.
    out.AddWords({
        {"battletutorial_begin", "To battle!", "Bertempur!"},
        {"battletutorial_fight",
         "Tap + to learn a skill. Then hold its round button and slide to aim. The sword beside it strikes whoever is "
         "near.",
         "Ketuk + untuk mempelajari jurus. Lalu tahan tombol bundarnya dan geser untuk membidik. Pedang di sampingnya "
         "menyerang yang dekat."},
        {"battletutorial_rest", "Hurt? Rest, or tap Journey and then a place on the map.",
         "Terluka? Istirahatlah, atau ketuk Perjalanan lalu sebuah tempat di peta."},
        {"battletutorial_ride", "Hurt? Rest, or call your mount and ride home.",
         "Terluka? Istirahatlah, atau panggil tungganganmu dan pulanglah."},
        {"battletutorial_title", "Your first battle", "Pertempuran pertamamu"},
        {"battletutorial_walk", "Put your left thumb on the stick to walk. The map above it shows friends and enemies.",
         "Letakkan ibu jari kiri di tongkat untuk berjalan. Peta di atasnya menunjukkan kawan dan lawan."},
        {"battletutorial_win",
         "Follow your minions, bring down the towers, and then the heart of the enemy's base. Spend your gold on the "
         "way.",
         "Ikuti prajuritmu, robohkan menara, lalu jantung markas lawan. Belanjakan emasmu sambil jalan."},
    });
}
CONTENT(PackTutorial);

}  // namespace
}  // namespace Content
