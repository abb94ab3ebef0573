// The world map at work: its music, the player who walks from level to level, and what all levels share.
#pragma once

#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "engine/time/Tween.h"

class DragSelectLevel;
class Figure;
class FigureTalk;
struct Restaurant;

class MapController final : public Component {
public:
    static inline Ref<MapController> instance;

    Ref<AudioSource> audioMap;
    Ref<FigureTalk> talk;
    Ref<Object> levelScreen;  // what a tap on a level opens
    Ref<Object> popupNotJob;  // opens when a tapped level has nothing left to earn
    Ref<Object> avatar = object["avatar"];

    // Puts the player at the next level, or at one that brings a star for the gate. After a win the figure walks there.
    void avatarPosition();
    Task GoThrough(Object& gate);  // into another street
    bool IsWalking() const { return walksTo_ != nullptr; }

    // Whether a restaurant can be decorated: that happens in the kitchen of its first evening.
    static bool MayDecorate(const Restaurant& restaurant);
    static void PrepareDecorating(const Restaurant& restaurant);
    static void LoadDecorate(const Restaurant& restaurant);

    void OnCreate() override;

private:
    Figure& Player();
    void StandAt(DragSelectLevel& level);
    Task HopTo(Object& place, Vec2 to);
    Task WalkOn(DragSelectLevel& from, Ref<DragSelectLevel> to);
    void StopWalking();

    Ref<DragSelectLevel> walksTo_;
    Tween hopping_;
};
