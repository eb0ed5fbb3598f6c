// Where a program that was installed on a computer keeps its user's files, whatever folder it is started in.
#pragma once

#include <string>

namespace Engine {

/// Sets the folders for data, cache and pictures to those that the desktop has for them, in a folder called `program`.
/// `TRIVANTA_FILES` names one folder for all of them instead: so that a trial leaves no trace outside the clone.
void UseFoldersOfUser(const std::string& program);

}  // namespace Engine
