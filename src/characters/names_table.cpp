#include "characters/names_table.h"

// A name that stands twice is drawn twice as often.

const std::array<std::string_view, 125> textFirstName{
    "Aaron", "Adam", "Alan", "Albert", "Alec", "Alfie", "Andre", "Angus", "Anton", "Archie", "Arnold", "Arthur", "Asher", "Barney", "Barry",
    "Basil", "Benny", "Bernard", "Blake", "Boris", "Brad", "Brendan", "Bruno", "Buck", "Caleb", "Calvin", "Carl", "Carlos", "Casper",
    "Cecil", "Chester", "Clark", "Claude", "Clay", "Clifford", "Clyde", "Cody", "Colin", "Conrad", "Craig", "Curtis", "Cyrus", "Damon",
    "Daniel", "Darius", "Darren", "Desmond", "Dexter", "Diego", "Dirk", "Dominic", "Donovan", "Duncan", "Dustin", "Dwight", "Earl", "Eddie",
    "Edgar", "Elias", "Elliot", "Emil", "Enzo", "Ernest", "Ethan", "Felix", "Finn", "Floyd", "Frank", "Franz", "Gareth", "Gary", "Gavin",
    "George", "Gideon", "Gilbert", "Glenn", "Gordon", "Graham", "Gus", "Harvey", "Hector", "Henrik", "Herman", "Hugo", "Ian", "Igor",
    "Isaac", "Ivan", "Jack", "Jasper", "Jerome", "Jesse", "Joel", "Jonas", "Julian", "Keith", "Kenji", "Kirk", "Lance", "Leon", "Lionel",
    "Logan", "Lorenzo", "Louis", "Luther", "Magnus", "Marcus", "Mario", "Maxwell", "Miles", "Mitchell", "Nathaniel", "Nigel", "Oscar",
    "Otis", "Pedro", "Quentin", "Ramon", "Roland", "Sebastian", "Theo", "Victor", "Jack", "Max", "Max"};

const std::array<std::string_view, 76> textFemaleName{
    "Abigail", "Ada", "Alexa", "Alice", "Amber", "Amelia", "Anita", "Astrid", "Aurora", "Beatrice", "Bella", "Bianca", "Blanche", "Bonnie",
    "Brenda", "Bridget", "Camilla", "Carla", "Carmen", "Celeste", "Cherry", "Chloe", "Clara", "Coral", "Daisy", "Daphne", "Delia", "Diana",
    "Donna", "Edith", "Elena", "Eliza", "Elsa", "Esme", "Eva", "Faith", "Fiona", "Flora", "Freya", "Gemma", "Gina", "Gloria", "Greta",
    "Harriet", "Hazel", "Imogen", "Ingrid", "Iris", "Ivy", "Jade", "Jasmine", "Juno", "Kara", "Layla", "Lola", "Lucille", "Maya", "Mercy",
    "Mina", "Nadia", "Olive", "Paloma", "Petra", "Phoebe", "Ramona", "Rosa", "Roxanne", "Ruby", "Scarlett", "Sienna", "Vera", "Wanda",
    "Zara", "Ruby", "Jade", "Ivy"};

const std::array<std::string_view, 126> textSurname{
    "Abbott", "Adler", "Archer", "Armitage", "Ashdown", "Atkins", "Bannister", "Barlow", "Barrow", "Baxter", "Beaumont", "Becker", "Bellamy",
    "Benson", "Blackwood", "Blaze", "Bolton", "Boone", "Bracken", "Brandt", "Briggs", "Brody", "Buckley", "Burke", "Caldwell", "Callahan",
    "Calloway", "Carver", "Castillo", "Chandler", "Clay", "Cobb", "Colt", "Conway", "Cortez", "Crane", "Croft", "Cross", "Dalton", "Darke",
    "Dawson", "Decker", "Delgado", "Dempsey", "Devlin", "Dixon", "Doyle", "Drake", "Driscoll", "Dunn", "Easton", "Elwood", "Falcone",
    "Farrell", "Fenton", "Finch", "Flint", "Forge", "Foster", "Fox", "Frost", "Gallagher", "Garrett", "Gibbs", "Glover", "Granger", "Graves",
    "Griffin", "Grimm", "Hale", "Hammond", "Harker", "Hawthorne", "Holt", "Hopper", "Hunt", "Irons", "Jaeger", "Jarvis", "Kane", "Keller",
    "Kendrick", "Kingsley", "Knox", "Lang", "Larsen", "Lockwood", "Lowe", "MacBride", "MacGraw", "Maddox", "Mallory", "Mercer", "Monroe",
    "Moody", "Moreau", "Morrow", "Nash", "Novak", "Oakley", "Paine", "Parrish", "Payton", "Pierce", "Pike", "Quick", "Quinn", "Ramsey",
    "Ransom", "Reyes", "Ridley", "Rooke", "Salazar", "Slade", "Sloane", "Steele", "Stone", "Storm", "Tanaka", "Thorne", "Tucker", "Vance",
    "McCready", "McNabb", "Stone", "Storm"};

const std::array<std::string_view, 77> textNickName{
    "Avalanche", "Backbreaker", "Bad Penny", "Big Trouble", "Black Ice", "Blockbuster", "Bone Idle", "Brick Wall", "Bulldozer",
    "Captain Chaos", "Cardiac", "Checkmate", "Chrome", "Closing Time", "Cold Front", "Concrete", "Crash Course", "Crimson Tide", "Cyclone",
    "Daredevil", "Dead Weight", "Demolition", "Dynamo", "Earthquake", "El Relampago", "Encore", "Eruption", "Fast Forward", "Firecracker",
    "Frostbite", "Full Moon", "Gatecrasher", "Gridlock", "Gunslinger", "Hailstone", "Hard Cheese", "Headline", "Heatwave", "High Voltage",
    "Hurricane Hal", "Ironclad", "Jackhammer", "Jet Lag", "Juggernaut Joe", "King Size", "Knuckleduster", "Landslide", "Last Orders",
    "Lockjaw", "Loose Cannon", "Major Disaster", "Maverick", "Meltdown", "Midnight", "Molotov", "Nightshift", "Ninth Life", "No Refund",
    "Overtime", "Pandemonium", "Payday", "Pitbull", "Powder Keg", "Prime Time", "Quicksand", "Red Alert", "Rush Hour", "Shockwave",
    "Short Fuse", "Showstopper", "Sledge", "Static", "Sucker Punch", "Tombola", "Turbulence", "Twister", "Wildcard"};

const std::array<std::string_view, 50> textSign1{
    "GGU", "LPW", "GCP", "GLG", "Crown", "Dorada", "Iron Will", "Boo!", "Yay!", "Wow!", "Ouch!", "What?!", "Who?!", "Why?!", "Encore!",
    "Bravo!", "Timber!", "Heel!", "Hero!", "Legend", "Robbed!", "Fix!", "Refund!", "Slam!", "Tap!", "Pin him!", "Get up!", "Again!", "Nope",
    "Meh", "Zzzz", "5 stars", "1 star", "****", "-1 star", "$9.99", "Free hugs", "Hi Mum", "Row 3", "Snacks?", "Up > Down", "GGU > LPW",
    "LPW > GGU", "GLG > GCP", "Ring > Work", "Sit down!", "Chair!", "Table!", "Cheat!", "More!"};

const std::array<std::string_view, 79> textSign2{
    "Global Grappling", "Liberty Pro Wrestling", "Crown Wrestling", "Golden Crane Puroresu", "Great Lakes Grappling", "Lucha Dorada",
    "Iron Will Wrestling", "Wrestling School", "This is wrestling!", "That was awesome!", "You still got it!", "One more match!",
    "One more fall!", "Let them fight!", "Fight forever!", "Please do that again", "Please stop that", "Ring the bell!", "Fire the booker",
    "Book me instead", "Who booked this?", "I booked this", "Worst. Finish. Ever.", "Best seat ever", "I paid for this", "My first show",
    "My last show", "My 100th show", "Is it over yet?", "Wake me for the main", "Turn the page!", "Turn heel already", "Boo the good guy",
    "Cheer the bad guy", "Save us, referee!", "Buy the ref glasses", "The ref is my dad", "The ref saw nothing", "Count faster!",
    "Count slower!", "That was two!", "That was three!", "Use the chair!", "Use the ladder!", "Mind the table", "Not the new table!",
    "Off the top rope!", "Jump! Jump!", "Don't jump!", "Hug it out", "Nice boots", "Lovely graphics", "Look, I'm in a game", "I am a crowd",
    "Draw me like that", "Two frames of me", "Copy of the next fan", "Press any button", "Press the pin button", "Hold run to win",
    "Wrong button!", "Mash harder!", "It lagged!", "Patch notes: pain", "I can see the pixels", "Sign goes here", "Ask me about bees",
    "Sold out! Almost", "Good seats left", "Will work for belt", "Give him a belt", "Belt up!", "Where's the belt?", "He hit my soup",
    "Down in front!", "Up in the back!", "I brought my nan", "Nan says get up", "Hold this for me"};

const std::array<std::string_view, 57> textSign3{
    "I walked here and it was uphill", "My other sign is much funnier", "The person behind me is crying", "My boss thinks I am ill today",
    "If you can read this, throw him", "I came for the popcorn and stayed", "Somebody please call his mother",
    "That hurt all the way up here", "I would have kicked out of that", "My arms are tired. Finish it!", "Please land on somebody else",
    "Not the face, he has a date", "He does that at home as well", "I taught him everything. Sorry", "Wrestling is real, I am not",
    "The winner buys me a sandwich", "The loser can sleep on my sofa", "I bet my car on him. Ouch", "Does anyone know who is winning?",
    "The bus ride here was worth it", "We want our bus fare back", "Missed the main event for a pie",
    "The pie was better than the match", "Turn round! He has got a chair!", "He is behind you! Other behind!",
    "Honk if you can hear my ribs", "That table had a family, you know", "Save the tables! Use the floor!",
    "My doctor said: do not get excited", "I cannot see a thing from here", "Best night since the last one",
    "This sign cost more than my ticket", "I drew this sign left-handed", "Somebody tell the story to me",
    "The plot was better in my head", "Who wrote this? I want a word", "The booker owes me an apology", "Let the referee have a go!",
    "The referee is doing his best", "Three counts and you are out!", "I have waited all week for that", "If he wins, I eat this sign",
    "I ate the last sign. Tasted fine", "My favourite is the one in trunks", "Both of you are grounded", "Stop fighting and talk about it",
    "Talking is over. Use the ladder!", "Level one was harder than this", "Try it on Extremely Hard, then",
    "Somebody forgot to save the game", "Please do not restart the match", "I was told there would be lions",
    "Could the front row sit down?", "The back row demands a replay", "Ring the bell, I have a train", "Do it again, I blinked!",
    "Next week I will sit closer"};
