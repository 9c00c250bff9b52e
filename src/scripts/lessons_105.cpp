/*
 * Teaches the later training lessons, from attacks on somebody who lies there to the finisher, as
 * pages in English, Chinese and Japanese. ByTouch and Else choose between a gesture and a button
 * wherever the two differ. Each lesson opens with a remark on the exercise that went before and
 * ends by asking for a new one, so the order of the topics carries meaning. Two lessons also act
 * on the game: 108 makes the trainer break the hold while he explains how, and 110 can move the
 * training past itself when the player has no way to draw a zig-zag.
 */
#include "promos/lessons/practice.h"
#include "promos/script.h"
#include "promos/speech_ids.h"

namespace {

/// Keys and buttons know no zig-zag: with those the trainer goes on at once.
void LeaveOutZigZag(const Talk& talk) {
    // Returns when neither buttons nor a controller are in use, and lesson 110 then plays as
    // written. Both halves must hold for that. Scheme::Buttons with an optGamepad of 0 fails the
    // first half and goes on to the skip. Another scheme with an optGamepad of 1 fails the second
    // and skips as well. Another scheme with 0 returns here. With "or" in place of "and", a player
    // with buttons and no controller would be kept in a lesson about swipes. The whole lesson has
    // to go, because its pages have no Else for other controls.
    if (talk.game.optControl != Scheme::Buttons && talk.game.optGamepad <= 0) return;
    // Sets the training to the zig-zag stage without the exercise having been done. This has to
    // change together with the speech below: both take the same Practice value, so that the stage
    // and the words belong to each other. The Talk is const, but that doesn't protect the game
    // behind it, and this write changes the running game. A fixed value is assigned instead of
    // counting one up, so calling this again leaves the same stage and can't push the training
    // further than intended.
    talk.game.gamTutorial = Practice::ZigZags;
    // Replaces the speech by the one that SpeechOfLesson gives for this stage. The number is
    // looked up and not written out, so a new numbering of the speeches needs no change here.
    // Setting the stage alone would leave matchPromo as it was, and the player would go on hearing
    // about zig-zags. The opening of lesson 111 speaks of "moves like that" in general and doesn't
    // mention a zig-zag, so it also makes sense straight after the basic moves of 109. Keep it
    // that way when you edit it.
    talk.game.matchPromo = SpeechOfLesson(Practice::ZigZags);
}

}  // namespace

// The counts in the lines follow from the controls. By touch, one swipe backwards plus up, down,
// forwards and four corners makes 1 + 7 = 8 moves. With buttons, three of them times four choices
// (up, down, side, none) makes 12, and the grab is left for letting go or sending the opponent
// off. In 108, Always(LetGo) stands on both the touch page and its Else, so the hold is broken
// under either control. In 110, .always covers the whole topic. Lesson 111 uses {taunting} in
// English but {taunt} in the translations, so both words must be known.
const Scenes lessons105{

// Attacks on somebody who lies
{105, {
    {A2, A1, Angry, PushAway, "Ow! You've knocked me into next week! But I'm", "glad to see you try different attacks.",
        Chinese("哎哟！这一下，我从上星期就开始疼了！", "不过很高兴看到你试着换不同的攻击。"), Japanese("痛っ！先週の自分まで痛がっている！", "でも、いろんな攻撃を試していて感心だ。")},
    {Angry, "Since you're so keen to knock me down,", "let's see what you can do while I'm there.",
        Chinese("既然你这么想把我打倒，", "就来看看我倒下以后你能做什么。"), Japanese("そんなに倒したいなら、", "こっちが倒れている間に何ができるか見てみよう。")},
    {Neutral, Stomp, If(ByTouch), "Touch somebody who lies there and let go:", "that will kick them. Charming!",
        Chinese("触摸倒地的对手再松开，", "就会踢上一脚。真有风度！"), Japanese("倒れた相手に触れて離すと、", "蹴りを入れる。お行儀がいいね！")},
    {Neutral, Stomp, Else, "Hold the {attack} and let go of it to kick", "somebody who lies there. Charming!",
        Chinese("按住{attack}再松开，", "就会踢倒地的对手一脚。真有风度！"), Japanese("{attack}を押して離すと、", "倒れた相手を蹴る。お行儀がいいね！")},
    {Docile, If(ByTouch), "An extra touch turns that quick stomp into", "a big crush. It hurts more. I've checked.",
        Chinese("再多触摸一处，快速的踩踏就变成重重的压击。", "更疼。我亲自验证过。"), Japanese("もう一か所触れると、素早いストンピングが", "重いプレスになる。もっと痛い。体験済みだ。")},
    {Docile, Else, "The {run} and the {attack} together", "turn that stomp into a big crush. I've checked.",
        Chinese("同时按{run}和{attack}，", "踩踏就变成重重的压击。我亲自验证过。"), Japanese("{run}と{attack}を同時に押すと", "ストンピングが重いプレスに。体験済みだ。")},
    {Docile, "It's like any other move: take a run-up, and", "it hits harder. So does the floor, if you miss.",
        Chinese("和其他招式一样，助跑一下会更重。", "要是落空，地板打你也更重。"), Japanese("他の技と同じで、助走すると重くなる。", "外せば、床からのお返しも重くなる。")},
    {Neutral, Beckon, "So knock me down! I'm tired, any blow will do.", "And while I'm there, go on until I complain.",
        Chinese("来，把我打倒！我累了，随便一下就行。", "趁我躺着，一直打到我抱怨为止。"), Japanese("さあ、倒して！疲れたから、一発で倒れる。", "倒れている間も、文句を言うまで攻め続けて。")},
}},

// To climb and to fly
{106, {
    {A2, A1, Angry, Forefinger, "How brutal! Only one thing could hurt more: you,", "dropped from a great height. So that's next.",
        Chinese("真狠！只有一件事会更疼：", "你从高处砸到我身上。接下来就学这个。"), Japanese("ひどいなあ！これより痛いのは一つだけ、", "高い所から君が降ってくること。次はそれだ。")},
    {Neutral, HandOnHeart, "Walk against a corner, the apron or a table until", "you're on top. Then stop, or you're down again.",
        Chinese("朝角柱、擂台边或桌子一直走，直到爬上去。", "上去就停，不然又从另一边下来了。"), Japanese("コーナー、エプロン、テーブルに向かって", "歩いて登る。登ったら止まらないと、また下りる。")},
    {Docile, Crouch, If(ByTouch), "Once you're up there, swipe towards your target,", "and you'll fly off that way.",
        Chinese("上去以后，朝目标滑动，", "就会往那个方向飞出去。"), Japanese("登ったら、狙う相手の方へスワイプすると、", "そっちへ飛んでいく。")},
    {Docile, Crouch, Else, "Up there, hold the {attack} and a direction", "towards your target. Let go, and you'll fly.",
        Chinese("在上面按住{attack}和朝对手的方向，", "一松开就会扑过去。"), Japanese("上で{attack}と相手の方向を押し続ける。", "離すと、そっちへ飛びかかる。")},
    {Neutral, Wave, "It's a big risk. If you miss, you hurt yourself", "more than anybody. The floor never moves away.",
        Chinese("这很冒险：要是没打中，最疼的是你自己。", "地板可从来不躲。"), Japanese("危険な技だ。外すと一番痛いのは自分。", "床は絶対によけてくれない。")},
    {Docile, "So climb up and fly at me until I'm convinced!", "I'll be the one who looks worried.",
        Chinese("来，爬上最近的高处朝我飞，飞到我服气！", "一脸担心的那个就是我。"), Japanese("さあ、登って、納得するまで飛んでおいで！", "不安そうに立っているのがコーチだ。")},
}},

// To grab
{107, {
    {A2, A1, Docile, Forefinger, "Nice aim! Landing on somebody takes real skill,", "and it impresses people. My ribs noticed, too.",
        Chinese("瞄得真准！飞身打中人可是高级技术，", "谁看了都佩服。我的肋骨也领教了。"), Japanese("いい狙いだ！飛んで当てるのは高等技術で、", "みんな感心する。あばら骨も感心している。")},
    {Docile, "Now for the heart of wrestling: the grapple. Think", "of a hug with bad intentions.",
        Chinese("接下来是摔角最重要的部分：擒抱。", "就像不怀好意的拥抱。"), Japanese("次はプロレスの神髄、「組み合い」だ。", "悪意のあるハグだと思えばいい。")},
    {Docile, ReadyToGrab, If(ByTouch), "Pinch your opponent with two fingers, as if to", "pick something up: you'll go there and grab hold.",
        Chinese("用两根手指在对手身上捏合，像捡东西一样，", "你就会走过去抓住对手。"), Japanese("物を拾うように、二本の指で相手をつまむ。", "歩いていって、つかみかかる。")},
    {Docile, ReadyToGrab, Else, "Come close, hold the {grab} and let go:", "you'll try to grab your opponent.",
        Chinese("靠近对手，按住{grab}再松开，", "就会试着抓住对手。"), Japanese("近づいて{grab}を押して離すと、", "相手をつかもうとする。")},
    {Neutral, Beckon, If(ByTouch), "So come and catch me! And pinch the screen only,", "please. I bruise easily.",
        Chinese("来抓我吧！不过拜托，只捏屏幕。", "我很容易淤青。"), Japanese("さあ、捕まえてごらん！でも、つまむのは", "画面だけにして。あざができやすいんだ。")},
    {Neutral, Beckon, Else, "So come and catch me! I promise not to resist.", "Not yet, anyway.",
        Chinese("来抓我吧！我不会反抗。", "暂时不会。"), Japanese("さあ、捕まえてごらん！抵抗はしない。", "今のところはね。")},
}},

// To drag and to let go
{108, {
    {A2, A1, Docile, "Good grip! You've got me. Now you have a moment to", "decide what to do with me. Only a moment.",
        Chinese("抓得好！我被逮住了。现在你有一点时间，", "决定拿我怎么办。只有一点点。"), Japanese("しっかりつかんだね！さあ、どう料理するか", "決める時間がある。少しだけね。")},
    {Neutral, "Move, and I have to come along. But we can't", "dance like this for ever. I never know who leads.",
        Chinese("你一走动，我就得跟着。", "不过总不能一直这么跳舞，谁领舞都搞不清。"), Japanese("動けば、こっちも引きずられていく。", "ずっと踊ってもいられない。どっちがリード役？")},
    {Docile, WaveOff, If(ByTouch), "Spread your two fingers, and you let go of me,", "at any time. Like this. Ah, fresh air!",
        Chinese("两根手指一张开，随时都能松手。", "就像这样。啊，空气真新鲜！"), Japanese("二本の指を広げれば、いつでも手を離せる。", "こんなふうに。ああ、空気がおいしい！"), Always(LetGo)},
    {Docile, WaveOff, Else, "Press the {grab} again with no direction to", "let go of me. Like this. Ah, fresh air!",
        Chinese("不按方向，再按一次{grab}就会松手。", "就像这样。啊，空气真新鲜！"), Japanese("方向なしでもう一度{grab}を押すと手を離す。", "こんなふうに。ああ、空気がおいしい！"), Always(LetGo)},
    {Neutral, "Anything else you've begun is called off in the", "same way, if you change your mind.",
        Chinese("别的动作也一样：", "改变主意了，就这样取消。"), Japanese("他の動作も同じ。気が変わったら、", "このやり方で取り消せる。")},
    {Docile, Beckon, "But you haven't come here to let go of people.", "Grab me again!",
        Chinese("不过你可不是来学松手的。", "再抓我一次！"), Japanese("でも、手を離すのを習いに来たわけじゃない。", "もう一度つかんでごらん！")},
}},

// The basic moves
{109, {
    {A2, A1, Docile, "Caught again! Now you'll want to throw me about.", "Listen well: I'd hate to land for nothing.",
        Chinese("又被抓住了！现在你想摔我了吧。", "仔细听：我可不想白摔。"), Japanese("また捕まった！次は技をかけたいよね。", "よく聞いて。無駄に投げられたくはない。")},
    {Neutral, If(ByTouch), "Everybody has 8 basic moves. Swipe from the", "middle in one of 8 directions to choose.",
        Chinese("每个选手都有8个基本招式：", "从中间朝8个方向之一滑动来选择。"), Japanese("誰でも基本技を8つ持っている。", "中心から8方向のどれかへスワイプして選ぶ。")},
    {Neutral, Else, "Everybody has 12 basic moves. Which one you get", "depends on the {button} and the direction.",
        Chinese("每个选手都有12个基本招式，", "由{button}和方向一起决定是哪一招。"), Japanese("誰でも基本技を12個持っている。", "どれが出るかは{button}と方向で決まる。")},
    {Docile, If(ByTouch), "Swipe straight behind yourself, and your", "opponent has to run that way.",
        Chinese("朝自己的正后方滑动，", "对手就得往那边跑。"), Japanese("自分の真後ろへスワイプすると、", "相手をそっちへ走らせる。")},
    {Docile, Else, "The {grab} alone lets go. With a direction", "it sends your opponent running that way.",
        Chinese("只按{grab}是松手，", "加上方向，对手就得往那边跑。"), Japanese("{grab}だけなら手を離す。", "方向も押せば、相手をそっちへ走らせる。")},
    {Neutral, If(ByTouch), "Up, down, forwards and the corners between them:", "those are your 7 other moves.",
        Chinese("上、下、前方和各个斜方向，", "就是另外7个招式。"), Japanese("上、下、前と、その間の斜め。", "それが残りの7つの技だ。")},
    {Neutral, Else, "ATTACK, RUN and PICK-UP have four moves each:", "with up, with down, with a side, or alone.",
        Chinese("{attack}、{run}和{pick up}", "各有四招：配上、配下、配左右，或单独按。"), Japanese("技は{attack}と{run}と{pick up}に", "4つずつ。上、下、横、方向なしで変わる。")},
    {Docile, "The direction matters: up gives me a suplex,", "down a piledriver. I have no favourite.",
        Chinese("方向很重要：朝上是背摔，", "朝下是打桩机。我哪个都不爱。"), Japanese("方向は大事だ。上ならスープレックス、", "下ならパイルドライバー。どっちも遠慮したい。")},
    {Docile, Beckon, "So try everything! Show me what you can do to me.", "I'll take notes on the way down.",
        Chinese("全都试试！让我看看你能把我怎么样。", "我会在半空中做笔记。"), Japanese("全部試してごらん！どんな技が出るか見たい。", "落ちながらメモを取るから。")},
}},

// Zig-zags, by touch
{110, {
    {A2, A1, Docile, "Impressive! It's been a long time since somebody", "did that one properly. I was enjoying the break.",
        Chinese("了不起！好久没人能把这招", "规规矩矩地用在我身上了。我本来歇得挺好。"), Japanese("お見事！この技をちゃんと決められたのは", "久しぶりだ。いい休みだったのに。")},
    {Neutral, "But those were only the basics. Behind them waits", "a whole drawer of special moves.",
        Chinese("不过那些只是基础，", "后面还有整整一抽屉的特殊招式。"), Japanese("でも、今のはまだ基本。", "その奥に特殊技が引き出し一つ分ある。")},
    {Docile, HandOnHeart, "Swipe one way and then the other, in a zig-zag,", "and you'll get something even better.",
        Chinese("先朝一边滑，再折向另一边，走个之字形，", "就会使出更厉害的招式。"), Japanese("片方へ、次に反対へ、ジグザグにスワイプ。", "もっとすごい技が出る。")},
    {Docile, "Your zig-zag can end up, down, left or right:", "that makes 4 moves. I've counted them, lying down.",
        Chinese("之字形可以在上、下、左、右结束，", "一共4招。我躺着数过。"), Japanese("ジグザグの終わりは上、下、左、右。", "全部で4つ。寝転がって数えたから確かだ。")},
    {Neutral, Beckon, "Grab me again and do one of the clever ones!", "I'll try to look surprised.",
        Chinese("再抓住我，来一个高级的！", "我会尽量装出吃惊的样子。"), Japanese("もう一度つかんで、凝った技を一つ！", "驚いた顔をするように努力する。")},
}, {.always = LeaveOutZigZag}},

// The finisher
{111, {
    {A2, A1, Docile, "Excellent! Moves like that are more work, but", "they have the power. Ask my spine.",
        Chinese("太棒了！这样的招式更费劲，", "但威力也够大。不信问我的脊梁骨。"), Japanese("すばらしい！ああいう技は手間がかかるけど、", "その分強い。背骨に聞いてみて。")},
    {Docile, "The strongest move of all is your own finisher.", "You keep it for when the time is right.",
        Chinese("最强的一招是你自己的终结技，", "要留到时机成熟再用。"), Japanese("一番強いのは、自分だけの必殺技。", "ここぞという時まで取っておく技だ。")},
    {Docile, Gesture(3), "Whatever goes well for you builds momentum. Once", "the adrenaline is there, nobody can stop you.",
        Chinese("比赛中每做对一件事，气势就会上涨。", "等肾上腺素上来，谁也挡不住你。"), Japanese("うまくいくたびに勢いがたまる。", "アドレナリンが出たら、もう誰にも止められない。")},
    {Docile, "Then any move becomes your finisher: terribly", "strong, and there's no counter. I've looked.",
        Chinese("那时不管用哪招都会变成终结技：", "威力惊人，也没有办法破解。我找过。"), Japanese("その時は、どの技も必殺技になる。", "威力抜群で返し技もない。探したけど無かった。")},
    {Neutral, If(ByTouch), "Can't wait? Pinch once more while you hold me,", "and you'll try your finisher too early.",
        Chinese("等不及？抓着我的时候再捏合一次，", "就能提前试终结技。"), Japanese("待てない？つかんだまま、もう一度つまむと、", "早めに必殺技を試せる。")},
    {Neutral, Else, "Can't wait? You can try a premature finisher by", "{taunting} while you hold me.",
        Chinese("等不及？抓着我的时候用{taunt}，", "就能提前试终结技。"), Japanese("待てない？つかんだまま{taunt}を使うと、", "早めに必殺技を試せる。")},
    {Neutral, "But without adrenaline it's hard to do. And if it", "works, you'll be lying there right beside me.",
        Chinese("不过没有肾上腺素就很难成功。", "就算成功了，你也会累得躺在我旁边。"), Japanese("でも、アドレナリンなしでは難しい。", "決まっても、疲れ切って隣に倒れることになる。")},
    {Docile, Beckon, "One way or the other, I want to see you hit that", "finisher on me! Somebody has to be first.",
        Chinese("不管用哪种办法，把终结技用在我身上！", "总得有人当第一个。"), Japanese("どっちの方法でもいい、必殺技を", "決めてごらん！誰かが最初にならないとね。")},
}},

};
