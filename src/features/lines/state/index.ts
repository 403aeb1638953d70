export * from './deliveries/actions';
export * from './deliveries/reducer';
export * from './deliveries/saga';
export * from './deliveries/selectors';
export * from './phoneLinesEditing/actions';
export * from './phoneLinesEditing/reducer';
export * from './phoneLinesEditing/selectors';
export * from './manageLines/actions';
export * from './manageLines/reducer';
export * from './manageLines/selectors';
export { handleOrderError, type ErrorMapForOrderState } from './productOrderPolling/outcome';

// Last, since workers import other features, whose reducers may need the actions above.
export { manageLinesSaga } from './manageLines/saga';
export { phoneLinesEditingSaga, renameLine } from './phoneLinesEditing/saga';
export * from './productOrderPolling/reading';
export { triggerProductOrderPolling, type OrderEnd } from './productOrderPolling/saga';
