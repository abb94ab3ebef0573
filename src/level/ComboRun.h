// Dishes served in quick succession. The third, the fourth and the fifth of a run are cheered, and only the last cheer
// pays.
#pragma once

class Object;

struct ComboRun {
    static int WithNext();           // how long the run will be with the next dish
    static bool IsCheered(int run);  // the run's last dish has a cheer, which is heard instead of the dish itself
    static void Served(Object& customer);
    static void GoOn(float seconds);  // so much time has passed: a run ends when the next dish is too long in coming

private:
    static void EndIfFull();
    static void CallCombo(Object& customer, int number);
};
