/*
 * Turns the text tables of a folder into the people and federations of a game. The constructor
 * reads one table per federation and builds a Member for each person, collecting mistakes in those
 * lines instead of stopping. Ties and champions stay names until Enter, because the person meant
 * may stand further down or in another table. Enter then numbers everybody, copies the records
 * into the game and turns the names into numbers; a name it cannot find is thrown as a Mistake and
 * ends the work midway.
 */
#include "cast.h"

#include <algorithm>
#include <filesystem>

#include "arena/prop_kinds.h"
#include "characters/appearance.h"
#include "characters/transfers.h"
#include "core/game_state.h"

namespace {

constexpr std::size_t columns = 7;  // name | who | body | head | ring | street | style with popularity and ability

// The first word of a tie and the slot it fills; the last two words reach the private slots that
// the game keeps apart from open friends and enemies.
const std::map<std::string, int> tieNames{{"manager", Relation::Manager}, {"partner", Relation::Partner}, {"friend", Relation::Friend},
                                          {"enemy", Relation::Enemy}, {"confides", Relation::RealFriend}, {"loathes", Relation::RealEnemy}};

/// Chance that depends on the name alone, so that a change to one person leaves all others as they are.
Random ChanceOf(const std::string& name) {
    // This is the FNV-1a hash, written out because std::hash may differ between libraries. The
    // unsigned char keeps letters beyond ASCII from being sign-extended, and the multiplication is
    // meant to wrap at 64 bits.
    std::uint64_t hash = 14695981039346656037u;
    for (unsigned char letter : name) hash = (hash ^ letter) * 1099511628211u;
    return Random(hash);
}

/// "man 34 face manager"
void ReadWho(CharacterRecord& person, const std::string& who, const SourceLine& line) {
    // The words may come in any order. One that is not known is taken for the age and handed to
    // Number; without a role word charRole stays as it was.
    for (const std::string& word : Words(who)) {
        if (word == "man" || word == "woman") person.charGender = word == "man" ? Gender::Male : Gender::Female;
        else if (word == "face" || word == "heel") person.charHeel = word == "face" ? Alignment::Face : Alignment::Heel;
        else if (word == "manager") person.charRole = Role::Manager;
        else if (word == "referee") person.charRole = Role::Referee;
        else person.charAge = Number(line, word);
    }
}

void ReadStats(CharacterRecord& person, const SourceLine& line) {
    const std::vector<std::string> values = Words(line.Rest());
    // Stats count from 1 and words from 0, so the third word lands in charStat[3]. These numbers
    // replace those from Rate, which Introduce calls earlier.
    if (values.size() != 8) throw Mistake(line, "there are eight stats");
    for (int stat = 1; stat <= 8; ++stat) person.charStat[stat] = Number(line, values[stat - 1]);
}

int FindProp(const SourceLine& line) {
    for (int kind = 1; kind <= weaponKinds.last; ++kind)
        if (line.Rest() == weaponKinds[kind].weapName) return kind;
    throw Mistake(line, "nothing to carry is called " + line.Rest());
}

void ReadTies(Member& member, const SourceLine& line) {
    for (const std::string& tie : Split(line.Rest(), ',')) {
        // Only the first space divides: "partner John Smith" gives the slot of "partner" and the
        // name "John Smith". A bare "partner" is refused for want of a name.
        const auto slot = tieNames.find(tie.substr(0, tie.find(' ')));
        if (slot == tieNames.end() || tie.find(' ') == std::string::npos) throw Mistake(line, "\"" + tie + "\" is no tie");
        member.ties[slot->second] = tie.substr(tie.find(' ') + 1);
    }
}

/// Whoever hides his face does so wherever he goes.
void KeepMask(CharacterRecord& person) {
    // Copies the colours and, below, the picture of the wrestling hat to the other two costumes.
    // Introduce calls this after the last Wear, when all three are dressed.
    for (int coz : {int(CostumeKind::Casual), int(CostumeKind::Referee)})
        for (auto* worn : {&person.charR, &person.charG, &person.charB}) (*worn)[coz][Slot::Hat] = (*worn)[CostumeKind::Wrestling][Slot::Hat];
    for (int coz : {int(CostumeKind::Casual), int(CostumeKind::Referee)}) person.charLimb[coz][Slot::Hat] = person.charLimb[CostumeKind::Wrestling][Slot::Hat];
}

/// Partners, friends and enemies know of each other, unless the other has somebody else.
void Tie(GameState& game, int one, int slot, int other) {
    game.characters[one].charRelationship[slot] = other;
    int& back = game.characters[other].charRelationship[slot];
    // A tie written in the tables wins over one filled in here. If A names B as friend and B names
    // C, B ends with C in either order: a filled slot is left alone, and B's own line overwrites a
    // returned tie. Managers get nothing back, since they may have many clients.
    if (slot != Relation::Manager && back == 0) back = one;
}

}  // namespace

Cast::Cast(const std::string& folder) : wardrobe(folder), styles(folder) {
    std::vector<std::filesystem::path> files;
    // Only names that begin with 1 to 9 are federation tables, which leaves out styles.txt,
    // taunts.txt and music.txt in the same folder. The digit is the federation's number.
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (const char first = entry.path().filename().string()[0]; first >= '1' && first <= '9') files.push_back(entry.path());
    // A directory is listed in no set order, and the order of members decides who gets which
    // number.
    std::ranges::sort(files);
    for (const std::filesystem::path& file : files) ReadFederation(file.string(), file.filename().string()[0] - '0');
}

void Cast::ReadFederation(const std::string& file, int fed) {
    const std::vector<SourceLine> lines = ReadLines(file);
    Federation& federation = federations[fed];
    // Kept so that Enter has a line to point at when a fact of the federation is wrong.
    if (!lines.empty()) federation.line = lines.front();
    for (std::size_t at = 0; at < lines.size();) {
        const SourceLine& line = lines[at];
        std::vector<SourceLine> more;
        // Indented lines belong to the line above them. They are gathered before its kind is
        // known, so those below a plain fact are read past and dropped.
        for (++at; at < lines.size() && lines[at].indented; ++at) more.push_back(lines[at]);
        if (line.text.find('|') == std::string::npos) {
            federation.facts[line.Key()] = line.Rest();
            continue;
        }
        Member member{.line = line, .person = {}, .fed = fed, .fixedId = 0, .ties = {}};
        try {
            Introduce(member, more);
        } catch (const Mistake& mistake) {
            // The reading goes on after a mistake, so one run can report many. The member is still
            // added, filled as far as Introduce came.
            mistakes.push_back(mistake.what());
        }
        members.push_back(std::move(member));
    }
}

void Cast::Introduce(Member& member, const std::vector<SourceLine>& more) {
    const SourceLine& line = member.line;
    const std::vector<std::string> parts = Split(line.text, '|');
    if (parts.size() != columns) throw Mistake(line, "a person has " + std::to_string(columns) + " columns");
    CharacterRecord& person = member.person;
    person.charName = parts[0];
    // Rate, the choice of eyes and Teach draw from this one source in turn; an added draw changes
    // what comes after it for the same person.
    Random chance = ChanceOf(person.charName);
    // Comes before Rate and the eyes, which both ask whether the person is a heel.
    ReadWho(person, parts[1], line);
    const int bare = wardrobe.Grow(person, parts[2], line);
    wardrobe.GiveHead(person, parts[3], line);
    wardrobe.Wear(person, CostumeKind::Wrestling, bare, parts[4], line);
    wardrobe.Wear(person, CostumeKind::Casual, bare, parts[5], line);
    // Facts are read from the top down, so the house's referee clothes have to stand above its
    // people to be found here. A person's own "referees" line replaces them below.
    std::string referee = federations[member.fed].facts["referees"];

    const std::vector<std::string> style = Words(parts[6]);
    if (style.size() != 3) throw Mistake(line, "a style is followed by popularity and ability");
    styles.Rate(person, style[0], Number(line, style[1]), Number(line, style[2]), chance, line);
    // A heel is angry without a draw; of the others about one in four is docile. A "looks" line
    // can still change it.
    person.charEyes = person.charHeel == Alignment::Heel ? Demeanour::Angry : chance.OneIn(4) ? Demeanour::Docile : Demeanour::Neutral;
    Tastes tastes;
    for (const SourceLine& told : more) {
        const std::string key = told.Key();
        // "stats" has to be tested before IsTaste, which knows that word too: here it means eight
        // final numbers, in a style five offsets.
        if (key == "number") member.fixedId = Number(told, told.Rest());
        else if (key == "stats") ReadStats(person, told);
        else if (key == "carries") person.charProp = FindProp(told);
        else if (key == "ties") ReadTies(member, told);
        else if (key == "referees") referee = told.Rest();
        else if (key == "looks") person.charEyes = told.Rest() == "angry" ? Demeanour::Angry : told.Rest() == "docile" ? Demeanour::Docile : Demeanour::Neutral;
        else if (FightingStyles::IsTaste(key)) tastes[key] = FightingStyles::ListOf(told);
        else if (key != "called" && key != "who") throw Mistake(told, "nobody has a \"" + key + "\"");
    }
    // Waits until the further lines are read, because one of them may name other referee clothes.
    wardrobe.Wear(person, CostumeKind::Referee, bare, referee, line);
    if (HidesFace(person.charLimb[CostumeKind::Wrestling][Slot::Hat])) KeepMask(person);
    styles.Teach(person, style[0], tastes, chance, line);
}

/// Some people have numbers of their own, since stories ask for them; the others fill the gaps in their order.
std::map<std::string, int> Cast::Numbers() const {
    std::map<std::string, int> numbers;
    std::vector<int> taken;
    // Fixed numbers are all collected first, so that the second loop can step around them wherever
    // they stand.
    for (const Member& member : members)
        if (member.fixedId > 0) taken.push_back(numbers[member.person.charName] = member.fixedId);
    int next = 1;
    for (const Member& member : members) {
        if (member.fixedId > 0) continue;
        while (std::ranges::find(taken, next) != taken.end()) ++next;
        // With 1 and 3 fixed, the others get 2, 4, 5 and so on. The map goes by name, so two
        // people of one name share the number given last.
        numbers[member.person.charName] = next++;
    }
    return numbers;
}

void Cast::Enter(GameState& game) const {
    const std::map<std::string, int> numbers = Numbers();
    const auto find = [&](const std::string& name, const SourceLine& line) {
        const auto found = numbers.find(name);
        if (found == numbers.end()) throw Mistake(line, "nobody is called \"" + name + "\"");
        return found->second;
    };
    for (const Member& member : members) {
        const int id = numbers.at(member.person.charName);
        game.characters[id] = member.person;
        // The copy replaces the whole record, so the number must be set after it.
        game.characters[id].id = id;
        // A hat that does not go with the hair is taken off, except in the wrestling costume,
        // where it stays for CheckLooks to report.
        for (int coz = 1; coz <= 3; ++coz)
            if (game.characters[id].charLimb[coz][Slot::Hat] > 0 && !HatHair(game, id, coz) && coz != CostumeKind::Wrestling) game.characters[id].charLimb[coz][Slot::Hat] = 0;
        ConsistentSkin(game, id, CostumeKind::Wrestling);
    }
    for (const Member& member : members) JoinRoster(game, numbers.at(member.person.charName), member.fed);
    // Tie also writes into the other person's record, so all records must be in place; a later
    // copy would wipe the returned tie.
    for (const Member& member : members)
        for (const auto& [slot, other] : member.ties) Tie(game, numbers.at(member.person.charName), slot, find(other, member.line));

    for (const auto& [id, federation] : federations) {
        FederationRecord& fed = game.feds[id];
        const auto fact = [&facts = federation.facts](const std::string& key) {
            const auto found = facts.find(key);
            return found == facts.end() ? std::string() : found->second;
        };
        fed.fedName = fact("name");
        fed.fedShortName = fact("short");
        fed.fedPop = Number(federation.line, fact("popularity"));
        fed.fedRep = Number(federation.line, fact("reputation"));
        fed.fedBank = Number(federation.line, fact("bank"));
        fed.fedBooker = find(fact("booker"), federation.line);
        const std::vector<std::string> belts = Split(fact("belts"), ',');
        // Belt names count only as a pair: one or three of them leave both empty.
        for (int belt : {1, 2}) fed.fedBeltName[belt] = belts.size() == 2 ? belts[belt - 1] : "";
        int title = Title::World;
        // A vacant title still uses up its place: "A,-,B" gives the first title to A, none to the
        // second and the third to B. Names after the Cup are ignored.
        for (const std::string& champion : Split(fact("champions"), ','))  // a dash is a vacant title
            if (title <= Title::Cup) fed.fedChamp[title++] = champion.empty() || champion == "-" ? 0 : find(champion, federation.line);
    }
}
