export * from './nextPlan/actions';
export * from './nextPlan/reducer';
export * from './nextPlan/selectors';
export * from './saga';
export * from './subscription/actions';
export * from './subscription/reducer';
export * from './subscription/selectors';
