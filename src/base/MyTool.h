#pragma once

#include "base/RandomTool.h"

#include <utility>
#include <vector>

// The draws under the names of an older tool box, for whoever knows them from there.
namespace MyTool {

using Expand::Shuffle;

// So many different numbers from 0 to n - 1.
inline std::vector<int> RandomOutFromList(int count, int n) {
    return RandomTool::RandomOutFromList(count, n);
}
template<class T>
void Swap(std::vector<T>& array, int one, int other) {
    std::swap(array[static_cast<std::size_t>(one)], array[static_cast<std::size_t>(other)]);
}

} // namespace MyTool
