#include "exams/HungPhotos.h"

#include "exams/SchoolRecords.h"

COMPONENT(HungPhotos)

void HungPhotos::Created() {
    for (std::size_t i = 0; i < Frames.size(); ++i)
        Frames[i]->SetActive(i < SchoolRecords::Instance()->ClassesGone());
}
