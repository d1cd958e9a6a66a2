#pragma once

#include "engine/Describe.h"

// Where in a day the game was last saved.
ENUMERATION(SaverPoint, Morning, AfterClass, InClass, FreeAcion)
