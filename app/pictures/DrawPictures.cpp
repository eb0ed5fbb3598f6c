// Pictures of the shop's games of chance, in the middle of it and when something was won.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

// The pictures of a draw depend on its timing. After the confirmation the wheel is taken at 3
// seconds, the chest at 19 and the prize at 22, so a change in the length of the animation has to
// be followed here.
void ShowDraws() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("generalshop/gacha");
    stage.Run(1);
    stage.TakePicture("fortune");
    stage.Tap("viewPrizeListButton");
    stage.TakePicture("fortune, all prizes");
    stage.Tap("exitButton");
    stage.Tap("guideButton");
    stage.TakePicture("fortune, the guide");
    stage.Tap("nextButton");
    stage.Tap("exitButton");
    stage.Tap("playMultipleButton");
    stage.Tap("confirmButton");
    stage.Run(3);
    stage.TakePicture("fortune, the wheel turns");
    stage.Run(16);
    stage.TakePicture("fortune, the chest opens");
    stage.Run(3);
    stage.TakePicture("fortune, what was won");
    stage.Tap("okButton");
    stage.Clear();

    stage.Open("generalshop/lotto");
    stage.Run(1);
    stage.TakePicture("lotto");
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    // Each direction is tapped twice with time in between, 2 seconds for the horizontal one and 1
    // for the vertical. The picture is taken between the two vertical taps, while the steering is
    // still going on.
    stage.Tap("horizontalButton");
    stage.Run(2);
    stage.Tap("horizontalButton");
    stage.Tap("verticalButton");
    stage.Run(1);
    stage.TakePicture("lotto, steering");
    stage.Tap("verticalButton");
    stage.Run(9);
    stage.TakePicture("lotto, the capsule opens");
    stage.Run(5);
    stage.TakePicture("lotto, what was won");
}
ENGINE_PICTURES(48, ShowDraws);

}  // namespace
