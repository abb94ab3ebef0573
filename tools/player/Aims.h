// What today's goals still ask of a player who reads them and wants the chest for seven days.
#pragma once

class LevelScreen;
class Object;
class PreLevelBoost;
struct Restaurant;

struct Aims {
    static bool HasPrizeToFetch();     // a goal is reached, and not paid yet
    static const Restaurant* Night();  // whose night shift the goals ask for, if it can be paid. None: null

    // Something is to be bought: the level whose screen leads to a shop that has
    // it, if not the one that is next.
    static int LevelBesideShop(int next);
    static bool WantsDecoration();
    static bool WantsFastCooking();
    static bool MayNotLose();  // several wins in a row are asked for

    // Nothing is left to buy where one plays, but there are coins for what was too dear elsewhere. None: null
    static const Restaurant* OlderStreet(int next);

    static PreLevelBoost* Booster(const LevelScreen& screen);  // in stock, and asked for. None: null
    static const Object* BoosterInPlay();                      // its button, while guests wait. None: null
};
