/*
 * Brings guests to the counter through a chain of delayed calls: InitChar lets one in and calls
 * itself again after a random time, or after a second if nobody could enter. The chain ends when
 * no more guests are expected, and LetInMore starts it again. _List_Player holds the guests until
 * they turn to leave, while GetPlayer also finds those still walking out. A place is free only
 * when no guest, no tip and no reservation holds it. Whatever clears the counter ends in
 * AddCustomer, so that an empty one needn't wait for the next call.
 */
#include "level/Door.h"

#include <algorithm>
#include <limits>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/SupportEndless.h"
#include "engine/stage/Canvas.h"
#include "engine/store/Chance.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/CoinsEffect.h"
#include "level/LessonRules.h"
#include "level/LevelNews.h"
#include "level/ListOrder.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"

namespace {
Door::Places PlacesAt(Object& counter) {
    Door::Places places;
    for (const auto& [i, place] : counter.Numbered("Slot")) places.emplace_back(place);
    return places;
}

// Keeps the order of the places, so one index serves for a place and its tip.
Door::Places TipsOn(const Door::Places& places) {
    Door::Places tips;
    for (const Ref<Object>& place : places) tips.push_back(place->Get<ListOrder>()->Coins);
    return tips;
}

bool HasTip(const Ref<Object>& coin) { return coin->Get<CoinsEffect>()->bonus > 0; }

Door::Places PeopleIn(const Object& room) {
    Door::Places people;
    for (const auto& person : room.Everything()) people.emplace_back(*person);
    return people;
}
}  // namespace

// coins is built from ListOrders and has to stay declared after it, since members are initialised
// in the order of their declaration.
Door::Door() : ListOrders(PlacesAt(object)), coins(TipsOn(ListOrders)), Player(PeopleIn(object["Customers"])) {}

// The row of guests begins at another place, so that each evening begins with other guests.
void Door::OnEnable() {
    constexpr int kAtTheCounter = 5;
    // NextPerson takes the remainder, so the number may exceed the count of guests: on level 2
    // with a draw of 4 it is 14, which among eight guests is index 6.
    _rand = kAtTheCounter * GameSetting.Num_Levels + Chance::Range(3, 8);
}

void Door::InitChar() {
    if (!ExpectsMore()) return;
    // LetNextIn is tried only if guests may enter now. A closed door and a full counter both mean
    // another try in a second.
    if (CheckOutInitCustomer() || !LetNextIn()) return CallNext(1);
    CallNext(Chance::Range(GameSetting.ListTimeCusRandom[0], GameSetting.ListTimeCusRandom[1]));
}

void Door::Init3Character() {
    // Doesn't ask CheckOutInitCustomer, so the three enter even while a lesson holds the others
    // back.
    for (int i = 0; i < 3 && ExpectsMore(); ++i) LetNextIn();
    CallNext(Chance::Range(GameSetting.ListTimeCusRandom[0], GameSetting.ListTimeCusRandom[1]));
}

bool Door::ExpectsMore() const {
    if (GameSetting.IsDecided() || !GameSetting.Goal()) return false;
    // Against a clock guests keep coming; otherwise the planned number runs out.
    return GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0;
}

int Door::GuestsToOrder() const {
    const auto isOnTheWay = [](const Ref<PlayerController>& guest) { return guest && !guest->HasOrdered(); };
    const int onTheWay = static_cast<int>(std::ranges::count_if(_List_Player, isOnTheWay));
    if (!ExpectsMore()) return onTheWay;
    // The largest int stands for countless. Nothing may be added to it, or it would overflow.
    return GameSetting.LevelTimer() ? std::numeric_limits<int>::max() : GameSetting.GuestsToCome() + onTheWay;
}

bool Door::LetNextIn() {
    const std::optional<int> place = FreePlace();
    // Asked only when a place is free, because each search moves _rand on and would skip guests
    // for nothing.
    PlayerController* const customer = place ? NextPerson() : nullptr;
    if (!customer) return false;
    LetIn(*customer, *place);
    // LetIn has counted this guest by now, so the sign goes up behind the last one and not a guest
    // later.
    if (!GameSetting.LevelTimer() && GameSetting.GuestsToCome() == 0) ShutTheDoor();
    return true;
}

void Door::CallNext(float seconds) {
    // Without this, a call from AddCustomer or LetInMore would run beside the waiting one, and
    // guests would come twice as often.
    Cancel(&Door::InitChar);
    After(seconds, &Door::InitChar);
}

void Door::AddCustomer() {
    // The waiting call is replaced by the one InitChar makes, so the guest who comes at once
    // doesn't bring a second chain.
    if (IsCounterEmpty() && !CheckOutInitCustomer()) InitChar();
}

bool Door::IsCounterEmpty() const { return _List_Player.empty() && std::ranges::none_of(coins, HasTip); }

bool Door::HaveAllGone() const {
    const auto isGone = [](const Visit* guest) { return guest->stage == Visit::Stage::Gone; };
    // Guests on the way out are no longer in _List_Player, so an empty counter isn't enough:
    // everyone in sight has to be gone as well.
    return IsCounterEmpty() && std::ranges::all_of(GetPlayer(), isGone);
}

void Door::LetInMore(int guests) {
    Tonight::Invite(guests);
    closed->Hide();
    CallNext(1);
}

bool Door::CheckOutInitCustomer() const {
    if (!GameSetting.IsRunning() || GameSetting.IsTimeUp()) return true;
    return LessonRules::Any(&LessonRules::HoldsGuestsBack, GameSetting.total_cus);
}

// The place in the right corner is the last to be taken, but the first for a lesson.
std::optional<int> Door::FreePlace() const {
    const int count = static_cast<int>(ListOrders.size());
    // With four places the order is 1, 2, 3, 0, and in a lesson 0, 1, 2, 3.
    const int first = GameSetting.isTutorial() ? 0 : 1;
    for (int i = 0; i < count; ++i) {
        const int place = (first + i) % count;
        if (!IsTaken(place)) return place;
    }
    return {};
}

// The guest who comes in next. The regulars come in turn, except those who are still here. There are two copies of
// each: they never sit at the counter together, and if another guest is free, one doesn't come in while the other goes
// out.
PlayerController* Door::NextPerson() {
    const int count = static_cast<int>(Player.size());
    // If a star is due but none is away, a regular comes instead.
    if (HasCharacterVip()) {
        for (const Ref<Object>& person : Player) {
            auto* star = person->Get<PlayerController>();
            if (star->isVipEndless && star->isAway) return star;
        }
    }
    // The first round refuses a guest whose twin is in sight at all, the second only one whose
    // twin isn't leaving. Each round tries everybody once, and _rand keeps its place for the next
    // search.
    for (const bool evenLeaving : {true, false})
        for (int i = 0; i < count; ++i) {
            auto* person = Player[_rand++ % count]->Get<PlayerController>();
            if (person->isAway && !person->isVipEndless && !IsTwinHere(*person, evenLeaving)) return person;
        }
    return nullptr;
}

bool Door::IsTwinHere(const PlayerController& person, bool evenLeaving) const {
    // Twins are known by the name of their figure's object, so both copies have to bear the same
    // one.
    const std::string& figure = person.animationSpine->object.name;
    return std::ranges::any_of(GetPlayer(), [&](const PlayerController* here) {
        return here->animationSpine->object.name == figure && (evenLeaving || !here->IsLeaving());
    });
}

bool Door::HasCharacterVip() const {
    if (!GameSetting.isEndlessLv) return false;
    const NightShift& night = SupportEndless::chosen;
    const int stage = GameSetting.LevelEndless;
    // Stages 0 and 1 both read the first entry, but stage 0 counts its coins from 0 and stage 1
    // from the first goal.
    const auto before = static_cast<std::size_t>(std::max(stage - 1, 0));
    const int apart = night.List_Coin_Init_Vip.at(before);
    const int from = stage > 0 ? night.List_Goal_Endless.at(before) : 0;
    // With a star every 100 coins, counted from 500, the first is due at 600 and, once LetIn has
    // counted it, the second at 700. An interval of 0 means no stars.
    return apart > 0 && GameSetting.Current_Coins >= from + apart * (GameSetting.numberChacterVip + 1);
}

// Where a guest starts: behind the door, or a step behind the guest who has just come in.
float Door::WayIn(float side) const {
    constexpr float kBehindTheDoor = 90;
    float start = Canvas::width / 2 + kBehindTheDoor;
    for (const PlayerController* other : GetPlayer()) {
        // Multiplied by side, both directions count as positive. With a start of 570, a guest at
        // 500 is nearer than 130, so the new one starts at 630; from the left it would be -630.
        const float before = side * other->object.position.x;
        if (!other->IsLeaving() && before > start - kStep) start = before + kStep;
    }
    return side * start;
}

void Door::LetIn(PlayerController& customer, int place) {
    // Places 0 and 1 are reached from the right, the others from the left.
    const float side = place < 2 ? 1 : -1;

    Tonight::Count(&LevelRun::total_cus);
    // Moves the threshold in HasCharacterVip on, or the next guest would be a star again.
    if (customer.isVipEndless) Tonight::Count(&LevelRun::numberChacterVip);
    _List_Player.emplace_back(customer);
    customer.object.position = {WayIn(side), 0};
    customer.Begin(place, GameSetting);
    customer._target = ListOrders[place];
    customer.object.SetIndex(0);  // behind the others
    customer.object.Show();
}

ListOrder& Door::Seat(int place) const { return *ListOrders[place]->Get<ListOrder>(); }
bool Door::IsTaken(int place) const {
    const auto hasIt = [place](const Ref<PlayerController>& guest) { return guest->place == place; };
    return Seat(place).checkCus || HasTip(coins[place]) || std::ranges::any_of(_List_Player, hasIt);
}

void Door::Keep(int place) { Seat(place).checkCus = true; }

void Door::Free(int place) {
    Seat(place).checkCus = false;
    AddCustomer();
}

void Door::Leaves(const PlayerController& guest) {
    // References that have become empty are cleared out along the way.
    std::erase_if(_List_Player, [&guest](const Ref<PlayerController>& one) { return !one || one == &guest; });
    Tonight::Count(&LevelRun::num_customer);
}

void Door::TakeTip(int place) {
    LevelNews::TipTaken(place);
    // CoinsEffect has set its bonus to 0 before it calls this, so if this was the last thing on
    // the counter, a guest comes at once.
    AddCustomer();
}

void Door::ShutTheDoor() const {
    closed->Show();
    closed->scale = {};
    Tween::Scale(*closed, 1, 0.4f).As(Ease::OutBack);
    SoundManager::PlayOnBeat("closed_sign");
}

void Door::RemoveCustomer() {
    // GetPlayer returns a list of its own, so the loop holds even if guests drop out of
    // _List_Player meanwhile.
    for (PlayerController* customer : GetPlayer()) customer->RemoveCharacter();
}

std::vector<PlayerController*> Door::GetPlayer() const {
    std::vector<PlayerController*> here;
    for (const Ref<Object>& person : Player)
        if (auto* guest = person->Get<PlayerController>(); !guest->isAway) here.push_back(guest);
    return here;
}
