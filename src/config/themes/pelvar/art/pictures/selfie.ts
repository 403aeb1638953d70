import { palette } from '../../palette';
import { centredPicture, line, ovalPath, place, shape } from '../svg';
import { white } from '../tones';

// The camera page draws the outline at 65 % and the corners at 75 % of the mask's width, all around one centre.
const corners = line('M-353-353V-413Q-353-473-293-473H-233M-353 353V413Q-353 473-293 473H-233', white, 10);

export const selfiePictures = [
  centredPicture(
    'selfie_mask.png',
    [1125, 1350],
    1125,
    // Above and below the mask, the page draws bands of the same colour.
    place({ y: -19 }, shape(`M-600-700H600V700H-600Z${ovalPath(355.5, 477.5)}`, palette.selfieOverlay)),
  ),
  centredPicture('selfie_mask_outline.png', [720, 960], 720, line(ovalPath(355, 475), white, 10)),
  centredPicture('selfie_mask_corner.png', [720, 960], 720, corners, place({ mirrored: true }, corners)),
];
