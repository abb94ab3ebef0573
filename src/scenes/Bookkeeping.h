// Brings the player's purse together with those who keep count of it.
#pragma once

void KeepBooks();
