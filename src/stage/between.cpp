/*
 * Shows pictures and texts partway between where they lay at the last step and where the rules
 * have put them since. BeginStep notes the start, PutBetween saves the true end in way.to and
 * overwrites the live position, and PutBack restores it. PutBack has to come before the rules move
 * anything again, or they would go on from a blended position. HasMoved compares the live position
 * with the start, so it belongs before PutBetween.
 */
#include "stage/between.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "stage/picture.h"
#include "stage/text_field.h"

namespace {

constexpr double leap = 60;  // px in a step: nobody runs or falls as far

/// As it lies for somebody who stands in that place, turned as that is; and back.
Stand SeenFrom(const Stand& place, const Stand& stand) {
    // Turns back by the place's angle. For a place at (100, 50) turned by 90, a stand at (100, 60)
    // comes out as x = 10, y = 0.
    const double angle = place.turn * std::numbers::pi / 180, x = stand.x - place.x, y = stand.y - place.y;
    return {x * std::cos(angle) + y * std::sin(angle), y * std::cos(angle) - x * std::sin(angle), stand.scaleX, stand.scaleY, stand.turn - place.turn, stand.joint};
}
Stand SetOn(const Stand& place, const Stand& stand) {
    const double angle = place.turn * std::numbers::pi / 180;
    return {place.x + stand.x * std::cos(angle) - stand.y * std::sin(angle), place.y + stand.y * std::cos(angle) + stand.x * std::sin(angle),
            stand.scaleX, stand.scaleY, stand.turn + place.turn, stand.joint};
}

bool IsMirrored(const Picture::Way& way) { return way.from.scaleX * way.to.scaleX < 0 || way.from.scaleY * way.to.scaleY < 0; }

/// What hangs on another picture goes its way on that one, which is on its own way already. So no joint opens.
Stand Between(const Picture& picture, double share) {
    // Stands in for the holder of a picture that hangs on nothing; frame 1 keeps it from counting
    // as new.
    static const Picture::Way ground{.frame = 1};
    const Picture* holder = picture.hangsOn;
    const Picture::Way &way = picture.way, &under = holder ? holder->way : ground;
    const Stand &place = holder ? *holder : ground.to, from = SeenFrom(under.from, way.from), to = SeenFrom(under.to, way.to);
    const bool isNew = way.frame == 0 || under.frame == 0;
    // Measured as seen from the holder, so what a fast runner carries doesn't leap with him.
    const bool leaps = !picture.glides && std::hypot(to.x - from.x, to.y - from.y) > leap;
    if (isNew || leaps) return SetOn(place, to);

    // From 10 to 20 at a share of 0.25 this gives 20 - 10 * 0.75 = 12.5.
    const auto part = [share](double start, double end) { return end - (end - start) * (1 - share); };
    const bool hasNewJoint = IsMirrored(under) || (holder && holder->frame != under.frame);  // each drawing has its own
    Stand stand = to;
    if (!hasNewJoint) stand.x = part(from.x, to.x), stand.y = part(from.y, to.y);
    // A scale on its way from 1 to -1 would pass through 0 and flatten the picture.
    if (!IsMirrored(under) && !IsMirrored(way)) {
        stand.scaleX = part(from.scaleX, to.scaleX), stand.scaleY = part(from.scaleY, to.scaleY);
        // From 170 to -170 the remainder of -340 is 20, so the turn runs from -190 to -170, not
        // back through 0.
        stand.turn = part(to.turn - std::remainder(to.turn - from.turn, 360), to.turn);  // the short way round
        stand.joint.turn = part(from.joint.turn, to.joint.turn);
    }
    return SetOn(place, stand);
}

/// A text that reads as before and has not leapt: captions slide faster than people run.
bool HasWay(const Lettering& text) {
    constexpr double captionLeap = 120;
    if (text.glides) return text.visible && !text.way.text.empty();
    return text.visible && text.way.text == text.text && std::hypot(text.x - text.way.fromX, text.y - text.way.fromY) <= captionLeap;
}

}  // namespace

// Frame 0 marks a picture that wasn't to be seen, which Between then takes as new.
void BeginStep(const Pictures& pictures) {
    for (Picture* picture : pictures) picture->way = {*picture, {}, picture->visible && picture->alpha > 0 ? picture->frame : 0};
}

bool HasMoved(const Pictures& pictures) {
    return std::ranges::any_of(pictures, [](const Picture* picture) { return picture->way.frame != 0 && picture->way.from != *picture; });
}

void PutBetween(const Pictures& pictures, double share) {
    // Needed for all before the first is moved, since Between also reads the way.to of the holder,
    // and before the return, since PutBack relies on it.
    for (Picture* picture : pictures) picture->way.to = *picture;
    if (share >= 1) return;
    // Between reads the holder's live stand, so holders have to come before what hangs on them.
    for (Picture* picture : pictures) static_cast<Stand&>(*picture) = Between(*picture, share);
}

void PutBack(const Pictures& pictures) {
    for (Picture* picture : pictures) static_cast<Stand&>(*picture) = picture->way.to;
}

void BeginStep(const Texts& texts) {
    for (Lettering* text : texts) text->way = {.text = text->visible ? text->text : "", .fromX = text->x, .fromY = text->y};
}

bool HasMoved(const Texts& texts) {
    return std::ranges::any_of(texts, [](const Lettering* text) { return HasWay(*text) && (text->x != text->way.fromX || text->y != text->way.fromY); });
}

void PutBetween(const Texts& texts, double share) {
    for (Lettering* text : texts) {
        const bool moves = HasWay(*text);
        // Noted even for a text that stays put, because PutBack restores them all.
        text->way.toX = text->x, text->way.toY = text->y;
        if (!moves) continue;
        text->x -= (text->x - text->way.fromX) * (1 - share);
        text->y -= (text->y - text->way.fromY) * (1 - share);
    }
}

void PutBack(const Texts& texts) {
    for (Lettering* text : texts) text->x = text->way.toX, text->y = text->way.toY;
}
