/*
 * Keeps a JSON record between runs of which files each built item used, with a fingerprint over
 * those files, so that an item can be left alone while its fingerprint still matches. Remember
 * stores the fingerprint, and StillHolds computes it afresh from the same list of files.
 * PrintOfProgram gives the value that ties the record to the running executable and its librsvg
 * version.
 */
#include "Memory.h"

#include <librsvg/rsvg.h>

#include <nlohmann/json.hpp>

#include "Files.h"
#include "Fingerprint.h"
#include "Sources.h"

namespace {
std::uint64_t PrintOf(const std::set<std::string>& uses, const Sources& sources) {
    Fingerprint print;
    for (const std::string& file : uses) print.Add(file).Add(sources.PrintOf(file));
    return print.Value();
}
}  // namespace

Memory Memory::Read(const std::filesystem::path& file, std::uint64_t program) {
    const auto json = nlohmann::json::parse(ReadWhole(file), nullptr, false);
    // Broken text gives a discarded value instead of an exception; it is no object, so it leads to
    // an empty memory just as a different program print does.
    if (!json.is_object() || json.value("program", std::uint64_t{}) != program) return {};
    Memory memory;
    memory.everything = json["everything"];
    memory.scenes = json["scenes"];
    for (const auto& [name, made] : json["made"].items()) memory.made[name] = {made["print"], made["uses"]};
    return memory;
}

void Memory::Write(const std::filesystem::path& file, std::uint64_t program) const {
    nlohmann::json json{
        {"program", program}, {"everything", everything}, {"scenes", scenes}, {"made", nlohmann::json::object()}};
    for (const auto& [name, item] : made) json["made"][name] = {{"print", item.print}, {"uses", item.uses}};
    WriteWhole(file, json.dump());
}

bool Memory::StillHolds(const std::string& name, const Sources& sources) const {
    const auto known = made.find(name);
    return known != made.end() && known->second.print == PrintOf(known->second.uses, sources);
}

void Memory::Remember(const std::string& name, const std::set<std::string>& uses, const Sources& sources) {
    made[name] = {PrintOf(uses, sources), uses};
}

std::uint64_t PrintOfProgram() {
    const std::string program = ReadWhole(std::filesystem::read_symlink("/proc/self/exe"));
    return Fingerprint().Add(program).Add(rsvg_major_version).Add(rsvg_minor_version).Add(rsvg_micro_version).Value();
}
