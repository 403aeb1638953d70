// The features' state indexes import each other. So while a module loads, it must not use another feature's
// exports: a reducer asks `action.match` when it runs, and `createSelector` takes such an input as `state => ...`.
export * from './dashboard/actions';
export * from './dashboard/content';
export * from './dashboard/currentLine';
export * from './dashboard/currentLineSelectors';
export * from './dashboard/loadAhead';
export * from './dashboard/readAhead';
export * from './dashboard/reducer';
export * from './dashboard/saga';
export * from './dashboard/selectors';
export * from './subscriptions/actions';
export * from './subscriptions/predicates';
export * from './subscriptions/reducer';
export * from './subscriptions/saga';
export * from './subscriptions/selectors';
export * from './timeline/actions';
export * from './timeline/reducer';
export * from './timeline/saga';
export * from './timeline/selectors';
export * from './timeline/texts';
export * from './timeline/zones';
export * from './usage/actions';
export * from './usage/packages';
export * from './usage/reducer';
export * from './usage/saga';
export * from './usage/selectors';
