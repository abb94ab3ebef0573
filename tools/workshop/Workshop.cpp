/*
 * Builds the output folder: a JSON tree for each scene, the animations, sheets of pictures for
 * each sharpness and, if asked for, a contact sheet. Run compares the fingerprint of the sources
 * with that of the last run and returns early when all is up to date. Otherwise ReadScenes and
 * ReadPictures fill wanted_ with functions that draw, and DrawArt hands these to MakeSheets. The
 * new memory is written last, so it exists only after a run that came through. Scenes are read on
 * several threads, which share the results under mutex_.
 */
#include "Workshop.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <memory>
#include <mutex>
#include <set>

#include "Animations.h"
#include "Art.h"
#include "Complaints.h"
#include "ContactSheet.h"
#include "Drawing.h"
#include "Files.h"
#include "Fonts.h"
#include "Leftovers.h"
#include "Memory.h"
#include "PictureList.h"
#include "Rim.h"
#include "SceneWriter.h"
#include "SheetMaker.h"
#include "Sources.h"
#include "Workers.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* kMemory = "workshop-memory.json";

class Builder {
public:
    Builder(const WorkOrder& order, Complaints& complaints)
        : order_(order),
          complaints_(complaints),
          sources_(order.from, order.also),
          program_(PrintOfProgram()),
          before_(Memory::Read(order.to / kMemory, program_)) {
        for (const double sharpness : order.sharpness) {
            const Art& art = arts_.emplace_back(order.to, sharpness);
            // When nothing is remembered, the lists stay empty. HasAllLists is then false, and
            // every scene is read anew.
            lists_.push_back(before_.made.empty() ? ArtList{} : art.ReadList());
        }
    }

    void Run() {
        now_.everything = sources_.PrintOfAll();
        if (IsUpToDate()) return;

        fs::remove(order_.to / kMemory);  // a run that is stopped halfway leaves sheets that fit no list
        // Must live until DrawArt is done, because the functions that ReadPictures stores refer to
        // its entries.
        const PictureList pictures = ListPictures(sources_, complaints_);
        ReadScenes(pictures);
        ReadPictures(pictures);
        WriteWhole(order_.to / "animations.json", ReadAnimations(sources_, complaints_).dump());
        DrawArt();
        if (order_.contactSheet) {
            MakeContactSheet(order_.to, arts_.front().Sharpness(), {now_.scenes.begin(), now_.scenes.end()});
        }
        // Has to follow DrawArt, which puts the new lists in place: Current works out from them
        // which sheets belong to this run.
        RemoveLeftovers(order_.to, Current());

        if (!complaints_.All().empty()) now_.everything = 0;  // so that the complaints are heard again
        now_.Write(order_.to / kMemory, program_);
    }

private:
    bool HasAllLists() const {
        return std::ranges::none_of(lists_, [](const auto& list) { return list.empty(); });
    }

    fs::path TreeFile(const std::string& scene) const { return order_.to / (scene + ".json"); }

    bool IsUpToDate() const {
        // The same sources are not enough: a tree, list or page that was deleted from the output
        // folder must bring about a new run, too.
        return before_.everything == now_.everything && HasAllLists() && fs::exists(order_.to / "animations.json") &&
               std::ranges::all_of(before_.scenes, [&](const auto& name) { return fs::exists(TreeFile(name)); }) &&
               (!order_.contactSheet || fs::exists(order_.to / "contact-sheet/index.html"));
    }

    // Takes the mutex itself, so a caller must not hold it. A file with a complaint is not
    // recorded here.
    void Remember(const std::string& name, const std::string& file, const std::set<std::string>& uses) {
        const std::lock_guard lock(mutex_);
        if (!complaints_.About(file)) now_.Remember(name, uses, sources_);
    }

    void ReadScenes(const PictureList& pictures) {
        std::vector<std::string> files = sources_.In("screens", ".svg");
        std::ranges::copy(sources_.In("figures", ".svg"), std::back_inserter(files));
        OnAllCores(files.size(), [&](std::size_t i) {
            const std::string& file = files[i];
            const std::string name = file.substr(0, file.size() - std::string_view(".svg").size());
            // Work on OnAllCores must not throw. Catching here also lets the other scenes go on
            // when one has a fault.
            try {
                ReadScene(pictures, file, name);
            } catch (const std::exception& fault) {
                complaints_.Add(file, fault.what());
            }
        });
    }

    void ReadScene(const PictureList& pictures, const std::string& file, const std::string& name) {
        const bool isNew = !before_.StillHolds(name, sources_) || !fs::exists(TreeFile(name));
        // An unchanged scene is skipped only if the lists for all sharpnesses are there, since
        // DrawArt copies its sheets from them. With one list missing, it is read and offered for
        // drawing again, though not marked as new.
        if (!isNew && HasAllLists()) {
            const std::lock_guard lock(mutex_);
            now_.made[name] = before_.made.at(name);
            now_.scenes.insert(name);
            kept_.insert(name);
            return;
        }

        // Shared because the drawing functions outlive this call. Each holds the scene, which also
        // keeps the paint alive that it refers to.
        const auto scene = std::make_shared<const Scene>(MakeScene(sources_, pictures, complaints_, file));
        WriteWhole(TreeFile(name), scene->tree.dump());
        Remember(name, file, scene->uses);
        // Locked only now: Remember above locks the same mutex, which can't be taken twice by one
        // thread, and the slow reading should not hold up the others.
        const std::lock_guard lock(mutex_);
        now_.scenes.insert(name);
        for (const Scene::NamedPaint& paint : scene->paint) {
            const auto draw = [this, scene, &paint](double sharpness) {
                return PainterOf(*scene)->Draw(paint.paint, sharpness);
            };
            wanted_[name].push_back({paint.name, file, isNew, draw});
        }
    }

    // Each worker keeps the screen open that it draws from, since the next piece is mostly from the same one.
    std::shared_ptr<const LayerPainter> PainterOf(const Scene& scene) const {
        thread_local std::string drawing;
        thread_local std::shared_ptr<const LayerPainter> painter;
        // The whole text of the drawing is compared, so a thread opens a new painter as soon as it
        // gets a piece from another drawing.
        if (!painter || drawing != scene.drawing) {
            painter = std::make_shared<LayerPainter>(scene.drawing, (sources_.Folder() / scene.name).string());
            drawing = scene.drawing;
        }
        return painter;
    }

    void ReadPictures(const PictureList& pictures) {
        for (const auto& entry : pictures) {
            const std::string& name = entry.first;
            const bool isNew = !before_.StillHolds(name, sources_);
            const auto draw = [this, &entry](double sharpness) {
                return DrawPicture(entry.first, entry.second, sharpness);
            };
            wanted_[FolderOf(name)].push_back({name, entry.second.file, isNew, draw});
            // Carried over here because Remember is reached only when the picture is really drawn.
            if (!isNew) now_.made[name] = before_.made.at(name);
        }
    }

    Piece DrawPicture(const std::string& name, const SharedPicture& picture, double sharpness) {
        Drawing drawing = ReadDrawing(sources_, picture.file);
        DrawAllInPlace(sources_, drawing, drawing.Root());
        for (const std::string& font : MissingFonts(drawing.page)) {
            complaints_.Add(picture.file, fmt::format("the font \"{}\" is not installed", font));
        }
        // append_attribute adds a second attribute if there is one of that name already, so the
        // old class has to go first.
        drawing.Root().remove_attribute("class");
        drawing.Root().append_attribute("class") = picture.classes.c_str();
        if (picture.isRim) Rim::LeaveOnlyRim(drawing);
        const OpenDrawing open(drawing.Text(), (sources_.Folder() / picture.file).string());
        Piece piece = ::DrawPicture(open, picture.width, picture.height, picture.tile, sharpness);
        // Thrown before Remember, so an empty picture is not recorded by this call.
        if (piece.width == 0) throw Fault(fmt::format("{} shows nothing", name));
        piece.stretch = picture.stretch;
        Remember(name, picture.file, drawing.uses);
        return piece;
    }

    void DrawArt() {
        std::vector<ArtList> lists = MakeSheets(arts_, lists_, wanted_, complaints_);
        for (std::size_t i = 0; i < arts_.size(); ++i) {
            // Scenes that were skipped are not in wanted_, so their folders are taken over from
            // the old lists. Without this, the written list would lack them and RemoveLeftovers
            // would not be told to keep their sheets.
            for (const std::string& scene : kept_) {
                if (const auto folder = lists_[i].find(scene); folder != lists_[i].end()) lists[i].insert(*folder);
            }
            arts_[i].WriteList(lists[i]);
        }
        // Only after the loop, which still reads the old lists.
        lists_ = std::move(lists);
    }

    // All files that this run stands for, whether it wrote them or found them.
    std::set<fs::path> Current() const {
        std::set<fs::path> files;
        for (const std::string& name : now_.scenes) files.insert(TreeFile(name));
        for (std::size_t i = 0; i < arts_.size(); ++i) {
            files.insert(arts_[i].Where() / "pictures.json");
            for (const auto& [name, folder] : lists_[i]) {
                for (int number = 0; number < std::ssize(folder.sheets); ++number) {
                    files.insert(arts_[i].SheetFile(name, number));
                }
            }
        }
        return files;
    }

    // Members are set up in the order in which they stand here, whatever the constructor says:
    // before_ is read with program_ and has to come after it. The order and the complaints are
    // only referred to and must outlive the builder.
    const WorkOrder& order_;
    Complaints& complaints_;
    Sources sources_;
    std::uint64_t program_;
    Memory before_;
    Memory now_;
    std::vector<Art> arts_;
    std::vector<ArtList> lists_;  // what lies in each art's sheets
    WantedByFolder wanted_;
    std::set<std::string> kept_;  // scenes that did not change
    std::mutex mutex_;
};
}  // namespace

void Build(const WorkOrder& order, Complaints& complaints) { Builder(order, complaints).Run(); }
