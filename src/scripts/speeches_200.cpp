/*
 * Supplies the speeches numbered 200 to 215, from title offers and guest referees to tributes,
 * returns and farewells. Each scene lists its lines in speaking order, and small functions that
 * take the Talk decide what is said: tests choose between lines, finders name the person behind
 * {other}, and word functions fill the {*...} places. They work from the current game state,
 * chiefly the records of the speaker and his federation. Of the functions written out here, only
 * OfferTitleShot assigns to that state; other changes come from the effects attached to the lines.
 */
#include "characters/relationships.h"
#include "match/match_descriptions.h"
#include "promos/script.h"
#include "promos/turns.h"

namespace {

// Goes by the federation A1 belongs to, not by the house of the talk, which hisBelt uses. Champion
// and NameOfTitle both start here, so a newcomer's titles and their holders come from the same
// record.
const FederationRecord& HouseOfA1(const Talk& talk) { return talk.game.feds[talk[A1].House()]; }

// ---- A champion in a striped shirt looks for a challenger ----

/// Of the first two titles each has a speech, in their order. The third is that of the teams.
int TitleOnOffer(const Talk& talk) { return talk.game.matchPromo - 201; }
// Subtracting Title::World turns the title into a distance from WorldShot, so the rewards must
// stand in the same order as the titles. Promo 204 gives title 3 and promo 202 gives title 1,
// which puts the team reward two places after that of 202. Scenes 202 to 204 run this at their
// end.
void OfferTitleShot(const Talk& talk) { talk.game.matchReward = Reward::WorldShot + TitleOnOffer(talk) - Title::World; }

// Shared by scenes 202 and 203, where the scene number alone decides which belt is named: 202
// reads entry 1 and 203 reads entry 2. It has to be defined above speeches200, because objects in
// one source file are initialised in order and that table uses it. Scene 204 names no belt and
// does without it.
const Extras hisBelt{.words = {{"belt", [](const Talk& talk) { return talk.game.feds[talk.House()].fedBeltName[TitleOnOffer(talk)]; }}}};

// ---- Tests ----

bool AreEnemies(const Talk& talk) { return FindRivalry(talk.game, talk.Char(A1), talk.Char(A2), 0); }
// Looks up the schedule entry of the current date, so the answer changes as gamDate moves on. In
// scene 208 it is the need attached to the line that calls the night a charity show.
bool IsForCharity(const Talk& talk) { return talk.game.gamSchedule[talk.game.gamDate] == Show::Charity; }
// A contract of 2 passes and one of 3 does not; 0 passes as well. Both farewells, 212 and 213,
// attach it as a need to their opening line.
bool ContractEnds(const Talk& talk) { return talk[A1].charContract <= 2; }
// Anything other than Face fails. Scene 214 then leaves out the thanks and starts with the goals,
// as the line after it is no Else and is spoken either way.
bool IsHero(const Talk& talk) { return talk[A1].charHeel == Alignment::Face; }

// ---- Those who left, and those who return ----

/// Whoever left the business last.
int FindDeceased(const Talk& talk) {
    // The Legends federation serves as the list of those who are gone, and its roster order stands
    // for the order in which they left.
    const FederationRecord& gone = talk.game.feds[Fed::Legends];
    // Runs from the newest entry down to 1; slot 0 is never read. With a fedSize of 3 it tries 3,
    // 2 and 1, and stops at the first one MayBeOther accepts, so an unsuitable newest entry gives
    // way to the one before.
    for (int last = gone.fedSize; last > 0; --last)
        if (const int character = gone.fedRoster[last]; MayBeOther(talk, character)) return character;
    // 0 means nobody, which is also the result for an empty roster. Scene 209 has a version of
    // each line without a name for that case.
    return 0;
}

/// He comes back from it in a wrestler's career, and the news have told of it.
const char* InjuredPart(const Talk& talk) {
    // Indexed by the Injury value, so the order must follow that enum, with None at the nullptr. A
    // new kind of injury needs an entry here and a wider upper bound in the return below.
    constexpr const char* parts[] = {nullptr, "head", "ribs", "arm", "leg"};
    // Today's promo variable is read as an injury only in a wrestler's career. In other careers
    // the result is None, whatever the slot holds.
    const int injury = InWrestlersCareer(talk) ? talk.game.gamPromoVariable[talk.game.gamDate] : Injury::None;
    // The range test comes before the lookup, so a value below None or above Leg lands on the
    // nullptr entry and does not index outside the table.
    return parts[injury > Injury::None && injury <= Injury::Leg ? injury : Injury::None];
}
// The {*part} word builds a std::string from this pointer, and that must not be done with null.
// Both lines of scene 210 that say {*part} are therefore behind this test, and the third speaks of
// getting hurt without naming where.
bool KnowsInjury(const Talk& talk) { return InjuredPart(talk) != nullptr; }

// ---- Whom a newcomer has in mind ----

int Champion(const Talk& talk, int title) {
    // The title number is used directly as the index into fedChamp, so callers pass Title values.
    const int champion = HouseOfA1(talk).fedChamp[title];
    // A holder whom MayBeOther turns down counts as no champion at all. HasChampion and the name
    // functions go through here too, so test and text agree on the same person.
    return MayBeOther(talk, champion) ? champion : 0;
}
// The title is a template argument because the scene table takes functions with the Talk as their
// only parameter. FindChampion<Title::Inter> can thus stand as the {other} of scene 214.
template <int title>
int FindChampion(const Talk& talk) { return Champion(talk, title); }
// Guards the lines that name a champion. Scene 214 uses it for the World title, and its Else line
// speaks of the posters without a name.
template <int title>
bool HasChampion(const Talk& talk) { return Champion(talk, title) > 0; }
// Without a champion the index would be 0, which is nobody's number here. Lines with {*champion},
// {*one} or {*two} therefore need HasChampion or HasTeamOfChampions in front of them.
template <int title>
std::string NameOfChampion(const Talk& talk) { return talk.game.characters[Champion(talk, title)].charName; }
// Depends on the federation alone, not on a holder, so {*first} and {*second} may also appear in
// the Else lines for a vacant title.
template <int title>
std::string NameOfTitle(const Talk& talk) { return HouseOfA1(talk).fedBeltName[title]; }

// Iron Will is the one house treated as having no tag titles. A newcomer there fails this test and
// the next one, so scene 214 passes over the whole remark about making a friend.
bool HasTeams(const Talk& talk) { return talk[A1].House() != Fed::IronWill; }
// HasTeams is asked first, so the tag entries of a house without teams are not looked at. Both
// holders must be found, because the line names the two of them; with only one, the line about
// winning the tag titles is used.
bool HasTeamOfChampions(const Talk& talk) { return HasTeams(talk) && HasChampion<Title::TagOne>(talk) && HasChampion<Title::TagTwo>(talk); }

}  // namespace

// The numbers are more than labels: TitleOnOffer computes with 202 to 204, so those scenes cannot
// be renumbered on their own. In a run of Else lines the order matters, with the narrowest test
// first. In scene 209 a known {other} gets the first or second version, depending on
// EveryOtherTime, and the last is left for when nobody was found. Put If(HasOther) above the
// combined test, and the first version would never be heard.
const Scenes speeches200{

// The apology of somebody who has lost his thread
{200, {
    {Speaker, Angry, ScratchHead, "Er... what's my next line? Screw it! It was", "a stupid promo anyway! Just start the match..."},
}},

// Explain rules
{201, {
    {A1, First, Docile, Explain, "Before we start, I'll go through the rules.", "Then nobody can say that nobody told them.", YesChant(Speaker)},
    {A1, Second, Neutral, Announce, "{*aim}", "{*rules}", Yay(Speaker)},
    {A1, Docile, Point, "Is that clear? Everybody's nodding. Good!", "Ring the bell before one of you thinks.", Excite(Speaker)},
}, {.words = {
    {"aim", [](const Talk& talk) { return DescribeRules(talk.game, 1); }},
    {"rules", [](const Talk& talk) { return DescribeRules(talk.game, 2); }},
}}},

// A shot at the first title, at the second, and at those of the teams
{202, {
    {A1, Neutral, Beckon, "I'm the reigning champion of {fed}.", "The {*belt} title is mine. You may look.", Cheer(Speaker), Needs(IsChampion<A1>)},
    {A1, First, Angry, "The competition is so poor that I have to", "find my own challenger. I've brought a torch.", Anything(Speaker)},
    {A1, Second, Docile, "So whoever wins tonight gets a shot at my", "{*belt} title. The loser gets my sympathy.", Excite(Speaker)},
    End(OfferTitleShot),
}, hisBelt},
{203, {
    {A1, Neutral, Beckon, "I'm the {*belt} champion of {fed}.", "That's me on the poster, down on the left.", Cheer(Speaker), Needs(IsChampion<A1>)},
    {A1, First, Angry, "Nobody worth a fight has come to me yet. So I go", "round and ask. I'm starting here.", Anything(Speaker)},
    {A1, Second, Docile, "Whoever wins tonight may fight me for this", "{*belt} title. The loser can help to lift it.", Excite(Speaker)},
    End(OfferTitleShot),
}, hisBelt},
{204, {
    {A1, Neutral, Beckon, "We're the tag champions of {fed}!", "One belt each, and we still argue about it.", Cheer(Speaker), Needs(IsChampion<A1>)},
    {A1, First, Angry, "The other teams are so poor that we had to", "go shopping for challengers ourselves.", Anything(Speaker)},
    {A1, Second, Docile, "So the winning team gets a shot at our tag", "titles. The losers get to keep each other.", Excite(Speaker)},
    End(OfferTitleShot),
}},

// Guest referee
{205, {
    {A1, First, Angry, "There's no order left at {fed}.", "Some of you have started to enjoy it.", Anything(Speaker)},
    {A1, Second, Angry, Beckon, "So {booker} sent for me to restore it.", "I was given a striped shirt and no limits.", AnyMixed(Speaker)},
    {A1, First, Docile, CutThroat, "Step out of line in my ring, and you fight", "me instead. I'd also be the one who counts.", Excite(Speaker)},
}},

// Corrupt referee
{206, {
    {A1, A2, Angry, Point, "{A2}, why are you dressed as a", "referee? Go home! Fancy dress is on Friday.", Laugh(Speaker)},
    {A2, A1, If(AreEnemies), Neutral, Beckon, "Because I was booked to referee your match.", "I told them I'd do it for nothing.", Anything(Speaker)},
    {A2, A1, If(AreEnemies), Angry, "Are you afraid that I hate you too much to", "be fair? I hate you exactly enough.", Anything(Speaker)},
    {A2, A1, Angry, Beckon, "I'm a professional! I can count to three", "for anybody. For some I do it faster.", Anything(Speaker)},
    {A1, A2, Angry, "One crooked count, and I'll beat you, too!", "I'm here anyway, and I've warmed up.", Excite(Speaker)},
}, {.leads = A2}},

// Inter-promotional
{207, {
    {A3, If(InTeams), Docile, "Welcome to an inter-promotional contest!", "Two companies, one ring, not enough parking.", AwesomeChant(Speaker)},
    {Else, Docile, "Welcome to an inter-promotional contest!", "Tonight {A1.fed} meets {A2.fed}!", AwesomeChant(Speaker)},
    {A3, A1, If(InTeams), Docile, Offer, "In this corner stands the team of", "{A1.fed}! They came in separate cars.", Cheer(Speaker)},
    {Else, Docile, Offer, "{A1.fed} has sent its very best,", "or whoever was free. Welcome, {A1}!", Cheer(Speaker)},
    {A3, A2, If(InTeams), Docile, Offer, "Facing them is the team of {A2.fed}!", "They say they've never heard of the others.", Cheer(A1)},
    {Else, Docile, Offer, "Here for {A2.fed} is {A2}.", "Welcome! Your hotel room is nearly finished.", Cheer(A1)},
    {A3, Docile, Beckon, "I'm {A3} of {A3.fed}.", "Tonight I'll be impartial. I have it in writing.", RubbishChant(A2)},
    {A3, A1, Neutral, Point, "A lot is at stake, but it stays a fair fight.", "May the better side win, and the other one pay.", YesChant(Speaker)},
}},

// Charity appeal
{208, {
    {A1, Docile, "{A2} and I aren't only here to wrestle.", "For once we're not even here for the money.", Anything(Speaker)},
    {A2, Docile, "It's a charity show! What we make tonight goes", "to good causes. The accountant had to lie down.", Applaud, Needs(IsForCharity)},
    {A1, Docile, Point, "Thank you all for coming! Give yourselves", "a big hand. Then put it in your pocket.", Excite},
    {A2, Docile, Point, "And you at home: pledge something now!", "We can't see you, but your conscience can.", YesChant(Speaker)},
    {A1, A2, Docile, Point, "That's enough talk, {A2}! Let's make", "every bruise worth a hundred dollars.", Excite},
}},

// Memorial tribute
{209, {
    {A1, If(Both<HasOther, EveryOtherTime>), Docile, "{other} isn't with us any more. Nobody", "has taken {other.his} locker. Tonight is for {other.him}.", Applaud},
    {Else, If(HasOther), Docile, "{other} has died. I still look for", "{other.him} in the corridor. Tonight is for {other.him}.", Applaud},
    {Else, Docile, "Tonight is in memory of a dear colleague.", "We've lost the note with the name.", Applaud, Needs(HasOther)},
    {A2, If(Both<HasOther, EveryOtherTime>), Docile, "Nobody hit harder than {other}, and", "nobody asked sooner whether it had hurt.", YesChant},
    {Else, If(HasOther), Docile, "{other} could throw you out of any ring,", "and was the first to help you back in.", YesChant},
    {Else, Docile, "A great wrestler, and an even better friend!", "I'm fairly sure. We have so many of them.", YesChant},
    {A1, If(Both<HasOther, EveryOtherTime>), Docile, "Whatever you leave at the door tonight goes to", "{other.his} family. It can't replace {other.him}. It may help.", Murmur},
    {Else, If(HasOther), Docile, "What you give tonight goes to {other.his} family.", "I hope it's a comfort. {other.He} was one to us.", Murmur},
    {Else, Docile, "What you give tonight goes to the family,", "as soon as we know which one.", Murmur},
    {A2, A1, If(Both<HasOther, EveryOtherTime>), Docile, Point, "{other} has the best seat tonight, and", "doesn't have to pay. Let's show {other.him} something!", Excite},
    {Else, If(HasOther), Docile, Point, "{other} is watching us, and never could", "sit through a dull match. Let's be worth it!", Excite},
    {Else, Docile, Point, "And if anybody is watching us from above,", "let's not be dull. It might be the booker.", Excite},
}, {.other = FindDeceased}},

// Return from injury
{210, {
    {A1, If(Both<KnowsInjury, EveryOtherTime>), Neutral, "The doctor saw my {*part} and sighed. I", "wasn't sure I'd ever wrestle again.", MessedUpChant},
    {Else, If(KnowsInjury), Neutral, "When I hurt my {*part}, I wasn't sure I'd", "ever wrestle again. My bank insisted on it.", MessedUpChant},
    {Else, Neutral, "When I got hurt, I wasn't sure I'd", "ever wrestle again. My bank insisted on it.", MessedUpChant},
    {A1, If(EveryOtherTime), Docile, "Your cheers got me through it. I'm back, and", "stronger! The doctors gave up before I did.", AnyLoud(Speaker)},
    {Else, Docile, "But you kept writing to me, and here I am:", "stronger, unbroken and behind with my mail.", AnyLoud(Speaker)},
    {A2, A1, If(EveryOtherTime), Angry, "You were away? I only noticed that it was", "quieter. Nobody asked for you. I'd remember.", AnyLoud(Speaker), FeudForBooker},
    {Else, Angry, "Nobody missed you, and nobody cares that", "you're back. I came out specially to say so.", AnyLoud(Speaker), FeudForBooker},
    {A2, A1, If(EveryOtherTime), Angry, Point, "I hope you haven't thrown the bandages away.", "You'll need them again before you reach your car.", Excite},
    {Else, Angry, Point, "I hope you've kept the hospital pyjamas.", "You'll be back in them before midnight.", Excite},
}, {.words = {{"part", [](const Talk& talk) { return std::string(InjuredPart(talk)); }}}}},

// Drug scandal
{211, {
    {A2, A1, Docile, Point, "There's {A1}! {A1.He} only came out here", "to look for drugs under the ring again.", Laugh, RiskTurn(A1, A2), Enemies(A2, A1)},
    {Angry, Point, "Everybody knows about your habit by now.", "It gets better press than you ever did.", MessedUpChant(Speaker)},
    {Angry, PointAt, "You're a disgrace to the sport! These people", "paid to see a wrestler, not a pharmacy.", YesChant(Speaker)},
    {A1, A2, Angry, Point, "Hypocrite! Why does nobody test {A2}?", "They'd run out of boxes to tick.", Cheer(Speaker)},
    {Angry, "I've paid for what I took. Now you'll pay for", "what you said, and everybody can watch!", Excite},
}},

// Farewell
{212, {
    {A1, Docile, "My contract with {A1.fed} ends next week.", "I've read it again. It still says so.", Murmur, Needs(ContractEnds)},
    {Neutral, "If {A1.booker} and I don't agree soon,", "tonight is my last match. I've packed twice.", Groan},
    {Docile, Point, "Thank you for all these years! You cheered", "when I won, and counted when I didn't.", Applaud, TurnFace(A1)},
    {Neutral, "There were highs and lows, and I don't regret", "any of them. One haircut, perhaps.", Cheer(Speaker)},
    {A1, Opponent, Angry, "But I'm not gone yet! If it's my last match,", "I'll win it in style. You can wave from below.", Excite},
}},

// Good riddance
{213, {
    {A1, Angry, Point, "Good news! My contract with {A1.fed}", "ends soon. I've marked the day in gold.", Murmur, TurnHeel(A1), Needs(ContractEnds)},
    {Angry, "Unless {A1.booker} begs me to stay, this may", "be my last match. On both knees, please.", Groan},
    {Angry, Point, "It would be your loss! I'm the best", "thing on this show. The rest is advertising.", RubbishChant},
    {Angry, "I'll find bigger titles elsewhere, and better", "fans. The kind that stands up when I come in.", Cheer(Speaker)},
    {A1, Opponent, Angry, Offer, "Until then I'm in a terrible mood, and you're", "the only thing here I'm allowed to break.", Excite},
}},

// Newcomer's goals
{214, {
    {A1, If(IsHero), Docile, "Thank you! I'm so glad I've made it to", "{A1.fed}! My aunt has bought a television.", Cheer(Speaker)},
    {A1, Docile, "At last I can go after my goals! I've had", "them for so long that they know my name.", Yay(Speaker)},
    {If(HasOther), Neutral, "Does {other} think that {other.he}'s the future?", "I may take the {*second} title and find out.", Excite(Speaker)},
    {Else, Neutral, "Is the future of this company here already?", "I may take the {*second} title and find out.", Excite(Speaker)},
    {If(HasTeamOfChampions), Neutral, "Or I make a friend, and we take the titles", "off {*one} and {*two}. Friends share.", Yay(Speaker)},
    {Else, If(HasTeams), Neutral, "Or I make a friend, and we go and win the", "tag titles. I'm told that friends share.", Yay(Speaker)},
    {If(HasChampion<Title::World>), Docile, "In the end I want the {*first} title, and", "{*champion}'s place on all the posters.", Cheer(Speaker)},
    {Else, Docile, "In the end I want the {*first} title, and", "my face on all the posters.", Cheer(Speaker)},
    {A2, A1, Angry, Point, "What a long list! You'd better begin with", "tonight. I'm the one at the top of it.", Laugh},
}, {.other = FindChampion<Title::Inter>, .words = {
    {"first", NameOfTitle<Title::World>},
    {"second", NameOfTitle<Title::Inter>},
    {"champion", NameOfChampion<Title::World>},
    {"one", NameOfChampion<Title::TagOne>},
    {"two", NameOfChampion<Title::TagTwo>},
}}},

// Bringing the thunder
{215, {
    {A1, Angry, "The age of {A1} has begun at", "{A1.fed}! Buy new calendars.", Cheer(Speaker)},
    {Angry, "This company has prayed for a saviour.", "I'm here. Hold on to the furniture!", Excite(Speaker)},
    {Angry, "{A1.booker} has no idea who has come in.", "I'll rebuild this show, with more of me in it.", Yay(Speaker)},
    {A2, A1, Angry, PointAt, "That rumble isn't thunder. You've just sent", "a whole arena to sleep.", Laugh},
    {Angry, Point, "They don't want change. They want to see me", "beat you. Look, it's printed on the ticket!", Excite},
}},

};
