#include "kitchens/common/KitchenCovers.h"

#include <algorithm>
#include <vector>

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Toss.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr Rect kBox{-52, 0, 104, 112};  // a cover's picture, seen from the middle of its station's lower edge
constexpr Vec2 kFoot{0, 24};            // the point of a cover that touches the board
constexpr float kLargest = 1.35f;
constexpr float kLiftSeconds = 0.6f;

std::string PictureOver(const Station& station) {
    const char* picture = station.state == Station::NotBought    ? "covers/to-buy"
                          : station.state == Station::NotTonight ? "covers/resting"
                                                                 : "covers/locked";
    return std::string(picture) + (station.isOnStove ? "-hob" : "");
}

Object& NewCover(const Station& station, Object& covers) {
    const Object& box = (*station.object)["Tap"];
    Object& cover = covers.AddChild(station.object->name);
    cover.SetIndex(0);  // the station's cover lies below the cloths
    cover.Hide();
    const Vec2 foot = box.position + Vec2{box.rect.Middle().x, box.rect.bottom};
    cover.position = station.object->position + foot - covers.position;
    const float size = std::min(box.rect.width / kBox.width, kLargest);
    cover.scale = {size, size};
    cover.rect = kBox;
    cover.Add<Image>().catchesTouch = false;
    return cover;
}

Object& CoverOf(const Station& station, Object& covers) {
    Object* known = covers.Child(station.object->name);
    Object& cover = known ? *known : NewCover(station, covers);
    if (!station.IsOpen()) cover.Get<Image>()->Show(PictureOver(station));
    return cover;
}

bool LiesOver(const Object& cloth, const Object& cover) {
    return cloth.rect.Holds(cover.position + kFoot - cloth.position);
}

void Sparkle(Object& cover) {
    Object& sparks = cover.Parent()->AddChild();
    sparks.position = cover.position + cover.rect.Middle() * cover.scale;
    Effect effect = Bursts::kStars;
    effect.area = {cover.rect.width * cover.scale.x, cover.rect.height * cover.scale.y};
    sparks.Add<Particles>(effect);
    Tween::Wait(sparks, effect.life.to).Then([&sparks] { sparks.Destroy(); });
}

// The things on a cloth jump off first, and then the cloth is pulled away. Returns the seconds until then.
float Unload(Object& cloth) {
    constexpr float kSpringSeconds = 0.3f;
    Object* load = cloth.Child("Load");
    if (!load) return 0;
    Tween::Scales(*load, {{{1.05f, 0.9f}, 0.1f}, {{0.94f, 1.08f}, 0.12f}, {{1, 1}, 0.2f}}, Clock::Game);
    Tween::MoveBy(*load, {0, 110}, kSpringSeconds).As(Ease::OutCubic).Delay(0.1f);
    Tween::FadeAll(*load, 0, kSpringSeconds / 2).Delay(kSpringSeconds);
    Tween::Scale(cloth, {0.4f, 0.8f}, kLiftSeconds).As(Ease::InOutSine).Delay(kSpringSeconds);
    return kSpringSeconds;
}

// Things that lie on a cloth wobble now and then, so the player sees that something new will come.
void Stir(Object& load) {
    constexpr float kCalmSeconds = 6;
    if (Tween::IsRunning(load)) return;
    const float calm = kCalmSeconds + static_cast<float>(load.Parent()->Index() % 3);  // never two neighbours at once
    Tween::ScalesForever(
        load,
        {{{1, 1}, calm}, {{1.03f, 0.95f}, 0.1f}, {{0.98f, 1.04f}, 0.14f}, {{1.01f, 0.98f}, 0.12f}, {{1, 1}, 0.12f}},
        Clock::Game);
}

// A cloth may cover several stations. It looks like the one that a tap explains: a station with the evening off, if
// there is one.
void Lay(Object& cover, bool rests) {
    cover.Show();
    Object* load = cover.Child("Load");
    if (!load) return;
    (*load)["Sign"].GetBelow<Image>()->Show(rests ? "covers/rest" : "covers/lock");
    Stir(*load);
}

struct Pose {
    Vec2 position;
    Vec2 scale;
};

void LayBack(Object& cover, const Pose& home) {
    cover.Hide();
    cover.position = home.position;
    cover.scale = home.scale;
    cover.turn = 0;
    cover.alpha = 1;
    if (Object* load = cover.Child("Load")) {
        load->position = {};
        load->alpha = 1;
    }
}

void LiftOff(Object& cover) {
    const Pose home{cover.position, cover.scale};
    const float wait = Unload(cover);
    Sparkle(cover);
    Tween::MoveBy(cover, {0, 130}, kLiftSeconds).As(Ease::OutCubic).Delay(wait);
    Tween::Turn(cover, -9, kLiftSeconds).Delay(wait);
    Tween::FadeAll(cover, 0, kLiftSeconds / 2).Delay(wait + kLiftSeconds / 2).Then([&cover, home] {
        LayBack(cover, home);
    });
}

// A station is out of sight while it is still covered, and bounces as it comes out.
void Reveal(Object& station, bool isOpen) {
    if (isOpen && station.alpha == 0) Tween::Wait(station, kLiftSeconds / 2).Then([&station] { Squash(station); });
    station.alpha = isOpen ? 1 : 0;
}
struct Cover {
    Object* object;
    bool lies;
    bool rests;  // a station below has the evening off
};

// If everything below a cloth is covered, the cloth lies there in place of the single covers.
void AddCloth(Object& cloth, std::vector<Cover>& all) {
    const auto below = std::partition(all.begin(), all.end(),
                                      [&cloth](const Cover& cover) { return !LiesOver(cloth, *cover.object); });
    const bool lies = std::all_of(below, all.end(), [](const Cover& cover) { return cover.lies; });
    const bool rests = std::any_of(below, all.end(), [](const Cover& cover) { return cover.rests; });
    if (lies) {
        std::for_each(below, all.end(), [](const Cover& cover) { cover.object->Hide(); });
        all.erase(below, all.end());
    }
    all.push_back({&cloth, lies, rests});
}
}  // namespace

void LayCovers(Object& covers, std::span<const Station> stations) {
    std::vector<Cover> all;
    for (const Station& station : stations) {
        all.push_back({&CoverOf(station, covers), !station.IsOpen(), station.state == Station::NotTonight});
        Reveal(*station.object, station.IsOpen());
    }
    for (const auto& [i, cloth] : covers.Numbered("Cloth")) AddCloth(cloth, all);
    for (const Cover& cover : all) {
        if (cover.lies) Lay(*cover.object, cover.rests);
        else if (cover.object->IsShown() && !Tween::IsRunning(*cover.object)) LiftOff(*cover.object);
    }
}

Object* CoverOver(const Object& station, Object& covers) {
    Object* cover = covers.Child(station.name);
    if (!cover || cover->IsShown()) return cover;
    for (const auto& numbered : covers.Numbered("Cloth")) {
        Object& cloth = numbered.second;
        if (cloth.IsShown() && LiesOver(cloth, *cover)) return &cloth;
    }
    return nullptr;
}
