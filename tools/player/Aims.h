// What today's goals still ask of a player who reads them and wants the chest for seven days.
#pragma once

class LevelScreen;
class Object;
class PreLevelBoost;
struct Restaurant;

struct Aims {
    static bool HasPrizeToFetch();     // a goal is reached, and not paid yet
    static const Restaurant* Night();  // whose night shift the goals ask for, if it can be paid. None: null

    // If a goal asks to buy something: a level whose screen leads to a shop that sells it. Else the next level.
    static int LevelBesideShop(int next);
    static bool WantsDecoration();
    static bool WantsFastCooking();
    static bool MayNotLose();  // several wins in a row are asked for

    // An older street with something to buy that was too dear before, if the present one has sold everything. Null:
    // there is none.
    static const Restaurant* OlderStreet(int next);

    static PreLevelBoost* Booster(const LevelScreen& screen);  // in stock, and asked for. None: null
    static const Object* BoosterInPlay();                      // its button, while guests wait; null: there is none
};
