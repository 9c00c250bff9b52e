#pragma once
#include "core/table.h"

/// The speech that is being held.
struct PromosState {
    int matchPromo = 0, promoTim = 0, promoFoc = 0;
    ListFrom1<int, 4> promoActor;  ///< who plays in it, by slot
};
