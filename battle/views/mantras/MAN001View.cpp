// The mantra that takes a hero home. It sounds from the moment in which he begins to channel.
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
OWN_ABILITY_VIEW(MAN001View, Entity(0, "channel"), Entity(1, "arrive"));

}  // namespace Game
