/*
 * Reads each .txt file of a folder except places.txt into one list, then checks that list against
 * the places and names kept beside it.
 */
#include "Texts.h"

#include <algorithm>
#include <iterator>
#include <set>

#include "Check.h"
#include "Names.h"

std::vector<Entry> ReadFolder(const std::filesystem::path& folder, Faults& faults) {
    const std::filesystem::path placesFile = folder / "places.txt";
    // The iterator promises no order; the set sorts the paths, so entries come out alike on each
    // run.
    std::set<std::filesystem::path> files;
    for (const auto& file : std::filesystem::directory_iterator(folder))
        if (file.path().extension() == ".txt" && file.path() != placesFile) files.insert(file.path());

    std::vector<Entry> entries;
    for (const auto& file : files) std::ranges::move(ReadTexts(file, faults), std::back_inserter(entries));
    CheckTexts(entries, ReadPlaces(placesFile, faults), faults);
    CheckNames(entries, ReadNames(folder / "README.md", faults), faults);
    return entries;
}
