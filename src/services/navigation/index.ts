export * from './actions';
export * from './onboarding';
export { watchOwnSteps } from './ownSteps';
export * from './selectors';
export * from './service';
export type { NavigationParams, ResetState, RouteName, RouteParams, ScreenProps } from './types';
export { pageInFront, untilPageIsLeft } from './untilPageIsLeft';
export * from './useBackKey';
export { useDeadEnd } from './useDeadEnd';
