// Somewhere food lies: a plate, a bowl, a pan, a machine, a glass. Its row in the plan says what it takes, and where it
// passes it on to.
#pragma once

#include <optional>

#include "engine/stage/Object.h"
#include "kitchens/common/KitchenPlan.h"

class Place : public Component {
public:
    Kitchen& kitchen;
    const PlaceRow& row;

    Place(Kitchen& itsKitchen, const PlaceRow& itsRow) : kitchen(itsKitchen), row(itsRow) {}

    Foods Holds() const { return foods_; }
    bool Takes(Foods food) const { return !IsBusy() && WouldTake(foods_, food); }
    bool TakesFromTray(Foods food) const;  // not what makes a dish that nobody orders, if nothing may be thrown away
    virtual bool WouldTake(Foods held, Foods food) const;  // whether the row's rules let that food go on top
    void Put(Foods food, Vec2 from);                       // food comes from that point of the canvas
    void Clear();
    bool Sound(Foods food) const;  // makes the restaurant's own sound, if it has one for that food landing here

    virtual int idFood() const;                    // the code by which it can be served from here; 0: nothing
    virtual bool IsBusy() const { return false; }  // something is under way: a tap has to wait
    virtual bool IsBurnt() const { return false; }
    virtual bool MayPassOn() const { return row.to != RowName::None; }  // what lies here is fit for the next row
    virtual bool MayBeBinned() const { return false; }                  // two quick taps throw away what lies here
    float Seconds() const;  // seconds that the food needs, with tonight's boosters
    virtual float BurnsIn() const;
    virtual void UsedBoostFastCook() {}
    virtual Object& Food() const;  // the food, as it is seen here

    void ClickButton();  // what a tap does
    bool PassOn();       // the food goes to the next row. False: there is no room

protected:
    virtual void Press() = 0;
    virtual void Received(Vec2 from) = 0;
    virtual void Emptied() = 0;

    bool IsThrownAway();           // this tap throws away what lies here
    bool CostsTheEvening() const;  // throwing it away loses the evening
    void WarnOfTheBin() const;

private:
    static constexpr double kQuick = 0.5, kReads = 1.2;  // seconds

    bool IsWarned() const;

    Foods foods_ = 0;
    double lastTap_ = -kQuick;
    std::optional<double> warned_;  // when the player was warned of the bin
    bool isMeant_ = false;          // the taps under way began in the face of that warning of the bin
};

// Stations answer a finger at once, and shake their heads when nothing comes of it.
void PressFeedback(Object& station);
void Refuse(Object& station);

template <class T>
Place& Own(Object& place, Kitchen& kitchen, const PlaceRow& row) {
    return place.Add<T>(kitchen, row);
}
