// The body of the raksatriya for programs that know no battle, unseen until somebody turns into it.
#include "content/Packer.h"
#include "engine/scene/ClassRegistry.h"

namespace Content {

namespace {

constexpr const char* Body = R"({
    "world": true,
    "components": [{"class": "Animator", "fields": {"body": "Body"}}],
    "children": [{"name": "Body", "children": [
        {"name": "Trunk", "place": {"position": [0, 1.4, 0]}, "components": [
            {"class": "Shape", "enabled": false, "fields": {"kind": "Capsule", "size": [1.4, 2.8, 1.1], "color": "#6b1420"}}]},
        {"name": "Head", "place": {"position": [0, 3.1, 0]}, "components": [
            {"class": "Shape", "enabled": false, "fields": {"kind": "Sphere", "size": [0.9, 0.9, 0.9], "color": "#d8a13c"}}]}
    ]}]
})";

void PackRaksatriya(Packer& out) {
    if (Engine::FindClass("Game::KsatriyaView")) return;  // where there are views it has a figure: see content/battle
    out.AddTemplate("ingame/object/ksatriya/raksatriya", "Raksatriya", Engine::Json::Parse(Body));
}
CONTENT(PackRaksatriya);

}  // namespace
}  // namespace Content
