// The bar above the kitchen: how near the goal is, what runs out, the rules of the evening, and the combo.
#pragma once

#include <array>
#include <functional>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class TopBar final : public Component {
public:
    static inline Ref<TopBar> instance;

    Ref<Object> behindGuests = (*object.Parent())["BehindGuests"];  // coins fly in here, so that they cover no order

    Ref<Text> txtCoins = Words(object["barGoal/txtCoins"]);     // "185/320"
    Ref<Image> imgCoin = Drawn(object["barGoal/imgCoin"]);      // fills towards the goal
    Ref<Image> iconCoins = Drawn(object["barGoal/iconCoins"]);  // coins or customers: tips fly here
    Ref<Object> reached = object["barGoal/Reached"];            // the goal's tick, and the words that pass by with it
    Ref<Object> ribbon = object["GoalReached"];
    Ref<Object> btnAnew = object["btnAnew"];          // shown once too many guests have left
    Ref<Object> tillClosing = object["TillClosing"];  // words below the goal: what can still take it away again
    // Gives the words below a goal that can't be lost any more: what the last guests' coins are good for. before: the
    // last answer, which may simply be given again. Empty: no words.
    std::function<std::string(const std::string& before)> stillToWin;

    Ref<Object> IconCus = object["IconCus"];  // the sign of the guests or seconds that are left
    Ref<Object> IconTimer = object["IconTimer"];
    Ref<Text> txtCUS_NUM = Words(object["IconCus/txtCUS_NUM"]);
    Ref<Text> txtTimer = Words(object["IconTimer/txtTimer"]);
    int numberCus = 0;  // customers who are still to come
    Ref<Object> barLeaving = object["barLeaving"];
    Ref<Text> txtLeaving = Words(object["barLeaving/txtLeaving"]);  // how many may leave hungry

    // At most two rules, each with a mark for when it is broken.
    Ref<Object> bg_iconFinish = object["bg_iconFinish"];
    Ref<Object> bg_iconFinish2 = object["bg_iconFinish2"];
    Ref<Image> iconFinish = Drawn(object["bg_iconFinish/iconFinish"]);
    Ref<Image> iconFinish2 = Drawn(object["bg_iconFinish2/iconFinish2"]);
    Ref<Object> iconError = object["bg_iconFinish/iconError"];
    Ref<Object> iconError2 = object["bg_iconFinish2/iconError2"];
    Ref<Object> imgBlack = object["imgBlack"];  // the dark that falls when a broken rule has ended the evening

    Ref<Object> barCombo = object["barCombo"];
    std::array<Ref<Object>, 5> combo{object["barCombo/combo1"], object["barCombo/combo2"], object["barCombo/combo3"],
                                     object["barCombo/combo4"], object["barCombo/combo5"]};  // the combo's arrows
    Ref<Text> txtCombo = Words(object["barCombo/Burst/txtCombo"]);
    Ref<Image> imgTimeCombo = Drawn(object["barCombo/imgTimeCombo"]);  // time left for the next dish
    Ref<Object> round_tutorial = object["barCombo/round_tutorial"];    // draws the eye to the combo

    void updateProgressCoin();  // shows how many coins or customers there are by now
    void ShowProgress(int earned);
    // Fills a popup's bar as far as the goal is reached.
    static void FillUp(Image& bar);

    void ActiveTutorialCombo();
    void RemoveTutorialCombo();

    void ShowBrokenRule(std::function<void()> then);  // in the dark the rule's badge shakes, and is crossed out
    static int TypeErrorFinish();                     // which of the evening's two rules was broken: 1 or 2

    void OnCreate() override;
    void OnEnable() override { instance = *this; }
    void OnStart() override;
    void OnFrame() override;

private:
    void ShowRules();
    void ActiveImageCombo();
    void WatchClock();
    void Tick();
    void WatchDoor();
    void WatchLeaving();
    void Celebrate(const char* words);  // shows these words on the ribbon
    void ShowReached();
    void TellOfTheRest();
    void Shrink(bool on);
    bool IsSafe() const;

    Vec2 ribbonsSize_ = ribbon->scale;  // the size of the unrolled ribbon
    int earnedShown_ = 0;
    int arrowsShown_ = -1;
    int secondsShown_ = 0;
    double ticksAgain_ = 0;  // the moment before which the clock doesn't tick again
    int leavingShown_ = -1;
    bool isReached_ = false;
    bool isShrunk_ = false;
    std::string toWinShown_;
};
