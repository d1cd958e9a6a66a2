#pragma once

#include "teachingitems/CommanderCard.h"

// Makes the teaching tools that there are, once a run.
class CommanderCardGenerator {
public:
    CommanderCards commanderCards;

    void Genearte();
};
