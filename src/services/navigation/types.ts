import type { StackScreenProps } from '@react-navigation/stack';

/** The names of all routes. The route table in `src/app/navigation` adds them here. */
export interface RouteNames {}

export type RouteName = keyof RouteNames;

/** A link can open any page with any texts as parameters, so each screen must check what it reads. */
export type RouteParams = Readonly<Record<string, unknown>>;

export type ParamList = Record<string, RouteParams | undefined>;

export type ScreenProps = StackScreenProps<ParamList>;

/** The parameters for `navigate`. `screen` and `params` name a route inside a navigator. */
export interface NavigationParams extends RouteParams {
  readonly screen?: RouteName;
  readonly params?: NavigationParams;
}

/** The last route is the page in front. The ones before it are the way back. */
export interface ResetState {
  routes: { name: RouteName; params?: RouteParams; state?: ResetState }[];
}
