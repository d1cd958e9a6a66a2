/*
 * Builds the picture of a child in its story. Enter chooses between the standing child and the one
 * at the table, PutOn looks for what the story puts on the child and remembers how it is worn, and
 * Show draws figure, feet and hands from both. Enter and PutOn therefore come before Show.
 */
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

SpritePointer ChildInStory::PutOn(const std::string& story) {
    SpritePointer worn;
    const auto find = [&](const char* kind) {
        return ResourceManager::Instance()->TryGetSpriteResourceByName(story + kind, worn);
    };
    isBarefoot = carries = false;
    wornOn = WornOn::Body;
    if (find("_Worn")) {
        // The endings are tried in turn and the first picture found wins. The assignments in the
        // conditions raise only the flag of the ending that matched, and both flags were cleared
        // above, so nothing is left from the story before.
        wornOn = WornOn::Head;
    } else if ((carries = find("_Carried")) || (isBarefoot = find("_Barefoot"))) {
        wornOn = WornOn::Arms;
    } else {
        find("_Held");
    }
    for (const auto& place : Worn) {
        place->sprite = worn;
        place->Object().SetActive(worn != nullptr);
    }
    return worn;
}

void ChildInStory::Show(const StudentInfo& student, PupilFace face, PupilPose pose) {
    // Full arms allow no other gesture: each pose but Sit becomes Hold, and the worn things below
    // are fitted to that pose.
    if (carries && pose != PupilPose::Sit) pose = PupilPose::Hold;
    for (const auto& figure : {Standing, Sitting}) StudentPictures::StandAt(*figure, student, face, pose);
    for (const auto& place : Worn) StudentPictures::FitWorn(place->Object(), wornOn, pose);
    Feet->Object().SetActive(isBarefoot && pose != PupilPose::Sit);
    if (isBarefoot) Feet->sprite = StudentPictures::GetBareFeet(student);
    Hands->sprite = StudentPictures::GetWritingHands(student);
    // Who is ill keeps them in its lap.
    Hands->Object().SetActive(Table->Object().IsActive() && pose == PupilPose::Stand && student.IsWell());
}

void ChildInStory::BringGrandmother(const StudentInfo& student, bool isThere) {
    Grandmother->Object().SetActive(isThere);
    if (isThere) Grandmother->sprite = StudentPictures::GetGrandmother(student);
}
