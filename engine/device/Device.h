// `Device`: what a phone gives its programs, in groups by purpose; each has a header of its own.
//
//     Device::Current().handset.Vibrate();
//     const SignInResult account = co_await Device::Current().signIn.SignInWith(SignInProvider::Google);
//
// The program runs on a `DesktopDevice`, tests on a `ScriptedDevice`: the latest one standing counts. Where there is
// none, an empty device takes its place, which has nothing and says so. Beside it stand the folders (Folders.h), stored
// settings and protected storage (StoredValues.h) and the facts of the machine (DeviceInfo.h).
#pragma once

namespace Engine {

class Analytics;
class Cameras;
class Display;
class FileExchange;
class Handset;
class Notifications;
class Offers;
class Permissions;
class SignIn;
class Store;
class VoiceChat;
class DeviceParts;

class Device {
public:
    static Device& Current();

    explicit Device(DeviceParts& parts);
    Device(const Device&) = delete;
    Device& operator=(const Device&) = delete;
    ~Device();

    Analytics& analytics;
    Cameras& cameras;
    Display& display;
    FileExchange& files;
    Handset& handset;
    Notifications& notifications;
    Offers& offers;
    Permissions& permissions;
    SignIn& signIn;
    Store& store;
    VoiceChat& voiceChat;

private:
    Device* const previous;
};

}  // namespace Engine
