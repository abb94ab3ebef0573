/*
 * Puts a fault into one line, leaving out the line number when it is 0 and an empty key or
 * language.
 */
#include "Fault.h"

#include <fmt/format.h>

std::string Describe(const Fault& fault) {
    std::string text = fault.line > 0 ? fmt::format("{}:{}:", fault.file, fault.line) : fault.file + ":";
    if (!fault.key.empty()) text += " " + fault.key;
    if (!fault.language.empty()) text += " " + fault.language;
    if (!fault.key.empty() || !fault.language.empty()) text += ":";
    return text + " " + fault.reason;
}
