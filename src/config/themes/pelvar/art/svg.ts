import { createHash } from 'node:crypto';

import { gradientDefinitions } from './tones';

/** A piece of SVG. Of several pieces, the later one lies on top. */
export type Art = string;

export type Size = readonly [width: number, height: number];
type Bounds = readonly [x: number, y: number, width: number, height: number];

export interface Picture {
  /** The file's ending decides the format. */
  readonly file: string;
  /** In pixels. */
  readonly size: Size;
  readonly svg: string;
}

interface Placement {
  readonly x?: number;
  readonly y?: number;
  readonly scale?: number;
  /** Degrees, clockwise. */
  readonly turn?: number;
  readonly mirrored?: boolean;
}

export const group = (...parts: Art[]): Art => parts.join('');

export const place = ({ x = 0, y = 0, scale = 1, turn = 0, mirrored }: Placement, ...parts: Art[]): Art =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${mirrored ? -scale : scale} ${scale})">${group(...parts)}</g>`;

export const faded = (opacity: number, ...parts: Art[]): Art => `<g opacity="${opacity}">${group(...parts)}</g>`;

/** Shows the parts only inside `outline`, which is one plain shape. */
export function clipped(outline: Art, ...parts: Art[]): Art {
  const id = `clip-${createHash('sha1').update(outline).digest('hex')}`;
  return `<clipPath id="${id}">${outline}</clipPath><g clip-path="url(#${id})">${group(...parts)}</g>`;
}

export const box = ([x, y, width, height]: Bounds, radius: number, fill: string): Art =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const disc = (x: number, y: number, radius: number, fill: string): Art =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

export const oval = (x: number, y: number, [radiusX, radiusY]: Size, fill: string): Art =>
  `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${fill}"/>`;

export const shape = (path: string, fill: string): Art => `<path d="${path}" fill="${fill}" fill-rule="evenodd"/>`;

const pen = (color: string, width: number) =>
  `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`;

/** A shape grown by `radius`, which rounds its corners. */
export const softShape = (path: string, fill: string, radius: number): Art =>
  `<path d="${path}" fill="${fill}" ${pen(fill, 2 * radius)}/>`;

export const line = (path: string, color: string, width: number): Art =>
  `<path d="${path}" fill="none" ${pen(color, width)}/>`;

export const dashed = (dash: number, gap: number, ...lines: Art[]): Art =>
  `<g stroke-dasharray="${dash} ${gap}">${group(...lines)}</g>`;

/** The path of an ellipse around the origin. */
export const ovalPath = (radiusX: number, radiusY = radiusX) =>
  `M0 ${-radiusY}a${radiusX} ${radiusY} 0 0 1 0 ${2 * radiusY}a${radiusX} ${radiusY} 0 0 1 0 ${-2 * radiusY}Z`;

/** The point at a distance from the origin, in degrees clockwise from the top. */
export function polar(radius: number, degrees: number): string {
  const angle = (degrees * Math.PI) / 180;
  return `${(radius * Math.sin(angle)).toFixed(2)} ${(-radius * Math.cos(angle)).toFixed(2)}`;
}

/** The path of an arc around the origin, in degrees clockwise from the top. */
export const arc = (radius: number, from: number, to: number) =>
  `M${polar(radius, from)}A${radius} ${radius} 0 ${to - from > 180 ? 1 : 0} 1 ${polar(radius, to)}`;

/** Capital letters are centred on the origin. */
export const lettering = (text: string, size: number, fill: string): Art =>
  `<text y="${0.35 * size}" font-family="Montserrat" font-weight="700" font-size="${size}" text-anchor="middle" fill="${fill}">${text}</text>`;

function pictureOf(file: string, size: Size, view: Bounds, parts: Art[]): Picture {
  const frame = `width="${size[0]}" height="${size[1]}" viewBox="${view.join(' ')}"`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${frame}><defs>${gradientDefinitions}</defs>${group(...parts)}</svg>`;
  return { file, size, svg };
}

/** A picture as wide as the app: 750 units across, counted from its top left corner. */
export const widePicture = (file: string, size: Size, ...parts: Art[]): Picture =>
  pictureOf(file, size, [0, 0, 750, (750 * size[1]) / size[0]], parts);

/** A picture that is `span` units across, counted from its middle. */
export function centredPicture(file: string, size: Size, span: number, ...parts: Art[]): Picture {
  const height = (span * size[1]) / size[0];
  return pictureOf(file, size, [-span / 2, -height / 2, span, height], parts);
}

/** Fills any picture to its edges. */
export const ground = (fill: string): Art => box([-2000, -2000, 4000, 4000], 0, fill);
