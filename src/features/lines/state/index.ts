export * from './deliveries/actions';
export * from './deliveries/reducer';
export * from './deliveries/saga';
export * from './deliveries/selectors';
export * from './phoneLinesEditing/actions';
export * from './phoneLinesEditing/reducer';
