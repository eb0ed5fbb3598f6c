/*
 * Holds files in memory under their whole path and serves their bytes by folder and name. Put
 * stores a file with its name and digest, Find looks it up, and the handlers of ServeFiles work on
 * the same map through these two. An uploaded picture is put under ProfilePicture/prod with the
 * user's number as its name, and from then on both download and description find it there. Keep
 * carries just the player's own picture from one run to the next, under that same path.
 */
#include "peers/world/Files.h"

#include "engine/core/Base64.h"
#include "engine/core/Digest.h"
#include "peers/world/Answers.h"
#include "peers/world/Keeper.h"
#include "peers/world/People.h"
#include "peers/world/Purse.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Peers {

namespace PictureModel = trivanta::services::profilePicture::model;
using Request = BackEnd::Request;

const File& Files::Put(const std::string& path, std::string bytes) {
    File& file = files[path];
    // A path without a slash is its own name: rfind gives npos, and npos + 1 is 0. The assignment
    // replaces the whole File, the old digest too, so the digest has to be computed after it.
    file = {path.substr(path.rfind('/') + 1), std::move(bytes)};
    file.digest = Engine::Md5(file.bytes);
    return file;
}

const File* Files::Find(const std::string& path) const {
    const auto file = files.find(path);
    return file == files.end() ? nullptr : &file->second;
}

// Works both ways: the present picture goes in as Base64, and when the keeper is reading, the text
// it leaves there is put back. Going through Put renews the digest. An empty text is not put, so
// Find still returns null for a player without a picture.
void Files::Keep(Keeper& keep) {
    const std::string path = fmt::format("ProfilePicture/prod/{}.Jpeg", int(People::MyId));
    const File* const file = Find(path);
    std::string picture = file ? Engine::ToBase64(file->bytes) : "";
    keep("picture", picture);
    if (keep.IsReading() && !picture.empty()) Put(path, Engine::FromBase64(picture));
}
PEERS_KEEP("files", Files);

namespace {

void ServeFiles(BackEnd& backEnd) {
    auto& files = backEnd.Know<Files>();
    auto& purse = backEnd.Know<Purse>();
    files.Put("ChatFilter/words.txt", "idiot\nstupid\n");
    const auto serve = [&](const std::string& folder) {
        // The handler outlives this call, so it has a copy of folder; files belongs to the back
        // end and is held by reference.
        backEnd.Answer("GET " + folder + "/{}", [&files, folder](const Request& request) {
            const File* const file = files.Find(folder + "/" + request.parts.at(0));
            return file ? BackEnd::Reply(file->bytes) : BackEnd::Reply(404);
        });
    };
    for (const char* folder : {"NewsInfo", "TournamentNews", "ChatFilter"}) serve(folder);
    for (const char* environment : {"prod", "stage", "stage2"}) serve(std::string("ProfilePicture/") + environment);

    // Without a picture the message goes back with no field set, so Done in the response code is
    // what marks a found one.
    const auto describe = [&files](int userId) {
        PictureModel::ProfilePictureData data;
        const std::string name = fmt::format("{}.Jpeg", userId);
        const File* const picture = files.Find("ProfilePicture/prod/" + name);
        if (!picture) return data;
        data.set_response_code(Done);
        data.set_user_id(userId);
        data.set_file_name(name);
        data.set_hash(picture->digest);
        return data;
    };
    backEnd.Answer("POST api/profilepicture/Upload", [&files, &purse, describe](const Request& request) {
        // The form's first part is the picture: headers, an empty line, its bytes, and the line that ends it.
        const std::string& form = request.line;
        // The bytes begin behind the four characters of the empty line: if that is found at 100,
        // they start at 104. The line break before the closing line belongs to that line and is
        // left out of the picture.
        const std::size_t from = form.find("\r\n\r\n") + 4, end = form.find("\r\n------part", from);
        const auto userId = request.headers.find("user_id");
        if (end == form.npos || userId == request.headers.end()) return PictureModel::ProfilePictureData();
        files.Put(fmt::format("ProfilePicture/prod/{}.Jpeg", userId->second), form.substr(from, end - from));
        // Asked first, so that a second upload replaces the picture without giving the avatar
        // again.
        if (!purse.Has(ItemType::Avatar, 0))
            purse.Give({ItemType::Avatar, 0, 1});  // it stands for a picture of the player's own
        return describe(ToNumber(userId->second));
    });
    backEnd.Answer("GET api/profilepicture",
                   [describe](const Request& request) { return describe(Number(request, "user_id")); });
}
PEERS_SERVE(ServeFiles);

}  // namespace
}  // namespace Peers
