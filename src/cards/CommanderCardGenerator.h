#pragma once

#include "cards/CommanderCard.h"

// Makes the teaching tools that there are, once a run.
class CommanderCardGenerator {
public:
    CommanderCards commanderCards;

    void Genearte();
};
