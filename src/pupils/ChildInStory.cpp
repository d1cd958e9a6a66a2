#include "pupils/ChildInStory.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "pupils/StudentInfo.h"

COMPONENT(ChildInStory)

void ChildInStory::Enter(const std::string& occasion) {
    const bool hasTable =
        ResourceManager::Instance()->TryGetSpriteResourceByName(occasion + "_Table", Table->sprite);
    Standing->Object().SetActive(!hasTable);
    for (const auto& part : {Sitting, Table, Hands}) part->Object().SetActive(hasTable);
}

void ChildInStory::PutOn(const SpritePointer& worn, bool isOnHead) {
    for (const auto& place : Worn) {
        place->sprite = worn;
        place->Object().SetActive(worn != nullptr);
        StudentPictures::FitWorn(place->Object(), isOnHead);
    }
}

void ChildInStory::Show(const StudentInfo& student, PupilFace face, PupilPose pose) {
    for (const auto& figure : {Standing, Sitting}) StudentPictures::StandAt(*figure, student, face, pose);
    Hands->sprite = StudentPictures::GetWritingHands(student);
    // Who is ill keeps them in its lap.
    Hands->Object().SetActive(Table->Object().IsActive() && pose == PupilPose::Stand && student.IsWell());
}

void ChildInStory::BringGrandmother(const StudentInfo& student, bool isThere) {
    Grandmother->Object().SetActive(isThere);
    if (isThere) Grandmother->sprite = StudentPictures::GetGrandmother(student);
}
