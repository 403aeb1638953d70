import type { ReactNode, Ref } from 'react';

/** In points, from the top left corner of the camera's view. */
export interface Aim {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface PictureOptions {
  /** In pixels. The height follows from it. */
  width: number;
  /** From 0 to 1. */
  quality: number;
}

/** An upright JPEG. That of the front camera is mirrored, like its view. */
export interface Picture {
  /** On a phone a file of its own. Whoever took the picture deletes it with `pictureFiles`. */
  uri: string;
  width: number;
  height: number;
  base64: string;
}

export interface CameraHandle {
  /** Freezes the view on what was taken. Null where the customer chooses a file instead, and cancels that. */
  takePicture: (options: PictureOptions) => Promise<Picture | null>;
  resumePreview: () => void;
}

/** The camera fills its parent and lies behind the siblings that follow it. It runs for as long as it is drawn. */
export interface CameraProps {
  ref?: Ref<CameraHandle>;
  facing: 'back' | 'front';
  /** Where the page asks for the card or the face to be held. Unknown until the page is laid out. */
  aim?: Aim;
  /** Gets every Code 128 in sight, again and again. */
  onBarcode?: (data: string) => void;
  /** Called when the camera can take pictures, and when it no longer can. */
  onReadyChange?: (isReady: boolean) => void;
  /** Drawn at the aim when the camera doesn't run. `openSettings` is given when the customer hasn't allowed it. */
  renderUnavailable: (openSettings?: () => void) => ReactNode;
}
