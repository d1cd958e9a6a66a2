#pragma once

#include <cairo.h>

// Makes a drawing look painted by hand on paper: the colours are washed unevenly, the paint gathers at the
// edges, and the fibres of the paper show. Transparent parts stay so.
void PaintByHand(cairo_surface_t& picture);

// Chalk skips the pores of a board.
void DrawInChalk(cairo_surface_t& picture);
