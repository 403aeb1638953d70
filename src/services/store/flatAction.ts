import { isAction } from '@reduxjs/toolkit';

/** Like `createAction`, for the few actions that have their fields next to the type and not in a payload. */
export function createFlatAction<Type extends string, Args extends unknown[], Fields extends object>(
  type: Type,
  fieldsOf: (...args: Args) => Fields,
) {
  return Object.assign((...args: Args) => ({ type, ...fieldsOf(...args) }), {
    type,
    match: (action: unknown): action is { type: Type } & Fields => isAction(action) && action.type === type,
  });
}
