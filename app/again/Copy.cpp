/*
 * Forks the program, lets the copy act, and brings its texts back through a temporary file that
 * both have open. `Copy` forks as it is constructed: the child plays and exits inside the
 * constructor, so only the parent gets past it. The parent has to wait for the process first and
 * read the file afterwards, with the status it got. `InCopies` does this for many at once and
 * hands on the answers in order.
 */
#include "app/again/Copy.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <filesystem>
#include <map>
#include <memory>
#include <system_error>
#include <thread>

#include "engine/core/Log.h"

namespace {

/// Copies share the place in each file that was open: one would read where another one has just gone to. So each opens
/// them anew, at the same place.
void OwnOpenFiles() {
    // The list is complete before anything is opened, since that would change the folder being
    // read. It also holds the iterator's own descriptor, which is closed by the time of the loop
    // below, so `fstat` fails for it.
    std::vector<std::string> paths;
    for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd")) paths.push_back(entry.path());
    for (const std::string& path : paths) {
        const int file = std::stoi(path.substr(path.rfind('/') + 1));
        struct stat about = {};
        const bool isFile = fstat(file, &about) == 0 && S_ISREG(about.st_mode);
        // Files open for writing stay shared, among them the one for the answer.
        if (!isFile || (fcntl(file, F_GETFL) & O_ACCMODE) != O_RDONLY) continue;
        const int own = open(path.c_str(), O_RDONLY);
        if (own < 0) continue;
        lseek(own, lseek(file, 0, SEEK_CUR), SEEK_SET);
        // The new file takes over the old number, so streams that hold this number go on without
        // noticing.
        dup2(own, file);
        close(own);
    }
}

/// One copy, which writes its answer into a file without a name. Each text ends with a zero.
class Copy {
public:
    explicit Copy(const std::function<Texts()>& act) : answer(std::tmpfile(), &std::fclose), process(Fork()) {
        if (process == 0) Play(act);
    }
    pid_t GetProcess() const { return process; }

    /// After the process has ended with that status.
    std::optional<Texts> Read(int status) const {
        if (status != 0) return std::nullopt;
        std::rewind(answer.get());
        // Starts with one empty text, and each zero opens another. `a`, zero, `b`, zero gives `a`,
        // `b` and an empty one, which is dropped at the end; an empty file gives no texts.
        Texts texts(1);
        for (int sign = 0; (sign = std::getc(answer.get())) != EOF;) {
            if (sign == 0) {
                texts.emplace_back();
            } else {
                texts.back() += static_cast<char>(sign);
            }
        }
        texts.pop_back();
        return texts;
    }

private:
    static pid_t Fork() {
        std::fflush(nullptr);  // or both would write what waits
        const pid_t process = fork();
        if (process < 0) throw std::system_error(errno, std::generic_category(), "fork");
        return process;
    }
    [[noreturn]] void Play(const std::function<Texts()>& act) const {
        constexpr unsigned Patience = 1800;
        // When the time is up, the signal ends the process, and its status is then not zero.
        alarm(Patience);
        OwnOpenFiles();
        int status = 0;
        try {
            // One more than the size, to write the closing zero too. A text with a zero inside
            // would arrive as two.
            for (const std::string& text : act()) std::fwrite(text.c_str(), 1, text.size() + 1, answer.get());
        } catch (const std::exception& error) {
            Engine::Log::Exception(error);
            status = 1;
        }
        std::fflush(nullptr);
        _exit(status);  // nothing that belongs to the first program ends
    }

    // Declared before `process`, and so opened before the fork: otherwise the two would not share
    // it.
    const std::unique_ptr<std::FILE, int (*)(std::FILE*)> answer;
    const pid_t process;
};

}  // namespace

std::optional<Texts> InCopy(const std::function<Texts()>& act) {
    const Copy copy(act);
    int status = 0;
    waitpid(copy.GetProcess(), &status, 0);
    return copy.Read(status);
}

void InCopies(std::size_t count, const std::function<Texts(std::size_t)>& act,
              const std::function<void(std::size_t, const std::optional<Texts>&)>& take) {
    // The number of cores may be given as 0 when it isn't known; without the 1 nothing would ever
    // start.
    const std::size_t most = std::max(1u, std::thread::hardware_concurrency());
    std::map<std::size_t, Copy> running;
    std::map<std::size_t, std::optional<Texts>> answers;
    for (std::size_t next = 0, taken = 0; taken < count;) {
        while (next < count && running.size() < most) {
            // Built in place, because a `Copy` can't be copied or moved. The child never comes
            // back from here.
            running.try_emplace(next, [&act, next] { return act(next); });
            ++next;
        }
        int status = 0;
        // Waits for whichever child ends first; one that was not started here is passed over
        // below.
        const pid_t ended = waitpid(-1, &status, 0);
        const auto copy = std::ranges::find(running, ended, [](const auto& each) { return each.second.GetProcess(); });
        if (copy == running.end()) continue;
        answers[copy->first] = copy->second.Read(status);
        running.erase(copy);
        // Answers that come early wait for their turn: if 2 ends first, then 0, then 1, `take`
        // gets 0 after the second and both 1 and 2 after the third.
        for (; answers.contains(taken); ++taken) take(taken, answers[taken]);
    }
}
