// Somewhere food lies: a plate, a bowl, a pan, a machine, a glass. The place's row in the plan says which food goes in,
// and where it is passed on to.
#pragma once

#include "core/rules/Boosters.h"
#include "engine/stage/Object.h"
#include "kitchens/common/KitchenPlan.h"
#include "kitchens/common/TimeCooking.h"

class BinWarning;

class Place : public Component {
public:
    Kitchen& kitchen;
    const PlaceRow& row;
    TimeCooking time;         // how far the food here has cooked
    Ref<BinWarning> warning;  // the sign over this place, where nothing may be thrown away

    Place(Kitchen& itsKitchen, const PlaceRow& itsRow) : kitchen(itsKitchen), row(itsRow) {}

    Foods Holds() const { return foods_; }
    bool Takes(Foods food) const { return !IsBusy() && WouldTake(foods_, food); }
    virtual bool WouldTake(Foods held, Foods food) const;  // whether the row's rules let that food go on top
    bool Welcomes(Foods food) const;  // the place takes the food, and guests still want what comes of it
    bool IsFinished() const;          // guests want the dish as it is, or with what the next rows add
    // Where nothing may be thrown away: a dish that guests want must not become one that they don't. `more`: foods that
    // can still be added.
    bool StaysWanted(Foods changed, Foods more = kAnyFood) const;
    void Put(Foods food, Vec2 from);  // puts food here, which comes from that point of the canvas
    void Clear();
    bool Sound(Foods food) const;  // true: the restaurant has a sound for this food here, and it was played

    virtual int idFood() const;  // the code by which it can be served from here; 0: nothing
    bool IsBusy() const { return time.state == TimeCooking::Raw; }  // food is cooking here, and a tap has to wait
    bool IsBurnt() const { return time.state == TimeCooking::Burnt; }
    virtual bool MayPassOn() const { return row.to != RowName::None; }  // the food here is fit for the next row
    virtual bool MayBeBinned() const { return false; }                  // two quick taps throw away what lies here
    float Seconds() const;  // seconds that the food needs, with tonight's boosters
    float BurnsIn() const { return time.BurnsIn(); }
    void UsedBoostFastCook() { time.UsedBoostFastCook(row.cooking.boost); }
    // Starts at once what a booster for the whole evening does here, and shows it to the player.
    virtual void BeginBooster(Booster booster, bool isUsedFromPause);
    virtual Object& Food() const;  // the food, as it is seen here

    bool IsAwaited() const;  // a guest waits for something that can be made of the food here
    bool IsUseless() const { return MayBeBinned() && !IsAwaited(); }
    // The place with useless food that has to go before the food here can go on. Null: the way is free.
    const Place* InItsWay() const;

    void ClickButton();  // answers a tap
    bool PassOn();       // moves the food to the next row. False: there is no room

    void OnFrame() override;

protected:
    virtual void Press() = 0;
    virtual void Received(Vec2 from) = 0;
    virtual void Emptied() = 0;
    virtual void RunOut() {}      // called when the food here has had its time
    virtual Place* Next() const;  // where the food goes from here; none: null

    static bool IsThrowingTaught();  // true: a lesson has two slow taps throw food away, too
    void AskForFood();               // shows the trays that have something for it
    void PressUnwanted();            // a tap on food that no guest wants as it is

    static constexpr double kSlow = 4;       // seconds between two taps of slow hands that belong together
    static constexpr double kLongAgo = -60;  // seconds

    double lastTap_ = kLongAgo;  // when the unwanted food that lies here was last tapped

private:
    bool TapThrowsAway();

    Foods foods_ = 0;
};

void PressFeedback(Object& station);  // lets a station answer a tap at once

template <class T>
Place& Own(Object& place, Kitchen& kitchen, const PlaceRow& row) {
    return place.Add<T>(kitchen, row);
}
