export type * from './catalog';
export type * from './common';
export type * from './customer';
export type * from './deliveries';
export type * from './notifications';
export type * from './orders';
export type * from './payments';
export type * from './products';
