/*
 * Supplies the words from which names and signs are drawn: first names, surnames, nicknames and
 * phrases for three sizes of sign. Draw in names.cpp picks one entry and copies it into a string;
 * the views point at literals, which last as long as the program. The number in each type must
 * follow the list: one entry too many does not compile, while one too few compiles and leaves an
 * empty view at the end that can be drawn. It is part of the type, so the declaration has to
 * change with it.
 */
#include "characters/names_table.h"

// A name that stands twice is drawn twice as often. Any first name can meet any surname, so the surnames are made up and
// no first name is a well-known surname: otherwise somebody real turns up sooner or later.

const std::array<std::string_view, 125> textFirstName{
    "Adrian", "Alaric", "Alfie", "Amadou", "Anders", "Angus", "Archie", "Arvid", "Aurelio", "Barnaby", "Basil", "Benedikt", "Bertram", "Boris",
    "Bram", "Casimir", "Cedric", "Cornelius", "Cosmo", "Crispin", "Cyril", "Darius", "Declan", "Derek", "Diego", "Dimitri", "Dirk", "Dougal",
    "Eamon", "Edgar", "Ekow", "Emeka", "Emil", "Emmett", "Enrico", "Ernesto", "Esteban", "Ethan", "Faisal", "Felix", "Fergus", "Finnegan",
    "Gareth", "Gaspard", "Gavin", "Gideon", "Giles", "Gustavo", "Hamish", "Harald", "Hector", "Henrik", "Horace", "Idris", "Ignacio", "Igor",
    "Ivo", "Javier", "Jeremiah", "Jonathan", "Kenji", "Kevin", "Kwame", "Lars", "Leander", "Leif", "Leopold", "Liam", "Linus", "Lorenzo",
    "Lucian", "Matthias", "Mikhail", "Milo", "Mordecai", "Murdo", "Nathan", "Niels", "Nigel", "Nikolai", "Norbert", "Octavio", "Olaf", "Omar",
    "Osric", "Pedro", "Percy", "Quentin", "Rafael", "Raoul", "Reuben", "Roderick", "Rodrigo", "Rolf", "Rufus", "Rupert", "Samir", "Sebastian",
    "Sergio", "Silas", "Silvio", "Stellan", "Sven", "Tadeusz", "Tariq", "Terence", "Theo", "Thorsten", "Timothy", "Tobias", "Torquil", "Trevor",
    "Tristan", "Umberto", "Vasco", "Waldo", "Wilbur", "Wilfred", "Wolfgang", "Yannick", "Yusuf", "Zachary", "Zoltan", "Felix", "Silas"};

// OwnName uses this list for women and textFirstName for everybody else, in three of four cases;
// the fourth is a nickname. Harriet, Petra and Ingrid stand twice, so each has 2 chances in 76 and
// the others 1. Keep each entry to a single word: GenerateName can lend the first word of a roster
// name to somebody else, and a first name in two parts would be lent by half.
const std::array<std::string_view, 76> textFemaleName{
    "Abigail", "Ada", "Agatha", "Anastasia", "Anneke", "Antonia", "Astrid", "Aurora", "Beatrice", "Bettina", "Blanche", "Brigitte", "Bronwen",
    "Camilla", "Carlotta", "Carmen", "Cecilia", "Clara", "Coral", "Cordelia", "Daphne", "Dinah", "Edith", "Eliza", "Esme", "Felicity", "Fenella",
    "Flora", "Freya", "Gloria", "Greta", "Harriet", "Hazel", "Helga", "Henrietta", "Imogen", "Ines", "Ingrid", "Iris", "Joanna", "Lavinia",
    "Leila", "Lorna", "Lucille", "Lupita", "Maeve", "Marisol", "Matilda", "Mercy", "Morag", "Nadia", "Octavia", "Odette", "Olive", "Paloma",
    "Petra", "Philippa", "Phoebe", "Ramona", "Rowena", "Roxanne", "Sabine", "Saskia", "Solveig", "Svetlana", "Tamsin", "Thea", "Theodora",
    "Ursula", "Valeria", "Winifred", "Yara", "Zara", "Harriet", "Petra", "Ingrid"};

// One list serves both genders. It makes 125 x 126 = 15,750 pairs of entries with the men's first
// names and 76 x 126 = 9,576 with the women's, which gives GiveOwnName room to find a free one.
// The longest surnames have 10 letters and the longest first names 9, so "Cornelius Brouwenaar"
// comes to 20 and stays within the 24 that CleanName keeps. A surname of 15 letters would lose its
// end behind such a first name.
const std::array<std::string_view, 126> textSurname{
    "Abbermoor", "Adekunro", "Aldercroft", "Ashenbeck", "Beaurivard", "Bexholt", "Brandmoen", "Brennock", "Brinkmarsh", "Brodzinek", "Brouwenaar",
    "Brunaldi", "Burlock", "Calderick", "Carrowell", "Chandravel", "Coldmarsh", "Corbeauval", "Corrigale", "Corvassi", "Cragmoor", "Crickhart",
    "Cudworthy", "Dawlicott", "Dornwald", "Drakolidis", "Dubrovan", "Dunmarrow", "Dunneady", "Duvernard", "Eastmarch", "Eisenrath", "Fennessary",
    "Fenwright", "Ferravanti", "Galvessi", "Grauwinkel", "Gravenor", "Grimvald", "Gromashin", "Hallowmere", "Harkmoor", "Hartschlag",
    "Hartwright", "Hexstall", "Hobbersley", "Hoogmolen", "Hornbrick", "Huskerby", "Ironwright", "Kaltenried", "Karimouni", "Karvanik",
    "Kestermoor", "Kilmorrow", "Knochberg", "Kovarek", "Kurozane", "Langmire", "Loxtell", "MacAuldry", "MacStrath", "MacTarrock", "MacVerrin",
    "Malvernoy", "Marrowell", "Mbalesi", "McDunnage", "McFergan", "McGorrick", "McQuarrel", "McSharvey", "Millhart", "Montesquez", "Morgenrath",
    "Mullarvey", "Nkarusha", "Nordquell", "Okonwazi", "Pengarrick", "Petrovar", "Pettifold", "Pickmere", "Polgarrow", "Quarrick", "Rabenholt",
    "Radzivek", "Ravenshott", "Redmarsh", "Riofrancos", "Rookwright", "Scrimshall", "Serrazuela", "Shanrahan", "Skarholm", "Skelbrook",
    "Slatewell", "Spadarossa", "Staggerby", "Stavrenko", "Stenhavn", "Terschuur", "Thaxtery", "Tierlihan", "Tollenby", "Tremaillon", "Trevannock",
    "Trigwell", "Trombaldi", "Tsubarada", "Tuamoana", "Ulvestrand", "Varleigh", "Vasilandis", "Volkarin", "Vosbrink", "Vukadar", "Wetterhahn",
    "Wexholm", "Wolfrick", "Wrexley", "Zelmanov", "Zimnikov", "Zornbauer", "Redmarsh", "Volkarin"};

// Each entry is a whole name and has to do for either gender, since OwnName draws here, one time
// in four, without looking at it. Whoever bears one may later lend a part: GenerateName takes the
// first or the last word alone, so "Blunt Object" can turn up as "Blunt" or as "Object" in another
// name. FirstWord drops a leading "The ", "El " or "La ", so an entry that began with one would
// lend the word after it.
const std::array<std::string_view, 77> textNickName{
    "Bad Weather", "Bitter Almond", "Blunt Object", "Bolt Cutter", "Brass Tacks", "Broken Clock", "Burnt Toast", "Burst Pipe", "Busy Signal",
    "Button Masher", "Chain Letter", "Clean Slate", "Closing Time", "Cold Coffee", "Cold Shoulder", "Cough Drop", "Daylight Robbery", "Deadbolt",
    "Deep Freeze", "Direct Hit", "Double Helping", "Double Shift", "Emergency Exit", "Long Winter", "Red Verdict", "Falling Piano",
    "False Alarm", "Fault Line", "Final Notice", "Flat Battery", "Flying Visit", "Gale Warning", "Good Riddance", "Grave Mistake", "Guilty Plea",
    "Half Brick", "Handbrake", "Hard Bargain", "House Rules", "Itching Powder", "Knock Twice", "Last Orders", "Late Fee", "Lead Balloon",
    "Black Harvest", "Loud Neighbour", "Missing Rung", "Molehill", "Monday Morning", "Nine Stitches", "No Refund", "Overdraft", "Paper Cut",
    "Parking Fine", "Penalty Clause", "Power Cut", "Quick Fix", "Rain Delay", "Raw Onion", "Rolling Pin", "Rumble Strip", "Night Freight",
    "Short Notice", "Slow Puncture", "Speed Bump", "Stage Fright", "Stinging Nettle", "Sudden Stop", "Hard Frost", "Thunderhead", "Trapdoor",
    "Trip Hazard", "Undertow", "Slow Thunder", "Wet Paint", "Wrong Number", "Zero Visibility"};

// For size 1 and anything below. In a match 7 of 9 small signs keep the phrase drawn here, and on
// other screens all of them do. WithMark puts its "!", "?", "#" and "@" only on the names and
// moves that replace a phrase, so an entry has to bring its own punctuation.
const std::array<std::string_view, 50> textSign1{
    "GGU", "LPW", "GCP", "GLG", "Crown", "Dorada", "Iron Will", "Boo!", "Yay!", "Wow!", "Ouch!", "What?!", "Who?!", "Why?!", "Encore!",
    "Bravo!", "Timber!", "Heel!", "Hero!", "Legend", "Robbed!", "Fix!", "Refund!", "Slam!", "Tap!", "Pin 'em!", "Get up!", "Again!", "Nope",
    "Meh", "Zzzz", "5 stars", "1 star", "****", "-1 star", "$4.50", "Free hugs", "Hi Mum", "Row 3", "Snacks?", "Up > Down", "GGU > LPW",
    "LPW > GGU", "GLG > GCP", "Ring > Work", "Sit down!", "Chair!", "Table!", "Cheat!", "More!"};

// For size 2, where 6 of 9 signs in a match keep their phrase. Entries run to 21 letters, as in
// "Liberty Pro Wrestling". GenerateSign does not send its text through CleanName, so nothing there
// shortens a longer entry and the caller gets it in full.
const std::array<std::string_view, 79> textSign2{
    "Global Grappling", "Liberty Pro Wrestling", "Crown Wrestling", "Golden Crane Puroresu", "Great Lakes Grappling", "Lucha Dorada",
    "Iron Will Wrestling", "Wrestling School", "This is wrestling!", "That was awesome!", "You still got it!", "One more match!",
    "One more fall!", "Let them fight!", "Fight forever!", "Please do that again", "Please stop that", "Ring the bell!", "Fire the booker",
    "Book me instead", "Who booked this?", "I booked this", "Worst finish so far", "I sit behind a pillar", "I paid for this", "My first show",
    "My second-last show", "My 100th show", "Is it over yet?", "Wake me for the main", "Turn the page!", "Turn heel already", "Boo the good guy",
    "Cheer the bad guy", "Save us, referee!", "Buy the ref glasses", "The ref is my dad", "The ref saw nothing", "Count faster!",
    "Count slower!", "That was two!", "That was three!", "Use the chair!", "Use the ladder!", "Mind the table", "Not the new table!",
    "Off the top rope!", "Jump! Jump!", "Don't jump!", "Hug it out", "Nice boots", "Row 9 has a heater", "Look, I'm in a game", "I am a crowd",
    "Draw me like that", "Two frames of me", "Copy of the next fan", "Press any button", "Sit! Stay! Pin!", "They owe me a ladder",
    "Wrong leg! Other leg!", "Mind my chips!", "That's my coat!", "Patch notes: pain", "I can see one elbow", "Sign goes here", "Ask me about bees",
    "Sold out! Almost", "Good seats left", "Will work for belt", "Belts for everybody", "Belt up!", "Where's the belt?", "You hit my soup",
    "Down in front!", "Up in the back!", "I brought my nan", "Nan says get up", "Hold this for me"};

// For size 3, with entries of up to 34 letters, such as "This sign cost more than my ticket". A
// size above 3 matches none of the lists, and its text stays empty unless a match puts a name
// there. The phrase is drawn even when a name then replaces it, so the draw of the style comes at
// the same point in the random sequence either way.
const std::array<std::string_view, 57> textSign3{
    "I walked here and it was uphill", "My other sign is much funnier", "The person behind me is crying", "My boss thinks I am ill today",
    "If you can read this, duck!", "I came for the popcorn and stayed", "Somebody please call my mother",
    "That hurt all the way up here", "I would have kicked out of that", "My arms are tired. Finish it!", "Please land on somebody else",
    "Not the face! I just drew it", "My dog does that at home too", "I taught them that one. Sorry", "Wrestling is real, I am not",
    "The winner buys me a sandwich", "The loser can sleep on my sofa", "I bet my car on this. Ouch", "Does anyone know who is winning?",
    "The bus ride here was worth it", "We want our bus fare back", "Missed the main event for a pie",
    "The pie was better than the match", "Turn round! There's a chair!", "Look behind you! Other behind!",
    "Honk if you can hear my ribs", "That table had a family, you know", "Save the tables! Use the floor!",
    "My doctor said: do not get excited", "I cannot see a thing from here", "My aunt would have won by now",
    "This sign cost more than my ticket", "I drew this sign left-handed", "Which of them is the good one?",
    "I am only here for the ladder", "Who wrote this? I want a word", "The booker owes me an apology", "Let the referee have a go!",
    "Be nice. The referee is trying", "Two and a half does not count", "I ironed a shirt for this", "If that counts, I eat this sign",
    "I ate the last sign. Tasted fine", "My favourite is the one in trunks", "Both of you are grounded", "Stop fighting and talk about it",
    "Talking is over. Use the ladder!", "Level one was harder than this", "Try it on Extremely Hard, then",
    "One of them parked in my place", "We drove nine hours. Do a flip!", "I was told there would be lions",
    "Could the front row sit down?", "The back row demands a replay", "Ring the bell, I have a train", "Do it again, I blinked!",
    "Next week I will sit closer"};
