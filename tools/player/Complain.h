// How those who watch over a run report a fault.
#pragma once

#include <functional>
#include <string>

// what: the same whenever it is the same fault; how: the figures of this time.
using Complain = std::function<void(const std::string& what, const std::string& how)>;
