/*
 * Holds the starting names of the ten federations with their two belts, and the city names that go
 * with arena places. Both are constant data looked up by number: federationStarts by federation
 * id, the cities through CityOf by federation and place.
 */
#include "characters/federations_table.h"

// The position is the federation's id, so the rows have to stay in the order of the Fed enum.
const FederationStart federationStarts[10] = {
    {"Legends", "Legends", "World", "Inter"},
    {"Global Grappling Union", "GGU", "World", "Inter"},
    {"Liberty Pro Wrestling", "LPW", "World", "United States"},
    {"Crown Wrestling Alliance", "Crown", "World", "Television"},
    {"Golden Crane Puroresu", "GCP", "Grand Prix", "Junior"},
    {"Great Lakes Grappling", "GLG", "Heavyweight", "Lightweight"},
    {"Lucha Dorada", "Dorada", "Heavyweight", "Cruiserweight"},
    {"Wrestling School", "School", "Post-Graduate", "Under-Graduate"},
    {"Hollywood", "Hollywood", "World", "Inter"},
    {"Iron Will Wrestling", "Iron Will", "Heavyweight", "Lightweight"},
};

namespace {

using Cities = const char*[16];
// The five lists are parallel: a place keeps its index in each, with "Parts Unknown" at 0 and
// "London" at 9.
constexpr Cities america = {"Parts Unknown", "Los Angeles", "Philadelphia", "Dallas", "Miami", "Chicago", "Alaska", "Las Vegas", "New York", "London", "Boston", "Detroit", "Cincinnati", "Pittsburgh", "Kansas", "Seattle"};
constexpr Cities britain = {"Parts Unknown", "Wembley", "Leeds", "Glasgow", "Brighton", "Stratford", "Edinburgh", "Dublin", "Manchester", "London", "Oxford", "Lincoln", "Hull", "Cambridge", "Swansea", "Cardiff"};
constexpr Cities east = {"Parts Unknown", "Tokyo", "Kyoto", "Osaka", "Hainan", "Chengdu", "Hokkaido", "Shanghai", "Beijing", "London", "Yokohama", "Kawasaki", "Satsuma", "Hiroshima", "Nagoya", "Sakai"};
constexpr Cities canada = {"Parts Unknown", "Toronto", "Regina", "Saskatoon", "Tofino", "Edmonton", "Calgary", "Vancouver", "Montreal", "London", "Winnipeg", "Victoria", "Ottawa", "Whitehorse", "Yellowknife", "Charlottetown"};
constexpr Cities mexico = {"Parts Unknown", "Mexico City", "Ensenada", "Tijuana", "Cancun", "Merida", "Leon", "Acapulco", "Guadalajara", "London", "Tampico", "San Luis", "Manzanillo", "Durango", "Matamoros", "Nuevo Laredo"};

}  // namespace

// The place is not checked and has to lie within 0 to 15. Federation 4 at place 1 gives "Tokyo";
// ids without a case, such as 0 or 7, get the American list.
const char* CityOf(int fed, int place) {
    switch (fed) {
        case 3: return britain[place];
        case 4: return east[place];
        case 5: return canada[place];
        case 6: return mexico[place];
        default: return america[place];
    }
}
