// A customer: walks in, orders, grows impatient, is served, tips, and leaves, happy or hungry. The same people come
// again and again; each showing is a new visit. What a guest feels, and how it shows, stands in Feelings.cpp.
#pragma once

#include <array>
#include <functional>
#include <string_view>

#include "engine/picture/Figure.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "level/Voices.h"
#include "ui/popups/Parts.h"

class PlayerController final : public Component {
public:
    // How far a visit has come. A served guest waits for the dishes that are still in the air; one who leaves unserved
    // is hungry, or was sent away.
    enum class Visit : unsigned char { Called, ComingIn, Waiting, Served, Leaving, LeavingUnserved };
    enum class Mood : unsigned char { Content, Sad, Angry };

    static constexpr float kSize = 0.8f;  // how large a figure is at the counter

    Ref<Object> body = object["Figure"];
    Ref<Figure> animationSpine;
    std::function<void(Object&)> portray;  // draws the same person elsewhere
    Ref<AudioSource> characterSound;
    Ref<Object> _OrderBanner = object["OrderBanner"];
    Ref<Object> MenuOrder = object["OrderBanner/MenuOrder"];  // where the dishes stand in the bubble
    bool isNoel = false;                                      // festive: pays and tips double
    bool isHeart = false;                                     // wears a heart on the bubble: no evening uses it
    bool isVipEndless = false;                                // a star guest: no dish calms her, and her anger spreads

    Ref<Object> _target;  // the guest's place at the counter

    int Food_ID = 0;              // the kind of order; one that is set before the counter is kept
    std::array<int, 3> idFood{};  // codes of the dishes still wanted; 0 is none
    Ref<Object> objInitFood;      // the pictures of the order, in the bubble

    int TimeCus = 0;   // seconds that this guest waits before leaving hungry
    float waited = 0;  // seconds that this guest has waited since the last dish
    int bonus = 0;     // the tip

    bool Waits() const { return visit_ == Visit::Waiting; }  // stands at the counter, and waits for a dish
    bool IsToBeServed() const { return visit_ <= Visit::Waiting; }
    bool IsLeaving() const { return visit_ >= Visit::Leaving; }
    bool IsInSight() const;
    bool HasLeftHungry() const { return visit_ == Visit::LeavingUnserved; }  // also when long gone
    bool HasOrdered() const { return visit_ >= Visit::Waiting; }
    bool WantsNothing() const { return idFood == std::array<int, 3>{}; }
    int Pays(int price) const { return isNoel ? 2 * price : price; }

    // Of those who wait and for whom it holds, the one who has waited longest; of two, the one who came first.
    static PlayerController* LongestWaiting(const std::function<bool(const PlayerController&)>& holds);

    int OrderSussuce(int code);         // takes a dish, and says which place of the bubble wanted it
    int CompleteOder(float later = 0);  // takes all missing dishes, and returns their price; the guest pays later
    void TickOffOrder();
    void CheckDone();        // a guest who has got the last dish pays, if that isn't done yet
    void RemoveCharacter();  // the guest is sent away

    void StandAtCounter();        // without walking there
    void WatchDishFrom(float x);  // looks after a dish that flies from there (on the canvas) to the bubble
    // What is left of the patience, from 1 to 0. The bubble shows it.
    float Patience() const;
    void SetPatience(float left);
    static float PatienceAtFirst();  // where customers are counted they come in with a part of it gone
    Mood HowPatient() const;

    // Never the same twice in a row, where there is a choice. max isn't among them.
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

    void OrderDone(float later = 0);
    void Leave(Visit how);
    void LeaveTip();
    void WalkOut();
    float Pace() const;
    void DestroyCus();

    // In Feelings.cpp.
    void ChooseManners();
    void Feel(Mood mood);
    void SpreadAnger() const;
    Task CheckSussuce(int place);
    void Cheer();
    bool Cheers() const;
    void CalmDown();
    void LeapForJoy();
    Task ThankYou();
    Object* OverHead(std::string_view thing);
    void Storm();

    void KeepLane();
    void SetAnimation(std::string_view name);
    void Glance(std::string_view how, float towards);
    void LookAhead();
    void Say(std::string_view sound, float later = 0);
    Vec2 Place() const;

    Visit visit_ = Visit::Called;
    Ref<Object> cloud_;  // the storm over the head of a guest who leaves hungry
    Manners manners_;    // of this visit
    Mood mood_ = Mood::Content;
    Mood worst_ = Mood::Content;  // each mood is counted and heard only once in a visit
    float heading_ = 1;           // where the guest walks: 1 right, -1 left
    int onTheWay_ = 0;            // dishes that fly to the bubble
    std::string_view currentAnim_;
};
