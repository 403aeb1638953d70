export { letTimePass } from './clock';
export type { Control } from './control';
export { expect, test } from './fixtures';
export { holdBack, loseNext } from './holdBack';
export type { PreviewHandle } from './preview';
export { credentialsOf } from './customers';
export * from './registration';
export * from './session';
