/*
 * Changes a person's record after a talk: his costumes, song, gestures, attacks or moves. Each
 * deed finds its person through deed.who and mostly leaves the work to the generators, which get 0
 * or, in Imitate, the idol's number. TakeSong reads the theme playing at that moment, so
 * PlayNewSong must run before it if the song is to be a new one.
 */
#include "promos/new_ways.h"

#include "characters/appearance.h"
#include "characters/generation.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

using namespace Script;

void Deeds::WearOldLook(const Talk& talk, const Deed& deed) {
    for (int costume : {CostumeKind::Wrestling, CostumeKind::Casual, CostumeKind::Referee}) CopyCostume(talk.game, oldSelf, costume, talk.Char(deed.who), costume, true);
}

void Script::PlayNewSong(const Talk& talk) { PlayTheme(talk.game, Rnd(talk.game, 1, no_themes), 0, talk.game.optMusicVol / 100.0); }

void Deeds::TakeSong(const Talk& talk, const Deed& deed) {
    CharacterRecord& person = talk[deed.who];
    person.charTheme = talk.game.chThemePlaying;
    person.charDeviceTheme.clear();
    person.charThemeName = "None";
    person.charLight = Rnd(talk.game, 0, Lighting::White);
}

void Deeds::LearnGestures(const Talk& talk, const Deed& deed) {
    CharacterRecord& person = talk[deed.who];
    // Kept aside and written back below, so whatever GenerateGimmick does to these two is undone.
    // Imitate doesn't do this.
    const int theme = person.charTheme, prop = person.charProp;
    GenerateGimmick(talk.game, talk.Char(deed.who), 0);
    person.charTheme = theme, person.charProp = prop;
}

void Deeds::LearnAttacks(const Talk& talk, const Deed& deed) { GenerateAttacks(talk.game, talk.Char(deed.who), 0); }
void Deeds::LearnMoves(const Talk& talk, const Deed& deed) { GenerateMoves(talk.game, talk.Char(deed.who), 0); }

void Deeds::Imitate(const Talk& talk, const Deed& deed) {
    const int person = talk.Char(deed.who), idol = talk.Char(deed.whom);
    GenerateGimmick(talk.game, person, idol);
    GenerateAttacks(talk.game, person, idol);
    GenerateMoves(talk.game, person, idol);
    // A reference, so the step below changes the record itself. It is a single point: 60 beside an
    // idol's 75 becomes 61, and equals stay as they are.
    int& fame = talk[deed.who].charStat[Stat::Popularity];
    const int model = talk[deed.whom].charStat[Stat::Popularity];
    if (fame != model) fame += fame < model ? 1 : -1;
}
