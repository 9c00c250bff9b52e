/*
 * Plays contract talks from the first bubble to the signature, the refusal or the exit, and checks
 * who belongs to which house and what was paid. Begin and Open from Talks set up the career and
 * the talk; Sign clicks on the paper once it lies there. Some tests skip the talking by writing
 * the state of the talk directly. The player belongs to house 1, and visitors who want to trade
 * come from house 2.
 */
#include "contracts/contract_offers.h"
#include "contracts/contract_verdict.h"
#include "meetings/meeting_topics.h"
#include "promos/scene_list.h"
#include "talks.h"

namespace {

struct ContractTalks : Talks {
    void Sign() {
        // Reaches waits a little longer after the form appears, and by then the talk may have
        // moved on to signing, which is fine too.
        EXPECT_TRUE(Reaches(TalkStage::ContractForm) || running->negStage == TalkStage::Signing);
        // The signature lies 110 units below the middle of the paper's own position, scaled to the
        // screen, so the click follows the paper wherever it is.
        const double x = running->gContract->x, y = running->gContract->y + 110 * running->resY;
        for (InputKind kind : {InputKind::PointerDown, InputKind::PointerUp}) running->inputQueue.Push({.kind = kind, .x = x, .y = y});
        Run(14);
    }
    int OtherBooker() const { return running->feds[2].fedBooker; }
};

}  // namespace

TEST_F(ContractTalks, AnOfferIsSignedAsItStands) {
    GameState& game = Begin(Career::Wrestler);
    const int before = game.gamBank;
    Open(Screen::Negotiations, OtherBooker(), ContractTopic::None);
    EXPECT_TRUE(Reaches(TalkStage::ContractForm));
    // The terms are noted before signing, as they are what the player's record and bank must show
    // afterwards.
    const int fee = game.negPayOff, weeks = game.negContract, salary = game.negSalary;
    Sign();
    EXPECT_EQ(game.negStage, int(TalkStage::ClosingWords));
    Leave();
    const CharacterRecord& player = game.characters[game.gamChar];
    EXPECT_EQ(player.charFed, 2);
    EXPECT_EQ(std::tuple(player.charContract, player.charSalary, game.gamBank), std::tuple(weeks, salary, before + fee));
}

/// By a click on the bubble, where the signature will be, or beside it, where the arrow is, by the key that leaves, or by a button.
TEST_F(ContractTalks, WhoeverSkipsTheTalkHasNeitherSignedNorLeft) {
    enum class Way { Click, Arrow, Esc, Button };
    for (const Way way : {Way::Click, Way::Arrow, Way::Esc, Way::Button}) {
        SCOPED_TRACE(static_cast<int>(way));
        GameState& game = Begin(Career::Booker);
        // A pad is plugged in for the last way alone; the other ways never use the number 0.
        const int pad = way == Way::Button ? game.inputQueue.PlugPad("Some Pad") : 0;
        const auto press = [&] {
            // Down and up get two frames each, so both are noticed as separate events.
            for (const bool down : {true, false}) {
                if (way == Way::Click) game.inputQueue.Push({.kind = down ? InputKind::PointerDown : InputKind::PointerUp, .x = 300 * game.resX, .y = 360 * game.resY});
                if (way == Way::Arrow) game.inputQueue.Push({.kind = down ? InputKind::PointerDown : InputKind::PointerUp, .x = 55 * game.resX, .y = 45 * game.resY});
                if (way == Way::Esc) game.inputQueue.Push({.kind = down ? InputKind::KeyDown : InputKind::KeyUp, .key = Key::Esc});
                if (way == Way::Button) game.inputQueue.MovePad(pad, PadPlace::South, down);
                Run(2);
            }
        };
        Run(2);
        Open(Screen::Negotiations, OtherBooker(), ContractTopic::None);
        for (int presses = 0; presses < 200 && game.negStage != TalkStage::ContractForm; ++presses) press();
        // Somebody hammering away presses a little too often. These two presses reach the fresh
        // form and must neither start a signature nor leave.
        for (int more = 0; more < 2; ++more) press();
        EXPECT_EQ(std::pair(game.negStage, game.negSignTim), std::pair(int(TalkStage::ContractForm), 0));
        // After a short rest the form listens: the same press now has to move the talk on, so the
        // form is not deaf for good.
        Run(8);
        press();
        Run(12);
        EXPECT_NE(game.negStage, int(TalkStage::ContractForm));
    }
}

TEST_F(ContractTalks, WhoeverSkipsTheTalkAsksForNothingElseUntilThePaperLiesThere) {
    GameState& game = Begin(Career::Wrestler);
    Open(Screen::Negotiations, OtherBooker(), ContractTopic::None);
    const auto point = [&](InputKind kind) {
        game.inputQueue.Push({.kind = kind, .x = 350 * game.resX, .y = 165 * game.resY});  // there the paper tells his pay
        Run(1);
    };
    // The point is pressed for two frames and released for two, over and over, until the form has
    // been there for 12 frames. Presses begun while people were still talking must not change the
    // pay.
    for (int frame = 0, formTim = 0; formTim < 12; ++frame) {
        point(frame % 4 < 2 ? InputKind::PointerDown : InputKind::PointerUp);
        formTim += game.negStage == TalkStage::ContractForm;
    }
    EXPECT_EQ(game.negSalary, game.negOldSalary);
    // What was held is let go first, so that the next press is a new one; it is then kept down
    // while the pay climbs.
    for (const InputKind kind : {InputKind::PointerUp, InputKind::PointerDown}) point(kind);
    Run(6);
    EXPECT_GT(game.negSalary, game.negOldSalary + 100) << "what is held goes on raising it";
}

TEST_F(ContractTalks, GreedEndsTheTalkOnceAllChancesAreGone) {
    GameState& game = Begin(Career::Wrestler);
    Open(Screen::Negotiations, OtherBooker(), ContractTopic::None);
    EXPECT_TRUE(Reaches(TalkStage::ContractForm));
    // Two chances mean one refusal that brings the form back and a second that ends the talk.
    game.negChances = 2;
    game.negSalary = 100000;
    Sign();
    EXPECT_GT(game.negVerdict, int(Verdict::Yes));
    EXPECT_TRUE(Reaches(TalkStage::ContractForm)) << "there is one more chance";
    Sign();
    Leave();
    EXPECT_EQ(game.characters[game.gamChar].charFed, 1) << "nothing has changed";
    EXPECT_NE(game.characters[game.gamChar].charSalary, 100000);
}

TEST_F(ContractTalks, NobodyTalksAboutItTwiceAWeek) {
    GameState& game = Begin(Career::Booker);
    const int wanted = game.feds[2].fedRoster[4];
    game.characters[wanted].gamNegotiated = 1;
    Open(Screen::Negotiations, wanted, ContractTopic::None);
    // Waiting in vain also lets the frames pass in which he turns the player away, so the next
    // check finds another screen.
    EXPECT_FALSE(Reaches(TalkStage::ContractForm));
    EXPECT_NE(game.screen, int(Screen::Negotiations));
}

TEST(Contracts, WhoeverComesHasWordsForIt) {
    // The number of a topic without a scene is printed, so a gap in either list can be found at
    // once.
    for (int topic : {1, 2, 3, 5, 6, 7, 8, 9}) EXPECT_TRUE(FindScene(Shelf::WrestlersContracts, topic)) << topic;
    for (int topic : {1, 2, 3, 4, 5}) EXPECT_TRUE(FindScene(Shelf::BookersContracts, topic)) << topic;
}

/// The last of a house cannot leave it, so nobody may be paid for coming.
TEST_F(ContractTalks, NobodyPaysForSomebodyWhoCannotCome) {
    GameState& game = Begin(Career::Booker);
    FederationRecord& other = game.feds[2];
    while (other.fedSize > 1) {
        // Place 1 goes first unless the booker has it, then place 2 does. So the booker is the one
        // who remains, and last is him.
        const int member = other.fedRoster[other.fedRoster[1] == other.fedBooker ? 2 : 1];
        game.characters[member].charFed = 3;
        // The rest move up after the removal, which is why places 1 and 2 are enough; fedSize is a
        // number of its own and has to follow.
        std::erase(other.fedRoster, member);
        other.fedSize -= 1;
    }
    const int last = other.fedRoster[1], before = game.gamBank;
    Open(Screen::Negotiations, last, ContractTopic::Signing);
    // The deal is declared made without any talking, so a single frame settles it. Neither the
    // 5000 nor the man may move.
    game.go = Deal::Made;
    game.negPayOff = 5000;
    Run(1);
    EXPECT_EQ(game.gamBank, before);
    EXPECT_EQ(game.characters[last].charFed, 2);
}

/// Whoever speaks is seen: a friend who has left, or a manager who is away, has no say.
TEST_F(ContractTalks, NobodySpeaksFromOutsideThePicture) {
    GameState& game = Begin(Career::Booker);
    const int wanted = game.feds[2].fedRoster[4], mate = Colleague();
    // Nobody, a colleague and the player himself: the colleague alone can speak for the player,
    // and the other two cases fall back to a plain approach.
    for (const int friendOfHis : {0, mate, game.gamChar}) {
        // Ties are cleared on each turn because the same game goes round; a roster place holding 0
        // is nobody and is passed over.
        for (int member : game.feds[1].fedRoster) if (member > 0) game.characters[member].charRelationship = {};
        game.characters[wanted].charRelationship = {};
        game.characters[wanted].charRelationship[Relation::RealFriend] = friendOfHis;
        Open(Screen::Negotiations, wanted, ContractTopic::ApproachThroughFriend);
        Run(1);
        EXPECT_EQ(game.negTopic, int(friendOfHis == mate ? ContractTopic::ApproachThroughFriend : ContractTopic::Approach)) << friendOfHis;
    }
}

TEST_F(ContractTalks, OnlyAManagerWhoCameGivesAdvice) {
    GameState& game = Begin(Career::Wrestler);
    const int manager = Colleague();
    game.characters[game.gamChar].charRelationship = {};
    game.characters[game.gamChar].charRelationship[Relation::Manager] = manager;
    for (const int away : {0, 3}) {
        game.characters[manager].charVacant = away;
        Open(Screen::Negotiations, OtherBooker(), ContractTopic::Offer);
        bool advises = false;
        // The advice lasts for some of the frames only, so it is collected on the way; looking at
        // the topic once at the end would miss it.
        for (int frames = 0; frames < 900 && game.negStage != TalkStage::ContractForm; ++frames) Run(1), advises |= game.negTopic == ContractTopic::ManagersAdvice;
        EXPECT_EQ(advises, away == 0);
        EXPECT_NE(game.negTopic, int(ContractTopic::ManagersAdvice)) << "what it is about counts again at the end";
    }
}

/// Somebody is sold, and somebody paid to leave: the talk is held in the room, and the money moves with the man.
TEST_F(ContractTalks, BothWaysToLoseSomebody) {
    for (const int topic : {int(BookersTopic::RivalBid), int(BookersTopic::Release)}) {
        GameState& game = Begin(Career::Booker);
        const int man = Colleague(), before = game.gamBank;
        const bool isSold = topic == BookersTopic::RivalBid;
        game.characters[man].charContract = 10;
        game.negVariable = man;
        // A bid is brought by the other booker, who speaks about the man in negVariable; for a
        // release the man comes himself.
        Open(Screen::Meeting, isSold ? OtherBooker() : man, topic, MeetingPlace::Office);
        Choose(1);
        // Choose queues the click without running a frame, so the sum is read before the answer
        // takes effect.
        const int sum = game.negPayOff;
        Leave();
        EXPECT_EQ(game.characters[man].charFed, isSold ? 2 : int(Fed::School));
        EXPECT_EQ(game.gamBank, before + (isSold ? sum : -sum));
        // A sum of 0 would make the check of the bank pass without any money having moved.
        EXPECT_GT(sum, 0);
    }
}

/// Each has a talk of his own, and whom the player walks out on is free to go.
TEST_F(ContractTalks, ThreeRenewalsOpenThreeTalks) {
    GameState& game = Begin(Career::Booker);
    std::vector<int> expired;
    // Everybody gets at least 30 weeks and no ties, so the three set to 0 below are the ones whose
    // contracts have run out.
    for (CharacterRecord& person : game.characters) person.charContract = std::max(person.charContract, 30), person.charRelationship = {}, person.charOldFed = 0;
    // Places 4, 6 and 8 leave out the player, who has place 3.
    for (int place : {4, 6, 8}) expired.push_back(game.feds[1].fedRoster[place]), game.characters[expired.back()].charContract = 0;
    game.gamMeetings = 1;
    FindContractOffers(game);
    LeaveScreen(game);
    for (const int person : expired) {
        // If the next talk did not open, everything after this would be checked on the wrong
        // person, so the test stops here.
        ASSERT_EQ(game.screen, int(Screen::Negotiations));
        EXPECT_EQ(std::pair(game.negChar, game.negTopic), std::pair(person, int(ContractTopic::Renewal)));
        EXPECT_TRUE(Reaches(TalkStage::ContractForm));
        game.cExit = 1;
        // The exit takes some frames; once gamNegotiated is set this person is done, and the next
        // turn expects the talk with the one after him.
        for (int frames = 0; frames < 900 && game.characters[person].gamNegotiated == 0; ++frames) Run(1);
        EXPECT_EQ(game.characters[person].charFed, int(Fed::School));
    }
}
