/*
 * Leads from one scene to the next through a single journey, which is also the sign that loading
 * is under way. Load fills it, Step reads one sheet per call, and once all are read and AllowEntry
 * has been called, a later Step frees the old pictures and builds the new scene. Enter takes the
 * same way but skips the reading ahead.
 */
#include "engine/stage/Scenes.h"

#include <algorithm>
#include <iterator>
#include <map>

#include "engine/picture/Pictures.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/text/GlyphSheet.h"
#include "engine/time/Time.h"
#include "engine/touch/Touch.h"

namespace {
std::map<int, Scene> scenes;
int current = -1;

struct Journey {
    const Scene* to = nullptr;
    std::vector<int> sheets;
    std::size_t loaded = 0;
    bool mayEnter = false;
    std::vector<int> lingering = {};
} journey;

// Asks picturesThisTime anew at each call, so the result can differ between loading and a later
// clean-up.
std::vector<int> SheetsOf(const Scene& scene) {
    std::vector<std::string> names = Drawing::PicturesOf(scene.drawing);
    names.insert(names.end(), scene.pictures.begin(), scene.pictures.end());
    if (scene.picturesThisTime) std::ranges::move(scene.picturesThisTime(), std::back_inserter(names));
    return Pictures::SheetsOf(names);
}

void EnterNow(const Scene& scene) {
    Touches::LetGo();
    // Sheets of the lingering drawing join those of the scene, or KeepOnly would drop them while
    // they are still seen.
    std::ranges::copy(journey.lingering, std::back_inserter(journey.sheets));
    Pictures::KeepOnly(journey.sheets);
    GlyphSheet::MakeRoom();
    // Emptied before the scene is built, because Load refuses while a journey is set and behave
    // may want to go on to another scene. The scene itself lives in the map, so the reference
    // stays good.
    journey = {};
    current = scene.number;
    Stage::Build([&scene](Object& top) {
        Time::scale = 1;
        Object& canvas = top.AddChild("Canvas");
        canvas.rect = Rect::Around({}, {Canvas::kDrawnWidth, Canvas::kHeight});
        // Drawn before behave runs, which looks for these objects on the canvas.
        if (!scene.drawing.empty()) Drawing::Build(scene.drawing, canvas);
        if (scene.behave) scene.behave(canvas);
    });
}
}  // namespace

void Scenes::Register(Scene scene) {
    // Kept aside, since the scene is moved into the map under this number.
    const int number = scene.number;
    if (Find(number) || Find(scene.name))
        return Log::Error("the scene {} or its name '{}' is registered twice", number, scene.name);
    scenes.emplace(number, std::move(scene));
}

void Scenes::Forget(int number) { scenes.erase(number); }

const Scene* Scenes::Find(int number) {
    const auto found = scenes.find(number);
    return found == scenes.end() ? nullptr : &found->second;
}

const Scene* Scenes::Find(std::string_view name) {
    const auto found =
        std::ranges::find(scenes, name, [](const auto& one) -> std::string_view { return one.second.name; });
    return found == scenes.end() ? nullptr : &found->second;
}

const std::map<int, Scene>& Scenes::All() { return scenes; }

bool Scenes::Enter(int number) {
    if (!Load(number)) return false;
    journey.loaded = journey.sheets.size();  // a missing sheet is read when it is first seen
    AllowEntry();
    return true;
}

bool Scenes::Load(int number) {
    if (journey.to) return false;
    const Scene* scene = Find(number);
    if (!scene) {
        Log::Error("there is no scene {}", number);
        return false;
    }
    // Resets the permission and the lingering sheets too, so AllowEntry has to come after Load.
    journey = {scene, SheetsOf(*scene), 0, false};
    return true;
}

void Scenes::AllowEntry(std::string_view lingers) {
    std::ranges::copy(Pictures::SheetsOf(Drawing::PicturesOf(lingers)), std::back_inserter(journey.lingering));
    journey.mayEnter = true;
}
bool Scenes::IsLoading() { return journey.to != nullptr; }

float Scenes::Progress() {
    if (!journey.to) return 0;
    // Also covers a scene without sheets, which would otherwise divide by zero. With 3 of 4 sheets
    // read, the line below gives 0.9 * 3 / 4 = 0.675.
    if (journey.loaded >= journey.sheets.size()) return kBeforeEntry;
    return kBeforeEntry * static_cast<float>(journey.loaded) / static_cast<float>(journey.sheets.size());
}

void Scenes::ForgetUnseenPictures() {
    // Does nothing before the first scene or if the current one has been forgotten.
    if (const Scene* scene = Find(current)) Pictures::KeepOnly(SheetsOf(*scene));
}

int Scenes::Current() { return current; }

void Scenes::Step() {
    if (!journey.to) return Pictures::MakeRoom();
    // Returns after each sheet, so the entry comes one step after the last of them at the
    // earliest.
    if (journey.loaded < journey.sheets.size()) return Pictures::Load(journey.sheets[journey.loaded++]);
    if (journey.mayEnter) EnterNow(*journey.to);
}

void Scenes::ForgetAll() {
    journey = {};
    scenes.clear();
    current = -1;
}
