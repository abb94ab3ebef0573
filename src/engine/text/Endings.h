// Chooses a word's ending by the number before it: 21 гость, 22 гостя, 25 гостей. A text says "{0} гост[ь|я|ей]".
#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// How many forms a language has for a word behind a number: one in Japanese, two in English, three in Russian.
std::size_t EndingsOf(std::string_view language);

// Keeps the endings that fit the numbers in a finished text.
std::string WithEndings(std::string_view text, std::string_view language);
