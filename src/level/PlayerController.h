// A customer: walks in, orders, grows impatient, is served, tips, and leaves, happy or hungry. The same people come
// again and again; each showing is a new visit.
#pragma once

#include <array>
#include <functional>
#include <string_view>

#include "engine/picture/Figure.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class PlayerController final : public Component {
public:
    enum class Mood : unsigned char { Content, Sad, Angry };

    // The object's tag tells who still waits.
    static constexpr std::string_view kWaiting = "Player";
    static constexpr std::string_view kServed = "PlayerDone";
    static constexpr float kSize = 0.8f;  // of a figure at the counter

    Ref<Object> body = object["Figure"];  // holds the figure
    Ref<Figure> animationSpine;
    std::function<void(Object&)> portray;  // draws the same person elsewhere
    Ref<AudioSource> characterSound;
    Ref<Object> _OrderBanner = object["OrderBanner"];
    Ref<Object> MenuOrder = object["OrderBanner/MenuOrder"];  // where the dishes stand in the bubble
    bool isNoel = false;                                      // festive: pays and tips double
    bool isHeart = false;       // wears a heart on the bubble: nobody, as no evening gives one away
    bool isVipEndless = false;  // a star: no dish calms her, and her anger is catching

    Ref<Object> _target;  // the place at the counter

    int Food_ID = 0;              // the kind of order; one that is set before the counter is kept
    std::array<int, 3> idFood{};  // codes of the dishes still wanted; 0 is none
    Ref<Object> objInitFood;      // how the bubble shows them

    int TimeCus = 0;      // seconds that this customer waits,
    float _timeLeft = 0;  // those that have passed,
    float timeCout = 0;   // and those that had when the last dish came
    int bonus = 0;        // the tip
    bool isOrder = false;
    bool isOrderDone = false;
    bool hideOrderBanner = false;  // on the way out
    bool usedBoostTime = false;    // happy hour: patience stands still

    void OrderSussuce(int place, int code);  // a dish has come, for this place of the bubble,
    void OrderDone(float later = 0);         // and it was the last one
    int CompleteOder(float later = 0);       // all at once, for so much; thanks come so many seconds later
    void TickOffOrder();                     // once that has arrived
    void PayNow();                           // whoever has got the last dish needn't cheer first
    void RemoveCharacter();                  // sent away

    void StandAtCounter();        // without walking there
    void WatchDishFrom(float x);  // on the canvas: all the way up to the bubble
    // What is left of the patience, from 1 to 0. The bubble shows it.
    float Patience() const;
    void SetPatience(float left);
    static float PatienceAtFirst();  // where customers are counted they come in with a part of it gone
    Mood HowPatient() const;
    bool WantsNothing() const { return idFood == std::array<int, 3>{}; }  // the last dish may be on its way

    // Never the same twice in a row, where there is a choice. max isn't among them.
    static int generateRandomNumber(int min, int max);

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void ComeIn();
    void WalkIn();
    void KeepLane();
    void Arrive();
    void ShowOrder();

    void Wait();
    void Feel(Mood mood);
    void SpreadAnger() const;
    void LeaveHungry();
    void WaitAnew();

    Task CheckSussuce(int place);
    void Cheer();
    void CalmDown();
    void CheckDone();
    void LeapForJoy();
    Task ThankYou();

    void Leave();
    Object* OverHead(std::string_view thing);
    void Storm();
    void WalkOut();
    void DestroyCus();

    void SetAnimation(std::string_view name);
    void Glance(std::string_view how, float towards);
    void LookAhead();
    void Say(std::string_view sound);
    Vec2 Place() const;

    Ref<Object> cloud_;  // over the head of whoever leaves hungry
    Mood mood_ = Mood::Content;
    Mood worst_ = Mood::Content;  // of this visit
    float heading_ = 1;           // right, or -1
    int onTheWay_ = 0;            // dishes that fly to the bubble
    bool cheers_ = false;
    bool isReceived_ = false;
    std::string_view currentAnim_;
};
