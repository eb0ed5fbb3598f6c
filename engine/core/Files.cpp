#include "engine/core/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <filesystem>
#include <system_error>

#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"

namespace Engine::Files {

namespace {

constexpr std::string_view Separators = "/\\";

std::string ReasonOfFailure() { return std::generic_category().message(errno); }

/// Only the log names the file: players read what is thrown.
[[noreturn]] void FailToWrite(const std::string& path, std::error_code reason) {
    Log::Error("{} can't be written: {}", path, reason.message());
    throw std::system_error(reason);
}

}  // namespace

bool Exists(const std::string& path) {
    std::error_code error;
    return std::filesystem::is_regular_file(path, error);
}

std::optional<std::string> Read(const std::string& path, std::size_t limit) {
    if (!Exists(path)) return {};
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    const ScopeGuard closing([file] {
        if (file >= 0) close(file);
    });
    struct stat state {};
    if (file < 0 || fstat(file, &state) != 0) {
        Log::Error("{} can't be read: {}", path, ReasonOfFailure());
        return {};
    }
    if (std::size_t(state.st_size) > limit) {
        Log::Error("{} can't be read: {} bytes are too many", path, state.st_size);
        return {};
    }
    std::string bytes(std::size_t(state.st_size), '\0');
    std::size_t size = 0;
    while (size < bytes.size()) {
        const ssize_t got = read(file, bytes.data() + size, bytes.size() - size);
        if (got < 0 && errno == EINTR) continue;
        if (got < 0) {
            Log::Error("{} can't be read: {}", path, ReasonOfFailure());
            return {};
        }
        if (got == 0) break;
        size += std::size_t(got);
    }
    bytes.resize(size);
    return bytes;
}

void Write(const std::string& path, std::string_view bytes, unsigned mode) {
    Writer writer(path, mode);
    writer.Add(bytes);
    writer.Finish();
}

void Keep(const std::string& path, std::string_view bytes, unsigned mode) {
    Writer writer(path, mode);
    writer.Add(bytes);
    writer.Settle();
    writer.Finish();
}

void Settle(const std::string& path) {
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    const bool isSettled = file >= 0 && fsync(file) == 0;
    const std::error_code reason(errno, std::generic_category());
    if (file >= 0) close(file);
    if (!isSettled) FailToWrite(path, reason);
}

Writer::Writer(std::string to, unsigned mode) : path(std::move(to)), beside(path + ".new") {
    if (const auto folder = std::filesystem::path(path).parent_path(); !folder.empty()) {
        std::error_code failure;
        std::filesystem::create_directories(folder, failure);
        if (failure) FailToWrite(path, failure);
    }
    unlink(beside.c_str());  // a file left by a program that died, whose mode would stay
    file = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, mode);
    if (file < 0) Fail();
}

Writer::~Writer() {
    if (file >= 0) close(file);
    if (!beside.empty()) unlink(beside.c_str());
}

void Writer::Add(std::string_view bytes) {
    while (!bytes.empty()) {
        const ssize_t written = write(file, bytes.data(), bytes.size());
        if (written < 0 && errno != EINTR) Fail();
        bytes.remove_prefix(std::size_t(std::max<ssize_t>(written, 0)));
    }
}

void Writer::Settle() {
    if (fsync(file) != 0) Fail();
}

void Writer::Finish() {
    if (close(std::exchange(file, -1)) != 0 || rename(beside.c_str(), path.c_str()) != 0) Fail();
    beside.clear();
}

void Writer::Fail() const { FailToWrite(path, {errno, std::generic_category()}); }

Lock::Lock(const std::string& path, int how)
    : file(open(path.c_str(), O_RDONLY | O_CLOEXEC)), failure(flock(file, how) == 0 ? 0 : errno) {}

Lock::~Lock() {
    if (file >= 0) close(file);
}

std::vector<std::string> List(const std::string& folder) {
    std::vector<std::string> names;
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error)) {
        if (entry.is_regular_file(error)) names.push_back(entry.path().filename().string());
    }
    std::ranges::sort(names);
    return names;
}

bool SafeRelativePath(std::string_view path) {
    if (path.empty() || Separators.find(path.front()) != path.npos || path.find('\0') != path.npos) return false;
    while (!path.empty()) {
        const std::size_t end = std::min(path.find_first_of(Separators), path.size());
        if (path.substr(0, end) == "..") return false;
        path.remove_prefix(std::min(end + 1, path.size()));
    }
    return true;
}

std::string_view LastPart(std::string_view path) {
    const std::string_view name = path.substr(path.find_last_of(Separators) + 1);
    return name != "." && SafeRelativePath(name) ? name : std::string_view();
}

}  // namespace Engine::Files
