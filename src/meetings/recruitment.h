#pragma once
struct GameState;

/// Who may stand by the player in a wrestler's career: what somebody says who is asked, and what is booked for those who found each other.

/// Why he won't; negVerdict once he was asked.
namespace RecruitmentVerdict {
enum : int {
    Agrees, TalkedToday, PlaceIsTaken, BooksShows = 4, Dislikes = 6, HasOtherJob, NotHisTrade = 11, RanksAbove, Distrusts, NotInterested, OtherSide, FriendsEnemy,
    CannotPay = 5, ManagesElsewhere = 10,                                                              // only a manager says so
    WrestlesElsewhere = 5, DefendsTitle = 8, InOtherTeam, PlayerDefendsTitle, HouseOfLoners = 17  // only a partner
};
}

/// What the visitor thinks of it. He is asked once a week.
void GetManagerVerdict(GameState&);
void GetPartnerVerdict(GameState&);
void TalkNoMore(GameState&);  ///< this week the visitor has heard enough

int GetManagerCut(GameState&, int character);  ///< the percentage that he wants

// ---- On the next free date, if there is one ----

void BookTagMatch(GameState&);
void BookStable(GameState&);     ///< once the player has a manager, a partner and a friend
void BookSoloSpeech(GameState&);  ///< once the visitor has left him and nobody else stands by him
