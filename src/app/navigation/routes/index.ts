import type { RouteName } from '@/services/navigation';

import { rootStack } from './root';
import type { NavigatorTable, StackRow, StackTable, TabRow } from './types';

export type * from './types';

type NamesIn<Table> = Table extends { routes: infer Rows }
  ? {
      [Name in keyof Rows]: Name | (Rows[Name] extends { navigator: infer Inner } ? NamesIn<Inner> : never);
    }[keyof Rows]
  : never;

declare module '@/services/navigation/types' {
  interface RouteNames extends Record<NamesIn<typeof rootStack>, true> {}
}

// Gives the rows their type here: where they are written it would refer to itself, as screens name routes.
export const routeTable: StackTable = rootStack;

const isRegistered = (row: StackRow | TabRow) => !('isAvailable' in row) || row.isAvailable?.() !== false;

/** Returns the rows that this build has. */
export const registeredRows = <Row extends StackRow | TabRow>(routes: Readonly<Record<string, Row>>) =>
  Object.entries(routes).filter(([, row]) => isRegistered(row));

function isRouteOf(table: NavigatorTable, name: string): name is RouteName {
  const row = Object.hasOwn(table.routes, name) ? table.routes[name] : undefined;
  return row !== undefined && isRegistered(row);
}

/** Returns the name if this build has such a route in the table. For names that come from outside, such as a link's. */
export const routeNameIn = (table: NavigatorTable, name: string) => (isRouteOf(table, name) ? name : undefined);

/** Returns the routes from a navigator down to `name`. A tab wins over a page of the same name above the tabs. */
export function wayInto(table: NavigatorTable, name: string): RouteName[] | undefined {
  for (const [rowName, { navigator }] of registeredRows<StackRow | TabRow>(table.routes)) {
    const parent = routeNameIn(table, rowName);
    const inner = navigator && wayInto(navigator, name);
    if (parent && inner) return [parent, ...inner];
  }
  const route = routeNameIn(table, name);
  return route && [route];
}

/** Returns the rows of all routes in `way`, from the root down. */
export function rowsAlong(
  [name, ...inner]: readonly RouteName[],
  table: NavigatorTable = routeTable,
): (StackRow | TabRow)[] {
  const row = name && table.routes[name];
  return row ? [row, ...(row.navigator ? rowsAlong(inner, row.navigator) : [])] : [];
}
