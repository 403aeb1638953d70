/**
 * Lists the environments once and derives both their type and the run-time check from that list.
 */
export const environmentNames = ['dev', 'devWeb', 'staging', 'staging-rlh', 'prod'] as const;

export type EnvironmentName = (typeof environmentNames)[number];

export const isEnvironmentName = (name: string): name is EnvironmentName =>
  environmentNames.some(known => known === name);
