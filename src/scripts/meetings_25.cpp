/*
 * Supplies the talks numbered 25 to 36: deals and quarrels with other characters, changes of side,
 * fines, an advert and the end of a contract. A talk runs through its lines in the table, and the
 * effects on a line change the game directly, such as the schedule, the opponent's record or the
 * player's salary. The functions above the table come in two sorts: some answer with a character
 * or a phrase for the lines, the rest act. They work on whoever the talk has cast as Player or
 * Other, so a scene that uses Other has to say who that is.
 */
#include <cctype>

#include "arena/prop_kinds.h"
#include "career/dates.h"
#include "career/schedule.h"
#include "characters/transfers.h"
#include "core/helpers.h"
#include "moves/move_names.h"
#include "promos/script.h"

namespace {

// ---- Before tonight's match ----

int TonightsOpponent(const Talk& talk) { return talk.game.gamOpponent[talk.game.gamDate]; }

// Works on Other, whom scene 25 casts through TonightsOpponent, the entry of gamOpponent for the
// current week. Another scene that lists this effect has to cast Other as well. The schedule isn't
// touched here, so the match stands and the player meets him in this state.
void CrippleOpponent(const Talk& talk) {
    CharacterRecord& opponent = talk[Other];
    // Health is set, not reduced, so it doesn't matter how fit he was: 80 and 15 both end at 0.
    opponent.charHealth = 0;
    // Draws a kind of injury between Head and Leg, so the Injury values have to lie in a row with
    // those two at the ends. An injury he already had is replaced, not added to.
    opponent.charInjured = Rnd(talk.game, Injury::Head, Injury::Leg);
    // The draw starts at 1, because 0 would leave an injury with no weeks to run. The old time is
    // overwritten along with the old kind, so somebody with 8 weeks left now has 4 at most.
    opponent.charInjuryTime = Rnd(talk.game, 1, 4);
}

// ---- Punished ----

std::string BannedMove(const Talk& talk) { return MoveName(talk.game.feds[talk.game.fed].fedBannedMove); }

/// The last week of the year has no next one.
void MissNextShow(const Talk& talk) {
    // The test keeps gamDate + 1 within the year. Before the last week, a talk in week 12 clears
    // week 13 and leaves tonight's entry alone. The rest of the punishment doesn't depend on it:
    // in scene 32 the fine is a separate effect and is paid in the last week, too.
    if (talk.game.gamDate < lastWeek) SetShow(talk.game, talk.game.gamDate + 1, Show::None);
}

// ---- Something to sell. He holds it already ----

/// "this golf club", "these thumbtacks"
std::string Product(const Talk& talk) {
    // A copy, because the letters are changed below and weaponKinds has to keep its own spelling.
    // charProp is the index, so the phrase is right while he still holds the product; after
    // CarryNothing it would name entry 0.
    std::string name = weaponKinds[talk[Player].charProp].weapName;
    // tolower takes an int and is undefined for negative values other than EOF. A plain char may
    // be signed, so a letter above 127 has to pass through unsigned char first.
    for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    // The last letter decides between one and several. It is tested after the lowering, so a final
    // capital S counts as well: "Thumbtacks" and "THUMBTACKS" both give "these thumbtacks".
    return (name.ends_with('s') ? "these " : "this ") + name;
}

// Serves the refusal in scene 34. He holds the product before he is asked, so a no has to take it
// away again, while the yes branch leaves charProp alone and he keeps it. 0 stands for empty
// hands.
void CarryNothing(const Talk& talk) { talk[Player].charProp = 0; }

// ---- The contract ----

void HalveSalary(const Talk& talk) { talk[Player].charSalary /= 2; }
// Serves both ways out of a contract: refusing the pay cut in scene 35 and agreeing to part in
// scene 36. MoveChar is given the character's number, hence talk.Char(Player), where talk[Player]
// would be the record. Accepting the cut in scene 35 moves nobody and halves charSalary instead.
void SendToSchool(const Talk& talk) { MoveChar(talk.game, talk.Char(Player), Fed::School); }

}  // namespace

// An End belongs to the branch it stands in: in scene 25 a refusal leads to Brawl, in scene 26
// both answers do. In scenes 28 and 29 a no counts only if PlayerDecides holds; otherwise the Else
// line turns him all the same. Wherever he turns, three effects go together: TurnHeel or TurnFace,
// a Lock with AllegianceOnly, and a Book of 230 for Heel or 229 for Face. A new turn needs the
// matching number. Scene 32 doesn't ask him, and in scene 33 he either pays or misses the next
// show.
const Scenes meetings25{

// An opponent who hobbles
{25, {
    {Visitor, Player, Docile, If(EveryOtherTime), "You've drawn {other} tonight, {player}!", "Some people would pay to have that made easier."},
    {Else, Docile, "{player}, I hear you're facing {other}", "tonight. What if it weren't a fair fight?"},
    {If(EveryOtherTime), Angry, CutThroat, "Give me {sum}, and {other.he} limps to the ring.", "The fans will take it for a new walk."},
    {Else, Angry, CutThroat, "For {sum} I'll get at {other.him} first. {other.He}'ll hobble", "to the ring, and {other.his} music will run out."},

    IfYes("Alright, soften up {other} for {sum}!"),
    {Angry, CutThroat, "Then the match is as good as won! I'll leave you", "just enough of {other.him} to put a foot on.", PlayerPays, CrippleOpponent, RealFriends(Player, Visitor),
        RealEnemies(Player, Other), Attitude(Player, -5, -1), Happiness(Player, 1)},

    IfNo("No, that won't be necessary."),
    {Angry, Point, "Then {other} gets the same offer: you!", "Business is business. Here's a free sample.", RealEnemies(Player, Visitor), RealFriends(Visitor, Other), Attitude(Player, 1),
        Happiness(Player, -1)},
    End(Brawl),
}, {.other = TonightsOpponent}},

// A real fight
{26, {
    {Visitor, Player, Angry, Point, "This has gone beyond show business, {player}!", "I now hate you on my days off, too."},
    {Angry, CutThroat, "I want to fight you for real, here and now!", "No ring, no bell, and I won't miss on purpose."},

    IfYes("Alright, let's fight right now!"),
    {Angry, CutThroat, "Then we'll settle it! It'll be too brutal for", "television. Pity, I've just had my hair done.", Attitude(Player, -5, -1)},
    End(Brawl),

    IfNo("No, I only fight in the ring."),
    {Angry, CutThroat, "Who asked you, coward? You'll get your beating", "anyway! I've carried it all the way here.", Attitude(Player, 1), Happiness(Player, -1)},
    End(Brawl),
}},

// A peace offer
{27, {
    {Visitor, Player, Angry, "I'm tired of this feud, {player}.", "I've run out of chairs, and so have you."},
    {Docile, "Let's make peace and get on with our careers.", "I'd like to sleep with both eyes shut again."},

    IfYes("Agreed! Let's make peace."),
    {Docile, "That's a weight off my mind! We may even become", "friends. You lot behind the door can go home.", RealFriends(Player, Visitor), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No, I'm not through with you."),
    {Angry, "Now I remember why I hated you! It had slipped", "my mind when you dropped me on my head.", Attitude(Player, -5, -1)},
}},

// To become a villain
{28, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "Let's think about your career, {player}. Sit", "down! No, more like somebody who kicks chairs."},
    {Else, Neutral, "I'd like to talk about a new direction for you,", "{player}. The old one is a roundabout."},
    {If(EveryOtherTime), Angry, "Turn against the fans! They've cheered you for", "months, and not one of them has brought a cake."},
    {Else, Angry, "Turn on the fans! Whoever loves you buys one", "shirt. Whoever hates you buys tomatoes weekly."},

    IfYes("Alright, I'll turn Heel."),
    {Docile, "I look forward to your dark side! Rile the fans,", "and they'll react. Park at the back from now on.", TurnHeel(Player), Lock(Player, EditLock::AllegianceOnly), Book(230, nextShow),
        Popularity(Player, -1), Attitude(Player, -1), Happiness(Player, -1)},

    IfNo("No, I'll stay a Face."),
    {If(PlayerDecides), Angry, "It was only a suggestion! But even heroes go", "stale. Bread at least gets to be toast.", Attitude(Player, -1)},
    {Else, Angry, "Who gave you a choice? You're a Heel now! I've", "already booed you in the press release.", TurnHeel(Player), Lock(Player, EditLock::AllegianceOnly), Book(230, nextShow),
        Popularity(Player, -1), Attitude(Player, -1), Happiness(Player, -1)},
}},

// To become a hero
{29, {
    {Visitor, Player, Neutral, "{player}, your career needs a new direction.", "I've had an arrow painted on your locker."},
    {Docile, "Become a fan favourite! You'd hear your name,", "and for once no other word with it."},

    IfYes("Alright, I'll turn Face."),
    {Docile, "We'll show you in a good light! The fans will", "get behind you. Don't turn round and hit them.", TurnFace(Player), Lock(Player, EditLock::AllegianceOnly), Book(229, nextShow),
        Popularity(Player, 1), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No, I'll stay a Heel."),
    {If(PlayerDecides), Angry, "It was just an idea! But don't let your act grow", "old. Last week they only booed out of habit.", Attitude(Player, -1)},
    {Else, Angry, "Nobody asked you! You're a Face now. Practise", "smiling. Begin with one side.", TurnFace(Player), Lock(Player, EditLock::AllegianceOnly), Book(229, nextShow), Popularity(Player, 1),
        Attitude(Player, -1), Happiness(Player, -1)},
}},

// A villain wants company
{30, {
    {Visitor, Player, Angry, If(EveryOtherTime), "Still waving to everybody, {player}? Yesterday", "you waved back at a man cleaning a window."},
    {Else, Angry, "Doesn't it tire you to please fans, {player}?", "Last night you autographed a parking ticket."},
    {If(EveryOtherTime), Angry, Beckon, "Join us on the wild side! Nobody asks us for a", "smile, and we always get the back seat of the bus."},
    {Else, Angry, Beckon, "Come over to the wild side! We never queue, and", "if we break it, it was broken when we got here."},

    IfYes("Alright, I'll turn Heel!"),
    {Angry, "Good for you! Nice people get nowhere in this", "business. They hold the door, and we go in.", TurnHeel(Player), Lock(Player, EditLock::AllegianceOnly), RealFriends(Player, Visitor),
        Book(230, nextShow), Attitude(Player, -1), Happiness(Player, -1)},

    IfNo("No, I'm happy as a Face."),
    {Angry, "I expected no more of a puppet! You haven't got", "the nerve to be different. I can see the strings.", Attitude(Player, 1)},
}},

// So does a hero
{31, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "Who are you so angry with, {player}? You've", "glared at that door all week. It's a nice door."},
    {Else, Neutral, "Why do you drag that grudge through your whole", "career, {player}? It hasn't even got wheels."},
    {If(EveryOtherTime), Docile, "Lighten up, and the fans will be behind you! At", "the moment they're behind you with umbrellas."},
    {Else, Docile, "If you lightened up, the fans would back you!", "You could begin by not growling at the coffee."},

    IfYes("Alright, I'll turn Face."),
    {Docile, "I'm glad! Your life will change for the better.", "Somebody may even sit next to you at lunch.", TurnFace(Player), Lock(Player, EditLock::AllegianceOnly), RealFriends(Player, Visitor),
        Book(229, nextShow), Attitude(Player, 1), Happiness(Player, 1)},

    IfNo("No, I'm comfortable as a Heel."),
    {Angry, "Pity! Then waste your life like all the others.", "They meet on Thursdays, but nobody speaks.", Attitude(Player, -1)},
}},

// A move that nobody may use
{32, {
    {Visitor, Player, Angry, Point, "At {fed} the {*move}", "is banned, {player}! The sign shows you."},
    {Angry, "You're off next week's show, and I'm fining you", "{sum}. It was an expensive sign.", PlayerPays, MissNextShow},
}, {.words = {{"move", BannedMove}}}},

// What he broke
{33, {
    {Visitor, Player, Angry, Point, "You made a mess out there tonight, {player}!", "They found half a table on the balcony."},
    {Angry, "A fine of {sum} might calm the landlord.", "He's still holding the other half."},

    IfYes("Alright, I'll pay for the damage."),
    {Neutral, "That clears things up! Less carnage next time,", "please. Some people paid to sit on that.", Attitude(Player, 1), Happiness(Player, -1), PlayerPays},

    IfNo("No, that's not my responsibility."),
    {Angry, "If you won't be responsible, you're off next", "week's show! We'll send the furniture on alone.", MissNextShow, Attitude(Player, -1)},
}},

// An advert
{34, {
    {Visitor, Player, Docile, PointAt, "{player}, we're going to market {*product}!", "We want you to promote that. The star was busy."},
    {Docile, "You'd get {sum} for a plug on a show of", "{player.fed}. They'll take it for a speech."},

    IfYes("Alright, I'll endorse {*product}!"),
    {Docile, "Keep that as a gift, and mention it whenever you", "can! Even at dinner, and under anaesthetic.", PlayerEarns, Book(238, nextShow), Lock(Player, EditLock::Lighting), Attitude(Player, -5, -1),
        Happiness(Player, 1, 5)},

    IfNo("No, I only promote myself."),
    {Angry, "You have no business sense! We'll find somebody", "else. Your mother has sent in a photo.", CarryNothing, Attitude(Player, 1)},
}, {.words = {{"product", Product}}}},

// Half the pay
{35, {
    {Visitor, Player, Angry, "{player}, you signed for {player.salary} a week.", "I'd always taken that for a phone number."},
    {Neutral, Offer, "If you want to stay, take a pay cut! I've cut", "back, too: my yacht is down to one captain."},

    IfYes("Alright, I'll accept the pay cut."),
    {Docile, "Thank you, {player}! You put the company", "first. For that you get half a plaque.", HalveSalary, RealFriends(Player, Visitor), Attitude(Player, 1, 5), Happiness(Player, -5, -1)},

    IfNo("No, pay me what we agreed!"),
    {Angry, PointAt, "You drain this company, so I'm letting you go!", "Think of the captain. He has a family.", SendToSchool, RealEnemies(Player, Visitor), Attitude(Player, -1), Happiness(Player, -5, -1)},
}},

// To part
{36, {
    {Visitor, Player, Angry, "It isn't going well for you here, {player}.", "Last night the crew folded you up with the chairs."},
    {Docile, "Let's end your contract now, without any hard", "feelings. I never have feelings before lunch."},

    IfYes("Alright, let's end the contract."),
    {Neutral, "I'm glad you agree! I hate to drag things out.", "It ruins the carpet.", SendToSchool, Attitude(Player, 1), Happiness(Player, -1)},

    IfNo("No, I'll see it out."),
    {Docile, "I admire your spirit! We'll try to turn things", "round. The crew will look before they fold.", Attitude(Player, 1)},
}},

};
