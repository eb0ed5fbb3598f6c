// `PackAll`: all content that registers itself. Most of the work is to draw pictures, so several processes share it.
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <cstdio>
#include <stdexcept>
#include <thread>

#include "content/Packer.h"

namespace Content {

namespace {

using Function = void (*)(Packer&);

// The map is built at the first call. Registrations run while static objects are initialised, in
// no fixed order between .cpp files, so a plain global might not exist yet when the first one
// arrives. Functions with equal order stay in the order in which they were added.
std::multimap<int, Function>& Registered() {
    static std::multimap<int, Function> functions;
    return functions;
}

// Raw bytes in the machine's own order are enough, because writer and reader are forks of one
// program.
void Write(std::FILE* file, std::uint64_t number) { std::fwrite(&number, sizeof number, 1, file); }

/// What functions packed, by their places, on the way from one process to another.
using Parts = std::vector<std::string>;

// Each record is a place, a length and that many bytes. The rewind is needed because a forked
// process shares the file offset, which its writes have moved to the end.
void ReadParts(std::FILE* file, Parts& parts) {
    std::rewind(file);
    for (std::uint64_t head[2]; std::fread(head, sizeof head, 1, file) == 1;) {
        std::string& part = parts.at(head[0]);
        part.resize(head[1]);
        if (std::fread(part.data(), 1, part.size(), file) != part.size()) throw std::runtime_error("Content got lost");
    }
}

/// Packs what no other process has begun.
void PackSome(const std::vector<Function>& functions, std::atomic<std::size_t>& next, const Packer& earlier,
              std::FILE* file) {
    // The counter is shared, so each place goes to one process. With two processes and three
    // functions, 0, 1 and 2 are handed out, and 3 and 4 end the two loops.
    for (std::size_t place; (place = next++) < functions.size();) {
        // A fresh packer for each function keeps its part apart from the others: `Has` looks into
        // `earlier`, but `Save` writes only what this function added.
        Packer packer(&earlier);
        functions[place](packer);
        const std::string part = packer.Save();
        Write(file, place);
        Write(file, part.size());
        std::fwrite(part.data(), 1, part.size(), file);
    }
}

/// The functions see what `all` has, but not what the others add.
void PackTogether(const std::vector<Function>& functions, Packer& all) {
    // The mapping stays common to all processes after a fork. An ordinary variable would be
    // copied, and every process would pack everything.
    void* shared =
        mmap(nullptr, sizeof(std::atomic<std::size_t>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    if (shared == MAP_FAILED) throw std::runtime_error("There is no memory to pack content");
    auto& next = *new (shared) std::atomic<std::size_t>(0);
    struct Process {
        pid_t id;
        std::FILE* file;
    };
    std::vector<Process> processes;
    // hardware_concurrency may return 0 when the number is unknown; one process is started then.
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
        // Opened before the fork, so that both sides hold the same file. Each process has its own,
        // so records never mix.
        std::FILE* file = std::tmpfile();
        if (!file) throw std::runtime_error("There is no room to pack content");
        const pid_t id = fork();
        if (id < 0) throw std::runtime_error("No other process can pack content");
        if (id == 0) {
            try {
                PackSome(functions, next, all, file);
                // _exit runs no static destructors and flushes no stdio buffers, which are copies
                // of the parent's. That is why the file has to be flushed here by hand.
                _exit(std::fflush(file) == 0 ? 0 : 1);
            } catch (const std::exception& error) {
                std::fprintf(stderr, "Content can't be packed: %s\n", error.what());
                _exit(1);
            }
        }
        processes.push_back({id, file});
    }
    Parts parts(functions.size());
    bool isWhole = true;
    for (const auto& [id, file] : processes) {
        int status = 0;
        // A status of 0 means a normal exit with code 0. A failure is only remembered here, so
        // that the remaining processes are still waited for.
        isWhole &= waitpid(id, &status, 0) == id && status == 0;
        ReadParts(file, parts);
        std::fclose(file);
    }
    munmap(shared, sizeof next);
    if (!isWhole) throw std::runtime_error("Content can't be packed");
    // Parts are added by place, not by who finished first, so the result doesn't depend on how the
    // work was shared out.
    for (const std::string& part : parts) all.Add(part);
}

}  // namespace

Registration::Registration(int order, Function pack) { Registered().emplace(order, pack); }

Packer PackAll() {
    Packer all;
    std::map<int, std::vector<Function>> functions;
    for (const auto& [order, pack] : Registered()) functions[order].push_back(pack);
    // Orders run from low to high, and each group is merged before the next one forks. So content
    // of order 1 can ask `Has` about everything of order 0.
    for (const auto& [order, together] : functions) PackTogether(together, all);
    return all;
}

}  // namespace Content
