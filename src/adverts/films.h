#pragma once
struct GameState;

/// Adverts that fill the screen: a picture (interstitial) or a film.
void PrepareInterstitial(GameState&);
void DisplayInterstitial(GameState&, int wait);  ///< 0: as soon as it is loaded; else only one that is ready
void PrepareVideoAd(GameState&);
int VideoReady(const GameState&);  ///< a VideoSource; 0 when none has a film
void DisplayVideoAd(GameState&);
