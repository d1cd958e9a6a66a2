#pragma once

#include <string>

// A new class begins anew, and its teacher doesn't: what the years before have left, in pages to be read.
// Each page ends with "；".
std::string WhatStays();
