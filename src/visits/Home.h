#pragma once

#include "engine/Describe.h"
#include "engine/Sprite.h"

#include <array>
#include <cstddef>
#include <optional>
#include <string>

class StudentInfo;

// They have the child's skin and hair, and one of the parents has its face.
ENUMERATION(Relative, Mother, Father, Grandmother, Grandfather)

// The homes of the valley. In each of them the teacher finds two of the child's family.
namespace Home {

using Relatives = std::array<Relative, 2>;

// Which of the pictures from outside is that of this child's home.
std::size_t Of(const StudentInfo& pupil);
// No two places of the map have the same room, so no two of a class have.
std::size_t RoomOf(const StudentInfo& pupil);
const Relatives& FamilyOf(const StudentInfo& pupil);
// Who of the family these words speak of first, if anybody does.
std::optional<Relative> FirstNamed(const std::string& words, const StudentInfo& pupil);
// Whether the child itself is there, and not only its home or its mother.
bool IsThere(const StudentInfo& pupil, const std::string& words);
engine::SpritePointer PictureOf(Relative relative, const StudentInfo& pupil);
// Words about this child and its family; whoever isn't at home is spoken of as somebody who is.
std::string About(const StudentInfo& pupil, const std::string& words);

} // namespace Home
