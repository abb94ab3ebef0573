// A word changes with the number before it: 21 гость, 22 гостя, 25 гостей. A text says "{0} гост[ь|я|ей]".
#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// How many forms of a word a language tells apart behind numbers: none but the first in Japanese, two in English, three
// in Russian.
std::size_t EndingsOf(std::string_view language);

// Takes the endings that go with the numbers of a finished text.
std::string WithEndings(std::string_view text, std::string_view language);
