// The lessons of a restaurant: the first evening, which leads through the first dish, and a few words for each thing
// that comes on the menu later. A restaurant's class gives its two tables, and overrides what is its own.
#pragma once

#include <deque>

#include "core/state/GameSetting.h"
#include "core/storage/Stored.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Task.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/OrderComposer.h"
#include "lessons/EveningLesson.h"
#include "lessons/TutorialOff.h"
#include "level/PlayerController.h"

// When a lesson begins: the first row that fits the evening and isn't learnt yet.
struct LessonOpening {
    int level = 0;           // the level that teaches the lesson; 0: any evening that brings the food does
    Foods food = 0;          // what the lesson introduces; 0: the level says when it is due
    std::string_view style;  // the key that remembers that the lesson is learnt
    int step;

    bool Fits(const Menu& menu) const;
};

constexpr LessonOpening FirstDayIn(GameSupport::RESTAURANT_NAME name, int step) {
    const Restaurant& restaurant = RestaurantOf(name);
    return {.level = restaurant.firstLevel, .style = restaurant.firstDay, .step = step};
}

// The two tables of a restaurant. The build stops at a step that ends a lesson under a key that no lesson has.
struct LessonTables {
    std::span<const LessonOpening> openings;  // the first evening first
    std::span<const LessonStep> steps;

    consteval LessonTables(std::span<const LessonOpening> all, std::span<const LessonStep> taught)
        : openings(all), steps(taught) {
        for (const LessonStep& step : steps)
            if (!step.learnt.empty() &&
                std::ranges::find(openings, step.learnt, &LessonOpening::style) == openings.end())
                throw "a step's \"learnt\" is no lesson's \"style\"";
    }
};

// Whether the way to this level leads through that lesson.
bool IsTaughtBefore(int level, const LessonOpening& lesson, const Menu& menu);

// A player who has come further, perhaps on another device, needs none of a restaurant's earlier lessons.
void SkipOnceBehind(std::span<const LessonOpening> openings);

// Makes a restaurant's lessons known to the game: each is remembered under its key, until the player is too far for it.
//     const Curriculum<kOpenings> kCurriculum;
template <const auto& kOpenings>
class Curriculum {
public:
    Curriculum() {
        for (const LessonOpening& lesson : kOpenings) learnt_.emplace_back(lesson.style, PreferenceKey::Travels);
    }

private:
    std::deque<Stored<bool>> learnt_;
    Registration skipped_{[] { SkipOnceBehind(kOpenings); }};
};

// The guest who has just got the last dish, and is still here to say thanks. Null: there is none.
Ref<PlayerController> WhoIsGrateful();

void OfferSkip(Object& drawn, std::string_view style, std::function<void(const std::string&)> finish);

template <class T>
class KitchenLesson : public EveningLesson<T>, public KitchenTeacher {
public:
    using Lesson<T>::CurrentStep;

    bool IsTeaching() const final { return this->IsRunning(); }
    bool HasTaughtTonight() const { return opening_ && !IsTeaching(); }
    void FinishTutorialDay1() { this->FinishTutorial(GameSetting.ChosenRestaurant().firstDay); }

    void SetStep(int step) final {
        CurrentStep = step;
        const bool isFirst = step == opening_->step;
        if (isFirst && kitchen.IsUnveiling()) AwaitUnveiling();
        else if (isFirst && NeedsGuest() && !LessonStep::GuestWhoOrdered()) AwaitGuest();
        else Enter(step);
    }

    void Skip() final {
        while (IsTeaching()) FinishTutorial(opening_->style);
    }

    // An evening for a second or third star may bring two new things at once: the second is explained after the first.
    void FinishTutorial(LessonStep::Key style) override {
        GameConstan::Learn(style);
        const LessonOpening* missed = IsTeaching() ? Missed() : nullptr;
        // If the store has refused the key, this lesson would begin again and again.
        if (!missed || missed->style == style) return this->Leave();
        opening_ = missed;
        SetStep(missed->step);
    }

    void OnCooked(const Place&) override {
        const LessonStep* step = this->Row(CurrentStep);
        if (step && step->waitsForFood) this->Cook().Show(Skippable({*step, this->words_}));
    }
    void OnServed(const Place&) override {
        if (IsFirstDay()) FinishTutorialDay1();
    }

    // No second guest comes in while the player learns the first dish.
    bool HoldsGuestsBack(int guests) const override { return guests == 1; }
    // The first guest wants the first kind of order: one dish of the first course.
    int OrderKind(int guests, int drawn) override { return guests == 1 ? 1 : drawn; }

    void OnEnable() override {
        Lesson<T>::OnEnable();
        if (opening_) return;
        opening_ = Todays();
        this->isTutorial = opening_ != nullptr;
        if (!opening_) return this->object.Hide();
        kitchen.SetLesson(*this);
        OfferSkip(this->object, opening_->style, [this](const std::string& style) { this->FinishTutorial(style); });
        SetStep(opening_->step);
    }

protected:
    Kitchen& kitchen = *this->object.template GetAbove<Kitchen>();

    // words: how the keys of its texts begin.
    KitchenLesson(std::string_view words, const LessonTables& tables)
        : EveningLesson<T>(words, tables.steps), openings_(tables.openings) {}

    void Enter(int step) override {
        if (this->Row(step)) Lesson<T>::Enter(step);
    }

    // A dish is explained when a guest has ordered it.
    virtual bool NeedsGuest() const { return IsFirstDay(); }

    bool IsFirstDay() const { return opening_ == &openings_.front(); }

    // The player watches how the guest rejoices and leaves; then the cook goes on.
    Task AfterThanks(int step) {
        CurrentStep = step;
        this->Cook().WatchGuests();
        co_await Until([guest = WhoIsGrateful()] { return !guest || !guest->IsInSight(); });
        if (IsTeaching() && CurrentStep == step) SetStep(step);
    }

private:
    // Cooking food has a ring of its own, that fills. The lesson's ring comes when there is something to tap.
    LessonPanel PanelOf(const LessonStep& step) const override {
        LessonStep shown = step;
        shown.hasRing = step.hasRing && !step.waitsForFood;
        return Skippable({shown, this->words_});
    }
    static LessonPanel Skippable(LessonPanel panel) {
        panel.hasSkip = panel.step.isDark && !panel.step.IsExplanation();
        return panel;
    }

    const LessonOpening* Todays() const {
        const auto todays = std::ranges::find_if(
            openings_, [this](const LessonOpening& one) { return IsToLearn(one) && one.Fits(kitchen.menu); });
        return todays == openings_.end() ? Missed() : &*todays;
    }

    // The cook speaks of a food only if somebody may order it tonight.
    bool IsToLearn(const LessonOpening& one) const {
        return Lesson<T>::HasTutorial(one.style) && (!one.food || kitchen.composer->IsWanted(one.food));
    }

    // The lesson about a food of tonight that no earlier evening has explained. Null: there is none.
    const LessonOpening* Missed() const {
        const auto missed =
            std::ranges::find_if(openings_, [this](const LessonOpening& one) { return one.food && IsToLearn(one); });
        return missed == openings_.end() ? nullptr : &*missed;
    }

    // The cook waits until the new station is uncovered, so that the player sees what he speaks of.
    Task AwaitUnveiling() {
        this->Cook().Wait();
        co_await Until([this] { return !kitchen.IsUnveiling(); });
        if (IsTeaching()) SetStep(CurrentStep);
    }

    Task AwaitGuest() {
        this->Cook().WaitInTheDark();
        co_await Until([] { return LessonStep::GuestWhoOrdered() != nullptr; });
        co_await Seconds(0.5f);
        if (IsTeaching()) Enter(CurrentStep);
    }

    std::span<const LessonOpening> openings_;
    const LessonOpening* opening_ = nullptr;
};

template <class T>
void TaughtBy(Object& drawn) {
    drawn.Add<Teacher>();
    drawn.Add<T>();
}
