#pragma once
#include <array>
#include <vector>

/// The speeches that can be booked for a match. Each has up to four parts.

namespace Part { enum : int { Referee = -1, Nobody = 0, Star = 1, Enemy = 2 }; }
using PromoRoles = std::array<int, 4>;  ///< by part from 0: on whose side its actor stands

struct PromoRow {
    int id;
    const char* promoTitle;
    const char* promoExplain;  ///< one sentence; P1 to P3 are its actors, as the preview numbers them
    PromoRoles promoRole{Part::Star, Part::Enemy};
};
extern const std::vector<PromoRow> promoCatalogue;  ///< in ascending order

/// What the preview offers together. The first of each list is no speech.
struct PromoCategory {
    const char* promoCategoryName;
    std::vector<int> promoLib;
};
extern const std::array<PromoCategory, 5> promoCategories;

const PromoRow& FindPromo(int promo);  ///< one that is not in the catalogue has no title, and two actors
