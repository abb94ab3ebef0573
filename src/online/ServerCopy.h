// The player's values as the account server keeps them: {"1": "{\"code\": 5, …}", …}, a text of JSON for each category.
// A text that can't be read throws, before anything of it is used.
#pragma once

#include <nlohmann/json.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "engine/store/Database.h"

namespace ServerCopy {
using Json = nlohmann::ordered_json;

std::vector<std::string> Categories(std::string_view allData);  // the text of each category, in order
Json ValuesIn(const std::string& category);                     // the category's values, by their codes

Value ValueAs(const Json& data, int dataType);
Value ValueOfItsOwnKind(const Json& data);
}  // namespace ServerCopy
