/*
 * Draws the umbrella mark in colour, in white and on a disc, along with a word and an operator
 * logo. The coloured and the white mark share the same panel paths and handle, so a change to
 * those alters both.
 */
import { disc, faded, group, lettering, line, place, shape } from '../svg';
import { blue, ink, sky, sun, white } from '../tones';

/**
 * Drawn on a grid of 120 × 120, which the marks shift by -60 to centre it on the origin.
 * Neighbouring panels share the same curve as their seam, so a changed seam must be changed in
 * both paths or a gap or overlap appears.
 */
const panels = {
  left: 'M60 12A52 52 0 0 0 8 64Q16 54 26 54T44 64Q44 30 60 12Z',
  middle: 'M60 12Q44 30 44 64Q52 54 60 54T76 64Q76 30 60 12Z',
  right: 'M60 12Q76 30 76 64Q84 54 94 54T112 64A52 52 0 0 0 60 12Z',
};

/**
 * With a width of 9, the round cap at the top reaches y 53.9 and so just meets the middle panel's
 * hem at 54.
 */
const handle = (color: string) => line('M60 58.4V94A12 12 0 0 0 84 94', color, 9);

/** The umbrella, 104 × 100. */
export const brandMark = () =>
  place(
    { x: -60, y: -60 },
    handle(sun.deep),
    shape(panels.left, sky.base),
    shape(panels.right, ink.base),
    shape(panels.middle, blue.base),
  );

/**
 * With all panels in one colour the seams would vanish, so the middle panel is faded to 80 % to
 * set it apart.
 */
export const whiteBrandMark = (handleColor = white) =>
  place(
    { x: -60, y: -60 },
    handle(handleColor),
    shape(panels.left, white),
    shape(panels.right, white),
    faded(0.8, shape(panels.middle, white)),
  );

/** 160 across. The disc keeps all three panels visible on blue and on dark backgrounds. */
export const brandSeal = (fill = white) => group(disc(0, 0, 80, fill), brandMark());

export const brandWord = (size: number, color: string) => lettering('Ombrel', size, color);

/** 600 × 120. */
export const operatorLogo = () =>
  group(
    place(
      { x: -246, y: 2 },
      shape('M-50 44C-46-20-10-50 62-58C54-32 34-20 4-14Z', blue.base),
      shape('M-50 44C-34 0-6-14 46-18C38 6 18 14-6 16Z', blue.light),
      shape('M-50 44C-32 20-10 14 26 16C16 38-14 46-50 44Z', sky.base),
    ),
    place({ x: 66 }, lettering('Kestrune', 98, ink.base)),
  );
