import { routeNameIn, type NavigatorTable, type StackRow, type TabRow } from '@/app/navigation/routes';
import type { RouteName } from '@/services/navigation';

/** Lists the way to each page of a navigator: the names of the routes from the top down to the page. */
export const waysThrough = (table: NavigatorTable): RouteName[][] =>
  Object.entries<StackRow | TabRow>(table.routes).flatMap(([key, { navigator }]) => {
    const name = routeNameIn(table, key);
    if (!name) return [];
    return navigator ? waysThrough(navigator).map(inner => [name, ...inner]) : [[name]];
  });
