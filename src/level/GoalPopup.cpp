#include "level/GoalPopup.h"

#include <fmt/format.h>

#include "core/sound/Pulse.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/time/Tween.h"
#include "level/GameManage.h"
#include "level/LessonRules.h"
#include "level/StarEffect.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr Vec2 kAway{1024, 768};  // the card flies up and out, on its own side of the screen
constexpr float kSwing = 14;
constexpr float kReading = 5;  // seconds that the card stays, with the one in which it flies in
constexpr int kRightEnd = 0, kLeftEnd = 3;

bool IsCookTeaching() { return !LessonRules::Running().empty(); }
}  // namespace

void GoalPopup::OnEnable() {
    const GoalType* goal = GameSetting.Goal();
    if (!GameSetting.hasGoal || !goal || GameSetting.HasTutorial()) return object.Hide();

    imgConis->Show(GameSetting.GoalIcon());
    goldText->hasSmallSigns = finish->hasSmallSigns = true;
    goldText->Show(fmt::format("x{}", GameSetting.STAR1));
    const bool isTimed = goal->limit == GameSupport::TIME_LIMIT;
    imgFinish->Show(GameSetting.LimitIcon());
    finish->Show(isTimed ? LocalizationText::Format("seconds-short", GameSetting.paceAtOpening.TIME_LEVEL)
                         : fmt::format("x{}", GameSetting.paceAtOpening.CUS_NUM));

    std::vector<const LevelRule*> rules;
    for (const LevelRule* rule : {goal->firstRule, goal->secondRule})
        if (rule) rules.push_back(rule);
    imgPlus->Show(!rules.empty());
    imgIcon->object.Show(!rules.empty());
    if (rules.empty()) iconRow->position = center;
    else imgIcon->Show(rules[0]->Icon());
    if (rules.size() > 1) ShowSecondRule(*rules[1]);
}

// Two rules share the place of one.
void GoalPopup::ShowSecondRule(const LevelRule& rule) {
    constexpr float kSmaller = 0.72f;
    const Vec2 up{0, 40};
    Object& first = imgIcon->object;
    Object& second = first.Parent()->AddChild("imgIcon2");
    second.rect = first.rect;
    second.position = first.position - up;
    first.position += up;
    for (Object* icon : {&first, &second}) icon->scale = {kSmaller, kSmaller};
    imgIcon2 = second.Add<Image>(rule.Icon());
    imgIcon2->catchesTouch = false;
}

void GoalPopup::OnStart() {
    levelText->Show(LocalizationText::Format("level", GameSetting.Num_Levels));
    panel->position = kAway;
    Come();
}

// The goal comes at the end of a lesson, as it would hide the cook's words.
Task GoalPopup::Come() {
    co_await NextFrame();
    co_await Until([] { return !IsCookTeaching(); });
    if (!TakeSeat()) co_return object.Hide();
    Tween::Turn(*panel, 0, 1);
    Tween::Move(*panel, {}, 1).As(Ease::InBack).Then([this] {
        Tween::Scales(*panel, {{{1.05f, 0.94f}, 0.08f}, {{0.98f, 1.03f}, 0.1f}, {{1, 1}, 0.12f}}, Clock::Game);
        After(0.5f, &GoalPopup::startPOP);
    });
    SoundGoalPlay();
    co_await Seconds(kReading);
    MovePopup();
    object.GetAbove<Door>()->Free(seat_);
}

// Keeps a seat at the counter for the card. The first guest comes from the right, and the next one from the left: by
// then the card has been read.
bool GoalPopup::TakeSeat() {
    Door& door = *object.GetAbove<Door>();
    const bool isLeft = !door.IsTaken(kLeftEnd);
    seat_ = isLeft ? kLeftEnd : kRightEnd;
    if (door.IsTaken(seat_)) return false;
    door.Keep(seat_);
    if (isLeft) place->position = object["LeftEnd"].position;
    away_ = {isLeft ? -kAway.x : kAway.x, kAway.y};
    panel->position = away_;
    panel->turn = isLeft ? kSwing : -kSwing;
    return true;
}

// The shutters rattle up. Then a jingle comes with the card, in time with the music, whose tune begins right after it.
// If the tune has begun already, as after a lesson or on a slow device, there is no jingle.
void GoalPopup::SoundGoalPlay() {
    constexpr float kShuttersKnock = 0.55f;  // seconds
    SoundManager::Play("shutters");
    After(kShuttersKnock, [this] {
        if (Pulse::IsTuneSung()) return;
        SoundManager::PlayOnBeat(imgIcon->object.IsShown() ? "goal_screen_2" : "goal_screen_1");
    });
}

void GoalPopup::startPOP() {
    const struct {
        Ref<Image> icon;
        Ref<Object> destination;
    } icons[] = {{imgConis, desCoin}, {imgFinish, desFinish}, {imgIcon, desIcon}, {imgIcon2, desIcon2}};
    float wait = 0;
    for (const auto& [icon, destination] : icons) {
        if (!icon || !icon->object.IsActive() || !destination) continue;
        Tween::ShakeTurn(icon->object, 15, 3, 0.5f).Delay(wait).Then([this, icon = icon, destination = destination] {
            makeObjectPOP(*icon, *destination);
        });
        wait += 0.5f;
    }
}

// A copy of the icon flies to its place above the kitchen, which gives a little hop.
void GoalPopup::makeObjectPOP(Image& icon, Object& destination) {
    Object& clone = object.AddChild("clone");
    clone.rect = icon.object.rect;
    clone.scale = icon.object.scale * place->scale;
    clone.SetCanvasPosition(icon.object.CanvasPosition());
    clone.Add<Image>(icon.Shown() ? icon.Shown()->name : "").catchesTouch = false;
    Tween::Scale(clone, 0.7f * clone.scale.x, 0.5f);
    StarEffect::FlyOverHeads(clone, destination.CanvasPosition(), 0.5f).Then([&clone, &destination] {
        const Vec2 size = destination.scale;
        destination.scale = size * 1.3f;
        Tween::Scale(destination, size, 0.5f);
        clone.Destroy();
    });
}

void GoalPopup::MovePopup() {
    Tween::Turn(*panel, away_.x < 0 ? 8 : -8, 0.3f).Then([this] {
        Tween::Move(*panel, away_, 0.5f).As(Ease::InCubic).Then([this] { object.Hide(); });
    });
}
