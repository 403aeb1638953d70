export * from './auth/actions';
export * from './customer';
