export { AppConfig, switchEnvironment } from './appConfig';
export type { Country, IddZone, RoamingGroup } from './countries';
export { platformEndpoints } from './endpoints';
export type { EnvironmentName } from './environmentNames';
export type { PerSystem } from './phoneSettingsShape';
export { buildEnvironment } from './settings';
