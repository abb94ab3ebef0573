/*
 * Brings the sheets of every art up to date, one Batch for each folder that changed. A first round
 * takes over old pictures, a second draws the others, and the results are gathered at the end. The
 * rounds must not overlap, because Prepare sets the list and the count that Draw works with.
 */
#include "SheetMaker.h"

#include <algorithm>
#include <atomic>
#include <memory>
#include <mutex>

#include "Complaints.h"
#include "Workers.h"

namespace {
// Everything of one folder at one sharpness. The worker that draws its last picture packs and writes it.
struct Batch {
    // These only refer to what the caller and MakeSheets hold, so none of it may move while
    // batches exist.
    const Art& art;
    const ArtList& before;
    ArtList& after;
    const std::string& folder;
    const std::vector<Wanted>& wanted;

    std::vector<const Wanted*> toDraw{};
    std::map<std::string, Piece> pieces{};
    ArtFolder packed{};
    std::mutex mutex{};
    std::atomic<std::size_t> left = 0;
};

bool IsSame(const Batch& batch) {
    const auto old = batch.before.find(batch.folder);
    // The count finds pictures that were removed; the test below finds new and changed ones.
    if (old == batch.before.end() || old->second.pictures.size() != batch.wanted.size()) return false;
    return std::ranges::all_of(batch.wanted, [&](const Wanted& picture) {
        return !picture.isNew && old->second.pictures.contains(picture.name);
    });
}

// What did not change is taken out of the old sheets.
void Prepare(Batch& batch) {
    std::map<std::string, Piece> before;
    const auto old = batch.before.find(batch.folder);
    const bool hasKept = std::ranges::any_of(batch.wanted, [](const Wanted& picture) { return !picture.isNew; });
    try {
        // If this throws, `before` stays empty, and the loop below sends even unchanged pictures
        // to be drawn.
        if (hasKept && old != batch.before.end()) before = batch.art.ReadFolder(batch.folder, old->second);
    } catch (const Fault&) {
        // A damaged sheet is no loss: all of it is drawn anew.
    }
    for (const Wanted& picture : batch.wanted) {
        const auto piece = before.find(picture.name);
        if (picture.isNew || piece == before.end()) batch.toDraw.push_back(&picture);
        else batch.pieces.insert(before.extract(piece));
    }
    batch.left = batch.toDraw.size();
}

void Pack(Batch& batch, Complaints& complaints) {
    try {
        // With no pieces, `packed` stays empty and the folder gets no entry in the result. The
        // same goes for a sheet that could not be written.
        if (!batch.pieces.empty()) batch.packed = batch.art.WriteFolder(batch.folder, batch.pieces);
    } catch (const std::exception& fault) {
        complaints.Add(batch.folder, fault.what());
    }
    batch.pieces.clear();
}

void Draw(Batch& batch, const Wanted& picture, Complaints& complaints) {
    try {
        // Drawn before the lock is taken, so workers wait for each other only while storing a
        // piece.
        Piece piece = picture.draw(batch.art.Sharpness());
        const std::lock_guard lock(batch.mutex);
        batch.pieces.emplace(picture.name, std::move(piece));
    } catch (const std::exception& fault) {
        complaints.Add(picture.file, fault.what());
    }
    // Counted down after a failure too, or the batch would never be packed. The count is atomic,
    // so exactly one worker sees it reach 0, when all other pieces are stored.
    if (--batch.left == 0) Pack(batch, complaints);
}
}  // namespace

std::vector<ArtList> MakeSheets(const std::vector<Art>& arts, const std::vector<ArtList>& before,
                                const WantedByFolder& wanted, Complaints& complaints) {
    // Has its full size from the start, since the batches keep references to its elements.
    std::vector<ArtList> after(arts.size());
    std::vector<std::unique_ptr<Batch>> batches;
    // The sharpest pictures take longest, so they come first.
    for (std::size_t i = arts.size(); i-- > 0;) {
        for (const auto& [folder, pictures] : wanted) {
            std::unique_ptr<Batch> batch(new Batch{arts[i], before[i], after[i], folder, pictures});
            if (IsSame(*batch)) after[i][folder] = before[i].at(folder);
            else batches.push_back(std::move(batch));
        }
    }
    OnAllCores(batches.size(), [&](std::size_t i) {
        Prepare(*batches[i]);
        // With nothing to draw, no worker would count down to 0, so the batch is packed here.
        if (batches[i]->toDraw.empty()) Pack(*batches[i], complaints);
    });

    // One list across all folders, so a folder with many pictures is shared among the cores.
    std::vector<std::pair<Batch*, const Wanted*>> work;
    for (const auto& batch : batches) {
        for (const Wanted* picture : batch->toDraw) work.emplace_back(batch.get(), picture);
    }
    OnAllCores(work.size(), [&](std::size_t i) { Draw(*work[i].first, *work[i].second, complaints); });

    for (const auto& batch : batches) {
        // Done on one thread, since folders of the same art write to the same map.
        if (!batch->packed.pictures.empty()) batch->after[batch->folder] = std::move(batch->packed);
    }
    return after;
}
