// The way home: it is heard from the moment in which the hero begins to channel.
#include "battle/views/abilities/MantraView.h"

namespace Game {

class MAN001View : public MantraView {
protected:
    void OnMantraActivated() override {}
    void OnEntityShown(int entityType, Engine::SceneObject&) override {
        constexpr int EntityTypeChannel = 0;
        if (entityType == EntityTypeChannel) PlaySFX();
    }
};
ABILITY_VIEW(MAN001View, MAN001, Entity(0, "channel"), Entity(1, "arrive"));

}  // namespace Game
