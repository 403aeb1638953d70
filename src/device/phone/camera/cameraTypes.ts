import type { ReactNode, Ref } from 'react';

/** Where the customer must hold the card or her face. In points, from the top left corner of the camera's view. */
export interface Aim {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface PictureOptions {
  /** In pixels. The height follows from the picture's proportions. */
  width: number;
  /** From 0 to 1. */
  quality: number;
}

/** An upright JPEG. A picture from the front camera is mirrored, like the view. */
export interface Picture {
  /** On a phone this is a file. The page that took the picture must delete it with `pictureFiles`. */
  uri: string;
  width: number;
  height: number;
  base64: string;
}

export interface CameraHandle {
  /** Takes a picture and freezes the view on it. Null if the customer chooses a file instead, and cancels. */
  takePicture: (options: PictureOptions) => Promise<Picture | null>;
  resumePreview: () => void;
}

/** The camera fills its parent and lies behind the siblings that follow it. It runs for as long as it is drawn. */
export interface CameraProps {
  ref?: Ref<CameraHandle>;
  facing: 'back' | 'front';
  /** Undefined until the page is laid out. */
  aim?: Aim;
  /** Called with the text of each Code 128 barcode in view, again and again while it stays there. */
  onBarcode?: (data: string) => void;
  /** Called when the camera can take pictures, and when it no longer can. */
  onReadyChange?: (isReady: boolean) => void;
  /** Draws a notice at the aim while the camera can't run. Gets `openSettings` if the customer hasn't allowed it. */
  renderUnavailable: (openSettings?: () => void) => ReactNode;
}
