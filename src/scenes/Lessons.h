// The cook who explains things: in the first evenings, and when something happens for the first time.
#pragma once

void RegisterLessons();
