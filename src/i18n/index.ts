export type { TextKey, TextValues } from './keys';
export { has, t, translator } from './translator';
