// `GuildEmblem`: the emblem of a guild: a base, a figure over it and a sign on top, each in a colour of its own.
//
//     emblem->SetBadge(guild.badge());                         // the back end's message
//     emblem->SetEmblem(DefaultEmblem);
//
// Unknown values are ignored, so that a guild without an emblem keeps the default one.
#pragma once

#include <array>
#include <utility>

#include "client/ids/GuildIds.h"
#include "engine/ui/Image.h"

namespace Menu {

/// The emblem's layers, the lowest first: shape and colour of each.
using EmblemLayers = std::array<std::pair<int, int>, 3>;
inline constexpr EmblemLayers DefaultEmblem{{{101, 0}, {201, 15}, {301, 2}}};

/// From a message with `badge_1`, `color_1` and so on.
template <class Badge>
EmblemLayers ToEmblem(const Badge& badge) {
    return {
        {{badge.badge_1(), badge.color_1()}, {badge.badge_2(), badge.color_2()}, {badge.badge_3(), badge.color_3()}}};
}

class GuildEmblem : public Engine::Component {
public:
    static constexpr int Colors = 20;
    /// White for an unknown colour.
    static Engine::Color GetColor(int color);
    /// The picture of a single shape, or none.
    static Engine::SpriteRef LoadShape(Client::GuildEmblemId id);

    void SetEmblemData(int id);
    /// Layers count from 0.
    void SetEmblemColor(int color, int partIndex);
    void SetEmblem(const EmblemLayers& layers);
    template <class Badge>
    void SetBadge(const Badge& badge) {
        SetEmblem(ToEmblem(badge));
    }

    void OnCreated() override { SetEmblem(DefaultEmblem); }
    void Fields(Engine::FieldList& f) override;

private:
    /// The figure's picture in the version that is cut to the present base.
    Engine::SpriteRef LoadFigure() const;

    Engine::Ref<Engine::Image> imagePart1, imagePart2, imagePart3;
    int part1 = 101, part2 = 201;
};

}  // namespace Menu
