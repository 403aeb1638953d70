export * from './idd/actions';
export * from './topUps/actions';
export * from './topUps/reducer';
export * from './topUps/selectors';
export * from './topUps/saga';
