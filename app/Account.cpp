/*
 * Keeps a back end's state in one file. The constructor seeds chance, hooks itself into the back
 * end's save and reads the file, or begins a new player. Later saves turn the whole state into
 * text and touch the disk only when that text differs from the last one. The back end must outlive
 * the account, which must stay at its address, since the hook holds its pointer.
 */
#include "app/Account.h"

#include <filesystem>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/core/Random.h"
#include "peers/BackEnd.h"
#include "peers/world/Days.h"
#include "peers/world/Keeper.h"
#include "peers/world/Luck.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"

using namespace Engine;

Account::Account(Peers::BackEnd& backEnd, std::string path) : backEnd(backEnd), path(std::move(path)) {
    const auto seed = std::uint32_t(Random::Whole(1, 1'000'000'000));
    backEnd.Know<Peers::Matches>().options.seed = seed;
    backEnd.Know<Peers::Luck>().Begin(seed);
    backEnd.Know<Peers::People>().Stir(seed);
    backEnd.save = [this] { return Write(); };

    const auto text = Files::Read(this->path, 64 << 20);
    if (text && Peers::Keeper::Read(backEnd, *text)) return;
    if (text) {
        const std::string aside = this->path + ".damaged";
        Log::Error("{} can't be read, so the player begins anew. It is now {}", this->path, aside);
        // A rename that fails doesn't stop the new player from starting.
        std::error_code ignored;
        std::filesystem::rename(this->path, aside, ignored);
    }
    backEnd.Know<Peers::Days>().Welcome();
    Peers::Me::BeginTutorial(backEnd);
}

Account::~Account() {
    Loop::Call("the account's end", [this] { Write(); });
    // The hook captured this object, so it is replaced before the object goes.
    backEnd.save = [] { return false; };
}

void Account::Save() {
    // The back end keeps both lists for tests; here they would fill the memory in some days.
    backEnd.answered.clear();
    // Empties the list and looks at what it held: a frame without requests costs no serialization.
    if (!std::exchange(backEnd.requests, {}).empty()) Write();
}

bool Account::Write() {
    std::string now = Peers::Keeper::Write(backEnd);
    if (now == written) return isOnDisk;
    // Stays false if Files::Keep throws, because the line that sets it to true is then skipped.
    isOnDisk = false;
    Loop::Call("keeping what the player has", [&] {
        Files::Keep(path, now);
        isOnDisk = true;
    });
    written = std::move(now);
    return isOnDisk;
}
