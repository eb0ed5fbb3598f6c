/*
 * Chooses first settings by the device's memory and converts all settings to a message and back.
 * The list `CLIENT_SETTINGS` drives both directions: `ForEach` visits each entry with its standard
 * value and the message's field of the same name, found by reflection. A new setting is thus kept
 * as soon as the message has a field for it. Loading assigns to the existing settings, so their
 * listeners stay and hear of the changes.
 */
#include "client/settings/SettingsData.h"

#include "client/settings/LocalSettings.pb.h"
#include "engine/core/Log.h"
#include "engine/device/DeviceInfo.h"

namespace Client {

using Trivanta::LocalData::ProtoSettingsData;

namespace {

/// The graphics for devices with at least so much memory, the best first.
struct Tier {
    int megabytes;
    int graphic;
    bool outline, shadow, highFrameRate;
};
// Must stay sorted from most memory to least, as the first match wins. The last tier asks for 0
// and so catches every device the others refuse; the constructor relies on a match.
constexpr Tier Tiers[] = {{2500, 2, true, true, true}, {1250, 1, false, true, false}, {0, 0, false, false, false}};

/// The message's field for a setting; none for settings that aren't kept.
const google::protobuf::FieldDescriptor* FieldOf(std::string_view setting) {
    // The field is found by the member's name. Renaming only one of the two gives null here, and
    // the setting is then neither read nor written.
    return ProtoSettingsData::descriptor()->FindFieldByCamelcaseName(std::string(setting));
}

template <class T>
T Read(const ProtoSettingsData& message, const google::protobuf::FieldDescriptor* field) {
    const auto& fields = *message.GetReflection();
    // The getter must fit the field's type, since protobuf ends the program on a mismatch. The
    // type in `CLIENT_SETTINGS` and the one in the message have to change together.
    if constexpr (std::is_same_v<T, bool>) {
        return fields.GetBool(message, field);
    } else if constexpr (std::is_same_v<T, int>) {
        return fields.GetInt32(message, field);
    } else {
        return fields.GetFloat(message, field);
    }
}

template <class T>
void Write(ProtoSettingsData& message, const google::protobuf::FieldDescriptor* field, T value) {
    const auto& fields = *message.GetReflection();
    if constexpr (std::is_same_v<T, bool>) {
        fields.SetBool(&message, field, value);
    } else if constexpr (std::is_same_v<T, int>) {
        fields.SetInt32(&message, field, value);
    } else {
        fields.SetFloat(&message, field, value);
    }
}

template <class Settings, class F>
void ForEach(Settings& settings, F visit) {
#define CLIENT_VISIT(Type, field, Setter, standard, saves) visit(settings.field, Type(standard), FieldOf(#field));
    CLIENT_SETTINGS(CLIENT_VISIT)
#undef CLIENT_VISIT
}

}  // namespace

SettingsData::SettingsData() {
    const int memory = Engine::ThisDevice().memoryMegabytes;
    // With 2000 MB the first tier fails and the second fits: graphic 1, with shadows but without
    // outlines or the high frame rate.
    const Tier& tier = *std::ranges::find_if(Tiers, [memory](const Tier& t) { return memory >= t.megabytes; });
    graphic = tier.graphic;
    outline = tier.outline;
    shadow = tier.shadow;
    highFrameRate = tier.highFrameRate;
}

void SettingsData::Load(const ProtoSettingsData& message) {
    ProtoSettingsData data = message;
    if (data.gamevolume() != 0) {  // of a version that had one volume for everything
        data.set_bgmvolume(data.gamevolume());
        data.set_sfxvolume(data.gamevolume());
    }
    ForEach(*this, [&data](auto& setting, auto standard, const auto* field) {
        // A setting without a field goes back to its standard. A field that the message lacks
        // reads as protobuf's default instead.
        const auto value = field ? Read<decltype(standard)>(data, field) : standard;
        // Equal values aren't assigned, so reading the same file again disturbs no listener. The
        // return skips only this setting.
        if (setting.GetValue() == value) return;
        try {
            setting = value;
        } catch (const std::exception& error) {  // one listener's fault is no reason to lose the other settings
            Engine::Log::Exception(error);
        }
    });
}

ProtoSettingsData SettingsData::ToProto() const {
    ProtoSettingsData message;
    ForEach(*this, [&message](const auto& setting, auto, const auto* field) {
        if (field) Write(message, field, setting.GetValue());
    });
    return message;
}

}  // namespace Client
