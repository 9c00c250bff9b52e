/*
 * Sets out the stories of contracts, departures and arrivals as rows of data, which are told by
 * running their steps in order. A row can get its person in two ways: he is handed in with the
 * event, or About finds him, and for a departure the finding is the move itself. The reactions
 * need a second person as well, and are dropped when the tie leads to nobody. Deeds and words
 * share one sequence, so the place of a deed decides whether the text can mention its result.
 */
#include "news/week/newcomers.h"
#include "news/week/story_list.h"
#include "news/week/trade.h"

// The order inside a row is part of its meaning. In 22 RenewContract comes before the words, which
// give the length of the new contract, and MayRenewQuietly comes last. In 26 Buy must precede the
// words, since both the test for films and the price depend on the finished move. Where may stand
// anywhere, because words are collected apart from steps. Of two Says the one with a condition
// goes first; behind the general one it would never be reached, and in 32 and 33 a death would be
// told as a departure.
const Stories tradeStories{

// ---- His contract ----
{20, Titles("The End Is Nigh", "Counts The Weeks", "Thinks It Over", "Asks Around", "Keeps A Bag Packed"), Says(
    "{name}'s contract with {fed} expires soon. The {age} year old will be contemplating where {his} future lies.",
    "{name}'s contract with {fed} expires soon. The {age} year old is contemplating where {his} future lies, and takes the telephone into the shower.",
    "{name}'s contract with {fed} expires soon. The {age} year old will be contemplating where {his} future lies, and what it pays.",
    "{name}'s contract with {fed} expires soon. The {age} year old will be contemplating where {his} future lies. Other bookers have begun to ask after {his} knee.",
    "{name}'s contract with {fed} expires soon. The {age} year old will be contemplating where {his} future lies, and has bought a larger suitcase.",
    "{name}'s contract with {fed} expires soon. The {age} year old will be contemplating where {his} future lies. {fed} have begun to say good morning first.")},
{21, Titles("Transfer Window", "Soon To Be Had", "Worth A Phone Call"), Says(
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old.",
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old, who has begun to wave at other bookers.",
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old. Flattery has worked before.",
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old. {He} has suddenly remembered everybody's birthday.",
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old. {fed} have stopped buying {him} lunch.",
    "{name}'s contract with {fed} expires soon. Now may be an ideal time to poach the {age} year old. Bring a bigger car.")},
{22, Titles("Renews Deal", "Stays Put", "Signs Again", "Keeps The Locker"), RenewContract, Happiness(+1), Says(
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} asked for more money and got a parking space.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} read every page, and signed the wrong one first.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} calls it loyalty. The bank calls it a mortgage.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} had looked at other companies, and they had looked away.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. The pen was a gift, and had to be given back.",
    "{fed} keep {name}: {he} has renewed {his} contract and will remain on the roster for the next {contract} weeks. Both sides call it a bargain.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. The ink was dry before anybody could object.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} signed with such a flourish that the table has a copy.",
    "{name} has renewed {his} contract with {fed} and will remain on the roster for the next {contract} weeks. {He} signed in green, and the office is looking for a meaning.",
    "{name} stays with {fed} for the next {contract} weeks. {His} bags were packed already, and have been taken back upstairs.",
    "{name} and {fed} go on together for the next {contract} weeks. Neither of them could find the receipt.",
    "For another {contract} weeks {name} belongs to {fed}. The small print is still waiting for its first reader."),
    MayRenewQuietly},

// ---- He leaves ----
{23, Titles("Moves On", "New Address", "Packs Up", "Changes Colours"), About(LeaveForRival), Says(
    "{name} has left {oldfed} to pursue a career at {fed}.",
    "{name} has left {oldfed} to pursue a career at {fed}. {He} says that it was never about the money, and names the sum.",
    "{name} has left {oldfed} to pursue a career at {fed}. The farewell party began before {he} had gone.",
    "{name} has left {oldfed} to pursue a career at {fed}. {He} promised to stay in touch with everybody who can still be useful.",
    "{name} has left {oldfed} to pursue a career at {fed}. The coffee machine left on the same day.",
    "{name} has left {oldfed} to pursue a career at {fed}. {His} heart will always be in the old place, and so will {his} unpaid fines.",
    "{name} has left {oldfed} to pursue a career at {fed}. {He} called the new booker a genius, and then asked for the name.",
    "{name} has left {oldfed} to pursue a career at {fed}. {His} old colleagues wish {him} well, and have changed the locks."),
    Popularity(+1), Happiness(0, 5)},
{24, Titles("Free Agent", "Shown The Door", "Looks For Work"), About(LeaveForSchool), Says(
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit, where the champion also sells the tickets.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit. The office spoke of a new beginning, and asked for the jacket.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit. {He} may keep the poster.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit. The letter began with 'Dear Sir or Madam'.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit. {His} next show is in a barn, and the barn gets top billing.",
    "{name} has been released by {oldfed} and must now make ends meet on the independent circuit. {He} had just ordered a brass plate for {his} door."),
    Popularity(-5, 0), Happiness(-5, 0)},
{25, "Retires From The Ring", About(LeaveForFilms), Says(
    "At the age of {age}, {name} has retired from wrestling to pursue other ambitions.",
    "At the age of {age}, {name} has retired from wrestling to pursue other ambitions. The first of them is to sleep until ten.",
    "At the age of {age}, {name} has retired from wrestling to pursue other ambitions. In films, {he} hears, the chairs are made of cork.",
    "At the age of {age}, {name} has retired from wrestling to pursue other ambitions. Three comebacks are already planned."),
    Popularity(0, 5), Happiness(0, 5)},

// ---- Somebody comes ----
{26, "Sold Out", About(FindSomebodyToBuy), Buy, Popularity(+1), Happiness(0, 5), Cash,
    Says(If(WasBoughtFromFilms), "{house} have signed {name} from {oldfed} in a deal worth ${price}!"),
    Says("{house} have poached {name} from {oldfed} in a deal worth ${price}!"),
    Where("{price}", PriceOf), MeetPlayerTonight},
{27, "Fresh Meat", About(FindPlaceForNewcomer), Debut,
    Says(If(HasJoinedSchool), "A new wrestler called '{name}' has started training."),
    Says("{house} have discovered a new talent by the name of '{name}'.")},
{28, Titles("Returns", "Back At Work", "Finds The Way Back", "Here Again"), Says(
    "{name} has returned from {his} absence and is once again available to compete for {fed}.",
    "{name} has returned from {his} absence and is once again available to compete for {fed}. {His} place in the dressing room was full of coats.",
    "{name} has returned from {his} absence and is once again available to compete for {fed}. {He} brought everybody a key ring.",
    "{name} has returned from {his} absence and is once again available to compete for {fed}. {He} had to explain to the doorman who {he} is.",
    "{name} has returned from {his} absence and is once again available to compete for {fed}. {His} locker now belongs to a mop.",
    "{name} has returned from {his} absence and is once again available to compete for {fed}. Two people noticed, and one of them owed {him} money.")},

// ---- And what the others say ----
{30, "Warm Welcome", With(Relation::RealFriend), Says(
    "{name} is pleased that {other} has joined {fed}.",
    "{name} is pleased that {other} has joined {fed}. {He} has already shown {other.him} which shower works.",
    "{name} is pleased that {other} has joined {fed}. {other} still owes {him} forty dollars."), Happiness(+1)},
{31, "Hostile Reception", With(Relation::RealEnemy), Says(
    "{name} is disappointed that {other} has joined {fed}.",
    "{name} is disappointed that {other} has joined {fed}. {He} has asked for a locker with a view of somebody else.",
    "{name} is disappointed that {other} has joined {fed}. {He} learned it from a poster, and corrected the picture."), Happiness(-1)},
{32, Titles("Waves Goodbye", "Sheds No Tear", "Makes No Speech"), With(Relation::RealEnemy),
    Says(If(HasOtherDied), "{name} will not pretend to grieve now that {other} has died! They were enemies to the end."),
    Says("{name} is glad that {other} has left {fed}.",
        "{name} is glad that {other} has left {fed}. {He} offered to carry the suitcases, and ran.",
        "{name} is glad that {other} has left {fed}. {He} came in on {his} day off to hold the door.",
        "{name} is glad that {other} has left {fed}. {He} has already measured the empty locker."),
    WriteDown, Happiness(+1)},
{33, Titles("Empty Nest", "Misses A Friend", "An Empty Chair", "One Friend Fewer"), With(Relation::RealFriend),
    Says(If(HasOtherDied), "{name} is sad that {other} has died. {His} friend's chair stays where it is."),
    Says("{name} is sad that {other} has left {fed}.",
        "{name} is sad that {other} has left {fed}. {He} now plays cards against {himself}, and loses.",
        "{name} is sad that {other} has left {fed}. Half of {his} jokes need two people.",
        "{name} is sad that {other} has left {fed}. {He} still orders two coffees."),
    Happiness(-1)},
{34, "Has Arrived", Says(
    "{name} has arrived to work for {fed}.",
    "{name} has arrived to work for {fed}. {He} asked for the stars' dressing room, and was given a hook.",
    "{name} has arrived to work for {fed}. {He} has already been lost twice between the car park and the ring.",
    "{name} has arrived to work for {fed}. {He} says that it has always been {his} dream, as {he} said at the last place.")},

};
