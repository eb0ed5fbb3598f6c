// An account that has played for a year, in place of the new one with which the back end begins:
//
//     BackEnd backEnd(network);
//     PlayForAYear(backEnd);
#pragma once

namespace Peers {

class BackEnd;

void PlayForAYear(BackEnd& backEnd);

}  // namespace Peers
