export type SampleKind = 'simCard' | 'document' | 'face';

/** Something that can be held before the preview's camera. */
export interface Sample {
  kind: SampleKind;
  name: string;
  /** How the local platform reacts to the sample. */
  does: string;
  /** The address of its picture. */
  picture: string;
  barcode?: string;
}

const isSample = (value: unknown): value is Sample =>
  typeof value === 'object' && value !== null && 'kind' in value && 'name' in value && 'picture' in value;

/** Reads the samples of one kind from the local platform, which serves the preview. */
export async function readSamples(kind: SampleKind) {
  const list: unknown = await (await fetch('/samples/list')).json();
  return Array.isArray(list) ? list.filter(isSample).filter(sample => sample.kind === kind) : [];
}
