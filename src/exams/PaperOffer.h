#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class ExamProspect;
class PellText;

// A paper of the term exam among those to choose from: the faces that the class would make today, the marks,
// and what comes of them. Whoever compares two finds the same thing in the same line.
class PaperOffer : public Component {
public:
    // In the order of the roster
    std::vector<Ref<engine::Image>> Faces;
    Ref<PellText> Marks;
    Ref<PellText> Mood;
    Ref<PellText> Diligence;
    Ref<PellText> Harm;

    void Show(const ExamProspect& today);

    DESCRIBE(PaperOffer, void, Faces, Marks, Mood, Diligence, Harm)
};
