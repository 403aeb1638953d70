import { ProviderCards } from './providerCards';

/** The core library with what a mobile service adds: lines, options, top-ups, usage and their orders. */
export class VlmrTelcoLibrary extends ProviderCards {}

/** What the facade asks of its formatter: this library, or one that extends it. */
export type TelcoOperations = Omit<typeof VlmrTelcoLibrary, 'prototype'>;
