#pragma once

#include <string>
#include <vector>

// What is said on occasions that come again and again: a morning before school, a report after an exam, a
// goodbye. Whatever was heard once waits until everything else of its occasion has been heard.
namespace Sayings {

// What SayingsSetting.xml has for an occasion.
std::vector<std::string> For(const std::string& occasion);
// One of the first, as long as one of them is new; then one of the others.
std::string Say(const std::vector<std::string>& first, const std::vector<std::string>& others = {});
// One of those for an occasion: its first one, as long as that is new.
std::string SayFor(const std::string& occasion);
// One of them or of the occasion's own, which begins in the same way.
std::string Say(std::vector<std::string> some, const std::string& occasion);
// One of those that stand in a single text, with a ； between them.
std::string SayOneOf(const std::string& sentences);

} // namespace Sayings
