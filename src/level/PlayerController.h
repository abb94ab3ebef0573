// A customer as the player sees and hears one: walks in, orders, grows impatient, is served, tips, and leaves, happy or
// hungry. Visit has the plain values of all that.
#pragma once

#include <functional>
#include <string_view>

#include "engine/picture/Figure.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "level/Visit.h"
#include "level/Voices.h"
#include "ui/popups/Parts.h"

class PlayerController final : public Component, public Visit {
public:
    static constexpr float kSize = 0.8f;  // how large a figure is at the counter

    Ref<Object> body = object["Figure"];
    Ref<Figure> animationSpine;
    std::function<void(Object&)> portray;  // draws the same guest elsewhere
    Ref<AudioSource> characterSound;
    Ref<Object> _OrderBanner = object["OrderBanner"];
    Ref<Object> MenuOrder = object["OrderBanner/MenuOrder"];  // where the dishes stand in the bubble
    Ref<Object> objInitFood;                                  // the pictures of the order, in the bubble
    bool isHeart = false;                                     // the bubble wears a heart, which no evening uses
    Ref<Object> _target;                                      // where the guest stands at the counter

    bool IsInSight() const;

    // Of the waiting guests for whom this is true, the one who has waited longest; of two, the one who came first.
    static PlayerController* LongestWaiting(const std::function<bool(const PlayerController&)>& holds);

    int OrderSussuce(int code);         // takes a dish
    int CompleteOder(float later = 0);  // takes all missing dishes, and returns their price; the guest pays later
    void TickOffOrder();
    void CheckDone();        // lets a guest who has got the last dish pay, once
    void RemoveCharacter();  // the guest is sent away
    void DestroyCus();       // the guest is gone at once, without walking out

    void StandAtCounter();        // puts the guest at the counter without walking there
    void WatchDishFrom(float x);  // looks after a dish that flies from there (on the canvas) to the bubble

    // A random number from min to max - 1, and never the same one twice in a row, where there is a choice.
    static int generateRandomNumber(int min, int max);

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void ComeIn();
    void WalkIn();
    void Arrive();
    void ShowOrder();
    void Wait();
    void WaitAnew();
    void LeaveHungry();

    void Leave();
    void CountAsServed();
    void LeaveTip();
    void WalkOut();
    bool WalksOut() const;
    void PassBehindTheOthers();
    float Pace() const;

    // These are defined in Feelings.cpp.
    void ChooseManners();
    void Feel(Mood mood);
    void SpreadAnger() const;
    Task CheckSussuce(int wish);
    void Cheer();
    bool Cheers() const;
    void CalmDown();
    void SwingOut();
    void LeapForJoy();
    Task ThankYou();
    Object* OverHead(std::string_view thing);
    void Storm();
    void TurnHeads();

    void KeepLane();
    void SetAnimation(std::string_view name);
    void Glance(std::string_view how, float towards);
    void LookAhead();
    void Say(std::string_view sound, float later = 0);
    Vec2 Place() const;

    Ref<Object> cloud_;  // the storm over the head of a guest who leaves hungry
    Manners manners_;    // the guest's ways during this visit
    Mood mood_ = Mood::Content;
    Mood worst_ = Mood::Content;  // the worst mood so far: each is counted and heard only once in a visit
    float heading_ = 1;           // where the guest walks: 1 right, -1 left
    float haste_ = 0;             // how fast a leaving guest walks; 1 is the usual speed
    int onTheWay_ = 0;            // dishes that are still flying to the bubble
    std::string_view currentAnim_;
};
