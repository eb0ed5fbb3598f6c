// The heroes' bodies: what a hero carries tells its role, the colour of its clothes who it is.
#include "content/game/Heroes.h"
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Content {

namespace {

using namespace Game;

constexpr const char* Cloths[] = {"#f4d35e", "#8ecae6", "#b5179e", "#52b788", "#f28482", "#e9ecef",
                                  "#ff9f1c", "#4cc9f0", "#9d4edd", "#2a9d8f", "#d4a373", "#adb5bd"};

/// Stands for the hero's own colour.
constexpr const char* Cloth = "cloth";

const Figure Person{{Capsule, {0, 0.95f, 0}, {0.85f, 1.5f, 0.62f}, Side},
                    {Cylinder, {-0.2f, 0.2f, 0}, {0.24f, 0.4f, 0.26f}, Night},
                    {Cylinder, {0.2f, 0.2f, 0}, {0.24f, 0.4f, 0.26f}, Night},
                    {Cylinder, {0, 0.9f, 0}, {0.9f, 0.18f, 0.67f}, Cloth},
                    {Sphere, {0, 2, 0}, {0.62f, 0.62f, 0.62f}, Skin},
                    {Sphere, {0, 2.13f, -0.07f}, {0.68f, 0.54f, 0.64f}, Cloth}};

const Figure Bow{{Cylinder, {0, 0.5f, 0}, {0.08f, 1.05f, 0.08f}, Wood, {-22, 0, 0}},
                 {Cylinder, {0, -0.5f, 0}, {0.08f, 1.05f, 0.08f}, Wood, {22, 0, 0}}};

Figure At(const Engine::Vec3& place, Figure figure) {
    for (Solid& solid : figure) solid.place += place;
    return figure;
}

Figure FigureOf(Role role) {
    switch (role) {
        case Role::Fighter:  // a great sword, and shoulders
            return Person + Figure{{Sphere, {-0.5f, 1.55f, 0}, {0.42f, 0.36f, 0.46f}, Steel},
                                   {Sphere, {0.5f, 1.55f, 0}, {0.42f, 0.36f, 0.46f}, Steel},
                                   {Box, {0.62f, 1.3f, 1}, {0.09f, 0.24f, 1.8f}, Steel, {-12, 0, 0}},
                                   {Box, {0.62f, 1.08f, 0.15f}, {0.45f, 0.14f, 0.12f}, Gold}};
        case Role::Tank:  // broad, behind a shield
            return Person * 1.2f + Figure{{Cone, {0, 2.85f, 0}, {0.8f, 0.6f, 0.8f}, Steel},
                                          {Box, {-0.3f, 1.25f, 0.65f}, {1.2f, 1.6f, 0.15f}, Cloth},
                                          {Sphere, {-0.3f, 1.25f, 0.75f}, {0.45f, 0.45f, 0.2f}, Gold},
                                          {Cylinder, {0.8f, 1.3f, 0.4f}, {0.13f, 1.6f, 0.13f}, Wood, {70, 0, 0}},
                                          {Box, {0.8f, 1.55f, 1.1f}, {0.35f, 0.45f, 0.45f}, Steel}};
        case Role::Mage:  // a robe, a pointed hat, a staff with a light
            return Person + Figure{{Cone, {0, 0.65f, 0}, {1.4f, 1.3f, 1.4f}, Side},
                                   {Cone, {0, 2.7f, 0}, {0.75f, 0.95f, 0.75f}, Cloth},
                                   {Cylinder, {0, 2.25f, 0}, {1.15f, 0.07f, 1.15f}, Cloth},
                                   {Cylinder, {0.68f, 1.3f, 0.3f}, {0.1f, 2.4f, 0.1f}, Wood},
                                   {Sphere, {0.68f, 2.65f, 0.3f}, {0.38f, 0.38f, 0.38f}, "#a8f0ff"}};
        case Role::Marksman:  // a bow before, a quiver behind
            return Person + At({0.3f, 1.3f, 0.75f}, Bow) +
                   Figure{{Cylinder, {0.1f, 1.4f, -0.45f}, {0.3f, 1, 0.3f}, Wood, {0, 0, 25}},
                          {Cone, {-0.12f, 1.95f, -0.45f}, {0.3f, 0.25f, 0.3f}, Cloth, {0, 0, 25}}};
        case Role::Assassin:  // a hood, a scarf, two blades
            return Person * 0.94f + Figure{{Cone, {0, 2.2f, -0.1f}, {0.8f, 0.8f, 0.8f}, Night},
                                           {Cylinder, {0, 1.62f, 0}, {0.66f, 0.2f, 0.56f}, Cloth},
                                           {Box, {-0.58f, 1, 0.55f}, {0.07f, 0.14f, 0.95f}, Steel, {0, 15, 0}},
                                           {Box, {0.58f, 1, 0.55f}, {0.07f, 0.14f, 0.95f}, Steel, {0, -15, 0}}};
        case Role::Support:  // a robe, and a halo
            return Person + Figure{{Cone, {0, 0.65f, 0}, {1.3f, 1.3f, 1.3f}, Cloth},
                                   {Cylinder, {0, 2.75f, 0}, {0.9f, 0.07f, 0.9f}, Gold},
                                   {Sphere, {0.6f, 1.4f, 0.45f}, {0.4f, 0.4f, 0.4f}, "#c8ffd4"}};
    }
    return Person;
}

Figure MakeHero(const Hero& hero, int skin) {
    Figure figure = FigureOf(hero.role);
    const auto cloth = static_cast<std::size_t>(static_cast<int>(hero.id) + skin * 5) % std::size(Cloths);
    for (Solid& solid : figure) {
        if (solid.color == Cloth) solid.color = Cloths[cloth];
    }
    return figure;
}

void PackHeroBodies(Packer& out) {
    const auto pack = [&out](const Hero& hero, const std::string& name, int skin) {
        const std::string bundle = BundleOf("ksatriya", name);
        out.AddTemplate(bundle, name + "_View",
                        MakeUnit("Game::KsatriyaView", MakeHero(hero, skin),
                                 Engine::Json().Set("normalAttackHitEffect", HitEffect)));
        out.AddDependency(bundle, HitEffectBundle);
    };
    for (const Hero& hero : Heroes()) {
        pack(hero, std::string(NameOf(hero.id)) + "_00", 0);
        for (const KsatriyaSkinId skin : Engine::ValuesOf<KsatriyaSkinId>()) {
            const int number = static_cast<int>(skin);
            if (number % 100 != 0 && number / 100 == static_cast<int>(hero.id)) {
                pack(hero, std::string(NameOf(skin)), number % 100);
            }
        }
    }
}
CONTENT(PackHeroBodies);

}  // namespace
}  // namespace Content
