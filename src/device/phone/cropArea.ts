/** In pixels, from the picture's top left corner. */
export interface CropArea {
  x: number;
  y: number;
  width: number;
  height: number;
}

const clamp = (value: number, most: number) => Math.min(Math.max(Math.round(value), 0), most);

/** Moves an area that reaches outside the picture back inside. Makes it smaller only if the picture is too small. */
export function insideOf(picture: { width: number; height: number }, area: CropArea): CropArea {
  const width = Math.min(area.width, picture.width);
  const height = Math.min(area.height, picture.height);
  return { x: clamp(area.x, picture.width - width), y: clamp(area.y, picture.height - height), width, height };
}
