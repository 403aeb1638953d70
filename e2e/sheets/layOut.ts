import sharp from 'sharp';

import type { Shot } from './types';

const SHEET = { width: 1680, height: 980 };
const GAP = 12;
const LABEL_HEIGHT = 22;
const LONGEST_COLUMN = 932;
const WIDEST_SHOT = 792;

interface Cell extends Shot {
  width: number;
  height: number;
}

type PlacedCell = Cell & { left: number; top: number };

/** Cuts a screenshot into cells: a wide one is made smaller, and a long one is cut into columns. */
async function cellsOf({ label, image }: Shot): Promise<Cell[]> {
  const { data, info } = await sharp(image)
    .resize({ width: WIDEST_SHOT, withoutEnlargement: true })
    .toBuffer({ resolveWithObject: true });
  const columns = Math.ceil(info.height / LONGEST_COLUMN);
  const columnHeight = Math.ceil(info.height / columns);
  return Promise.all(
    Array.from({ length: columns }, async (_, column) => {
      const top = column * columnHeight;
      const size = { width: info.width, height: Math.min(columnHeight, info.height - top) };
      return {
        ...size,
        label: columns > 1 ? `${label} (${column + 1}/${columns})` : label,
        image: await sharp(data)
          .extract({ ...size, left: 0, top })
          .toBuffer(),
      };
    }),
  );
}

const rightOf = (cells: PlacedCell[]) => Math.max(0, ...cells.map(cell => cell.left + cell.width)) + GAP;
const bottomOf = (cells: PlacedCell[]) =>
  Math.max(0, ...cells.map(cell => cell.top + LABEL_HEIGHT + cell.height)) + GAP;

/** Places the cells in rows from the left, and on sheets from the top. */
function place(cells: Cell[]): PlacedCell[][] {
  let sheet: PlacedCell[] = [];
  const sheets = [sheet];
  let [left, top] = [GAP, GAP];
  for (const cell of cells) {
    if (left + cell.width > SHEET.width) [left, top] = [GAP, bottomOf(sheet)];
    if (top + cell.height > SHEET.height) {
      sheet = [];
      sheets.push(sheet);
      [left, top] = [GAP, GAP];
    }
    sheet.push({ ...cell, left, top });
    left += cell.width + GAP;
  }
  return sheets;
}

const labelOf = ({ label, width }: Cell) =>
  Buffer.from(
    `<svg width="${width}" height="${LABEL_HEIGHT}"><text y="15" font-family="sans-serif" font-size="13" fill="white">${label.replace(/[<&]/g, '')}</text></svg>`,
  );

/** Lays out the screenshots side by side under their labels, on as many sheets as they need to stay readable. */
export async function layOut(shots: Shot[]) {
  const cells = (await Promise.all(shots.map(cellsOf))).flat();
  return place(cells).map(sheet =>
    sharp({ create: { width: rightOf(sheet), height: bottomOf(sheet), channels: 3, background: '#6b6b6b' } }).composite(
      sheet.flatMap(cell => [
        { input: labelOf(cell), left: cell.left, top: cell.top },
        { input: cell.image, left: cell.left, top: cell.top + LABEL_HEIGHT },
      ]),
    ),
  );
}
