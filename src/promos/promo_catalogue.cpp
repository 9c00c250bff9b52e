/*
 * Looks speeches up by binary search, which relies on the catalogue standing in ascending order of
 * id.
 */
#include "promos/promo_catalogue.h"

#include <algorithm>

const PromoRow& FindPromo(int promo) {
    static const PromoRow unlisted{-1, "", ""};
    const auto found = std::ranges::lower_bound(promoCatalogue, promo, {}, &PromoRow::id);
    return found != promoCatalogue.end() && found->id == promo ? *found : unlisted;
}
