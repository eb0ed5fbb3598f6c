// Asks SDL and the small programs that desktops share for such things.
#include "engine/device/DesktopDevice.h"

#include <SDL2/SDL.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/device/Payments.h"

namespace Engine {

namespace {

/// Starts a program, never through a shell: its words may come from other players. What it writes goes to `output`.
bool StartProgram(const std::vector<std::string>& words, int output = -1) {
    // Ended programs are collected at the next call, without waiting: `waitpid` answers 0 while
    // one still runs, and its id or -1 otherwise. Until then an ended one keeps its entry in the
    // process table.
    static std::vector<pid_t> started;
    std::erase_if(started, [](pid_t program) { return waitpid(program, nullptr, WNOHANG) != 0; });  // has ended
    // These pointers lead into `words`, which outlives the spawning. The null after the last one
    // ends the list.
    std::vector<char*> arguments;
    for (const std::string& word : words) arguments.push_back(const_cast<char*>(word.c_str()));
    arguments.push_back(nullptr);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    // File actions run in the order they are added: were the closing first, `output` would be gone
    // before it could become the standard output.
    if (output >= 0) posix_spawn_file_actions_adddup2(&files, output, STDOUT_FILENO);
    posix_spawn_file_actions_addclosefrom_np(&files, 3);  // else a browser would keep our connections open
    pid_t id = 0;
    const int error = posix_spawnp(&id, arguments[0], &files, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&files);
    if (error == 0) {
        started.push_back(id);
    } else {
        Log::Warning("{} can't be started: {}", words[0], std::generic_category().message(error));
    }
    return error == 0;
}

/// The first line that a program writes before it ends.
Task<std::string> FirstLineFrom(int pipe) {
    // The coroutine owns the pipe and closes it however it ends.
    const ScopeGuard closing([pipe] { close(pipe); });
    std::string line;
    std::array<char, 4096> buffer;
    // Reads until the writer's end is closed, even if a line break has come already, or until 4096
    // characters are there. `EAGAIN` only means that nothing new is written yet, so the task waits
    // without holding up the thread.
    while (line.size() < buffer.size()) {
        const ssize_t size = read(pipe, buffer.data(), buffer.size());
        if (size > 0) {
            line.append(buffer.data(), std::size_t(size));
        } else if (size < 0 && errno == EAGAIN) {
            co_await RealTime(50);
        } else {
            break;
        }
    }
    // Without a line break `find` gives `npos`, and the whole text is the answer.
    co_return line.substr(0, line.find('\n'));
}

}  // namespace

BatteryState DesktopDevice::GetBatteryState() {
    switch (SDL_GetPowerInfo(nullptr, nullptr)) {
        case SDL_POWERSTATE_ON_BATTERY:
            return BatteryState::Discharging;
        case SDL_POWERSTATE_CHARGING:
            return BatteryState::Charging;
        case SDL_POWERSTATE_CHARGED:
            return BatteryState::Full;
        // A computer without a battery ends here, too.
        default:
            return BatteryState::Unknown;
    }
}

float DesktopDevice::GetBatteryLevel() {
    int percent = -1;
    SDL_GetPowerInfo(nullptr, &percent);
    // 57 becomes 0.57.
    return percent < 0 ? -1 : float(percent) / 100;
}

void DesktopDevice::SetClipboard(const std::string& text) {
    if (SDL_SetClipboardText(text.c_str()) != 0) Log::Warning("Nothing was copied: {}", SDL_GetError());
}

std::string DesktopDevice::GetClipboard() {
    // SDL hands over memory that the caller must free; the text is copied into the answer before
    // that happens.
    const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), &SDL_free);
    return text ? text.get() : "";
}

void DesktopDevice::ShowToast(const std::string& text, bool isLong) {
    // After "--" nothing counts as an option, so a text that begins with a dash is still shown.
    StartProgram({"notify-send", "--expire-time", isLong ? "3500" : "2000", "--", text});
}

// True means that `xdg-open` has started, not that a page is showing.
bool DesktopDevice::OpenPage(const std::string& url) { return StartProgram({"xdg-open", url}); }

int DesktopDevice::GetRefreshRate() {
    SDL_DisplayMode mode;
    // SDL gives a rate of 0 when it doesn't know one.
    return SDL_GetCurrentDisplayMode(0, &mode) == 0 && mode.refresh_rate > 0 ? mode.refresh_rate : -1;
}

void DesktopDevice::SetTargetFrameRate(int framesPerSecond) {
    if (framesPerSecond > 0 && App::Exists()) App::Current().SetFrameLength(1.0 / framesPerSecond);
}

void DesktopDevice::KeepAwake() { SDL_DisableScreenSaver(); }

Task<std::string> DesktopDevice::PickFile(std::vector<std::string> types) {
    std::string filter = "--file-filter=";
    // "image/png" and "image/gif" become "*.png *.gif ". A type without a slash is taken whole,
    // since `npos` + 1 is 0.
    for (const std::string& type : types) filter += "*." + type.substr(type.find('/') + 1) + " ";
    int ends[2];
    // Without `O_NONBLOCK` reading would halt the main thread while the player chooses.
    if (pipe2(ends, O_CLOEXEC | O_NONBLOCK) != 0) return Task<std::string>::Of();
    if (!StartProgram({"zenity", "--file-selection", filter}, ends[1])) {
        close(ends[0]);
        close(ends[1]);
        return Task<std::string>::Of();
    }
    // As long as this copy of the writing end is open, reading never meets the end of the pipe,
    // and the task would wait forever after the program has ended.
    close(ends[1]);
    return FirstLineFrom(ends[0]);
}

Task<Purchase> DesktopDevice::Buy(std::string productId) {
    enum Button : std::uint8_t { Pay, Cancel, Refuse };
    const SDL_MessageBoxButtonData buttons[] = {{SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, Pay, "Pay"},
                                                {SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, Cancel, "Cancel"},
                                                {0, Refuse, "Be refused"}};
    const std::string question = "This costs nothing: there is no shop on this computer.\n" + productId;
    const SDL_MessageBoxData box{SDL_MESSAGEBOX_INFORMATION, nullptr, "Shop", question.c_str(),
                                 int(std::size(buttons)),    buttons, nullptr};
    int pressed = Cancel;
    // Blocks until the box is closed. Closing it without a button gives -1, which counts as
    // canceled below. Where no box can be shown, the purchase goes through as if "Pay" had been
    // pressed.
    if (SDL_ShowMessageBox(&box, &pressed) != 0) {
        Log::Warning("Nobody can be asked about a purchase: {}", SDL_GetError());
        pressed = Pay;
    }
    Purchase purchase{.currency = "IDR"};
    if (pressed == Refuse) {
        purchase.reason = "Your card was declined.";
    } else if (pressed != Pay) {
        purchase.outcome = Purchase::Outcome::Canceled;
    } else {
        purchase.outcome = Purchase::Outcome::Bought;
        // The payment is stored before the caller learns of it, so it stays among the open ones
        // until it is closed by its id.
        Payments::Make(productId);
    }
    return Task<Purchase>::Of(std::move(purchase));
}

Task<std::optional<std::vector<std::string>>> DesktopDevice::GetOpenPayments() {
    return Task<std::optional<std::vector<std::string>>>::Of(Payments::GetOpenProducts());
}

}  // namespace Engine
