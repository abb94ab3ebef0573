#include "events/weekend/UIQuestWeekend.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/popups/UIManager.h"

namespace {
using Quest = QuestWeekendManager;

constexpr float kBite = 35.66667f;
constexpr float kNeedsWidth = 1280;
constexpr float kHandle = -280;
constexpr float kLying = 0.61f;  // how large the skewer is when it lies

bool IsNarrow() { return Canvas::width < kNeedsWidth; }

int Earned() { return std::min<int>(Quest::totalWinLevel, Quest::second.wins); }

// The middle of a win's bite on the skewer.
float HeightOf(int win) { return (static_cast<float>(win) - 6.5f) * kBite; }

void ShowGift(Object& button, const Quest::Gift& gift, const char* earned, const char* waiting) {
    button.Show(!gift.IsClaimed());
    button["Face"].GetOrAdd<Image>().Show(gift.IsDue() ? earned : waiting);
    for (const char* sign : {"particle", "Hand"}) button[sign].Show(gift.IsDue());
    button["txtTotal"].Show(!gift.IsDue());  // a pointing hand takes the number's place
    button.GetOrAdd<Button>().interactable = gift.IsDue();
}
}  // namespace

UIQuestWeekend::UIQuestWeekend() {
    Tie(*btnGift, [this] { OnClickBtnGift(); });
    Tie(*btnGift2, [this] { OnClickBtnGift2(); });
}

Object& UIQuestWeekend::AddBite(Object& bites) {
    constexpr const char* kTakeTurns[] = {"events/bite", "events/bite-pepper", "events/bite-tomato",
                                          "events/bite-corn"};
    const int before = bites.ChildCount();
    Object& bite = bites.AddChild("Bite");
    bite.position.y = HeightOf(before + 1);
    bite.Add<Image>().ShowNative(kTakeTurns[before % std::size(kTakeTurns)]);
    return bite;
}

void UIQuestWeekend::OnCreate() {
    drawnAt_ = Skewer->position;
    for (Object* gift : {btnGift.Get(), btnGift2.Get()}) {
        Tween::Scale((*gift)["Face"], {0.95f, 1}, 0.6f).As(Ease::InOutSine).Forever(true).Real();
        KeepTurning((*gift)["particle"], 12);
        Sway((*gift)["Hand"], {8, -14}, 0.45f);
    }
}

// The skewer's last bite is put on before the player's eyes.
void UIQuestWeekend::OnEnable() {
    FindPlace();
    object.alpha = 0;
    Tween::FadeAll(object, 1, 0.25f).Real();
    while (Bites->ChildCount() > 0) Bites->Everything().front()->Destroy();
    while (Bites->ChildCount() < Earned() - 1) AddBite(*Bites);
    OnInitData();
}

bool UIQuestWeekend::Lies() const { return IsNarrow() && !bystander; }

void UIQuestWeekend::FindPlace() {
    const bool lies = Lies();
    if (bystander && IsNarrow()) bystander->Hide();
    Skewer->position = lies ? Narrow->position : drawnAt_ + Vec2{(1365 - std::min(Canvas::width, 1500.0f)) / 2, 0};
    Skewer->scale = lies ? Vec2{kLying, kLying} : Vec2{1, 1};
    Skewer->turn = lies ? -90 : 0;
    btnGift->position.x = lies ? -86 : 62;
    btnGift2->position = lies ? Vec2{-86, 186} : Vec2{0, 268};
    txtProgress->object.Parent()->position.x = lies ? 0 : -38;
    for (Object* upright : {btnGift.Get(), btnGift2.Get(), txtProgress->object.Parent()}) {
        upright->turn = -Skewer->turn;
        upright->scale = lies ? Vec2{1.5f, 1.5f} : Vec2{1, 1};
    }
}

void UIQuestWeekend::OnInitData() {
    while (Bites->ChildCount() < Earned()) PopIn(AddBite(*Bites), 0.25f);
    ShowGift(*btnGift, Quest::first, "events/gift", "events/gift-waits");
    ShowGift(*btnGift2, Quest::second, "events/gift-big", "events/gift-big-waits");
    OnSetPosition();
}

// The number climbs with the bites on the skewer. A skewer that lies has no room beside it, and wears the number on its
// handle.
void UIQuestWeekend::OnSetPosition() {
    const int wins = Quest::totalWinLevel;
    Object& label = *txtProgress->object.Parent();
    label.Show(wins < Quest::second.wins);
    label.position.y = Lies() ? kHandle : HeightOf(wins);
    txtProgress->Show(wins);
}

// Pays a gift and shows it, unless the map has ended the quest meanwhile and paid the gift itself.
void UIQuestWeekend::OnShowReward(const Quest::Gift& gift) {
    if (gift.IsDue()) {
        gift.claimed = 1;
        UIManager::Instance().CreateGiftBoxAutoDestroy(*object.Parent(), gift.Reward(), Why::WeekendQuest,
                                                       Layer::OverPopup);
    }
    if (Quest::CanShowQuestWeekend()) OnInitData();
    else object.Hide();
}
