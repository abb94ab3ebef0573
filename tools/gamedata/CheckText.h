// Checks that the lines of the text files fit together. Every fault names its file and line, and what to do.
#pragma once

#include <string>
#include <vector>

class TextTables;

std::vector<std::string> CheckText(const TextTables& tables);

// Warns of curves that were changed after their evenings had been played: the goals found then still hold.
std::vector<std::string> WarnOfText(const TextTables& tables);
