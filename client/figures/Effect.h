// `Effect`: shows one or two pieces where its object stands, for as long as they take, or until it is stopped. Views
// and pools treat it like any other particle effect.
//
//     {"class": "Client::Effect", "fields": {"looks": "burst 2.5 fire", "hero": 7, "ability": "SKI00702"}}
//
// `looks` names a piece, and only what differs from the usual: its size in units, behind the size its seconds, an
// element; `+` begins a second piece, `>` one that follows when the first is over. Colours are those of the hero, zones
// are as large as the ability reaches. An area that hits after a while fills until then, and bursts.
#pragma once

#include "client/figures/Piece.h"
#include "engine/animation/ParticleEffect.h"

namespace Client {

/// A piece, and what `looks` says of it.
struct PieceLooks {
    Piece piece = Piece::Burst;
    /// In seconds.
    float begin = 0;
    std::optional<float> size{}, seconds{};
    std::optional<PieceColors> colors{};

    float GetEnd() const { return begin + seconds.value_or(GetSeconds(piece)); }
};
/// None, and a line in the log, for what can't be read.
std::vector<PieceLooks> ReadLooks(std::string_view text);

class Effect : public Engine::ParticleEffect, public virtual IShowsSide {
public:
    void SetSide(Side newSide) override { side = newSide; }
    /// In place of what the template says.
    void SetLooks(std::string newLooks, const Zone& newZone, int newHero);

    void OnCreated() override;
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    void Read();
    void DrawDelayed(Engine::Brush& brush, PieceMoment moment) const;

    std::string looks, ability, buff;
    int hero = 0;
    /// The ground that the pieces show, when it isn't the ability's reach.
    Zone zone;
    float delay = 0;  // in seconds

    std::vector<PieceLooks> pieces;
    /// Whether it begins again when it is over, until somebody stops it.
    bool repeats = false;
    Side side = Side::Nobody;
};

}  // namespace Client
