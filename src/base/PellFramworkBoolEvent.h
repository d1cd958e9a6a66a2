#pragma once

#include <functional>

// A callback that answers yes or no. It may be empty; whoever calls it looks first.
template<class Argument>
using PellFramworkBoolEvent = std::function<bool(Argument)>;
