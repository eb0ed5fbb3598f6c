// Tells the player what went wrong between the client and the back end. For answers `Succeeded` (Rule.h) does that, by
// these rules:
//
// - He reads that a read has failed if he waits for it. What goes on by itself is told once, until it is over.
// - A lost connection is over when something works and no read was lost for 8 seconds. Its message goes by itself then,
//   whoever asked, and pages read again.
// - Another failure of reads is over when it hasn't come up for a minute.
// - Refusals of changes, and changes without an answer, stay until he has read them.
//
// The functions below show an error in any case, and end when he has read it.
#pragma once

#include <string>
#include <vector>

#include "client/session/Found.h"

namespace Client::SessionData {

/// The connection failed (410), or the host answered with another status than 200. What is asked again and again, every
/// second or so, bears ten lost connections without a word.
Task<> ShowError(int httpResult, bool refreshPerSec);
/// Shows the back end's own words.
Task<> ShowError(std::string message);
/// Shows the content's text for a response code.
Task<> ShowError(int errorCode);
/// The values go into the text's places: {0}, {1} and so on.
Task<> ShowError(int errorCode, const std::vector<std::string>& param);

/// While one exists the player reads nothing of reads that fail, since a button before him has a clock. They go on by
/// themselves. What is open of such reads when it begins closes.
struct Undisturbed {
    Undisturbed();
    Undisturbed(const Undisturbed&) = delete;
    Undisturbed& operator=(const Undisturbed&) = delete;
    ~Undisturbed() { --count; }
    inline static int count = 0;
};

/// Connections lost without a word since the player last dismissed an error, or all worked for 8 seconds.
inline int networkUnstableCount = 0;
inline void ResetNetworkUnstableCount() { networkUnstableCount = 0; }

}  // namespace Client::SessionData
