// Looks over the player's shoulder, tells on the terminal what happens, and keeps the diary. Never touches the game.
#pragma once

#include <string_view>

#include "Diary.h"

class Object;

class Chronicler {
public:
    explicit Chronicler(Diary& diary);

    void Watch(int wanted);  // after every frame; the level that the player is after, or 0
    void Tapped(const Object& button);
    void Tell(std::string_view what) const;
    void TellOfGoals() const;  // what is left of today's

    bool isForFun = false;  // these evenings aren't needed to go on

private:
    void WatchPurse();
    void WatchKitchen();
    void WatchGoals();
    void TellOfEvening(bool isWon) const;
    void NoteEvening(bool isWon);
    void NoteNight();
    void NotePurchase(Diary::Deed deed);
    void NoteShop(const Restaurant& restaurant);

    Diary& diary_;
    int level_ = 1;  // what comes and goes is booked on its restaurant
    int coins_, gems_;
    int daysOfGoals_;
    bool isOver_ = false;
    bool isHelped_ = false;
    bool isDoubled_ = false;  // the evening's coins
};
