// Dishes served in quick succession. The third, the fourth and the fifth of a run are cheered, and only the last cheer
// pays.
#pragma once

class Object;

struct ComboRun {
    static void Served(Object& customer);

private:
    static void CallCombo(Object& customer, int number);
};
