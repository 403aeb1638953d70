import type { StackScreenProps } from '@react-navigation/stack';

/** The route table of `src/app/navigation` fills it in. */
export interface RouteNames {}

export type RouteName = keyof RouteNames;

/** A link can open any page with texts of its own choice, so each screen checks what it reads. */
export type RouteParams = Readonly<Record<string, unknown>>;

export type ParamList = Record<string, RouteParams | undefined>;

export type ScreenProps = StackScreenProps<ParamList>;

/** What `navigate` hands on: `screen` and `params` name a route inside a navigator. */
export interface NavigationParams extends RouteParams {
  readonly screen?: RouteName;
  readonly params?: NavigationParams;
}

/** The last route is the focused one, those before it are the way back. */
export interface ResetState {
  routes: { name: RouteName; params?: RouteParams; state?: ResetState }[];
}
