#pragma once

/// The federations as they are before their file is read.
struct FederationStart { const char *name, *shortName, *beltOne, *beltTwo; };
extern const FederationStart federationStarts[10];
const char* CityOf(int fed, int place);  ///< place 0..15, by the arena's backdrop
