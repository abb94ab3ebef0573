// Connects the player's purse with the gem book, the statistics, goals and trophies.
#pragma once

void KeepBooks();
