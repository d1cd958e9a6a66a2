/*
 * Holds an empty class, enough to declare a pointer to it.
 */
#pragma once

class Pen {};
