#pragma once
#include <span>

/// The lists of picture numbers on which the rules of appearance rest.
namespace appearance {

/// Numbers first..last, both included.
struct Span { int first, last; };
using Numbers = std::span<const Span>;
bool Lists(Numbers, int number);

int Variants(int slot);
const char* Family(int bodyLimb);
/// The number in the picture's name, where it differs from the variant's own.
int ArtNumber(int bodyLimb, int variant);

Numbers SkinVariants(int bodyLimb);
extern const Numbers fatTorsos, basedHair, coveringHats, closedMasks, coveredHair, grownUpHair;
extern const Numbers menNotHeads, womenHeads, menHair, womenHair, menNotTorsos, womenNotTorsos;

struct Tint { double red, green, blue; };
int HeadTypeOf(int head);
Tint SkinTint(int headType);  ///< share of the head's colour that the body takes

/// What a torso becomes on the other gender; two numbers are equally likely.
struct Swap { int from, to, orTo; };
std::span<const Swap> TorsoSwaps(int gender);

}  // namespace appearance
