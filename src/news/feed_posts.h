#pragma once

struct GameState;
struct Picture;

/// Fills a post of the feed; answers who wrote it.
int ComposePost(GameState&, Picture& post);
