#pragma once
#include <vector>

struct Lettering;
struct Picture;

/// The rules move pictures 15 to 60 times a second, most displays show more: between two steps they see what moves on its way.
using Pictures = std::vector<Picture*>;
using Texts = std::vector<Lettering*>;

void BeginStep(const Pictures& pictures);  ///< notes how all lie, before the rules move them
bool HasMoved(const Pictures& pictures);
/// Puts all that far on their way, 0 at the last step, 1 at this one. What appears, leaps or is mirrored has no way.
void PutBetween(const Pictures& pictures, double share);
void PutBack(const Pictures& pictures);

/// The same for free texts. One that reads otherwise than before is new.
void BeginStep(const Texts& texts);
bool HasMoved(const Texts& texts);
void PutBetween(const Texts& texts, double share);
void PutBack(const Texts& texts);
