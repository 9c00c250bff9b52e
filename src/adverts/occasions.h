#pragma once
struct GameState;

/// Where and when the game would show adverts. As long as they are off (optAds), nothing comes of any of it.
void StartAdverts(GameState&);

void AdvertiseInNews(GameState&);
void AdvertiseInTalk(GameState&);
void ClearAdverts(GameState&);      ///< between two screens
void DropLateBanner(GameState&);    ///< every frame of the title

void PrepareMatchAdvert(GameState&);
void GuideMatchBanner(GameState&);  ///< every frame of a match
void PlanAdvertAfterMatch(GameState&);
void PlanFirstAdvert(GameState&);   ///< before an exhibition
void ShowPlannedAdvert(GameState&); ///< every frame of the preview and the calendar

void PrepareAccountsAdvert(GameState&);
void AdvertiseAfterCount(GameState&);
void AdvertiseAfterAccounts(GameState&);
