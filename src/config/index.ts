export { AppConfig, switchEnvironment } from './appConfig';
export { platformEndpoints } from './endpoints';
export type { EnvironmentName } from './environmentNames';
