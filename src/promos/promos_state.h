#pragma once
#include "core/table.h"

struct PromosState {
};
