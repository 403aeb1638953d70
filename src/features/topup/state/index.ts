export * from './idd/actions';
