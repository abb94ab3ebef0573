// Do the lines of the text files fit together? Every fault names its file and line, and what to do.
#pragma once

#include <string>
#include <vector>

class TextTables;

std::vector<std::string> CheckText(const TextTables& tables);

// Curves that were changed after the evenings had been played: what was found then still holds.
std::vector<std::string> WarnOfText(const TextTables& tables);
