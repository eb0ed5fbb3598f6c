// `SkeletonGraphic`: a figure on a canvas that plays named animations: chests, mascots, comics.
//
//     figure->ClearTracks();
//     figure->SetToSetupPose();
//     co_await RealTime(std::floor(figure->SetAnimation(0, "Shoot", false) * 1000));     // as long as it takes
//     co_await figure->End();                                                            // or simply until it ends
//
// What animations there are and how long they take is content: fields of the template. One that isn't among them is
// ignored and takes no time; a figure without any list knows all, of one second each.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/render/Drawable.h"
#include "engine/ui/Graphic.h"

namespace Engine {

struct SkeletonAnimation {
    std::string name;
    float length = 1;  // in seconds

    void Fields(FieldList& f) { f("name", name)("length", length); }
};

class SkeletonGraphic : public Graphic, public virtual IDrawable {
public:
    /// Starts over, with the initial skin and the starting animation. Without `overwrite` it does so only the first
    /// time.
    void Initialize(bool overwrite = false);
    bool IsReady() const { return ready; }

    /// Plays it from its beginning and answers its length in seconds.
    float SetAnimation(int track, const std::string& name, bool loops);
    void ClearTrack(int track) { tracks.erase(track); }
    void ClearTracks() { tracks.clear(); }
    /// Returns to the first pose. Clearing a track alone keeps the last one.
    void SetToSetupPose() { pose = 0; }

    /// 0 for an animation that it doesn't have.
    float GetLength(const std::string& name) const;
    /// The animation that a track plays, or played last; empty when the track is clear.
    std::string GetAnimation(int track = 0) const;
    /// How far that animation is, from 0 to 1.
    float GetPart(int track = 0) const;
    /// Ends when the track's animation has ended, or was replaced or cleared.
    Task<void> End(int track = 0);

    const std::string& GetSkin() const { return skin; }
    void SetSkin(std::string name) { skin = std::move(name); }
    void SetInitialSkin(std::string name) { initialSkin = std::move(name); }

    void OnCreated() override { Initialize(); }
    void SetAnimations(std::vector<SkeletonAnimation> list) { animations = std::move(list); }
    /// The picture that is shown in place of an artist's figure; without one a plain figure is drawn. It sways, and
    /// grows by that part of its size while an animation plays.
    void SetPicture(SpriteRef newPicture, float newGrowth = 0.3f) {
        picture = std::move(newPicture);
        growth = newGrowth;
    }
    /// The picture that it turns into near the end of an animation: an open chest.
    void SetLastPicture(SpriteRef newPicture) { lastPicture = std::move(newPicture); }
    void Draw(Brush& brush) const override;
    float GetPreferred(int axis) const override { return -1; }
    void Fields(FieldList& f) override;

private:
    struct Track {
        std::string name;
        float length;
        bool loops;
        double start;
        int number;  // tells it from others of the same name

        /// In lengths, 0 to 1.
        float GetPart() const;
    };

    std::vector<SkeletonAnimation> animations;
    std::string startingAnimation, initialSkin;
    bool startingLoops = true;
    SpriteRef picture, lastPicture;
    float growth = 0.3f;

    bool ready = false;
    std::string skin;
    std::map<int, Track> tracks;
    int lastNumber = 0;
    mutable float pose = 0;  // the part of an animation that was last shown
};

}  // namespace Engine
