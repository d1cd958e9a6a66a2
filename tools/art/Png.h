#pragma once

#include <cairo.h>
#include <string>

// Writes a drawing as a file, packed quickly: drawn things have rows of one colour, and grain has nothing to
// find.
void SavePng(cairo_surface_t& picture, const std::string& file);
