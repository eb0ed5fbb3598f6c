// Pictures of guilds: finding one, founding one, and being invited.
#include "engine/render/Sample.h"
#include "tests/peers/world/GuildHall.h"
#include "tests/peers/world/Purse.h"
#include "tests/stage/Stage.h"

namespace {

void ShowGuildSearch() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    for (const std::size_t guild : {1, 4, 6}) hall.Invite(hall.guilds.at(guild));
    stage.Open("guild");
    stage.Run(2);
    stage.Type("inputField", "Angin Timur");
    stage.TapText("Lowest rank");
    stage.TapText("Ekarathi");
    stage.TakePicture("guild, the lowest rank");
    stage.Tap("changeButton");
    stage.Tap("changeEmblemButton");
    stage.Tap("iconImage", 3);
    stage.Tap("colorImage", 12);
    stage.TakePicture("guild, its emblem");
    stage.Tap("saveButton");
    stage.TakePicture("guild, founding");
    stage.TapText("Search");
    stage.Run(1);
    stage.TakePicture("guilds");
    stage.TapText("Ombak Selatan");
    stage.Run(1);
    stage.TakePicture("guild, a closer look");
    stage.Tap("closeButton");
    stage.TapText("Invitations");
    stage.Run(1);
    stage.TakePicture("guild, invitations");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowGuildSearch);

}  // namespace
