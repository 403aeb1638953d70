/*
 * Draws the four onboarding pages as one landscape with a different subject on each. `page`
 * supplies the sky, clouds and hills and takes the subject in two layers, one painted before the
 * near hill and one after it. The number passed to it sets the file name and mirrors the clouds on
 * even pages. The groups between the pages are the contents of phone screens, drawn around the
 * phone's middle, and the house.
 */
import { caption, phone, sim, slider } from '../shapes/devices';
import { cloud } from '../shapes/outdoors';
import { carryingArm, holdingArm, man, manTones, woman, womanTones } from '../shapes/people';
import { badge, badges, dataArrows, handset, message, plus, shadow, spark, star } from '../shapes/signs';
import { coin, coinStack, gift, speechBubble } from '../shapes/things';
import { arc, type Art, box, clipped, disc, faded, group, line, place, shape, softShape, widePicture } from '../svg';
import { blue, gradient, ink, sky, sun, white } from '../tones';

// The hills start and end at the same height on every page, so that the landscape continues while the pages slide.
const outline = shape('M0 0H750V868C625 908 500 908 375 868S125 828 0 868Z', white);
/**
 * The slope at both ends is equal too, 40 units up over 125, so the joint between two pages has no
 * kink. Changing one end means changing the other.
 */
const farHill = shape('M0 700C125 660 250 660 375 700S625 740 750 700V900H0Z', '#B4E5F7');
/**
 * Level at both ends, for the same smooth joint.
 */
const nearHill = shape('M0 770C125 770 220 744 375 744S625 770 750 770V900H0Z', gradient('shallows'));

/**
 * The choice of layer decides what the near hill hides. It covers everything below roughly 744 to
 * 770, so figures and buildings in `behind` need no finished lower edge.
 */
interface Page {
  /** Drawn behind the near hill. */
  readonly behind?: Art;
  /** Drawn on the near hill. */
  readonly front?: Art;
}

/** Short screens cut off the top, so only clouds lie above 270. */
const page = (number: number, { behind = '', front = '' }: Page) =>
  widePicture(
    `onboarding${number}.png`,
    [1125, 1350],
    clipped(
      outline,
      box([0, 0, 750, 780], 0, gradient('daylight')),
      faded(0.45, disc(375, 560, 310, white)),
      place({ x: 375, mirrored: number % 2 === 0 }, faded(0.9, cloud(-220, 220, 0.9), cloud(230, 160, 0.62))),
      farHill,
      behind,
      nearHill,
      front,
    ),
  );

/**
 * Keeps the phone on the ground line at any scale by lifting its middle 220 of its own units: a
 * scale of 1.15 puts it at 541, and 0.63 at 655.4.
 */
const standingPhone = (x: number, scale: number, shown: Art) =>
  group(shadow(x, 796, 135 * scale), place({ x, y: 794 - 220 * scale, scale }, phone(shown)));

const planSliders = group(
  caption(-138),
  ...[
    { y: -42, value: 0.78, filled: sun.base },
    { y: 20, value: 0.35, filled: sky.base },
    { y: 82, value: 0.58, filled: white },
  ].map(({ y, value, filled }) => place({ y }, slider(value, { track: blue.deep, filled, knob: white }))),
  box([-62, 126, 124, 36], 18, sun.base),
);

const buildYourPlan = page(1, {
  front: group(
    standingPhone(375, 1.15, planSliders),
    place({ x: 208, y: 430, scale: 1.3 }, badge(sun.base, dataArrows(ink.base))),
    place({ x: 542, y: 530, scale: 1.3 }, badge(sky.deep, handset())),
    place({ x: 214, y: 650, scale: 1.15 }, badge(ink.base, message(white, ink.base))),
    spark(580, 370, 1.1),
    spark(630, 420, 0.55, blue.light),
    spark(104, 550, 0.7, blue.light),
  ),
});

/**
 * Placed at 462 on the page, the roof's peak comes to 288, below the limit of 270 for short
 * screens, and the walls end at 802, behind the near hill.
 */
const house = group(
  softShape('M-250 340V0L0-160L250 0V340Z', white, 14),
  line('M-292 14L0-174L292 14', blue.light, 28),
);

/**
 * The arm with the SIM card shares the woman's placement and follows her, so it lies over her and
 * moves and grows with her.
 */
const activateAtHome = page(2, {
  behind: group(
    place({ x: 375, y: 462 }, house),
    place(
      { x: 266, y: 522, scale: 1.02 },
      woman(),
      holdingArm(womanTones, place({ y: -53, scale: 0.48 }, sim('blue'))),
    ),
  ),
  front: group(
    standingPhone(608, 0.63, group(place({ y: -40, scale: 1.35 }, badges.done), caption(84))),
    spark(600, 330, 1.1),
    spark(660, 372, 0.55, blue.light),
  ),
});

/**
 * The yellow arc stops at 0 degrees, the middle of a track from -125 to 125, and the needle points
 * straight up to match. Another fill level needs both changed. The disc comes last to cover the
 * needle's foot.
 */
const gauge = group(
  place(
    { y: -36 },
    line(arc(68, -125, 125), blue.deep, 22),
    line(arc(68, -125, 0), sun.base, 22),
    softShape('M-7 4L0-38L7 4Z', white, 3),
    disc(0, 6, 15, white),
  ),
  caption(56),
  box([-62, 126, 124, 36], 18, sun.base),
  place({ y: 144, scale: 0.5 }, plus(ink.base)),
);

/**
 * The coin stack comes before the phone and the falling coin after it, so the phone may cover the
 * first but not the second. The two streaks lie up and to the right of that coin, which makes it
 * fall towards the phone.
 */
const seeAndTopUp = page(3, {
  front: group(
    shadow(552, 794, 96),
    place({ x: 562, y: 792 }, coinStack(4)),
    standingPhone(360, 1.15, gauge),
    faded(0.9, line('M546 318L580 284M578 356L626 308', sun.deep, 9)),
    place({ x: 498, y: 392, scale: 1.2, turn: 14 }, coin()),
    shadow(190, 796, 56),
    place({ x: 192, y: 740, scale: 0.9, turn: -12 }, coin()),
    spark(150, 420, 1.1),
    spark(110, 484, 0.55, blue.light),
    spark(620, 560, 0.7, blue.light),
  ),
});

/**
 * The present lies over the man and his arms over the present, so he seems to hold it. The speech
 * bubble is mirrored as a whole; its three dots are symmetrical, so they don't suffer, as letters
 * would.
 */
const rewardsAndHelp = page(4, {
  behind: group(
    place(
      { x: 384, y: 400, scale: 1.16 },
      man(),
      place({ y: 196, scale: 0.64 }, gift()),
      carryingArm(manTones, 66),
      place({ mirrored: true }, carryingArm(manTones, 66)),
    ),
    place(
      { x: 186, y: 372, scale: 1.05, mirrored: true },
      speechBubble(blue.base, group(...[-40, 0, 40].map(x => disc(x, 0, 12, white)))),
    ),
    place({ x: 572, y: 400, scale: 1.8, turn: 12 }, star(sun.deep)),
    place({ x: 630, y: 494, scale: 0.9, turn: -10 }, star(blue.light)),
    place({ x: 150, y: 580, scale: 1.15, turn: -12 }, star(sun.deep)),
  ),
});

/**
 * File names come from the number given to `page`, not from the position in this list.
 */
export const onboardingPages = [buildYourPlan, activateAtHome, seeAndTopUp, rewardsAndHelp];
