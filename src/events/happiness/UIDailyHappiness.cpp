/*
 * Draws the day's tasks as rows next to a room that brightens as they get done. A task that begins
 * goes through Begin, which starts the countdown and keeps the task in itemHappiness; OnShowReward
 * takes it out again and completes it. A task that announces isFinished leads to
 * OnCheckFinishTask, which redraws the room. Every half second OnCheckResetData looks for a new
 * day, and then drops the running task and draws everything afresh.
 */
#include "events/happiness/UIDailyHappiness.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "core/sound/SoundManager.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "events/Payout.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UICountDown.h"

namespace {
// How the three members of the team move, for each number of finished tasks.
constexpr std::array<std::array<const char*, 3>, ItemHappiness::kLast + 1> kMoods = {{
    {"sulk+sad+blink", "idle+neutral+blink", "idle+sad+blink"},
    {"idle+neutral+blink", "idle+happy+blink", "idle+sad+blink"},
    {"idle+neutral+blink", "idle+happy+blink", "idle+neutral+blink"},
    {"idle+happy+blink", "hips+happy+blink", "idle+neutral+blink"},
    {"idle+happy+blink", "hips+happy+blink", "hips+happy+blink"},
    {"party", "coffee", "party-2"},
}};

// What is seen of each task while it is done.
Effect Doing(int task) {
    Effect rain{.pictures = {"fx/drop"},
                .count = 40,
                .seconds = 1.6f,
                .area = {150, 10},
                .life = {0.5f, 0.7f},
                .speed = {120, 220},
                .direction = -90,
                .gravity = {0, -500},
                .size = {0.5f, 0.8f},
                .alphas = Bursts::kFadeAtEnd};
    const auto rising = [](const char* what) {
        return Effect{.pictures = {what},
                      .count = 14,
                      .seconds = 1.8f,
                      .area = {130, 60},
                      .life = {0.8f, 1.2f},
                      .speed = {90, 170},
                      .spread = 40,
                      .sway = 10,
                      .turn = {-12, 12},
                      .size = {0.6f, 1},
                      .alphas = Bursts::kFadeAtEnd};
    };
    Effect shine = Bursts::kSparkles;
    shine.area = {150, 150};
    switch (task) {
        case 1: return rain;
        case 3: return Bursts::kConfetti;
        case 4: return rising("parts/note");
        case 5: return rising("parts/heart");
        default: return shine;
    }
}

void Pop(Object& thing) {
    // The jump to 1.6 gives the elastic tween something to spring back from; a thing already at
    // size 1 would not move without it.
    thing.scale = {1.6f, 1.6f};
    Tween::Scale(thing, 1, 0.9f).As(Ease::OutElastic).Real();
}
}  // namespace

void UIDailyHappiness::Add(ItemHappiness& task) {
    // ShowMood takes the task with id i + 1 from index i, so tasks have to be added in the order
    // of their ids, starting at 1.
    listItemHappiness.emplace_back(task);
    task.begins.Listen(*this, [this, &task] { Begin(task); });
    task.isFinished.Listen(*this, [this, &task] { OnCheckFinishTask(task); });
}

void UIDailyHappiness::OnEnable() {
    Popup::OnEnable();
    // Taken once, before any row has been moved. OpenTasksFirst needs a height for each task, so
    // this has to come before OnInitData.
    if (places_.empty())
        for (const Ref<ItemHappiness>& task : listItemHappiness) places_.push_back(task->object.position.y);
    OnInitData();
}

void UIDailyHappiness::OnStart() {
    Every(0, 0.5f, &UIDailyHappiness::OnCheckResetData);
    opensFirst();
}

void UIDailyHappiness::OnInitData() {
    for (const Ref<ItemHappiness>& task : listItemHappiness) task->OnSetData();
    OpenTasksFirst();
    ShowMood(0);
}

// Tasks change places only when the window opens. Later the player might tap one that has just moved there.
void UIDailyHappiness::OpenTasksFirst() {
    // Only a copy is sorted, because ShowMood relies on the order of the list itself. With tasks 1
    // and 3 done, the rows read 2, 4, 5, 1, 3 from the top.
    auto tasks = listItemHappiness;
    std::stable_partition(tasks.begin(), tasks.end(),
                          [](const auto& task) { return !ItemHappiness::IsDone(task->id); });
    for (std::size_t i = 0; i < tasks.size(); ++i) tasks[i]->object.position.y = places_[i];
}

void UIDailyHappiness::ShowMood(float seconds) {
    Object& room = (*panelObject)["Room"];
    const int done = ItemHappiness::CountDone();
    for (const auto& [i, thing] : room.Numbered("Thing"))
        thing.get().GetOrAdd<Image>().Show(listItemHappiness[i]->Picture(ItemHappiness::IsDone(i + 1)));
    for (const auto& [i, heart] : room.Numbered("Heart"))
        heart.get().GetOrAdd<Image>().colour = i < done ? Colour{} : Colour{0x40, 0x20, 0x40};
    // A figure whose mood stays the same isn't started again. From one finished task to two, only
    // the third mate changes, from sad to neutral.
    for (const auto& [i, mate] : room.Numbered("Mate"))
        if (auto& figure = mate.get().GetOrAdd<Figure>(); figure.Playing() != kMoods[done][i])
            figure.Play(kMoods[done][i]);
    // With two of five tasks done this is 0.4: the cloud shrinks to 0.6 and the sun grows to 0.76.
    // With all done the cloud is gone.
    const float fair = static_cast<float>(done) / ItemHappiness::kLast;
    Tween::Scale(room["Cloud"], 1 - fair, seconds).Real();
    Tween::Scale(room["Sun"], std::lerp(0.6f, 1.0f, fair), seconds).Real();
}

void UIDailyHappiness::Begin(ItemHappiness& task) {
    itemHappiness = task;
    Object& popup = uiCountDown->object;
    popup.Show();
    const int seconds = task.timeElapse + 1;  // the last second reads 0
    uiCountDown->OnInit(seconds);
    Translate::SetTextItem(popup["panelObject/txtTask"].Get<Text>(), fmt::format("happiness-{}", task.id));
    Object& before = popup["panelObject/Task/Before"];
    Object& after = popup["panelObject/Task/After"];
    before.GetOrAdd<Image>().Show(task.Picture(false));
    after.GetOrAdd<Image>().Show(task.Picture(true));
    Object& doing = popup["panelObject/Doing"];
    for (const auto& last : doing.Everything()) last->Destroy();
    Scatter(doing, Doing(task.id));
    before.alpha = 1;
    after.alpha = 0;
    // The old picture lingers while the new one comes: at half time their alphas are about 0.88
    // and 0.5, so the scene doesn't go blank in between.
    Tween::FadeAll(before, 0, static_cast<float>(seconds)).As(Ease::InCubic).Real();
    Tween::FadeAll(after, 1, static_cast<float>(seconds)).As(Ease::InOutSine).Real();
}

void UIDailyHappiness::OnShowReward() {
    isFirstOpen = false;
    // Emptied before the task completes, so a second call finds nothing and can't complete it
    // twice.
    if (const Ref<ItemHappiness> task = std::exchange(itemHappiness, {})) task->OnCompleteTask();
}

void UIDailyHappiness::OnCheckFinishTask(const ItemHappiness& finished) {
    for (const Ref<ItemHappiness>& task : listItemHappiness) task->OnSetData();
    ShowMood(0.8f);
    Object& room = (*panelObject)["Room"];
    Object& thing = room[fmt::format("Thing{}", finished.id - 1)];
    Pop(thing);
    Payout::Stars(thing);
    // Hearts fill by count and things by id: if task 4 is the second one finished, Thing3 and
    // Heart1 pop.
    Pop(room[fmt::format("Heart{}", ItemHappiness::CountDone() - 1)]);
    if (finished.id == ItemHappiness::kLast) Payout::Confetti(thing);
    else SoundManager::Daily_Complete();
}

void UIDailyHappiness::OnClose() {
    isFirstOpen = false;
    Close();
}

void UIDailyHappiness::OnCheckResetData() {
    if (!ItemHappiness::BeginDayIfNew()) return;
    if (!isFirstOpen) object.Hide();
    OnResetData();
}

void UIDailyHappiness::OnResetData() {
    itemHappiness = {};  // a task of yesterday isn't finished today
    if (uiCountDown->object.IsShown()) uiCountDown->OnClose();
    OnInitData();
}
