/*
 * Takes pictures of lesson steps once they have stood on the screen long enough. StepOnScreen
 * gives the step a name, which serves both to notice a change and as the file name. TakeDuePicture
 * has to be called over and over, as it compares that name and the clock with what earlier calls
 * noted.
 */
#include "Album.h"

#include <SDL.h>
#include <fmt/format.h>

#include <algorithm>

#include "Finger.h"
#include "engine/picture/Window.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/time/Time.h"
#include "lessons/CircleTutorial.h"
#include "lessons/Teacher.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr double kSettles = 0.85;  // seconds; the hand is down again, too

// The name of the lesson's step that is on the screen. Empty: nobody speaks.
std::string StepOnScreen() {
    std::string name;
    ForAllSeen(Stage::Scene(), [&name](const Object& thing) {
        const auto* teacher = thing.Get<Teacher>();
        if (!teacher || !thing.Child("Bubble")->IsActive()) return;
        // Starts the name anew, so if several teachers speak, the last one seen gives it.
        name = fmt::format("{}-{}", Scenes::Find(Scenes::Current())->name,
                           thing.Child("Bubble/txtLesson")->Get<AutoTranslate>()->keyTranslate);
        if (const Object* shown = teacher->Shown()) name += fmt::format("-{}", shown->name);
        for (const Object* ring : {thing.Child("Ring"), thing.Child("LongRing")})
            if (ring->IsActive() && ring->Get<CircleTutorial>()->hand) name += "-hand";
    });
    // The name becomes a file name, where a slash would be taken for a folder.
    std::ranges::replace_if(
        name, [](char letter) { return letter == '/' || letter == ' '; }, '_');
    return name;
}
}  // namespace

bool Album::TakeDuePicture() {
    const std::string step = StepOnScreen();
    const auto file = [&] { return folder_ / fmt::format("{}.png", step); };
    if (step != step_) {
        // Comes before step_ and since_ are set, as it tells of the old step.
        if (isDue_) fmt::print("          gone after {:.2f} s, before its picture: {}\n", Time::real - since_, step_);
        step_ = step;
        since_ = Time::real;
        isDue_ = !step.empty() && !std::filesystem::exists(file());
    }
    if (isDue_ && Time::real - since_ >= kSettles) {
        Photograph(file());
        isDue_ = false;
    }
    // True while a picture is still awaited: for a step first seen at 10.00, until a call at 10.85
    // or later.
    return isDue_;
}

void Photograph(const std::filesystem::path& file) {
    Window::Draw();
    SDL_Surface* picture = Window::Picture();
    Window::Save(picture, file);
    SDL_FreeSurface(picture);
}
