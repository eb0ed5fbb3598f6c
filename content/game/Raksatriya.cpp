// The body of the raksatriya, unseen until somebody turns into it.
#include "content/Packer.h"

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
    out.AddTemplate("ingame/object/ksatriya/raksatriya", "Raksatriya", Engine::Json::Parse(Body));
}
CONTENT(PackRaksatriya);

}  // namespace
}  // namespace Content
