// Whole files, and names of files that come from outside.
//
//     if (const auto bytes = Files::Read(folder + "/settings", 1 << 20)) ...
//     Files::Write(folder + "/settings", bytes);        // the old content stays until the new one is complete
//
//     const std::string_view name = Files::LastPart(picture.file_name());
//     if (name.empty()) return;                         // nothing that could be a file's name
#pragma once

#include <cerrno>
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine::Files {

/// Whether it is a regular file.
bool Exists(const std::string& path);

/// None when there is no such file, or when it is larger than `limit` or can't be read, which is logged.
std::optional<std::string> Read(const std::string& path, std::size_t limit);

/// Makes missing folders, writes beside the old file and puts the new one in its place. Throws when it can't; the old
/// file stays whole then. `mode` is 0600 for what nobody else may read.
void Write(const std::string& path, std::string_view bytes, unsigned mode = 0666);
/// Writes one of the player's own small files so that the old or the new one is whole even when the battery dies right
/// after. Takes as long as the disk does, some hundredths of a second.
void Keep(const std::string& path, std::string_view bytes, unsigned mode = 0666);
/// Waits until the disk has a file, as `Keep` does. Throws when it can't.
void Settle(const std::string& path);

/// A file that arrives piece by piece. It takes the old one's place in `Finish`, or never.
class Writer {
public:
    /// Makes missing folders. Throws when the disk refuses, as all its methods do.
    explicit Writer(std::string path, unsigned mode = 0666);
    Writer(const Writer&) = delete;
    Writer& operator=(const Writer&) = delete;
    ~Writer();

    void Add(std::string_view bytes);
    /// Waits until the disk has what was added.
    void Settle();
    void Finish();

private:
    [[noreturn]] void Fail() const;

    std::string path, beside;
    int file;
};

/// A lock on a file or a folder, between programs. It is released when the program ends, even by a crash.
class Lock {
public:
    /// `how`: see flock(2).
    Lock(const std::string& path, int how);
    Lock(const Lock&) = delete;
    Lock& operator=(const Lock&) = delete;
    ~Lock();

    bool IsHeld() const { return failure == 0; }
    /// Another program holds it. What isn't there, or lies on a disk without locks, is neither held nor taken.
    bool IsTaken() const { return failure == EWOULDBLOCK; }

private:
    const int file, failure;
};

/// The names of the files in a folder, sorted, without those in folders below. No folder, no files.
std::vector<std::string> List(const std::string& folder);

/// Whether a name from outside stays below the folder to which it is appended: not empty, not absolute, no ".." in it.
bool SafeRelativePath(std::string_view path);

/// The part behind the last separator; empty when that can't name a file.
std::string_view LastPart(std::string_view path);

}  // namespace Engine::Files
