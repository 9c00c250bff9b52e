/*
 * Sorts the scene tables onto shelves and searches them there. Both functions walk the same list
 * from top to bottom and hand out pointers into the tables, so the caller owns nothing. A table
 * without a row in the list is found by neither.
 */
#include "promos/scene_list.h"

namespace {

// The table is referred to, not copied, so the pointers handed out stay valid as long as the table
// itself.
struct Book {
    Shelf shelf;
    const Script::Scenes& scenes;
};
const Book books[] = {
    {Shelf::Ring, speeches200}, {Shelf::Ring, speeches216}, {Shelf::Ring, speeches227}, {Shelf::Ring, speeches238}, {Shelf::Ring, speeches246},
    {Shelf::Ring, speeches253}, {Shelf::Ring, speeches268}, {Shelf::Ring, speeches280}, {Shelf::Ring, angles301}, {Shelf::Ring, angles315}, {Shelf::Ring, angles330},
    {Shelf::Ring, lessons101}, {Shelf::Ring, lessons105}, {Shelf::Ring, lessons112}, {Shelf::Ring, lessons119},
    {Shelf::WrestlersMeetings, meetings1}, {Shelf::WrestlersMeetings, meetings9}, {Shelf::WrestlersMeetings, meetings16}, {Shelf::WrestlersMeetings, meetings25},
    {Shelf::WrestlersMeetings, meetings37}, {Shelf::WrestlersMeetings, meetings48}, {Shelf::WrestlersMeetings, recruits101}, {Shelf::WrestlersMeetings, recruits111},
    {Shelf::WrestlersMeetings, recruits117}, {Shelf::WrestlersMeetings, missions201},
    {Shelf::BookersMeetings, office1}, {Shelf::BookersMeetings, office5}, {Shelf::BookersMeetings, office13}, {Shelf::BookersMeetings, office17},
    {Shelf::BookersMeetings, office24}, {Shelf::BookersMeetings, office32}, {Shelf::BookersMeetings, office41}, {Shelf::BookersMeetings, officeMissions201}, {Shelf::BookersMeetings, sales1000},
    {Shelf::WrestlersContracts, contracts}, {Shelf::BookersContracts, officeContracts}};

}  // namespace

std::vector<const Script::Scene*> ScenesOf(Shelf shelf) {
    std::vector<const Script::Scene*> found;
    for (const Book& book : books)
        if (book.shelf == shelf)
            for (const Script::Scene& scene : book.scenes) found.push_back(&scene);
    return found;
}

// The shelf is compared before the number, as numbers repeat: 101 is in lessons101 for the ring
// and in recruits101 for a wrestler's meetings. Within a shelf the first match wins.
const Script::Scene* FindScene(Shelf shelf, int id) {
    for (const Book& book : books)
        if (book.shelf == shelf)
            for (const Script::Scene& scene : book.scenes)
                if (scene.id == id) return &scene;
    return nullptr;
}
