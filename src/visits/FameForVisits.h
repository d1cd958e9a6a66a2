#pragma once

// A teacher whose fame is above this is welcome in the pupils' homes.
inline constexpr int FameForVisits = 200;
