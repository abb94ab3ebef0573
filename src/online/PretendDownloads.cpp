#include "online/PretendDownloads.h"

#include "core/wallet/GameConstan.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "engine/time/Tween.h"

namespace {
struct Parcel {
    std::string file;  // the file's name on the device after the download
    float seconds;
};

// The parcel for a download: things that ship with the game come back as if they were new.
Parcel Pack(const std::string& what) {
    if (what == "numbers") return {(Files::Assets() / GameConstan::dataName).string(), 2};
    if (what == "settings") return {(Files::Assets() / "settings.plist").string(), 1};
    if (what == "promotion") return {"none", 0.5f};
    if (what.starts_with("https:")) return {"delivery/soon", 1};
    return {what, 7};
}

// Calls back over some seconds, also after the player has entered another scene.
void Wait(float seconds, const std::function<void(float)>& tell, const std::function<void()>& then) {
    Object& parcel = Stage::Kept().AddChild("Parcel");
    Tween::Value(parcel, 0, 1, seconds, tell).As(Ease::Linear).Real().Then([&parcel, then] {
        then();
        parcel.Destroy();
    });
}
}  // namespace

int PretendDownloads::NewestNumbers() const { return numbers + 1; }  // there are always newer numbers to fetch

void PretendDownloads::Fetch(const std::string& what, std::function<void(float part)> hasCome,
                             Answer<std::string> found) {
    constexpr float kBreaksAt = 0.6f, kOutage = 7;
    Parcel parcel = Pack(what);
    float arrives = 1;  // how much of the parcel comes before the line breaks off
    if (what == RestaurantOf(kKitchens[1]).place) {
        if (Time::real < upAgain_) return found("");
        if (upAgain_ == 0) {
            arrives = kBreaksAt;
            parcel.file.clear();
            upAgain_ = Time::real + parcel.seconds * arrives + kOutage;
        }
    }
    const auto tell = [hasCome = std::move(hasCome), arrives](float part) {
        if (hasCome) hasCome(part * arrives);
    };
    Wait(parcel.seconds * arrives, tell, [found = std::move(found), file = parcel.file] { found(file); });
}

void PretendDownloads::Read(const Restaurant&, Answer<bool> isRead) {
    Wait(
        1.5f, [](float) {}, [isRead = std::move(isRead)] { isRead(true); });
}
