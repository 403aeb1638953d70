import { isOnALine } from '../orders/sims';
import type { DocumentSpecimen, FaceSpecimen } from '../pictures/identity';
import type { World } from '../world';

/** Something that can be held before a camera. */
export interface CameraSample {
  kind: 'simCard' | 'document' | 'face';
  name: string;
  /** A sentence for the list of samples: how the platform judges this one. */
  does: string;
  /** The path of its picture. */
  picture: string;
  barcode?: string;
}

/** The first serial for new cards, far above those of the sample lines and of the eSIMs. */
const FIRST_NEW_CARD = 500_001;

function unusedSerial(world: World) {
  for (let card = FIRST_NEW_CARD; ; card++) {
    const serial = `8960${String(card).padStart(14, '0')}`;
    if (!isOnALine(world, serial)) return serial;
  }
}

const simCard = (name: string, does: string, barcode: string): CameraSample => ({
  kind: 'simCard',
  name,
  does,
  picture: `/samples/sim/${barcode}`,
  barcode,
});

const specimen = (kind: CameraSample['kind'], file: DocumentSpecimen | FaceSpecimen, name: string, does: string) => ({
  kind,
  name,
  does,
  picture: `/static/img/specimens/${file}.png`,
});

/** The first document and the first face are in view when the preview's camera opens. */
export const cameraSamples = (world: World): CameraSample[] => [
  simCard('A new SIM card', 'Is accepted. Once it is activated, a fresh one takes its place.', unusedSerial(world)),
  simCard('A SIM card in use', 'Is refused as already activated.', '896000000000000001'),
  simCard("Another operator's card", 'Is refused as unknown.', '123456789012345678'),
  specimen('document', 'card', 'An identity card', 'Is read, with a name that fits the account and an address.'),
  specimen('document', 'passport', 'A passport', 'Is read as a foreign one, without an address.'),
  specimen('document', 'licence', 'A driving licence', "Is read, but the app doesn't accept it."),
  specimen('document', 'blurred', 'A blurred card', "Can't be read."),
  specimen('face', 'same', 'The same person', 'Fits the document, and is accepted.'),
  specimen('face', 'other', 'Somebody else', "Doesn't fit the document."),
  specimen('face', 'dark', 'In poor light', 'Fits the document, but leaves the platform in doubt.'),
];
