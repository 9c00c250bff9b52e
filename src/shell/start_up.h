#pragma once
#include "stage/download.h"
struct GameState;

/// For what the program is built. Tests and tools start it as any other.
struct Build {
    int device = RINGCRAFT_DEVICE, edition = RINGCRAFT_EDITION, mac = RINGCRAFT_MAC;
    int restore = 1;  ///< 0 in an authoring build, which leaves the player's stores alone
    int load = 2;
    const char* server = RINGCRAFT_SERVER;  ///< sends the notice
    Download::Allows serverAllows = Download::Allows::EncryptedOnly;
};

/// Gives every family of fields its start values, reads the stores, asks for the data files and shows the loader.
/// The stage must have its size by now.
void StartUp(GameState&, const Build& = {});
