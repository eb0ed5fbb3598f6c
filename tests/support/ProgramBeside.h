// `ProgramBeside`: another program of this build, beside the test, for as long as it stands.
//
//     const ProgramBeside server("battle_server", {"0"});
//     server.says                                            // its first line
#pragma once

#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <string>
#include <vector>

// Runs a sibling executable as a child process; the constructor blocks until its first line of
// output arrives, and the destructor stops and reaps it.
struct ProgramBeside {
    ProgramBeside(const std::string& name, std::vector<std::string> arguments) {
        int out[2];
        if (pipe(out) != 0) throw std::runtime_error("no pipe");
        process = fork();
        if (process == 0) {
            dup2(out[1], STDOUT_FILENO);
            // Swaps only the file name of the running test's path: /build/tests becomes
            // /build/battle_server.
            std::string program = std::filesystem::read_symlink("/proc/self/exe").replace_filename(name);
            std::vector<char*> all{program.data()};
            for (std::string& argument : arguments) all.push_back(argument.data());
            all.push_back(nullptr);
            execv(program.c_str(), all.data());
            // Reached only when execv fails; _exit skips the exit handlers and buffers copied from
            // the test.
            _exit(1);
        }
        // While this copy stays open, fgets can't see end of file from a child that quits
        // silently.
        close(out[1]);
        FILE* const output = fdopen(out[0], "r");
        std::array<char, 200> line{};
        if (fgets(line.data(), line.size(), output)) says = line.data();
        fclose(output);
    }
    ProgramBeside(const ProgramBeside&) = delete;
    ProgramBeside& operator=(const ProgramBeside&) = delete;
    ~ProgramBeside() {
        kill(process, SIGTERM);
        waitpid(process, nullptr, 0);
    }

    // Keeps its newline, holds at most 199 characters, and stays empty if nothing was printed.
    std::string says;

private:
    pid_t process;
};
