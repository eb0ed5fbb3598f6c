// `Course`: how a screen fares while something happens.
#pragma once

#include <map>
#include <string>

#include "app/again/Copy.h"
#include "peers/stage/Shown.h"

struct Course {
    /// What is seen at the end, and when all has been well again for a while.
    Peers::Shown then, later;
    /// By operation: the most within ten seconds.
    std::map<std::string, int> requests;
    /// What the player has read.
    Texts errors;

    /// For the way from one copy of the program to another.
    Texts Write() const;
    static Course Read(const Texts& texts);
};
