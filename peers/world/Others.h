// The other players act by themselves, on the clock: they accept and decline, pick heroes and load.
//
// Nothing runs for it in the background. Each answer about a party or a room lets them catch up first, half a second at
// a time, so that all has happened as if somebody had watched.
#pragma once

namespace Peers {

class BackEnd;

void LetOthersAct(BackEnd& backEnd);

/// In seconds of the clock; the moment that they have come to, while they catch up.
double Now();

}  // namespace Peers
